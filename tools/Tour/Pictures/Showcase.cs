/*
 * Visits the listed screens in order with one visitor in the usual shot, draws each as a rounded
 * tile, and writes the row as a PNG. Visit throws when a screen is not reached, and then no file
 * is written.
 */
using SkiaSharp;

namespace LudoMivel.Tour;

/// <summary>The README's picture: the best screens in a row.</summary>
static class Showcase
{
    const int Width = 360, Height = 720, Gap = 16, Corner = 22;

    static readonly string[] Screens = [LiveScreens.Home, "Game cards", "Arena board", "Victory", "Wallet"];

    public static void Write(string path)
    {
        using var visitor = Shot.Usual.NewVisitor();
        using var surface = SKSurface.Create(new SKImageInfo(Screens.Length * (Width + Gap) - Gap, Height));
        foreach (var (i, name) in Screens.Index())
        {
            visitor.Visit(LiveScreens.Named(name));
            var place = SKRect.Create(i * (Width + Gap), 0, Width, Height);
            using var rounded = new SKRoundRect(place, Corner);
            // Takes the clip off at the end of each turn. Clips intersect, so the second tile
            // would otherwise come out empty.
            using var restore = new SKAutoCanvasRestore(surface.Canvas);
            surface.Canvas.ClipRoundRect(rounded, antialias: true);
            Snapshot.Take(Width).Draw(surface.Canvas, place, Color.White);
        }
        File.WriteAllBytes(path, new Texture(surface.Snapshot()).ToPng());
    }
}
