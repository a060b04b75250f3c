/*
 * Lays the saved pictures out on one JPEG. Write sizes the sheet by the number of screens, then
 * fills it cell by cell, row after row, reading each picture back from disk by the name that
 * Shot.FileOf gives it. So Photographer.Take must have run before, with the same screens and
 * folder.
 */
using SkiaSharp;

namespace LudoMivel.Tour;

/// <summary>All pictures at half their size, the four of a screen side by side under its name.</summary>
static class ContactSheet
{
    const int Columns = 6, Gap = 6, Margin = 28, Caption = 34;

    /// <summary>
    /// Halves of 180, 180, 225 and 225 with three gaps of 6 make 828, and the margin to the next
    /// cell makes 856.
    /// </summary>
    static readonly int CellWidth = Shot.All.Sum(shot => shot.Width / 2 + Gap) - Gap + Margin;
    static readonly int CellHeight = Caption + Shot.All.Max(shot => shot.Height / 2) + Margin;
    static readonly SKColor Paper = new(0xF2, 0xF0, 0xEA);

    public static void Write(IReadOnlyList<LiveScreen> screens, string pictures, string path)
    {
        // Rounds the rows up: 13 screens need (13 + 5) / 6 = 3. Fewer than six screens make a
        // narrower sheet.
        var (columns, rows) = (Math.Min(Columns, screens.Count), (screens.Count + Columns - 1) / Columns);
        using var surface = SKSurface.Create(new SKImageInfo(Margin + columns * CellWidth, Margin + rows * CellHeight));
        using var typeface = SKTypeface.FromStream(typeof(App).Assembly.GetManifestResourceStream("Roboto-Bold.ttf"));
        using var font = new SKFont(typeface, 24);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        surface.Canvas.Clear(Paper);
        foreach (var (i, screen) in screens.Index())
        {
            var (x, y) = (Margin + i % Columns * CellWidth, Margin + i / Columns * CellHeight);
            surface.Canvas.DrawText($"{i + 1}  {screen.Name}", x, y + font.Size, SKTextAlign.Left, font, ink);
            foreach (var shot in Shot.All)
            {
                using var picture = SKImage.FromEncodedData(shot.FileOf(screen, pictures));
                var place = SKRect.Create(x, y + Caption, shot.Width / 2, shot.Height / 2);
                surface.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear));
                x += shot.Width / 2 + Gap;
            }
        }
        using var sheet = surface.Snapshot();
        using var file = sheet.Encode(SKEncodedImageFormat.Jpeg, 90);
        File.WriteAllBytes(path, file.ToArray());
    }
}
