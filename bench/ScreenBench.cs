using System.Diagnostics;
using System.Numerics;
using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Bench;

/// <summary>What a still screen costs, and a moving one against the same calls made directly on the canvas.</summary>
static class ScreenBench
{
    const int Elements = 2000, Width = 540, Height = 960, Frames = 60;

    static readonly Texture Gold = Texture.Paint(48, 48, (x, y) =>
        Color.Hex("#FFDA79").WithAlpha(Math.Clamp(24 - new Vector2(x - 23.5f, y - 23.5f).Length(), 0, 1)));
    static readonly Sprite Coin = new(Gold);

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("ludomivel-bench");
        App.Begin(new AppOptions { Clock = Clock.Held(), DataFolder = folder.FullName });
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        var renderer = new Renderer();
        var root = App.Scenes.Show("Bench", Build).Roots[0];
        var crowd = root.Get<Crowd>()!;
        var direct = new DirectCrowd(Gold, Elements);

        crowd.Moves = false;
        Measure("still screen", () => Frame(renderer, surface.Canvas), out _);
        crowd.Moves = true;
        Measure("moving screen", () => Frame(renderer, surface.Canvas), out var ours);
        Measure("same calls directly", () => direct.Draw(surface.Canvas), out var theirs);
        Console.WriteLine($"  {ours / theirs:0.00} times the direct calls");
        using var nowhere = new SKNoDrawCanvas(Width, Height);
        Measure("moving screen without the calls' own cost", () => Frame(renderer, nowhere), out _);
        folder.Delete(recursive: true);
    }

    static bool Frame(Renderer renderer, SKCanvas canvas)
    {
        App.Clock.Advance(1 / 60.0);
        App.Frame.Update();
        var drawn = App.Frame.NeedsDrawing;
        if (drawn) renderer.Draw(canvas, Width, Height, App.Frame.BeginDrawing());
        App.Frame.End();
        return drawn;
    }

    static void Measure(string name, Func<bool> frame, out double milliseconds)
    {
        for (var i = 0; i < Frames; i++) frame();
        var drawn = 0;
        milliseconds = double.MaxValue;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            if (frame()) drawn++;
            milliseconds = Math.Min(milliseconds, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine(
            $"{name}: {milliseconds:0.000} ms, {bytes / Frames} bytes a frame, {drawn} of {Frames} frames drawn");
    }

    static void Build(Scene scene)
    {
        var root = new Node("Bench");
        root.Add<Canvas>();
        root.Add<Crowd>();
        for (var i = 0; i < Elements; i++) AddElement(root, i);
    }

    /// <summary>
    /// Of five elements two are pictures, one is a plain rectangle, one a text and one an outlined picture.
    /// </summary>
    static void AddElement(Node root, int number)
    {
        var node = new Node("Element", root);
        node.Box.At(new Vector2(0.5f), Crowd.Place(number, 0), new Vector2(48));
        if (number % 5 == 3)
        {
            var label = node.Add<Label>();
            (label.Text, label.Size) = ($"{number}", 24);
            return;
        }
        var picture = node.Add<Picture>();
        picture.Sprite = number % 5 == 2 ? null : Coin;
        if (number % 5 == 4) node.Add<Outline>(outline => outline.Color = Color.White);
    }
}
