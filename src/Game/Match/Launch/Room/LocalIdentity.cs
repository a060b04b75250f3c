using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Who the local player is in the stored match, and where the backend has seated that player.</summary>
static class LocalIdentity
{
    /// <summary>The backend's number of the player; 0 without one. A paid match must name it itself.</summary>
    public static long UserNumber =>
        GameplaySessionData.UsesBackendAuthoritativeClassicEliteContract || !GameplaySessionData.LocalUserId.IsBlank()
            ? NumberOf(GameplaySessionData.LocalUserId)
            : LudoMivelSession.UserId is > 0 and var user ? user : NumberOf(AuthService.GetUserId());

    /// <summary>1 to 4, or 0. The stored rows count from 1, however the backend sent them.</summary>
    public static int ResolveSeat()
    {
        if (LaunchedMatch.IsSoloRun) return 1;
        if (!GameplaySessionData.HasData) return 0;
        var (row, stored) = (GameplaySessionData.GetLocalPlayer(), GameplaySessionData.LocalSeatNo);
        if (GameplaySessionData.UsesBackendAuthoritativeClassicEliteContract)
            return row?.seat_no == stored && stored >= 1 && stored <= GameplaySessionData.MaxPlayers ? stored : 0;
        return row is not null && SeatNumbers.SeatOf(row) is > 0 and var seat ? seat : Math.Clamp(stored, 0, 4);
    }

    /// <summary>The seat in the first row of this user; 0 without one.</summary>
    public static int ResolveBackendAuthoritativeLocalSeat()
    {
        if (LaunchedMatch.IsSoloRun) return 1;
        var (rows, user) = (GameplaySessionData.Players, UserNumber);
        for (var at = 0; at < rows.Count && user > 0; at++)
            if (NumberOf(rows[at].user_id) == user)
                return rows[at].seat_no is >= 1 and var seat && seat <= MatchRoom.Seats ? seat : 0;
        return 0;
    }

    public static string ResolvePlayerName()
    {
        var (listed, signedIn) = (GameplaySessionData.GetLocalPlayer()?.display_name, LudoMivelSession.PlayerName);
        if (listed.Word() is not ("" or "player")) return listed!.Trim();
        if (signedIn.Word() is not ("" or "player" or "loading" or "loading...")) return signedIn.Trim();
        return PlayerDataManager.Instance.OrNull()?.PlayerName is { } own && own.Word() != "player"
            ? own.Or("Player")
            : "Player";
    }

    static long NumberOf(string? text) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? Math.Max(0, id) : 0;
}
