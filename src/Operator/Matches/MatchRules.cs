namespace LudoMivel.Operator;

/// <summary>How long the operator waits for the players' programs.</summary>
public sealed record MatchRules
{
    /// <summary>From the last player's word to the first turn.</summary>
    public const int CountdownSeconds = 3;

    /// <summary>The clock of every match in place of its template's, for short trials; null leaves it.</summary>
    public int? MatchSeconds { get; init; }

    /// <summary>
    /// A match whose players are not all ready by then is cancelled and refunded, and so is one whose board then takes
    /// as long to begin.
    /// </summary>
    public TimeSpan Prepare { get; init; } = TimeSpan.FromSeconds(75);

    /// <summary>
    /// A match in which no turn was played for this long is ended: refunded, unless only one player is left or its time
    /// is up.
    /// </summary>
    public TimeSpan Abandoned { get; init; } = TimeSpan.FromMinutes(4);

    /// <summary>A room outlasts its match by this, so that slower peers see the last move.</summary>
    public TimeSpan RoomLingers { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>Only for trying what the app does where no keeper holds the boards: no such match is settled.</summary>
    public bool KeepsBoards { get; init; } = true;

    /// <summary>How long every turn of a match is kept after its end.</summary>
    public TimeSpan Questioned { get; init; } = TimeSpan.FromDays(7);

    public int SecondsOf(Match match) => MatchSeconds ?? match.Template.MatchSeconds;
}
