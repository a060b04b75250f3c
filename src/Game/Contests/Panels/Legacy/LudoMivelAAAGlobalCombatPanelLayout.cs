/*
 * Puts the scroll structure on Global Combat's older panel, unless that kind's layout is baked,
 * and leaves repairs to CupPanelLayout.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The scroll structure of Global Combat's older panel.</summary>
[Single, Order(-50)]
public sealed class LudoMivelAAAGlobalCombatPanelLayout() : CupScrollLayout(CupKind.GlobalCombat)
{
    public static void Apply(Node? panel)
    {
        // Refresh clears Applied, so a component that is already there configures its panel again.
        if (panel != null && !CupPanelLayout.Of(CupKind.GlobalCombat).IsBaked)
            panel.GetOrAdd<LudoMivelAAAGlobalCombatPanelLayout>().Refresh();
    }

    public static void RepairScrollStructure(Node? panel) =>
        CupPanelLayout.Of(CupKind.GlobalCombat).RepairScrollStructure(panel);
}
