namespace LudoMivel.Game;

/// <summary>A row of the drawer gives a little and warms under the finger.</summary>
[Single]
public sealed class LudoMivelAAAHomeDrawerItemFX : BrighteningPressEffect
{
    public LudoMivelAAAHomeDrawerItemFX()
    {
        (PressedScale, PressDuration, ReleaseDuration) = (0.986f, 0.08f, 0.16f);
        (HoverFillLift, PressFillLift, OutlineHoverBoost, OutlinePressBoost) = (0.025f, 0.05f, 0.04f, 0.08f);
    }

    protected override Vector2 Warmth => new(0.04f, 0.03f);
}
