namespace LudoMivel.Engine;

/// <summary>Where a fill around the middle begins.</summary>
public enum FillStart
{
    Bottom,
    Right,
    Top,
    Left,
}
