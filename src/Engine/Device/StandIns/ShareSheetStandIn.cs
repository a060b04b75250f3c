namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IShareSheet"/>.</summary>
public sealed class ShareSheetStandIn : IShareSheet
{
    public List<string> Shared { get; } = [];
    public bool Works { get; set; } = true;

    public bool Share(string title, string text)
    {
        if (Works) Shared.Add(text);
        return Works;
    }
}
