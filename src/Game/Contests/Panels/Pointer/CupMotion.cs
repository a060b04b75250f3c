/*
 * Scales a button, its icon and its arrow by pointer state, and tilts a main button's icon. OnWake
 * finds the targets and stores how they rest; Step, driven by CupPointerState, moves pose towards
 * a goal, and Show multiplies pose onto the resting values.
 */
namespace LudoMivel.Game;

/// <summary>Grows a button with its icon and arrow under the pointer, and shrinks them on a press.</summary>
public abstract class CupMotion() : CupPointerState(22)
{
    const float Unseen = 0.0002f;

    public float HoverScale = 1.01f, PressedScale = 0.985f, IconHoverScale = 1.06f, IconPressedScale = 0.96f;
    public float ArrowHoverScale = 1.12f, ArrowPressedScale = 0.96f, CtaIconHoverTilt = -4;

    (Vector2 Own, Vector2 Icon, Vector2 Arrow, float Turn)? rest;

    // Factors for the button, its icon and its arrow, and the icon's turn.
    Vector4 pose = new(1, 1, 1, 0);

    public enum MotionRole { Tab, Row, PrimaryCta, Header }

    public MotionRole Role { get; set; } = MotionRole.Row;

    [MayBeEmpty]
    public Node? IconTarget { get => field.OrNull(); set; }

    [MayBeEmpty]
    public Node? ArrowTarget { get => field.OrNull(); set; }

    protected abstract CupKind Kind { get; }

    /// <summary>
    /// Role, and any targets given by hand, must be set before this runs: Role decides which names
    /// are searched, and a target already set is kept.
    /// </summary>
    protected override void OnWake()
    {
        var isMain = Role == MotionRole.PrimaryCta;
        IconTarget ??= isMain ? Node.MaybeBelow(Kind["MainButtonIcon"])
            : Role == MotionRole.Header ? Node.FirstBelow("BackIcon", "Label")
            : Node.FirstBelow(Kind["PanelActionIcon"], "Icon");
        ArrowTarget ??= isMain
            ? Node.MaybeBelow(Kind["MainButtonArrow"])
            : Node.FirstBelow(Kind["PanelActionArrow"], "Arrow");
        // Taken once, before any motion. Measuring again while hovered would make the enlarged
        // size the new rest.
        rest = (Box.Scale, IconTarget?.Box.Scale ?? Vector2.One, ArrowTarget?.Box.Scale ?? Vector2.One,
            IconTarget?.Box.Turn ?? 0);
    }

    /// <summary>
    /// Returns to rest at once, since no update will finish the easing while disabled.
    /// </summary>
    protected override void OnDisable() => Show(new(1, 1, 1, 0));

    protected override void Step(float share)
    {
        // A button that is locked under the pointer would otherwise stay enlarged.
        if (!IsInteractable) Hovered = Pressed = false;
        // A press wins over hovering. Hovering a main button aims for (1.01, 1.06, 1.12, -4).
        var goal = Pressed ? new Vector4(PressedScale, IconPressedScale, ArrowPressedScale, 0)
            : Hovered
                ? new(HoverScale, IconHoverScale, ArrowHoverScale, Role == MotionRole.PrimaryCta ? CtaIconHoverTilt : 0)
            : new(1, 1, 1, 0);
        // Snaps to the goal once the gap is tiny; after that the two are equal and nothing more is
        // written.
        if (pose != goal) Show((goal - pose).Length() < Unseen ? goal : Vector4.Lerp(pose, goal, share));
    }

    void Show(Vector4 shown)
    {
        pose = shown;
        // Before OnWake there is no rest to scale from, so the pose is just remembered.
        if (rest is not var (own, icon, arrow, turn)) return;
        Box.Scale = own * pose.X;
        IconTarget?.Box.Scale = icon * pose.Y;
        IconTarget?.Box.Turn = turn + pose.W;
        ArrowTarget?.Box.Scale = arrow * pose.Z;
    }
}
