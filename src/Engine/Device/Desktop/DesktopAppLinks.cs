namespace LudoMivel.Engine;

/// <summary>The link of the start option, then those that later starts hand over.</summary>
public sealed class DesktopAppLinks : IAppLinks
{
    public DesktopAppLinks(string? startLink, RunningApp app, Action<Action> post)
    {
        Latest = startLink ?? "";
        app.Called += text =>
        {
            if (Uri.TryCreate(text, UriKind.Absolute, out _)) post(() => Follow(text));
        };
    }

    public string Latest { get; private set; }

    public event Action<string>? Arrived;

    public void Follow(string link)
    {
        Latest = link;
        Arrived?.Invoke(link);
    }
}
