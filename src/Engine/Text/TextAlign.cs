namespace LudoMivel.Engine;

/// <summary>Where a text sits in its rectangle. The midline kinds centre the capitals, not the lines.</summary>
public enum TextAlign
{
    TopLeft, Top, TopRight,
    Left, Center, Right,
    BottomLeft, Bottom, BottomRight,
    MidlineLeft, Midline, MidlineRight,
}
