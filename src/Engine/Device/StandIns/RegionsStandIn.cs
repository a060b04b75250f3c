namespace LudoMivel.Engine;

public sealed class RegionsStandIn : IRegions
{
    readonly DesktopRegions names = new();

    public string Current { get; set; } = "GM";

    public string? NameOf(string code) => names.NameOf(code);
}
