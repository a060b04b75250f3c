namespace LudoMivel.Game;

/// <summary>The requests of one Elite search, and the match that its replies have named so far.</summary>
sealed class EliteRequests(LudoMivelBackendClient client)
{
    const float ShortPatience = 8, LongPatience = 10;

    /// <summary>Tells this search from the player's next one: a late cancel must not hit that.</summary>
    readonly string key = Guid.NewGuid().ToString("N");

    string matchId = "", matchRef = "";

    /// <summary>Names the entry in an address.</summary>
    public string EntryQuery => $"mode=elite&search_key={key}";

    public QueueAnswer Quote(int tierId) => new(LongPatience, done =>
        client.PostJson("game/get-elite-entry-quote.php", Json.Write(new QuoteRequest(Math.Max(0, tierId), key)), done));

    /// <param name="answered">Hears of the reply even when nobody waits for it any more.</param>
    public QueueAnswer Join(string token, Action<LudoMivelBackendResult> answered) => new(LongPatience, done => Post(
        "matchmaking/join-elite-queue.php", done + answered, ("quote_token", token),
        ("network_session_id", LudoMivelDeviceIdentity.GetStableDeviceId("Elite")), ("app_channel", "android"),
        ("search_key", key)));

    public QueueAnswer Status() => new(ShortPatience, done => client.Get(
        "matchmaking/check-elite-matchmaking-status.php?mode=elite"
        + (matchId == "" ? "" : $"&match_id={Uri.EscapeDataString(matchId)}")
        + (matchRef == "" ? "" : $"&match_ref={Uri.EscapeDataString(matchRef)}"), done));

    public QueueAnswer Cancel() => new(LongPatience, done => Post(
        "matchmaking/cancel-elite-queue.php", done, ("match_id", matchId), ("match_ref", matchRef), ("mode", "elite"),
        ("search_key", key)));

    public QueueAnswer CancelStale(string mode)
    {
        var country = LudoMivelSession.CountryCode.Trim().ToUpperInvariant();
        (string, string)[] fields =
        [
            ("mode", mode), ("reason", "stale_queue_before_elite"), ("source", "elite_auto_cleanup"),
            ("auto_cancel", "1"),
        ];
        return new(ShortPatience, done => Post(
            "matchmaking/cancel-queue.php", done, country == "" ? fields : [.. fields, ("country_code", country)]));
    }

    /// <summary>A blank never erases what is known.</summary>
    public void CaptureEliteMatchReference(MatchmakingResponse reply)
    {
        if (reply.EffectiveData is { } match)
            (matchId, matchRef) = (match.match_id.Or(matchId).Trim(), match.match_ref.Or(matchRef).Trim());
    }

    void Post(string path, Action<LudoMivelBackendResult> done, params (string Key, string Value)[] fields) =>
        client.PostJsonFields(path, fields.Select(field => KeyValuePair.Create(field.Key, field.Value)), done);

    sealed record QuoteRequest(int entry_fee_id, string search_key);
}
