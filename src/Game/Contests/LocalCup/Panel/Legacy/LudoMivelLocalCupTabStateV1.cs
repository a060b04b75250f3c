using static LudoMivel.Game.CupColors;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Tab colours without easing. <see cref="LudoMivelLocalCupExactPrototypeTabStateV2"/> replaced it; shown in
/// "Legacy.Cup.Titles".
/// </summary>
[Single, Order(26000)]
public sealed class LudoMivelLocalCupTabStateV1() : CupTabState(
    new(Of("#0C0C0C", "#FFFFFF"), Of("#FFC578", "#1A1005"), Of("#E66B00", "#FFFFFF")),
    new(Of("#FF9D22", "#1A1005"), Of("#FFB84D", "#1A1005"), Of("#E66B00", "#FFFFFF")),
    float.PositiveInfinity);
