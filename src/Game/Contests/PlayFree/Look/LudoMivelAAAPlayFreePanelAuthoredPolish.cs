using static LudoMivel.Game.LudoMivelAAAPlayFreePanelVisualUtility;

namespace LudoMivel.Game;

/// <summary>Takes a Play Free panel from its bare root, or from an older design, to what its scene shows.</summary>
public static class LudoMivelAAAPlayFreePanelAuthoredPolish
{
    static readonly PolishRunner Runner = new("PlayFreeAuthoredPolish");

    public static void ApplyVisualPolish(Node? panel)
    {
        if (panel == null) return;
        Runner.RunPolishStep("AuthoredStructuralBake", () => ApplyAuthoredStructuralBake(panel));
        Runner.RunPolishStep("HideMisplacedWalletChrome", () => PanelTools.HideMisplacedWalletChrome(panel));
        Runner.RunPolishStep("RulesOverlay", () => EnsureRulesOverlaySorting(panel));
        Runner.RunPolishStep(
            "PlayFreeGreenHtmlParity", () => LudoMivelAAAPlayFreeGreenHtmlParity.Apply(panel), isCritical: true);
    }
}
