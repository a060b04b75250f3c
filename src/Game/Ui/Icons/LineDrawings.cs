/*
 * Keeps a table of stroked paths by name, from which icon classes pick their own. For<TKind> looks
 * up the names of an enumeration and returns an array that the value itself indexes, so an icon
 * class needs only an enumeration and one static field. The names are the sole link between the
 * two: a renamed key or value still compiles but yields null. The paths are built once, and the
 * arrays hold the same SKPath objects, so an icon must neither change nor dispose of one.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line drawings that several kinds of icon share, on a grid of 24 with y downwards.</summary>
static class LineDrawings
{
    /// <summary>
    /// The grid goes to LineIcon's constructor and the width to IconPen.Line; both are in the units
    /// of the drawings below. A new width changes the icons that use it together.
    /// </summary>
    public const float Grid = 24, LineWidth = 1.6f;
    /// <summary>
    /// Radius of a small dot. A line of 1.6 reaches 0.8 to either side, so a dot of 0.6 shows as a
    /// disc with a radius of 1.4 and no hole.
    /// </summary>
    const float Spot = 0.6f;

    /// <summary>
    /// Keys are matched exactly, case included. With y downwards the angles grow clockwise: 180 to
    /// 360 is an upper half, as in Bell, and 0 to 180 a lower one, as in the bowl of Cup. Refresh
    /// turns from 25 to 330 degrees and so ends near (18.9, 8), beside its arrowhead's corner at
    /// (19.2, 8.3). Keep shapes at least 0.8 inside the grid, or half the line's width spills over
    /// its edge.
    /// </summary>
    static readonly Dictionary<string, SKPath> Drawings = new()
    {
        ["Back"] = New.Line(19, 12, 5, 12).Line(11, 6, 5, 12, 11, 18),
        ["Book"] = SKPath.ParseSvgPathData("M12 6V20M3 5Q7 3 12 6Q17 3 21 5V19Q17 17 12 20Q7 17 3 19Z"),
        ["Clock"] = New.Circle(12, 12, 9).Line(12, 7, 12, 12, 15, 14),
        ["Refund"] = New.Line(3, 7, 16, 7).Arc(16, 13, 6, -90, 90).Line(16, 19, 12, 19).Line(7, 3, 3, 7, 7, 11),
        ["Search"] = New.Circle(10, 10, 6).Line(15, 15, 20, 20),
        ["Filter"] = New
            .Line(3, 6, 6, 6).Circle(8, 6, 2).Line(10, 6, 21, 6)
            .Line(3, 12, 14, 12).Circle(16, 12, 2).Line(18, 12, 21, 12)
            .Line(3, 18, 7, 18).Circle(9, 18, 2).Line(11, 18, 21, 18),
        ["History"] = New.Circle(12, 12, 9).Line(12, 7, 12, 12, 15, 14),
        ["Dice"] = New.Box(4, 4, 16, 16, 3)
            .Dot(8, 8, Spot).Dot(16, 8, Spot).Dot(12, 12, Spot).Dot(8, 16, Spot).Dot(16, 16, Spot),
        ["Wallet"] = New.Box(3, 5, 18, 15, 3).Line(21, 11, 16, 11, 14, 12, 14, 14, 16, 15, 21, 15)
            .Line(6, 5, 6, 3, 17, 3),
        ["Bell"] = New.Line(8, 9, 8, 14, 6, 17, 18, 17, 16, 14, 16, 9).Arc(12, 9, 4, 180, 360).Line(10, 20, 14, 20),
        ["Check"] = New.Line(4, 12, 9, 17, 20, 6),
        ["Gift"] = New.Box(4, 10, 16, 10, 2).Shape(3, 7, 21, 7, 21, 10, 3, 10).Line(12, 7, 12, 20)
            .Circle(8, 4, 3).Circle(16, 4, 3),
        ["Share"] = New.Line(12, 16, 12, 3).Line(7, 8, 12, 3, 17, 8).Line(5, 13, 5, 20, 19, 20, 19, 13),
        ["Failed"] = New.Circle(12, 12, 9).Line(9, 9, 15, 15).Line(15, 9, 9, 15),
        ["Close"] = New.Line(6, 6, 18, 18).Line(6, 18, 18, 6),
        ["Copy"] = New.Box(8, 8, 12, 13, 2).Line(15, 8, 15, 3, 3, 3, 3, 16, 8, 16),
        ["People"] = New.Circle(9, 8, 3).Line(3, 20, 3, 18).Line(15, 20, 15, 18).Arc(9, 18, 6, 180, 360)
            .Arc(16, 8, 3, -90, 90).Line(17, 13, 20, 15, 21, 18, 21, 20),
        ["Info"] = New.Circle(12, 12, 9).Line(12, 11, 12, 16).Dot(12, 8, Spot),
        ["Target"] = New.Circle(12, 12, 9).Circle(12, 12, 5).Dot(12, 12, 1),
        ["Cup"] = New.Line(7, 8, 7, 3, 17, 3, 17, 8).Arc(12, 8, 5, 0, 180)
            .Line(7, 5, 3, 5, 3, 8, 5, 10, 7, 11).Line(17, 5, 21, 5, 21, 8, 19, 10, 17, 11)
            .Line(12, 13, 12, 18).Line(9, 18, 15, 18).Line(8, 21, 16, 21),
        ["Home"] = New.Line(3, 11, 12, 3, 21, 11).Line(5, 10, 5, 20, 19, 20, 19, 10)
            .Line(10, 20, 10, 14, 14, 14, 14, 20),
        ["Gear"] = New.Circle(12, 12, 3).Shape(Star(16, 9, 7)),
        ["Sound"] = New.Shape(4, 9, 8, 9, 13, 5, 13, 19, 8, 15, 4, 15).Arc(12, 12, 6, -42, 42).Arc(12, 12, 10, -42, 42),
        ["Music"] = New.Line(10, 17, 10, 6, 20, 3, 20, 15).Line(10, 9, 20, 6)
            .Ellipse(6.5f, 18, 3.5f, 2.5f).Ellipse(16.5f, 16, 3.5f, 2.5f),
        ["Vibrate"] = New.Box(8, 4, 8, 16, 2).Line(4, 8, 2, 12, 4, 16).Line(20, 8, 22, 12, 20, 16),
        ["Globe"] = New.Circle(12, 12, 9).Ellipse(12, 12, 4, 9).Line(3, 12, 21, 12),
        ["Device"] = New.Box(6, 2, 12, 20, 3).Line(10, 18, 14, 18),
        ["Browser"] = New.Box(3, 4, 18, 16, 3).Line(3, 9, 21, 9).Dot(7, 6.5f, 0.2f).Dot(10.5f, 6.5f, 0.2f),
        ["More"] = New.Dot(5, 12, 1).Dot(12, 12, 1).Dot(19, 12, 1),
        ["Logout"] = New.Line(10, 4, 4, 4, 4, 20, 10, 20).Line(14, 8, 18, 12, 14, 16).Line(8, 12, 21, 12),
        ["Support"] = New.Arc(12, 11, 8, 180, 360)
            .Line(4, 11, 4, 16, 6, 18, 8, 18, 8, 12, 6, 12, 4, 13)
            .Line(20, 11, 20, 16, 18, 18, 16, 18, 16, 12, 18, 12, 20, 13).Line(16, 19, 14, 20, 12, 20),
        ["Bank"] = New.Shape(3, 8, 12, 3, 21, 8).Line(6, 11, 6, 17).Line(12, 11, 12, 17).Line(18, 11, 18, 17)
            .Line(3, 20, 21, 20),
        ["MobileWallet"] = New.Box(6, 2.5f, 12, 19, 2).Line(10, 5.5f, 14, 5.5f).Line(10, 18.5f, 14, 18.5f)
            .Line(9, 11.5f, 15, 11.5f).Line(12, 8.5f, 15, 11.5f, 12, 14.5f),
        ["Shield"] = New.Shape(12, 3, 20, 6, 20, 12, 18, 17, 12, 21, 6, 17, 4, 12, 4, 6).Line(8, 12, 11, 15, 16, 9),
        ["Mail"] = New.Box(3, 5, 18, 14, 3).Line(4, 7, 12, 13, 20, 7),
        ["Phone"] = New.Box(6, 2, 12, 20, 3).Line(10, 18, 14, 18),
        ["Folder"] = New.Shape(3, 6, 9, 6, 11, 8, 21, 8, 21, 19, 3, 19),
        ["Picture"] = New.Box(3, 4, 18, 16, 2).Circle(8.5f, 9, 1.5f).Line(3, 17, 9, 13, 13, 16, 17, 11, 21, 15),
        ["Person"] = New.Circle(12, 7, 4).Arc(12, 21, 8, 7, 180, 360),
        ["Chevron"] = New.Line(9, 5, 15, 12, 9, 19),
        ["ChevronDown"] = New.Line(5, 9, 12, 15, 19, 9),
        ["Refresh"] = New.Arc(12, 12, 8, 25, 330).Line(19.6f, 3.4f, 19.2f, 8.3f, 14.4f, 7.8f),
        ["MoneyIn"] = New.Line(12, 3, 12, 15).Line(7, 10, 12, 15, 17, 10).Line(4, 16, 4, 20, 20, 20, 20, 16),
        ["MoneyOut"] = New.Line(12, 15, 12, 3).Line(7, 8, 12, 3, 17, 8).Line(4, 16, 4, 20, 20, 20, 20, 16),
        ["Coin"] = New.Circle(12, 12, 9).Line(8, 15.5f, 8, 8.5f, 12, 13, 16, 8.5f, 16, 15.5f),
    };

    /// <summary>
    /// Each read starts an empty path, and storing the chain as an SKPath takes a snapshot of it.
    /// </summary>
    static IconPath New => new();

    /// <summary>The drawings named like the values of an enumeration, in its order; null where there is none.</summary>
    public static SKPath?[] For<TKind>() where TKind : struct, Enum =>
        [.. Enum.GetNames<TKind>().Select(name => Drawings.GetValueOrDefault(name))];

    /// <summary>
    /// Corners as x, y pairs around (12, 12), in the form Shape takes. Even ones lie on the far
    /// radius and odd ones on the near, so the count must be even, or two far corners meet where
    /// the outline closes. Star(16, 9, 7) has eight tips; it starts at (21, 12) and goes on to
    /// about (18.5, 14.7).
    /// </summary>
    static float[] Star(int points, float far, float near) => [.. Enumerable.Range(0, points).SelectMany(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / points);
        var radius = i % 2 == 0 ? far : near;
        return new[] { 12 + radius * cos, 12 + radius * sin };
    })];
}
