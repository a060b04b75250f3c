namespace LudoMivel.Game.Legacy;

/// <summary>The scroll structure of the Local Cup's older panel, whose controller does without it.</summary>
[Single, Order(-50)]
public sealed class LudoMivelAAARideroVarPanelLayout() : CupScrollLayout(CupKind.LocalCup)
{
    public static void Apply(Node? panel) => RepairScrollStructure(panel);

    public static void RepairScrollStructure(Node? panel) =>
        CupPanelLayout.Of(CupKind.LocalCup).RepairScrollStructure(panel);
}
