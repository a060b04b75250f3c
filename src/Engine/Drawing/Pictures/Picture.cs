using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Shows a sprite, or a plain rectangle without one.</summary>
public class Picture : Graphic, ISized
{
    static readonly SKPaint Cut = new() { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
    Sprite? sprite;

    [MayBeEmpty]
    public Sprite? Sprite
    {
        get => sprite.OrNull();
        set
        {
            if (Set(ref sprite, value)) Layout.Mark(Node);
        }
    }

    public PictureMode Mode
    {
        get;
        set
        {
            if (Set(ref field, value)) Layout.Mark(Node);
        }
    }

    /// <summary>Shows the sprite as large as it fits with its own proportions, unless it is sliced.</summary>
    public bool KeepAspect { get; set => Set(ref field, value); }

    /// <summary>How much of a filled picture shows, 0 to 1.</summary>
    public float Fill { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Where a fill around the middle begins.</summary>
    public FillStart FillStart { get; set => Set(ref field, value); }

    public bool FillClockwise { get; set => Set(ref field, value); } = true;

    /// <summary>False leaves the middle of a sliced picture out.</summary>
    public bool FillMiddle { get; set => Set(ref field, value); } = true;

    /// <summary>Larger values make the borders of a sliced picture thinner.</summary>
    public float PixelsPerUnitMultiplier { get; set => Set(ref field, Math.Max(value, 0.01f)); } = 1;

    public float PreferredWidth => WantedSize.X;

    public float PreferredHeight => WantedSize.Y;

    internal override bool IsPlain => Mode <= PictureMode.Sliced && Sprite is not { IsUsable: true };

    /// <summary>Its sprite, if any picture of the same size, colour and <see cref="Manner"/> looks the same.</summary>
    internal Sprite? SharedSprite => Mode <= PictureMode.Sliced && GetType() == typeof(Picture) ? Sprite : null;

    internal int Manner => HashCode.Combine(Mode, KeepAspect, FillMiddle, PixelsPerUnitMultiplier);

    protected internal override void Draw(SKCanvas canvas, in Ink ink)
    {
        var color = ink.Of(Color);
        var size = Box.Size;
        if (color.A <= 0 || size.X <= 0 || size.Y <= 0) return;
        switch (Mode)
        {
            case PictureMode.Simple: DrawWhole(canvas, size, 1, color); break;
            case PictureMode.Sliced: DrawSliced(canvas, size, color); break;
            case PictureMode.FilledAcross when Fill > 0: DrawWhole(canvas, size, Fill, color); break;
            case PictureMode.FilledAround when Fill > 0: DrawAround(canvas, size, color); break;
        }
    }

    /// <summary>A sliced picture is made to be stretched, so it asks for its borders only.</summary>
    Vector2 WantedSize => Sprite is not { } shown ? Vector2.Zero
        : Mode == PictureMode.Sliced ? shown.BorderSize : shown.NativeSize;

    void DrawWhole(SKCanvas canvas, Vector2 size, float share, Color color)
    {
        if (Sprite is not { IsUsable: true } shown)
        {
            canvas.DrawRect(0, 0, size.X * share, size.Y, Brush.Fill(color));
            return;
        }
        var into = KeepAspect ? Fit(size, shown) : new SKRect(0, 0, size.X, size.Y);
        into.Right = into.Left + into.Width * share;
        var area = shown.Area;
        shown.Texture.Draw(canvas, area with { Size = area.Size with { X = area.Width * share } }, into, color);
    }

    void DrawSliced(SKCanvas canvas, Vector2 size, Color color)
    {
        if (Sprite is { IsUsable: true } shown)
            shown.DrawSliced(canvas, size, PixelsPerUnitMultiplier, FillMiddle, color);
        else canvas.DrawRect(0, 0, size.X, size.Y, Brush.Fill(color));
    }

    /// <summary>
    /// Draws the whole and cuts out the sector that is not filled; a quarter reaches from edge to edge.
    /// </summary>
    void DrawAround(SKCanvas canvas, Vector2 size, Color color)
    {
        if (Fill < 1) canvas.SaveLayer(new SKRect(0, 0, size.X, size.Y), null);
        DrawWhole(canvas, size, 1, color);
        if (Fill >= 1) return;
        var start = 90 - 90f * (int)FillStart;
        var turn = FillClockwise ? 360 : -360;
        canvas.Scale(size.X, size.Y);
        var around = new SKRect(-0.5f, -0.5f, 1.5f, 1.5f);
        canvas.DrawArc(around, start + turn * Fill, turn * (1 - Fill), useCenter: true, Cut);
        canvas.Restore();
    }

    /// <summary>The largest rectangle of the sprite's proportions, placed by the pivot.</summary>
    SKRect Fit(Vector2 size, Sprite shown)
    {
        var scale = Math.Min(size.X / shown.Area.Width, size.Y / shown.Area.Height);
        var fitted = shown.Area.Size * scale;
        var pivot = Box.Pivot;
        var corner = (size - fitted) * new Vector2(pivot.X, 1 - pivot.Y);
        return SKRect.Create(corner.X, corner.Y, fitted.X, fitted.Y);
    }
}
