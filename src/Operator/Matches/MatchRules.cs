namespace LudoMivel.Operator;

/// <summary>How long the operator waits for the players' programs.</summary>
public sealed record MatchRules
{
    /// <summary>The clock of every match in place of its template's, for short trials; null leaves it.</summary>
    public int? MatchSeconds { get; init; }

    /// <summary>A match whose players are not all ready by then is cancelled and refunded.</summary>
    public TimeSpan Prepare { get; init; } = TimeSpan.FromSeconds(75);

    /// <summary>Who gave no sign for this long may be reported as gone.</summary>
    public TimeSpan Gone { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>
    /// When no report fits the reported moves, missing moves get this long to arrive; then the moves alone decide.
    /// </summary>
    public TimeSpan Doubt { get; init; } = TimeSpan.FromSeconds(25);

    /// <summary>A match that nobody reports is settled from its moves this long after its clock has run out.</summary>
    public TimeSpan Forgotten { get; init; } = TimeSpan.FromMinutes(4);

    /// <summary>A room outlasts its match by this, so that slower peers see the last move.</summary>
    public TimeSpan RoomLingers { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>How long one player may restore a lost room before another may try.</summary>
    public TimeSpan Lease { get; init; } = TimeSpan.FromSeconds(15);

    public int SecondsOf(Match match) => MatchSeconds ?? match.Template.MatchSeconds;

    public DateTimeOffset ClockEnd(Match match) => match.StartedAt!.Value.AddSeconds(SecondsOf(match));
}
