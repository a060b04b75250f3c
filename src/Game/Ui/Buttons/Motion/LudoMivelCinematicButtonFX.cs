namespace LudoMivel.Game;

/// <summary>Shrinks a button while it is held, with a sound as it goes down.</summary>
[Single]
public sealed class LudoMivelCinematicButtonFX : ClickedMotion, IPointerPress, IPointerRelease, IPointerLeave
{
    public bool PlayClickSound { get; set; } = true;
    public bool PlayTransitionSoundOnClick { get; set; }
    public bool PlayConfirmInsteadOfClick { get; set; }
    public float PressedScale { get; set; } = 0.94f;
    public float PressDuration { get; set; } = 0.07f;
    public float ReleaseDuration { get; set; } = 0.13f;

    public void OnPointerPress(PointerEvent pointer)
    {
        if (!IsInteractable || pointer.Button != PointerButton.Primary) return;
        Scale.Play(this, new ScaleLeg(PressedScale, PressDuration));
        if (!PlayClickSound) return;
        if (PlayConfirmInsteadOfClick) LudoMivelCinematicSfx.PlayConfirm();
        else LudoMivelCinematicSfx.PlayClick();
    }

    public void OnPointerRelease(PointerEvent pointer) => Scale.Play(this, new ScaleLeg(1, ReleaseDuration));

    public void OnPointerLeave(PointerEvent pointer) => OnPointerRelease(pointer);

    protected override void OnClicked()
    {
        if (PlayTransitionSoundOnClick && IsInteractable) LudoMivelCinematicSfx.PlayTransition();
    }
}
