namespace LudoMivel.Engine;

/// <summary>The device's region, and the names of regions.</summary>
public interface IRegions
{
    /// <summary>The two letters of the region the device is set to; empty when it is set to none.</summary>
    string Current { get; }

    /// <summary>The English name of a region by its two letters, or null.</summary>
    string? NameOf(string code);
}
