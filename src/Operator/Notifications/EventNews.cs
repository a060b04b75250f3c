namespace LudoMivel.Operator;

/// <summary>Tells the players of its market when a contest's next event has begun.</summary>
public sealed class EventNews(Database database, Players players, Notifications notifications, TimeProvider clock)
    : IArea
{
    public void Turn() => database.Do(() =>
    {
        var now = clock.GetUtcNow();
        foreach (var round in
            database.All<ContestEvent>($"SELECT * FROM contest_event WHERE NOT is_announced AND starts_at<={now}"))
        {
            database.Run($"UPDATE contest_event SET is_announced=1 WHERE id={round.Id}");
            // The very first begins only because somebody looked.
            if (round.No > 1 && round.StageAt(now) == EventStage.Live) Announce(round);
        }
    });

    void Announce(ContestEvent round)
    {
        var action = round.Terms == Contest.MivelCup ? "home" : round.Contest;
        var notice = new Notice(Notice.Match, $"{round.Title} has begun", "A new event is open. Good luck!", action)
        {
            IsPromotion = true,
        };
        foreach (var player in players.All().Where(player => round.Market == "" || player.Market == round.Market))
            notifications.Tell(player, notice.With("event_id", round.Id));
    }
}
