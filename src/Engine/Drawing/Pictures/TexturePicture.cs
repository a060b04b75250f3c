using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Shows a texture, or a part of it, without a sprite.</summary>
public class TexturePicture : Graphic
{
    Texture? texture;

    [MayBeEmpty]
    public Texture? Texture { get => texture.OrNull(); set => Set(ref texture, value); }

    /// <summary>The part that shows, in shares of the texture's size from its lower left corner.</summary>
    public Rect Source { get; set => Set(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>The texture has no clear pixel. Whoever knows may say so; it spares drawing what lies below.</summary>
    public bool HidesBelow { get; set; }

    internal override bool IsPlain => Texture is null;

    internal override bool IsOpaque => IsPlain || HidesBelow;

    protected internal override void Draw(SKCanvas canvas, in Ink ink)
    {
        var color = ink.Of(Color);
        if (color.A <= 0) return;
        var into = new SKRect(0, 0, Box.Width, Box.Height);
        if (Texture is not { } shown)
        {
            canvas.DrawRect(into, Brush.Fill(color));
            return;
        }
        var pixels = new System.Numerics.Vector2(shown.Width, shown.Height);
        shown.Draw(canvas, new Rect(Source.Min * pixels, Source.Size * pixels), into, color);
    }
}
