namespace LudoMivel.Rooms.Tests;

public class RoomTests
{
    readonly RoomTrial trial = new();

    [Fact]
    public void Peers_share_values_calls_and_the_clock()
    {
        var (a, b, c) = (new Table(), new Table(), new Table());
        var ada = trial.Join("t", "ada", a.Shared);
        a.Names[1] = "Ada the Great";
        a.Clock.Start(10);
        var ben = trial.Join("t", "ben", b.Shared);
        ben.Lag = TimeSpan.FromMilliseconds(80);
        b.Play.Send((2, 6));
        b.Play.Send((2, 1));
        trial.Run(1);
        var cyd = trial.Join("t", "cyd", c.Shared);
        trial.Run(3);

        Assert.Equal([1, 2, 3], new[] { ada, ben, cyd }.Select(peer => peer.LocalPlayer));
        Assert.Equal(["2:6 by 2ben", "2:1 by 2ben"], a.Played);
        Assert.Empty(b.Played);
        Assert.Equal(["2:6#1", "2:1#2"], a.Seen);
        Assert.Equal(a.Seen, b.Seen);
        Assert.Equal(("Ada the ", 7), (c.Names[1], c.Scores[2]));
        Assert.InRange(b.Clock.Target - ben.Tick - (a.Clock.Target - ada.Tick), -2, 2);
        Assert.InRange(ben.RoundTripSeconds, 0.16, 0.2);
        Assert.Throws<InvalidOperationException>(() => b.Turn.Value = 1);
        Assert.Equal((0, 0), (b.Ticks, c.Ticks));
    }

    [Fact]
    public void A_room_goes_on_through_lost_holders_and_empty_spells_until_it_is_fresh_again()
    {
        var tables = new[] { "ada", "ben", "cyd", "dan" }.ToDictionary(user => user, _ => new Table());
        var peers = tables.ToDictionary(each => each.Key, each => trial.Join("t", each.Key, each.Value.Shared));
        tables["ada"].Turn.Value = 2;
        tables["ada"].Clock.Start(200);
        trial.Run(1);

        trial.Relay.DropHolder("t");
        trial.Settle();
        Assert.False(peers["ada"].IsRunning);
        Assert.True(peers["ben"].IsHolder);
        tables["cyd"].Play.Send((3, 4));
        trial.Run(1);
        Assert.Equal(["3:4 by 3cyd"], tables["ben"].Played);
        Assert.True(tables["ben"].Ticks > 0);

        tables["ada"] = new();
        var back = trial.Join("t", "ada", tables["ada"].Shared);
        Assert.Equal((5, 2, 4), (back.LocalPlayer, tables["ada"].Turn, tables["ada"].Scores[3]));
        Assert.InRange(tables["ada"].Clock.SecondsLeft, 197.9, 198.1);

        trial.Relay.EmptyRoom("t");
        trial.Run(119);
        var found = new Table();
        var eve = trial.Join("t", "eve", found.Shared);
        Assert.Equal((6, true, 4), (eve.LocalPlayer, eve.IsHolder, found.Scores[3]));

        eve.Close();
        trial.Run(121);
        var fresh = new Table();
        Assert.Equal(1, trial.Join("t", "fay", fresh.Shared).LocalPlayer);
        Assert.Equal((0, 0, ""), (fresh.Turn.Value, fresh.Scores[3], fresh.Names[1]));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_call_takes_effect_once_whether_or_not_the_lost_holder_had_served_it(bool served)
    {
        var (a, b, c) = (new Table(), new Table(), new Table());
        var ada = trial.Join("t", "ada", a.Shared);
        trial.Join("t", "ben", b.Shared);
        trial.Join("t", "cyd", c.Shared);

        if (!served) ada.Lag = TimeSpan.FromMinutes(1);
        c.Play.Send((1, 5));
        trial.Run(0.1);
        trial.Relay.CutOff("t", ada.LocalPlayer);
        trial.Run(0.1);

        Assert.Equal((5, 5), (b.Scores[1], c.Scores[1]));
        Assert.Equal(["1:5#1"], b.Seen);
        Assert.Equal(["1:5#1"], c.Seen);
    }

    [Fact]
    public void A_holder_that_stands_still_loses_the_object_and_what_it_wrote_meanwhile()
    {
        var (a, b) = (new Table(), new Table());
        var ada = trial.Join("t", "ada", a.Shared);
        var ben = trial.Join("t", "ben", b.Shared);
        ada.Lag = TimeSpan.FromSeconds(60);
        trial.Run(2);
        a.Turn.Value = 9;
        trial.Run(3);
        Assert.True(ben.IsHolder);
        Assert.False(ada.IsConnected);
        b.Turn.Value = 3;

        ada.Lag = default;
        trial.Run(1);
        Assert.Equal((false, true, 3), (ada.IsHolder, ada.IsConnected, a.Turn.Value));
    }

    [Fact]
    public void What_a_holder_wrote_in_an_earlier_term_is_void_though_it_holds_again()
    {
        var (a, b, late) = (new Table(), new Table(), new Table());
        var ada = trial.Join("t", "ada", a.Shared);
        var ben = trial.Join("t", "ben", b.Shared);
        ada.Lag = TimeSpan.FromSeconds(6);
        a.Turn.Value = 9;
        trial.Run(4);
        Assert.True(ben.IsHolder);
        b.Turn.Value = 3;
        trial.Run(0.1);
        ben.Close();
        trial.Run(3);
        trial.Join("t", "cyd", late.Shared);
        Assert.Equal((true, 3), (ada.IsHolder, late.Turn));
    }

    [Fact]
    public void A_flood_of_one_players_calls_takes_no_other_players_place()
    {
        var tables = new[] { "ada", "ben", "eve" }.ToDictionary(user => user, _ => new Table());
        var ada = trial.Join("t", "ada", tables["ada"].Shared);
        trial.Join("t", "ben", tables["ben"].Shared);
        Table[] flood = [new(), new(), new()];
        foreach (var connection in flood) trial.Join("t", "eve", connection.Shared);
        for (var call = 0; call < 1000; call++)
            foreach (var connection in flood) connection.Play.Send((3, 1));
        tables["ben"].Play.Send((2, 6));
        trial.Run(1);
        Assert.Equal((128, 6), (tables["ada"].Scores[3], tables["ada"].Scores[2]));
    }

    [Fact]
    public void Every_way_a_room_ends_has_its_notices()
    {
        string[] Notices(RoomClient peer, Action end)
        {
            var notices = new List<string>();
            peer.Disconnected += reason => notices.Add("disconnected " + reason);
            peer.ShutDown += reason => notices.Add("shut down " + reason);
            end();
            trial.Run(12);
            return [.. notices];
        }

        var left = new List<int>();
        var ada = trial.Join("t", "ada");
        ada.PlayerLeft += left.Add;
        var ben = trial.Join("t", "ben");
        Assert.Equal(["shut down ClosedHere"], Notices(ben, ben.Close));
        Assert.Equal([2], left);

        var cyd = trial.Join("t", "cyd");
        Assert.Equal(["disconnected SocketClosed", "shut down SocketClosed"],
            Notices(cyd, () => trial.Relay.CutOff("t", 3)));
        var dan = trial.Join("t", "dan");
        Assert.Equal(["disconnected Timeout", "shut down Timeout"],
            Notices(dan, () => dan.Lag = TimeSpan.FromHours(1)));
        Assert.Equal(["disconnected EndedByServer", "shut down EndedByServer"],
            Notices(ada, () => trial.Relay.EndRoom("t", "match over")));
        Assert.Equal("match over", ada.ServerMessage);
    }

    [Fact]
    public void A_room_takes_its_players_and_no_more_but_lets_one_come_back_beside_its_old_connection()
    {
        trial.Join("t", "ada", players: 2);
        var ben = trial.Join("t", "ben");
        Assert.False(trial.Join("t", "cyd").IsRunning);
        Assert.Equal(3, trial.Join("t", "ben").LocalPlayer);
        Assert.True(ben.IsRunning);
        Assert.False(trial.Join("t", "ada", new Table().Shared).IsRunning);
    }
}
