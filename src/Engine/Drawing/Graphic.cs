using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Something drawn into the rectangle of its object.</summary>
[Single]
public abstract class Graphic : Component, IDrawn
{
    Color color = Color.White, tint = Color.White;
    Writes? writes;
    int version;
    bool wasLookedAt;

    public Color Color { get => color; set => Set(ref color, value); }

    /// <summary>Multiplies everything this graphic draws, its shadows too; buttons show their states with it.</summary>
    public Color Tint
    {
        get => tint;
        set
        {
            if (tint == value) return;
            tint = value;
            Node?.Touch();
        }
    }

    /// <summary>Catches pointers, whatever its alpha is.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>False lets it show outside the masks above it.</summary>
    public bool IsMasked { get; set => Set(ref field, value); } = true;

    /// <summary>The alpha it is drawn with: its own under its tint and the groups above.</summary>
    public float Alpha => color.A * tint.A * FadeGroup.AlphaAt(Node);

    /// <summary>
    /// Draws the graphic. The canvas measures in the object's own units from the upper left corner of its rectangle,
    /// y downwards, so the rectangle is (0, 0, Box.Width, Box.Height). Colours go through <see cref="Ink.Of"/>. Clips
    /// and layers must be undone; the matrix may stay changed. The pixels may be kept and shown again, so they must
    /// not depend on what lies below.
    /// </summary>
    protected internal abstract void Draw(SKCanvas canvas, in Ink ink);

    /// <summary>Its drawing as vertex effects have rewritten it, while there are any.</summary>
    internal MeshImage? Rewritten { get; set; }

    internal void Paint(SKCanvas canvas, in Ink ink)
    {
        if (Rewritten is null) Draw(canvas, ink);
        else Rewritten.Draw(canvas, ink);
    }

    /// <summary>
    /// What the drawing covers, in the object's own space: what lies outside the screen is not drawn.
    /// </summary>
    protected internal virtual Rect Reach => Box.Rect;

    /// <summary>
    /// A hash of all its drawing depends on beside size and ink. Graphics of one class that tell the same, as the cards
    /// of a list, are drawn once for all.
    /// </summary>
    protected internal virtual int? SharedLook => null;

    /// <summary>Covers its rectangle evenly, so that as a mask it is one.</summary>
    internal virtual bool IsPlain => false;

    /// <summary>Leaves nothing of its rectangle clear, as long as its colour is not.</summary>
    internal virtual bool IsOpaque => IsPlain;

    /// <summary>Whether a point of the object's own space is on the graphic. By default its rectangle is.</summary>
    protected internal virtual bool IsHit(Vector2 point) => Box.Rect.Holds(point);

    /// <summary>
    /// Has it drawn anew, and what is kept of its last drawing made anew. Writing a colour or a setting does so.
    /// </summary>
    public void Redraw()
    {
        version++;
        Node?.Touch();
    }

    /// <summary>Another one with every change of the look.</summary>
    internal int Version
    {
        get
        {
            wasLookedAt = true;
            if (writes?.Close() == true) version++;
            return version;
        }
    }

    /// <summary>Another one with every change that shows, but for those of place and size.</summary>
    internal int Stamp => HashCode.Combine(Id, Version, Node.Repaints);

    /// <summary>Writes a field; an equal value costs nothing, and one put back within the frame no drawing.</summary>
    protected bool Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        // A field is known by its distance from one of ours.
        var which = Unsafe.ByteOffset(ref Unsafe.As<int, T>(ref version), ref field);
        if (wasLookedAt && (writes ??= new()).Note(which, field, value)) Node.Touch();
        else Redraw();
        field = value;
        return true;
    }
}
