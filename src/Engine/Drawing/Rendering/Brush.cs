using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>The paints of this thread's drawing; each is good until the next one is asked for.</summary>
static class Brush
{
    const int MostFilters = 1024;
    static readonly SKPaint Filling = new(), Showing = new();
    static readonly Dictionary<(SKColor, SKBlendMode), SKColorFilter> Filters = [];

    /// <summary>
    /// Whether edges are smoothed: only of turned shapes and hairlines, as others that touch must not show a seam.
    /// </summary>
    public static bool Smooth
    {
        set
        {
            if (Filling.IsAntialias == value) return;
            Filling.IsAntialias = Showing.IsAntialias = value;
        }
    }

    /// <summary>Fills shapes.</summary>
    public static SKPaint Fill(Color color)
    {
        Filling.ColorF = color;
        return Filling;
    }

    /// <summary>Shows images as they are, but for their alpha.</summary>
    public static SKPaint Fade(float alpha)
    {
        Showing.ColorF = new SKColorF(1, 1, 1, alpha);
        Showing.ColorFilter = null;
        return Showing;
    }

    /// <summary>Shows images multiplied by a colour.</summary>
    public static SKPaint Tint(Color color) => Filter(color, SKBlendMode.Modulate);

    /// <summary>Shows images in one colour, with their own alpha.</summary>
    public static SKPaint Shade(Color color) => Filter(color, SKBlendMode.SrcIn);

    static SKPaint Filter(Color color, SKBlendMode mode)
    {
        var key = ((SKColor)color.WithAlpha(1), mode);
        if (Filters.Count > MostFilters) Filters.Clear();
        if (!Filters.TryGetValue(key, out var filter))
            Filters[key] = filter = SKColorFilter.CreateBlendMode(key.Item1, mode);
        Showing.ColorF = new SKColorF(1, 1, 1, color.A);
        Showing.ColorFilter = filter;
        return Showing;
    }
}
