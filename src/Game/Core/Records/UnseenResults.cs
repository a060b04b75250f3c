namespace LudoMivel.Game;

/// <summary>
/// Matches whose result had to make room for that of a newer one. Home takes them up when nothing else is due.
/// </summary>
public static class UnseenResults
{
    const string Key = "LW_UNSEEN_RESULTS";
    const int Most = 10;

    /// <summary>Of the signed-in player.</summary>
    public static bool Any => SecurePrefs.GetString(Key) != "" && Next is not null;

    static Row? Next => All.Find(row => row.UserId == AuthService.GetUserId());

    static List<Row> All => Json.Read<List<Row>>(SecurePrefs.GetString(Key)) ?? [];

    /// <param name="userId">None for the signed-in player.</param>
    public static void Add(string matchId, string? userId = null)
    {
        var row = new Row(matchId, userId.Or(AuthService.GetUserId()));
        if (!matchId.IsBlank()) Write([.. Without(row).TakeLast(Most - 1), row]);
    }

    public static void Remove(string matchId)
    {
        // Its opponent may have one of the same match on this device.
        var own = new Row(matchId, AuthService.GetUserId());
        if (All.Contains(own)) Write([.. Without(own)]);
    }

    /// <summary>Makes the signed-in player's oldest one the pending result. False when there is none.</summary>
    public static bool TryTakeUp()
    {
        if (Next is not { } next) return false;
        Remove(next.MatchId);
        PendingMatchResultState.SetPending(next.MatchId);
        return true;
    }

    static IEnumerable<Row> Without(Row one) => All.Where(row => row != one);

    static void Write(Row[] rows)
    {
        if (rows.Length == 0) SecurePrefs.DeleteKey(Key);
        else SecurePrefs.SetString(Key, Json.Write(rows));
    }

    sealed record Row(string MatchId, string UserId);
}
