namespace LudoMivel.Game;

/// <summary>What lies behind the legal centre and the other pages of the account.</summary>
public sealed class LegalPrototypeBackgroundGraphic() : PatternedNight(patternAlpha: 0.15f, middleGlow: 0);
