namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IHardware"/>.</summary>
public sealed class HardwareStandIn : IHardware
{
    public string Maker { get; set; } = "Test maker";
    public string Model { get; set; } = "Test phone";
    public string Processor { get; set; } = "Test processor";
    public int MemoryMegabytes { get; set; } = 4096;
}
