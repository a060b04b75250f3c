namespace LudoMivel.Game;

/// <summary>Remembers that a free match was settled, until home has read wallet, academy and history again.</summary>
public static class LudoMivelPracticePostMatchRefresh
{
    public const string LastMatchWasPracticeKey = "LudoMivelLastMatchWasPractice",
        PendingRefreshKey = "LudoMivelPendingPracticePostMatchRefresh";

    internal static readonly string[] ModeKeys = ["CurrentMatchModeKey", "SelectedModeKey"];

    public static bool IsPracticeMatchContext => App.Settings.GetInt(LastMatchWasPracticeKey) == 1
        || IsPractice(GameplaySessionData.Mode) || Array.Exists(ModeKeys, HoldsPractice);

    public static void RegisterSceneHook()
    {
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Scenes.Loaded += OnSceneLoaded;
        TryRefreshIfPending("startup");
    }

    public static void MarkPracticeMatchStarted() => Mark(LastMatchWasPracticeKey);

    public static void MarkPendingRefreshAfterSettlement()
    {
        if (!IsPracticeMatchContext) return;
        Mark(PendingRefreshKey);
        Log.Info("[PracticeMode] Post-match refresh queued.");
    }

    public static void TryRefreshIfPending(string reason)
    {
        if (App.Settings.GetInt(PendingRefreshKey) != 1 || App.Scenes.Active?.Name != SceneNames.Home) return;
        RefreshAll(reason);
        foreach (var key in (string[])[PendingRefreshKey, LastMatchWasPracticeKey, .. ModeKeys.Where(HoldsPractice)])
            App.Settings.Delete(key);
        App.Settings.Save();
    }

    public static void RefreshAll(string reason)
    {
        LudoMivelSession.SyncFromCanonicalLogin();
        if (!LudoMivelSession.HasAuthToken)
        {
            Log.Info("[PracticeMode] Skipping post-match refresh — no auth token.");
            return;
        }
        Log.Info($"[PracticeMode] Refreshing wallet, practice stats, and history ({reason}).");
        PlayerMoney.Moved();
        // The hero, the panel and the graduation follow the service by themselves.
        LudoMivelPracticeModeService.Resolve().Refresh();
        Find.First<LudoMivelAAAProfilePanelBackendBinder>(inactive: true)?.Refresh();
    }

    static void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name == SceneNames.Home) TryRefreshIfPending("home_scene_loaded");
        // Who has gone on before home could lead to the academy wants something else by now.
        else if (mode == SceneMode.Single) PlayFreeAgain.Take();
    }

    static bool IsPractice(string mode) => mode.Word() == LudoMivelPracticeAcademyDefaults.ModeKey;

    static bool HoldsPractice(string key) => IsPractice(App.Settings.GetText(key));

    static void Mark(string key)
    {
        App.Settings.SetInt(key, 1);
        App.Settings.Save();
    }
}
