namespace LudoMivel.Operator;

/// <summary>Settles the events that are over, tells home of them, and lets the operator move each of them on.</summary>
public sealed class Contests(
    Database database, ContestCalendar calendar, ContestEntries entries, Standings standings, Ledger ledger,
    Players players, Spotlights spotlights, SoloRuns runs, HouseRuns house, EventNews news, Limits limits,
    TimeProvider clock) : IArea
{
    public const string PrizeKind = "contest-prize";
    public const string MoveOnPath = "operator/move-event-on", CallOffPath = "operator/call-event-off";

    /// <summary>How long a champion is news, and how long each player is told of them: home asks every minute.</summary>
    static readonly TimeSpan InTheNews = TimeSpan.FromHours(1), ToldFor = TimeSpan.FromMinutes(2);

    readonly Dictionary<(int Player, string Contest), (int Event, DateTimeOffset Since)> champions = [];

    DateTimeOffset Now => clock.GetUtcNow();

    public void Map(Desk desk)
    {
        spotlights.LocalCup = player => SpotlightOn(Contest.LocalCup, player);
        spotlights.GlobalCombat = player => SpotlightOn(Contest.GlobalCombat, player);
        runs.StandingOf = StandingOf;
        house.PlayForDrawnScores();
        desk.Post(MoveOnPath, MoveOn, Access.Operator);
        desk.Post(CallOffPath, CallOff, Access.Operator);
    }

    public void Turn()
    {
        calendar.PutBack();
        while (database.Do(SettleNext)) { }
    }

    /// <summary>
    /// One by one: settling an event moves those that follow it. Found and settled in one go, or it could be called off
    /// in between.
    /// </summary>
    bool SettleNext()
    {
        var due = database.One<ContestEvent>($"""
            SELECT * FROM contest_event AS round WHERE settled_at IS NULL AND ends_at<={Now - Timetable.Validation}
              AND (ends_at<={Now - Timetable.LastRuns} OR NOT EXISTS(SELECT 1 FROM contest_entry
                JOIN run ON run.id=run_id WHERE contest_entry.event_id=round.id AND state={RunState.Active}))
            ORDER BY id
            """);
        if (due != null) Settle(due);
        return due != null;
    }

    /// <summary>A prize or a refund must not go to an account that is gone.</summary>
    public IEnumerable<Blocker> Blockers(Player player)
    {
        var last = database.One<ContestEvent>($"""
            SELECT contest_event.* FROM contest_entry JOIN contest_event ON contest_event.id=event_id
            WHERE player_id={player.Id} AND settled_at IS NULL AND (amount>0 OR run_id IS NOT NULL)
            ORDER BY ends_at DESC
            """);
        if (last is null) yield break;
        var minutes = Math.Max(1, Math.Ceiling((last.EndsAt + Timetable.LastRuns - Now).TotalMinutes));
        yield return new("CONTEST_PENDING",
            $"A contest that you have entered is not settled yet. Its result comes within {minutes} min.");
    }

    public IEnumerable<Section> Sections() =>
    [
        new("Contests", Section.Table(calendar.Latest(),
            ("Event", round => $"{round.Title} {round.No}"),
            ("Stage", round => round.IsCalledOff ? "called off" : calendar.StatusOf(round)),
            ("Begins", round => MatchReply.Stamp(round.StartsAt)),
            ("Ends", round => MatchReply.Stamp(round.EndsAt)),
            ("Leader", round => standings.Of(round) is [var first, ..]
                ? $"{players.WithId(first.PlayerId).Name}, {first.Score}"
                : ""),
            ("", round => Html.When(calendar.IsNext(round), Html.Join(
                Section.Button(NextStep(round), MoveOnPath, new { event_id = round.Id }),
                Section.Button("Call off", CallOffPath, new { event_id = round.Id })))))),
    ];

    string NextStep(ContestEvent round) => calendar.StageOf(round) switch
    {
        EventStage.Upcoming when round.AnnouncedAt > Now => "Announce now",
        EventStage.Upcoming => "Begin now",
        EventStage.Live => "End now",
        _ => "Settle now",
    };

    object MoveOn(Ask ask)
    {
        var round = Asked(ask);
        if (calendar.StageOf(round) == EventStage.Ended) Settle(round);
        else calendar.MoveOn(round);
        return new { message = $"{round.Title} {round.No} has moved on." };
    }

    object CallOff(Ask ask)
    {
        var round = Asked(ask);
        runs.Drop(round.Terms.PlayedAs, round.Id);
        news.TellCalledOff(round);
        entries.Refund(round, playedToo: true);
        calendar.CallOff(round);
        return new { message = $"{round.Title} {round.No} is called off, and its entries are refunded." };
    }

    /// <summary>An event is dealt with when those before it are settled, and until it is settled itself.</summary>
    ContestEvent Asked(Ask ask)
    {
        var round = calendar.WithId(ask.Int("event_id")) ?? throw Refusal.Unknown("event");
        return calendar.IsNext(round)
            ? round
            : throw new Refusal(409, "EVENT_NOT_OPEN", "It is another event's turn.");
    }

    RunStanding? StandingOf(SoloRun run)
    {
        if (calendar.WithId(run.EventId) is not { } round) return null;
        var player = players.WithId(run.PlayerId);
        var own = standings.Of(round, player);
        return new(own?.Score ?? 0, own?.Rank ?? 0, entries.Of(round, player).Used, round.Terms.MostAttempts);
    }

    void Settle(ContestEvent round)
    {
        runs.Close(round.Terms.PlayedAs, round.Id);
        var places = standings.Close(round);
        foreach (var place in places.Take(round.Terms.Prizes[^1].Last))
            if (players.WithId(place.PlayerId) is { IsHouse: false } winner)
                ledger.Move(new(PrizeKind, $"{round.Id}-{place.Rank}", $"{round.Title} #{place.Rank}"),
                    Account.House(winner.Currency), Account.Withdrawable(winner),
                    round.Terms.Prize(place.Rank, winner));
        news.TellResults(round, places);
        entries.Refund(round);
        calendar.Close(round);
    }

    /// <summary>
    /// The last champion is news for a while, and for those who took part until they enter again. Who has been told
    /// sees the event that can be joined. Nobody on a break is shown what others win.
    /// </summary>
    Spotlight SpotlightOn(Contest contest, Player player)
    {
        var current = calendar.Current(contest, player);
        if (limits.IsResting(player.Id) || calendar.Previous(contest, player) is not { SettledAt: { } settled } last
            || standings.Of(last) is not [var first, ..] || current.Id != last.Id && HasEntered(current)
            || Now > settled + InTheNews && !HasEntered(last) || current.Id != last.Id && HasHeardOf(last))
            return new(calendar.StatusOf(current), current.Id, current.Title, contest.PrizeLabel(1, player));
        var champion = players.WithId(first.PlayerId);
        return new("settled", last.Id, last.Title, contest.PrizeLabel(1, player))
        {
            Winner = new(champion, first.Score, contest.PrizeLabel(1, player)),
            Next = calendar.Upcoming(contest, player).Title,
        };

        bool HasEntered(ContestEvent round) => entries.Of(round, player).Entries.Count > 0;

        bool HasHeardOf(ContestEvent round)
        {
            var key = (player.Id, contest.Key);
            if (champions.TryGetValue(key, out var told) && told.Event == round.Id)
                return (Now - told.Since).Duration() > ToldFor;
            champions[key] = (round.Id, Now);
            return false;
        }
    }
}
