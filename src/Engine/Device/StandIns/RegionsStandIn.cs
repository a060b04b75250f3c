namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IRegions"/>.</summary>
public sealed class RegionsStandIn : IRegions
{
    readonly DesktopRegions names = new();

    public string Current { get; set; } = "GM";

    public string? NameOf(string code) => names.NameOf(code);
}
