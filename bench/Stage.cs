using System.Numerics;
using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Bench;

/// <summary>A fresh app and its pixels.</summary>
sealed class Stage : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("ludomivel-bench");
    readonly Pixels pixels = new();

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

    public SKCanvas Canvas => pixels.Canvas;

    public void Frame() => pixels.Frame();

    /// <summary>What a frame costs in which something is done.</summary>
    public Cost Frames(Action change) => Cost.Of(() =>
    {
        change();
        Frame();
    });

    public void Dispose()
    {
        pixels.Dispose();
        folder.Delete(recursive: true);
    }
}
