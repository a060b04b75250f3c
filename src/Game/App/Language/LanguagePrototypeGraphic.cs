using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>A radio button or, as a pattern, faint dice, pawns and boards behind a page.</summary>
public sealed class LanguagePrototypeGraphic : Graphic
{
    const float TileWidth = 270, TileHeight = 340;

    static readonly Color Night = Color.Hex("#12243A"), Gold = Color.Hex("#F4CF75");
    static readonly Color Ring = Color.Hex("#6386A8"), GoldRing = Color.Hex("#FFE7A1");
    static readonly Color PatternInk = Color.Hex("#71A2ED").WithAlpha(0.11f);

    static readonly SKPath Tile = new IconPath()
        .Box(15, 36, 65, 65, 12).Circle(32, 53, 3).Circle(63, 53, 3).Circle(47, 69, 3).Circle(32, 84, 3)
        .Circle(63, 84, 3)
        .Circle(192, 176, 20).Line(180, 193, 175, 230, 162, 255, 192, 263, 222, 255, 209, 230, 204, 193)
        .Line(158, 258, 158, 270, 226, 270, 226, 258)
        .Box(22, 266, 60, 60).Line(22, 296, 82, 296).Line(52, 266, 52, 326);

    public bool Pattern { get; set => Set(ref field, value); }

    public bool Selected { get; set => Set(ref field, value); }

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        if (Box.Width <= 0 || Box.Height <= 0) return;
        if (Pattern) DrawPattern(canvas, new(canvas, ink));
        else DrawRadio(new(canvas, ink));
    }

    void DrawRadio(IconPen pen)
    {
        var (x, y) = (Box.Width / 2, Box.Height / 2);
        var radius = Math.Min(x, y);
        pen.Disc(x, y, radius, Selected ? GoldRing : Ring);
        pen.Disc(x, y, 0.83f * radius, Selected ? Gold : Night);
        if (Selected) pen.Disc(x, y, 0.46f * radius, Night);
    }

    void DrawPattern(SKCanvas canvas, IconPen pen)
    {
        var unit = Box.Width / DesignFrame.Width;
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, Box.Width, Box.Height));
        canvas.Scale(unit);
        canvas.RotateDegrees(21);
        for (var row = -1; row < Box.Height / unit / TileHeight + 2; row++)
            for (var column = -2; column <= 3; column++)
            {
                canvas.Translate(column * TileWidth, row * TileHeight);
                pen.Line(Tile, 1.4f, PatternInk);
                canvas.Translate(-column * TileWidth, -row * TileHeight);
            }
        canvas.Restore();
    }
}
