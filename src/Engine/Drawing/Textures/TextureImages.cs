using System.Runtime.InteropServices;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>
/// The images of one texture, made when they are needed: a drawing in the sizes it is shown in, and tinted copies,
/// which are drawn many times faster than a tint applied while drawing.
/// </summary>
sealed class TextureImages(SKImage? pixels, Artwork? artwork) : IDisposable
{
    const int MostTints = 48, UsesBeforeTinting = 3, LargestTinted = 512 * 512, LargestSide = 4096;
    readonly Dictionary<int, SKImage> sizes = [];
    readonly Dictionary<(SKImage, SKColor), (int Uses, SKImage? Image)> tints = [];

    /// <summary>In the texture's own size.</summary>
    public SKImage Whole => pixels ??= artwork!.Rasterize();

    public int Width => pixels?.Width ?? (int)MathF.Ceiling(artwork!.Width);

    public int Height => pixels?.Height ?? (int)MathF.Ceiling(artwork!.Height);

    /// <summary>The image for a scale, and how many times larger than the texture it is.</summary>
    public (SKImage Image, float Times) At(float scale)
    {
        if (artwork is not { IsDrawing: true } || scale <= 0) return (Whole, 1);
        var most = Math.Log2((double)LargestSide / Math.Max(Width, Height));
        var step = (int)Math.Floor(2 * Math.Min(Math.Log2(scale) + 0.49, most));
        if (step == 0) return (Whole, 1);
        if (!sizes.TryGetValue(step, out var image)) sizes[step] = image = artwork.Rasterize(MathF.Pow(2, step / 2f));
        return (image, (float)image.Width / Width);
    }

    /// <summary>
    /// A copy multiplied by a colour that has been used a few times; null when the tint is better applied.
    /// </summary>
    public SKImage? Tinted(SKImage image, SKColor color)
    {
        if (image.Width * image.Height > LargestTinted) return null;
        if (tints.Count >= MostTints) DropTints();
        ref var tint = ref CollectionsMarshal.GetValueRefOrAddDefault(tints, (image, color), out _);
        if (tint.Image is null && ++tint.Uses > UsesBeforeTinting) tint.Image = Tint(image, color);
        return tint.Image;
    }

    public void Dispose()
    {
        DropTints();
        foreach (var image in sizes.Values) image.Dispose();
        pixels?.Dispose();
    }

    void DropTints()
    {
        foreach (var (_, image) in tints.Values) image?.Dispose();
        tints.Clear();
    }

    static SKImage Tint(SKImage image, SKColor color)
    {
        var info = new SKImageInfo(image.Width, image.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.DrawImage(image, 0, 0, new SKSamplingOptions(), Brush.Tint(color));
        return surface.Snapshot();
    }
}
