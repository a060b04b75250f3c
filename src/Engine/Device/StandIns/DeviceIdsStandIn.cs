namespace LudoMivel.Engine;

public sealed class DeviceIdsStandIn : IDeviceIds
{
    public string Device { get; set; } = "test-device";
    public string Install { get; set; } = "test-install";
}
