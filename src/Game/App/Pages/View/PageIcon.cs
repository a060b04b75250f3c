/*
 * Draws a page icon by looking up its path by Kind, with a heavier line for the check mark.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the page view.</summary>
public sealed class PageIcon() : LineIcon<PageIcon.Kind>(LineDrawings.Grid)
{
    public enum Kind { Back, Shield, Chevron, Check, Info }

    static readonly SKPath?[] Drawings = LineDrawings.For<Kind>();

    protected override void Draw(IconPen pen) => pen.Line(Drawings[(int)Shows]!, Shows == Kind.Check ? 3 : 1.9f, Color);
}
