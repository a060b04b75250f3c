using System.Globalization;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace LudoMivel.Engine;

/// <summary>A picture as it was made: a drawing that stays sharp at every size, or pixels.</summary>
public sealed class Artwork
{
    /// <summary>Read when it is first drawn: a screen brings more pictures than it shows at once.</summary>
    readonly Lazy<SKPicture>? drawing;
    readonly SKImage? pixels;

    Artwork(byte[] file, SKSize size)
    {
        drawing = new(() => Draw(file));
        (Width, Height) = (size.Width, size.Height);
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
    /// SVG with its width and height, PNG or JPEG; null when the file is none of them. For our own files only: a
    /// drawing may point to others.
    /// </summary>
    public static Artwork? Read(byte[] file) =>
        SKImage.FromEncodedData(file) is { } pixels ? new(pixels)
        : SizeOfDrawing(file) is { Width: > 0, Height: > 0 } size ? new(file, size) : null;

    /// <summary>Pixels for this scale. A drawing is drawn anew with each call, so keep the result.</summary>
    public SKImage Rasterize(float scale = 1)
    {
        if (pixels is not null) return pixels;
        var size = new SKImageInfo((int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale),
            SKColorType.Bgra8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(size);
        surface.Canvas.Scale(size.Width / Width, size.Height / Height);
        surface.Canvas.DrawPicture(drawing!.Value);
        return surface.Snapshot();
    }

    static SKSize SizeOfDrawing(byte[] file)
    {
        try
        {
            var settings = new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore };
            using var content = XmlReader.Create(new MemoryStream(file), settings);
            return content.MoveToContent() == XmlNodeType.Element && content.LocalName == "svg"
                ? new(Number(content["width"]), Number(content["height"]))
                : SKSize.Empty;
        }
        catch (XmlException)
        {
            return SKSize.Empty;
        }
    }

    static float Number(string? text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;

    static SKPicture Draw(byte[] file)
    {
        using var content = new MemoryStream(file);
        return new SKSvg().Load(content)!;
    }
}
