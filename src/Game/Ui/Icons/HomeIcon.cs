/*
 * Strokes one ready path from a table, picked by Shows, in the icon's own Color. LineIcon first
 * scales the canvas to the grid of 100 and flips it, then calls Draw, so the numbers here are grid
 * units and a larger y lies higher. Subclasses override Draw to replace or extend single kinds and
 * hand the others to base.Draw. An arrow with some ArrowDepth leaves the table's plain path and is
 * built up in layers instead.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The home screens' line icons, on a grid of 100 with y upwards.</summary>
public abstract class HomeIcon() : LineIcon<HomeIcon.Kind>(100, isUpwards: true, isEdged: true)
{
    /// <summary>
    /// Each value is the index of its path in Drawings, so a kind added, moved or removed here
    /// needs the same change there. Gear, for instance, is 16 and picks the two plain circles.
    /// </summary>
    public enum Kind
    {
        Back, Refresh, Filter, Dice, Deposit, Withdrawal, Refund, Trophy, Globe, Check, Clock, Close, Info, Home,
        People, Bell, Gear, Wallet, Book, Headset, Pawn, Arrow, Gift,
    }

    protected const float LineWidth = 5;

    /// <summary>
    /// In the order of Kind, built once and shared by the instances. With y upwards an arc's angles
    /// grow anticlockwise, so 0 to 180 is an upper half, as in the shoulders of People.
    /// </summary>
    static readonly SKPath[] Drawings =
    [
        New.Line(72, 50, 27, 50).Line(46, 69, 27, 50, 46, 31),
        New.Arc(50, 50, 28, -45, 245).Line(38, 39, 38, 24, 54, 24),
        New.Line(20, 73, 80, 73).Line(20, 50, 80, 50).Line(20, 27, 80, 27)
            .Circle(38, 73, 6).Circle(65, 50, 6).Circle(43, 27, 6),
        New.Shape(24, 23, 76, 23, 76, 77, 24, 77)
            .Dot(37, 63, 1.5f).Dot(63, 63, 1.5f).Dot(50, 50, 1.5f).Dot(37, 37, 1.5f).Dot(63, 37, 1.5f),
        New.Line(50, 78, 50, 28).Line(32, 46, 50, 28, 68, 46).Line(23, 22, 77, 22),
        New.Line(50, 24, 50, 74).Line(32, 56, 50, 74, 68, 56).Line(23, 20, 77, 20),
        New.Line(70, 72, 30, 72).Line(45, 87, 30, 72, 45, 57).Arc(56, 49, 24, -110, 90),
        New.Line(36, 53, 33, 79, 67, 79, 64, 53).Arc(50, 53, 14, 180, 360).Line(50, 39, 50, 22).Line(35, 20, 65, 20)
            .Line(33, 70, 22, 70, 24, 51, 37, 45).Line(67, 70, 78, 70, 76, 51, 63, 45),
        New.Circle(50, 50, 30).Line(20, 50, 80, 50).Ellipse(50, 50, 13, 30),
        New.Line(24, 50, 43, 31, 77, 69),
        New.Circle(50, 50, 30).Line(50, 72, 50, 49, 66, 40),
        New.Line(30, 30, 70, 70).Line(30, 70, 70, 30),
        New.Line(50, 30, 50, 55),
        New.Line(18, 49, 50, 79, 82, 49).Line(26, 51, 26, 22, 74, 22, 74, 51).Line(44, 22, 44, 43, 57, 43, 57, 22),
        New.Circle(50, 69, 12).Arc(50, 29, 22, 0, 180).Line(28, 29, 28, 18).Line(72, 29, 72, 18)
            .Circle(23, 62, 9).Circle(77, 62, 9).Arc(19, 29, 13, 70, 190).Arc(81, 29, 13, -10, 110),
        New.Arc(50, 59, 22, 0, 180).Line(28, 59, 28, 36, 20, 28, 80, 28, 72, 36, 72, 59)
            .Arc(50, 24, 7, 180, 360).Line(50, 81, 50, 86),
        New.Circle(50, 50, 15).Circle(50, 50, 29),
        New.Shape(20, 72, 20, 24, 78, 24, 78, 72).Line(78, 58, 57, 58, 57, 40, 78, 40),
        New.Line(50, 23, 50, 73).Line(50, 73, 22, 80, 22, 30, 50, 23, 78, 30, 78, 80, 50, 73),
        New.Arc(50, 53, 28, 0, 180).Line(22, 53, 22, 30, 32, 30, 32, 50).Line(78, 53, 78, 30, 68, 30, 68, 50)
            .Line(72, 30, 64, 18, 50, 18),
        New.Circle(50, 75, 12).Line(42, 63, 35, 30).Line(58, 63, 65, 30).Line(35, 30, 25, 20, 75, 20, 65, 30),
        New.Circle(50, 50, 36).Line(27, 50, 72, 50).Line(56, 66, 72, 50, 56, 34),
        New.Shape(22, 52, 78, 52, 78, 65, 22, 65).Line(27, 52, 27, 22, 73, 22, 73, 52).Line(50, 22, 50, 65)
            .Ellipse(39, 75, 11, 10).Ellipse(61, 75, 11, 10),
    ];

    /// <summary>How raised an arrow looks, 0 to 1.</summary>
    public float ArrowDepth { get; set => Set(ref field, value); }

    /// <summary>
    /// Each read gives an empty path; a single kept instance would gather the lines of one drawing
    /// after another.
    /// </summary>
    protected static IconPath New => new();

    protected override void Draw(IconPen pen)
    {
        if (Shows == Kind.Arrow && ArrowDepth > 0)
        {
            DrawRaisedArrow(pen);
            return;
        }
        // The filled dots of Info and Wallet cannot be part of the stroked paths. Info's sits at
        // 71, above its stem, which ends at 55.
        if (Shows == Kind.Info) pen.Disc(50, 71, 3, Color);
        if (Shows == Kind.Wallet) pen.Disc(65, 49, 3, Color);
        // A value outside the enumeration falls back to the dice, which keeps the index within the
        // table.
        pen.Line(Drawings[Enum.IsDefined(Shows) ? (int)Shows : (int)Kind.Dice], LineWidth, Color);
    }

    void DrawRaisedArrow(IconPen pen)
    {
        var arrow = Drawings[(int)Kind.Arrow];
        // Painted from back to front. Lower means a smaller y here: at depth 1 the dark disc spans
        // 6 to 84 and the face 14 to 86, so 8 units of shadow show below and none above.
        pen.Disc(50, 50 - 5 * ArrowDepth, 39, Color.Bytes(2, 9, 19, 220));
        pen.Disc(50, 50, 36, Color.Hex("#0A1B2E"));
        // A darker copy slightly below and a lighter one slightly above leave thin edges around
        // the arrow, which is drawn last to cover their middle.
        pen.Line(arrow, LineWidth, Color.Blend(Color.Black, 0.6f), by: -2 * ArrowDepth);
        pen.Line(arrow, LineWidth, Color.Blend(Color.White, 0.4f), by: 1.5f * ArrowDepth);
        pen.Line(arrow, LineWidth, Color);
    }
}
