/*
 * Scales a button by chasing a target. The event handlers only set DesiredMultiplier, and
 * OnLateUpdate moves the scale towards authoredScale times that value. The flags for pointer,
 * press and selection decide which target holds when several apply: a press outranks the rest, and
 * hover and selection share one size. ReleasePulse is the timed part, run after a release or a
 * submit, and a new press stops it.
 */
namespace LudoMivel.Game;

/// <summary>A soft button: it swells under the pointer, shrinks when pressed and overshoots when let go.</summary>
[Single]
public sealed class LudoMivelHomeButtonMotionV1 : Component,
    IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease, ISelect, IDeselect, ISubmit
{
    const float SubmitSeconds = 0.06f;

    Button? button;
    Vector2 authoredScale = Vector2.One;
    float hoverScale = 1.018f, pressedScale = 0.97f, response = 22, releaseOvershoot = 1.008f;
    bool pointerInside, pointerDown, selected;
    Routine? releaseRoutine;

    public float ReleaseOvershootSeconds { get; set; } = 0.075f;

    public float DesiredMultiplier { get; private set; } = 1;

    bool IsInteractive => IsActiveAndEnabled && button is not { Interactable: false };

    /// <summary>
    /// Takes effect through the next updates, with no jump in scale. A null target is replaced by
    /// the node's own button at the next enabling.
    /// </summary>
    public void Configure(
        Button? target, Vector2 baseScale, float hover, float pressed, float speed, float overshoot) =>
        (button, authoredScale, hoverScale, pressedScale, response, releaseOvershoot) =
            (target, baseScale, hover, pressed, speed, overshoot);

    public void OnPointerEnter(PointerEvent pointer)
    {
        pointerInside = true;
        Swell();
    }

    public void OnPointerLeave(PointerEvent pointer)
    {
        pointerInside = false;
        // While held, the button keeps its pressed size outside its bounds, and the release
        // settles it. A selected button stays swollen.
        if (!pointerDown) DesiredMultiplier = selected && IsInteractive ? hoverScale : 1;
    }

    public void OnPointerPress(PointerEvent pointer)
    {
        if (IsInteractive) Press();
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        // Ignores a release whose press was not taken, such as one made while the button was
        // locked.
        if (!pointerDown) return;
        pointerDown = false;
        releaseRoutine?.Stop();
        if (IsInteractive) releaseRoutine = Run(ReleasePulse(after: 0));
        else DesiredMultiplier = 1;
    }

    public void OnSelect()
    {
        selected = true;
        Swell();
    }

    public void OnDeselect()
    {
        selected = false;
        if (!pointerDown && !pointerInside) DesiredMultiplier = 1;
    }

    /// <summary>
    /// A submit has no release event, so the press is held for 0.06 seconds and ReleasePulse then
    /// lets go.
    /// </summary>
    public void OnSubmit()
    {
        if (!IsInteractive) return;
        Press();
        releaseRoutine = Run(ReleasePulse(after: SubmitSeconds));
    }

    protected override void OnWake()
    {
        // Replaces only a scale of practically zero, which would keep the button invisible; the
        // default of one stays.
        if (authoredScale.LengthSquared() < 1e-10f) authoredScale = Box.Scale;
    }

    protected override void OnEnable()
    {
        // The flags are cleared below, so a button switched off while held comes back neither
        // pressed nor hovered.
        button ??= Get<Button>();
        (pointerInside, pointerDown, selected, DesiredMultiplier, Box.Scale) = (false, false, false, 1, authoredScale);
    }

    protected override void OnDisable()
    {
        releaseRoutine?.Stop();
        Box.Scale = authoredScale;
    }

    protected override void OnLateUpdate()
    {
        // Checked on each update, because a button can be locked in the middle of a hover or
        // pulse.
        if (button is { Interactable: false }) DesiredMultiplier = 1;
        // The share covered depends on the time passed, so the pace is the same at any frame rate.
        // At a response of 22 and a step of 1/60 second it is 1 - e^(-0.37), about 31% of the gap.
        var goal = authoredScale * DesiredMultiplier;
        // An approach never arrives, and a button that never rests is drawn in every frame.
        Box.Scale = Vector2.DistanceSquared(Box.Scale, goal) < 1e-9f ? goal
            : Vector2.Lerp(Box.Scale, goal, 1 - MathF.Exp(-Math.Max(response, 1) * App.Clock.UnscaledStep));
    }

    void Swell()
    {
        if (!pointerDown && IsInteractive) DesiredMultiplier = hoverScale;
    }

    void Press()
    {
        releaseRoutine?.Stop();
        (pointerDown, DesiredMultiplier) = (true, pressedScale);
    }

    /// <summary>
    /// pointerDown stays true during the wait, so a hover or selection cannot swell the button
    /// early. The overshoot then lasts at least 0.02 seconds, and the flags as they are at its end
    /// choose between the hover size and 1.
    /// </summary>
    IEnumerator ReleasePulse(float after)
    {
        if (after > 0) yield return Wait.RealSeconds(after);
        (pointerDown, DesiredMultiplier) = (false, releaseOvershoot);
        yield return Wait.RealSeconds(Math.Max(ReleaseOvershootSeconds, 0.02f));
        DesiredMultiplier = pointerInside || selected ? hoverScale : 1;
    }
}
