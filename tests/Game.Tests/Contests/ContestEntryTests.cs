/*
 * Enters the local cup and the global combat by taps, with the whole app on one side and the real
 * operator on the other. SignIn chooses the contest and must come first, as the terms, the event,
 * the panel and the paths are all read through that choice. UseAttempts prepares the past directly
 * at the operator, Open then starts the app and enters the sheet, and Hand taps and waits. Results
 * are read both from the labels on the sheet and from the operator's wallets and runs, so that the
 * two must agree.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.ContestsArea;

/// <summary>Both contests entered by taps from home, against the real operator.</summary>
public sealed class ContestEntryTests : IDisposable
{
    readonly WholeApp app = new();
    /// <summary>
    /// Set by SignIn. The members below read it anew at each use, so changing it in the middle of a
    /// test turns them all to the other contest.
    /// </summary>
    CupKind kind = CupKind.LocalCup;

    Operator.Contest Terms => Operator.Contest.Named(kind.Key);
    ContestEvent Live => app.Get<ContestCalendar>().Current(Terms, app.Player);
    /// <summary>
    /// Cash and coins in one sum, so that the same check serves the cup, which is paid in cash, and
    /// the combat, which is paid in coins.
    /// </summary>
    decimal Funds => app.Get<Wallets>().Cash(app.Player) + app.Get<Wallets>().Coins(app.Player);
    /// <summary>
    /// Looked up at each use, because opening home again builds a new panel; a binder kept from
    /// before would belong to the old scene.
    /// </summary>
    ContestBinder Binder => Find.Any(kind.Panel)!.Get<ContestBinder>()!;
    /// <summary>
    /// Written the way they appear in app.Http.Sent, where the tests count them.
    /// </summary>
    string JoinPath => Terms.IsLocal ? "local-cup/join.php" : "global-combat/join-event.php";
    string EventPath => $"{(Terms.IsLocal ? "local-cup" : "global-combat")}/get-active-event.php";
    (string Text, bool IsOpen) MainButton => (Text("MainButtonText"), Part<Button>("MainButton").Interactable);

    [Theory, InlineData(true, "Join Free", 1000), InlineData(false, "Join Now", 2500)]
    public void A_player_joins_plays_sees_the_rank_and_after_the_end_the_prize(bool local, string join, int prize)
    {
        SignIn(local);
        Open();
        // Kept from before the end, because Live always asks for the event that is current now.
        var round = Live;
        Assert.Equal((join, true), MainButton);
        Hand.Tap(kind["MainButton"]);
        // The first tap only joins. The run starts with a second tap, once the button says Play.
        Hand.WaitUntil(() => MainButton == ("Play", true));
        Hand.Tap(kind["MainButton"]);
        // The combat opens its board without showing the match panel on the way; the cup has a
        // sheet in between, which PlayToResult deals with.
        if (!local) GoStraightTo(() => app.Scene == SceneNames.Gameplay, "MatchFlowPanel");
        // Whatever the dice give her, the house falls short of it.
        app.Get<Database>().Run($"UPDATE contest_house_score SET score=1");
        RunLobby.PlayToResult(app);
        Assert.Equal(local ? 1 : 0, App.Settings.GetInt("LUDOMIVEL_CUP_PLAYER_BADGE"));

        Hand.Tap("View Leaderboard");
        GoStraightTo(() => Hand.Sees("1. Amie"), "ReferenceMivelCup", kind["MainButton"], "Rules");
        Hand.Wait(1);
        Hand.Back();
        Hand.Wait(1);
        Assert.Equal(("#1", $"{app.Get<SoloRuns>().All()[0].Score}"), (Text("RankText"), Text("BestScoreText")));
        Assert.StartsWith("Play Again", MainButton.Text);
        Hand.Tap(kind["MainButton"]);
        RunLobby.PlayToResult(app);
        Assert.Equal(2, app.Get<SoloRuns>().All().Count(run => run.State == RunState.Submitted));
        // The second run costs the cup player D 25 and the combat player nothing, as a free
        // attempt is left there. So 1000 - 25 + 1000 = 1975 is due in the cup, and 1000 + 2500 =
        // 3500 in the combat.
        var due = 1000 - (local ? 25 : 0) + prize;

        app.Get<ContestCalendar>().End(round);
        // Prizes are paid only after the validation time, so the clock is moved well beyond it.
        app.Skip(Timetable.Validation * 2);
        Hand.WaitUntil(() => Funds == due);
        app.Open(SceneNames.Home);
        Hand.Wait(4);
        Hand.WaitFor("Meet your champion.");
        Hand.Back();
        Hand.Wait(1);
        Hand.WaitFor(FormattableString.Invariant($"D {due:N2}"));
        Assert.Empty(app.Errors);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_double_tap_joins_starts_no_run_and_looks_once_at_the_event(bool local)
    {
        SignIn(local);
        Open();
        // Four taps within about 0.2 seconds. The later ones must neither join again nor count as
        // a tap on Play.
        for (var tap = 0; tap < 4; tap++)
        {
            Hand.Tap(kind["MainButton"]);
            Hand.Wait(0.05);
        }
        Hand.WaitUntil(() => MainButton == ("Play", true));
        Hand.Wait(1);
        Assert.Equal(SceneNames.Home, app.Scene);
        Assert.Empty(app.Get<SoloRuns>().All());
        // Skips all that was sent before the join, then allows one look at the event after it.
        Assert.Single(app.Http.Sent.SkipWhile(path => path != JoinPath), path => path == EventPath);
    }

    [Theory, InlineData(true, "Play Again · D 25", 25), InlineData(false, "Play Again", 100)]
    public void After_the_free_ones_an_entry_is_paid_once_though_its_reply_is_lost(bool local, string label, int fee)
    {
        // 150 coins pay for one combat entry of 100 and leave 50.
        SignIn(local, coins: 150);
        UseAttempts(Terms.FreeAttempts);
        Open();
        var before = Funds;
        Assert.Equal((label, true), MainButton);

        // The operator carries the join out, but its reply never arrives, so the app can't know
        // that it has paid.
        app.Http.FaultOf = path => path == JoinPath ? HttpFault.LostReply : HttpFault.None;
        Hand.Tap(kind["MainButton"]);
        // The fall in funds shows that the operator has booked the entry. Only then does the wait
        // for the button begin, which is long because the lost reply has to be timed out.
        Hand.WaitUntil(() => Funds < before, 20);
        Hand.WaitUntil(() => MainButton.IsOpen, 80);
        app.Http.FaultOf = _ => HttpFault.None;
        Hand.Wait(1);
        Hand.Tap(kind["MainButton"]);
        app.WaitForScene(SceneNames.Gameplay, 20);

        // One fee in all: the taps and repeats after the lost reply must find the entry already
        // paid instead of buying another.
        Assert.Equal(before - fee, Funds);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Leaving_the_sheet_while_paying_keeps_the_entry_for_the_next_tap(bool local)
    {
        SignIn(local, coins: 150);
        UseAttempts(Terms.FreeAttempts);
        Open();
        // Worked out before the tap, since both later checks need the funds after exactly one fee.
        var left = Funds - Terms.Fee(app.Player);
        // The first reply is lost, so that the paying lasts until the request is repeated.
        app.Http.FaultOf = path =>
            path == JoinPath && app.Http.Sent.Count(sent => sent == path) < 2 ? HttpFault.LostReply : HttpFault.None;
        Hand.Tap(kind["MainButton"]);
        // Leaves only once the operator has the money, while the app is still waiting for a reply.
        Hand.WaitUntil(() => Funds == left, 20);
        LeaveTheSheetAndPlayLater();
        Assert.Equal(left, Funds);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Leaving_the_sheet_while_the_run_is_made_opens_no_board(bool local)
    {
        // The combat has no start of its own under that name; there it is get-session that makes
        // the run.
        var start = local ? "local-cup/start-run.php" : "global-combat/get-session.php";
        SignIn(local);
        Open();
        Hand.Tap(kind["MainButton"]);
        Hand.WaitUntil(() => MainButton == ("Play", true));
        // Loses replies while fewer than two such requests have been sent, so the first is lost
        // and its repetition gets through.
        app.Http.FaultOf = path =>
            path == start && app.Http.Sent.Count(sent => sent == path) < 2 ? HttpFault.LostReply : HttpFault.None;
        Hand.Tap(kind["MainButton"]);
        Hand.WaitUntil(() => app.Http.Sent.Contains(start), 20);
        LeaveTheSheetAndPlayLater();
        // The run made by the unanswered request is the one played later, so there is still a
        // single one.
        Assert.Single(app.Get<SoloRuns>().All());
    }

    /// <summary>Whatever shows on the way, if only for a frame, is a flash.</summary>
    static void GoStraightTo(Func<bool> isThere, params string[] past) => Hand.WaitUntil(() =>
    {
        // Stands inside the condition, so it is checked at every look of the wait and before the
        // goal, and not only at the end.
        Assert.DoesNotContain(past, Hand.SeesUncovered);
        return isThere();
    });

    void LeaveTheSheetAndPlayLater()
    {
        Hand.Wait(0.5);
        Hand.Tap("Cancel");
        // Once the request has come to its end, the button must offer the entry again instead of
        // opening the board by itself. The player left the sheet, so the scene must still be home
        // a second later.
        Hand.WaitUntil(() => MainButton == ("Play", true), 60);
        Hand.Wait(1);
        Assert.Equal(SceneNames.Home, app.Scene);

        Hand.Tap(kind["MainButton"]);
        app.WaitForScene(SceneNames.Gameplay, 20);
    }

    [Fact]
    public void A_run_that_comes_after_its_sheet_has_timed_out_still_opens_the_board()
    {
        SignIn(local: true);
        Open();
        Hand.Tap(kind["MainButton"]);
        Hand.WaitUntil(() => MainButton == ("Play", true));
        // With a minute for each request the sheet's own patience ends first, and the request is
        // still open when the message appears.
        LudoMivelBackendConfig.Load().timeoutSeconds = 60;
        app.Http.FaultOf = path => path == "local-cup/start-run.php" ? HttpFault.Silence : HttpFault.None;
        Hand.Tap(kind["MainButton"]);
        Hand.WaitFor("Local Cup is taking too long to start. Please try again.", 60);
        app.Http.FaultOf = _ => HttpFault.None;
        // No further tap: the player did not cancel, so the run that arrives late still opens the
        // board.
        app.WaitForScene(SceneNames.Gameplay, 60);
    }

    [Theory, InlineData(true, "Join Free"), InlineData(false, "Join Now")]
    public void The_next_event_can_be_looked_at_but_not_joined(bool local, string join)
    {
        SignIn(local);
        Open();
        var live = Text("ScheduleText");
        Hand.Tap(kind["EventTabUpcoming"]);
        // Checks the funds again on purpose: being able to pay must not open the button of an
        // event that has not begun.
        Binder.RefreshPrimaryActionAffordability();
        Hand.Wait(1.5);
        Assert.Equal(("Opens Soon", false), MainButton);

        Hand.Tap(kind["EventTabLive"]);
        Hand.Wait(1);
        Assert.Equal(((join, true), live), (MainButton, Text("ScheduleText")));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_rivals_photo_comes_to_the_row_that_shows_the_rival(bool local)
    {
        SignIn(local);
        UseAttempts(1);
        // The first place that is not the player's own, so that the photo has to find its way to
        // another row.
        var place = app.Get<Standings>().Of(Live).First(place => place.PlayerId != app.Player.Id);
        var rival = app.Get<Players>().WithId(place.PlayerId);
        using var picture = new SkiaSharp.SKBitmap(64, 64);
        picture.Erase(SkiaSharp.SKColors.Red);
        app.Backend.Host.Backend.Give(rival, picture.Encode(SkiaSharp.SKEncodedImageFormat.Png, 90).ToArray());
        Open();
        Binder.LoadLeaderboard();
        Hand.Wait(1);

        // A row counts if one of its pictures shows a texture of the name given to downloaded
        // photos. Just one row may have it, and the name beside it must be the rival's.
        var rows = kind.Find(Binder.Node, "LeaderboardList")!.Children.Where(row => row.AllBelow<Picture>(true)
            .Exists(face => face.Sprite?.Texture is { Name: "LudoMivelPlayerAvatarTexture" }));
        Assert.Equal(rival.Name, Assert.Single(rows).FindBelow("Name")!.Get<Label>()!.Text);
    }

    [Fact]
    public void The_cups_sheet_tells_the_terms_of_the_run()
    {
        SignIn(local: true);
        // With one attempt used the next entry is paid, which is why the sheet names D 25.
        UseAttempts(1);
        Open();
        Hand.Tap("CupMainButton");
        Hand.Wait(0.5);
        var view = Find.First<MatchflowReferenceView>()!;
        Assert.Equal(("Ridero Var", "D 25", "D 2,100", "30 turns"),
            (view.Title.Text, view.EntryDetails.Text, view.Prototype.Prize.Text, view.Prototype.DurationText.Text));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_run_that_is_quit_keeps_its_score_and_the_next_costs_an_entry(bool local)
    {
        SignIn(local);
        Open();
        RunLobby.Play(app, kind.Key);
        var runs = app.Get<SoloRuns>();
        // Waits for the first saved checkpoint. From then on the run counts, so quitting forfeits
        // it and uses up the entry.
        RunLobby.PlayUntil(app, () => runs.All()[0].Checkpoint != "");
        Assert.Same(PlayerDataManager.Instance!.PlayerAvatar, LudoMatchState.Instance!.GetSeatAvatarSprite(1));
        QuitAndEnter();

        Assert.Equal((RunState.Forfeited, $"{runs.All()[0].Score}"), (runs.All()[0].State, Text("BestScoreText")));
        Assert.StartsWith("Play Again", MainButton.Text);
        RunLobby.Play(app, kind.Key);
        // The second run costs D 25 in the cup, so 975 are left; the combat still has a free
        // attempt and stays at 1000.
        Assert.Equal((2, local ? 975 : 1000), (runs.All().Count, Funds));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_run_that_is_quit_before_its_first_turn_keeps_its_entry(bool local)
    {
        SignIn(local);
        Open();
        RunLobby.Play(app, kind.Key);
        // The match has started but no turn has been played, which is the state in which quitting
        // must not cost the entry.
        Hand.WaitUntil(() => LudoMatchState.Instance is { CanReadNetworkedState: true, MatchStarted: 1 });
        QuitAndEnter();

        Assert.Equal(("Play", true), MainButton);
        RunLobby.Play(app, kind.Key);
        // Still one run and still active: the second entry goes back into it instead of making
        // another.
        Assert.Equal(RunState.Active, Assert.Single(app.Get<SoloRuns>().All()).State);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Used_up_attempts_close_the_button(bool local)
    {
        // Plenty of coins, so that only the limit of attempts can be what closes the button.
        SignIn(local, coins: 1000);
        UseAttempts(Terms.MostAttempts);
        Open();
        Assert.Equal(("Entry Limit Reached", false), MainButton);
        Assert.StartsWith("0", Text("AttemptsRemainingText"));
    }

    [Fact]
    public void Short_cash_closes_the_button_until_money_arrives()
    {
        SignIn(local: true);
        UseAttempts(1);
        // Takes 976 of the 1000 away and leaves 24, one short of the D 25 an entry costs. The gift
        // of 1 below reaches the price exactly, which has to be enough.
        app.Get<Ledger>().Book(new("test", "spent", "Spent"),
            [.. app.Get<Wallets>().Paying(app.Player, 976), new(Account.House("GMD"), 976)]);
        Open();
        Assert.Equal(("Insufficient Balance", false), MainButton);

        app.Get<Wallets>().Give(new("gift", "one", "Gift"), app.Player, 1);
        // The gift is booked at the operator only, so the app has to be told that money has moved
        // before it looks again.
        PlayerMoney.Moved();
        Hand.WaitUntil(() => MainButton.IsOpen);
    }

    [Theory, InlineData(true, "CupViewWalletButton", "WalletOverviewSubPanel")]
    [InlineData(false, "CombatMivelShopButton", "MivelShopHighVisPanel")]
    public void The_purse_leads_to_more(bool local, string button, string page)
    {
        SignIn(local);
        Open();
        // Scrolls the sheet so that the button of the purse can be reached by a tap.
        Find.Any(kind.Panel)!.Get<CupPanelController>()!.MainScroll!.VerticalPosition = 0;
        Hand.Wait(0.5);
        Hand.Tap(button);
        Hand.WaitFor(page);
    }

    [Fact]
    public void Without_coins_a_friend_is_asked_for_and_after_the_last_friend_coins()
    {
        SignIn(local: false);
        // The free attempts are gone and no coins were given, so an invited friend is the only way
        // on.
        UseAttempts(Terms.FreeAttempts);
        Open();
        Assert.Equal(("INVITE A FRIEND", true), MainButton);
        Assert.Equal($"{Terms.MostAttempts - Terms.FreeAttempts}", Text("AttemptsRemainingText"));

        Hand.Tap("CombatMainButton");
        Hand.WaitFor("Share invite");
        Hand.Wait(0.5);
        Hand.Back();
        Hand.Wait(1);

        // Two friends are written straight into the operator's table, each bringing one attempt.
        // UseAttempts(2) then spends both, and since no friend can add more, coins are asked for.
        foreach (var no in (int[])[0, 1])
            app.Get<Database>().Run($"""
                INSERT INTO referral VALUES({app.Get<Players>().HousePlayer("GM", no).Id}, {app.Player.Id}, 1, 1)
                """);
        Refresh();
        Assert.Equal(("Play Again", true), MainButton);
        UseAttempts(2);
        Refresh();
        Assert.Equal(("Insufficient Mivel Coins", false), MainButton);
    }

    [Theory, InlineData(true, "waits"), InlineData(false, "waits"), InlineData(true, "leaves")]
    [InlineData(false, "leaves"), InlineData(true, "refreshes"), InlineData(false, "refreshes")]
    public void Offline_is_said_in_words_and_the_event_comes_back_whole(bool local, string player)
    {
        SignIn(local);
        Open();
        // Taken while all is well, to be compared with the sheet after the line has come back.
        var shown = (MainButton, Text("SubtitleText"), Text("PoolText"));
        Hand.Tap(kind["EventTabUpcoming"]);
        app.Http.Fault = HttpFault.NoConnection;
        Binder.RefreshForScene();
        Hand.WaitFor("Unable to load event from backend.", 30);
        Assert.Equal(("Unavailable", false), MainButton);
        // The place of the message is kept too: while a new attempt is loading, neither text nor
        // button may jump.
        var place = Part<Label>("SubtitleText").Box.ScreenPosition;
        app.Http.Fault = HttpFault.Silence;
        Hand.WaitUntil(() => Binder.IsLoading, 20);
        Hand.Wait(0.5);
        Assert.Equal((("Unavailable", false), place), (MainButton, Part<Label>("SubtitleText").Box.ScreenPosition));

        app.Http.Fault = HttpFault.None;
        if (player == "leaves")
        {
            Hand.Back();
            Hand.Wait(0.5);
            Enter();
        }
        if (player == "refreshes") Hand.Tap(kind.Panel + "RefreshButton");
        // A player who just waits depends on the app's own next attempt and gets up to a minute.
        // Leaving and entering again or pressing refresh must load at once.
        Hand.WaitUntil(() => MainButton.IsOpen, player == "waits" ? 60 : 1);
        Assert.Equal(shown, (MainButton, Text("SubtitleText"), Text("PoolText")));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Refreshes_are_merged_and_none_loses_the_reply_to_a_join(bool local)
    {
        SignIn(local);
        Open();
        app.Http.Sent.Clear();
        // The first call sends a request, and the three made while it is under way share one more,
        // so two are sent instead of four.
        for (var asked = 0; asked < 4; asked++) Binder.Refresh();
        Hand.Wait(1);
        Assert.Equal(2, app.Http.Sent.Count(path => path == EventPath));

        // The join is crossed by a refresh, by the preparation for closing the scene and by a
        // second press. It must still be sent once, and its reply must still reach the button.
        Binder.HandlePrimaryAction();
        Binder.Refresh();
        Binder.PrepareForSceneClose();
        Binder.HandlePrimaryAction();
        Hand.Wait(1);
        Assert.Single(app.Http.Sent, JoinPath);
        Assert.Equal(("Play", true), MainButton);
    }

    [Fact]
    public void An_entry_that_the_backend_refuses_is_not_offered_again()
    {
        SignIn(local: false);
        Open();
        Hand.Tap("CombatMainButton");
        Hand.WaitUntil(() => MainButton == ("Play", true));
        // Replaces the operator's answer with a refusal: the entry the app believes it holds is
        // said to be used.
        app.Http.Answers["global-combat/get-session.php"] = (409, """{"success":false,"code":"ENTRY_CONSUMED"}""");
        Hand.Tap("CombatMainButton");
        Hand.WaitFor("Global Combat entry expired. Join again to start.");
        Refresh();
        // Play would send the player into the same refusal again, so the sheet must offer a new
        // entry even after loading the event anew.
        Assert.Equal(("Play Again", true), MainButton);
    }

    [Fact]
    public void Neither_contest_writes_on_the_other_and_each_fills_its_own_leaderboard()
    {
        SignIn(local: true);
        UseAttempts(1);
        Open();
        Hand.Back();
        Hand.Wait(0.5);
        // The timer is left out because it changes by itself.
        var cup = Find.Any(kind.Panel)!.AllBelow<Label>(inactive: true).FindAll(l => l.Node.Name != "CupTimerText");
        var before = cup.ConvertAll(label => label.Text);

        // From here on Binder, Live and the helpers mean the combat, while cup still holds the
        // labels of the other sheet.
        kind = CupKind.GlobalCombat;
        UseAttempts(1);
        Enter();
        Binder.LoadLeaderboard();
        Hand.Wait(1);

        Assert.Equal(before, cup.ConvertAll(label => label.Text));
        var rows = kind.Find(Binder.Node, "LeaderboardList")!.Children.Where(row => row.Active).ToList();
        // Counts active rows only, so that hidden ones don't matter; there must be one for each
        // place in the combat's own standings.
        Assert.Equal(app.Get<Standings>().Of(Live).Count, rows.Count);
        Assert.EndsWith(" • Best score", rows[0].FindBelow("Subtitle")!.Get<Label>()!.Text);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_way_to_a_run_and_the_way_without_a_line_are_in_French(bool local)
    {
        SignIn(local, language: "fr");
        Open();
        Assert.Empty(French.Missing());
        Hand.Tap(kind["MainButton"]);
        // Short enough to catch the sheet while the join is still being shown, where other texts
        // stand than before or after.
        Hand.Wait(0.6);
        Assert.Empty(French.Missing());
        app.Http.Fault = HttpFault.Silence;
        Hand.Tap(kind["MainButton"]);
        Hand.Wait(3);
        Assert.Empty(French.Missing());
        app.Http.Fault = HttpFault.NoConnection;
        // Waits until the failed start has been given up and the sheet is back, so that the
        // message about it is checked as well.
        Hand.WaitUntil(() => !Binder.IsActing && Hand.Sees(kind["MainButton"]), 60);
        Hand.Wait(1);
        Assert.Empty(French.Missing());
        Refresh();
        Assert.Empty(French.Missing());
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Comes before all else in a test, as it sets the contest that the other members read. With 0
    /// coins nothing is booked.
    /// </summary>
    void SignIn(bool local, int coins = 0, string language = "en")
    {
        kind = local ? CupKind.LocalCup : CupKind.GlobalCombat;
        app.SignIn("Amie", language: language);
        if (coins > 0) app.Get<Wallets>().GiveCoins(new("gift", "coins", "Coins"), app.Player, coins);
    }

    /// <summary>
    /// Plays past attempts at the operator without the app: each one joins, starts a run and is
    /// marked as submitted, with scores 40, 41 and so on. A sheet that is already open does not
    /// learn of it until Refresh.
    /// </summary>
    void UseAttempts(int count)
    {
        var entries = app.Get<ContestEntries>();
        for (var used = 0; used < count; used++)
        {
            var run = entries.Start(entries.Join(Live, app.Player), app.Player);
            app.Get<Database>().Run($"UPDATE run SET state={RunState.Submitted}, score={40 + used} WHERE id={run.Id}");
        }
    }

    void Open()
    {
        app.Open(SceneNames.Home);
        Hand.WaitFor("MoreGamesButton");
        Enter();
    }

    void Enter()
    {
        var card = Terms.IsLocal ? "DalasiCardButton" : "GlobalCombatCardButton";
        // After a return to home the card may already be in sight, and then the button for more
        // games is not needed.
        if (!Hand.Sees(card)) Hand.Tap("MoreGamesButton");
        Hand.Wait(0.5);
        Hand.Tap(card);
        Hand.WaitFor(kind["MainButton"]);
        // Gives the event time to arrive, because the button is there before its text is right.
        Hand.Wait(1);
    }

    /// <summary>
    /// Quits by the board's own button and its question, then waits for home to settle before the
    /// sheet is entered again.
    /// </summary>
    void QuitAndEnter()
    {
        Hand.Tap("BackButton");
        Hand.Wait(0.5);
        Hand.Tap("ConfirmQuitButton");
        app.WaitForScene(SceneNames.Home, 30);
        Hand.Wait(2);
        Enter();
    }

    void Refresh()
    {
        Binder.Refresh();
        Hand.Wait(1);
    }

    /// <summary>
    /// Searches the panel of the current contest only, as both sheets have parts of the same kind.
    /// A missing part throws here rather than giving null.
    /// </summary>
    T Part<T>(string part) where T : class => kind.Find(Find.Any(kind.Panel), part)!.Get<T>()!;

    string Text(string part) => Part<Label>(part).Text;
}
