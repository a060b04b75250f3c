namespace LudoMivel.Game.Legacy;

/// <summary>A button that grows under the pointer, gives way to a press, and lights its outline for both.</summary>
public abstract class WithdrawButtonFeedback(float hover, float pressed, float release, float boost)
    : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease
{
    public float hoverScale = hover, pressedScale = pressed, pressDuration = 0.07f, releaseDuration = release;
    public float outlineHoverBoost = boost;

    Color baseOutline;
    bool hovered, isLit;

    bool IsInteractable => Get<Button>() is not { Interactable: false };

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (IsInteractable) Become(isHovered: true, isPressed: false);
    }

    public void OnPointerLeave(PointerEvent pointer) => Become(isHovered: false, isPressed: false);

    public void OnPointerPress(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        LudoMivelCinematicSfx.PlayClick();
        Become(hovered, isPressed: true);
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        if (IsInteractable) Become(hovered, isPressed: false);
    }

    /// <summary>Back to rest, or a lit colour would be taken for the button's own when it is next shown.</summary>
    protected override void OnDisable()
    {
        Become(isHovered: false, isPressed: false);
        PressScale.Of(Box).Reset();
    }

    protected virtual void Paint(bool isHovered, bool isPressed) { }

    void Become(bool isHovered, bool isPressed)
    {
        if (!isLit) baseOutline = Get<Outline>()?.Color ?? default;
        (hovered, isLit) = (isHovered, isHovered || isPressed);
        Get<Outline>()?.Color = baseOutline.WithAlpha(Math.Min(baseOutline.A + (isLit ? outlineHoverBoost : 0), 1));
        Paint(isHovered, isPressed);
        ScaleLeg leg = isPressed ? new(pressedScale, pressDuration) : new(isHovered ? hoverScale : 1, releaseDuration);
        if (IsActiveAndEnabled) PressScale.Of(Box).Play(this, leg);
    }
}
