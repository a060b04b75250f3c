namespace LudoMivel.Game;

/// <summary>Out of the gameplay scene.</summary>
static class HomeRoute
{
    const double LoaderPatience = 8;

    public static void LoadSceneOrHomeAsync(Component host, string scene)
    {
        if (scene.IsBlank()) return;
        if (scene.Trim() == SceneNames.Home) LudoMivelHomeSceneAsyncLoader.Load(host, SceneNames.Home);
        else App.Scenes.Load(scene.Trim());
    }

    /// <summary>Loads the scene directly when the loader fails or takes too long.</summary>
    public static IEnumerator Force(Component host, string scene)
    {
        bool IsThere() => LudoMivelHomeSceneAsyncLoader.IsSceneAlreadyActive(scene);
        if (IsThere()) yield break;
        bool? isLoaded = null;
        LudoMivelHomeSceneAsyncLoader.Load(host, scene, onComplete: success => isLoaded = success);
        var until = App.Clock.RealTime + LoaderPatience;
        while (isLoaded is null && !IsThere() && App.Clock.RealTime < until) yield return null;
        if (isLoaded is true || IsThere()) yield break;
        Log.Error($"[PreStart] The loader did not bring {scene}; it is loaded directly.");
        App.Clock.Scale = 1;
        LudoMivelHomeSceneAsyncLoader.ClearActiveLoad();
        LudoMivelHomeSceneAsyncLoader.CancelPreload();
        App.Scenes.Load(scene);
    }
}
