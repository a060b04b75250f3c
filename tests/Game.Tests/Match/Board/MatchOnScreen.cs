using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>The match's scene with a running match in it, all of whose seats are in the test's hands.</summary>
sealed class MatchOnScreen : IDisposable
{
    readonly TestApp app = new();
    readonly int seats;

    public MatchOnScreen(int localSeat, int seats = 4, Vector2? phone = null)
    {
        this.seats = seats;
        if (phone is { } size) App.Screen.Size = size * 1080 / size.X;
        var reply = TestMatch.Reply(seats);
        var local = reply.players[localSeat - 1];
        (reply.local_user_id, reply.local_player_id) = (local.user_id, local.player_id);
        (reply.local_seat_no, local.is_local, local.country_code) = (localSeat, true, "gm");
        Assert.True(GameplaySessionData.LoadFromMatchmakingResponse(new() { success = true, data = reply }));
        RoomRunner.Network = new Rooms.MemoryNetwork(new AppTime());
        App.Scenes.Register(GameplayCleanScene.Entry);
        App.Scenes.Loaded += (_, _) =>
            Find.First<GameplaySessionLauncher>()!.Settings = new() { AutoConnectOnStart = false };
        App.Scenes.Load(SceneNames.Gameplay);
        app.Step();
        Match = Find.First<LudoMatchState>()!;
        Board = Find.First<GameplayNetworkUiBridge>()!;
        Match.Facts = TestMatch.Facts(seats, matchSeconds: 600);
        Match.Die = () => Die;
        _ = new Node("Room").Add<RoomRunner>().StartRoom(new RoomStart { Room = TestMatch.Room, SinglePlayer = true });
        Pass(0.1);
        Find.First<GameplaySessionLauncher>()!.LocalLogicalSeat = localSeat;
        TakeSeats();
        Pass(4);
        Assert.Equal(1, Match.MatchStarted);
    }

    public LudoMatchState Match { get; }
    public GameplayNetworkUiBridge Board { get; }
    public int Die { get; set; } = 1;

    public void Dispose() => app.Dispose();

    public void Pass(double seconds) => app.Step((int)Math.Round(seconds * 60));

    public GameplayTokenUI Token(int seat, int index) => PlaceOf(seat).Tokens[index];

    public GameplaySeatUI PanelOf(int seat) =>
        Board.Places.Select(place => place.Panel!).Single(panel => Board.ReferenceLogicalSeat(panel) == seat);

    /// <summary>Where the unturned board has the seat's yard.</summary>
    public BoardPlace PlaceOf(int seat) => Board.Places.Single(place => place.Tokens[0].SeatNo == seat);

    /// <summary>
    /// Puts tokens on steps and gives a seat the turn, as a match that is taken up again; the board catches up.
    /// </summary>
    public void Set(int turn, int dice, params (int Seat, int Token, int Step)[] tokens)
    {
        var saved = Match.CaptureClassicEliteReconnectSnapshot()!;
        (saved.current_turn_seat, saved.dice_value) = (turn, dice);
        foreach (var (seat, token, step) in tokens) saved.token_steps[(seat - 1) * 4 + token] = step;
        Assert.True(Match.ApplyClassicEliteReconnectSnapshot(saved));
        TakeSeats();
    }

    public static void Tap(Vector2 point)
    {
        App.Input.Hear(RawInput.Press(point));
        App.Input.Hear(RawInput.Release(point));
    }

    void TakeSeats()
    {
        for (var seat = 1; seat <= seats; seat++)
        {
            Match.RPC_RegisterSeatPresence(seat, 10 + seat, "", TestMatch.UserOn(seat));
            Match.RPC_ReportSeatReady(seat, 10 + seat, TestMatch.UserOn(seat));
        }
    }
}
