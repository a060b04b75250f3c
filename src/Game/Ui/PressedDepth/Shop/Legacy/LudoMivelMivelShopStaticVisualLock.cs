using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game.Legacy;

/// <summary>Holds the look of a card of the coin shop that cannot be pressed.</summary>
[Single, Order(31100)]
public sealed class LudoMivelMivelShopStaticVisualLock()
    : StaticVisualLock(new(Color.White, Bronze.WithAlpha(0.6f), Amber.WithAlpha(0.2f), drop: 2));
