namespace LudoMivel.Game;

/// <summary>What the navigator talks to in Global Combat's scene.</summary>
[Single]
public sealed class GlobalCombatSceneController()
    : CupSceneController<LudoMivelGlobalCombatSceneState>(CupKind.GlobalCombat)
{
    protected override void RepairPanelLayout(CupPanelController panel)
    {
        base.RepairPanelLayout(panel);
        LudoMivelAAAGlobalCombatPanelVisualUtility.RepairBakedGlobalCombatSceneLayout(panel.Node);
    }
}
