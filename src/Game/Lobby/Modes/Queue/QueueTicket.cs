/*
 * Identifies one search and builds each request about it, so that join, status and cancel name the
 * same entry. For creates it with a fresh key, Learn adds the match once a reply names it, and
 * Cancel picks its address by what is known by then. Blank fields are dropped on the way out by
 * Known. PendingRefunds stores the whole ticket, so its properties must survive being written to
 * JSON and read back.
 */
namespace LudoMivel.Game;

/// <summary>What names one paid search to the backend, as far as it is known, and the requests about it.</summary>
sealed record QueueTicket(string Mode, int FeeId, int TemplateId, string Fee)
{
    const string StatusPath = "matchmaking/check-matchmaking-status.php?";
    const string CancelMatchPath = "match/cancel-unsynced-match.php";
    const string TimeOutReason = "opponent_search_timeout";

    /// <summary>Tells this search from the player's next one: a late cancel must not hit that.</summary>
    public string Key { get; init; } = "";

    /// <summary>
    /// Empty means that no match is known yet; Cancel and PaidSearch.ReadMatch choose their request
    /// by that.
    /// </summary>
    public string MatchId { get; set; } = "";
    public string MatchRef { get; set; } = "";

    bool IsArena => Mode == "arena";
    string Seats => IsArena ? "4" : "2";
    string Panel => $"home_{Mode}_panel";

    static string Country => LudoMivelSession.CountryCode.Trim().ToUpperInvariant();
    static (string, string) User => ("user_id", Id(LudoMivelSession.UserId));

    /// <summary>
    /// Each call makes a new key of 32 hex digits, so two searches for the same fee still differ.
    /// </summary>
    public static QueueTicket For(HeadToHeadMode mode, EntryView entry) => new(mode.Word, entry.EffectiveFeeId,
        entry.TemplateId, LudoMivelAAAEntryFeeAmountResolver.ToWire(entry.EntryAmount))
    {
        Key = Guid.NewGuid().ToString("N"),
    };

    /// <summary>Names the entry in an address.</summary>
    public string EntryQuery() => Query(
        ("mode", Mode), ("max_players", Seats), ("entry_fee", Fee), ("search_key", Key));

    public void Learn(MatchmakingResponse? reply)
    {
        // The first value found stays: a later reply that names another match does not replace it.
        // Id and reference are filled separately, so they may come from different replies.
        MatchId = MatchId.Or(reply?.data?.match_id ?? "").Or(reply?.match_id.Trim() ?? "");
        MatchRef = MatchRef.Or(reply?.data?.match_ref ?? "").Or(reply?.match_ref.Trim() ?? "");
    }

    /// <summary>Waits as long as the client does: nothing may be cancelled before it is known to be paid.</summary>
    public QueueAnswer Join(LudoMivelBackendClient client) => new(double.PositiveInfinity, done =>
        client.PostWithoutBody("matchmaking/join-queue.php?" + Query(("entry_fee_id", $"{FeeId}"), ("mode", Mode),
            ("contest_type", Mode), ("entry_fee", Fee), ("max_players", Seats), ("country_code", Country),
            ("client_flow", Panel), ("search_key", Key)), done));

    /// <summary>
    /// Before a match is known its two fields are blank and left out, and the entry alone is asked
    /// about.
    /// </summary>
    public QueueAnswer Status(LudoMivelBackendClient client, double patience) => Get(client, patience,
        ("match_id", MatchId), ("match_ref", MatchRef), ("entry_fee_id", Id(FeeId)), ("template_id", Id(TemplateId)));

    public QueueAnswer LookUpMatch(LudoMivelBackendClient client) =>
        Get(client, 3, ("entry_fee_id", Id(FeeId)), User, ("country_code", Country));

    public QueueAnswer Session(LudoMivelBackendClient client) =>
        Post(client, 8, "matchmaking/get-gameplay-session.php", ("match_id", MatchId), ("source", Panel));

    /// <summary>
    /// Also used for the stored Duel record, so that the record and the request give the same
    /// reason and source.
    /// </summary>
    public (string Reason, string Source) Cause(bool byPlayer) => byPlayer
        ? ("user_cancelled", $"home_{Mode}_manual_cancel")
        : (TimeOutReason, $"{Mode}_panel_search_timeout");

    /// <summary>Asks for the fee back: of the match when one is known, else of the place in the queue.</summary>
    public QueueAnswer Cancel(LudoMivelBackendClient client, bool byPlayer, float window)
    {
        // The window is sent in whole seconds, rounded up: 19.2 becomes 20.
        var (reason, source) = Cause(byPlayer);
        (string, string)[] why =
        [
            ("mode", Mode), ("search_key", Key), ("reason", reason), ("source", source),
            ("auto_cancel", byPlayer ? "0" : "1"),
        ];
        (string, string)[] fee = [("entry_fee", Fee), ("entry_fee_id", Id(FeeId))];
        (string, string) waited = ("client_timeout_seconds", $"{MathF.Ceiling(window)}"),
            country = ("country_code", Country);
        // Only a Duel without a match uses the queue's address. An Arena without one goes to the
        // match address below, with flags that ask for its queue place to be cancelled.
        if (MatchId == "" && !IsArena)
            return Post(client, 8, "matchmaking/cancel-queue.php", [.. why, waited, .. fee, User, country]);

        (string, string)[] automatic = byPlayer ? [] : [waited, User];
        (string, string)[] what = MatchId != "" ? [.. fee, ("match_id", MatchId), ("match_ref", MatchRef)]
            : [("cancel_active_queue", "1"), ("cancel_queue", "1"), byPlayer ? User : default];
        // An automatic cancel already carries the user, so the Arena fields put an empty pair in
        // its place, which Known drops. A player's cancel is given 12 seconds instead of 8.
        return Post(client, byPlayer ? 12 : 8, CancelMatchPath,
            [.. why, ("refund", "1"), ("refund_requested", "1"), .. automatic, .. what, country]);
    }

    /// <summary>
    /// With no further fields known the address would end in "&amp;", which is trimmed.
    /// </summary>
    QueueAnswer Get(LudoMivelBackendClient client, double patience, params (string, string)[] more) =>
        new(patience, done => client.Get($"{StatusPath}{EntryQuery()}&{Query(more)}".TrimEnd('&'), done));

    static QueueAnswer Post(LudoMivelBackendClient client, double patience, string path,
        params (string, string)[] fields) => new(patience, done => client.PostJsonFields(path, Known(fields), done));

    static string Query(params (string, string)[] fields) =>
        string.Join('&', Known(fields).Select(field => $"{field.Key}={Uri.EscapeDataString(field.Value)}"));

    /// <summary>
    /// Dropping blanks here lets callers list each field without checking it first; a blank value
    /// never reaches the backend as an empty one.
    /// </summary>
    static IEnumerable<KeyValuePair<string, string>> Known((string Key, string Value)[] fields) =>
        fields.Where(field => !field.Value.IsBlank()).Select(field => KeyValuePair.Create(field.Key, field.Value));

    /// <summary>
    /// Turns 0 and negative ids into blanks, which Known then leaves out.
    /// </summary>
    static string Id(int id) => id > 0 ? $"{id}" : "";
}
