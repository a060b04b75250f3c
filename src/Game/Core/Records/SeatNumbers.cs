namespace LudoMivel.Game;

/// <summary>
/// Some endpoints count seats from 0. They are found out and brought to 1..4, but never in a paid match, where the
/// backend's seats hold as sent.
/// </summary>
static class SeatNumbers
{
    const int Most = 4;

    enum Count { FromOne, FromZero, HintsFromZero }

    /// <summary>Renumbers the players of a match and returns the local seat, 0 when nobody knows it.</summary>
    public static int Settle(MatchmakingResponseData match)
    {
        var expected = Expected(match);
        var count = CountOf(match.players, expected);
        var local = FindLocal(match.players, match.local_player_id, match.local_user_id) is { } player
            ? SeatOf(player, count, expected)
            : 0;
        if (local == 0) local = LocalSeatAsSent(match.local_seat_no, count);
        foreach (var each in match.players)
        {
            if (TryCountFromOne(each, count, expected) is not { } seat) continue;
            each.seat_no = seat;
            each.seat_hint = seat - 1;
        }
        return local;
    }

    /// <summary>The player with one of these ids, else the only one marked as local.</summary>
    public static MatchmakingPlayerData? FindLocal(IReadOnlyList<MatchmakingPlayerData> players, string playerId,
        string userId)
    {
        foreach (var player in players)
            if (Same(player.player_id, playerId) || Same(player.user_id, userId))
                return player;
        var marked = players.Where(player => player.is_local).Take(2).ToArray();
        return marked is [var only] ? only : null;
    }

    /// <summary>The seat in a record that counts from 1, if need be by its hint; 0 without either.</summary>
    public static int SeatOf(MatchmakingPlayerData player) => player switch
    {
        { seat_no: >= 1 and var seat } => Math.Min(seat, Most),
        { seat_hint: >= 0 and var hint } => Math.Min(hint + 1, Most),
        _ => 0,
    };

    static int SeatOf(MatchmakingPlayerData player, Count count, int expected) =>
        TryCountFromOne(player, count, expected) ?? SeatOf(player);

    static int? TryCountFromOne(MatchmakingPlayerData player, Count count, int expected)
    {
        if (count == Count.FromOne) return null;
        var sent = count == Count.FromZero ? player.seat_no : player.seat_hint;
        return sent >= 0 && sent < expected ? Math.Min(sent + 1, Most) : null;
    }

    static int LocalSeatAsSent(int sent, Count count) =>
        count != Count.FromOne && sent >= 0 ? Math.Min(sent + 1, Most) : Math.Clamp(sent, 0, Most);

    static int Expected(MatchmakingResponseData match) =>
        Math.Clamp(match.max_players >= 1 ? match.max_players : match.players.Count, 2, Most);

    static Count CountOf(List<MatchmakingPlayerData> players, int expected)
    {
        if (players.Count < 2) return Count.FromOne;
        if (FromZero(players.Select(player => player.seat_no))) return Count.FromZero;
        var seated = players.Exists(player => player.seat_no > 0);
        return !seated && FromZero(players.Select(player => player.seat_hint)) ? Count.HintsFromZero : Count.FromOne;

        bool FromZero(IEnumerable<int> seats) =>
            seats.Contains(0) && seats.Max() is var highest && highest > 0 && highest < expected;
    }

    static bool Same(string? one, string? other) => !one.IsBlank() && !other.IsBlank() && one!.Trim() == other!.Trim();
}
