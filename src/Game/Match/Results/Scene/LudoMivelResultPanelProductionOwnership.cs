using static LudoMivel.Game.LudoMivelAAAGameplayCleanResultPanelHierarchyMode;

namespace LudoMivel.Game;

/// <summary>Silences the older result popup of a match's scene, and checks that the result scene is whole.</summary>
public static class LudoMivelResultPanelProductionOwnership
{
    public static void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        if (IsGameplayCleanScene(scene.Name)) DisableLegacyResultPopup(scene);
        else if (IsResultScene(scene.Name)) ValidateNewResultPanel(scene);
    }

    /// <summary>Answers how many were on.</summary>
    public static int DisableLegacyResultPopup(Scene scene) => scene.Roots.ToArray().Sum(SwitchOff);

    /// <summary>Without its marker the presenter does not know the panel.</summary>
    public static bool ValidateNewResultPanel(Scene scene)
    {
        var isWhole = AuthoritativeNames.All(name => Find.In(scene, name) is not null)
            && Find.In(scene, PanelObjectName)!.GetAbove<LudoMivelAAAResultPanelSceneMarker>(inactive: true) != null;
        if (!isWhole) Log.Error($"[ResultOwnership] The result panel of {scene.Name} is incomplete.");
        return isWhole;
    }

    static int SwitchOff(Node node)
    {
        if (!LegacyNames.Contains(node.Name)) return node.Children.ToArray().Sum(SwitchOff);
        var wasOn = node.Active;
        foreach (var popup in node.AllBelow<Popup>(inactive: true)) popup.Enabled = false;
        node.Switch(false);
        return wasOn ? 1 : 0;
    }
}
