using LudoMivel.Rooms.Wire;

namespace LudoMivel.Rooms.Tests;

/// <summary>A room whose tickets name a keeper: no player ever holds its object.</summary>
public class KeptRoomTests
{
    readonly TicketSigner tickets;
    readonly RoomTrial trial;

    public KeptRoomTests()
    {
        var clock = new TestClock();
        trial = new(clock, tickets = new(new byte[32], clock));
    }

    [Fact]
    public void The_object_waits_for_its_keeper_whom_no_player_sees()
    {
        var (a, b, keeper) = (new Table(), new Table(), new Table());
        var ada = Join("ada", a);
        var ben = Join("ben", b);
        var notices = new List<string>();
        foreach (var peer in new[] { ada, ben })
        {
            peer.PlayerJoined += player => notices.Add($"came {player}");
            peer.PlayerLeft += player => notices.Add($"went {player}");
            peer.HolderChanged += () => notices.Add("changed hands");
        }
        b.Play.Send((2, 6));
        trial.Run(5);
        Assert.False(ada.IsHolder || ben.IsHolder);
        Assert.Equal(0, a.Scores[2]);

        var first = Join("keeper", keeper);
        trial.Run(0.1);
        Assert.Equal(["2:6 by 2ben"], keeper.Played);
        Assert.Equal((6, 6), (a.Scores[2], b.Scores[2]));

        first.Close();
        a.Play.Send((1, 3));
        trial.Run(5);
        Assert.Equal(0, a.Scores[1]);
        Join("keeper", keeper = new());
        trial.Run(0.1);
        Assert.Equal(["1:3 by 1ada"], keeper.Played);
        Assert.Equal((3, 6), (b.Scores[1], b.Scores[2]));

        Assert.Empty(notices);
        Assert.Equal([1, 2], ada.Players.Select(player => player.Number));
        Assert.Equal(["ada", "ben"], trial.Relay.UsersIn("t"));
        Assert.False(Join("cyd", new()).IsRunning);
    }

    [Fact]
    public void What_a_player_writes_who_claims_the_object_is_refused()
    {
        var (a, keeper, line) = (new Table(), new Table(), new OwnLine(trial.Network));
        _ = new RoomClient(line).Start(new() { Room = "t", Ticket = Ticket("eve") }, new Table().Shared);
        Join("ada", a);
        foreach (var isKept in new[] { false, true })
        {
            if (isKept) Join("keeper", keeper);
            for (var term = 0; term < 4; term++) line.Link!.Send(new HolderFrame(term, 0, new([0, 9], [], []), []));
            trial.Run(1);
            Assert.Equal(0, a.Turn);
        }
        Assert.Equal(0, keeper.Turn);
    }

    [Fact]
    public void However_much_is_asked_at_once_nobody_hears_of_it_before_the_keeper_speaks()
    {
        var (a, keeper) = (new Table(), new Table());
        var ada = Join("ada", a);
        var holder = Join("keeper", keeper);
        for (var call = 0; call < 100; call++) a.Play.Send((1, 1));
        var served = 0;
        for (var frame = 0; frame < 10; frame++)
        {
            holder.Work();
            ada.Pump();
            Assert.Equal((served, served), (a.Scores[1], a.Seen.Count));
            served = keeper.Played.Count;
            holder.Speak();
            ada.Pump();
        }
        Assert.Equal((100, 100), (a.Scores[1], a.Seen.Count));
    }

    /// <summary>As when its work has failed, and a fresh one takes its place.</summary>
    [Fact]
    public void A_keeper_that_gives_up_takes_back_what_it_has_not_told_and_the_call_that_led_to_it()
    {
        var (a, keeper) = (new Table(), new Table());
        Join("ada", a);
        var first = new RoomClient(trial.Network);
        _ = first.Start(new() { Room = "t", Ticket = Ticket("keeper") }, keeper.Shared);
        first.Pump();
        a.Play.Send((1, 6));
        first.Work();
        Assert.True(first.HasNews);
        first.GiveUp();
        Join("keeper", keeper = new());
        a.Play.Send((1, 2));
        trial.Run(0.1);
        Assert.Equal(["1:2 by 1ada"], keeper.Played);
        Assert.Equal(2, a.Scores[1]);
    }

    string Ticket(string user) => tickets.Issue(new(user, "t", Players: 2, Keeper: "keeper"));

    RoomClient Join(string user, Table table) =>
        trial.Start(new() { Room = "t", Ticket = Ticket(user) }, table.Shared);

    /// <summary>Lets a changed program say what it likes.</summary>
    sealed class OwnLine(IRoomNetwork network) : IRoomNetwork
    {
        public IRelayLink? Link { get; private set; }

        public TimeProvider Time => network.Time;

        public IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver) =>
            Link = network.Join(request, start, deliver);
    }
}
