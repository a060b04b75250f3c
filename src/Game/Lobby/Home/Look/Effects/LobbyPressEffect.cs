namespace LudoMivel.Game;

/// <summary>
/// Moves a rectangle to the pose that fits the pointer's state. A new event takes over from wherever the last one got
/// to, and a switched-off effect leaves its object at rest.
/// </summary>
public abstract class LobbyPressEffect : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease
{
    const float Grounded = 0.01f;

    Box? moved;
    Vector2 restScale = Vector2.One, restPosition;
    Routine? motion;

    public float PressedScale { get; set; } = HomeDesign.PressedScale;

    public float PressDuration { get; set; } = HomeDesign.PressSeconds;

    public float ReleaseDuration { get; set; } = HomeDesign.ReleaseSeconds;

    public float HoverLiftY { get; set; }

    public float CurrentLiftY { get; private set; }

    protected bool Hovered { get; private set; }

    protected bool Pressed { get; private set; }

    protected virtual Box? Target => Box;

    /// <summary>Whether it clicks, and keeps still while its button is locked.</summary>
    protected virtual bool IsButtonLike => true;

    protected virtual bool FollowsHover => true;

    protected virtual float Scale => Pressed ? PressedScale : 1;

    protected virtual float Seconds(bool isPress) => isPress ? PressDuration : ReleaseDuration;

    protected virtual float Curve(float share) => Ease.Out(share);

    bool IsUsable => !IsButtonLike || Get<Button>() is not { Interactable: false };

    bool IsLifted => MathF.Abs(CurrentLiftY) >= Grounded;

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (IsUsable && FollowsHover) Become(hovered: true, Pressed);
    }

    public void OnPointerLeave(PointerEvent pointer)
    {
        if (FollowsHover) Become(hovered: false, pressed: false);
    }

    public void OnPointerPress(PointerEvent pointer)
    {
        if (!IsUsable) return;
        if (IsButtonLike) LudoMivelCinematicSfx.PlayClick();
        Become(Hovered, pressed: true, isPress: true);
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        if (IsUsable) Become(Hovered, pressed: false);
    }

    /// <summary>The colours for the state.</summary>
    protected virtual void Paint() { }

    protected void Become(bool hovered, bool pressed, bool isPress = false)
    {
        (Hovered, Pressed) = (hovered, pressed);
        if (!IsActiveAndEnabled) return;
        Paint();
        if (Target != moved) CaptureRest();
        if (moved is not { } box) return;
        motion?.Stop();
        var (scale, lift) = (box.Scale, CurrentLiftY);
        var (toScale, toLift) = (restScale * Scale, hovered && !pressed ? HoverLiftY : 0);
        motion = Run(UIEase.Tween(box.Node, Seconds(isPress), share =>
        {
            box.Scale = Vector2.Lerp(scale, toScale, share);
            Lift(float.Lerp(lift, toLift, share));
        }, Curve));
    }

    /// <summary>Takes the present scale as the resting one, unless this effect is what has changed it.</summary>
    protected void CaptureRest()
    {
        if (Target == moved && (Hovered || Pressed || motion is { Done: false })) return;
        if (Target != moved) CurrentLiftY = 0;
        moved = Target;
        restScale = PressScale.NotZero(moved?.Scale ?? default);
    }

    protected override void OnEnable() => CaptureRest();

    protected override void OnDisable()
    {
        motion?.Stop();
        (Hovered, Pressed) = (false, false);
        Paint();
        moved?.Scale = restScale;
        Lift(0);
    }

    protected override void OnLateUpdate()
    {
        if (IsLifted) Lift(CurrentLiftY);
    }

    void Lift(float height)
    {
        if (moved is null || (height == 0 && CurrentLiftY == 0)) return;
        // Where it is not where the lift left it, a layout has given it a new place.
        var left = restPosition + new Vector2(0, CurrentLiftY);
        if (CurrentLiftY == 0 || Vector2.DistanceSquared(moved.Position, left) > Grounded)
            restPosition = moved.Position;
        CurrentLiftY = height;
        moved.Position = restPosition + new Vector2(0, height);
    }
}
