namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IBattery"/>.</summary>
public sealed class BatteryStandIn : IBattery
{
    public float Level { get; set; } = 0.8f;
}
