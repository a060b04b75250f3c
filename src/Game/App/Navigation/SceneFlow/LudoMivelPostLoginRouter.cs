namespace LudoMivel.Game;

/// <summary>The one scene change after a sign-in, however many ask for it, with a direct load if it stalls.</summary>
public static class LudoMivelPostLoginRouter
{
    const string Tag = "[PostLoginRouter]";
    const double Patience = 20;

    /// <param name="sceneName">Blank is home.</param>
    /// <param name="caller">Only for the log.</param>
    public static void Request(string? sceneName, string? caller)
    {
        var target = sceneName.Or(SceneNames.Home);
        var runner = EnsureRunner();
        if (App.Scenes.Active?.Name == target) runner.IsRouting = false;
        else if (runner.IsRouting) Log.Info($"{Tag} Duplicate route collapsed. caller={caller}");
        else runner.Run(Route(runner, target, caller));
    }

    static RouterRunner EnsureRunner() => Resident.Ensure<RouterRunner>(nameof(LudoMivelPostLoginRouter));

    static IEnumerator Route(RouterRunner runner, string target, string? caller)
    {
        runner.IsRouting = true;
        Log.Info($"{Tag} Loading {target} caller={caller}");
        LudoMivelHomeSceneAsyncLoader.CancelPreload();
        LudoMivelHomeSceneAsyncLoader.ClearActiveLoad();
        var load = App.Scenes.LoadInBackground(target);
        var until = App.Clock.RealTime + Patience;
        while (load is { Done: false } && App.Clock.RealTime < until) yield return null;
        if (load?.Scene is null)
        {
            Log.Warning($"{Tag} Async route did not activate target; using direct fallback.");
            // Else it would come a second time, over whatever the player has begun.
            load?.Cancel();
            App.Scenes.Load(target);
        }
        runner.IsRouting = false;
    }

    sealed class RouterRunner : Component
    {
        internal bool IsRouting;
    }
}
