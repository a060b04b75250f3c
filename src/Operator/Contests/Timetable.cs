namespace LudoMivel.Operator;

/// <summary>How long the events of a contest are in each state. Between the last two they are settled.</summary>
/// <param name="Early">Announced and open for entries, but not for play.</param>
/// <param name="OnShow">With the results, until the next is announced.</param>
public sealed record Timetable(TimeSpan Early, TimeSpan Live, TimeSpan OnShow)
{
    /// <summary>From an event's end to its prizes, and how much longer they wait for a run that is still on.</summary>
    public static readonly TimeSpan Validation = TimeSpan.FromSeconds(20), LastRuns = TimeSpan.FromMinutes(10);

    public static Timetable OfMinutes(int early, int live, int onShow) =>
        new(TimeSpan.FromMinutes(early), TimeSpan.FromMinutes(live), TimeSpan.FromMinutes(onShow));
}
