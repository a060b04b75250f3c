namespace LudoMivel.Game.Legacy;

/// <summary>A slow spin for Elite's hero art, which never leaves its place.</summary>
[Single]
public sealed class LudoMivelAAAEliteHeroBoardMotionFX : HeroBoardMotion
{
    public LudoMivelAAAEliteHeroBoardMotionFX()
    {
        IdleLift = HoverLift = PressSink = 0;
        (IdleTilt, HoverLean, RotationSpeed, HoverRotationSpeed) = (1.15f, 1.4f, 12, 24);
    }
}
