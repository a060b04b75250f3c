using System.Globalization;

namespace LudoMivel.Game;

// A paid match survives the loss of its room: the backend keeps a copy, and a fresh room takes it up.
public sealed partial class LudoMatchState
{
    readonly SavedMatchFields savedFields;

    /// <summary>The match as it stands, or none when it is no match of the backend's.</summary>
    public ClassicEliteReconnectSnapshot? CaptureClassicEliteReconnectSnapshot()
    {
        if (!CanReadNetworkedState || BackendMatchId is not (> 0 and var id)) return null;
        var saved = new ClassicEliteReconnectSnapshot
        {
            match_id = id,
            match_ref = Facts.MatchRef,
            room_name = Facts.Room,
            mode = data.MatchMode == MATCH_MODE_ARENA ? "arena" : "duel",
        };
        savedFields.Capture(saved);
        for (var seat = 1; seat <= 4; seat++)
        {
            saved.seat_names[seat - 1] = data.SeatName[seat];
            saved.seat_user_ids[seat - 1] = GetExpectedUserIdForSeat(seat);
        }
        return saved;
    }

    /// <summary>
    /// Restores a saved match in a fresh room. False and nothing written when it is not this very match.
    /// </summary>
    public bool ApplyClassicEliteReconnectSnapshot(ClassicEliteReconnectSnapshot? saved)
    {
        if (saved is null || !IsHolder || !IsThisMatch(saved)) return false;
        data.ReconnectHydrationReady.Value = 0;
        data.MatchMode.Value = saved.mode.Word() == "arena" ? MATCH_MODE_ARENA : MATCH_MODE_DUEL;
        savedFields.Apply(saved);
        for (var seat = 1; seat <= 4; seat++) KeepSeat(seat, saved.seat_names[seat - 1], saved.seat_user_ids[seat - 1]);
        popupEndSignalReceived = false;
        data.ReconnectHydrationReady.Value = 1;
        Log.Info($"[ClassicEliteReconnect] Applied backend snapshot. match={saved.match_id} "
            + $"version={data.ReconnectStateVersion} generation={data.ReconnectRecoveryGeneration}.");
        return true;
    }

    /// <summary>Numbers a save; only the holder counts on.</summary>
    public int AdvanceClassicEliteReconnectStateVersion()
    {
        if (IsHolder) data.ReconnectStateVersion.Value = Math.Max(1, data.ReconnectStateVersion + 1);
        return data.ReconnectStateVersion;
    }

    /// <summary>Off while a saved match is being fetched.</summary>
    public void SetReconnectHydrationReady(bool ready)
    {
        if (IsHolder) data.ReconnectHydrationReady.Value = ready ? 1 : 0;
    }

    int BackendMatchId =>
        int.TryParse(Facts.MatchId, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? id : 0;

    /// <summary>A restored seat waits for its user, who claims it by coming back; one that is out stays out.</summary>
    void KeepSeat(int seat, string? name, string? user)
    {
        var isOut = data.SeatSkips[seat] >= DISCONNECT_ON_SKIP_COUNT;
        var isTaken = IsSeatPartOfCurrentMode(seat) && !(name.IsBlank() && user.IsBlank());
        data.SeatName[seat] = name ?? "";
        data.SeatReady[seat] = 0;
        data.SeatNetworkPlayerId[seat] = isTaken && !isOut ? -1000 - seat : 0;
        if (isOut) data.SeatDisconnected[seat] = 1;
    }

    bool IsThisMatch(ClassicEliteReconnectSnapshot saved)
    {
        if (BackendMatchId is not (> 0 and var id) || saved.match_id != id || !savedFields.Fit(saved)) return false;
        if (Facts.MatchRef == "" || saved.match_ref != Facts.MatchRef || saved.room_name != Facts.Room) return false;
        for (var seat = 1; seat <= 4; seat++)
        {
            var expected = GetExpectedUserIdForSeat(seat);
            if (expected == "" || expected == (saved.seat_user_ids[seat - 1] ?? "").Trim()) continue;
            Log.Error($"[ClassicEliteReconnect] Snapshot seat identity mismatch for seat {seat}.");
            return false;
        }
        return true;
    }
}
