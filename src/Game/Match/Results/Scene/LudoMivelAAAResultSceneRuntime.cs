namespace LudoMivel.Game;

/// <summary>Brings the scene that all results are shown in over the others when it is first needed.</summary>
public static class LudoMivelAAAResultSceneRuntime
{
    public const string SceneName = LudoMivelAAAGameplayCleanResultPanelHierarchyMode.ResultSceneName;

    static readonly PerRun<SceneLoad?> load = new(() => null);

    public static Scene? Scene => App.Scenes.Find(SceneName);

    public static bool IsLoaded => Scene is not null;

    /// <summary>False while it is on its way: ask again.</summary>
    public static bool EnsureLoaded()
    {
        if (IsLoaded) return true;
        if (load.Value is { Done: false }) return false;
        load.Value = App.Scenes.Load(SceneName, SceneMode.Additive);
        if (load.Value is null) Log.Error($"[ResultScene] This build has no {SceneName}. No result can be shown.");
        return false;
    }
}
