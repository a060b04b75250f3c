namespace LudoMivel.Game.Tests.MatchArea;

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
        // A match that came through no sheet.
        App.Settings.SetText("LM_CLASSIC_ELITE_MATCH_SOURCE", "invitation");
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
        App.Scenes.Register(SceneList.All.Single(scene => scene.Name == SceneNames.MatchFlow));
        screen.Store(4, reply =>
            (reply.players[1].display_name, reply.players[2].display_name) = ("<b>Ba", "Player 3"));
        screen.Open();
        Assert.Equal(("", 0f), (Card, BoardAlpha));

        // Nobody has brought the sheet along, so it comes late.
        screen.Connect();
        Hand.Wait(0.5);
        var page = Find.First<MatchflowReferenceView>()!;
        Assert.Equal("Syncing Players|Network READY 1/4. Waiting for all players to connect.|1/4 READY|", Status());

        screen.SitDown();
        Hand.Wait(0.15);
        Assert.Equal("Starting Match|All players are READY. Match starts in 3.|3s|3", Status());
        Assert.Equal(["Name 1", "<b>Ba", "Player 3", "Name 4"], page.Seats.Select(seat => seat.Name.Text));
        Assert.False(page.Seats[1].Name.Markup);
        Assert.Equal((0, false), (BoardAlpha, page.Cancel.Node.Active));

        Hand.Wait(3.2);
        Assert.Equal(1, BoardAlpha);
        Assert.Null(Find.Any("MatchFlowPanel"));

        string Status() => $"{page.Status.Text}|{page.Description.Text}|{page.Timer.Text}|"
            + (page.Prototype.Countdown.Node.Active ? page.Prototype.Countdown.Text : "");
    }
}
