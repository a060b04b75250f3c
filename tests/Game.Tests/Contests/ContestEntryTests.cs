using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>Both contests entered by taps from home, against the real operator.</summary>
public sealed class ContestEntryTests : IDisposable
{
    readonly WholeApp app = new();
    CupKind kind = CupKind.LocalCup;

    Operator.Contest Terms => Operator.Contest.Named(kind.Key);
    ContestEvent Live => app.Get<ContestCalendar>().Live(Terms, app.Player);
    decimal Funds => app.Get<Wallets>().Cash(app.Player) + app.Get<Wallets>().Coins(app.Player);
    ContestBinder Binder => Find.Any(kind.Panel)!.Get<ContestBinder>()!;
    string JoinPath => Terms.IsLocal ? "local-cup/join.php" : "global-combat/join-event.php";
    string EventPath => $"{(Terms.IsLocal ? "local-cup" : "global-combat")}/get-active-event.php";
    (string Text, bool IsOpen) MainButton => (Text("MainButtonText"), Part<Button>("MainButton").Interactable);

    [Theory, InlineData(true, "Play Again · D25", 25), InlineData(false, "Play Again", 100)]
    public void After_the_free_ones_an_entry_is_paid_once_though_its_reply_is_lost(bool local, string label, int fee)
    {
        SignIn(local, coins: 150);
        UseAttempts(Terms.FreeAttempts);
        Open();
        var before = Funds;
        Assert.Equal((label, true), MainButton);
        Shot("paid");

        app.Http.FaultOf = path => path == JoinPath ? HttpFault.LostReply : HttpFault.None;
        Hand.Tap(kind["MainButton"]);
        Hand.WaitUntil(() => Funds < before, 20);
        Shot("flow");
        Hand.WaitUntil(() => MainButton.IsOpen, 80);
        app.Http.FaultOf = _ => HttpFault.None;
        Hand.Wait(1);
        Shot("lost");
        Hand.Tap(kind["MainButton"]);
        app.WaitForScene(SceneNames.Gameplay, 20);

        Assert.Equal(before - fee, Funds);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Used_up_attempts_close_the_button(bool local)
    {
        SignIn(local, coins: 1000);
        UseAttempts(Terms.MostAttempts);
        Open();
        Shot("used");
        Assert.Equal(("Entry Limit Reached", false), MainButton);
        Assert.StartsWith("0", Text("AttemptsRemainingText"));
    }

    [Fact]
    public void Short_cash_closes_the_button_until_money_arrives()
    {
        SignIn(local: true);
        UseAttempts(1);
        app.Get<Ledger>().Book(new("test", "spent", "Spent"),
            [.. app.Get<Wallets>().Paying(app.Player, 976), new(Account.House("GMD"), 976)]);
        Open();
        Shot("short");
        Assert.Equal(("Insufficient Balance", false), MainButton);

        app.Get<Wallets>().Give(new("gift", "one", "Gift"), app.Player, 1);
        HomeBalances.Refresh();
        Hand.WaitUntil(() => MainButton.IsOpen);
    }

    [Fact]
    public void Without_coins_a_friend_is_asked_for_and_after_the_last_friend_coins()
    {
        SignIn(local: false);
        UseAttempts(Terms.FreeAttempts);
        Open();
        Shot("invite");
        Assert.Equal(("INVITE A FRIEND", true), MainButton);

        foreach (var no in (int[])[0, 1])
            app.Get<Database>().Run($"""
                INSERT INTO referral VALUES({app.Get<Players>().HousePlayer("GM", no).Id}, {app.Player.Id}, 1, 1)
                """);
        Refresh();
        Assert.Equal((("Play Again", true), "2"), (MainButton, Text("AttemptsRemainingText")));
        UseAttempts(2);
        Refresh();
        Shot("coins");
        Assert.Equal(("Insufficient Mivel Coins", false), MainButton);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Offline_is_said_in_words_and_the_event_comes_back_whole(bool local)
    {
        SignIn(local);
        Open();
        var shown = (MainButton, Text("SubtitleText"), Text("PoolText"));
        app.Http.Fault = HttpFault.NoConnection;
        Binder.RefreshForScene();
        Hand.WaitFor("Unable to load event from backend.", 30);
        Shot("offline");
        Assert.Equal(("Unavailable", false), MainButton);

        app.Http.Fault = HttpFault.None;
        Hand.Back();
        Hand.Wait(0.5);
        Enter();
        Assert.Equal(shown, (MainButton, Text("SubtitleText"), Text("PoolText")));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Refreshes_are_merged_and_none_loses_the_reply_to_a_join(bool local)
    {
        SignIn(local);
        Open();
        app.Http.Sent.Clear();
        for (var asked = 0; asked < 4; asked++) Binder.Refresh();
        Hand.Wait(1);
        Assert.Equal(2, app.Http.Sent.Count(path => path == EventPath));

        Binder.HandlePrimaryAction();
        Binder.Refresh();
        Binder.PrepareForSceneClose();
        Binder.HandlePrimaryAction();
        Hand.Wait(1);
        Assert.Single(app.Http.Sent, JoinPath);
        Assert.Equal(("Play", true), MainButton);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_next_event_follows_by_itself_when_the_countdown_ends(bool local)
    {
        SignIn(local);
        Open();
        var round = Live;
        app.Skip(round.EndsAt.UtcDateTime - App.Clock.UtcNow);
        Hand.WaitUntil(() => Text("TimerText") == (local ? "Ended" : "Ending"), 2);
        Hand.WaitUntil(() => Binder.CurrentEvent is { } next && next.event_id != $"{round.Id}", 12);
    }

    [Fact]
    public void An_entry_that_the_backend_refuses_is_not_offered_again()
    {
        SignIn(local: false);
        Open();
        Hand.Tap("CombatMainButton");
        Hand.WaitUntil(() => MainButton == ("Play", true));
        app.Http.Answers["global-combat/get-session.php"] = (409, """{"success":false,"code":"ENTRY_CONSUMED"}""");
        Hand.Tap("CombatMainButton");
        Hand.WaitFor("Global Combat entry expired. Join again to start.");
        Refresh();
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
        var cup = Find.Any(kind.Panel)!.AllBelow<Label>(inactive: true).FindAll(l => l.Node.Name != "CupTimerText");
        var before = cup.ConvertAll(label => label.Text);

        kind = CupKind.GlobalCombat;
        UseAttempts(1);
        Enter();
        Binder.LoadLeaderboard();
        Hand.Wait(1);

        Assert.Equal(before, cup.ConvertAll(label => label.Text));
        var rows = Part<Box>("LeaderboardList").Node.Children.Where(row => row.Active).ToList();
        Assert.Equal(app.Get<Standings>().Of(Live).Count, rows.Count);
        Assert.EndsWith(" • Best score", rows[0].FindBelow("Subtitle")!.Get<Label>()!.Text);
    }

    public void Dispose() => app.Dispose();

    void Shot(string name)
    {
        Snapshot.Save($"/tmp/b/s/{kind.Prefix}-{name}.png", 360);
    }

    void SignIn(bool local, int coins = 0)
    {
        kind = local ? CupKind.LocalCup : CupKind.GlobalCombat;
        app.SignIn("Amie");
        if (coins > 0) app.Get<Wallets>().GiveCoins(new("gift", "coins", "Coins"), app.Player, coins);
    }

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
        if (!Hand.Sees(card)) Hand.Tap("MoreGamesButton");
        Hand.Wait(0.5);
        Hand.Tap(card);
        Hand.WaitFor(kind["MainButton"]);
        Hand.Wait(1);
    }

    void Refresh()
    {
        Binder.Refresh();
        Hand.Wait(1);
    }

    T Part<T>(string part) where T : class => kind.Find(Find.Any(kind.Panel), part)!.Get<T>()!;

    string Text(string part) => Part<Label>(part).Text;
}
