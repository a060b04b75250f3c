namespace LudoMivel.Operator;

/// <summary>Tells players of a contest's events: that one has begun, has ended or is called off.</summary>
public sealed class EventNews(
    Database database, Players players, Notifications notifications, ContestCalendar calendar, TimeProvider clock)
    : IArea
{
    /// <summary>All requests wait while accounts are told.</summary>
    const int MostInATurn = 200;

    public void Turn() => database.Do(() =>
    {
        var now = clock.GetUtcNow();
        foreach (var round in
            database.All<ContestEvent>($"SELECT * FROM contest_event WHERE NOT is_announced AND starts_at<={now}"))
            // The very first begins only because somebody looked.
            if (round.No == 1 || round.StageAt(now) != EventStage.Live || TellBegun(round))
                database.Run($"UPDATE contest_event SET is_announced=1 WHERE id={round.Id}");
    });

    public void TellResults(ContestEvent round, IEnumerable<Standings.Place> places)
    {
        foreach (var place in places)
            Tell(round, players.WithId(place.PlayerId), new(Notice.Match, $"{round.Title}: final results",
                $"You finished #{place.Rank} with {place.Score} points."));
    }

    public void TellCalledOff(ContestEvent round)
    {
        foreach (var id in database.All<int>($"SELECT DISTINCT player_id FROM contest_entry WHERE event_id={round.Id}"))
            Tell(round, players.WithId(id), new(Notice.Match, $"{round.Title} is called off",
                "What you paid for your entries is back in your wallet."));
    }

    /// <summary>
    /// Tells the next accounts; true once there are no more. Events follow each other quickly, so nobody is told again who
    /// has not read the last time.
    /// </summary>
    bool TellBegun(ContestEvent round)
    {
        var notice = new Notice(Notice.Match, $"{round.Title} has begun", "A new event is open. Good luck!")
        {
            IsPromotion = true,
        };
        var next = players.After(
            database.One<int>($"SELECT told_to FROM contest_event WHERE id={round.Id}"), MostInATurn);
        foreach (var player in next.Where(player => calendar.IsFor(round, player)))
            if (!notifications.HasUnread(player, notice.Title)) Tell(round, player, notice);
        if (next is []) return true;
        database.Run($"UPDATE contest_event SET told_to={next[^1].Id} WHERE id={round.Id}");
        return false;
    }

    void Tell(ContestEvent round, Player player, Notice notice) => notifications.Tell(player,
        (notice with { Action = round.Terms == Contest.MivelCup ? "home" : round.Contest }).With("event_id", round.Id));
}
