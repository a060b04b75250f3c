using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the history's own look, on a grid of 100 whose y grows upwards.</summary>
public class HistoryLineIcon() : LineIcon<HistoryLineIcon.Kind>(100, isUpwards: true)
{
    public enum Kind
    {
        Back, Refresh, Filter, Dice, Deposit, Withdrawal, Refund, Trophy, Globe, Check, Clock, Close, Info,
    }

    static readonly SKPath[] Drawings = [.. Enum.GetValues<Kind>().Select(kind => (SKPath)Lines(kind, new()))];

    static readonly Vector2[] Pips = [new(37, 63), new(63, 63), new(50, 50), new(37, 37), new(63, 37)];

    protected override void Draw(IconPen pen)
    {
        var kind = Enum.IsDefined(Shows) ? Shows : Kind.Dice;
        pen.Line(Drawings[(int)kind], 5, Color);
        if (kind == Kind.Info) pen.Disc(50, 71, 3, Color);
        if (kind != Kind.Dice) return;
        foreach (var pip in Pips) pen.Disc(pip.X, pip.Y, 4, Color);
    }

    static IconPath Lines(Kind kind, IconPath path) => kind switch
    {
        Kind.Back => path.Line(72, 50, 27, 50).Line(46, 69, 27, 50, 46, 31),
        Kind.Refresh => path.Arc(50, 50, 28, -45, 245).Line(38, 39, 38, 24, 54, 24),
        Kind.Filter => path.Line(20, 73, 80, 73).Line(20, 50, 80, 50).Line(20, 27, 80, 27)
            .Circle(38, 73, 6).Circle(65, 50, 6).Circle(43, 27, 6),
        Kind.Deposit => path.Line(50, 78, 50, 28).Line(32, 46, 50, 28, 68, 46).Line(23, 22, 77, 22),
        Kind.Withdrawal => path.Line(50, 24, 50, 74).Line(32, 56, 50, 74, 68, 56).Line(23, 20, 77, 20),
        Kind.Refund => path.Line(70, 72, 30, 72).Line(45, 87, 30, 72, 45, 57).Arc(56, 49, 24, -110, 90),
        Kind.Trophy => path.Line(36, 53, 33, 79, 67, 79, 64, 53).Arc(50, 53, 14, 180, 360).Line(50, 39, 50, 22)
            .Line(35, 20, 65, 20).Line(33, 70, 22, 70, 24, 51, 37, 45).Line(67, 70, 78, 70, 76, 51, 63, 45),
        Kind.Globe => path.Circle(50, 50, 30).Line(20, 50, 80, 50).Ellipse(50, 50, 13, 30),
        Kind.Check => path.Line(24, 50, 43, 31, 77, 69),
        Kind.Clock => path.Circle(50, 50, 30).Line(50, 72, 50, 49, 66, 40),
        Kind.Close => path.Line(30, 30, 70, 70).Line(30, 70, 70, 30),
        Kind.Info => path.Line(50, 30, 50, 55),
        _ => path.Box(24, 23, 52, 54),
    };
}
