namespace LudoMivel.Engine;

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
