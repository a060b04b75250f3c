using static LudoMivel.Game.LudoMivelStandaloneHomePanelSceneState;

namespace LudoMivel.Game;

/// <summary>The one way into the history: over the lobby when there is one, else alone.</summary>
public static class LudoMivelHistoryStandaloneRoute
{
    public static bool CanLoad => App.Scenes.CanLoad(SceneNames.History);

    public static bool Open(string? tabId, string? gameModeFilter = null) => OpenFrom(null, tabId, gameModeFilter);

    public static bool OpenFrom(string? returnSceneName, string? tabId, string? gameModeFilter = null)
    {
        SetHistoryReturnScene(CanLoad ? returnSceneName : null);
        OpenHistory(tabId, gameModeFilter);
        return OpenCurrent();
    }

    /// <summary>On the tab that was last asked for.</summary>
    public static bool OpenCurrent()
    {
        if (!CanLoad)
        {
            Log.Error("[HistoryStandalone] HistoryScene is not enabled in Build Settings.");
            return false;
        }
        if (!LudoMivelUtilitySceneCache.Open(SceneNames.History, nested: LudoMivelUtilitySceneCache.OwnsBack)
            && App.Scenes.Active?.Name != SceneNames.History) App.Scenes.Load(SceneNames.History);
        return true;
    }
}
