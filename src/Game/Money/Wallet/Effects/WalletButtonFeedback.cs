namespace LudoMivel.Game;

/// <summary>What the wallet's own button effects share: when they answer the pointer, and their two sounds.</summary>
public abstract class WalletButtonFeedback : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease
{
    protected enum Moment { Enter, Leave, Press, Release }

    protected bool IsHovered { get; private set; }

    bool IsInteractable => Get<Button>() is not { IsInteractable: false };

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (IsInteractable) Become(Moment.Enter, isHovered: true);
    }

    public void OnPointerLeave(PointerEvent pointer) => Become(Moment.Leave, isHovered: false);

    public void OnPointerPress(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        LudoMivelCinematicSfx.PlayClick();
        Become(Moment.Press, IsHovered);
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        if (IsInteractable) Become(Moment.Release, IsHovered);
    }

    protected override void OnEnable()
    {
        IsHovered = false;
        PressScale.Of(Box).Reset();
        Paint(isPressed: false);
        Get<Button>()?.Clicked.AddOnce(LudoMivelCinematicSfx.PlayTransition);
    }

    protected abstract void Paint(bool isPressed);

    /// <summary>None leaves the size as it is.</summary>
    protected abstract ScaleLeg? MotionAt(Moment moment);

    void Become(Moment moment, bool isHovered)
    {
        IsHovered = isHovered;
        Paint(moment == Moment.Press);
        if (IsActiveAndEnabled && MotionAt(moment) is { } leg) PressScale.Of(Box).Play(this, leg);
    }
}
