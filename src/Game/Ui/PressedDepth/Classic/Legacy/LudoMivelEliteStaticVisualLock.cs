namespace LudoMivel.Game.Legacy;

/// <summary>Holds the look of the Elite panel's surfaces that cannot be pressed.</summary>
[Single, Order(35190)]
public sealed class LudoMivelEliteStaticVisualLock()
    : StaticVisualLock(LudoMivelClassicStaticVisualLock.Agreed, holdsUntilDrawn: true);
