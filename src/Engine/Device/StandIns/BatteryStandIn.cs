namespace LudoMivel.Engine;

public sealed class BatteryStandIn : IBattery
{
    public float Level { get; set; } = 0.8f;
}
