namespace LudoMivel.Game;

/// <summary>
/// Matches whose result had to make room for that of a newer one. Home takes them up when nothing else is due.
/// </summary>
public static class UnseenResults
{
    const string Key = "LW_UNSEEN_RESULTS";
    const int Most = 10;

    /// <summary>Of the signed-in player.</summary>
    public static bool Any => Next is not null;

    static Row? Next => All.Find(row => row.UserId == AuthService.GetUserId());

    static List<Row> All => Json.Read<List<Row>>(SecurePrefs.GetString(Key)) ?? [];

    /// <param name="userId">None for the signed-in player.</param>
    public static void Add(string matchId, string? userId = null)
    {
        if (!matchId.IsBlank())
            Write([.. Without(matchId).TakeLast(Most - 1), new(matchId, userId.Or(AuthService.GetUserId()))]);
    }

    public static void Remove(string matchId)
    {
        if (All.Exists(row => row.MatchId == matchId)) Write([.. Without(matchId)]);
    }

    /// <summary>Makes the signed-in player's oldest one the pending result. False when there is none.</summary>
    public static bool TryTakeUp()
    {
        if (Next is not { } next) return false;
        Remove(next.MatchId);
        PendingMatchResultState.SetPending(next.MatchId);
        return true;
    }

    static IEnumerable<Row> Without(string matchId) => All.Where(row => row.MatchId != matchId);

    static void Write(Row[] rows)
    {
        if (rows.Length == 0) SecurePrefs.DeleteKey(Key);
        else SecurePrefs.SetString(Key, Json.Write(rows));
    }

    sealed record Row(string MatchId, string UserId);
}
