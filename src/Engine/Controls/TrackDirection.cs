namespace LudoMivel.Engine;

/// <summary>Where a slider or a scrollbar runs to from its zero.</summary>
public enum TrackDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}
