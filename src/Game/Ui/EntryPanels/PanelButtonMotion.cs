namespace LudoMivel.Game;

/// <summary>A button that lifts under the pointer, squashes, pops after a click and brightens its outline.</summary>
public abstract class PanelButtonMotion(string[] chromeNames)
    : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease, ISelect, IDeselect
{
    public float HoverLiftY = 3, HoverScale = 1.008f, PressedScale = 0.965f, Overshoot = 0.02f;
    public float PressDuration = 0.08f, ReleaseDuration = 0.14f, OutlineTransitionDuration = 0.14f;
    public float ClickPopScale = 1.045f, ClickPopDuration = 0.11f, ClickPopPeakFraction = 0.38f;
    public float HoverChromeAlphaBoost = 0.22f, PressedChromeAlphaBoost = 0.1f;
    public float HoverOutlineAlphaBoost = 0.18f, PressedOutlineAlphaBoost = 0.24f;
    public float EntrySelectedOutlineAlphaBoost = 0.12f;
    public float HoverOutlineDistanceBoost = 0.25f, PressedOutlineDistanceBoost = 0.45f;
    public bool PlayClickSound = true, AnimateAuthoredChrome = true, MoveOnHover = true, OutlineHoverFx = true;
    public bool ClickPopEnabled = true, SelectionUsesHoverMotion = true;
    public bool PlayTransitionOnClick, DriveEntryCardColors, UseEntryHoverOutlineColor;
    public Color EntryHoverOutlineColor = Color.White, EntrySelectedOutlineColor = Color.White;
    public Color EntryPressedOutlineColor = Color.White;

    readonly List<Chrome> chrome = [];

    // The motion is a factor and a lift over the rest, so neither taps nor a new layout can make it drift.
    RestingValue<Vector2> scale, position;
    float factor = 1, lift;
    Outline? outline;
    (Color Color, Vector2 Distance) restEdge;
    Routine? motion, edgeMotion;
    bool hovered, pressed, focused, entrySelected, isEntry, isCaptured, isEdgeShown;

    protected (bool Hovered, bool Pressed, bool Selected) State => (hovered, pressed, entrySelected);

    bool IsInteractable => Get<Button>()?.Interactable != false;

    bool IsHoverLike => hovered || (SelectionUsesHoverMotion && focused);

    float TargetFactor => pressed ? PressedScale : IsHoverLike ? HoverScale : 1;

    float TargetLift => MoveOnHover && IsHoverLike && !pressed ? HoverLiftY : 0;

    public void RefreshBaseMotion()
    {
        if (Box.Scale == Vector2.Zero) Box.Scale = Vector2.One;
        Pose(1, 0);
        ShowChrome();
    }

    public void RehookClick()
    {
        if (Get<Button>() is not { } button) return;
        button.Clicked.Remove(OnClicked);
        button.Clicked.Add(OnClicked);
    }

    public void ConfigureEntryCardState(bool selected)
    {
        (entrySelected, isEntry) = (selected, DriveEntryCardColors);
        Capture();
        ShowEdge();
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        hovered = true;
        Follow();
    }

    public void OnPointerLeave(PointerEvent pointer)
    {
        hovered = pressed = false;
        ShowChrome();
        Start(ref motion, Move(1, 0, ReleaseDuration, Back));
    }

    public void OnPointerPress(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        if (PlayClickSound) LudoMivelCinematicSfx.PlayClick();
        pressed = true;
        Follow();
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        if (!pressed) return;
        pressed = false;
        Follow();
    }

    public void OnSelect()
    {
        if (!SelectionUsesHoverMotion || !IsInteractable) return;
        focused = true;
        Follow();
    }

    public void OnDeselect()
    {
        focused = false;
        if (!pressed) Follow();
    }

    protected override void OnEnable()
    {
        hovered = pressed = focused = false;
        Capture();
        RefreshBaseMotion();
        RehookClick();
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        hovered = pressed = focused = false;
        RefreshBaseMotion();
    }

    void OnClicked()
    {
        if (!IsInteractable) return;
        if (PlayTransitionOnClick) LudoMivelCinematicSfx.PlayTransition();
        if (ClickPopEnabled) Start(ref motion, Pop());
    }

    void Capture()
    {
        if (isCaptured) return;
        (isCaptured, outline) = (true, Get<Outline>());
        if (outline != null) restEdge = (outline.Color, outline.Distance);
        foreach (var part in Node.SelfAndBelow())
        {
            if (!chromeNames.Contains(part.Name)) continue;
            foreach (var graphic in part.EachBelow<Graphic>(inactive: true))
            {
                graphic.TakesHits = false;
                chrome.Add(new(graphic, graphic.Color));
            }
        }
    }

    void Follow()
    {
        ShowChrome();
        Start(ref motion, Move(TargetFactor, TargetLift, pressed ? PressDuration : ReleaseDuration, Back));
    }

    void ShowChrome()
    {
        ShowEdge();
        if (!AnimateAuthoredChrome) return;
        var boost = pressed ? PressedChromeAlphaBoost : hovered ? HoverChromeAlphaBoost : 0;
        foreach (var (graphic, color) in chrome)
            if (graphic != null) graphic.Color = color.WithAlpha(Math.Clamp(color.A + boost, 0, 1));
    }

    protected virtual void ShowEdge()
    {
        if (!OutlineHoverFx || outline == null) return;
        var (color, alpha, spread) =
            pressed ? (EdgeOf(EntryPressedOutlineColor), PressedOutlineAlphaBoost, PressedOutlineDistanceBoost)
            : isEntry && entrySelected
                ? (EdgeOf(EntrySelectedOutlineColor), EntrySelectedOutlineAlphaBoost, PressedOutlineDistanceBoost)
            : hovered ? (EdgeOf(EntryHoverOutlineColor), HoverOutlineAlphaBoost, HoverOutlineDistanceBoost)
            : (isEntry ? Color.White.WithAlpha(Math.Max(restEdge.Color.A, 0.075f)) : restEdge.Color, 0, 0);
        var to = color.WithAlpha(Math.Clamp(color.A + alpha, 0, 1));
        var distance = restEdge.Distance + new Vector2(spread, -spread);
        var (edge, from, fromDistance) = (outline, outline.Color, outline.Distance);
        var isAtOnce = !isEdgeShown || OutlineTransitionDuration <= 0 || !App.IsRunning || !IsActiveAndEnabled;
        isEdgeShown = edge.Enabled = true;
        Stop(edgeMotion);
        if (isAtOnce) (edge.Color, edge.Distance) = (to, distance);
        else edgeMotion = Run(Over(pressed ? PressDuration : OutlineTransitionDuration, Ease.Out, share =>
            (edge.Color, edge.Distance) = (from.Blend(to, share), Vector2.Lerp(fromDistance, distance, share))));
    }

    Color EdgeOf(Color entryColor) => isEntry && UseEntryHoverOutlineColor ? entryColor : restEdge.Color;

    void Start(ref Routine? routine, IEnumerator steps)
    {
        Stop(routine);
        if (IsActiveAndEnabled) routine = Run(steps);
    }

    IEnumerator Pop()
    {
        var whole = Math.Max(ClickPopDuration, 0.04f);
        var rise = Math.Max(whole * Math.Clamp(ClickPopPeakFraction, 0.2f, 0.7f), 0.02f);
        for (var up = Move(Math.Max(ClickPopScale, 1), lift, rise, Ease.Out); up.MoveNext();) yield return null;
        for (var down = Move(TargetFactor, TargetLift, Math.Max(whole - rise, 0.02f), Back); down.MoveNext();)
            yield return null;
    }

    IEnumerator Move(float toFactor, float toLift, float seconds, Func<float, float> curve)
    {
        var (fromFactor, fromLift) = (factor, lift);
        return Over(seconds, curve, share =>
            Pose(float.Lerp(fromFactor, toFactor, share), float.Lerp(fromLift, toLift, share)));
    }

    void Pose(float newFactor, float newLift)
    {
        Box.Scale = scale.Show(scale.Behind(Box.Scale) * newFactor);
        if (lift != 0 || newLift != 0)
            Box.Position = position.Show(position.Behind(Box.Position) + new Vector2(0, newLift));
        (factor, lift) = (newFactor, newLift);
    }

    protected static IEnumerator Over(float seconds, Func<float, float> curve, Action<float> show)
    {
        for (var time = 0f; time < seconds;)
        {
            time += App.Clock.UnscaledStep;
            show(curve(Math.Min(time / seconds, 1)));
            yield return null;
        }
        show(1);
    }

    float Back(float time)
    {
        var (over, left) = (Math.Max(Overshoot, 0), time - 1);
        return 1 + (over + 1) * left * left * left + over * left * left;
    }

    sealed record Chrome(Graphic Graphic, Color Color);
}
