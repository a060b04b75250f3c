namespace LudoMivel.Game.Tests;

public sealed class CountdownTests : IDisposable
{
    readonly HudOnScreen screen = new();

    static string Card => Find.First<CountdownCard>() is { } card
        ? $"{card.Title.Text}, {card.Step.Text}, {card.Number.Text}"
        : "";

    static float BoardAlpha => FadeGroup.AlphaAt(Find.Any("BoardRoot")!);

    public void Dispose() => screen.Dispose();

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void The_card_counts_players_then_seconds_and_then_frees_the_board(int seats)
    {
        screen.Store(seats).Open();
        Assert.Equal($"Syncing Players, 0/{seats} READY, WAIT", Card);
        screen.Connect();
        Assert.Equal($"Syncing Players, 1/{seats} READY, WAIT", Card);
        Assert.Equal(1, BoardAlpha);

        screen.SitDown();
        foreach (var (second, progress) in ((int, float)[])[(3, 0.7f), (2, 0.8f), (1, 0.9f)])
        {
            Assert.Equal($"Starting Match, START, {second}", Card);
            Assert.Equal(progress, Find.Any("ProgressFill")!.Box.AnchorMax.X, 3);
            Hand.Wait(1);
        }
        Assert.Equal((1, "", 1f), (screen.Match.MatchStarted, Card, BoardAlpha));
    }

    [Fact]
    public void The_lobbys_sheet_stands_in_for_the_board_until_the_start()
    {
        App.Scenes.Register(new SceneEntry(LudoMivelAAAMatchFlowSceneRuntime.SceneName, BuildSheet));
        screen.Store(4, reply =>
            (reply.players[1].display_name, reply.players[2].display_name) = ("<b>Ba", "Player 3"));
        screen.Open();
        Assert.Equal(("", 0f), (Card, BoardAlpha));

        // The sheet may come late.
        App.Scenes.Load(LudoMivelAAAMatchFlowSceneRuntime.SceneName, SceneMode.Additive);
        screen.Connect();
        Hand.Wait(0.3);
        Assert.Equal("1/4 READY|Syncing|Network READY 1/4. Waiting for all players to connect.|82%", Texts("Status"));

        GameplaySessionData.OverrideLocalSeatNo(2, "test");
        screen.SitDown();
        Assert.Equal("3s|Starting|All players are READY. Match starts in 3.|100%", Texts("Status"));
        Assert.Equal(["<b>Ba|Seat 2 · ready|Ready", "Name 1|Seat 1 · ready|Ready", "?|?|?",
            "Name 4|Seat 4 · connected|Connected"],
            Enumerable.Range(0, 4).Select(row => Texts($"MatchFlowSeatRow_{row}")));
        Assert.False(Find.Any("SeatNameText")!.Get<Label>()!.Markup);
        Assert.Equal(0, BoardAlpha);

        Hand.Wait(3.2);
        Assert.Equal(1, BoardAlpha);
        Assert.Null(Find.Any("MatchFlowPanel"));

        static string Texts(string name) => string.Join('|',
            Find.Any("MatchFlowPanel")!.FindBelow(name)!.AllBelow<Label>().Select(label => label.Text));
    }

    static void BuildSheet(Scene scene)
    {
        static void Lines(Node parent, params string[] names)
        {
            foreach (var name in names) new Node(name, parent).Add<Label>().Text = "?";
        }

        var panel = new Node("MatchFlowPanel");
        Lines(new Node("Status", panel),
            "MatchFlowTimerPillText", "MatchFlowHeroTitleText", "MatchFlowStatusDescText", "MatchFlowProgressNumText");
        var list = new Node("MatchFlowSeatList", panel);
        for (var index = 0; index < 4; index++)
        {
            var row = new Node($"MatchFlowSeatRow_{index}", list);
            Lines(row, "SeatNameText", "SeatSubText");
            Lines(new Node("SeatBadge", row), "Label");
        }
    }
}
