namespace LudoMivel.Operator;

/// <summary>
/// The events of every contest, one after another: each is announced, runs, ends, is settled, and stays on show until
/// the next is announced. What nobody asks for is not planned, so whoever comes back finds an event that is live.
/// </summary>
public sealed class ContestCalendar(Database database, HouseRuns house, TimeProvider clock)
{
    DateTimeOffset Now => clock.GetUtcNow();

    public EventStage StageOf(ContestEvent round) => round.StageAt(Now);

    /// <summary>The stage as the app is told it.</summary>
    public string StatusOf(ContestEvent round) => StageOf(round).ToString().ToLowerInvariant();

    /// <summary>The one on show.</summary>
    public ContestEvent Current(Contest contest, Player player) => database.Do(() =>
    {
        var market = MarketOf(contest, player);
        var open = Open(contest, market) ?? Plan(contest, market);
        return open.AnnouncedAt <= Now ? open : database.One<ContestEvent>($"""
            SELECT * FROM contest_event
            WHERE contest={contest.Key} AND market={market} AND settled_at IS NOT NULL AND NOT is_called_off
            ORDER BY id DESC LIMIT 1
            """) ?? open;
    });

    /// <summary>The next to begin, announced or not.</summary>
    public ContestEvent Upcoming(Contest contest, Player player) => database.Do(() =>
    {
        var current = Current(contest, player);
        if (StageOf(current) == EventStage.Upcoming) return current;
        return After(current) ?? Plan(contest, current.Market);
    });

    /// <summary>The event that ended last, settled or not.</summary>
    public ContestEvent? Previous(Contest contest, Player player) => database.One<ContestEvent>($"""
        SELECT * FROM contest_event
        WHERE contest={contest.Key} AND market={MarketOf(contest, player)} AND ends_at<={Now} AND NOT is_called_off
        ORDER BY id DESC LIMIT 1
        """);

    public ContestEvent? WithId(int id) => database.One<ContestEvent>($"SELECT * FROM contest_event WHERE id={id}");

    /// <summary>The event that a request names, else the one on show; never another country's cup.</summary>
    public ContestEvent Named(int id, Player player, params Contest[] contests) =>
        id == 0 ? Current(contests[0], player)
        : WithId(id) is { } round && contests.Contains(round.Terms) && round.Market == MarketOf(round.Terms, player)
            ? round
            : throw Refusal.Unknown("event");

    public List<ContestEvent> Latest() =>
        database.All<ContestEvent>($"SELECT * FROM contest_event ORDER BY id DESC LIMIT 30");

    /// <summary>Whether its turn has come: those before it are settled.</summary>
    public bool IsNext(ContestEvent round) => Open(round.Terms, round.Market)?.Id == round.Id;

    public bool IsFor(ContestEvent round, Player player) => round.Market == MarketOf(round.Terms, player);

    /// <summary>Announces an event now, or begins it, or ends it.</summary>
    public void MoveOn(ContestEvent round)
    {
        if (StageOf(round) == EventStage.Live) End(round);
        else Begin(round, round.AnnouncedAt > Now ? Now + round.Terms.Times.Early : Now);
    }

    public void End(ContestEvent round)
    {
        if (StageOf(round) != EventStage.Live) throw new Refusal(409, "EVENT_NOT_LIVE", "This event is not live.");
        database.Run($"UPDATE contest_event SET ends_at={Now} WHERE id={round.Id}");
        MoveNext(round);
    }

    public void Close(ContestEvent round)
    {
        database.Run($"UPDATE contest_event SET settled_at={Now} WHERE id={round.Id}");
        MoveNext(round);
    }

    /// <summary>It is never on show again; the next one is announced in its place.</summary>
    public void CallOff(ContestEvent round)
    {
        database.Run($"""
            UPDATE contest_event SET is_called_off=1, settled_at={Now},
              starts_at=min(starts_at, {Now}), ends_at=min(ends_at, {Now})
            WHERE id={round.Id}
            """);
        MoveNext(round);
    }

    /// <summary>
    /// The clock was only behind for a while, as in a computer without a battery that has just been started. What was
    /// moved goes on where it lay; it would have ended long ago.
    /// </summary>
    public void PutBack() => database.Run($"""
        UPDATE contest_event SET starts_at=moved_from, ends_at=moved_from + ends_at - starts_at, moved_from=NULL
        WHERE settled_at IS NULL AND moved_from<={Now.AddHours(1)}
        """);

    static string MarketOf(Contest contest, Player player) => contest.IsLocal ? player.Country : "";

    ContestEvent? Open(Contest contest, string market)
    {
        var open = database.One<ContestEvent>($"""
            SELECT * FROM contest_event WHERE contest={contest.Key} AND market={market} AND settled_at IS NULL ORDER BY id
            """);
        if (open is null || !IsFarAhead(open.StartsAt)) return open;
        Begin(open, Now);
        database.Run($"UPDATE contest_event SET moved_from={open.StartsAt} WHERE id={open.Id}");
        return WithId(open.Id);
    }

    /// <summary>No event is planned so early: the clock was ahead then, or is behind now.</summary>
    bool IsFarAhead(DateTimeOffset start) => start > Now.AddDays(1);

    ContestEvent? After(ContestEvent round) => database.One<ContestEvent>(
        $"SELECT * FROM contest_event WHERE contest={round.Contest} AND market={round.Market} AND id>{round.Id}");

    void Begin(ContestEvent round, DateTimeOffset start) => database.Run(
        $"UPDATE contest_event SET starts_at={start}, ends_at={start + round.Terms.Times.Live} WHERE id={round.Id}");

    void MoveNext(ContestEvent changed)
    {
        if (After(changed) is { } next) Begin(next, StartAfter(WithId(changed.Id)!));
    }

    /// <summary>
    /// The results stay on show first, however late they came. If they came so late that nobody can have been here, the
    /// next event begins at once.
    /// </summary>
    DateTimeOffset StartAfter(ContestEvent last)
    {
        var times = last.Terms.Times;
        var settled = last.SettledAt ?? last.EndsAt + Timetable.Validation;
        var start = last.IsCalledOff ? settled + times.Early
            : settled > last.EndsAt + Timetable.Validation + Timetable.LastRuns ? settled
            : settled + times.OnShow + times.Early;
        return start > Now && !IsFarAhead(start) ? start : Now;
    }

    ContestEvent Plan(Contest contest, string market)
    {
        var last = database.One<ContestEvent>($"""
            SELECT * FROM contest_event WHERE contest={contest.Key} AND market={market} ORDER BY id DESC LIMIT 1
            """);
        var start = last is null ? Now : StartAfter(last);
        var round = WithId(database.Insert($"""
            INSERT INTO contest_event(contest, market, no, starts_at, ends_at)
            VALUES({contest.Key}, {market}, {(last?.No ?? 0) + 1}, {start}, {start + contest.Times.Live})
            """))!;
        house.Play(round);
        return round;
    }
}
