using SkiaSharp;

namespace LudoMivel.Engine.Tests.Drawing;

/// <summary>A board's pixels as a window keeps them: each frame draws only what changed.</summary>
public sealed class KeptScreen : IDisposable
{
    const int Side = 100;
    static readonly SKImageInfo Info = new(Side, Side, SKColorType.Bgra8888, SKAlphaType.Premul);

    readonly SKSurface kept = SKSurface.Create(Info), fresh = SKSurface.Create(Info);
    readonly Renderer renderer = new();

    /// <summary>Runs frames; gives the parts that the last one drew.</summary>
    public IReadOnlyList<SKRectI> Step(int frames = 1, Action? before = null)
    {
        IReadOnlyList<SKRectI> touched = [];
        for (var i = 0; i < frames; i++)
        {
            before?.Invoke();
            App.Frame.Update();
            var draws = App.Frame.NeedsDrawing;
            if (draws) renderer.Draw(kept.Canvas, Side, Side, App.Frame.BeginDrawing());
            touched = draws ? renderer.Touched : [];
            App.Frame.End();
        }
        return touched;
    }

    public byte[] Pixels => Read(kept);

    /// <summary>For every channel of every pixel, how far it is from a drawing of everything afresh.</summary>
    public int[] Differences()
    {
        new Renderer().Draw(fresh.Canvas, Side, Side);
        return [.. Read(kept).Zip(Read(fresh), (a, b) => Math.Abs(a - b))];
    }

    public void Dispose()
    {
        kept.Dispose();
        fresh.Dispose();
    }

    static byte[] Read(SKSurface surface)
    {
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
}
