using System.Text.Json.Nodes;
using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>Tells the operator of a house player's match what a person's app would tell of its own.</summary>
sealed class HouseReports(HouseSeat seat, LudoMatchState match)
{
    string lease = "";

    public void Turn(TurnEventPayload turn)
    {
        if (turn.seat_no != seat.No) return;
        turn.match_id = seat.MatchId;
        turn.client_event_id = $"house-{seat.MatchId}-{seat.No}-{turn.turn_no}-{turn.action_no}-{turn.action_type}";
        seat.Post("match/report-turn-event.php", AsJson(turn));
    }

    /// <summary>The holder keeps a copy of the board with the operator.</summary>
    public void Save()
    {
        match.AdvanceClassicEliteReconnectStateVersion();
        if (match.CaptureClassicEliteReconnectSnapshot() is not { } snapshot) return;
        seat.Post(ClassicEliteReconnectSnapshotService.SavePath,
            AsJson(new ClassicEliteReconnectSaveRequest(Who, lease, snapshot)));
        lease = "";
    }

    /// <summary>
    /// Brings the saved board into a fresh room. False when there is none, for the match had not begun.
    /// </summary>
    public bool Restore()
    {
        var answer = seat.Post("match/acquire-recovery-snapshot.php", AsJson(Who));
        var reply = Engine.Json.Read<ClassicEliteReconnectBackendResponse>(answer.ToJsonString())!;
        if (reply.snapshot is not { } snapshot) return reply.code != Snapshots.NotFound;
        (snapshot.recovery_generation, lease) = (reply.recovery_generation, reply.lease_token);
        if (match.ApplyClassicEliteReconnectSnapshot(snapshot)) Save();
        return true;
    }

    ClassicEliteReconnectIdentityRequest Who =>
        new(seat.MatchId, match.Facts.MatchRef, match.Facts.Room, RoomUser.Of(match.GetExpectedUserIdForSeat(seat.No)));

    static JsonObject AsJson<T>(T record) => Json.Object(Engine.Json.Write(record))!;
}
