namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="INotice"/>.</summary>
public sealed class NoticeStandIn : INotice
{
    public List<string> Shown { get; } = [];
    public bool Works { get; set; } = true;

    public bool Show(string text)
    {
        if (Works) Shown.Add(text);
        return Works;
    }
}
