using SkiaSharp;
using Svg.Skia;

namespace LudoMivel.Engine;

/// <summary>A picture that stands between letters. One drawn in "currentColor" takes the colour of the text.</summary>
internal sealed class InlinePicture
{
    /// <summary>Height as a part of the font's size.</summary>
    public const float Height = 1.12f;

    private readonly SKSvg svg = new();
    private readonly SKPicture picture;
    private readonly SKRect bounds;
    private readonly bool takesColor;
    private readonly SKPaint paint = new();
    private SKColor tint;

    public InlinePicture(string file)
    {
        var source = File.ReadAllText(file);
        takesColor = source.Contains("currentColor");
        picture = svg.FromSvg(source) ?? throw new InvalidDataException($"{file} holds no picture");
        bounds = picture.CullRect;
    }

    public float Width => Height * bounds.Width / bounds.Height;

    public void Draw(SKCanvas canvas, SKRect box, SKColorF color)
    {
        canvas.Save();
        canvas.Translate(box.Left, box.Top);
        canvas.Scale(box.Width / bounds.Width, box.Height / bounds.Height);
        canvas.Translate(-bounds.Left, -bounds.Top);
        if (takesColor) Tint((SKColor)color);
        if (takesColor || color.Alpha < 1)
        {
            paint.ColorF = new SKColorF(0, 0, 0, color.Alpha);
            canvas.DrawPicture(picture, paint);
        }
        else canvas.DrawPicture(picture);
        canvas.Restore();
    }

    private void Tint(SKColor color)
    {
        color = color.WithAlpha(255);
        if (tint == color) return;
        tint = color;
        paint.ColorFilter?.Dispose();
        paint.ColorFilter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
    }
}
