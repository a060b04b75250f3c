using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game.Legacy;

/// <summary>Holds the look of the Classic panel's surfaces that cannot be pressed.</summary>
[Single, Order(35190)]
public sealed class LudoMivelClassicStaticVisualLock() : StaticVisualLock(Agreed, holdsUntilDrawn: true)
{
    internal static readonly DepthLook Agreed = new(RestFace, Bronze.WithAlpha(0.38f), Amber.WithAlpha(0.12f), drop: 2);
}
