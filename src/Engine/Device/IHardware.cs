namespace LudoMivel.Engine;

/// <summary>What the device is, for reports.</summary>
public interface IHardware
{
    string Maker { get; }
    string Model { get; }
    string Processor { get; }
    int MemoryMegabytes { get; }
}
