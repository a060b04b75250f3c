using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Says in an event whose it is and where it belongs.</summary>
static class TurnEventIdentity
{
    /// <summary>False for the turns of others, which they report themselves, and for a player nobody knows.</summary>
    public static bool Sign(TurnEventPayload payload)
    {
        var run = SoloRun.Current;
        if (payload.seat_no != (run is null ? LocalSeat : LudoMatchState.BOTTOM_SEAT)) return false;
        payload.turn_no = Math.Max(1, payload.turn_no);
        payload.user_id = run is null ? IdOf(GameplaySessionData.LocalUserId) : LudoMivelSession.UserId;
        if (run is { } solo) Sign(payload, solo);
        else payload.match_id = IdOf(GameplaySessionData.MatchId);
        if (payload.user_id < 1 || payload.match_id + payload.run_id < 1)
        {
            Log.Warning($"[TurnEvents] Nobody knows whose {payload.action_type} this was. "
                + $"match={GameplaySessionData.MatchId}");
            return false;
        }
        var kind = run?.Mode ?? "match";
        payload.client_event_id = $"{kind}-{payload.match_id + payload.run_id}-{payload.user_id}-{payload.turn_no}-"
            + $"{payload.action_no}-{payload.action_type}";
        return true;
    }

    /// <summary>A quit is for the seat that the backend gave to the signed-in player, and for no other.</summary>
    public static bool SignQuit(TurnEventPayload payload)
    {
        payload.match_id = IdOf(GameplaySessionData.MatchId);
        payload.user_id = LudoMivelSession.UserId > 0 ? LudoMivelSession.UserId : IdOf(GameplaySessionData.LocalUserId);
        if (payload is not { seat_no: >= 1 and <= 4, match_id: > 0, user_id: > 0 }) return false;
        var row = GameplaySessionData.Players.FirstOrDefault(player => IdOf(player.user_id) == payload.user_id);
        if (row is not null && SeatNumbers.SeatOf(row) is > 0 and var seat && seat != payload.seat_no) return false;
        payload.client_event_id =
            $"{payload.match_id}-{payload.user_id}-{payload.turn_no}-{payload.action_no}-quit-authoritative";
        return true;
    }

    static int LocalSeat =>
        GameplaySessionData.GetLocalPlayer() is { } player && SeatNumbers.SeatOf(player) is > 0 and var seat
            ? seat
            : GameplaySessionData.LocalSeatNo;

    static void Sign(TurnEventPayload payload, SoloRun run)
    {
        payload.contest_mode = run.Mode;
        payload.event_id = run.EventId;
        payload.entry_id = run.EntryId;
        payload.run_id = run.RunId;
        payload.run_token = run.Token;
    }

    static long IdOf(string? text) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? id : 0;
}
