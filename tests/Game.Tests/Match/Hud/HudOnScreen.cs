using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>The real scene of user 101 on seat 1, with the launcher at rest and the room in the test's hands.</summary>
sealed class HudOnScreen : IDisposable
{
    public const string QuitPath = "match/report-turn-event.php";

    MatchTable table = null!;
    IMatchFacts facts = null!;

    public HudOnScreen()
    {
        Scenes.RecordMisses = true;
        // The board alone: the lobby's sheet would cover it until the start.
        App.Scenes.Register([.. SceneList.All.Where(scene => scene.Name != SceneNames.MatchFlow)]);
    }

    public Phone Phone { get; } = new();
    public PoorLine Line { get; private set; } = null!;
    public RoomRunner Room { get; private set; } = null!;
    public LudoMatchState Match => Phone.Match;
    public bool IsHome => App.Scenes.Active?.Name == Phone.Home;

    /// <summary>The quits that the backend was told of.</summary>
    public string[] Quits =>
        [.. Phone.Sent(QuitPath).Select(Phone.TextOf).Where(body => body.Contains("\"action_type\":\"quit\""))];

    public static string Cards => string.Join(" | ", Find.Any("GameplayStatsRow")!.AllBelow<Label>().Chunk(2)
        .Select(card => $"{card[0].Text} {card[1].Text}"));

    public static string Text(string name) => Find.Any(name)!.GetBelow<Label>(inactive: true)!.Text;

    /// <summary>What the lobby stores of a match for 50, whose turns are long.</summary>
    public HudOnScreen Store(int seats = 2, Action<MatchmakingResponseData>? change = null)
    {
        var reply = TestMatch.Reply(seats, matchSeconds: 300, turnSeconds: 100);
        (reply.local_user_id, reply.local_player_id, reply.local_seat_no) = ("101", "101", 1);
        (reply.entry_fee_amount, reply.prize_pool_amount, reply.currency) = ("50.00", $"{seats * 45}.00", "GMD");
        (reply.match_code, reply.country_code, reply.players[0].is_local) = ("K7Q2", "GM", true);
        change?.Invoke(reply);
        Assert.True(GameplaySessionData.LoadFromMatchmakingResponse(new() { success = true, data = reply }));
        facts = new RepliedMatch(reply) { IsLive = true };
        return this;
    }

    public static void StoreLocalCup()
    {
        LocalCupSessionData.SetLobbySnapshot(7, "D 5,000", 120, null);
        LocalCupSessionData.SaveRun(new(7, 31, "cup-token", 30) { Title = "Mivel Cup", BestScore = 120 });
    }

    public static void StoreGlobalCombat()
    {
        GlobalCombatSessionData.SetLobbySnapshot(3, "$1,250", "USD", 0, 0, 0, 3, "active");
        GlobalCombatSessionData.Save(Json.Read<GlobalCombatSessionResponse>("""
            {"success": true, "event": {"event_id": 3}, "entry": {"entry_id": 5},
             "run": {"run_id": 9, "run_token": "combat-token", "moves_allowed": 40}}
            """));
    }

    /// <param name="launches">The launcher takes what is stored into its room, as it does for a solo run.</param>
    public HudOnScreen Open(bool launches = false)
    {
        RoomRunner.Network = new MemoryNetwork(new AppTime());
        App.Scenes.Loaded += (_, _) =>
            Find.First<GameplaySessionLauncher>()?.Settings = new() { AutoConnectOnStart = launches };
        App.Start(LoadHooks.All, Phone.Board);
        Hand.Wait(0.1);
        return this;
    }

    /// <summary>Into a room that the player of seat 2 holds already.</summary>
    public HudOnScreen Connect()
    {
        table = new(facts);
        Arrive(2);
        RoomRunner.Network = Line = new(table.Trial.Network);
        Find.First<LudoMatchState>()!.Facts = facts;
        new Node("Others").Add<Others>(others => others.Table = table);
        Room = new Node("Room").Add<RoomRunner>();
        Room.StartRoom(new() { Room = TestMatch.Room, UserId = RoomUser.Of("101"), Players = 4 });
        Hand.Wait(0.3);
        return this;
    }

    public void Arrive(int seat) => table.Join(seat).IsAsleep = true;

    public void SitDown()
    {
        Match.RPC_RegisterSeatPresence(1, Room.LocalPlayer, "Amie", "101");
        Match.RPC_ReportSeatReady(1, Room.LocalPlayer, "101");
        Hand.Wait(0.2);
    }

    /// <summary>Up to the first turn, with everybody there.</summary>
    public HudOnScreen Start(int seats = 2)
    {
        Store(seats).Open().Connect();
        for (var seat = 3; seat <= seats; seat++) Arrive(seat);
        SitDown();
        Hand.WaitUntil(() => Match.MatchStarted == 1);
        Hand.Wait(0.1);
        Line.Requests.Clear();
        return this;
    }

    public void OpponentQuits()
    {
        table.Holder.Quit(2);
        Hand.Wait(0.1);
    }

    /// <summary>The connection breaks; this app holds the match from then on.</summary>
    public void OpponentDrops()
    {
        var player = Match.GetSeatNetworkPlayerId(2);
        table.Trial.Relay.CutOff(TestMatch.Room, player);
        Hand.Wait(0.1);
        Match.RPC_ReportPlayerTemporarilyDisconnected(player);
    }

    public static void Quit()
    {
        if (!Hand.Sees("ConfirmQuitButton")) Hand.Tap("BackButton");
        Hand.Tap("ConfirmQuitButton");
    }

    public void Dispose()
    {
        Scenes.RecordMisses = false;
        RoomRunner.Network = new MemoryNetwork(new AppTime());
        Phone.Dispose();
    }

    /// <summary>Turns the room's clock and the other programs along with the app.</summary>
    sealed class Others : Component
    {
        const double Tick = 1.0 / RoomClock.TicksPerSecond;

        double due;

        public MatchTable Table { get; set; } = null!;

        protected override void OnUpdate()
        {
            for (due += App.Clock.UnscaledStep; due >= Tick; due -= Tick) Table.Run(Tick);
        }
    }
}
