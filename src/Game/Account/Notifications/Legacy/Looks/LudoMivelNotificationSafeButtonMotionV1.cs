/*
 * Eases a button's scale towards a factor for pressed, hovered or at rest, which ShowState picks.
 * The factor multiplies the scale found on enabling, and disabling puts that scale back.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Only ever scales its button. <see cref="PrototypeButtonFace"/> replaced it; shown in "Legacy.Notifications.Icons".
/// </summary>
public sealed class LudoMivelNotificationSafeButtonMotionV1 : PointerAware
{
    public float hoverScale = 1.012f, pressedScale = 0.975f, speed = 18;

    Vector2 baseScale;
    float target = 1;

    protected override void ShowState() => target = IsPressed ? pressedScale : IsInside ? hoverScale : 1;

    protected override void OnEnable()
    {
        baseScale = Box.Scale;
        base.OnEnable();
    }

    /// <summary>
    /// The exponential share makes the pace independent of the frame rate: at speed 18 and 60
    /// frames a second, about 26% of the way each frame.
    /// </summary>
    protected override void OnUpdate() =>
        Box.Scale = Vector2.Lerp(Box.Scale, baseScale * target, 1 - MathF.Exp(-speed * App.Clock.UnscaledStep));

    protected override void OnDisable()
    {
        base.OnDisable();
        Box.Scale = baseScale;
    }
}
