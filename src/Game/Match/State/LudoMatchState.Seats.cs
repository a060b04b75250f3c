using LudoMivel.Rooms;

namespace LudoMivel.Game;

// Who sits where: the backend gives every user a seat, the room gives every connection a number.
public sealed partial class LudoMatchState
{
    public int GetRequiredPlayersForPreStartSync() =>
        IsGlobalCombatRuleSetActive ? 1
        : data.MatchMode == MATCH_MODE_ARENA ? 4
        : data.MatchMode == MATCH_MODE_DUEL ? 2
        : Facts.MaxPlayers <= 0 ? Facts.Mode.Word() == "arena" ? 4 : 2
        : Math.Clamp(Facts.MaxPlayers, 2, 4);

    /// <summary>The user to whom the backend gave a seat; empty when it gave it to nobody.</summary>
    public string GetExpectedUserIdForSeat(int seat) => PlayerOn(seat)?.user_id?.Trim() ?? "";

    public string GetExpectedDisplayNameForSeat(int seat) => PlayerOn(seat)?.display_name?.Trim() ?? "";

    /// <summary>The seat that the backend gave to a user, or 0.</summary>
    public int GetSeatFromSessionStableUser(string? stableUserId)
    {
        if (stableUserId.IsBlank()) return 0;
        foreach (var player in Facts.Players)
            if (string.Equals(player.user_id?.Trim(), stableUserId!.Trim(), StringComparison.OrdinalIgnoreCase))
                return SeatNumbers.SeatOf(player);
        return 0;
    }

    void RegisterSeat(int requested, int player, string name, string user, Sender sender)
    {
        if (!IsSeat(requested) || !IsWhoItSays(player, user, sender))
        {
            Refuse("Register", "invalid_seat_or_sender", requested, player, user);
            return;
        }
        var seat = ResolveSeatForIncomingPresence(requested, player, user);
        if (seat == 0)
        {
            Refuse("Register", "no_available_required_seat", requested, player, user);
            return;
        }
        if (data.MatchStarted == 0 && GetSeatForNetworkPlayerId(player) is > 0 and var old && old != seat)
        {
            Log.Info($"[NetworkReadyAuthority] Register moves player {player} from seat {old} to {seat}");
            ResetSeat(old, keepName: false);
        }
        var stays = data.SeatNetworkPlayerId[seat] == player && !IsSeatDisconnected(seat);
        data.SeatName[seat] = SeatName.Of(seat, GetExpectedDisplayNameForSeat(seat), name);
        data.SeatNetworkPlayerId[seat] = player;
        if (IsSeatSkippedOut(seat))
        {
            KeepOut("Register", seat, player, user);
            return;
        }
        data.SeatDisconnected[seat] = 0;
        if (!stays) data.SeatReady[seat] = 0;
        Log.Info(
            $"[NetworkReadyAuthority] Register accepted. seat={seat} player={player} ready={data.SeatReady[seat]}");
        if (data.MatchExpiredPendingEnd == 1) RecalculateFinalFinisherSeat();
    }

    void MarkSeatReady(int requested, int player, string user, Sender sender)
    {
        var seat = GetSeatNetworkPlayerId(requested) != player && GetSeatForNetworkPlayerId(player) is > 0 and var own
            ? own
            : requested;
        if (!IsSeat(requested) || !IsWhoItSays(player, user, sender))
            Refuse("READY", "invalid_seat_or_sender", requested, player, user);
        else if (!IsStableUserAllowedForSeat(seat, user)) Refuse("READY", "stable_user_mismatch", seat, player, user);
        else if (data.SeatNetworkPlayerId[seat] != player)
            Refuse("READY", "network_player_mismatch", seat, player, user);
        else if (IsSeatDisconnected(seat)) Refuse("READY", "seat_disconnected", seat, player, user);
        else if (IsSeatSkippedOut(seat)) KeepOut("READY", seat, player, user);
        else
        {
            data.SeatReady[seat] = 1;
            Log.Info($"[NetworkReadyAuthority] READY accepted. seat={seat} "
                + $"ready={GetReadyPlayersForPreStartSync()}/{GetRequiredPlayersForPreStartSync()}");
        }
    }

    int ResolveSeatForIncomingPresence(int requested, int player, string user)
    {
        if (player < 1) return 0;
        ReadOnlySpan<int> own = [GetSeatForNetworkPlayerId(player), GetSeatFromSessionStableUser(user), requested];
        foreach (var seat in own)
            if (IsFree(seat)) return seat;
        foreach (var seat in GetRequiredPlayersForPreStartSync() < 4 ? DuelSeats : ArenaSeats)
            if (IsFree(seat)) return seat;
        return 0;

        bool IsFree(int seat) => IsRequiredSeat(seat) && CanUseSeatForIncomingPresence(seat, player, user);
    }

    bool CanUseSeatForIncomingPresence(int seat, int player, string user)
    {
        if (!IsStableUserAllowedForSeat(seat, user)) return false;
        var holder = GetSeatNetworkPlayerId(seat);
        if (holder == 0 || holder == player) return true;
        if (GetSeatFromSessionStableUser(user) != seat) return false;

        // The seat's own user comes back on a new connection.
        var gone = !IsNetworkPlayerCurrentlyActive(holder);
        if (data.MatchStarted == 0) return gone;
        return IsRunning && !IsSeatSkippedOut(seat) && (gone || player > holder);
    }

    bool IsRequiredSeat(int seat) => IsSeat(seat) && (seat <= TOP_SEAT || GetRequiredPlayersForPreStartSync() == 4);

    bool IsStableUserAllowedForSeat(int seat, string? user) =>
        GetExpectedUserIdForSeat(seat) is var expected && (expected == "" || expected == (user ?? "").Trim());

    bool IsNetworkPlayerCurrentlyActive(int player)
    {
        if (Shared.Room is not { IsRunning: true } room) return false;
        foreach (var other in room.Players)
            if (other.Number == player) return true;
        return false;
    }

    /// <summary>The room knows with which user a peer joined; another peer's word counts for no other.</summary>
    static bool IsWhoItSays(int player, string? user, Sender sender) =>
        sender.IsLocal || player == sender.Player && sender.UserId == RoomUser.Of(user);

    MatchmakingPlayerData? PlayerOn(int seat)
    {
        var players = Facts.Players;
        for (var at = 0; at < players.Count; at++)
            if (SeatNumbers.SeatOf(players[at]) == seat) return players[at];
        return null;
    }

    void KeepOut(string call, int seat, int player, string user)
    {
        data.SeatDisconnected[seat] = 1;
        data.SeatReady[seat] = 0;
        Refuse(call, "skipped_out", seat, player, user);
    }

    void Refuse(string call, string code, int seat, int player, string user) => Log.Warning(
        $"[NetworkReadyAuthority] {call} refused: {code}. seat={seat} player={player} "
        + $"holder={GetSeatNetworkPlayerId(seat)} user={user} match={Facts.MatchId}");
}
