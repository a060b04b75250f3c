using static LudoMivel.Game.CupColors;

namespace LudoMivel.Game;

/// <summary>The colours of the Local Cup's event tabs.</summary>
[Single, Order(32100)]
public sealed class LudoMivelLocalCupExactPrototypeTabStateV2() : CupTabState(
    new(Of("#00000000", "#FFFFFFC2"), Of("#26170F", "#FFFFFF"), Of("#1A100A", "#FFD28A")),
    new(Of("#FF9D22", "#1A1005"), Of("#FFB84D", "#1A1005"), Of("#E66B00", "#FFFFFF")));
