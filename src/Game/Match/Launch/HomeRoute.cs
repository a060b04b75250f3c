using System.Collections;

namespace LudoMivel.Game;

/// <summary>Out of the gameplay scene.</summary>
static class HomeRoute
{
    public const string HomeScene = "HomeScene";

    const double LoaderPatience = 8;

    public static void LoadSceneOrHomeAsync(Component host, string scene)
    {
        if (scene.IsBlank()) return;
        if (scene.Trim() == HomeScene) LudoMivelHomeSceneAsyncLoader.Load(host, HomeScene);
        else App.Scenes.Load(scene.Trim());
    }

    /// <summary>Loads the scene directly when the loader fails or takes too long.</summary>
    public static IEnumerator Force(Component host, string scene)
    {
        bool IsThere() => LudoMivelHomeSceneAsyncLoader.IsSceneAlreadyActive(scene);
        if (IsThere()) yield break;
        LudoMivelHomeSceneAsyncLoader.Load(host, scene);
        for (var until = App.Clock.RealTime + LoaderPatience; !IsThere() && App.Clock.RealTime < until;)
            yield return null;
        if (IsThere()) yield break;
        Log.Error($"[PreStart] The loader did not bring {scene}; it is loaded directly.");
        App.Clock.Scale = 1;
        App.Scenes.Load(scene);
    }
}
