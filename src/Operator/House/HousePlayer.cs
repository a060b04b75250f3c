using LudoMivel.Game;
using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>
/// A peer like any other: joins the match's room with its ticket, takes its seat and plays by the app's own rules. When
/// it loses the room, it comes back.
/// </summary>
/// <param name="luck">Decides its pace, so that a test can repeat a match.</param>
public sealed class HousePlayer(HouseSeat seat, Random? luck = null) : IHousePlayer
{
    const double ChoresEvery = 1;

    readonly CarefulPlayer mind = new();
    readonly HousePace pace = new(luck ?? Random.Shared);
    RoomClient? room;
    LudoMatchState match = null!;
    RepliedMatch facts = null!;
    double choresAt;

    double Now => seat.Rooms.Time.GetElapsedTime(0).TotalSeconds;

    bool IsInRoom => room != null && match.CanReadNetworkedState;

    public void Act()
    {
        room?.Pump();
        if (Now >= choresAt) DoChores();
        if (!IsInRoom || match is not { MatchStarted: 1, MatchEnded: 0 }) return;
        var act = mind.Decide(match, seat.No);
        if (pace.IsDue(act.Kind, match.GetTurnsTaken(seat.No), Now)) act.Ask(match, seat.No);
    }

    public void Dispose() => room?.Close();

    /// <summary>Asking how the match stands is also its sign of life.</summary>
    void DoChores()
    {
        choresAt = Now + ChoresEvery;
        var session = seat.AskAboutMatch("matchmaking/get-gameplay-session.php");
        var reply = MatchmakingResponse.Read(session.ToJsonString())!;
        if (room == null && reply is { success: true, data: { } data }) Join(reply, data);
        if (!IsInRoom) return;
        facts.IsLive |= reply.started;
        if (match.MatchEnded == 1) return;
        TakeSeat();
    }

    void Join(MatchmakingResponse reply, MatchmakingResponseData data)
    {
        facts = new(data) { IsLive = reply.started };
        match = new() { Facts = facts };
        match.Rolled += roll => Report(TurnEventPayload.Of(roll));
        match.Moved += move => Report(TurnEventPayload.Of(move));
        match.Skipped += skip => Report(TurnEventPayload.Of(skip));
        room = new(seat.Rooms);
        room.PlayerLeft += match.RPC_ReportPlayerTemporarilyDisconnected;
        room.ShutDown += _ => room = null;
        var start = new RoomStart { Room = facts.Room, Ticket = data.join_ticket, Players = facts.MaxPlayers };
        room.Start(start with { Scene = GameplayScene.Number }, match.Shared);
        room.Pump();
    }

    void TakeSeat()
    {
        var (no, player, user) = (seat.No, room!.LocalPlayer, match.GetExpectedUserIdForSeat(seat.No));
        if (match.IsSeatSkippedOut(no)) return;
        if (match.GetSeatNetworkPlayerId(no) != player || match.IsSeatDisconnected(no))
            match.RPC_RegisterSeatPresence(no, player, "", user);
        if (match.MatchStarted == 1) return;
        if (!match.IsSeatReady(no)) match.RPC_ReportSeatReady(no, player, user);
        if (facts.IsLive) match.RPC_RequestStartMatch();
        else seat.AskAboutMatch("matchmaking/player-ready.php");
    }

    /// <summary>Tells the operator of its turns what a person's app would tell of its own.</summary>
    void Report(TurnEventPayload turn)
    {
        if (turn.seat_no != seat.No) return;
        turn.match_id = seat.MatchId;
        turn.client_event_id = $"house-{seat.MatchId}-{seat.No}-{turn.turn_no}-{turn.action_no}-{turn.action_type}";
        seat.Post("match/report-turn-event.php", Json.Object(Engine.Json.Write(turn))!);
    }
}
