namespace LudoMivel.Game;

/// <summary>A panel that the loader has taken charge of, with those in it who listen.</summary>
sealed class LoadedPanel(HomePanelId id, Node root)
{
    readonly List<IHomePanelLifecycle> listeners = root.AllBelow<IHomePanelLifecycle>(inactive: true);

    public HomePanelId Id => id;

    public Node Root => root;

    /// <summary>Runs from the moment it is hidden until it is switched off.</summary>
    public Routine? Closing { get; set; }

    public bool IsClosing => Closing is { Done: false };

    public bool IsOpen => !root.IsDestroyed && root.IsActive && !IsClosing;

    public void CancelClose()
    {
        if (!IsClosing) return;
        Closing!.Stop();
        root.Get<FadeGroup>()?.SetShown(true);
    }

    public void Tell(string phase, Action<IHomePanelLifecycle> call)
    {
        foreach (var listener in listeners)
        {
            try
            {
                if (listener is not Component { IsDestroyed: true }) call(listener);
            }
            catch (Exception error)
            {
                Log.Error($"[HomePanelLoader] Lifecycle {phase} failed on {listener}: {error}");
            }
        }
    }
}
