namespace LudoMivel.Game;

/// <summary>How the board shows a match. Times in seconds, lengths in units of the screen's design.</summary>
public sealed record BoardSettings
{
    public string LocalLabel { get; init; } = "You";
    public string RemoteLabel { get; init; } = "Opponent";
    public string LeftLabel { get; init; } = "LEFT";

    /// <summary>Between two looks at the match.</summary>
    public float UiRefreshIntervalSeconds { get; init; } = 0.05f;

    public float ContinuousSlideSecondsPerCell { get; init; } = 0.09f;

    /// <summary>
    /// The longest that a way of more cells than a die has may take: of a captured token, or after coming back.
    /// </summary>
    public float LongestWalkSeconds { get; init; } = 1.2f;

    /// <summary>Shows every change as a jump.</summary>
    public bool SnapOnFirstSync { get; init; }

    /// <summary>
    /// After a roll without a move that is known here, taps are taken all the same this long: the holder decides.
    /// </summary>
    public float TokenMoveGraceWindowSeconds { get; init; } = 0.75f;

    public bool SpreadSharedCellTokens { get; init; } = true;
    public bool SpreadOnlyWhenDifferentSeats { get; init; }

    /// <summary>More tokens than this share the last place of their cell; 4 to 12.</summary>
    public int MaxArrangedTokensPerCell { get; init; } = 8;

    public bool VibrateOnLocalTurn { get; init; } = true;
}
