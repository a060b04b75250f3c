/*
 * Builds the backend calls of one search and wraps each in a QueueAnswer with its patience in
 * seconds. The launcher makes a new instance for each search, so the key stays the same from join
 * to cancel and differs in the next one. Learn takes the match id and reference out of replies,
 * and later calls send them along. Fields leaves out empty values, so an unknown id is absent from
 * the request.
 */
using static LudoMivel.Game.LudoMivelPracticeAcademyDefaults;

namespace LudoMivel.Game;

/// <summary>The requests of one free search, and the match that its replies have named so far.</summary>
sealed class PracticeRequests(LudoMivelBackendClient client, int entryFeeId)
{
    const float JoinPatience = 12, Patience = 8;
    const string Source = "home_practice_academy";

    /// <summary>Tells this search from the player's next one: a late cancel must not hit that.</summary>
    readonly string key = Guid.NewGuid().ToString("N");

    string matchRef = "";

    public string MatchId { get; private set; } = "";

    /// <summary>
    /// A fee id of 0 or less becomes empty, and so is not sent.
    /// </summary>
    string FeeId => entryFeeId > 0 ? $"{entryFeeId}" : "";

    static string Country => LudoMivelSession.CountryCode.Trim().ToUpperInvariant();

    public QueueAnswer Join() => new(JoinPatience, done => client.PostForm("matchmaking/join-queue.php", Fields(
        ("entry_fee_id", FeeId), ("mode", ModeKey), ("contest_type", ModeKey), ("entry_fee", "0"), ("max_players", "2"),
        ("country_code", LudoMivelRuntimeFallbackResolver.ResolveCountryCode(Country)), ("client_flow", Source),
        ("network_session_id", $"practice-{key}"), ("search_key", key)), done));

    /// <summary>
    /// The patience never outlasts the search: with 3 seconds left it is 3, not 8. Values that come
    /// through Fields are escaped as they join the query.
    /// </summary>
    public QueueAnswer Status(double secondsLeft) => new(Math.Min(Patience, secondsLeft), done => client.Get(
        $"matchmaking/check-matchmaking-status.php?mode={ModeKey}&max_players=2&entry_fee=0" + string.Concat(
            Fields(("match_id", MatchId), ("match_ref", matchRef), ("entry_fee_id", FeeId))
                .Select(field => $"&{field.Key}={Uri.EscapeDataString(field.Value)}")), done));

    public QueueAnswer Ready() => AboutMatch("matchmaking/player-ready.php");

    public QueueAnswer Session() => AboutMatch("matchmaking/get-gameplay-session.php");

    /// <param name="waited">The time that has run out; none when the player cancels.</param>
    public QueueAnswer Cancel(string reason, string source, float? waited = null)
    {
        var user = LudoMivelSession.UserId;
        // A cancel after 20 seconds sends auto_cancel 1 and a time of 20, with fractions rounded
        // up; a player's cancel sends 0 and no time.
        var fields = Fields(("mode", ModeKey), ("search_key", key), ("reason", reason), ("source", source),
            ("auto_cancel", waited is null ? "0" : "1"), ("refund", "0"), ("refund_requested", "0"), ("entry_fee", "0"),
            ("entry_fee_id", FeeId), ("user_id", user > 0 ? $"{user}" : ""), ("match_id", MatchId),
            ("match_ref", matchRef), ("country_code", Country),
            ("client_timeout_seconds", waited is { } seconds ? $"{(int)Math.Ceiling(seconds)}" : ""));
        return new(Patience, done =>
        {
            // With no match known the queue entry is cancelled; once a match is known, the match
            // itself is.
            if (MatchId == "") client.PostJsonFields("matchmaking/cancel-queue.php", fields, done);
            else client.PostForm("match/cancel-unsynced-match.php", fields, done);
        });
    }

    /// <summary>A blank never erases what is known.</summary>
    public void Learn(MatchmakingResponse? reply)
    {
        if (reply?.data is { } match)
            (MatchId, matchRef) = (match.match_id.Or(MatchId).Trim(), match.match_ref.Or(matchRef).Trim());
    }

    QueueAnswer AboutMatch(string path) =>
        new(Patience, done => client.PostForm(path, Fields(("match_id", MatchId), ("source", Source)), done));

    /// <summary>What is not known is not sent.</summary>
    static KeyValuePair<string, string>[] Fields(params (string Key, string Value)[] fields) =>
        [.. fields.Where(field => field.Value != "").Select(field => KeyValuePair.Create(field.Key, field.Value))];
}
