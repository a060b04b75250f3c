/*
 * Checks the frame around the board: title, cards, clock, popups, switches and the Back key. Store
 * puts a match into the session, Open shows its scene, Connect and SitDown bring it to the
 * countdown, and Start gives a running match. Tests stop at the stage they need and read the
 * labels as text, where Cards joins the three cards with " | ". Stored data decides whether the
 * shell shows a match with a clock or a run with turns.
 */
using static LudoMivel.Game.Tests.HudOnScreen;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ShellTests : IDisposable
{
    readonly HudOnScreen screen = new();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Nothing_is_left_empty_and_no_name_is_missed()
    {
        var scene = screen.Start().Match.Node.Scene!;
        Assert.Empty(scene.EmptyReferences);
        Assert.Empty(scene.MissedNames);
        Assert.DoesNotContain(screen.Phone.Log.Lines, line => line.Level == LogLevel.Error);
        Hand.Tap("RulesButton");
        Hand.WaitFor("Duel - Rules");
        Hand.Tap("Prize Tiers");
        Hand.WaitFor("Winner takes the Duel prize pool.");
        // The rules must come filled, without a loading text left standing.
        Assert.False(Hand.Sees("Loading from backend..."));
        Hand.Back();
        Assert.False(Hand.Sees("InfoOverlaySheet"));
    }

    [Fact]
    public void The_clock_waits_counts_down_and_then_runs()
    {
        screen.Store().Open();
        Assert.Equal("Duel · D 50 Entry", Text("ModeTitle"));
        Assert.Equal("PRIZE POOL D 90 | MATCH TIME 05:00 | ROOM ID #K7Q2", Cards);

        screen.Connect();
        List<string> seen = [];
        // Notes the middle card together with the clock, since both must change in the same step.
        void Note() => seen.Add($"{Cards.Split(" | ")[1]}, {Text("MatchClock")}");
        Note();
        screen.SitDown();
        Hand.WaitUntil(() =>
        {
            Note();
            return Text("MatchClock") == "04:59";
        });
        // Repeats are dropped, so the list shows the order of states whatever the number of polls.
        // "START 0" is filtered out, so the test passes whether or not a poll catches it.
        Assert.Equal(["MATCH TIME WAITING, WAITING", "STARTING IN 3, START 3", "STARTING IN 2, START 2",
            "STARTING IN 1, START 1", "MATCH TIME 05:00, 05:00", "MATCH TIME 04:59, 04:59"],
            seen.Distinct().Where(text => !text.EndsWith("START 0")));
    }

    [Fact]
    public void The_clock_shows_that_it_stands_while_somebody_ponders()
    {
        screen.Start();
        Hand.WaitUntil(() => screen.Match.IsMatchClockStanding);
        // The card changes its label only after the clock has stood for a while: at 0.8 s it still
        // reads MATCH TIME, at 1.3 s TIME PAUSED. Short stops thus don't make it flicker.
        Hand.Wait(0.8);
        Assert.Equal("PRIZE POOL D 90 | MATCH TIME 04:56 | ROOM ID #K7Q2", Cards);
        Hand.Wait(0.5);
        Assert.Equal("PRIZE POOL D 90 | TIME PAUSED 04:56 | ROOM ID #K7Q2", Cards);
        Assert.Equal("04:56", Text("MatchClock"));
        // A roll and a move by seat 1 end the pondering, and the old label must be back within 0.3
        // s.
        screen.Match.RPC_RequestRollForSeat(1);
        screen.Match.RPC_RequestMoveToken(1, 0);
        Hand.Wait(0.3);
        Assert.StartsWith("PRIZE POOL D 90 | MATCH TIME 04:56", Cards);
    }

    [Theory]
    [InlineData("arena", "0", "0", "", "Arena · Match", "PRIZE POOL — | MATCH TIME 05:00 | ROOM ID #Ref-77")]
    [InlineData("duel", "1250.50", "2000", " <b>7 ", "Duel · D 1,250.50 Entry",
        "PRIZE POOL D 2,000 | MATCH TIME 05:00 | ROOM ID #<b>7")]
    [InlineData("practice_duel", "0", "0", "A", "Practice Duel · Match",
        "PRIZE POOL D12.5 | MATCH TIME 05:00 | ROOM ID #A")]
    public void The_head_tells_the_stored_match(string mode, string fee, string pool, string code, string title,
        string cards)
    {
        // Set in each case, but only the practice duel may show it; the other two take their pool
        // from the stored reply.
        App.Settings.SetFloat("LUDOMIVEL_PRACTICE_DISPLAY_PRIZE_POOL", 12.5f);
        screen.Store(mode == "arena" ? 4 : 2, reply =>
            (reply.mode, reply.entry_fee_amount, reply.prize_pool_amount, reply.match_code) = (mode, fee, pool, code));
        screen.Open();
        Assert.Equal((title, cards), (Text("ModeTitle"), Cards));
        // The code comes from outside the scene and may hold "<b>"; with markup off it is shown
        // letter by letter.
        Assert.False(Find.Any("RoomIdCard")!.Child("Value")!.Get<Label>()!.Markup);
    }

    [Fact]
    public void What_is_left_of_an_old_run_does_not_make_a_duel_a_run()
    {
        // A cup run stored earlier stays behind in the session; the duel stored after it must win.
        StoreLocalCup();
        screen.Store().Open();
        Assert.Equal("PRIZE POOL D 90 | MATCH TIME 05:00 | ROOM ID #K7Q2", Cards);
    }

    [Theory]
    [InlineData(true, "Mivel Cup · Match", "PRIZE POOL D 5,000 | TURNS LEFT 30/30 | BEST SCORE 120", "29/30")]
    [InlineData(false, "Global Combat · Match", "PRIZE POOL $1,250 | TURNS LEFT 40/40 | BEST SCORE 0", "39/40")]
    public void A_run_counts_its_turns_and_has_no_countdown(bool isCup, string title, string cards, string later)
    {
        if (isCup) StoreLocalCup();
        else StoreGlobalCombat();
        screen.Open(launches: true);
        Assert.Equal((title, cards), (Text("ModeTitle"), Cards));
        // The condition asserts at each poll, so a waiting sign that shows even briefly before the
        // first turn is used up fails the test.
        Hand.WaitUntil(() =>
        {
            Assert.False(Hand.Sees("SyncOverlay") || Hand.Sees("WAITING"));
            return Hand.Sees(later);
        }, seconds: 15);
        // The clock shows only the turns left: "29/30" gives "TURNS 29".
        Assert.True(Hand.Sees("TURNS " + later.Split('/')[0]));
    }

    [Fact]
    public void Others_can_write_the_head()
    {
        screen.Store().Open();
        var shell = Find.First<LudoMivelGameplayCleanUIShell>()!;
        shell.SetModeTitle("Final");
        // A blank pool becomes a dash, a code that has its "#" gets no second one, and 6000 s read
        // 100:00, as minutes don't roll over into hours.
        shell.SetPrizePool(" ");
        shell.SetRoomId("#9");
        shell.SetMatchTime(6000);
        shell.SetNetworkStatus(" Slow ", Color.Black);
        Assert.Equal("PRIZE POOL — | MATCH TIME 100:00 | ROOM ID #9", Cards);
        Assert.Equal(("Final", "Slow", Color.Black), (Text("ModeTitle"), Text("NetworkChip"), shell.Network.Dot.Color));
        shell.SetMatchTime(-5);
        Assert.Equal("00:00", Text("MatchClock"));

        StoreGlobalCombat();
        // From here the session holds a run, so a time that is set no longer reaches the clock,
        // which shows turns.
        shell.RefreshFromSessionData();
        shell.SetMatchTime(7);
        Assert.Equal("TURNS 40", Text("MatchClock"));
    }

    [Fact]
    public void Nothing_lies_under_a_notch()
    {
        screen.Start();
        var safe = App.Screen.SafeArea = new(new(0, 80), App.Screen.Size - new Vector2(0, 210));
        Hand.Wait(0.1);
        // The backdrop still covers the whole canvas, including the strips outside the safe area,
        // while the four parts below must keep within them.
        Assert.Equal(Find.Any("GameplayCleanCanvas")!.Box.Size, Find.Any("GameplayShellModalBackdrop")!.Box.Size);
        foreach (var name in (string[])["Header", "Footer", "BoardScaler", "Status"])
        {
            var box = Find.Any(name)!.Box;
            Assert.InRange(box.ToScreen(box.Rect.Min).Y, safe.Min.Y, safe.Max.Y);
            Assert.InRange(box.ToScreen(box.Rect.Max).Y, safe.Min.Y, safe.Max.Y);
        }
    }

    [Fact]
    public void Binding_again_doubles_nothing()
    {
        screen.Store().Open();
        var shell = Find.First<LudoMivelGameplayCleanUIShell>()!;
        // The shell has bound itself already. If this added a second listener, one tap would
        // switch twice and vibration would still be on.
        shell.BindUi();
        shell.OpenSettingsPopup();
        Hand.Tap("VibrationToggle");
        var engine = shell.Get<LudoWyvornGameplaySettingsMenu>()!;
        Assert.False(engine.IsVibrationOn());
        engine.ToggleMusic();
        Assert.Equal((false, true), (engine.IsMusicOn(), engine.IsSoundOn()));
    }

    [Theory]
    [InlineData("SoundToggle", "Sound", "settings_sound_on")]
    [InlineData("VibrationToggle", "Vibration", "settings_vibration_on")]
    [InlineData("Last3sBeepToggle", "settings_last3s_beep_on", "settings_last3s_beep_on")]
    public void A_switch_is_stored_for_the_match_and_the_settings_centre(string name, string key, string centerKey)
    {
        screen.Store().Open();
        Hand.Tap("SettingsButton");
        // The ear is created before the first tap, so that it hears the clicks that Flip collects.
        var (ear, vibration) = (new Ear(), (VibrationStandIn)App.Device.Vibration);
        (int, int, bool, int) Flip()
        {
            Hand.Tap(name);
            Assert.Contains(centerKey, screen.Phone.PlainFile);
            var isRight = Find.Any(name)!.FindBelow("Knob")!.Box.AnchorMin.X > 0.5f;
            return (App.Settings.GetInt(key, -1), App.Settings.GetInt(centerKey, -1), isRight, ear.Heard().Length);
        }

        // Switching off gives one click, except for the sound switch, which silences its own.
        Assert.Equal((0, 0, false, key == "Sound" ? 0 : 1), Flip());
        Assert.Equal(0, vibration.Count);
        Assert.Equal((1, 1, true, 1), Flip());
        // Only vibration answers with a buzz, and only when it is switched on.
        Assert.Equal(key == "Vibration" ? 1 : 0, vibration.Count);
    }

    /// <summary>
    /// Back takes one layer at a time: an open popup closes first, the next Back asks about
    /// quitting, and one more withdraws the question.
    /// </summary>
    [Fact]
    public void Back_closes_a_popup_before_it_asks_and_leaves_a_result_alone()
    {
        screen.Start();
        static (bool, bool) Open() => (Hand.Sees("GameplaySettingsPopup"), Hand.Sees("QuitConfirmPopup"));
        Hand.Tap("SettingsButton");
        Assert.Equal((true, false), Open());
        Hand.Back();
        Assert.Equal((false, false), Open());
        Hand.Back();
        Assert.Equal((false, true), Open());
        Hand.Back();
        Assert.Equal((false, false), Open());

        Hand.Tap("SettingsButton");
        Hand.Tap("QuitButton");
        Assert.Equal((false, true), Open());
        Hand.TapAt(new(5, 5));
        Assert.Equal((false, false), Open());

        // Tried again until the panel can be shown, since TryShow may refuse at first.
        Hand.WaitUntil(() => LudoMivelAAAResultPanelPresenter.TryShow(new(), 77, onHome: () => { }));
        Hand.Back();
        // Looks at the node itself, so a question opened underneath the result would be noticed
        // too.
        Assert.False(Find.Any("QuitConfirmPopup")!.Active);
    }
}
