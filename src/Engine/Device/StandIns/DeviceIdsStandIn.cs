namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IDeviceIds"/>.</summary>
public sealed class DeviceIdsStandIn : IDeviceIds
{
    public string Device { get; set; } = "test-device";
    public string Install { get; set; } = "test-install";
}
