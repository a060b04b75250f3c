namespace LudoMivel.Game.Legacy;

/// <summary>Shrinks a button while it is held and lets it pop when it is let go.</summary>
[Single]
public sealed class ContinueButtonClickPop : Component, IPointerPress, IPointerRelease, IPointerLeave, IPointerClick
{
    bool pointerIsDown;

    /// <summary>What is scaled, when not the button itself.</summary>
    [MayBeEmpty]
    public Box? AnimationTarget { get; set; }

    public float PressedScale { get; set; } = 0.92f;
    public float PopScale { get; set; } = 1.04f;
    public float PressDuration { get; set; } = 0.06f;
    public float ReleaseDuration { get; set; } = 0.1f;
    public float PopBackDuration { get; set; } = 0.08f;
    public bool UseUnscaledTime { get; set; } = true;
    public bool PlayContinueSoundOnClick { get; set; }
    public bool PlayTransitionWhooshOnClick { get; set; }

    bool CanAnimate => Get<Button>() is { Interactable: true } && Node.IsActive;

    PressScale Scale => PressScale.Of(AnimationTarget.OrNull() ?? Box);

    public void PlayClickPopNow()
    {
        if (CanAnimate) Play(new(PopScale, ReleaseDuration), new(1, PopBackDuration));
    }

    public void OnPointerPress(PointerEvent pointer)
    {
        if (!CanAnimate || pointer.Button != PointerButton.Primary) return;
        pointerIsDown = true;
        Play(new ScaleLeg(PressedScale, PressDuration));
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        if (CanAnimate && pointer.Button == PointerButton.Primary)
        {
            pointerIsDown = false;
            PlayClickPopNow();
        }
        else OnPointerLeave(pointer);
    }

    public void OnPointerLeave(PointerEvent pointer)
    {
        if (pointerIsDown) Play(new ScaleLeg(1, ReleaseDuration));
        pointerIsDown = false;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!CanAnimate) return;
        if (PlayContinueSoundOnClick) AudioManager.Instance?.PlayContinue();
        if (PlayTransitionWhooshOnClick) AudioManager.Instance?.PlayTransitionWhoosh();
    }

    protected override void OnDisable()
    {
        pointerIsDown = false;
        Scale.Reset();
    }

    void Play(params ScaleLeg[] legs)
    {
        if (UseUnscaledTime) Scale.Play(this, legs);
        else Scale.PlayInGameTime(this, legs);
    }
}
