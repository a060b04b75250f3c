namespace LudoMivel.Game;

/// <summary>The flip of the little board in Classic's hero.</summary>
[Single, Order(10010)]
public sealed class LudoMivelAAAClassicHeroFlipFXV1 : HeroFlip;
