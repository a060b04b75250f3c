using LudoMivel.Operator;

namespace LudoMivel.Tour;

/// <summary>What happens to a contest's event, in place of waiting for it.</summary>
static class Events
{
    /// <summary>Into its next state, by the button on the operator's page.</summary>
    public static Step MoveOn(Contest contest) => Step.Do(app =>
    {
        var calendar = app.Get<ContestCalendar>();
        var shown = calendar.Current(contest, app.Player);
        var next = shown.SettledAt is null ? shown : calendar.Upcoming(contest, app.Player);
        app.Backend.Ask("POST", Contests.MoveOnPath, "", $$"""{"event_id":{{next.Id}}}""");
    });

    /// <summary>The player takes part, and does well.</summary>
    public static Step Played(Contest contest) => Step.Do(app =>
    {
        var entries = app.Get<ContestEntries>();
        var round = app.Get<ContestCalendar>().Current(contest, app.Player);
        var run = entries.Start(entries.Join(round, app.Player), app.Player);
        app.Get<Database>().Run(
            $"UPDATE run SET state={RunState.Submitted}, score=520, ended_at={run.CreatedAt} WHERE id={run.Id}");
    });
}
