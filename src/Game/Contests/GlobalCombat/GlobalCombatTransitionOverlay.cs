namespace LudoMivel.Game;

/// <summary>What a Global Combat run shows between its scenes. All but the recovery: Not built yet.</summary>
public static class GlobalCombatTransitionOverlay
{
    public static void ShowRecovery(string title, string message, Action tryAgain, Action goHome, string tryAgainLabel,
        string goHomeLabel)
    {
        Log.Info($"[GlobalCombatTransitionOverlay] Recovery: {title} - {message}");
        SoloRecoveryPanel.Show(title, message, new(tryAgainLabel, tryAgain), new(goHomeLabel, goHome));
    }

    public static void MarkHomeNoticeAndLoadHome(string title, string message, string homeScene = SceneNames.Home)
    {
        App.Settings.SetText("GLOBAL_COMBAT_HOME_NOTICE_TITLE", title);
        App.Settings.SetText("GLOBAL_COMBAT_HOME_NOTICE_MESSAGE", message);
        App.Settings.Save();
        var scene = App.Scenes.CanLoad(homeScene) ? homeScene : SceneNames.Home;
        if (App.Scenes.CanLoad(scene)) LudoMivelHomeSceneAsyncLoader.Load(null, scene);
    }
}
