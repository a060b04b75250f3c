using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Bench;

/// <summary>The pixels of a usual window, drawn by the processor.</summary>
sealed class Pixels : IDisposable
{
    public const int Width = 450, Height = 900;

    readonly SKSurface surface =
        SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
    readonly Renderer renderer = new();

    public SKCanvas Canvas => surface.Canvas;

    /// <summary>The last frame painted something.</summary>
    public bool WereDrawn { get; private set; }

    /// <summary>Differs between pictures that differ.</summary>
    public int Fingerprint
    {
        get
        {
            var (hash, pixels) = (new HashCode(), surface.PeekPixels());
            using (pixels) hash.AddBytes(pixels.GetPixelSpan());
            return hash.ToHashCode();
        }
    }

    /// <summary>A frame as the window runs it, from picture to picture: what shows after it has been drawn.</summary>
    public void Frame()
    {
        App.Frame.End();
        App.Clock.Advance(Hand.FrameSeconds);
        App.Frame.Update();
        WereDrawn = App.Frame.NeedsDrawing && Draw();
    }

    public void Dispose() => surface.Dispose();

    bool Draw()
    {
        renderer.Draw(Canvas, Width, Height, App.Frame.BeginDrawing());
        return renderer.Touched.Count > 0;
    }
}
