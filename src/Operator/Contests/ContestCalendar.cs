namespace LudoMivel.Operator;

/// <summary>The events of every contest: one is always live, and the next begins when it ends.</summary>
public sealed class ContestCalendar(Database database, Standings standings, TimeProvider clock)
{
    DateTimeOffset Now => clock.GetUtcNow();

    public EventStage StageOf(ContestEvent round) => round.StageAt(Now);

    /// <summary>The stage as the app is told it.</summary>
    public string StatusOf(ContestEvent round) => StageOf(round).ToString().ToLowerInvariant();

    public ContestEvent Live(Contest contest, Player player) => database.Do(() => database.One<ContestEvent>($"""
        SELECT * FROM contest_event
        WHERE contest={contest.Key} AND market={MarketOf(contest, player)} AND ends_at>{Now} ORDER BY id
        """) ?? Plan(contest, player, Now));

    public ContestEvent Upcoming(Contest contest, Player player) => database.Do(() =>
    {
        var live = Live(contest, player);
        return After(live) ?? Plan(contest, player, live.EndsAt);
    });

    /// <summary>The event that ended last, settled or not.</summary>
    public ContestEvent? Previous(Contest contest, Player player) => database.One<ContestEvent>($"""
        SELECT * FROM contest_event
        WHERE contest={contest.Key} AND market={MarketOf(contest, player)} AND ends_at<={Now} ORDER BY id DESC LIMIT 1
        """);

    public ContestEvent? WithId(int id) => database.One<ContestEvent>($"SELECT * FROM contest_event WHERE id={id}");

    /// <summary>The event that a request names, else the live one; never another country's cup.</summary>
    public ContestEvent Named(int id, Player player, params Contest[] contests) =>
        id == 0 ? Live(contests[0], player)
        : WithId(id) is { } round && contests.Contains(round.Terms) && round.Market == MarketOf(round.Terms, player)
            ? round
            : throw Refusal.Unknown("event");

    public List<ContestEvent> Latest() =>
        database.All<ContestEvent>($"SELECT * FROM contest_event ORDER BY id DESC LIMIT 30");

    /// <summary>Ends a live event now; the next one moves up.</summary>
    public void End(ContestEvent round)
    {
        if (StageOf(round) != EventStage.Live) throw new Refusal(409, "EVENT_NOT_LIVE", "This event is not live.");
        database.Run($"UPDATE contest_event SET ends_at={Now} WHERE id={round.Id}");
        database.Run(
            $"UPDATE contest_event SET starts_at={Now}, ends_at={Now + round.Terms.Lasts} WHERE id={After(round)?.Id}");
    }

    static string MarketOf(Contest contest, Player player) => contest.IsLocal ? player.Market : "";

    ContestEvent? After(ContestEvent round) => database.One<ContestEvent>(
        $"SELECT * FROM contest_event WHERE contest={round.Contest} AND market={round.Market} AND id>{round.Id}");

    ContestEvent Plan(Contest contest, Player player, DateTimeOffset start)
    {
        var market = MarketOf(contest, player);
        var round = WithId(database.Insert($"""
            INSERT INTO contest_event(contest, market, no, starts_at, ends_at)
            SELECT {contest.Key}, {market}, count(*) + 1, {start}, {start + contest.Lasts}
            FROM contest_event WHERE contest={contest.Key} AND market={market}
            """))!;
        standings.DrawHouseScores(round);
        return round;
    }
}
