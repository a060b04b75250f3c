namespace LudoMivel.Game;

/// <summary>Lifts and warms a button under the pointer, and lets it sink when pressed.</summary>
[Single]
public sealed class LudoMivelOnboardingInteractiveFx
    : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease
{
    public const float HoverScale = 1.025f, PressedScale = 0.97f, HoverLiftCssPx = 2, MotionIn = 0.1f;
    public const float MotionOut = 0.18f;

    const float NoLift = 0.01f;

    public float hoverScale = HoverScale, pressedScale = PressedScale, hoverLiftY;
    public float pressDuration = MotionIn, releaseDuration = MotionOut;
    public float hoverBrightness = 0.045f, outlineHoverBoost = 0.12f;
    public Color hoverOutlineGold = new(1, 0.831f, 0, 0.32f);

    Button? button;
    Picture? fill;
    Outline? outline;
    Vector2 baseScale = Vector2.One, rest;
    Color baseFill = Color.White, baseOutline;
    bool hovered, pressed, forcedFlatWhileDisabled;
    float currentLiftY;
    Routine? motion;

    /// <summary>Ambient motion leaves such a button alone.</summary>
    public bool OwnsTransform => IsActiveAndEnabled;

    bool IsUsable => button == null || button.Interactable;

    bool IsLifted => Math.Abs(currentLiftY) >= NoLift;

    // The lift is meant in the canvas's units, and a page drawn in design units is scaled up.
    Vector2 Lift => new(0, currentLiftY / (Node.GetAbove<DesignFrame>()?.Box.Scale.Y ?? 1));

    public static LudoMivelOnboardingInteractiveFx? EnsureOn(Button? button)
    {
        if (button == null) return null;
        var effect = button.Node.GetOrAdd<LudoMivelOnboardingInteractiveFx>();
        effect.ConfigureContinueCta();
        return effect;
    }

    public void ConfigureContinueCta()
    {
        (hoverScale, pressedScale, hoverLiftY) = (HoverScale, PressedScale, HoverLiftCssPx * 1080 / 390);
        (pressDuration, releaseDuration, hoverBrightness, outlineHoverBoost) = (MotionIn, MotionOut, 0.05f, 0.14f);
        // What a pointer has changed is no resting look.
        if (!hovered && !pressed && motion is not { Done: false }) Capture();
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (IsUsable) Become(hover: true, pressed, releaseDuration);
    }

    public void OnPointerLeave(PointerEvent pointer) => Become(hover: false, press: false, releaseDuration);

    public void OnPointerPress(PointerEvent pointer)
    {
        if (IsUsable) Become(hovered, press: true, pressDuration);
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        if (IsUsable) Become(hovered, press: false, releaseDuration);
    }

    protected override void OnEnable()
    {
        forcedFlatWhileDisabled = false;
        Capture();
    }

    protected override void OnDisable()
    {
        Stop(motion);
        hovered = pressed = false;
        Paint();
        if (IsLifted) Box.Position = rest;
        (Box.Scale, currentLiftY) = (baseScale, 0);
    }

    protected override void OnLateUpdate()
    {
        if (!IsUsable && (hovered || pressed || !forcedFlatWhileDisabled))
            Become(hover: false, press: false, releaseDuration);
        forcedFlatWhileDisabled = !IsUsable;
        if (hoverLiftY <= NoLift) return;
        if (!IsLifted || Vector2.Distance(Box.Position, rest + Lift) > 1) rest = Box.Position;
        if (IsLifted) Box.Position = rest + Lift;
    }

    void Capture()
    {
        (button, outline) = (Get<Button>(), Get<Outline>());
        button?.ShowsState = false;
        fill = button == null ? Get<Picture>() : button.TargetGraphic as Picture;
        if (!IsLifted) (baseScale, rest) = (Glide.RestingScale(Box), Box.Position);
        (baseFill, baseOutline) = (fill?.Color ?? Color.White, outline?.Color ?? Color.Clear);
        Box.Scale = baseScale;
    }

    void Become(bool hover, bool press, float seconds)
    {
        (hovered, pressed) = (hover, press);
        Paint();
        Stop(motion);
        if (!IsLifted) rest = Box.Position;
        var (fromScale, fromLift) = (Box.Scale, currentLiftY);
        var scale = baseScale * (pressed ? pressedScale : hovered ? hoverScale : 1);
        var lift = hovered && !pressed ? Math.Max(0, hoverLiftY) : 0;
        motion = Run(Glide.Over(seconds, share =>
        {
            Box.Scale = Vector2.Lerp(fromScale, scale, share);
            var before = Lift;
            currentLiftY = float.Lerp(fromLift, lift, share);
            // Moved by somebody else, it rests where it was put.
            if (Vector2.Distance(Box.Position, rest + before) > 1) rest = Box.Position;
            if (hoverLiftY > 0) Box.Position = rest + Lift;
        }));
    }

    void Paint()
    {
        fill?.Color = Glide.Warmed(baseFill, (hovered ? hoverBrightness : 0) + (pressed ? 0.02f : 0), 0.92f);
        var alpha = Math.Clamp(Math.Max(baseOutline.A, hoverOutlineGold.A) + 0.25f * outlineHoverBoost, 0, 1);
        outline?.Color = hovered || pressed ? baseOutline.Blend(hoverOutlineGold, 0.85f).WithAlpha(alpha) : baseOutline;
    }
}
