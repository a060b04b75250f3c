using System.Numerics;
using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Bench;

/// <summary>A fresh app and the pixels of a usual window, drawn by the processor.</summary>
sealed class Stage : IDisposable
{
    public const int Width = 450, Height = 900;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("ludomivel-bench");
    readonly SKSurface surface =
        SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
    readonly Renderer renderer = new();

    public Stage(IHttpTransport? backend = null)
    {
        App.Begin(new AppOptions
        {
            Clock = Clock.Held(DateTime.UtcNow),
            DataFolder = folder.FullName,
            Transport = backend ?? new HttpStandIn(),
        });
        App.Screen.Size = new Vector2(1080, 2160);
        App.Screen.SafeArea = new Rect(Vector2.Zero, App.Screen.Size);
    }

    public SKCanvas Canvas => surface.Canvas;

    /// <summary>One frame as the window runs it.</summary>
    public void Frame()
    {
        App.Clock.Advance(1 / 60.0);
        App.Frame.Update();
        if (App.Frame.NeedsDrawing) renderer.Draw(Canvas, Width, Height, App.Frame.BeginDrawing());
        App.Frame.End();
    }

    /// <summary>What a frame costs in which something is done.</summary>
    public Cost Frames(Action change) => Cost.Of(() =>
    {
        change();
        Frame();
    });

    public void Dispose()
    {
        surface.Dispose();
        folder.Delete(recursive: true);
    }
}
