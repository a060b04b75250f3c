/*
 * Plays the local cup and global combat screens inside a whole app, reached from the home scene by
 * the taps a player would make. Walk chooses the contest by setting kind, which Panel, Text and
 * the part names then read, so it has to run before them; Open is Walk followed by fetching a
 * StandInBinder for the panel. Through that binder a test feeds events with Show and Write, and
 * reads in Asked what the screen requested. Tests that call Walk alone work with the panel's own
 * binder and the operator's data instead.
 */
using System.Globalization;

namespace LudoMivel.Game.Tests.ContestsArea;

/// <summary>The screens of both contests over home, with a binder that the test feeds.</summary>
public sealed class CupScreenTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so neither the app nor its recorded requests carry
    /// over from one case to the next.
    /// </summary>
    readonly WholeApp app = new();
    CupKind kind = CupKind.LocalCup;

    Node Panel => Find.Any(kind.Panel)!;

    LudoMivelSceneNavigator Navigator => LudoMivelSceneNavigator.Active!;

    /// <summary>
    /// The query is lazy and runs again at each assertion, so it counts the hand-offs requested up
    /// to that moment.
    /// </summary>
    IEnumerable<string> HandOffs =>
        app.Transport.Requests.Select(request => request.Url).Where(url => url.Contains("create-web-handoff"));

    [Theory, InlineData(true), InlineData(false)]
    public void Back_closes_one_layer_a_press_and_the_screen_last(bool local)
    {
        Open(local).Show(Live());
        Reveal(kind["EventSeasonPill"]);
        Assert.True(Hand.Sees("Open while event is available"));
        Hand.Back();
        Assert.False(Hand.Sees("Open while event is available"));

        Reveal(kind["V5RulesButton"]);
        Hand.Wait(0.5);
        Reveal(kind["RuleQuitButton"]);
        // The layers run from the top down: the drawer that RuleQuitButton opened, the rules page
        // on which that button sits, then the panel. Each must be visible before its press and
        // gone after it, so a press that closed two layers would fail at the next one.
        foreach (var layer in (string[])[kind["RuleDrawerBody"], kind["RuleQuitButton"], kind.Panel])
        {
            Assert.True(Hand.Sees(layer), layer);
            Hand.Back();
            Hand.Wait(0.5);
            Assert.False(Hand.Sees(layer), layer);
        }
        Assert.True(Hand.Sees("DalasiCardButton"));
        Assert.Empty(app.Errors);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_preview_cannot_buy_the_live_event_and_gives_back_what_was_written_beneath_it(bool local)
    {
        var binder = Open(local);
        binder.Show(Live());
        Hand.Tap(kind["EventTabUpcoming"]);
        // These writes arrive while the preview covers the live event. They must not show yet, but
        // must be kept, since the return to the live tab expects 412.
        binder.Write("BestScoreText", "412");
        binder.Write("TimerText", "9s");
        // Affordability is worked out for the live event, so refreshing it here could switch the
        // preview's button on; the check below expects it to stay disabled.
        binder.RefreshPrimaryActionAffordability();
        Hand.Frame();

        Assert.Equal(("D75", "Opens Soon", "—"), (Text("EntryText"), Text("MainButtonText"), Text("BestScoreText")));
        // The next event starts 100 hours after Live was called. A moment later a little less
        // remains, 99:59 and some seconds, which the cup shows as 4d 3h (96 + 3 hours) and combat
        // shows in hours.
        Assert.StartsWith(local ? "4d 3h" : "99:59:", Text("TimerText"));
        Assert.False(kind.Find(Panel, "MainButton")!.Get<Button>()!.Interactable);

        Hand.Tap(kind["EventTabLive"]);
        Hand.Tap(kind["MainButton"]);
        Assert.Equal(("D50", "Join Now", "412"), (Text("EntryText"), Text("MainButtonText"), Text("BestScoreText")));
        Assert.StartsWith("Weekend", Text("TitleText"));
        // This overload counts the entries equal to "main", so other requests in the list would
        // not fail it. One entry shows that the tap on the live tab got through once.
        Assert.Single(binder.Asked, "main");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Reopening_keeps_the_place_and_refreshes_once_unless_it_is_left_at_once(bool local)
    {
        var binder = Open(local);
        binder.Show(Live());
        var list = Panel.Get<CupPanelController>()!.MainScroll!;
        list.VerticalPosition = 0.4f;
        Navigator.Close(kind.Route);
        Hand.Wait(0.5);
        Navigator.Open(kind.Route);
        // Closing straight after opening, with no wait between, must cancel the refresh that the
        // opening would have asked for; the empty list below proves it.
        Navigator.Close(kind.Route);
        Hand.Wait(0.5);
        Assert.Empty(binder.Asked);

        Navigator.Open(kind.Route);
        Hand.Wait(0.5);
        // The event is shown again before the position is checked, because new content could also
        // send the list back to its top.
        binder.Show(Live());
        Hand.Wait(0.5);
        Assert.Equal(["scene refresh"], binder.Asked);
        Assert.Equal(0.4f, list.VerticalPosition, 0.05f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_leaderboard_after_a_run_waits_for_the_event_and_a_row_opens_one_page(bool local)
    {
        var binder = Open(local);
        Reveal(kind["V5PrizeTiersButton"]);
        Hand.Wait(1);
        Assert.Single(HandOffs);

        // The panel is told to show the leaderboard as after a run, but no event has been shown to
        // it yet. The number of hand-offs must therefore stay at one.
        Panel.Get<CupPanelController>()!.OnSceneOpened(new LudoMivelLocalCupSceneState { LeaderboardVisible = true });
        Hand.Wait(1);
        Assert.Single(HandOffs);
        var played = Live();
        // With a played run in the event the waiting leaderboard can open, which makes the second
        // hand-off.
        played.runs_played_count = 1;
        binder.Show(played);
        Hand.Wait(1);
        Assert.Equal(2, HandOffs.Count());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void An_event_that_has_not_begun_can_be_joined_once_and_asks_again_when_it_is_due(bool local)
    {
        var binder = Open(local);
        var next = Live().upcoming_event!;
        // The upcoming event is shown here as the panel's main event, not as the preview behind a
        // tab, so its button can be used.
        binder.Show(next);
        Hand.Tap(local ? "Join Upcoming Cup" : "Join Upcoming Combat");
        next.user_joined = true;
        binder.Show(next);
        Assert.Equal("Joined", Text("MainButtonText"));
        Assert.False(kind.Find(Panel, "MainButton")!.Get<Button>()!.Interactable);

        // The start lies 100 hours ahead, so a shift of 101 puts it an hour in the past. Five
        // seconds of waiting must then bring one refresh and not a stream of them; "main" is the
        // earlier tap on the join button.
        App.Clock.WallShift = TimeSpan.FromHours(101);
        Hand.Wait(5);
        Assert.Equal("Starting", Text("TimerText"));
        Assert.Equal(["main", "refresh"], binder.Asked);
    }

    /// <summary>
    /// The second figure is the sum of joined and remaining places, 1200 + 800 = 2000. With -3
    /// joined and none left there is no total to show, and the negative count appears as 0. The
    /// French case expects the no-break space U+00A0 between the digits.
    /// </summary>
    [Theory]
    [InlineData("en-GB", 1200, 800, "1,200 / 2,000"), InlineData("fr-FR", 1200, 800, "1\u00A0200 / 2\u00A0000")]
    [InlineData("en-GB", -3, 0, "0 competing")]
    public void The_places_are_counted_in_the_figures_of_the_device(string device, int joined, int left, string shown)
    {
        var (binder, contest, before) = (Open(local: false), Live(), CultureInfo.CurrentCulture);
        (contest.joined_count, contest.remaining_count) = (joined, left);
        CultureInfo.CurrentCulture = new(device);
        binder.Show(contest);
        // The culture is put back before the assertion, which throws on a mismatch and would
        // otherwise leave the thread with the foreign one.
        CultureInfo.CurrentCulture = before;
        Assert.Equal(shown, Text("CapacityText"));
    }

    [Fact]
    public void A_long_name_of_a_combat_stays_on_one_line_and_moves_nothing_below_it()
    {
        var (binder, contest) = (Open(local: false), Live());
        binder.Show(contest);
        // The height is taken with the short name as the yardstick. A title that wrapped to a
        // second line would make the box taller and push down what follows.
        var height = kind.Find(Panel, "ModeHero")!.Box.Height;
        contest.title = "Weekend Worldwide Combat";
        binder.Show(contest);
        Assert.Equal(height, kind.Find(Panel, "ModeHero")!.Box.Height);
    }

    [Fact]
    public void Combat_hides_its_older_strips_at_every_opening()
    {
        Open(local: false);
        var strip = Panel.Item("CombatBalanceStrip");
        // Open has already opened the panel once, so this call stands for a later opening, at
        // which the strip must be inactive as well.
        Panel.Get<CupPanelController>()!.OnSceneOpened(new LudoMivelGlobalCombatSceneState());
        Assert.False(strip.Active);
    }

    [Fact]
    public void The_progress_box_opens_on_a_tap_and_counts_the_attempts()
    {
        var contest = Live();
        (contest.max_attempts, contest.attempts_used, contest.has_player_state) = (3, 2, true);
        var binder = Open(local: true);
        // The attempts are given both in the session data and in the event, with the same figures,
        // 2 of 3. The pips counted at the end follow the maximum, not the number used.
        LocalCupSessionData.SaveAttemptState(new(Used: 2, Max: 3));
        binder.Show(contest);
        Reveal("CupProgressToggle");
        Hand.Wait(0.5);
        Assert.True(Hand.Sees("Attempts used — 2 of 3"));
        Assert.Equal(3, Panel.FindBelow("CupProgressPips")!.ChildCount);
    }

    [Fact]
    public void The_start_overlay_hands_over_once_and_not_after_Back()
    {
        Open(local: false);
        var (panel, started) = (Panel.Get<CupPanelController>()!, 0);
        // The callback is due when the countdown has run out. Back comes after one second, and the
        // seven that follow leave time for a countdown that was not really cancelled to betray
        // itself.
        panel.ShowStartFlow(() => started++);
        Hand.Wait(1);
        Hand.Back();
        Hand.Wait(7);
        Assert.True(started == 0 && Hand.Sees("CombatMainButton"));

        // The second flow is disturbed twice, by the replay button and by a direct restart. The
        // count must still end at one, since a second call would start the match again.
        panel.ShowStartFlow(() => started++);
        Hand.Wait(3.5);
        Hand.Tap("CombatCountdownReplayButton");
        Hand.Wait(4);
        panel.RestartCountdown();
        Hand.Wait(4);
        Assert.Equal(1, started);
    }

    [Fact]
    public void A_second_start_is_refused_until_the_player_backs_out_of_the_first()
    {
        var binder = Open(local: true);
        var (panel, started) = (Panel.Get<CupPanelController>()!, new List<int>());
        panel.ShowStartFlow(() => started.Add(1));
        // The first overlay is still up, so this call must be dropped together with its callback.
        // The numbers in the list tell which callback ran: 1 is cancelled by Back, 2 was refused,
        // and 3 alone remains.
        panel.ShowStartFlow(() => started.Add(2));
        Hand.Wait(0.5);
        Hand.Back();
        Hand.Wait(10);
        Assert.True(Hand.Sees("CupMainButton"));
        // Backing out of the start also makes the panel ask its binder for one refresh.
        Assert.Equal(["refresh"], binder.Asked);

        panel.ShowStartFlow(() => started.Add(3));
        Hand.Wait(10);
        Assert.Equal([3], started);
    }

    [Fact]
    public void Combat_rules_lead_to_the_tiers_and_Back_returns_through_both()
    {
        var binder = Open(local: false);
        Reveal("CombatV5RulesButton");
        Hand.Wait(0.5);
        Reveal("CombatRulesPrizeTiersButton");
        Hand.Wait(0.5);
        Assert.Contains("info", binder.Asked);
        Hand.Tap("CombatPrizeTiersPanelBackButton");
        Hand.Wait(0.5);
        Hand.Tap("CombatRulesPanelBackButton");
        Hand.Wait(0.5);
        Hand.Tap("GlobalCombatPanelBackButton");
        Hand.Wait(0.5);
        // Opening the other contest from the home sheet shows that the closed combat pages left
        // nothing behind that covers it.
        Hand.Tap("DalasiCardButton");
        Hand.WaitFor("CupMainButton");
    }

    [Fact]
    public void The_operators_cup_is_back_and_joinable_after_a_look_at_the_next_one()
    {
        Walk(local: true);
        var binder = Panel.Get<LudoMivelAAARideroVarPanelBackendBinder>()!;
        // The texts are kept as the operator's live event set them, to be compared after the
        // preview has written its own into the same labels.
        var before = (Text("MainButtonText"), Text("PlayerStatusSubText"), Text("JoinedText"));
        Hand.Tap("CupEventTabUpcoming");
        Hand.Wait(2);
        // The wait lets the preview load its own leaderboard, so the way back has to undo a
        // finished switch and not one still under way.
        Assert.Equal(binder.UpcomingEvent!.event_id, binder.LeaderboardEventId);
        Hand.Tap("CupEventTabLive");
        Assert.Equal(before, (Text("MainButtonText"), Text("PlayerStatusSubText"), Text("JoinedText")));

        Hand.Tap("CupMainButton");
        Hand.WaitFor("Play");
        Assert.Single(app.Transport.Requests, request => request.Url.Contains("join.php"));
    }

    /// <summary>
    /// The account has no runs yet, so the usual leaderboard button is hidden and the one belonging
    /// to the event must serve instead.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_newcomer_finds_the_leaderboard_what_counts_and_the_own_runs(bool local)
    {
        Walk(local);
        Assert.False(Hand.Sees(kind["V5LeaderboardButton"]));
        Reveal(kind["V5EventLeaderboardButton"]);
        Hand.Wait(1);
        Assert.Single(HandOffs);
        Hand.Back();
        Hand.Wait(0.5);
        if (local)
        {
            Reveal("CupV5RulesButton");
            Hand.Wait(0.5);
            Assert.Equal("Best score", Text("InfoCountingRuleText"));
            Hand.Back();
            Hand.Wait(0.5);
        }
        Reveal(kind["V5RunsButton"]);
        Hand.WaitFor("HistoryCenterPanel");
    }

    public void Dispose() => app.Dispose();

    /// <summary>Scrolls clear of the header and the dock, and taps.</summary>
    internal static void Reveal(string name)
    {
        // The named node must be active and lie inside a ScrollView, or the lookups yield null and
        // the call fails here.
        var button = Find.Active(name)!;
        button.GetAbove<ScrollView>()!.Reveal(button.Box, margin: 400);
        Hand.Wait(0.1);
        Hand.Tap(button);
    }

    /// <summary>
    /// Each call builds a new object, so a test may change its event freely. The upcoming start is
    /// counted from the app's clock in UTC and written without zone or fraction.
    /// </summary>
    static LocalCupEventDto Live() => new()
    {
        event_id = "7",
        title = "Weekend Cup",
        status = "live",
        entry_label = "D50",
        upcoming_event = new()
        {
            event_id = "8",
            title = "Monday Cup",
            status = "upcoming",
            entry_label = "D75",
            starts_at = $"{App.Clock.UtcNow.AddHours(100):s}",
        },
    };

    string Text(string part) => kind.Find(Panel, part)!.Get<Label>()!.Text;

    StandInBinder Open(bool local)
    {
        Walk(local);
        return StandInBinder.In(kind);
    }

    /// <summary>
    /// The contest has to be set first, because the wait for the main button at the end already
    /// looks up its name through kind.
    /// </summary>
    void Walk(bool local)
    {
        kind = local ? CupKind.LocalCup : CupKind.GlobalCombat;
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.WaitFor("MoreGamesButton");
        Hand.Tap("MoreGamesButton");
        Hand.Wait(0.5);
        Hand.Tap(local ? "DalasiCardButton" : "GlobalCombatCardButton");
        Hand.WaitFor(kind["MainButton"]);
        Hand.Wait(0.5);
    }
}
