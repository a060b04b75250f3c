using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// The rectangle of an object: hung between anchors of its parent's rectangle, y upwards, origin at its pivot.
/// </summary>
public sealed class Box
{
    readonly Node node;
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), position, sizeDelta = new(100),
        scale = Vector2.One;
    Vector3 rotation;
    Rect rect;
    Matrix3x2 place;
    bool sizeStale = true, placeStale = true;

    internal Box(Node node) => this.node = node;

    /// <summary>Writing has no effect: a screen-filling canvas keeps its place.</summary>
    internal bool IsHeld { get; set; }

    public Node Node => node;

    public Box? Parent => node.Parent?.Box;

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>The pivot's distance from its place between the anchors.</summary>
    public Vector2 Position
    {
        get => position;
        set
        {
            if (position == value || IsHeld) return;
            position = value;
            MarkPlace();
        }
    }

    /// <summary>The size beyond the distance of the anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => position - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            Position += change * (Vector2.One - pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => position + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            Position += change * pivot;
        }
    }

    public Vector2 Scale
    {
        get => scale;
        set
        {
            if (scale == value || IsHeld) return;
            scale = value;
            MarkPlace();
        }
    }

    /// <summary>Unless it is turned, its middle stays in place under a scale, wherever its pivot is.</summary>
    public bool ScalesFromMiddle
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            MarkPlace();
        }
    }

    /// <summary>Degrees about the three axes; about y a picture narrows and shows mirrored from behind.</summary>
    public Vector3 Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value || IsHeld) return;
            rotation = value;
            MarkPlace();
        }
    }

    /// <summary>The turn in the plane of the screen, in degrees, anticlockwise.</summary>
    public float Turn { get => rotation.Z; set => Rotation = rotation with { Z = value }; }

    /// <summary>The rectangle in its own space.</summary>
    public Rect Rect
    {
        get
        {
            if (!sizeStale) return rect;
            sizeStale = false;
            var size = sizeDelta + (anchorMax - anchorMin) * (Parent?.Rect.Size ?? Vector2.Zero);
            rect = new Rect(-size * pivot, size);
            return rect;
        }
    }

    public Vector2 Size => Rect.Size;

    public float Width => Rect.Size.X;

    public float Height => Rect.Size.Y;

    /// <summary>The pivot in the parent's space.</summary>
    public Vector2 LocalPosition
    {
        get => AnchorPoint + position;
        set => Position = value - AnchorPoint;
    }

    /// <summary>From this rectangle's space to the screen's, in units of the phone's screen.</summary>
    public Matrix3x2 Place
    {
        get
        {
            if (!placeStale) return place;
            placeStale = false;
            place = Parent is { } parent ? Local * parent.Place : Local;
            return place;
        }
        internal set
        {
            var above = Parent?.Place ?? Matrix3x2.Identity;
            if (!Matrix3x2.Invert(above, out var inverse)) return;
            var local = value * inverse;
            LocalPosition = local.Translation;
            var x = new Vector2(local.M11, local.M12);
            var determinant = local.M11 * local.M22 - local.M12 * local.M21;
            Rotation = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(x.Y, x.X)));
            Scale = new Vector2(x.Length(), x.Length() > 0 ? determinant / x.Length() : 0);
        }
    }

    /// <summary>The pivot on the screen.</summary>
    public Vector2 ScreenPosition
    {
        get => Place.Translation;
        set
        {
            var above = Parent?.Place ?? Matrix3x2.Identity;
            if (Matrix3x2.Invert(above, out var inverse)) LocalPosition = Vector2.Transform(value, inverse);
        }
    }

    public Vector2 ToScreen(Vector2 local) => Vector2.Transform(local, Place);

    public Vector2 FromScreen(Vector2 point) =>
        Matrix3x2.Invert(Place, out var inverse) ? Vector2.Transform(point, inverse) : Vector2.Zero;

    public bool Holds(Vector2 screenPoint) => Matrix3x2.Invert(Place, out var inverse)
        && Rect.Holds(Vector2.Transform(screenPoint, inverse));

    /// <summary>The corners on the screen: lower left, upper left, upper right, lower right.</summary>
    public void ScreenCorners(Span<Vector2> corners)
    {
        var r = Rect;
        corners[0] = ToScreen(r.Min);
        corners[1] = ToScreen(new Vector2(r.Min.X, r.Max.Y));
        corners[2] = ToScreen(r.Max);
        corners[3] = ToScreen(new Vector2(r.Max.X, r.Min.Y));
    }

    /// <summary>What this rectangle covers in another one's space.</summary>
    public Rect BoundsIn(Box other)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        ScreenCorners(corners);
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var corner in corners)
        {
            var p = other.FromScreen(corner);
            min = Vector2.Min(min, p);
            max = Vector2.Max(max, p);
        }
        return new Rect(min, max - min);
    }

    /// <summary>Fills the parent but for the given margins.</summary>
    public Box Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
        return this;
    }

    /// <summary>
    /// Hangs at one point of the parent with a size of its own; the pivot is that point unless given.
    /// </summary>
    public Box At(Vector2 anchor, Vector2 offset, Vector2 size, Vector2? ownPivot = null)
    {
        AnchorMin = AnchorMax = anchor;
        Pivot = ownPivot ?? anchor;
        SizeDelta = size;
        Position = offset;
        return this;
    }

    /// <summary>Gives the rectangle a width whatever its anchors are.</summary>
    public void SetWidth(float width) =>
        SizeDelta = sizeDelta with { X = width - (anchorMax.X - anchorMin.X) * (Parent?.Width ?? 0) };

    public void SetHeight(float height) =>
        SizeDelta = sizeDelta with { Y = height - (anchorMax.Y - anchorMin.Y) * (Parent?.Height ?? 0) };

    internal void SetSize(Axis axis, float size)
    {
        if (axis == Axis.Horizontal) SetWidth(size);
        else SetHeight(size);
    }

    /// <summary>
    /// For groups: stands this far from the parent's left or upper edge, hung at its upper left corner.
    /// </summary>
    internal void Lay(Axis axis, float start, float size)
    {
        var i = (int)axis;
        var at = axis == Axis.Horizontal ? start + size * pivot.X : size * (pivot.Y - 1) - start;
        if (anchorMin[i] == i && anchorMax[i] == i && sizeDelta[i] == size)
        {
            if (position[i] == at) return;
            position[i] = at;
            MarkPlace();
            return;
        }
        anchorMin[i] = anchorMax[i] = i;
        sizeDelta[i] = size;
        position[i] = at;
        MarkSize();
    }

    /// <summary>Takes over all values of another rectangle.</summary>
    internal void CopyFrom(Box other)
    {
        (anchorMin, anchorMax, pivot) = (other.anchorMin, other.anchorMax, other.pivot);
        (position, sizeDelta) = (other.position, other.sizeDelta);
        (scale, rotation) = (other.scale, other.rotation);
        MarkSize();
    }

    Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not { } parent) return Vector2.Zero;
            var around = parent.Rect;
            return around.Min + (anchorMin + (anchorMax - anchorMin) * pivot) * around.Size;
        }
    }

    Matrix3x2 Local
    {
        get
        {
            var at = LocalPosition;
            if (rotation == Vector3.Zero)
            {
                if (ScalesFromMiddle) at += Rect.Center * (Vector2.One - scale);
                return new Matrix3x2(scale.X, 0, 0, scale.Y, at.X, at.Y);
            }
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(rotation.Z));
            var width = scale.X * MathF.Cos(float.DegreesToRadians(rotation.Y));
            var height = scale.Y * MathF.Cos(float.DegreesToRadians(rotation.X));
            return new Matrix3x2(width * cos, width * sin, -height * sin, height * cos, at.X, at.Y);
        }
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value || IsHeld) return;
        field = value;
        MarkSize();
        Layout.SizeWritten(node);
    }

    /// <summary>Size and place must be worked out anew.</summary>
    internal void MarkSize()
    {
        node.Touch();
        SpoilSize();
    }

    void MarkPlace()
    {
        node.Touch();
        SpoilPlace();
    }

    /// <summary>A stale rectangle has only stale ones below it.</summary>
    void SpoilSize()
    {
        if (sizeStale && placeStale) return;
        if (!sizeStale) Layout.Queue(node);
        sizeStale = placeStale = true;
        foreach (var child in node.ChildList) child.Box.SpoilSize();
    }

    void SpoilPlace()
    {
        if (placeStale) return;
        placeStale = true;
        foreach (var child in node.ChildList) child.Box.SpoilPlace();
    }
}
