namespace LudoMivel.Game;

/// <summary>Lays a shown panel out again when the window has another shape.</summary>
[Single]
sealed class PanelRefit : Component
{
    string? panelName;
    Vector2 laidOutFor;
    Routine? waiting;

    public void Remember(string name) => (panelName, laidOutFor) = (name, App.Screen.Size);

    protected override void OnEnable() => App.Screen.Changed += OnScreenChanged;

    protected override void OnDisable() => App.Screen.Changed -= OnScreenChanged;

    void OnScreenChanged()
    {
        if (App.Screen.Size == laidOutFor) return;
        Stop(waiting);
        waiting = Run(Refit());
    }

    // The canvas rescales its rows first; the panel's layout has the last word.
    IEnumerator Refit()
    {
        yield return null;
        yield return null;
        LudoMivelAAAHomePanelLayoutRuntime.RefreshOnOpen(Node, panelName, scrollToTop: false);
    }
}
