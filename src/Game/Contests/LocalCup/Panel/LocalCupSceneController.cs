namespace LudoMivel.Game;

/// <summary>What the navigator talks to in the Local Cup's scene.</summary>
[Single, Order(-9000)]
public sealed class LocalCupSceneController() : CupSceneController<LudoMivelLocalCupSceneState>(CupKind.LocalCup)
{
    protected override void RepairPanelLayout(CupPanelController panel)
    {
        base.RepairPanelLayout(panel);
        LudoMivelAAARideroVarPanelVisualUtility.RepairBakedLocalCupSceneLayout(panel.Node);
    }
}
