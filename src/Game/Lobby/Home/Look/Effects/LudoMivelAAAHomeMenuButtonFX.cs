namespace LudoMivel.Game;

/// <summary>A menu button shrinks when pressed, and is a little lighter under the pointer.</summary>
[Single]
public sealed class LudoMivelAAAHomeMenuButtonFX : BrighteningPressEffect
{
    public LudoMivelAAAHomeMenuButtonFX() => (PressedScale, PressDuration, HoverFillLift) = (0.92f, 0.09f, 0.03f);

    protected override Vector3 Light => Hovered || Pressed ? new(HoverFillLift) : default;
}
