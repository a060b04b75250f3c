using static LudoMivel.Game.LudoMivelAAAClassicPanelVisualUtility;

namespace LudoMivel.Game;

/// <summary>Takes the Classic panel from its bare root to what its scene shows.</summary>
public static class LudoMivelAAAClassicPanelAuthoredPolish
{
    static readonly PolishRunner Runner = new("ClassicAuthoredPolish");
    static readonly string[] WalletChrome = ["WalletCinematicBg", "WalletTopGoldGlow", "WalletBottomGoldGlow"];

    public static void ApplyVisualPolish(Node? panel)
    {
        if (panel == null) return;
        Runner.RunPolishStep("AuthoredStructuralBake", () => ApplyAuthoredStructuralBake(panel), isCritical: true);
        Runner.RunPolishStep("HideMisplacedWalletChrome", () => HideMisplacedWalletChrome(panel));
        Runner.RunPolishStep(
            "RepairBakedClassicSceneLayout", () => RepairBakedClassicSceneLayout(panel), isCritical: true);
    }

    static void HideMisplacedWalletChrome(Node panel)
    {
        foreach (var name in WalletChrome) PanelTools.HideNamed(panel, name);
    }
}
