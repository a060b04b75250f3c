namespace LudoMivel.Engine;

/// <summary>How a rectangle keeps its proportions.</summary>
public enum AspectMode
{
    Off,
    WidthControlsHeight,
    HeightControlsWidth,

    /// <summary>As large as the parent has room for.</summary>
    FitInParent,

    /// <summary>As small as covers the parent.</summary>
    EnvelopeParent,
}
