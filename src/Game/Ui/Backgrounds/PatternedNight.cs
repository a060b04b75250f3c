/*
 * Paints a page's background in one of two ways, chosen by Pattern: a soft lighting, or line
 * drawings tiled at an angle. The lighting is rendered once into an image, kept by middle glow and
 * stretched over the box on later draws. The tiles are one static path, built on first use and
 * only scaled to the box.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The night blue behind a page or, to lie over it, a turned pattern of dice, tokens and boards.</summary>
/// <param name="middleGlow">The alpha of a second light in the middle.</param>
public abstract class PatternedNight(float patternAlpha, float middleGlow) : Graphic
{
    static readonly Color PatternInk = Color.Hex("#71A2ED");
    static readonly SKPath Tiles = Tiled(Tile());
    static readonly SKPaint Fade = new();

    /// <summary>
    /// By the middle glow. Its gradients take longer than a frame, and most pages show the same ones.
    /// </summary>
    static readonly Dictionary<float, SKImage> Lightings = [];

    /// <summary>
    /// One object draws either the lighting or the pattern, so showing both takes two objects.
    /// </summary>
    public bool Pattern { get; set => Set(ref field, value); }

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        var size = Box.Size;
        if (size.X <= 0 || size.Y <= 0) return;
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        if (Pattern) DrawPattern(canvas, size, ink);
        else DrawLighting(canvas, size, ink);
        canvas.Restore();
    }

    void DrawLighting(SKCanvas canvas, Vector2 size, in Ink ink)
    {
        // The size in real pixels after all scaling, so the image is as sharp as the screen.
        var pixels = SKRectI.Round(canvas.TotalMatrix.MapRect(SKRect.Create(size.X, size.Y))).Size;
        if (pixels.Width <= 0 || pixels.Height <= 0) return;
        // One image is kept for each glow. A new pixel size disposes the old image and puts the
        // new one in its place at once, so the table never keeps a disposed one.
        if (!Lightings.TryGetValue(middleGlow, out var lighting) || lighting.Info.Size != pixels)
        {
            lighting?.Dispose();
            Lightings[middleGlow] = lighting = Lighting(pixels);
        }
        Fade.ColorF = ink.Of(Color.White);
        canvas.DrawImage(lighting, SKRect.Create(size.X, size.Y), SKSamplingOptions.Default, Fade);
    }

    SKImage Lighting(SKSizeI pixels)
    {
        using var surface =
            SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        var canvas = surface.Canvas;
        // From here on the page is 1 by 1, so centres and radii are shares of its width and
        // height.
        canvas.Scale(pixels.Width, pixels.Height);
        canvas.Clear((SKColor)Color.Hex("#07182E"));
        if (middleGlow > 0) Glow(canvas, new(0.5f), new(0.35355f), Color.Hex("#143452").WithAlpha(middleGlow));
        // The centre lies just above the top edge and the radii come to about 0.40 and 0.83, so
        // this light fades out some 78% of the way down.
        Glow(canvas, new(0.5f, -0.05f), 0.56f * new Vector2(0.70711f, 1.48492f), Color.Hex("#24538A"));
        return surface.Snapshot();
    }

    static void Glow(SKCanvas canvas, Vector2 centre, Vector2 radii, Color color)
    {
        // A gradient of radius 1, stretched into the ellipse by the matrix. It reaches alpha 0
        // just where the oval ends, so no edge shows.
        using var shader = SKShader.CreateRadialGradient(default, 1, new SKColor[] { color, color.WithAlpha(0) }, null,
            SKShaderTileMode.Clamp, SKMatrix.CreateScaleTranslation(radii.X, radii.Y, centre.X, centre.Y));
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawOval(centre.X, centre.Y, radii.X, radii.Y, paint);
    }

    void DrawPattern(SKCanvas canvas, Vector2 size, in Ink ink)
    {
        canvas.Translate(size.X / 2, size.Y / 2);
        // The larger ratio makes a 430 by 880 design cover the box: 860 by 880 gives a scale of 2,
        // and what sticks out is clipped. Points pass through these steps from last to first, so
        // the tiles are turned before they are moved and scaled.
        canvas.Scale(Math.Max(size.X / 430, size.Y / 880));
        canvas.Translate(-215, -440);
        canvas.RotateDegrees(-21);
        new IconPen(canvas, ink).Line(Tiles, 2, PatternInk.WithAlpha(patternAlpha));
    }

    static SKPath Tile()
    {
        var lines = new IconPath().Box(15, 36, 65, 65, 12).Circle(192, 176, 20)
            .Box(22, 266, 60, 60).Line(22, 296, 82, 296).Line(52, 266, 52, 326);
        foreach (var (x, y) in new[] { (32, 53), (63, 53), (47, 69), (32, 84), (63, 84) }) lines.Circle(x, y, 3);
        var tile = new SKPathBuilder();
        tile.AddPath(lines);
        tile.AddPath(SKPath.ParseSvgPathData(
            "M180 193Q178 230 162 255Q192 269 222 255Q205 230 204 193M158 258Q191 275 226 258V270Q191 287 158 270Z"));
        return tile.Snapshot();
    }

    static SKPath Tiled(SKPath tile)
    {
        var all = new SKPathBuilder();
        // 36 tiles, well beyond the design on all sides, because the turn needs them. Seen from
        // the turned tiles, a 430 by 880 page spans x from about -315 to 401 and y from 0 to 976.
        for (var column = -2; column <= 3; column++)
            for (var row = -1; row <= 4; row++) all.AddPath(tile, 270 * column, 340 * row);
        return all.Snapshot();
    }
}
