namespace LudoMivel.Game;

/// <summary>One utility scene in the cache, with what was switched on in it when it was hidden.</summary>
sealed class CachedScene(string name)
{
    List<Node> activeRoots = [];
    List<Canvas> shownCanvases = [];
    Routine? fallingAsleep;

    public string Name => name;

    public Scene? Scene => App.Scenes.Find(name);

    public SceneLoad? Loading { get; set; }

    public void Show()
    {
        fallingAsleep?.Stop();
        foreach (var root in activeRoots) root.Active = true;
        foreach (var canvas in shownCanvases) canvas.OrNull()?.Enabled = true;
        (activeRoots, shownCanvases) = ([], []);
        LudoMivelStandaloneHomePanelSceneController.PrepareAllIn(Scene!);
    }

    /// <summary>Gone from the screen at once; the costlier switching off waits a frame.</summary>
    public void Hide(Component host)
    {
        if (Scene is not { } scene) return;
        activeRoots = [.. scene.Roots.Where(root => root.Active)];
        shownCanvases = scene.HideCanvases();
        fallingAsleep = host.Run(FallAsleep());
    }

    IEnumerator FallAsleep()
    {
        yield return Frames.Pass(1);
        foreach (var root in activeRoots) root.Active = false;
    }
}
