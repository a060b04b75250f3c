using SkiaSharp;
using Svg.Skia;

namespace LudoMivel.Engine;

/// <summary>A picture as it was made: a drawing that stays sharp at every size, or pixels.</summary>
public sealed class Artwork
{
    readonly SKPicture? drawing;
    readonly SKImage? pixels;

    Artwork(SKPicture drawing)
    {
        this.drawing = drawing;
        Width = drawing.CullRect.Width;
        Height = drawing.CullRect.Height;
    }

    Artwork(SKImage pixels)
    {
        this.pixels = pixels;
        Width = pixels.Width;
        Height = pixels.Height;
    }

    public float Width { get; }
    public float Height { get; }

    /// <summary>True when a greater scale shows more detail.</summary>
    public bool IsDrawing => drawing is not null;

    /// <summary>
    /// SVG, PNG or JPEG; null when the file is none of them. For our own files only: a drawing may point to others.
    /// </summary>
    public static Artwork? Read(byte[] file)
    {
        if (SKImage.FromEncodedData(file) is { } pixels) return new(pixels);
        try
        {
            using var content = new MemoryStream(file);
            return new SKSvg().Load(content) is { CullRect.IsEmpty: false } drawing ? new(drawing) : null;
        }
        catch (System.Xml.XmlException)
        {
            return null;
        }
    }

    /// <summary>Pixels for this scale. A drawing is drawn anew with each call, so keep the result.</summary>
    public SKImage Rasterize(float scale = 1)
    {
        if (pixels is not null) return pixels;
        var size = new SKImageInfo((int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale),
            SKColorType.Bgra8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(size);
        surface.Canvas.Scale(size.Width / Width, size.Height / Height);
        surface.Canvas.Translate(-drawing!.CullRect.Left, -drawing.CullRect.Top);
        surface.Canvas.DrawPicture(drawing);
        return surface.Snapshot();
    }
}
