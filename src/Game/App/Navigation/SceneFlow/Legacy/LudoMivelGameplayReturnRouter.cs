namespace LudoMivel.Game.Legacy;

/// <summary>
/// The ways out of a retired gameplay scene; all of them lead to the app's shell. MatchExit replaced it. Shown in
/// "Legacy.Retired.Match".
/// </summary>
public sealed class LudoMivelGameplayReturnRouter : Component
{
    const string Tag = "[LudoMivelGameplayReturnRouter]";

    public string appShellSceneName = SceneNames.Home;
    public bool clearLocalCupRunStateOnReturnHome;
    public bool logRouting = true;

    public string AppShellSceneName => appShellSceneName;

    public void SetAppShellSceneName(string? name) => appShellSceneName = name.Or(appShellSceneName);

    public void ReturnHome()
    {
        if (clearLocalCupRunStateOnReturnHome) LudoMivelLocalCupRunState.Clear();
        LoadFreshScene(appShellSceneName, "home");
    }

    public void ReturnAfterResult() => LoadFreshScene(appShellSceneName, "result-home");

    public void PlayAgainLocalCup() => LoadFreshScene(appShellSceneName, "play-again");

    public void QuitToHome() => LoadFreshScene(appShellSceneName, "quit-home");

    public void LoadFreshScene(string? sceneName, string reason)
    {
        if (sceneName.IsBlank()) Log.Warning($"{Tag} No scene configured for {reason}");
        else if (!App.Scenes.CanLoad(sceneName!)) Log.Warning($"{Tag} Scene '{sceneName}' is not in Build Settings.");
        else
        {
            if (logRouting) Log.Info($"{Tag} Loading {sceneName} reason={reason}");
            this.LeaveFor(sceneName!);
        }
    }
}
