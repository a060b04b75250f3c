/*
 * Keeps one match record, written by LoadFromMatchmakingResponse and read back through the
 * properties. Plain fields go to App.Settings under a common prefix and the settlement token goes
 * through SecurePrefs, while players, rules and join ticket live in memory for one run. A reply is
 * checked first, then its seat is settled, and only then is anything stored. The networked match
 * may correct the seat later with OverrideLocalSeatNo, and GetLocalPlayer combines the stored ids
 * and seat with the players in memory.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// The match this device is about to play, plays or has just played. It outlives scenes and restarts; the players and
/// rules last until the app ends.
/// </summary>
public static class GameplaySessionData
{
    /// <summary>
    /// These three stand in when a reply sends a time below one second.
    /// </summary>
    const int LUDOWYVORN_TURN_SECONDS = MatchClocks.Turn;
    const int LUDOWYVORN_DUEL_SECONDS = MatchClocks.Duel;
    const int LUDOWYVORN_ARENA_SECONDS = MatchClocks.Arena;

    /// <summary>
    /// Counted on the app's real-time clock from the moment the reply is loaded.
    /// </summary>
    const double TicketFreshSeconds = 30;

    /// <summary>
    /// Clear finds the record's settings by this prefix, so a key without it would outlive the
    /// match.
    /// </summary>
    const string Prefix = "GAMEPLAY_SESSION_";
    const string TokenKey = Prefix + "SETTLEMENT_TOKEN";

    /// <summary>
    /// Holds the very list of the reply, not a copy, so a change to one of its players shows here
    /// too.
    /// </summary>
    static readonly PerRun<List<MatchmakingPlayerData>> players = new(() => []);
    static readonly PerRun<MatchmakingRulesData?> rules = new(() => null);
    static readonly PerRun<(string Text, double FreshUntil)> ticket = new(() => ("", 0));

    public static bool HasData => Int(Prefix + "HAS_DATA") == 1;
    public static string MatchId => Text(Prefix + "MATCH_ID");
    public static string MatchRef => Text(Prefix + "MATCH_REF");
    public static string RoomName => Text(Prefix + "ROOM_NAME");

    /// <summary>The name of the networked room.</summary>
    public static string NetworkSessionName => Text(Prefix + "FUSION_SESSION_NAME");

    public static string MatchCode => Text(Prefix + "MATCH_CODE");
    public static string Mode => Text(Prefix + "MODE");
    public static string Currency => Text(Prefix + "CURRENCY");
    public static string LocalPlayerId => Text(Prefix + "LOCAL_PLAYER_ID");
    public static string LocalUserId => Text(Prefix + "LOCAL_USER_ID");
    public static string CountryCode => Text(Prefix + "COUNTRY_CODE");
    public static string SettlementSubmitResultUrl => Text(Prefix + "SETTLEMENT_SUBMIT_RESULT_URL");
    public static string SettlementToken => SecurePrefs.GetMoved(TokenKey);

    public static int EntryFee => Int(Prefix + "ENTRY_FEE");
    public static int TurnTimeSeconds => Int(Prefix + "TURN_TIME_SECONDS");
    public static int MatchTimeSeconds => Int(Prefix + "MATCH_TIME_SECONDS");
    public static int CountdownSeconds => Int(Prefix + "COUNTDOWN_SECONDS");
    public static int MaxPlayers => Int(Prefix + "MAX_PLAYERS");

    /// <summary>1 to 4, or 0 while it is not known.</summary>
    public static int LocalSeatNo => Int(Prefix + "LOCAL_SEAT_NO");

    public static bool IsSharedMode => Int(Prefix + "SHARED_MODE") == 1;

    /// <summary>
    /// Falls back to the whole-unit fee when the stored text is no amount.
    /// </summary>
    public static decimal EntryFeeAmount => Amount(Prefix + "ENTRY_FEE_AMOUNT", EntryFee);
    public static decimal PrizePoolAmount => Amount(Prefix + "PRIZE_POOL_AMOUNT", Int(Prefix + "PRIZE_POOL"));
    public static decimal DisplayPrizePoolAmount => PrizePoolAmount;

    /// <summary>In whole units, with the platform's share taken off.</summary>
    public static int DisplayPrizePool
    {
        get
        {
            // A long, so that pool times percent cannot overflow an int. The division drops the
            // fraction of the share taken off: a pool of 995 at 10 percent loses 99 and shows 896.
            // A share above 100 percent shows 0.
            long pool = Int(Prefix + "PRIZE_POOL");
            return (int)Math.Max(0, pool - pool * Int(Prefix + "PLATFORM_FEE") / 100);
        }
    }

    /// <summary>A paid Duel or Arena: the backend assigns every seat, and the app changes none of them.</summary>
    public static bool UsesBackendAuthoritativeClassicEliteContract =>
        HasData && IsSharedMode && Mode.Word() is "duel" or "arena" && MaxPlayers is 2 or 4;

    /// <summary>Empty after a restart, until the match is loaded again.</summary>
    public static IReadOnlyList<MatchmakingPlayerData> Players => players.Value;

    /// <summary>
    /// Null until a match is loaded in this run, and again after Clear.
    /// </summary>
    public static MatchmakingRulesData? Rules => rules.Value;

    /// <summary>Admits the player to the room. Every reply brings a new one, and it never reaches the disk.</summary>
    public static string JoinTicket => ticket.Value.Text;

    public static bool IsJoinTicketFresh => App.Clock.RealTime < ticket.Value.FreshUntil;

    /// <summary>Stores the match of a reply. A refused one leaves the record as it was.</summary>
    public static bool LoadFromMatchmakingResponse(MatchmakingResponse? reply)
    {
        if (reply is not { success: true, data: { } match }) return false;
        // Checked before the first write, so that a refusal leaves the stored match, the players
        // and the ticket untouched.
        if (match.GetAuthoritativePayloadFailureReason() is { Length: > 0 } reason)
        {
            Log.Error($"[GameplaySessionData] Refusing non-authoritative shared match payload. reason={reason} "
                + $"{Identity(match)} userId={match.local_user_id}");
            return false;
        }
        // The seat search and the trace below read every player's fields and would fail on a null
        // entry.
        match.players.RemoveAll(player => player is null);
        // Remembered before the seat may be replaced, so that Trace can report the difference.
        var sentSeat = match.local_seat_no;
        // Where the payload must be authoritative, the seat stays exactly as it was sent.
        // Otherwise SeatNumbers settles it from the reply.
        if (!match.RequiresAuthoritativePlayerPayload) match.local_seat_no = SeatNumbers.Settle(match);
        Store(match);
        HomeResumePause.End();
        players.Value = match.players;
        rules.Value = match.rules;
        // The ticket and its limit are replaced together, so a new ticket never inherits an old
        // time. A reply without one leaves an empty text.
        ticket.Value = (match.join_ticket ?? "", App.Clock.RealTime + TicketFreshSeconds);
        App.Settings.Save();
        Trace(match, sentSeat);
        return true;
    }

    /// <summary>The seat that the networked match gave this device.</summary>
    public static void OverrideLocalSeatNo(int seat, string reason)
    {
        // A seat above 4 becomes 4, and one below 1 is ignored, so a known seat is never reset to
        // unknown. An unchanged seat writes nothing.
        var (old, corrected) = (LocalSeatNo, Math.Min(seat, 4));
        if (corrected < 1 || corrected == old) return;
        Set("LOCAL_SEAT_NO", corrected);
        App.Settings.Save();
        Log.Info($"[GameplaySessionData] Local seat override. oldSeat={old} newSeat={corrected} reason={reason} "
            + $"match={MatchId}");
    }

    public static MatchmakingPlayerData? GetLocalPlayer()
    {
        // In a paid Duel or Arena with both ids known, one player must match both, and there is no
        // fallback to the seat: a mismatch gives null. In other cases SeatNumbers looks by the ids
        // first, and the seat decides only when that finds nobody.
        var (playerId, userId, seat) = (LocalPlayerId, LocalUserId, LocalSeatNo);
        if (UsesBackendAuthoritativeClassicEliteContract && playerId != "" && userId != "")
            return players.Value.Find(player => player.player_id == playerId && player.user_id == userId);
        return SeatNumbers.FindLocal(players.Value, playerId, userId)
            ?? (seat >= 1 ? players.Value.Find(player => SeatNumbers.SeatOf(player) == seat) : null);
    }

    public static void Clear()
    {
        // The keys are copied to an array first, because the loop deletes from the settings it
        // would otherwise still be listing.
        foreach (var key in App.Settings.Keys.Where(key => key.StartsWith(Prefix, StringComparison.Ordinal)).ToArray())
            App.Settings.Delete(key);
        // The token was stored through SecurePrefs, so it is deleted there as well.
        SecurePrefs.DeleteKey(TokenKey);
        players.Value = [];
        rules.Value = null;
        ticket.Value = ("", 0);
        App.Settings.Save();
    }

    /// <summary>
    /// Writes the whole record, with empty text for missing words, so nothing of the last match
    /// shows through. It does not save; the caller does that once at the end.
    /// </summary>
    static void Store(MatchmakingResponseData match)
    {
        // Only chooses the default match time below. A match for four counts as an arena even if
        // its mode says otherwise.
        var arena = match.mode.Word() == "arena" || match.max_players > 3;
        // The transport's port wins when it is at least 1; otherwise the other server block's is
        // used, or 0 when there is none.
        var port = match.transport is { port: >= 1 } line ? line.port : match.edgegap?.port ?? 0;
        Set("HAS_DATA", 1);
        Set("MATCH_ID", match.match_id);
        Set("MATCH_REF", match.match_ref);
        Set("ROOM_NAME", FirstOf(match.room_name, match.room_code));
        // Without a sent name, the match id makes one: id 42 gives "match_42". With no id either,
        // it stays empty.
        Set("FUSION_SESSION_NAME", FirstOf(match.fusion_session_name,
            match.match_id.IsBlank() ? "" : $"match_{match.match_id.Trim()}"));
        Set("MATCH_CODE", FirstOf(match.match_code, match.room_code));
        Set("MODE", match.mode);
        Set("ENTRY_FEE", match.entry_fee);
        Set("ENTRY_FEE_AMOUNT", Exact(match.entry_fee_amount, match.entry_fee));
        Set("CURRENCY", match.currency);
        Set("PRIZE_POOL", match.prize_pool);
        Set("PRIZE_POOL_AMOUNT", Exact(match.prize_pool_amount, match.prize_pool));
        Set("PLATFORM_FEE", match.platform_fee);
        Set("WINNER_COUNT", match.winner_count);
        Set("TURN_TIME_SECONDS", match.turn_time_seconds < 1 ? LUDOWYVORN_TURN_SECONDS : match.turn_time_seconds);
        Set("MATCH_TIME_SECONDS", match.match_time_seconds >= 1 ? match.match_time_seconds
            : arena ? LUDOWYVORN_ARENA_SECONDS : LUDOWYVORN_DUEL_SECONDS);
        Set("COUNTDOWN_SECONDS", match.countdown_seconds);
        Set("MAX_PLAYERS", match.max_players);
        Set("LOCAL_PLAYER_ID", match.local_player_id);
        Set("LOCAL_USER_ID", match.local_user_id);
        Set("LOCAL_SEAT_NO", match.local_seat_no);
        Set("COUNTRY_CODE", match.country_code);
        Set("CREATED_AT", match.created_at);
        Set("SHARED_MODE", match.shared_mode ? 1 : 0);
        // The transport's own word comes first. Without it, a shared match is "shared", one with a
        // port is "dedicated", and any other stays empty.
        Set("TRANSPORT_MODE",
            FirstOf(match.transport?.mode, match.shared_mode ? "shared" : port > 0 ? "dedicated" : ""));
        Set("SERVER_IP", FirstOf(match.transport?.address, match.edgegap?.ip));
        Set("SERVER_PORT", port);
        Set("SETTLEMENT_SUBMIT_RESULT_URL", match.settlement?.submit_result_url);
        SecurePrefs.Replace(TokenKey, match.settlement?.settlement_token);
    }

    /// <summary>
    /// Runs after the match is stored. The join ticket and settlement token are kept out of these
    /// lines.
    /// </summary>
    static void Trace(MatchmakingResponseData match, int sentSeat)
    {
        Log.Info($"[MatchFlowIdentityTrace] SESSION_LOAD {Identity(match)}");
        for (var at = 0; at < match.players.Count; at++)
        {
            var player = match.players[at];
            Log.Info($"[MatchFlowIdentityTrace] SESSION_PLAYER index={at} seat={player.seat_no} "
                + $"local={player.is_local} userId={player.user_id} playerId={player.player_id} "
                + $"name={FirstOf(player.display_name, player.name)} "
                + $"avatarId={player.avatar_id} avatarUrl={player.avatar_url} joinStatus={player.join_status}");
        }
        if (match.local_seat_no != sentSeat)
            Log.Info($"[GameplaySessionData] Seat normalized. match={match.match_id} sent={sentSeat} "
                + $"seat={match.local_seat_no}");
        // Seat 0 means unknown; OverrideLocalSeatNo can fill it in later.
        if (match.local_seat_no == 0)
            Log.Warning($"[GameplaySessionData] The local seat will come from the networked match. {Identity(match)}");
    }

    static string Identity(MatchmakingResponseData match) => $"match={match.match_id} mode={match.mode} "
        + $"seat={match.local_seat_no} playerId={match.local_player_id} players={match.players.Count}";

    static decimal Amount(string key, int whole) =>
        LudoMivelExactMoney.TryParse(Text(key), out var amount) ? amount : LudoMivelExactMoney.Money(whole);

    /// <summary>
    /// Writes two decimals with a point in every device language, so 12.5 is stored as "12.50" and
    /// Amount can read it back. Text that is no amount gives way to the whole number.
    /// </summary>
    static string Exact(string? amount, int whole) =>
        (LudoMivelExactMoney.TryParse(amount, out var exact) ? exact : LudoMivelExactMoney.Money(whole))
        .ToString("0.00", CultureInfo.InvariantCulture);

    static string FirstOf(string? first, string? second) => (first.IsBlank() ? second : first) ?? "";

    /// <summary>
    /// These two readers take the full key, while both Set methods add the prefix themselves.
    /// </summary>
    static string Text(string key) => App.Settings.GetText(key);
    static int Int(string key) => App.Settings.GetInt(key);
    static void Set(string name, string? value) => App.Settings.SetText(Prefix + name, value);
    static void Set(string name, int value) => App.Settings.SetInt(Prefix + name, value);
}
