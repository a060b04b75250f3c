/*
 * Caches what the children want and places them through the two methods a derived group supplies,
 * Measure and PlaceChildren. As an ISized it reports those wishes to Layout.Wanted, so nested
 * groups add up from the inside out. Arrange then works from the outside in, horizontal before
 * vertical, because a height is valid just for the width it was measured at. Forget drops the
 * cached state.
 */
using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>Places the children of its object. One moved by hand stays there until the group is marked.</summary>
[Single]
public abstract class LayoutGroup : Component, ISized
{
    /// <summary>
    /// NaN equals nothing, itself included, so the next comparison with a size fails and the work
    /// is done again.
    /// </summary>
    static readonly Vector2 Never = new(float.NaN);

    Room width, height;
    bool knowsWidth;
    float heightKnownAt = float.NaN;
    Vector2 arrangedFor = Never;

    public Padding Padding { get; set => Set(ref field, value); }

    public Alignment ChildAlignment { get; set => Set(ref field, value); }

    public float MinWidth => Wanted(Axis.Horizontal).Min;

    public float PreferredWidth => Wanted(Axis.Horizontal).Preferred;

    public float FlexibleWidth => Wanted(Axis.Horizontal).Flexible;

    public float MinHeight => Wanted(Axis.Vertical).Min;

    public float PreferredHeight => Wanted(Axis.Vertical).Preferred;

    public float FlexibleHeight => Wanted(Axis.Vertical).Flexible;

    /// <summary>What the children want together, with padding and spacing.</summary>
    private protected abstract Room Measure(Axis axis);

    private protected abstract void PlaceChildren(Axis axis, float size);

    /// <summary>How far to the right or down the alignment stands, 0 to 1.</summary>
    private protected float Aligned(Axis axis) =>
        (axis == Axis.Horizontal ? (int)ChildAlignment % 3 : (int)ChildAlignment / 3) / 2f;

    /// <summary>What was measured and placed no longer holds.</summary>
    internal void Forget()
    {
        knowsWidth = false;
        heightKnownAt = float.NaN;
        arrangedFor = Never;
    }

    internal void Arrange(Axis axis)
    {
        if (!Enabled) return;
        var size = Box.Size[(int)axis];
        // The same size as last time skips the whole branch below, which is why a change inside
        // must reach Forget first.
        if (arrangedFor[(int)axis] == size) return;
        if (axis == Axis.Horizontal)
        {
            // A new width may change heights inside, so both the measured height and the vertical
            // placement are dropped.
            heightKnownAt = float.NaN;
            arrangedFor = Never;
        }
        arrangedFor[(int)axis] = size;
        PlaceChildren(axis, size);
        // The children have their new size on this axis now, so groups on them can follow in the
        // same pass.
        foreach (var child in Node.ChildList)
            if (child.TakesRoom) child.LayoutParts?.Group?.Arrange(axis);
    }

    private protected Room Wanted(Axis axis)
    {
        if (axis == Axis.Horizontal)
        {
            if (!knowsWidth) width = Measure(axis);
            knowsWidth = true;
            return width;
        }
        // Measured again whenever the width differs from the one the cached height belongs to.
        if (heightKnownAt != Box.Width)
        {
            height = Measure(axis);
            heightKnownAt = Box.Width;
        }
        return height;
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Layout.Mark(Node);
    }
}
