/*
 * Strokes the chosen symbol twice, first as a shadow and then in Color. The symbols are stored in
 * shares of the rectangle; Draw stretches the chosen one to the real size and keeps the result
 * until the symbol or the size changes. The path is stretched rather than the canvas, so the lines
 * stay equally thick in a rectangle that is not square.
 */
using SkiaSharp;

namespace LudoMivel.Game.Legacy;

/// <summary>The icons of the settings sheet: lines over a warm shadow, stretched with the rectangle.</summary>
public sealed class SettingsSheetIconV5 : Graphic
{
    /// <summary>
    /// Each value is the index of its path in Drawings; both lists must change together.
    /// </summary>
    public enum Symbol
    {
        Sound, Music, Vibration, Language, Device, Logout, About, Shield, Legal, Delete, Back, Support,
    }

    /// <summary>
    /// The line width is a share of the rectangle's width, the drop a share of its height: at 40 by
    /// 40 they are 1.8 and 1.4.
    /// </summary>
    const float LineWidth = 0.045f, ShadowDrop = 0.035f;
    static readonly Color Shade = new(0.12f, 0.07f, 0.01f, 0.9f);

    /// <summary>In shares of the rectangle, y upwards.</summary>
    static readonly SKPath[] Drawings =
    [
        New.Box(0.17f, 0.38f, 0.17f, 0.24f).Line(0.34f, 0.62f, 0.51f, 0.77f, 0.51f, 0.23f, 0.34f, 0.38f)
            .Arc(0.46f, 0.5f, 0.24f, 0.25f, -55, 55).Arc(0.46f, 0.5f, 0.37f, 0.39f, -55, 55),
        New.Line(0.4f, 0.3f, 0.4f, 0.75f, 0.76f, 0.84f, 0.76f, 0.39f).Line(0.4f, 0.64f, 0.76f, 0.73f)
            .Ellipse(0.28f, 0.29f, 0.12f, 0.09f).Ellipse(0.64f, 0.38f, 0.12f, 0.09f),
        New.Box(0.34f, 0.18f, 0.32f, 0.64f).Line(0.44f, 0.26f, 0.56f, 0.26f)
            .Line(0.18f, 0.34f, 0.13f, 0.45f, 0.18f, 0.57f).Line(0.82f, 0.34f, 0.87f, 0.45f, 0.82f, 0.57f),
        New.Circle(0.5f, 0.5f, 0.34f).Ellipse(0.5f, 0.5f, 0.16f, 0.34f)
            .Line(0.16f, 0.5f, 0.84f, 0.5f).Line(0.24f, 0.69f, 0.76f, 0.69f).Line(0.24f, 0.31f, 0.76f, 0.31f),
        New.Box(0.31f, 0.14f, 0.38f, 0.72f).Line(0.43f, 0.24f, 0.57f, 0.24f).Line(0.43f, 0.77f, 0.57f, 0.77f),
        New.Line(0.47f, 0.8f, 0.22f, 0.8f, 0.22f, 0.2f, 0.47f, 0.2f).Line(0.43f, 0.5f, 0.84f, 0.5f)
            .Line(0.68f, 0.66f, 0.84f, 0.5f, 0.68f, 0.34f),
        New.Circle(0.5f, 0.5f, 0.35f).Box(0.488f, 0.313f, 0.025f, 0.215f).Dot(0.5f, 0.69f, 0.018f),
        New.Shape(0.5f, 0.85f, 0.81f, 0.72f, 0.76f, 0.37f, 0.5f, 0.15f, 0.24f, 0.37f, 0.19f, 0.72f)
            .Line(0.34f, 0.51f, 0.46f, 0.39f, 0.68f, 0.63f),
        New.Box(0.25f, 0.16f, 0.5f, 0.68f).Line(0.36f, 0.67f, 0.64f, 0.67f).Line(0.36f, 0.5f, 0.64f, 0.5f)
            .Line(0.36f, 0.33f, 0.55f, 0.33f),
        New.Box(0.29f, 0.18f, 0.42f, 0.51f).Line(0.21f, 0.75f, 0.79f, 0.75f).Line(0.4f, 0.83f, 0.6f, 0.83f)
            .Line(0.43f, 0.3f, 0.43f, 0.58f).Line(0.57f, 0.3f, 0.57f, 0.58f),
        New.Line(0.64f, 0.78f, 0.34f, 0.5f, 0.64f, 0.22f),
        New.Line(0.28f, 0.79f, 0.72f, 0.79f).Arc(0.72f, 0.68f, 0.11f, 0, 90).Line(0.83f, 0.68f, 0.83f, 0.4f)
            .Arc(0.72f, 0.4f, 0.11f, -90, 0).Line(0.72f, 0.29f, 0.47f, 0.29f, 0.27f, 0.14f, 0.27f, 0.3f)
            .Arc(0.28f, 0.4f, 0.11f, 180, 270).Line(0.17f, 0.4f, 0.17f, 0.68f).Arc(0.28f, 0.68f, 0.11f, 90, 180)
            .Dot(0.34f, 0.54f, 0.025f).Dot(0.5f, 0.54f, 0.025f).Dot(0.66f, 0.54f, 0.025f),
    ];

    /// <summary>
    /// This instance's path in the rectangle's units, with the symbol and size it was made for.
    /// Colour is no part of the key, as it does not alter the path.
    /// </summary>
    SKPath? stretched;
    (Symbol Symbol, float Width, float Height) stretchedFor;

    public Symbol Shows { get; set => Set(ref field, value); }

    static IconPath New => new();

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        // An undefined value draws nothing, and would otherwise index outside the table.
        if (!Enum.IsDefined(Shows)) return;
        var wanted = (Shows, Box.Width, Box.Height);
        if (stretched is null || stretchedFor != wanted)
        {
            stretchedFor = wanted;
            // The old path belongs to this instance alone, so it can be released here; the shared
            // ones in Drawings must not be.
            stretched?.Dispose();
            stretched = new SKPath();
            // Maps x to x * width and y to height - y * height, which turns the upward shares into
            // the canvas's downward y. In a box of 40 by 20 the shield's tip (0.5, 0.85) lands at
            // (20, 3).
            var toBox = new SKMatrix(Box.Width, 0, 0, 0, -Box.Height, Box.Height, 0, 0, 1);
            Drawings[(int)Shows].Transform(toBox, stretched);
        }
        // Back and Support get thicker lines than the others.
        var width = (Shows == Symbol.Back ? 0.075f : Shows == Symbol.Support ? 0.055f : LineWidth) * Box.Width;
        var pen = new IconPen(canvas, ink, isEdged: true);
        // The canvas is not flipped here, so a positive shift moves the shadow down.
        pen.Line(stretched, width, Shade, by: ShadowDrop * Box.Height);
        pen.Line(stretched, width, Color);
    }
}
