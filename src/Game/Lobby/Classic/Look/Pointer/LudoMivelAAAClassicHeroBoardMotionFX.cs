namespace LudoMivel.Game;

/// <summary>The motion of the little board in Classic's hero.</summary>
[Single]
public sealed class LudoMivelAAAClassicHeroBoardMotionFX : HeroBoardMotion;
