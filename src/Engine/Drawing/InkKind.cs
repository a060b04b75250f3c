namespace LudoMivel.Engine;

/// <summary>Where a drawn graphic takes its colours from.</summary>
public enum InkKind
{
    /// <summary>The graphic's own colours, tinted.</summary>
    Own,

    /// <summary>One colour with the alpha of the graphic's own.</summary>
    Shade,

    /// <summary>One colour, whatever the graphic's own alpha is.</summary>
    Flat,
}
