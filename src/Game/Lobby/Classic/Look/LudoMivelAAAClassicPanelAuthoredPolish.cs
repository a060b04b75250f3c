using static LudoMivel.Game.LudoMivelAAAClassicPanelVisualUtility;

namespace LudoMivel.Game;

/// <summary>Takes the Classic panel from its bare root to what its scene shows.</summary>
public static partial class LudoMivelAAAClassicPanelAuthoredPolish
{
    static readonly PolishRunner Runner = new("ClassicAuthoredPolish");

    /// <summary>A panel of the flat generation is restyled where it stands, and keeps its sections.</summary>
    public static void ApplyVisualPolish(Node? panel)
    {
        if (panel == null) return;
        var isFlat = PanelTools.FindDeep(panel, "ClassicModeHero") != null;
        Action<Node> bake = isFlat ? CompactSections : ApplyAuthoredStructuralBake;
        Runner.RunPolishStep("AuthoredStructuralBake", () => bake(panel), isCritical: true);
        foreach (var (name, run) in isFlat ? FlatSteps : []) Runner.RunPolishStep(name, () => run(panel));
        Runner.RunPolishStep("HideMisplacedWalletChrome", () => PanelTools.HideMisplacedWalletChrome(panel));
        Runner.RunPolishStep(
            "RepairBakedClassicSceneLayout", () => RepairBakedClassicSceneLayout(panel), isCritical: true);
    }
}
