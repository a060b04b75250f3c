using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>A graphic with its shadows as pixels of the target's size and format, which are only copied.</summary>
sealed class Still : IDisposable
{
    const uint FullAlpha = 0xFF000000;
    static readonly SKSamplingOptions Exact = new();

    readonly SKImage? image;
    readonly SKRectI area, opaque;

    /// <summary>All its rectangles count from the whole pixel of the item's place.</summary>
    public Still(in DrawItem item, in StillPlace place, in Ink ink)
    {
        var extent = item.Extent;
        extent.Offset(-place.Pixel.X, -place.Pixel.Y);
        var info = new SKImageInfo(extent.Width, extent.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        var corner = place.Beyond - new Vector2(extent.Left, extent.Top);
        Painter.Paint(surface.Canvas, item, item.Matrix with { Translation = corner }, ink);
        using var drawn = surface.PeekPixels();
        var pixels = MemoryMarshal.Cast<byte, uint>(drawn.GetPixelSpan());
        area = Touched(pixels, info.Width);
        if (area.IsEmpty) return;
        opaque = OpaqueRows(pixels, info.Width, area);
        var kept = info.WithSize(area.Size).WithAlphaType(opaque == area ? SKAlphaType.Opaque : SKAlphaType.Premul);
        image = SKImage.FromPixelCopy(kept, drawn.GetPixels() + 4 * (area.Top * info.Width + area.Left), info.RowBytes);
        area.Offset(extent.Location);
        opaque.Offset(extent.Location);
    }

    /// <summary>Its pixels, and some for what even an empty one costs.</summary>
    public long Weight => PixelGrid.Area(area) + 256;

    public int UsedAt { get; set; }

    public bool IsDisposed { get; private set; }

    public SKRectI OpaqueAt(SKPointI at) => Moved(opaque, at);

    /// <summary>Keeps what is drawn next inside the rectangle that the still has pixels for.</summary>
    public void Clip(SKCanvas canvas, SKPointI at)
    {
        canvas.ResetMatrix();
        canvas.ClipRect(Moved(area, at));
    }

    public void Draw(SKCanvas canvas, SKPointI at, SKPaint? paint)
    {
        if (image is null) return;
        canvas.ResetMatrix();
        canvas.DrawImage(image, at.X + area.Left, at.Y + area.Top, Exact, paint);
    }

    public void Dispose()
    {
        IsDisposed = true;
        image?.Dispose();
    }

    static SKRectI Moved(SKRectI rect, SKPointI by) =>
        SKRectI.Create(rect.Left + by.X, rect.Top + by.Y, rect.Width, rect.Height);

    static SKRectI Touched(ReadOnlySpan<uint> pixels, int width)
    {
        SKRectI touched = default;
        for (var y = 0; y < pixels.Length / width; y++)
        {
            var row = pixels.Slice(y * width, width);
            var left = row.IndexOfAnyExcept(0u);
            if (left >= 0) touched = PixelGrid.Join(touched, new(left, y, row.LastIndexOfAnyExcept(0u) + 1, y + 1));
        }
        return touched;
    }

    /// <summary>What is opaque in the middle row, and as many rows around it as are opaque there too.</summary>
    static SKRectI OpaqueRows(ReadOnlySpan<uint> pixels, int width, SKRectI area)
    {
        var middle = pixels.Slice(area.MidY * width, width);
        var left = middle.IndexOfAnyInRange(FullAlpha, uint.MaxValue);
        if (left < 0) return default;
        var length = middle.LastIndexOfAnyInRange(FullAlpha, uint.MaxValue) + 1 - left;
        int top = area.MidY, bottom = area.MidY;
        while (bottom < area.Bottom && IsOpaque(pixels.Slice(bottom * width + left, length))) bottom++;
        if (bottom == top) return default;
        while (top > area.Top && IsOpaque(pixels.Slice((top - 1) * width + left, length))) top--;
        return new SKRectI(left, top, left + length, bottom);
    }

    static bool IsOpaque(ReadOnlySpan<uint> row) => !row.ContainsAnyExceptInRange(FullAlpha, uint.MaxValue);
}
