/*
 * Slides a sheet up from below while its shade fades in, and the reverse on closing. Enabling
 * starts Open, which measures the resting place, moves the sheet there and makes it interactable.
 * TryClose starts Close, which ends by calling the caller's callback; switching the backdrop off
 * is up to that callback, as nothing here does it. Subclasses supply the resting place under a
 * prototype layout and the sheet's height without one. Both routines write through Show, so only
 * one may run at a time.
 */
namespace LudoMivel.Game;

/// <summary>On a backdrop: its sheet rises when it is switched on, and sinks before it is switched off.</summary>
/// <param name="stem">With "Sheet" and "DimButton", the names of the two objects that move and fade.</param>
public abstract class HistoryDropUp(string stem) : Component
{
    public float openDuration = 0.24f, closeDuration = 0.2f, shadeFadeDuration = 0.18f, hiddenOffsetMultiplier = 1.12f;

    FadeGroup? sheet, shade;
    Vector2 visible, fittedScreen;
    Routine? routine;
    /// <summary>
    /// closing stays true from TryClose until the component is disabled; ready is true only between
    /// the end of opening and the start of closing.
    /// </summary>
    bool closing, ready;

    /// <summary>
    /// The offset exceeds the sheet's height so that it clears the edge: a height of 1000 at 1.12
    /// puts it 1120 below its resting place.
    /// </summary>
    Vector2 Hidden => visible - new Vector2(0, sheet!.Box.Height * hiddenOffsetMultiplier);

    /// <summary>A fast start and a soft landing.</summary>
    public static float DrawerEase(float p)
    {
        // The curve runs from 0 to 1 and is well ahead early on: at p = 0.5 it gives 0.125 + 0.375
        // + 0.3 = 0.8. Clamping holds it at 1 when the last frame overshoots.
        p = Math.Clamp(p, 0, 1);
        return p * p * p + 3 * p * p * (1 - p) + 2.4f * p * (1 - p) * (1 - p);
    }

    /// <summary>After true the closing is this component's; a second request's callback is dropped.</summary>
    public bool TryClose(Action? finished)
    {
        // False means that no closing has begun and the callback will not be called, so the caller
        // must finish by itself.
        if (!IsActiveAndEnabled || sheet == null) return false;
        if (closing) return true;
        (closing, ready) = (true, false);
        // An opening still under way is stopped, or both routines would move the sheet.
        Stop(routine);
        routine = Run(Close(finished));
        return true;
    }

    /// <summary>Answers where the sheet rests.</summary>
    protected abstract Vector2 FitUnder(ActivityPrototypeLayout layout, Box box);

    protected abstract float PlainHeight(float parentHeight);

    protected override void OnEnable()
    {
        sheet = Node.MaybeBelow(stem + "Sheet")?.GetOrAdd<FadeGroup>();
        if (sheet is null) return;
        shade = Node.MaybeBelow(stem + "DimButton")?.GetOrAdd<FadeGroup>();
        // The sheet is made invisible at once, because its resting place is not measured until
        // Open has waited a frame.
        Show(visible, 0, 0);
        sheet.Interactable = false;
        routine = Run(Open());
    }

    protected override void OnLateUpdate()
    {
        // Refitting is held back while the sheet moves, since Fit puts it straight at its resting
        // place.
        if (ready && App.Screen.Size != fittedScreen) Fit();
    }

    protected override void OnDisable()
    {
        Stop(routine);
        closing = ready = false;
        // A sheet cut off halfway is left fully shown and interactable, not stuck half faded.
        if (sheet != null) Rest();
    }

    IEnumerator Open()
    {
        yield return null;
        if (sheet == null) yield break;
        Fit();
        foreach (var (moved, faded) in Steps(openDuration))
        {
            Show(Vector2.Lerp(Hidden, visible, moved), moved, faded);
            yield return null;
        }
        Rest();
        ready = true;
    }

    IEnumerator Close(Action? finished)
    {
        // Closing starts from the present place and alphas, so a sheet caught while opening sinks
        // from there without a jump.
        var (from, alpha, shadeAlpha) = (sheet!.Box.Position, sheet.Alpha, shade?.Alpha ?? 1);
        sheet.Interactable = false;
        foreach (var (moved, faded) in Steps(closeDuration))
        {
            Show(Vector2.Lerp(from, Hidden, moved), (1 - moved) * alpha, (1 - faded) * shadeAlpha);
            yield return null;
        }
        finished?.Invoke();
    }

    /// <summary>How far the sheet and the shade have come, frame by frame.</summary>
    IEnumerable<(float Moved, float Faded)> Steps(float duration)
    {
        // With reduced motion the length is 0 and no step is given: Open goes straight to Rest,
        // and Close straight to its callback. Otherwise the longer of the two durations counts, so
        // neither movement is cut short.
        var whole = App.Settings.GetInt("LM_REDUCED_MOTION") == 1 ? 0 : Math.Max(duration, shadeFadeDuration);
        for (var elapsed = 0f; elapsed < whole;)
        {
            // Time is added before the step is given, so the last step is at or past the full
            // length and the movement reaches its end.
            elapsed += App.Clock.UnscaledStep;
            yield return (DrawerEase(elapsed / Math.Max(duration, 0.001f)),
                Ease.OutWithin(elapsed / Math.Max(shadeFadeDuration, 0.001f)));
        }
    }

    void Fit()
    {
        var box = sheet!.Box;
        // Without a prototype layout, a parent height of 2000 caps the sheet at 1880 and rests it
        // 30 above the bottom. A parent with no height yet leaves fittedScreen unset, so
        // OnLateUpdate tries again once ready.
        if (ActivityPrototypeLayout.For(Node) is { } layout) visible = FitUnder(layout, box);
        else if (box.Parent is { Height: > 0 and var height })
        {
            (box.AnchorMin, box.AnchorMax, box.Pivot) = (new(0.02f, 0), new(0.98f, 0), Anchor.Bottom);
            (box.SizeDelta, box.Scale) = (new(0, Math.Min(PlainHeight(height), 0.94f * height)), Vector2.One);
            visible = new(0, 0.015f * height);
        }
        else return;
        (box.Position, fittedScreen) = (visible, App.Screen.Size);
    }

    void Rest()
    {
        Show(visible, 1, 1);
        sheet!.Interactable = true;
    }

    void Show(Vector2 position, float alpha, float shadeAlpha)
    {
        (sheet!.Box.Position, sheet.Alpha) = (position, alpha);
        shade.OrNull()?.Alpha = shadeAlpha;
    }
}
