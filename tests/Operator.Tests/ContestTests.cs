/*
 * Plays the contests through their routes and checks fees, prizes, refunds, ranks and the stages
 * of an event. xUnit makes a new instance for each test, so each has its own Town, in which
 * InitializeAsync signs in Amie and gives her 500 coins. Tests let time pass with town.Skip and,
 * where playing would take long, write states and scores straight into the run table. DisposeAsync
 * then checks that the books balance, so money that a test moves must add up as well.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

public sealed class ContestTests : IAsyncLifetime
{
    const string CupJoin = "local-cup/join.php", CombatJoin = "global-combat/join-event.php";
    const string MivelJoin = "mivel-cup/join-event.php", CupEvent = "local-cup/get-active-event.php";

    readonly Town town = new();
    Person amie = null!;

    Player Amie => town.Get<Players>().WithId(amie.Id);
    /// <summary>
    /// Amie opens with 1000. A local cup entry after the free one costs 25, which explains sums
    /// such as 975 and 950 below.
    /// </summary>
    decimal Cash => town.Get<Wallets>().Cash(Amie);

    public async Task InitializeAsync()
    {
        amie = await town.SignIn("Amie");
        town.Get<Wallets>().GiveCoins(new("gift", "coins", "Coins"), Amie, 500);
    }

    public async Task DisposeAsync()
    {
        // Must come before the town is disposed of, as it still reads from it.
        town.AssertBooksBalance();
        await town.DisposeAsync();
    }

    [Fact]
    public async Task The_first_entry_is_free_further_ones_are_paid_once_and_the_attempts_run_out()
    {
        Assert.Equal("NO_UNUSED_ENTRY", Code(await amie.Post("local-cup/start-run.php", new { })));
        // The cash expected after each of the three entries: the first is free, the next two cost
        // 25 each.
        foreach (var left in new[] { 1000, 975, 950 })
        {
            var entry = (int)(await amie.Post(CupJoin, new { }))["entry_id"]!;
            // Asking for a new entry while one is unused gives the same one back, so a repeated
            // request is not charged again.
            Assert.Equal(entry, (int)(await amie.Post(CupJoin, new { new_entry = true }))["entry_id"]!);
            Assert.Equal(left, Cash);
            var run = await amie.Post("local-cup/start-run.php", new { });
            // Starting again resumes the open run instead of using up another entry.
            Assert.Equal((int)run["run_id"]!, (int)(await amie.Post("local-cup/start-run.php", new { }))["run_id"]!);
            // The run has to end before the next round, or the next join would not open a further
            // entry.
            await RunOf(run, "local-cup").End("quit-run.php", 0);
        }
        Assert.Equal("ENTRY_LIMIT_REACHED", Code(await amie.Post(CupJoin, new { })));
        Assert.Equal(950, Cash);
        var history = (await amie.Get("history/get-game-history.php?mode=local_cup"))["items"]!.AsArray();
        // Counts runs rather than rows, so several rows for one run count once.
        Assert.Equal(3, history.DistinctBy(row => (string?)row!["run_id"]).Count());
    }

    /// <summary>A run without a move is refunded, so who could open several would play the best and pay for one.</summary>
    [Fact]
    public void Nobody_sees_a_further_board_before_a_move_on_the_first()
    {
        var (calendar, entries, database) = (town.Get<ContestCalendar>(), town.Get<ContestEntries>(), town.Get<Database>());
        foreach (var contest in Contest.All)
        {
            var round = calendar.Current(contest, Amie);
            for (var attempt = 1; attempt <= contest.MostAttempts; attempt++)
            {
                var entry = entries.Join(round, Amie, again: true);
                var run = entries.Start(entry, Amie);
                // Taken after the join, so the price of this attempt is already in it and what the
                // second join would charge shows up.
                var (cash, coins) = (Cash, town.Get<Wallets>().Coins(Amie));
                Assert.Equal(entry.Id, entries.Join(round, Amie, again: true).Id);
                Assert.Equal((attempt, cash, coins),
                    (entries.Of(round, Amie).Entries.Count, Cash, town.Get<Wallets>().Coins(Amie)));
                // A checkpoint stands for the first move. Without it the next pass would get this
                // same entry back, and the count of entries would fall behind attempt.
                database.Run($"UPDATE run SET checkpoint='{{}}' WHERE id={run.Id}");
            }
        }
    }

    [Fact]
    public async Task Global_Combat_takes_coins_after_its_free_entries_and_no_entry_is_played_twice()
    {
        var ba = await town.SignIn("Ba");
        // Two entries are free and the third costs 100 of the 500 coins.
        foreach (var left in new[] { 500, 500, 400 })
        {
            var joined = await amie.Post(CombatJoin, new { });
            var session = $"global-combat/get-session.php?entry_id={joined["entry_id"]}";
            Assert.Equal(left, town.Get<Wallets>().Coins(Amie));
            // To another player the entry does not exist; the reply does not say that it is
            // someone else's.
            Assert.Equal("ENTRY_ID_UNKNOWN", Code(await ba.Get(session)));
            // Fetching the session is also what starts the run here, so there is no separate start
            // as in the local cup.
            await RunOf(await amie.Get(session), "global-combat").End("abandon-entry.php", 0);
            Assert.Equal("ENTRY_CONSUMED", Code(await amie.Get(session)));
        }
    }

    [Fact]
    public async Task An_event_is_live_ends_is_settled_and_stays_on_show_until_the_next_is_announced()
    {
        // The moves below count on a die of 3, so the operator must not throw its own.
        town.Get<SoloRuns>().ThrowsDice = false;
        var (times, first) = (Contest.LocalCup.Times, await Shown());
        var next = (int)(await amie.Get(CupEvent))["upcoming_event"]!["event_id"]!;
        await amie.Post(CupJoin, new { });
        var run = RunOf(await amie.Post("local-cup/start-run.php", new { }), "local-cup");
        await run.Roll(1, 3);
        // Token 0 goes from 1 to 4, which is worth 3 points, the score that the notice names
        // later.
        await run.Move(1, die: 3, token: 0, from: 1, scoreBefore: 0);
        await run.Checkpoint(turn: 1, moves: 1, 3, [4, 1, 1, 1]);
        // The first run has a move by now, so this opens a second entry and costs 25. It is not
        // started.
        await amie.Post(CupJoin, new { new_entry = true });
        Assert.Equal(("live", 975), (first.Status, Cash));

        // Validation is over, but the event is merely ended, not settled, because of the open run.
        town.Skip(times.Live + Timetable.Validation);
        Assert.Equal((first.Id, "ended"), await Shown());
        Assert.Equal("EVENT_ENDED", Code(await amie.Post(CupJoin, new { event_id = first.Id })));

        // The run is still on, and is waited for.
        town.Skip(Timetable.LastRuns - Timetable.Validation);
        // The two skips add up to Live + LastRuns, after which the event settles without waiting
        // further.
        Assert.Equal((first.Id, "settled"), await Shown());
        var own = (await amie.Get($"local-cup/get-my-result.php?event_id={first.Id}"))["summary"]!;
        // Ten runs of the house are ahead, so there is no prize. Cash is 975 plus the 25 of the
        // entry that was not started.
        Assert.Equal((11, "", 1000), ((int)own["final_rank"]!, (string)own["reward_label"]!, Cash));
        var news = (await amie.Get("home/get-home-contest-spotlights.php"))["local_cup"]!;
        Assert.Equal(("settled", "D 1,000"), ((string)news["state"]!, (string)news["winner"]!["reward_label"]!));
        Assert.Contains("You finished #11 with 3 points.",
            town.Get<Notifications>().Of(Amie).Select(notice => notice.Message));

        town.Skip(times.OnShow);
        Assert.Equal((next, "upcoming"), await Shown());
        // An announced event can be joined, but its runs cannot start until it is live.
        Assert.Equal("joined", (string)(await amie.Post(CupJoin, new { }))["player"]!["primary_action"]!);
        Assert.Equal("EVENT_NOT_LIVE", Code(await amie.Post("local-cup/start-run.php", new { })));

        town.Skip(times.Early);
        Assert.Equal((next, "live"), await Shown());
        Assert.True((bool)(await amie.Post("local-cup/start-run.php", new { }))["success"]!);
    }

    [Fact]
    public async Task Who_comes_back_the_next_morning_is_told_the_result_and_finds_a_live_event()
    {
        var last = await Shown();
        await amie.Get("home/get-home-contest-spotlights.php");
        await amie.Post(CupJoin, new { });
        await amie.Post("local-cup/start-run.php", new { });
        // There is one run in the table, so no WHERE is needed. A score of 1500 beats the whole
        // house.
        town.Get<Database>().Run($"UPDATE run SET state={RunState.Submitted}, score=1500");

        town.Skip(TimeSpan.FromHours(12));
        // After twelve hours the cup is settled: 2000 is the opening 1000, nothing paid for the
        // free entry, and a first prize of 1000.
        var news = (await amie.Get("home/get-home-contest-spotlights.php"))["local_cup"]!;
        Assert.Equal((last.Id, "Amie", 2000),
            ((int)news["event_id"]!, (string)news["winner"]!["player_name"]!, Cash));
        var live = await Shown();
        Assert.Equal("live", live.Status);

        // The result gives way on the home page to the live event a few minutes after it was first
        // shown.
        town.Skip(TimeSpan.FromMinutes(3));
        news = (await amie.Get("home/get-home-contest-spotlights.php"))["local_cup"]!;
        Assert.Equal((live.Id, "live"), ((int)news["event_id"]!, (string)news["state"]!));
    }

    /// <summary>
    /// Both cases take the same path, and what is expected is the opposite of rests until the
    /// deposit; after it they agree.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public async Task Nobody_is_tempted_by_prizes_or_offers_in_a_break_or_before_they_pay_again(bool rests)
    {
        await Shown();
        await amie.Get("mivel-cup/get-event.php");
        if (rests)
            await amie.Post("responsible-play/self-exclude.php",
                new { type = "self_exclusion", confirm = true, duration_days = 1 });
        town.Skip(TimeSpan.FromHours(12));
        // Twelve hours in, the one-day break still runs, so the page must not show a winner.
        Assert.Equal(!rests, (await amie.Get("home/get-home-contest-spotlights.php"))["local_cup"]!["winner"] != null);
        Assert.Equal(!rests, (bool)(await amie.Get("mivel-cup/get-event.php?view=results"))["is_news"]!);
        town.Skip(TimeSpan.FromDays(1));
        // Now 36 hours have passed and the break is over, yet without a new deposit there is still
        // no offer.
        Assert.Equal(!rests, await IsOffered());
        town.Get<Wallets>().Give(new("deposit", "1", "Deposit"), Amie, 25);
        town.Skip(TimeSpan.FromDays(1));
        Assert.True(await IsOffered());

        async Task<bool> IsOffered() =>
            (bool)(await amie.Post("offers/claim-active-deposit-popup.php", new { }))["show_popup"]!;
    }

    [Fact]
    public async Task A_run_that_came_home_early_keeps_its_bonus_when_nobody_was_here_for_a_month()
    {
        await amie.Post(CupJoin, new { });
        await amie.Post("local-cup/start-run.php", new { });
        var (id, database) = (town.Get<SoloRuns>().All()[0].Id, town.Get<Database>());
        // All four tokens are home on step 57 after 20 moves, for 4 * 57 = 228 points.
        const string board = """{"steps":[57,57,57,57],"scores":[57,57,57,57],"moves":20,"turns_charged":20}""";
        database.Run(
            $"INSERT INTO run_event(run_id, client_event_id, version, body, board) VALUES({id}, '', 1, '', {board})");
        // With two dollar signs the JSON keeps its single braces, and just the doubled ones are
        // filled in. The checkpoint says 228, without the bonus.
        database.Run($$"""
            UPDATE run SET checkpoint='{"move_number":20,"state_version":2,"score_so_far":228}' WHERE id={{id}}
            """);

        town.Skip(TimeSpan.FromDays(30));
        // Each move left over is worth 57. With 30 moves in all that would be 228 + 10 * 57 = 798.
        Assert.Equal(4 * 57 + (Contest.Moves - 20) * 57, town.Get<SoloRuns>().All()[0].Score);
    }

    [Fact]
    public async Task An_event_that_is_called_off_gives_every_fee_back_and_the_next_can_be_joined_at_once()
    {
        var off = await Shown();
        // One free entry and one for 25, both quit. The third, for another 25, stays open with a
        // confirmed move, which leaves 950.
        for (var entry = 0; entry < 2; entry++)
        {
            await amie.Post(CupJoin, new { });
            await RunOf(await amie.Post("local-cup/start-run.php", new { }), "local-cup").End("quit-run.php", 0);
        }
        await amie.Post(CupJoin, new { });
        var run = RunOf(await amie.Post("local-cup/start-run.php", new { }), "local-cup");
        await run.Roll(1, 3);
        await run.Move(1, die: 3, token: 0, from: 1, scoreBefore: 0);
        await run.Checkpoint(turn: 1, moves: 1, 3, [4, 1, 1, 1]);
        Assert.Equal(950, Cash);

        // The first call succeeds with an empty code; the second is refused, so the fees cannot be
        // given back twice.
        foreach (var code in new[] { "", "EVENT_NOT_OPEN" })
            Assert.Equal(code, (string?)(await amie.Post(Contests.CallOffPath, new { event_id = off.Id }))["code"]);
        // It would say that the run counts if its confirmed move did.
        Assert.Equal("RUN_EXPIRED", await run.Checkpoint(turn: 2, moves: 2, 3, [4, 1, 1, 1]));
        // Both fees of 25 are back, also that of the run with a confirmed move, which a normal end
        // would not refund.
        Assert.Equal(1000, Cash);
        foreach (var path in new[] { CupJoin, "local-cup/start-run.php" })
            Assert.Equal("EVENT_ENDED", Code(await amie.Post(path, new { event_id = off.Id })));
        // No time is skipped: the next event is announced as soon as this one is called off.
        var next = await Shown();
        Assert.Equal((true, "upcoming"), (next.Id > off.Id, next.Status));
    }

    [Fact]
    public async Task An_event_that_is_called_off_gives_back_the_referral_that_paid_an_entry()
    {
        var ba = await town.SignIn("Ba");
        town.Get<Database>().Run($"INSERT INTO referral VALUES({ba.Id}, {amie.Id}, 1, 1)");
        town.Skip(Contest.GlobalCombat.Times.Early);
        var joined = await Join();
        // Plays entries until the credit is spent. Ending the run lets the next join open a new
        // entry, and the entry that took the credit is left unplayed.
        for (; Credit != 0; joined = await Join())
            await RunOf(await amie.Get($"global-combat/get-session.php?entry_id={joined["entry_id"]}"),
                "global-combat").End("abandon-entry.php", 0);
        // Two free entries come first, and the referral pays the third.
        Assert.Equal(3, town.Get<Database>().One<int>($"SELECT count(*) FROM contest_entry"));

        await amie.Post(Contests.CallOffPath, new { event_id = (int)joined["event_id"]! });
        Assert.Equal(1, Credit);

        Task<JsonObject> Join() => amie.Post(CombatJoin, new { new_entry = true });
    }

    /// <summary>
    /// Needs a stored event of this contest, so the test asks for it after the first join.
    /// </summary>
    int Credit => town.Get<ContestEntries>()
        .Of(town.Get<Database>().One<ContestEvent>($"SELECT * FROM contest_event WHERE contest='global_combat'")!, Amie)
        .Credit;

    [Fact]
    public async Task Each_country_has_a_cup_of_its_own_by_its_own_name()
    {
        var ids = new List<int> { (await Shown()).Id };
        foreach (var (name, country, title) in new[]
            { ("Chidi", "NG", "Duruz Evi"), ("Khady", "SN", "Local Cup Senegal"), ("Kwame", "GH", "Local Cup Ghana") })
        {
            var cup = (await (await town.SignIn(name, country)).Get(CupEvent))["event"]!;
            Assert.Equal(title, (string)cup["title"]!);
            ids.Add((int)cup["event_id"]!);
        }
        Assert.Distinct(ids);
        // ids[1] is the Nigerian cup, which does not exist for a player from another country.
        Assert.Equal("EVENT_NOT_FOUND", Code(await amie.Post(CupJoin, new { event_id = ids[1] })));
    }

    [Fact]
    public async Task An_entry_whose_run_never_saw_a_move_is_refunded_too()
    {
        await amie.Post(CupJoin, new { });
        await RunOf(await amie.Post("local-cup/start-run.php", new { }), "local-cup").End("quit-run.php", 0);
        await amie.Post(CupJoin, new { });
        await amie.Post("local-cup/start-run.php", new { });
        // The first entry was free, so the 25 missing here belong to the second, whose run is open
        // without a move.
        Assert.Equal(975, Cash);

        // The refund comes with the settling of the event, once the time for last runs is over.
        town.Skip(Contest.LocalCup.Times.Live + Timetable.LastRuns);
        Assert.Equal(1000, Cash);
    }

    /// <summary>
    /// The house has ten runs in the event: 100 points are behind all of them, 1500 ahead.
    /// </summary>
    [Theory, InlineData(100, 11), InlineData(1500, 1)]
    public async Task A_poor_run_is_behind_the_whole_house_and_a_very_good_one_ahead(int score, int rank)
    {
        var id = (int)(await amie.Post(CupJoin, new { }))["event_id"]!;
        await amie.Post("local-cup/start-run.php", new { });
        town.Get<Database>().Run($"UPDATE run SET state={RunState.Submitted}, score={score}");
        // Halfway through, the event is still live, so the rank and prize are those it would bring
        // as things stand.
        town.Skip(Contest.LocalCup.Times.Live / 2);

        var own = (await amie.Get($"local-cup/get-my-result.php?event_id={id}"))["summary"]!;
        Assert.Equal((rank, Contest.LocalCup.PrizeLabel(rank, Amie)),
            ((int)own["best_rank"]!, (string)own["best_reward_amount"]!));
    }

    [Fact]
    public void Every_score_of_the_house_belongs_to_a_run_also_where_it_was_drawn_once()
    {
        const int drawn = 450;
        var (calendar, database) = (town.Get<ContestCalendar>(), town.Get<Database>());
        foreach (var contest in Contest.All) calendar.Current(contest, Amie);
        var scores = Scores();
        // No two runs of the house share their dice, across the contests.
        Assert.Equal(90, scores.DistinctBy(score => score.Dice).Count());
        // Some score must lie above the value that is drawn below, or the later upper bound would
        // prove nothing.
        Assert.True(scores.Max(score => score.Score) > drawn);

        // Puts the table in the state of scores drawn without a run: all 450 and no dice.
        // PlayForDrawnScores must then find runs for them.
        database.Run($"UPDATE contest_house_score SET score={drawn}, dice=''");
        database.Run($"UPDATE player SET name='fatou 2' WHERE name='Fatou'");
        town.Get<HouseRuns>().PlayForDrawnScores();
        // The numbered name is replaced in the same pass.
        Assert.Null(town.Get<Players>().WithName("fatou 2"));
        // The runs that take their place score at least 1 and do not exceed the 450 that was
        // drawn.
        Assert.All(Scores(), score => Assert.InRange(score.Score, 1, drawn));

        List<HouseScore> Scores()
        {
            var all = database.All<HouseScore>($"SELECT score, dice FROM contest_house_score");
            // Replays the dice of each row, so a score that its run does not yield fails wherever
            // Scores is called.
            Assert.All(all, score => Assert.Equal(HouseRun.ScoreOf(score.Dice), score.Score));
            return all;
        }
    }

    sealed record HouseScore(int Score, string Dice);

    [Fact]
    public async Task Of_two_equal_scores_the_earlier_is_ahead()
    {
        var (ba, database) = (await town.SignIn("Ba"), town.Get<Database>());
        foreach (var person in (Person[])[amie, ba])
        {
            await person.Post(CupJoin, new { });
            await person.Post("local-cup/start-run.php", new { });
        }
        // The second pass swaps the two, which shows that the time decides and not the player id
        // or the order of joining.
        foreach (var (first, last) in new[] { (amie, ba), (ba, amie) })
        {
            // The second equals sign compares: ended_at becomes 1 for the player who is to be last
            // and 0 for the other.
            database.Run($"UPDATE run SET state='Submitted', score=1500, ended_at=player_id={last.Id}");
            var leaders = (await amie.Get("local-cup/get-leaderboard.php"))["leaderboard"]!.AsArray();
            Assert.Equal([first.Id, last.Id], leaders.Take(2).Select(row => (int)row!["user_id"]!));
        }
    }

    [Fact]
    public async Task An_event_with_ten_thousand_entries_opens_in_a_tenth_of_a_second()
    {
        var round = await Shown();
        // Writes 10,000 players with ids 1000 to 10999, clear of the low ids that the town hands
        // out.
        town.Get<Database>().Run($"""
            WITH RECURSIVE entrant(id) AS (SELECT 1000 UNION ALL SELECT id+1 FROM entrant WHERE id<10999)
            INSERT INTO player(id, name, country, avatar, is_house, joined_at) SELECT id, id, 'GM', '', 0, 0 FROM entrant
            """);
        // Scores run from 0 to 499, twenty players on each, so ties have to be broken by ended_at
        // too. The 1000 blanks make each row heavy, so reading whole rows costs time.
        town.Get<Database>().Run($"""
            INSERT INTO run(player_id, contest, event_id, entry_id, token, allowed_moves, state, created_at, score,
              ended_at, checkpoint)
            SELECT id, 'local_cup', {round.Id}, 0, '', 30, 'Submitted', 0, id*7%500, id, {new string(' ', 1000)}
            FROM player WHERE id>=1000
            """);
        // Amie has not joined, so the run table holds the written runs alone and each gets one
        // entry.
        town.Get<Database>().Run($"""
            INSERT INTO contest_entry(event_id, player_id, source, amount, run_id)
            SELECT event_id, player_id, 'paid', 0, id FROM run
            """);
        foreach (var path in (string[])[CupEvent, "local-cup/get-leaderboard.php", "local-cup/get-my-result.php"])
        {
            // On a busy machine one look may wait for others' work, but not all.
            var (time, looks) = (TimeSpan.MaxValue, 0);
            // Starts from MaxValue so that there is at least one look, and stops at the first that
            // takes 100 ms or less.
            for (; time.TotalMilliseconds > 100 && looks < 100; looks++)
            {
                var start = Stopwatch.GetTimestamp();
                Assert.True((bool)(await amie.Get(path))["success"]!);
                time = Stopwatch.GetElapsedTime(start);
            }
            Assert.True(looks < 100, $"{path}: {time.TotalMilliseconds:0} ms");
        }
    }

    [Fact]
    public void A_free_attempt_of_one_move_earns_nothing_in_any_event()
    {
        const int bestMove = 6 + 12;
        var (calendar, entries) = (town.Get<ContestCalendar>(), town.Get<ContestEntries>());
        // A hundred passes of twelve hours make fifty days of events.
        for (var day = 0; day < 100; day++)
        {
            foreach (var contest in Contest.All)
                entries.Start(entries.Join(calendar.Current(contest, Amie), Amie), Amie);
            // Touches the runs of past events as well as the new ones.
            town.Get<Database>().Run($"UPDATE run SET state={RunState.Submitted}, score={bestMove}");
            town.Skip(TimeSpan.FromHours(12));
        }
        // Neither a fee nor a prize has moved the opening cash.
        Assert.Equal(1000, Cash);
    }

    [Fact]
    public async Task The_operators_button_moves_each_contest_through_every_state()
    {
        foreach (var contest in Contest.All)
        {
            var calendar = town.Get<ContestCalendar>();
            var first = calendar.Current(contest, Amie);
            var next = calendar.Upcoming(contest, Amie);
            // The next event cannot be moved while the current one is not settled.
            Assert.Equal("EVENT_NOT_OPEN", Code(await amie.Post(Contests.MoveOnPath, new { event_id = next.Id })));
            // The event to press, the stage expected then, and the event on show. After Settled it
            // is the next event that is pressed: once to announce it, once more to make it live.
            foreach (var (id, then, shown) in new[]
            {
                (first.Id, EventStage.Ended, first.Id), (first.Id, EventStage.Settled, first.Id),
                (next.Id, EventStage.Upcoming, next.Id), (next.Id, EventStage.Live, next.Id),
            })
            {
                await amie.Post(Contests.MoveOnPath, new { event_id = id });
                var round = calendar.Current(contest, Amie);
                Assert.Equal((shown, then), (round.Id, calendar.StageOf(round)));
            }
        }
    }

    [Fact]
    public async Task The_MivelCup_sells_at_the_quoted_price_and_once_for_each_key()
    {
        await Quit(await Join("a", "0"));
        // The free entry is used up, so a quote of 0 no longer fits. The refused key b stays
        // usable and works with the right price.
        Assert.Equal("QUOTE_CHANGED", Code(await Join("b", "0")));
        var paid = await Join("b", "50");
        await Quit(paid);
        // The run for key b is over, yet the same key returns its old entry and charges nothing:
        // 1000 - 50 = 950.
        Assert.Equal((int)paid["entry_id"]!, (int)(await Join("b", "50"))["entry_id"]!);
        Assert.Equal(950, Cash);

        // The parameters bear the field names of the request, as the anonymous object takes its
        // property names from them.
        Task<JsonObject> Join(string request_key, string quote_amount) =>
            amie.Post(MivelJoin, new { request_key, quote_amount, quote_currency = "GMD" });

        // Runs of this cup are fetched and ended through the routes of global-combat.
        async Task Quit(JsonObject entry) =>
            await RunOf(await amie.Get($"global-combat/get-session.php?entry_id={entry["entry_id"]}"), "global-combat")
                .End("abandon-entry.php", 0);
    }

    [Theory]
    [InlineData(CupJoin)]
    [InlineData(CombatJoin)]
    [InlineData(MivelJoin)]
    public async Task A_cool_off_closes_even_the_free_entries(string path)
    {
        await amie.Post("responsible-play/self-exclude.php",
            new { type = "cool_off", confirm = true, duration_hours = 24 });
        // All three paths get one body; the key and the quote are there for the MivelCup.
        var reply = await amie.Post(path, new { request_key = "a", quote_amount = "0", quote_currency = "GMD" });
        Assert.Equal("COOL_OFF_ACTIVE", Code(reply));
    }

    /// <summary>
    /// The cup as Amie sees it now, so a call after a skip also tells whether another event has
    /// taken its place.
    /// </summary>
    async Task<(int Id, string Status)> Shown()
    {
        var shown = (await amie.Get(CupEvent))["event"]!;
        return ((int)shown["event_id"]!, (string)shown["status"]!);
    }

    /// <summary>
    /// A reply without a code gives null, which fails the comparison in the test.
    /// </summary>
    static string Code(JsonObject reply) => (string)reply["code"]!;

    /// <summary>
    /// Takes the reply that started or fetched the run, as the id and the token are both in it. The
    /// folder chooses whose routes the run is played through.
    /// </summary>
    SoloTests.Run RunOf(JsonObject session, string folder) =>
        new(amie, folder, (int)session["run_id"]!, (string)session["run_token"]!);
}
