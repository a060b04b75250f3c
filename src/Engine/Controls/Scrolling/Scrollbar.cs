/*
 * Keeps a value and a handle length, both from 0 to 1, and lays the handle on its track whenever
 * one of them changes. A press decides whether the bar is held and where it was grabbed, and drags
 * then write Value, which raises Changed. A scroll view places the bar through SetSilently
 * instead, and later compares Value to learn whether it was moved.
 */
namespace LudoMivel.Engine;

/// <summary>Shows by the place and length of a handle which part of something long is seen, and moves it.</summary>
public sealed class Scrollbar : Control, IDrag
{
    float value, size = 0.2f, grabbedAt;
    bool isHeld;

    /// <summary>0 to 1; writing another value raises <see cref="Changed"/>.</summary>
    public float Value
    {
        get => value;
        set
        {
            var old = this.value;
            SetSilently(value);
            if (this.value != old) Changed.Raise(this.value);
        }
    }

    /// <summary>The handle's length as a part of the track.</summary>
    public float Size
    {
        get => size;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (size == value) return;
            size = value;
            Show();
        }
    }

    public TrackDirection Direction
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public Box? Handle
    {
        get => field.OrNull();
        set
        {
            field = value;
            Show();
        }
    }

    public Listeners<float> Changed { get; set; } = new();

    public void SetSilently(float newValue)
    {
        newValue = Math.Clamp(newValue, 0, 1);
        if (value == newValue) return;
        value = newValue;
        Show();
    }

    public override void OnPointerPress(PointerEvent pointer)
    {
        base.OnPointerPress(pointer);
        isHeld = IsUsable && pointer.Button == PointerButton.Primary;
        if (!isHeld || Handle is not { } handle) return;
        var isOnHandle = handle.Holds(pointer.Position);
        // The offset keeps a grabbed handle from jumping: at value 0.4, grabbed at share 0.45, it
        // is 0.05, so a pointer at 0.65 gives 0.6. Beside the handle it is 0 and the value goes to
        // the pointer at once.
        grabbedAt = isOnHandle ? ShareAt(pointer) - value : 0;
        if (!isOnHandle) OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        // A handle as long as its track has no way to go.
        if (isHeld && IsUsable && Handle is not null && size < 1) Value = ShareAt(pointer) - grabbedAt;
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    float ShareAt(PointerEvent pointer)
    {
        var track = Handle!.Parent ?? Box;
        return Direction.ShareAt(track, pointer.Position, free: track.Size[(int)Direction.Axis()] * size);
    }

    void Show()
    {
        if (Handle is not { } handle) return;
        // The value counts only over the track the handle leaves free: value 1 and size 0.2 span
        // 0.8 to 1.
        var start = value * (1 - size);
        Direction.Span(handle, start, start + size);
    }
}
