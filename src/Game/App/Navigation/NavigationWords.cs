namespace LudoMivel.Game;

/// <summary>Small things that all of navigation says.</summary>
static class NavigationWords
{
    /// <summary>Background work waits while a finger or the mouse button is down.</summary>
    public static bool IsTouched => App.Input.Touches.Count > 0;

    public static List<T> AllIn<T>(this Scene scene) where T : class
    {
        var found = new List<T>();
        foreach (var root in scene.Roots) root.CollectBelow(found, inactive: true);
        return found;
    }

    public static T? FirstIn<T>(this Scene scene) where T : class
    {
        foreach (var root in scene.Roots)
            if (root.GetBelow<T>(inactive: true) is { } found) return found;
        return null;
    }

    public static void SwitchOff(this Scene scene)
    {
        foreach (var root in scene.Roots.ToArray()) root.Active = false;
    }

    /// <returns>Those that were on.</returns>
    public static List<Canvas> HideCanvases(this Scene scene)
    {
        var shown = Find.All<Canvas>(inactive: true).FindAll(canvas => canvas.Enabled && canvas.Node.Scene == scene);
        foreach (var canvas in shown) canvas.Enabled = false;
        return shown;
    }

    /// <summary>Loads a scene in place of all others; home has a road of its own.</summary>
    public static void LeaveFor(this Component host, string sceneName)
    {
        if (LudoMivelHomeSceneAsyncLoader.IsHomeScene(sceneName)) LudoMivelHomeSceneAsyncLoader.Load(host, sceneName);
        else App.Scenes.Load(sceneName);
    }

    public static void SetShown(this FadeGroup group, bool shown) =>
        (group.Alpha, group.Interactable, group.TakesHits) = (shown ? 1 : 0, shown, shown);

    public static bool SameAs(this string? text, string other) =>
        string.Equals(text, other, StringComparison.OrdinalIgnoreCase);
}
