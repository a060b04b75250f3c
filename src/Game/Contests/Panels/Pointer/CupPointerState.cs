namespace LudoMivel.Game;

/// <summary>Follows the pointer on a button, and eases towards what that state looks like.</summary>
public abstract class CupPointerState(float speed)
    : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease
{
    /// <summary>Per second, and at least 1. Infinity changes at once.</summary>
    public float Speed { get; set; } = speed;

    protected bool Hovered { get; set; }

    protected bool Pressed { get; set; }

    protected bool IsInteractable => Get<Button>()?.Interactable != false;

    public void OnPointerEnter(PointerEvent pointer) => Hovered |= IsInteractable;

    public void OnPointerLeave(PointerEvent pointer) => Hovered = Pressed = false;

    public void OnPointerPress(PointerEvent pointer) => Pressed |= IsInteractable;

    public void OnPointerRelease(PointerEvent pointer) => Pressed = false;

    /// <summary>Goes this share of the way that is left.</summary>
    protected abstract void Step(float share);

    protected CupColors Pick(PointerColors colors) => !IsInteractable && colors.Disabled is { } disabled ? disabled
        : Pressed ? colors.Pressed : Hovered ? colors.Hover : colors.Normal;

    protected override void OnEnable()
    {
        Hovered = Pressed = false;
        Step(1);
    }

    protected override void OnLateUpdate()
    {
        if (Node.IsShown)
            Step(float.IsInfinity(Speed) ? 1 : 1 - MathF.Exp(-Math.Max(Speed, 1) * App.Clock.UnscaledStep));
    }
}
