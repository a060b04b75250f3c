namespace LudoMivel.Game;

/// <summary>The flip of the emblem in Elite's hero.</summary>
[Single]
public sealed class LudoMivelAAAEliteHeroFlipFXV1 : HeroFlip;
