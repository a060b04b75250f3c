namespace LudoMivel.Game;

/// <summary>The colours of a status strip. One without a colour for its texts leaves them as they are.</summary>
public sealed record StatusBarColors(Color Full, Color Half, Color Low, Color Dim)
{
    public Color? Clock { get; init; }

    /// <summary>The percentage, the frame and the terminal.</summary>
    public Color? Battery { get; init; }
}
