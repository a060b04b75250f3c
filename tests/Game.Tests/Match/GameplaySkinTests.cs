namespace LudoMivel.Game.Tests.MatchArea;

public sealed class GameplaySkinTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("practice_duel", 2, "DUEL", "Entry GMD 1,250.00 · 2 players")]
    [InlineData("arena", 4, "ARENA", "Entry GMD 1,250.00 · 4 players")]
    public void TheScreenSaysWhatIsPlayedForHowMuch(string mode, int players, string caption, string entry)
    {
        var reply = TestMatch.Reply(players);
        (reply.shared_mode, reply.mode, reply.currency, reply.entry_fee_amount) = (false, mode, "GMD", "1250");
        Assert.True(
            GameplaySessionData.LoadFromMatchmakingResponse(new MatchmakingResponse { success = true, data = reply }));

        var node = new Node("View");
        var view = node.Add<GameplayReferenceView>(v =>
            (v.ModeCaption, v.EntryCaption, v.Status) = (Text(node), Text(node), Text(node)));
        app.Step();
        Assert.Equal((caption, entry, "Connecting to your match…"),
            (view.ModeCaption!.Text, view.EntryCaption!.Text, view.Status!.Text));
    }

    [Fact]
    public void ASeatShowsItsColourAndItsPlayersCountry()
    {
        var reply = TestMatch.Reply(4);
        reply.shared_mode = false;
        reply.players[2].player_country_code = "ng";
        GameplaySessionData.LoadFromMatchmakingResponse(new MatchmakingResponse { success = true, data = reply });

        var node = new Node("Seat");
        var look = node.Add<GameplayReferenceSeat>(s =>
        {
            (s.Seat, s.LogicalSeat) = (node.Add<GameplaySeatUI>(), _ => 3);
            (s.Country, s.AvatarRing, s.Surface) =
                (Text(node), new Node("Ring", node).Add<Picture>(), node.Add<HomeReferenceSurface>());
            s.TurnMarker = new Node("Turn", node);
        });
        app.Step();
        Assert.Equal(("NG", SeatColors.Ring(3), GameplayReferenceSeat.Gold),
            (look.Country!.Text, look.AvatarRing!.Color, look.Surface!.Rim));
        look.TurnMarker!.Active = false;
        app.Step();
        Assert.Equal(GameplayReferenceSeat.Blue, look.Surface.Rim);
    }

    static Label Text(Node parent) => new Node("Text", parent).Add<Label>();
}
