using static LudoMivel.Game.LudoMivelAAAPanelInteractiveFxKind;

namespace LudoMivel.Game;

/// <summary>How a panel's button answers: it warms and may rise under the pointer, and shrinks with a click.</summary>
[Single]
public sealed class LudoMivelAAAPanelInteractiveFX
    : ClickedMotion, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease
{
    /// <summary>A pixel of the lobby's design.</summary>
    public const float Hpx = 2.5128205f;

    PanelButtonPaint? paint;
    Routine? lifting;
    float lift, restingY, liftedY;
    bool hovered, pressed;

    public LudoMivelAAAPanelInteractiveFxKind Kind { get; set; }
    public float HoverLiftY { get; set; }
    public float PressedScale { get; set; } = 0.975f;
    public float PressDuration { get; set; } = 0.09f;
    public float ReleaseDuration { get; set; } = 0.14f;
    public float HoverFillLift { get; set; } = 0.035f;
    public float PressFillLift { get; set; } = 0.04f;
    public float OutlineHoverBoost { get; set; } = 0.18f;
    public bool PlayClickSound { get; set; } = true;
    public bool PlayTransitionOnClick { get; set; }

    /// <summary>A pressed-depth control moves and colours the button; only the sounds are left to do.</summary>
    bool IsOnlyHeard => Get<PressedDepthControl>() is { Enabled: true };

    public void ConfigurePrototype(LudoMivelAAAPanelInteractiveFxKind kind)
    {
        (Kind, PressDuration, ReleaseDuration, PressFillLift, PlayClickSound) = (kind, 0.09f, 0.14f, 0.04f, true);
        (HoverLiftY, PressedScale, HoverFillLift, OutlineHoverBoost) = kind switch
        {
            ListRow => (Hpx, 0.975f, 0.035f, 0.22f),
            ActionCard => (Hpx, 0.96f, 0.035f, 0.22f),
            Chip => (0, 0.96f, 0.03f, 0.16f),
            PrimaryButton => (0, 0.975f, 0.04f, 0.2f),
            IconButton => (0, 0.94f, 0.02f, 0.26f),
            _ => (HoverLiftY, PressedScale, 0.035f, 0.18f),
        };
        PlayTransitionOnClick |= kind is ListRow or ActionCard or PrimaryButton;
    }

    /// <summary>Puts the button to rest at the place, scale and colours that were last given to it.</summary>
    public void RefreshBaseMotion()
    {
        Stop(lifting);
        Lift(0);
        if (IsOnlyHeard) return;
        Scale.Reset();
        paint?.Show(this, hovered: false, pressed: false);
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (IsInteractable) Become(isHovered: true, pressed, ReleaseDuration);
    }

    public void OnPointerLeave(PointerEvent pointer) => Become(isHovered: false, isPressed: false, ReleaseDuration);

    public void OnPointerPress(PointerEvent pointer)
    {
        if (!IsInteractable || pointer.Button != PointerButton.Primary) return;
        if (PlayClickSound) LudoMivelCinematicSfx.PlayClick();
        Become(hovered, isPressed: true, PressDuration);
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        if (pressed) Become(hovered, isPressed: false, ReleaseDuration);
    }

    protected override void OnClicked()
    {
        if (PlayTransitionOnClick && IsInteractable) LudoMivelCinematicSfx.PlayTransition();
    }

    protected override void OnWake()
    {
        Get<Button>()?.ShowsState = false;
        paint = new PanelButtonPaint(Node);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        RefreshBaseMotion();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        hovered = pressed = false;
        RefreshBaseMotion();
    }

    protected override void OnLateUpdate()
    {
        if (lift != 0) Lift(lift);
    }

    void Become(bool isHovered, bool isPressed, float seconds)
    {
        (hovered, pressed) = (isHovered, isPressed);
        if (IsOnlyHeard) return;
        paint?.Show(this, hovered, pressed);
        Scale.Play(this, new ScaleLeg(pressed ? PressedScale : 1, seconds));
        Stop(lifting);
        var wanted = hovered && !pressed ? Math.Max(HoverLiftY, 0) : 0;
        if (wanted != lift) lifting = Run(Rise(wanted, seconds));
    }

    IEnumerator Rise(float to, float seconds)
    {
        var from = lift;
        for (var passed = App.Clock.UnscaledStep; passed < seconds; passed += App.Clock.UnscaledStep)
        {
            Lift(float.Lerp(from, to, Ease.Out(passed / seconds)));
            yield return null;
        }
        Lift(to);
    }

    /// <summary>Wherever a layout has put the button in the meantime is its resting place.</summary>
    void Lift(float height)
    {
        if (lift == 0 || Box.Position.Y != liftedY) restingY = Box.Position.Y;
        (lift, liftedY) = (height, restingY + height);
        Box.Position = Box.Position with { Y = liftedY };
    }
}
