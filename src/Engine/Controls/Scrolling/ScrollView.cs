using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>Moves something larger than its viewport by dragging, by the wheel, by scrollbars or by code.</summary>
[Single]
public sealed class ScrollView : Component, IDrag, IDragStart, IDragEnd, IWheel
{
    /// <summary>A gap this small is rounding; closing it would move a resting content to and fro for ever.</summary>
    const float RoundingGap = 0.002f;

    // The app gives sensitivities as for fingers; a notch of a wheel is meant to move about a tenth of a screen.
    const float UnitsPerNotch = 5;

    // A finger that came to rest lets the content lie.
    const float SlowestFlick = 30;

    Vector2 velocity, wheelWay, dragStart, contentStart, lastPosition, barValues;
    Rect lastContent, lastView;
    bool isDragging;

    public Box? Content { get => field.OrNull(); set; }

    /// <summary>What the content is seen through; the view's own rectangle unless set.</summary>
    [MayBeEmpty]
    public Box? Viewport { get => field.OrNull(); set; }

    public bool Horizontal { get; set; } = true;

    public bool Vertical { get; set; } = true;

    public ScrollMovement Movement { get; set; }

    /// <summary>Roughly the seconds that an elastic content takes to spring back.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Goes on moving when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The part of the speed that is left after a second.</summary>
    public float Deceleration { get; set; } = 0.135f;

    /// <summary>How far the wheel moves it; 0 keeps the wheel out.</summary>
    public float Sensitivity { get; set; } = 24;

    [MayBeEmpty]
    public Scrollbar? HorizontalBar { get => field.OrNull(); set; }

    [MayBeEmpty]
    public Scrollbar? VerticalBar { get => field.OrNull(); set; }

    public ScrollbarMode HorizontalBarMode { get; set; }

    public ScrollbarMode VerticalBarMode { get; set; }

    /// <summary>Raised with the new <see cref="Position"/>.</summary>
    public Listeners<Vector2> Changed { get; set; } = new();

    /// <summary>Units a second.</summary>
    [NotCloned]
    public Vector2 Velocity { get => velocity; set => velocity = value; }

    /// <summary>0 at the left and at the bottom, 1 at the right and at the top.</summary>
    [NotCloned]
    public Vector2 Position
    {
        get => new(PositionAlong(0), PositionAlong(1));
        set
        {
            MoveAlong(0, value.X);
            MoveAlong(1, value.Y);
        }
    }

    [NotCloned]
    public float VerticalPosition { get => PositionAlong(1); set => MoveAlong(1, value); }

    /// <summary>Ends every movement that is under way.</summary>
    public void Stop() => velocity = wheelWay = Vector2.Zero;

    /// <summary>Moves the content no further than it takes for a rectangle in it to be seen.</summary>
    public void Reveal(Box box, float margin = 0)
    {
        if (Content is not { } content) return;
        var view = View;
        Stop();
        var (shown, wanted) = (view.Rect, box.BoundsIn(view));
        var way = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            var (below, above) =
                (shown.Min[axis] + margin - wanted.Min[axis], shown.Max[axis] - margin - wanted.Max[axis]);
            if (Scrolls(axis)) way[axis] = above < 0 ? above : MathF.Max(0, below);
        }
        content.Position += way;
        content.Position += Correction(view, content, Vector2.Zero);
    }

    public bool TakesDrag(Vector2 way)
    {
        var axis = MathF.Abs(way.X) > MathF.Abs(way.Y) ? 0 : 1;
        return Scrolls(axis) && HiddenAlong(axis) > 0;
    }

    public void OnHold(PointerEvent pointer) => Stop();

    public void OnDragStart(PointerEvent pointer)
    {
        if (Content is not { } content) return;
        var view = View;
        isDragging = true;
        dragStart = view.FromScreen(pointer.Position);
        contentStart = lastPosition = content.Position;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!isDragging || Content is not { } content) return;
        var view = View;
        var wanted = contentStart + Scrolled(view.FromScreen(pointer.Position) - dragStart);
        if (Movement != ScrollMovement.Free)
        {
            var back = Correction(view, content, wanted - content.Position);
            wanted += back;
            if (Movement == ScrollMovement.Elastic)
                wanted -= new Vector2(Stretch(back.X, view.Width), Stretch(back.Y, view.Height));
        }
        content.Position = wanted;
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        isDragging = false;
        if (velocity.Length() < SlowestFlick) velocity = Vector2.Zero;
    }

    public bool TakesWheel(Vector2 wheel) => Sensitivity > 0 && WheelWay(wheel) != Vector2.Zero;

    public void OnWheel(PointerEvent pointer)
    {
        velocity = Vector2.Zero;
        wheelWay += WheelWay(pointer.Wheel);
    }

    protected internal override void OnDisable()
    {
        isDragging = false;
        Stop();
    }

    protected internal override void OnLateUpdate()
    {
        if (Content is not { } content) return;
        var view = View;
        var step = App.Clock.UnscaledStep;
        FollowBar(HorizontalBar, 0);
        FollowBar(VerticalBar, 1);
        if (isDragging) FollowSpeed(content, step);
        else if (step > 0) content.Position += TurnWheel(view, content, step) + Glide(view, content, step);
        if (Movement == ScrollMovement.Clamped) content.Position += Correction(view, content, Vector2.Zero);
        lastPosition = content.Position;
        ShowChange(view, content);
    }

    Box View => Viewport ?? Box;

    bool Scrolls(int axis) => axis == 0 ? Horizontal : Vertical;

    Vector2 Scrolled(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    /// <summary>How much longer the content is than what shows it.</summary>
    float HiddenAlong(int axis) =>
        Content is { } content ? MathF.Max(0, content.BoundsIn(View).Size[axis] - View.Size[axis]) : 0;

    float PositionAlong(int axis)
    {
        var hidden = HiddenAlong(axis);
        return hidden > 0 ? (View.Rect.Min[axis] - Content!.BoundsIn(View).Min[axis]) / hidden : axis;
    }

    void MoveAlong(int axis, float position)
    {
        var hidden = HiddenAlong(axis);
        if (hidden <= 0) return;
        var way = Vector2.Zero;
        way[axis] = (PositionAlong(axis) - position) * hidden;
        Content!.Position += way;
        velocity[axis] = wheelWay[axis] = 0;
    }

    /// <summary>The way that brings the content back to where it leaves no gap, had it moved as given.</summary>
    Vector2 Correction(Box view, Box content, Vector2 moved)
    {
        var (shown, held) = (view.Rect, content.BoundsIn(view));
        var back = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!Scrolls(axis)) continue;
            // What is shorter than the view rests where its pivot says.
            var spare = MathF.Max(0, shown.Size[axis] - held.Size[axis]);
            var start = held.Min[axis] + moved[axis] - spare * content.Pivot[axis];
            var end = start + held.Size[axis] + spare;
            if (end < shown.Max[axis] - RoundingGap) back[axis] = shown.Max[axis] - end;
            else if (start > shown.Min[axis] + RoundingGap) back[axis] = shown.Min[axis] - start;
        }
        return back;
    }

    /// <summary>How far an elastic content gives way when it is pulled beyond its end; never a whole view.</summary>
    static float Stretch(float pulled, float view) =>
        view > 0 ? (1 - 1 / (MathF.Abs(pulled) * 0.55f / view + 1)) * view * MathF.Sign(pulled) : 0;

    /// <summary>Keeps the speed of the finger, so that the content can go on with it.</summary>
    void FollowSpeed(Box content, float step)
    {
        if (!Inertia || step <= 0) return;
        var speed = (content.Position - lastPosition) / step;
        velocity = Vector2.Lerp(velocity, speed, 1 - MathF.Exp(-25 * step));
    }

    Vector2 Glide(Box view, Box content, float step)
    {
        var way = Vector2.Zero;
        var back = Movement == ScrollMovement.Elastic ? Correction(view, content, Vector2.Zero) : Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            if (back[axis] != 0) way[axis] = Spring(back[axis], ref velocity, axis, step);
            else if (velocity[axis] != 0) way[axis] = Coast(ref velocity, axis, step);
        }
        return way;
    }

    /// <summary>A spring that comes to rest without swinging.</summary>
    float Spring(float back, ref Vector2 speed, int axis, float step)
    {
        var pull = 2 / MathF.Max(0.0001f, Elasticity);
        var fade = MathF.Exp(-pull * step);
        var push = (speed[axis] - pull * back) * step;
        var left = (push - back) * fade;
        speed[axis] = (speed[axis] - pull * push) * fade;
        if (MathF.Abs(left) > 0.1f) return back + left;
        speed[axis] = 0;
        return back;
    }

    float Coast(ref Vector2 speed, int axis, float step)
    {
        var left = Inertia ? MathF.Pow(Math.Clamp(Deceleration, 0, 1), step) : 0;
        var way = left is > 0 and < 1 ? speed[axis] * (left - 1) / MathF.Log(Deceleration) : speed[axis] * step * left;
        speed[axis] *= left;
        if (MathF.Abs(speed[axis]) < 1) speed[axis] = 0;
        return way;
    }

    /// <summary>A notch is spread over some frames, so that the eye can follow.</summary>
    Vector2 TurnWheel(Box view, Box content, float step)
    {
        if (wheelWay == Vector2.Zero) return Vector2.Zero;
        var way = wheelWay.Length() < 1 ? wheelWay : wheelWay * (1 - MathF.Exp(-20 * step));
        wheelWay -= way;
        if (Movement == ScrollMovement.Free) return way;
        var back = Correction(view, content, way) - Correction(view, content, Vector2.Zero);
        for (var axis = 0; axis < 2; axis++)
            if (back[axis] != 0) wheelWay[axis] = 0;
        return way + back;
    }

    Vector2 WheelWay(Vector2 wheel)
    {
        if (!Vertical && wheel.X == 0) wheel = new Vector2(-wheel.Y, 0);
        var way = Scrolled(-wheel) * Sensitivity * UnitsPerNotch;
        return new Vector2(HiddenAlong(0) > 0 ? way.X : 0, HiddenAlong(1) > 0 ? way.Y : 0);
    }

    void ShowChange(Box view, Box content)
    {
        var (shown, held) = (view.Rect, content.BoundsIn(view));
        if (shown == lastView && held == lastContent) return;
        (lastView, lastContent) = (shown, held);
        ShowBar(HorizontalBar, HorizontalBarMode, 0);
        ShowBar(VerticalBar, VerticalBarMode, 1);
        Changed.Raise(Position);
    }

    void ShowBar(Scrollbar? bar, ScrollbarMode mode, int axis)
    {
        if (bar is null) return;
        var whole = lastContent.Size[axis];
        if (mode == ScrollbarMode.WhenNeeded) bar.Node.Active = HiddenAlong(axis) > 0;
        bar.Size = whole > 0 ? lastView.Size[axis] / whole : 1;
        bar.SetSilently(PositionAlong(axis));
        barValues[axis] = bar.Value;
    }

    /// <summary>A bar that does not stand where it was put was moved by the player.</summary>
    void FollowBar(Scrollbar? bar, int axis)
    {
        if (bar is null || bar.Value == barValues[axis]) return;
        barValues[axis] = bar.Value;
        MoveAlong(axis, bar.Value);
    }
}
