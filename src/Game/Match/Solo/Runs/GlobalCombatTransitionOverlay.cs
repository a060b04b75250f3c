namespace LudoMivel.Game;

/// <summary>Global Combat shows nothing between its scenes, but for the ways out of a start that failed.</summary>
public static class GlobalCombatTransitionOverlay
{
    const string Tag = "[GlobalCombatTransitionOverlay]";

    public static void Show(string title, string message, float minimumSeconds = 0) =>
        Log.Info($"{Tag} {title} - {message}");

    public static void UpdateMessage(string message) => Log.Info($"{Tag} {message}");

    public static void ShowRecovery(string? title, string? message, Action? tryAgain, Action? goHome,
        float autoHomeSeconds = 0, string? tryAgainLabel = null, string? goHomeLabel = null)
    {
        Log.Info($"{Tag} Recovery: {title} - {message}");
        LocalCupTransitionOverlay.ShowRecovery(title.Or("Connection Issue"),
            message.Or("Trying to restore your game connection."), tryAgain, goHome, autoHomeSeconds, tryAgainLabel,
            goHomeLabel);
    }

    public static void Hide() => LocalCupTransitionOverlay.Hide();

    public static void MarkHomeNoticeAndLoadHome(string title, string message, string homeScene = SceneNames.Home)
    {
        App.Settings.SetText("GLOBAL_COMBAT_HOME_NOTICE_TITLE", title);
        App.Settings.SetText("GLOBAL_COMBAT_HOME_NOTICE_MESSAGE", message);
        App.Settings.Save();
        RunScenes.TryLoad(homeScene, SceneNames.Home);
    }
}
