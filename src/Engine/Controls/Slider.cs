/*
 * Holds a number between two limits and shows it by a fill, a handle or both. Pointer input is
 * turned into a share of the track, Share into a Value, and Take rounds, clamps and stores it, so
 * Changed is raised only when the stored number differs. Setters of limits and parts redraw as
 * well.
 */
namespace LudoMivel.Engine;

/// <summary>Chooses a number by a handle on a track.</summary>
public sealed class Slider : Control, IDrag
{
    float value, min, max = 1, grabbedAt;
    bool isHeld;

    public float Min { get => min; set => Limit(value, max); }

    public float Max { get => max; set => Limit(min, value); }

    public bool WholeNumbers { get; set; }

    /// <summary>Writing another value raises <see cref="Changed"/>.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (Take(value)) Changed.Raise(this.value);
        }
    }

    /// <summary>How far the value is from the smallest to the largest, 0 to 1.</summary>
    public float Share
    {
        // Without a range between the limits the share is 0, which also avoids dividing by zero.
        get => max > min ? (value - min) / (max - min) : 0;
        set => Value = min + (max - min) * Math.Clamp(value, 0, 1);
    }

    public TrackDirection Direction { get; set => Set(out field, value); }

    /// <summary>Stretched from the start of the track to the value.</summary>
    public Box? Fill { get => field.OrNull(); set => Set(out field, value); }

    /// <summary>Stands on the track at the value.</summary>
    public Box? Handle { get => field.OrNull(); set => Set(out field, value); }

    public Listeners<float> Changed { get; set; } = new();

    public bool TakesDrag(System.Numerics.Vector2 way) =>
        MathF.Abs(way[(int)Direction.Axis()]) >= MathF.Abs(way[1 - (int)Direction.Axis()]);

    public override void OnPointerPress(PointerEvent pointer)
    {
        base.OnPointerPress(pointer);
        isHeld = IsUsable && pointer.Button == PointerButton.Primary;
        if (!isHeld) return;
        var isOnHandle = Handle is { } handle && handle.Holds(pointer.Position);
        grabbedAt = isOnHandle ? Direction.ShareAt(Track, pointer.Position) - Share : 0;
        if (!isOnHandle) OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (isHeld && IsUsable) Share = Direction.ShareAt(Track, pointer.Position) - grabbedAt;
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    Box Track => (Handle ?? Fill)?.Parent ?? Box;

    void Limit(float newMin, float newMax)
    {
        (min, max) = (newMin, newMax);
        // Writing the value again brings it within the new limits: raising Min to 5 at value 2
        // makes it 5 and raises Changed.
        Value = value;
        // The share can shift though the value stays: 5 is half of 0 to 10 but a quarter of 0 to
        // 20.
        Show();
    }

    bool Take(float wanted)
    {
        // Limits win over rounding: with Max 2.5, a wanted 2.7 rounds to 3 and ends at 2.5.
        // Math.Clamp throws if its upper bound is the smaller, so a Max below Min counts as Min.
        wanted = Math.Clamp(WholeNumbers ? MathF.Round(wanted) : wanted, min, Math.Max(min, max));
        if (wanted == value) return false;
        value = wanted;
        Show();
        return true;
    }

    void Set<T>(out T field, T newValue)
    {
        field = newValue;
        Show();
    }

    void Show()
    {
        if (Fill is { } fill)
        {
            // A picture in this mode keeps its box and is given the share as its fill.
            if (fill.Node.Get<Picture>() is { Mode: PictureMode.FilledAcross } picture) picture.Fill = Share;
            else Direction.Span(fill, 0, Share);
        }
        if (Handle is { } handle) Direction.Span(handle, Share, Share);
    }
}
