namespace LudoMivel.Game;

/// <summary>Offered to solo runs that leave something over the board: clears the way for their result.</summary>
public static class LudoMivelSoloContestResultPresentationGuard
{
    static readonly string[] Overlays =
    [
        "LocalCupGameplayCanvas", "LocalCupResultSubmissionOverlay", "GlobalCombatGameplayCanvas", "GlobalCombatModal",
        "RuntimeGameplayResultCanvas", "RuntimeGameplayResultPanel", "AAA_ResultPopup", "ResultPopupRoot",
    ];

    /// <summary>Whatever the run had over the board is switched off, in all scenes but the result's own.</summary>
    public static void HideLegacyOverlays()
    {
        foreach (var scene in App.Scenes.All)
            if (!LudoMivelAAAGameplayCleanResultPanelHierarchyMode.IsResultScene(scene.Name))
                foreach (var node in scene.Roots.SelectMany(root => root.SelfAndBelow()).ToArray())
                    if (Overlays.Contains(node.Name)) node.Active = false;
    }
}
