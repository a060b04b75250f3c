namespace LudoMivel.Game;

/// <summary>What a control writes again every frame, over whatever other styling did.</summary>
public enum DepthLock
{
    None,

    /// <summary>All but the scale.</summary>
    Colors,
    Whole,

    /// <summary>All, and once more just before drawing.</summary>
    UntilDrawn,
}
