namespace LudoMivel.Game.Legacy;

/// <summary>The cards, tabs and buttons of MivelPay.</summary>
[Single, Order(30000)]
public sealed class LudoMivelMivelPayControl3D() : PressedDepthControl(Rules)
{
    static readonly DepthRules Rules = DepthPalette.Card with { Lock = DepthLock.Colors };
}
