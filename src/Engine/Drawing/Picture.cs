using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Shows a sprite, or a plain rectangle without one.</summary>
public class Picture : Graphic
{
    Sprite? sprite;

    public Sprite? Sprite { get => sprite.OrNull(); set => Set(ref sprite, value); }

    public PictureMode Mode { get; set => Set(ref field, value); }

    /// <summary>Shows a simple picture as large as it fits with its own proportions.</summary>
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

    /// <summary>Gives the rectangle the sprite's own size.</summary>
    public void SetNativeSize()
    {
        if (Sprite is not { } shown) return;
        Box.AnchorMax = Box.AnchorMin;
        Box.SizeDelta = shown.Area.Size / (shown.PixelsPerUnit / Canvas.PixelsPerUnitAt(Node));
    }

    protected internal override void Draw(SKCanvas canvas, in Ink ink)
    {
        using var paint = new SKPaint { ColorF = ink.Of(Color) };
        canvas.DrawRect(0, 0, Box.Width, Box.Height, paint);
    }
}
