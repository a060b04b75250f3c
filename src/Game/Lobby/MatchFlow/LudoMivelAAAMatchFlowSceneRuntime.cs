using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Keeps the scene of the match-flow sheet. Not built yet.</summary>
public static class LudoMivelAAAMatchFlowSceneRuntime
{
    public const string SceneName = SceneNames.MatchFlow;

    /// <summary>Whether the app has the sheet at all.</summary>
    public static bool IsAvailable => App.Scenes.CanLoad(SceneName);

    /// <summary>A start has failed for good, and the sheet may not open again.</summary>
    public static bool TerminalPreStartReopenSuppressed => false;

    public static Node? FindPanel() =>
        App.Scenes.Find(SceneName) is { } scene ? Find.In(scene, "MatchFlowPanel") : null;

    /// <summary>The panel; none while its scene has yet to load.</summary>
    public static Node? EnsureLoaded() => FindPanel();

    public static void PrimeSeatCount(FlowMode mode) { }
    public static void BringToFront(Node panel) { }

    public static void UnloadIfLoaded()
    {
        if (App.Scenes.Find(SceneName) is { } scene) App.Scenes.Unload(scene);
    }
}
