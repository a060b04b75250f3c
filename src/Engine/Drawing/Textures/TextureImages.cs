using System.Runtime.InteropServices;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>
/// The images of one texture, made when they are needed: larger ones of a drawing, and tinted ones, which are drawn many
/// times faster than a tint applied while drawing.
/// </summary>
sealed class TextureImages(SKImage whole, Artwork? artwork) : IDisposable
{
    const int MostTints = 48, UsesBeforeTinting = 3, LargestTinted = 512 * 512, LargestSide = 4096;
    readonly SKImage?[] larger = new SKImage?[3];
    readonly Dictionary<(SKImage, SKColor), (int Uses, SKImage? Image)> tints = [];

    public SKImage Whole => whole;

    /// <summary>The image for a scale, and how many times larger than the texture it is.</summary>
    public (SKImage Image, float Times) At(float scale)
    {
        if (artwork is not { IsDrawing: true } || scale <= 1.2f) return (whole, 1);
        var step = Math.Clamp((int)MathF.Ceiling(MathF.Log2(scale)), 1, larger.Length);
        while (step > 0 && Math.Max(whole.Width, whole.Height) << step > LargestSide) step--;
        if (step == 0) return (whole, 1);
        var image = larger[step - 1] ??= artwork.Rasterize(1 << step);
        return (image, (float)image.Width / whole.Width);
    }

    /// <summary>A copy multiplied by a colour that has been used a few times; null when the tint is better applied.</summary>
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
        foreach (var image in larger) image?.Dispose();
        whole.Dispose();
    }

    void DropTints()
    {
        foreach (var (_, image) in tints.Values) image?.Dispose();
        tints.Clear();
    }

    static SKImage Tint(SKImage image, SKColor color)
    {
        using var surface = SKSurface.Create(new SKImageInfo(image.Width, image.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        surface.Canvas.DrawImage(image, 0, 0, new SKSamplingOptions(), Brush.Tint(color));
        return surface.Snapshot();
    }
}
