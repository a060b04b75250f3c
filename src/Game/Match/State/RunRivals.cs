namespace LudoMivel.Game;

/// <summary>
/// Where the rivals of a contest run stand. They never move, so whoever checks the run knows what can be captured.
/// </summary>
public static class RunRivals
{
    static readonly int[] Seats = [LudoMatchState.RIGHT_SEAT, LudoMatchState.TOP_SEAT, LudoMatchState.LEFT_SEAT];

    /// <summary>The steps of each seat's tokens.</summary>
    /// <param name="cupRun">The number of a Local Cup's run, from which its places follow; null for any other.</param>
    public static (int Seat, int[] Steps)[] Place(int? cupRun, Random chance) => Array.ConvertAll(Seats, seat =>
    {
        var steps = cupRun is { } run ? new Random(run * 37 + seat) : chance;
        return (seat, (int[])[steps.Next(4, 42), steps.Next(4, 42), steps.Next(4, 42), steps.Next(4, 42)]);
    });

    /// <summary>The player's steps on which they can be captured, one for each of their tokens.</summary>
    public static List<int> StepsTo(int? cupRun, string token) =>
    [
        .. Place(cupRun, RunChance.Of(token, 0)).SelectMany(rival => rival.Steps.Select(
                step => LudoMatchState.ConvertSeatStepToAbsoluteMainTrackCell(rival.Seat, step)))
            .Where(LudoMatchState.IsMainTrackStepForKill),
    ];
}
