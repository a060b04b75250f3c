namespace LudoMivel.Engine;

/// <summary>Where a group's children stand when there is room to spare.</summary>
public enum Alignment
{
    TopLeft, Top, TopRight,
    Left, Center, Right,
    BottomLeft, Bottom, BottomRight,
}
