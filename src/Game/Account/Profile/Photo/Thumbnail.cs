using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>A small square of a picture's middle. May be made on any thread.</summary>
static class Thumbnail
{
    public const int Side = 56;

    /// <summary>Sharp on a large screen, too.</summary>
    const int Pixels = 3 * Side;

    /// <summary>Null for a file that is no picture, or one too large to unpack for this.</summary>
    public static SKImage? Of(string path)
    {
        using var codec = SKCodec.Create(path);
        if (codec is null) return null;
        var whole = codec.Info.Size;
        // Some kinds unpack straight to a smaller size.
        var size = codec.GetScaledDimensions(Math.Min(1, (float)Pixels / Math.Min(whole.Width, whole.Height)));
        if ((long)size.Width * size.Height > Texture.MostPixels) return null;
        using var unpacked = new SKBitmap(new SKImageInfo(size.Width, size.Height));
        if (codec.GetPixels(unpacked.Info, unpacked.GetPixels()) is not SKCodecResult.Success) return null;
        using var surface = SKSurface.Create(new SKImageInfo(Pixels, Pixels));
        var side = Math.Min(size.Width, size.Height);
        var middle = SKRect.Create((size.Width - side) / 2, (size.Height - side) / 2, side, side);
        using var image = SKImage.FromBitmap(unpacked);
        var smoothly = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        surface.Canvas.DrawImage(image, middle, new SKRect(0, 0, Pixels, Pixels), smoothly);
        return surface.Snapshot();
    }
}
