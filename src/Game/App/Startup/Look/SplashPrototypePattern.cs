namespace LudoMivel.Game;

/// <summary>A faint wallpaper of dice, pawns and board squares behind the splash.</summary>
public sealed class SplashPrototypePattern : MeshGraphic
{
    public static readonly Color Ink = Color.Hex("#6D9DE0").WithAlpha(0.19f);

    const float TileWidth = 280, TileHeight = 350, Slant = 20, Stroke = 1.8f, Margin = 2;

    /// <summary>The lines of one tile in design pixels, y downwards.</summary>
    static readonly Vector2[][] Tile =
    [
        [.. Arc(74, 90, 13, 0), .. Arc(35, 90, 13, 1), .. Arc(35, 51, 13, 2), .. Arc(74, 51, 13, 3), new(87, 90)],
        Circle(39, 55, 3), Circle(70, 55, 3), Circle(54, 71, 3), Circle(39, 87, 3), Circle(70, 87, 3),

        Circle(198, 183, 20),
        Curve(new(186, 200), new(184, 237), new(168, 262)),
        Curve(new(168, 262), new(198, 276), new(228, 262)),
        Curve(new(228, 262), new(211, 237), new(210, 200)),
        [
            .. Curve(new(164, 266), new(197, 283), new(232, 266)),
            .. Curve(new(232, 278), new(197, 295), new(164, 278)), new(164, 266),
        ],

        [new(20, 275), new(80, 275), new(80, 335), new(20, 335), new(20, 275)],
        [new(20, 305), new(80, 305)],
        [new(50, 275), new(50, 335)],
    ];

    protected override void Fill(Mesh mesh)
    {
        var rect = Box.Rect;
        var unit = rect.Width / ActivityPrototypeLayout.PrototypeWidth;
        if (unit <= 0) return;
        var onPage = Matrix3x2.CreateRotation(float.DegreesToRadians(-Slant)) * Matrix3x2.CreateScale(unit, -unit)
            * Matrix3x2.CreateTranslation(rect.X, rect.Max.Y);
        for (var row = -2; row < rect.Height / unit / TileHeight + 3; row++)
            for (var column = -3; column <= 3; column++)
                DrawTile(mesh, Matrix3x2.CreateTranslation(TileWidth * column, TileHeight * row) * onPage, rect, unit);
    }

    static void DrawTile(Mesh mesh, Matrix3x2 place, Rect rect, float unit)
    {
        foreach (var line in Tile)
            for (var i = 1; i < line.Length; i++)
            {
                var (from, to) = (Vector2.Transform(line[i - 1], place), Vector2.Transform(line[i], place));
                var beyond = Vector2.Max(rect.Min - Vector2.Max(from, to), Vector2.Min(from, to) - rect.Max);
                if (beyond is { X: <= Margin, Y: <= Margin }) mesh.Line(from, to, Stroke * unit, Ink);
            }
    }

    static Vector2[] Arc(float x, float y, float radius, int quarter) =>
        Trace(8, share => Around(x, y, radius, (quarter + share) / 4));

    static Vector2[] Circle(float x, float y, float radius) => Trace(48, share => Around(x, y, radius, share));

    static Vector2[] Curve(Vector2 from, Vector2 control, Vector2 to) =>
        Trace(20, share => Vector2.Lerp(Vector2.Lerp(from, control, share), Vector2.Lerp(control, to, share), share));

    static Vector2 Around(float x, float y, float radius, float turns) =>
        new(x + radius * MathF.Cos(MathF.Tau * turns), y + radius * MathF.Sin(MathF.Tau * turns));

    static Vector2[] Trace(int steps, Func<float, Vector2> at) =>
        [.. Enumerable.Range(0, steps + 1).Select(step => at((float)step / steps))];
}
