/*
 * Stages a two-seat duel without a server by feeding a made-up matchmaking reply to the session
 * data and to the match. OnWake stores the reply if no session data exists, and OnStart runs Play,
 * which starts a room over an in-process relay, waits until networked state can be read, then
 * reports both seats present and ready. OnDestroy clears the session data only if this component
 * stored it.
 */
namespace LudoMivel.Gallery;

/// <summary>A Duel in a room of this phone's own. The other player never rolls.</summary>
sealed class SampleDuel : Component
{
    const int Seats = 2;

    /// <summary>The operator has no such match, and lets the player go at once.</summary>
    const string UnknownMatch = "999999999";

    /// <summary>
    /// Stays false when session data was already there, so OnDestroy leaves a real match's data
    /// alone.
    /// </summary>
    bool isStored;

    protected override void OnWake()
    {
        // A match that was really played keeps its place.
        if (!GameplaySessionData.HasData)
            isStored = GameplaySessionData.LoadFromMatchmakingResponse(new() { success = true, data = Reply() });
    }

    protected override void OnStart() => Run(Play());

    protected override void OnDestroy()
    {
        if (isStored) GameplaySessionData.Clear();
    }

    IEnumerator Play()
    {
        yield return Wait.RealSeconds(1);
        var match = Find.First<LudoMatchState>()!;
        match.Facts = new RepliedMatch(Reply()) { IsLive = true };
        var network = RoomRunner.Network;
        // Swapped in only around the StartRoom call, which is not awaited; the static network is
        // put back at once so that later rooms do not get the simulated line.
        RoomRunner.Network = new WorseningLine(network.Time);
        _ = Node.Add<RoomRunner>().StartRoom(new() { Room = "gallery" });
        RoomRunner.Network = network;
        while (!match.CanReadNetworkedState) yield return null;
        Find.First<GameplaySessionLauncher>()!.LocalLogicalSeat = 1;
        for (var seat = 1; seat <= Seats; seat++)
        {
            match.RPC_RegisterSeatPresence(seat, seat, "", $"{seat}");
            match.RPC_ReportSeatReady(seat, seat, $"{seat}");
        }
    }

    /// <summary>
    /// Builds a new object per call. Seat 1 is the local one here, in Player and in
    /// LocalLogicalSeat; change all three together.
    /// </summary>
    static MatchmakingResponseData Reply() => new()
    {
        match_id = UnknownMatch,
        match_ref = "SAMPLE",
        match_code = "K7Q2",
        fusion_session_name = "gallery",
        shared_mode = true,
        mode = "duel",
        max_players = Seats,
        match_time_seconds = MatchClocks.Duel,
        turn_time_seconds = MatchClocks.Turn,
        entry_fee_amount = "50.00",
        prize_pool_amount = "90.00",
        currency = "GMD",
        country_code = "GM",
        local_user_id = "1",
        local_player_id = "1",
        local_seat_no = 1,
        players = [Player(1, "Awa"), Player(2, "Lamin")],
    };

    static MatchmakingPlayerData Player(int seat, string name) => new()
    {
        user_id = $"{seat}",
        player_id = $"{seat}",
        display_name = name,
        seat_no = seat,
        join_status = "joined",
        is_local = seat == 1,
    };
}
