namespace LudoMivel.Engine;

/// <summary>The device's region.</summary>
public interface IRegions
{
    /// <summary>The two letters of the region the device is set to; empty when it is set to none.</summary>
    string Current { get; }
}
