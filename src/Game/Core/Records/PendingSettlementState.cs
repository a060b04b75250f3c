using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// The newest settlement that could not be delivered. Money hangs on it, so one that has to make room is set aside
/// and not dropped; whoever delivers the newest delivers those too.
/// </summary>
public static class PendingSettlementState
{
    const int MostSetAside = 20;

    const string Match = "LW_PENDING_SETTLEMENT_MATCH_ID";
    const string User = "LW_PENDING_SETTLEMENT_USER_ID";
    const string Payload = "LW_PENDING_SETTLEMENT_PAYLOAD";
    const string Url = "LW_PENDING_SETTLEMENT_URL";
    const string Token = "LW_PENDING_SETTLEMENT_TOKEN";
    const string StoredAt = "LW_PENDING_SETTLEMENT_TIMESTAMP";
    const string Retries = "LW_PENDING_SETTLEMENT_RETRY_COUNT";
    const string LastRetry = "LW_PENDING_SETTLEMENT_LAST_RETRY_TICKS";
    const string LastError = "LW_PENDING_SETTLEMENT_LAST_ERROR";
    const string Others = "LW_SETTLEMENTS_SET_ASIDE";

    public static string PendingMatchId => App.Settings.GetText(Match);
    public static string PendingUrl => App.Settings.GetText(Url);
    public static string PendingPayloadJson => SecurePrefs.GetMoved(Payload);
    public static string PendingToken => SecurePrefs.GetMoved(Token);

    /// <summary>Whether the signed-in player has one. Another player's waits until that player is back.</summary>
    public static bool HasPendingSettlement => !PendingMatchId.IsBlank() && IsOwn;

    public static UnsentSettlement Newest =>
        new(PendingMatchId, SecurePrefs.GetString(User), PendingPayloadJson, PendingUrl, PendingToken);

    /// <summary>The older ones, oldest first.</summary>
    public static IReadOnlyList<UnsentSettlement> AllSetAside =>
        Json.Read<List<UnsentSettlement>>(SecurePrefs.GetString(Others)) ?? [];

    public static void SetPending(string? matchId, string? payloadJson, string? url, string? token)
    {
        var user = AuthService.GetUserId();
        if (PendingMatchId != matchId || SecurePrefs.GetString(User) != user) SetAside();
        App.Settings.SetText(Match, matchId);
        SecurePrefs.SetString(User, user);
        SecurePrefs.Replace(Payload, payloadJson);
        App.Settings.SetText(Url, url);
        SecurePrefs.Replace(Token, token);
        App.Settings.SetText(StoredAt, Now());
        App.Settings.SetInt(Retries, 0);
        App.Settings.SetText(LastRetry, "");
        App.Settings.SetText(LastError, "");
        App.Settings.Save();
    }

    public static void MarkRetryAttempt()
    {
        App.Settings.SetInt(Retries, Math.Max(0, App.Settings.GetInt(Retries)) + 1);
        App.Settings.SetText(LastRetry, Now());
        App.Settings.Save();
    }

    public static void MarkRetryFailed(string? error)
    {
        App.Settings.SetText(LastError, error);
        App.Settings.SetText(LastRetry, Now());
        App.Settings.Save();
    }

    /// <summary>Makes room without losing the settlement, if there is one.</summary>
    public static void SetAside()
    {
        var unsent = Newest;
        if (!unsent.MatchId.IsBlank() && !unsent.PayloadJson.IsBlank())
            Write([.. Without(unsent), unsent]);
        Delete();
    }

    /// <summary>The backend has this older one, or will never take it.</summary>
    public static void DropSetAside(UnsentSettlement settlement) => Write(Without(settlement));

    /// <summary>The backend has the player's settlement, or it is worthless.</summary>
    public static void Clear()
    {
        if (IsOwn) Delete();
    }

    /// <summary>The same, when it is for this match.</summary>
    public static void Clear(string? matchId)
    {
        if (PendingMatchId == matchId) Clear();
    }

    static bool IsOwn => SecurePrefs.GetString(User) is var user && (user == "" || user == AuthService.GetUserId());

    static void Delete()
    {
        foreach (var key in (string[])[Match, Url, StoredAt, Retries, LastRetry, LastError]) App.Settings.Delete(key);
        foreach (var key in (string[])[User, Payload, Token]) SecurePrefs.DeleteKey(key);
        App.Settings.Save();
    }

    static IEnumerable<UnsentSettlement> Without(UnsentSettlement one) =>
        AllSetAside.Where(other => (other.MatchId, other.UserId) != (one.MatchId, one.UserId));

    static void Write(IEnumerable<UnsentSettlement> settlements) =>
        SecurePrefs.SetString(Others, Json.Write(settlements.TakeLast(MostSetAside).ToArray()));

    static string Now() => App.Clock.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture);
}
