/*
 * Checks how contest replies become what a player is shown, first on short hand-written texts and
 * then on answers from the operator inside the whole app. xUnit builds the class anew for each
 * test, so each one starts with its own app, signed in as Amie. Combat parses a reply on a fresh
 * node, and Await turns a service's callback into a plain value. What outlives a single parse is
 * the entry kept for an event, which is why the entry test depends on the order of its steps.
 */
namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class ContestReplyTests : IDisposable
{
    readonly WholeApp app = new();

    public ContestReplyTests() => app.SignIn("Amie");

    public void Dispose() => app.Dispose();

    [Fact]
    public void Keys_are_found_anywhere_but_never_inside_a_string()
    {
        // This text is broken on purpose: yes is no JSON word, and the last object and its string
        // are never closed. The readers must still find what comes before the break.
        var reply = new ContestReply("""
            {"a":{"RANK":4,"name":"x\"rank\":\"}]"},"rank":" first ","n":"12abc","far":1e5,"on":"1","no":yes,
             "list":[{"name":"}{"},{"name":"\u20a6"}],"big":99999999999,"open":{"cut
            """);
        // One key answers differently by the kind asked for: Count takes the number 4 from the
        // nested RANK, and Text takes the trimmed string of the outer rank. The escaped rank
        // inside the name's string matches neither.
        Assert.Equal((4, "first"), (reply["rank"].Count, reply["rank"].Text));
        // A number is read up to the first character that is not a digit, so 12abc gives 12 and
        // 1e5 gives 1. A value too large for an int stops at int.MaxValue.
        Assert.Equal((12, 1, int.MaxValue), (reply["n"].Count, reply["far"].Count, reply["big"].Count));
        Assert.Equal((true, false), (reply["on"].Flag, reply["no"].Flag));
        Assert.Equal(["}{", "₦"], reply["list"].List.ExtractTopLevelJsonObjects().Select(row => row["name"].Text));
        Assert.Null(reply["open"].Object);
        // The path is matched by case, so A does not find the a that is there, while the indexer
        // above accepted RANK for rank.
        Assert.Null(reply.ExtractAtPath("A"));
    }

    /// <summary>
    /// Each case fixes which value wins when a reply says too little or too much. Three attempts
    /// with one used leave 2, unless runs_left says 0. A tier without ranks follows the one before
    /// it, so after 4-10 comes 11th Place. An amount of zero shows "-", but a missing one shows
    /// "—".
    /// </summary>
    [Fact]
    public void A_cups_reply_is_read_in_any_shape()
    {
        (string Reply, Func<LocalCupEventDto, object?> Read, object Expected)[] cases =
        [
            ("{'active_event':[{'id':42,'title':'A'}]}", cup => cup.event_id, "42"),
            ("{'success':false,'message':'Closed'}", cup => cup.title + cup.status, "Closedunavailable"),
            ("{'entry_amount':1500}", cup => cup.entry_label, "D1500"),
            ("{'entry_label':'D5','payment_source':'referral_free_entry','referral_free_remaining':2}",
                cup => cup.entry_label, "2 Free"),
            ("{'entry_label':'D5','next_entry_cost':0}", cup => cup.entry_label, "Free"),
            ("{'max_attempts':3,'attempts_used':1}", cup => cup.attempts_remaining, 2),
            ("{'max_attempts':3,'attempts_used':1,'runs_left':0}", cup => cup.attempts_remaining, 0),
            ("{'best_score':120,'player':{'best_score':0}}", cup => cup.best_score, 120),
            ("{'tiers':[{'rank':1}],'player':{'rank':0}}", cup => cup.rank, 0),
            ("{'upcoming_event':{'title':'B'}}",
                cup => (cup.has_upcoming_event, cup.upcoming_event is null), (true, true)),
            ("{'tiers':[{'rank_start':4,'rank_end':10},{'reward_amount':0}]}",
                cup => string.Join('|', cup.prize_tiers!.Select(tier => tier!.title + tier.amount_label)),
                "Ranks 4-10—|11th Place-"),
            ("{'terms':['Be fair',' ']}", cup => cup.rules!.Single()!.title, "Rule 1"),
            ("{'prize_pool':5000}", cup => cup.prize_tiers![0]!.amount_label + cup.rules![0]!.body, "D5,000Best score"),
        ];
        foreach (var (reply, read, expected) in cases)
            Assert.Equal(expected, read(LudoMivelLocalCupEventService.ParseEventResponse(reply.Replace('\'', '"'))));
    }

    /// <summary>
    /// Units are turned into cash by the reply's rate: 40 at 25 give D1,000. Without a rate each
    /// counts as ten, so 1,500 become D15,000. A pool named only in WC has no cash value and shows
    /// a dash.
    /// </summary>
    [Fact]
    public void Global_Combat_names_its_entry_in_coins_and_its_pool_in_cash()
    {
        (string Reply, string Entry, string Pool)[] cases =
        [
            ("{'entry_coins':150,'wpu_units':40,'wpu_rate':25}", "150 MVC", "D1,000"),
            ("{'player':{'free_entries_left':2},'local_prize_label':'300 WC'}", "2 Free", "—"),
            ("{'free_entries_left':2,'entry_label':'500 coins','local_wpu_amount':'GMD 1,250.50'}",
                "500 MVC", "D1,250.50"),
            ("{'fee_policy':'no_fee','local_prize_label':'D 2,000'}", "Free", "D 2,000"),
            ("{'entry_wyvorn_coins':10,'prize_currency':'wpu','top_prize':'1,500'}", "10 MVC", "D15,000"),
        ];
        foreach (var (reply, entry, pool) in cases)
            Assert.Equal((entry, pool), (Combat(reply).entry_label, Combat(reply).prize_pool_label));
    }

    /// <summary>
    /// The steps build on each other, because the saved entry and the block last from one parse to
    /// the next.
    /// </summary>
    [Fact]
    public void An_entry_that_only_the_backend_knows_can_be_played_unless_blocked_and_only_by_its_owner()
    {
        const string Held = "{'event':{'id':9,'status':'live'},'player':{'entry_id':55,'can_play':true}}";
        // Called for its effect alone: parsing the reply stores entry 55 under event 9.
        Combat(Held);
        Assert.True(new CombatEntries("9") is { HasPlayable: true, Saved: "55" });
        new CombatEntries("9").Blocked = "55";
        Assert.Equal("join_again", Combat(Held).primary_action);

        // Amie gets a fresh entry that is not blocked, so Binta's plain "join" can only mean that
        // entries are kept for each player.
        new CombatEntries("9").Remember("56");
        app.SignIn("Binta");
        Assert.Equal("join", Combat("{'event':{'id':9},'player':{'attempts_used':0}}").primary_action);
    }

    [Fact]
    public void Both_services_understand_the_operator()
    {
        app.Open(SceneNames.Home);
        var events = Find.First<LudoMivelLocalCupEventService>()!;
        var actions = Find.First<LudoMivelLocalCupActionService>()!;
        var cup = Await<LocalCupEventDto>(events.FetchActiveEvent);
        Assert.Equal(("live", "1 Free", "D 25", "D 2,100", 0, 3), (cup.status, cup.entry_label,
            cup.configured_entry_label, cup.prize_pool_label, cup.rank, cup.max_attempts));
        Assert.Equal("upcoming", cup.upcoming_event!.status);
        // Asked before joining, so the start has to be refused for want of an entry. The same call
        // succeeds once Join has supplied one.
        Assert.True(LudoMivelLocalCupActionService.IsNoUnusedEntryError(
            Await<LocalCupActionResultDto>(done => actions.StartRun(cup, done))));
        Assert.Equal("play", Await<LocalCupActionResultDto>(done => actions.Join(cup, true, done)).action);
        AssertNewest(Await<LocalCupActionResultDto>(done => actions.StartRun(cup, done)));

        var combat = Await<LocalCupEventDto>(events.Node.Add<LudoMivelGlobalCombatEventService>().FetchActiveEvent);
        Assert.Equal(("2 Free", "D 5,000", "#4-10", 2), (combat.entry_label, combat.prize_pool_label,
            combat.prize_tiers![^1]!.rank_label, combat.free_entries_remaining));
        var worldwide = events.Node.Add<LudoMivelGlobalCombatActionService>();
        // GetSession needs the entry's id, which is taken here from the raw text of the answer to
        // Join.
        var entry = LudoMivelGlobalCombatActionService.ExtractEntryId(
            Await<LocalCupActionResultDto>(done => worldwide.Join(combat, true, done)).raw_json);
        AssertNewest(Await<LocalCupActionResultDto>(done => worldwide.GetSession(combat, entry, done)));

        // Compares with the first run in the operator's list, so it holds only while the newest
        // run comes first.
        void AssertNewest(LocalCupActionResultDto started) =>
            Assert.Equal($"{app.Get<Operator.SoloRuns>().All()[0].Id}", started.run_id);
    }

    [Fact]
    public void The_centres_show_ranks_prizes_and_the_own_standing()
    {
        app.Open(SceneNames.Home);
        LudoMivelWebContestCenterLauncher.OpenLocalCup("leaderboard");
        Hand.WaitFor("D 1,000");
        Hand.Tap("Prize tiers");
        Hand.WaitFor("#4-10");
        Hand.Tap("Back to LudoMivel");
        Hand.Wait(1);
        LudoMivelTournamentWebLauncher.OpenGlobalCombat("my-rank");
        Hand.WaitFor("Unranked");
    }

    /// <summary>
    /// Null stands for "not answered yet", hence the class constraint. An ask that hands over null
    /// would be waited for as if it had never answered.
    /// </summary>
    static T Await<T>(Action<Action<T>> ask) where T : class
    {
        T? answer = null;
        ask(given => answer = given);
        Hand.WaitUntil(() => answer is not null);
        return answer!;
    }

    static LocalCupEventDto Combat(string reply) =>
        new Node("Combat").Add<LudoMivelGlobalCombatEventService>().ParseFlexible(reply.Replace('\'', '"'));
}
