using SkiaSharp;
using Svg.Skia;

namespace LudoMivel.Engine;

/// <summary>
/// A picture that stands between letters. One drawn in "currentColor" is a sign: it takes the colour of the text and
/// stands on its line, its capitals reaching from 2.5 to 18.4 of 24 units. Any other is centred on the capitals.
/// </summary>
internal sealed class InlinePicture
{
    static readonly SKPaint Layer = new();

    readonly SKSvg svg = new();
    readonly SKPicture picture;
    readonly SKRect bounds;
    readonly bool takesColor;

    public InlinePicture(string file)
    {
        var source = File.ReadAllText(file);
        takesColor = source.Contains("currentColor");
        picture = svg.FromSvg(source) ?? throw new InvalidDataException($"{file} holds no picture");
        bounds = picture.CullRect;
    }

    /// <summary>Height as a part of the font's size.</summary>
    public float Height => takesColor ? 1.08f : 1.12f;

    /// <summary>How much of the height is above the line the letters stand on.</summary>
    public float Rise => takesColor ? 0.765f : 0.82f;

    public float Width => Height * bounds.Width / bounds.Height;

    public void Draw(SKCanvas canvas, SKRect box, Color color, bool silhouette = false)
    {
        var layered = takesColor || silhouette || color.A < 1;
        canvas.Save();
        if (layered)
        {
            canvas.ClipRect(box);
            Layer.ColorF = takesColor || silhouette ? Color.White : Color.White.WithAlpha(color.A);
            canvas.SaveLayer(box, Layer);
        }
        canvas.Save();
        canvas.Translate(box.Left, box.Top);
        canvas.Scale(box.Width / bounds.Width, box.Height / bounds.Height);
        canvas.Translate(-bounds.Left, -bounds.Top);
        canvas.DrawPicture(picture);
        canvas.Restore();
        if (takesColor || silhouette) canvas.DrawColor((SKColorF)color, SKBlendMode.SrcIn);
        if (layered) canvas.Restore();
        canvas.Restore();
    }
}
