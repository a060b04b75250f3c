/*
 * Turns pointer and focus events into the card's scale and look. Each handler changes a flag and
 * calls Move, which repaints and, if given a motion, replaces the running one. Setup fills the
 * texts and hooks up the owner's callback; a click only runs that callback, and the card counts as
 * chosen once SetSelected is called. The check has a routine of its own, so its pulse and the
 * card's scaling can overlap.
 */
namespace LudoMivel.Game;

/// <summary>A country or a language to choose. Its owner decides whether it is the chosen one.</summary>
[Single]
public sealed partial class LudoMivelCountryCard
    : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease, ISelect, IDeselect
{
    /// <summary>
    /// Each leg of the release takes 0.55 of releaseDuration: with 0.16 s that is 0.088 s out and
    /// 0.088 s back.
    /// </summary>
    const float Overshoot = 1.008f, ReleaseLeg = 0.55f;

    [MayBeEmpty] public Button? button;
    [MayBeEmpty] public Label? countryNameText, subtitleText, currencyText;
    public float hoverScale = 1.03f, pressedScale = 0.97f, selectedCheckPulseScale = 1.06f;
    public float hoverDuration = 0.18f, pressDuration = 0.08f, releaseDuration = 0.16f;
    public bool isSelected;

    /// <summary>
    /// Scale targets are multiples of these resting scales, not of the current scale, so
    /// interrupted motions do not add up.
    /// </summary>
    Vector2 baseScale = Vector2.One, checkBaseScale = Vector2.One;
    bool isHovered, isFocused, isPressed;
    Routine? motionRoutine, checkPulseRoutine;

    public bool IsInteractable => button == null || button.Interactable;

    bool IsHighlighted => isHovered || isFocused;

    /// <summary>
    /// A press outranks hover and focus: from a base of 1 the target is 0.97 when pressed, 1.03
    /// when only highlighted.
    /// </summary>
    Vector2 TargetScale => baseScale * (isPressed ? pressedScale : IsHighlighted ? hoverScale : 1);

    public void Setup(string country, string currency, string subtitle, Action? onClick)
    {
        countryNameText?.Text = country;
        currencyText?.Text = currency;
        subtitleText?.Text = subtitle;
        Link();
        // Clears the earlier listeners, so a card that is set up again does not run its old
        // callback too. This also drops listeners added elsewhere.
        button?.Clicked.RemoveAll();
        if (onClick is not null) button?.Clicked.Add(onClick);
        ApplyVisualState();
    }

    public void SetSelected(bool selected)
    {
        // Compared before isSelected is overwritten; selecting a card that is already selected
        // does not pulse again.
        var pulses = selected && !isSelected;
        isSelected = selected;
        ApplyVisualState();
        // Read after ApplyVisualState, which activates the checks. Before it, the check of a newly
        // chosen card could still be inactive and the pulse would be skipped.
        var check = checkCircle is { Node.IsActive: true } ? checkCircle : checkImage;
        if (!pulses || check is not { Node.IsActive: true }) return;
        Stop(checkPulseRoutine);
        checkPulseRoutine = Run(Pulse(check.Box));
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        isHovered = true;
        Move(Scale(Box, TargetScale, hoverDuration));
    }

    public void OnPointerLeave(PointerEvent pointer)
    {
        isHovered = isPressed = false;
        Move(Scale(Box, baseScale, releaseDuration));
    }

    public void OnPointerPress(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        isPressed = true;
        Move(Scale(Box, TargetScale, pressDuration));
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        isPressed = false;
        // The flag is cleared first, so TargetScale is the hovered size if the pointer is still
        // over the card, else the resting one.
        Move(Spring(TargetScale));
    }

    public void OnSelect()
    {
        isFocused = true;
        // Focus is noted even on a card that can't be used, but then only the look changes.
        Move(IsInteractable ? Scale(Box, TargetScale, hoverDuration) : null);
    }

    public void OnDeselect()
    {
        isFocused = false;
        // While the pointer still holds the card its scale is left alone.
        Move(isHovered || isPressed ? null : Scale(Box, baseScale, releaseDuration));
    }

    protected override void OnWake() => baseScale = Glide.RestingScale(Box);

    protected override void OnEnable()
    {
        Link();
        isHovered = isPressed = false;
        ApplyVisualState();
        // OnDisable may have stopped a motion halfway, so the scale is set at once.
        Box.Scale = baseScale;
    }

    protected override void OnDisable() => StopAllRoutines();

    static IEnumerator Scale(Box box, Vector2 to, float seconds)
    {
        // Read when the routine first runs, so a new motion starts from wherever the last one
        // stopped.
        var from = box.Scale;
        yield return Glide.Over(seconds, share => box.Scale = Vector2.Lerp(from, to, share));
    }

    void Move(IEnumerator? motion)
    {
        // Painting comes before the null check, because a null motion still means that a flag has
        // changed.
        ApplyVisualState();
        if (motion is null) return;
        Stop(motionRoutine);
        motionRoutine = Run(motion);
    }

    IEnumerator Spring(Vector2 to)
    {
        // Goes slightly past the target, then settles: for 1.03 the peak is about 1.038.
        yield return Scale(Box, to * Overshoot, ReleaseLeg * releaseDuration);
        yield return Scale(Box, to, ReleaseLeg * releaseDuration);
    }

    IEnumerator Pulse(Box check)
    {
        try
        {
            yield return Scale(check, checkBaseScale * selectedCheckPulseScale, 0.1f);
            yield return Scale(check, checkBaseScale, 0.14f);
        }
        finally
        {
            // Also runs if the iterator is disposed early, so the check is not left swollen.
            check.Scale = checkBaseScale;
        }
    }
}
