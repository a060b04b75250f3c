/*
 * Keeps one run of the worldwide event in the app settings under GC_ names, with its token, owner
 * and server seed in SecurePrefs. Nothing is cached, so each property reads the store again.
 * MarkJoined stores an entry without a run and Save a run that has begun, both by way of SetEvent,
 * SetEntry and SetRun. Checkpoints, MarkFinished and MarkSubmitted then move status, score and
 * turns along. ShowEvent has to run before new lobby figures are written, because it deletes them
 * when the event or player differs.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// The entry and run of the worldwide event: joined first, then started, played and submitted. What the lobby shows
/// about the event belongs to that event and player alone, and goes when another takes their place.
/// </summary>
public static class GlobalCombatSessionData
{
    const int DefaultMoves = 30;
    const string Prefix = "GC_";
    const string TokenKey = Prefix + "RUN_TOKEN";
    const string OwnerKey = Prefix + "RUN_USER";
    const string SeedKey = Prefix + "SERVER_SEED";
    /// <summary>
    /// CashLabels.IsMissing counts this dash as no prize, so Save can still fill in a label that
    /// reads as this default.
    /// </summary>
    const string NoPrize = "—";

    /// <summary>
    /// ShowEvent and Clear both delete by this list. A lobby figure left out of it would pass from
    /// one event or player to the next.
    /// </summary>
    static readonly string[] PresentationKeys =
    [
        "PRIZE_POOL_LABEL", "PRIZE_CURRENCY_CODE", "BEST_SCORE", "CURRENT_RANK", "ATTEMPTS_USED", "MAX_ATTEMPTS",
        "EVENT_STATUS",
    ];

    static readonly char[] CurrencySigns = ['D', '₦', '$', '€', '£', '₵'];

    public static bool HasData => Int(Prefix + "HAS_DATA") == 1;
    public static int EventId => Int(Prefix + "EVENT_ID");
    public static string EventRef => Text(Prefix + "EVENT_REF");
    public static string EventTitle => Text(Prefix + "EVENT_TITLE", "Global Combat");
    public static int EntryId => Int(Prefix + "ENTRY_ID");
    public static int EntryNo => Int(Prefix + "ENTRY_NO", EntryId);

    /// <summary>0 while the player has only joined.</summary>
    public static int RunId => Int(Prefix + "RUN_ID");

    /// <summary>A run of this contest is stored, whatever has become of it.</summary>
    public static bool HasStartedRun => HasData && RunId >= 1 && !IsLocalCup;

    public static string RunRef => Text(Prefix + "RUN_REF");

    /// <summary>Authorises the run's submission and turn events, so it lies in the encrypted store.</summary>
    public static string RunToken
    {
        get => SecurePrefs.GetMoved(TokenKey);
        set => SecurePrefs.Replace(TokenKey, value);
    }

    /// <summary>The player who started the run; another one may be signed in by now.</summary>
    public static string OwnerId => SecurePrefs.GetString(OwnerKey).Or(AuthService.GetUserId());

    public static int MovesAllowed => Math.Max(1, Int(Prefix + "MOVES_ALLOWED", DefaultMoves));
    public static int AllowedMoves => MovesAllowed;
    public static int MovesRemaining => Math.Max(0, Int(Prefix + "MOVES_REMAINING", MovesAllowed));
    public static long CurrentScore => Long(Prefix + "CURRENT_SCORE");
    public static long BestScore => Long(Prefix + "BEST_SCORE");
    public static string PrizePoolLabel => Text(Prefix + "PRIZE_POOL_LABEL", NoPrize);
    public static string PrizeCurrencyCode => Text(Prefix + "PRIZE_CURRENCY_CODE");
    public static int CurrentRank => Math.Max(0, Int(Prefix + "CURRENT_RANK"));
    public static int AttemptsUsed => Math.Max(0, Int(Prefix + "ATTEMPTS_USED"));
    public static int MaxAttempts => Math.Max(0, Int(Prefix + "MAX_ATTEMPTS"));
    public static string EventStatus => Text(Prefix + "EVENT_STATUS");
    public static string Status => Text(Prefix + "STATUS");
    public static string ContestType => Text(Prefix + "CONTEST_TYPE", "global_combat");
    public static string ReturnSceneName => Text(Prefix + "RETURN_SCENE_NAME", SceneNames.Home);
    public static bool OpenLeaderboardOnReturn => Int(Prefix + "OPEN_LEADERBOARD_ON_RETURN") == 1;

    public static bool IsLocalCup => ContestType.Equals("local_cup", StringComparison.OrdinalIgnoreCase);
    public static string ModeDisplayName => IsLocalCup ? "Local Cup" : "Global Combat";
    public static string ModeDisplayNameUpper => IsLocalCup ? "LOCAL CUP" : "GLOBAL COMBAT";

    /// <summary>
    /// The path is spelt out for each contest because its last part differs as well, submit-run.php
    /// against submit-score.php.
    /// </summary>
    public static string SubmitScoreUrl =>
        Address(Prefix + "SUBMIT_SCORE_URL",
            IsLocalCup ? "local-cup/submit-run.php" : "global-combat/submit-score.php");

    public static string GetMyResultUrl => Address(Prefix + "GET_MY_RESULT_URL", $"{Folder}/get-my-result.php");
    public static string GetLeaderboardUrl => Address(Prefix + "GET_LEADERBOARD_URL", $"{Folder}/get-leaderboard.php");

    static string Folder => IsLocalCup ? "local-cup" : "global-combat";

    /// <summary>
    /// A prize pool above 0 in GameplaySessionData makes up for a missing label. Turns need all
    /// three ids, so an entry that was only joined, with run id 0, is not ready. The best score
    /// goes by whether its key exists, so a stored 0 counts as known.
    /// </summary>
    public static SoloRunReadiness GetStartupHudReadiness() => new(
        PrizePool: !CashLabels.IsMissing(Text(Prefix + "PRIZE_POOL_LABEL")) || GameplaySessionData.DisplayPrizePool > 0,
        TurnsLeft: HasData && EventId > 0 && EntryId > 0 && RunId > 0,
        BestScore: HasData && App.Settings.Has(Prefix + "BEST_SCORE"));

    /// <summary>The player has an entry and no run yet.</summary>
    public static void MarkJoined(GlobalCombatJoinEventData? joined, GlobalCombatJoinEntryData? entry)
    {
        if (joined is null || entry is null) return;
        var moves = entry.allowed_moves_snapshot < 1 ? DefaultMoves : entry.allowed_moves_snapshot;
        // Comes before BEST_SCORE is set below, which it would otherwise delete for a new event or
        // player.
        ShowEvent(joined.event_id);
        SetEvent(joined.event_id, joined.event_ref, joined.title);
        SetEntry(entry.entry_id, entry.entry_ref, entry.entry_no, entry.entry_wyvorn_coins);
        // Run id 0 keeps HasStartedRun false until Save brings a real one, and no turn of the
        // allowance is spent yet.
        SetRun(0, "", "", moves, moves, score: 0, seed: "", FirstText(entry.status, "joined"));
        Set("BEST_SCORE", Math.Max(0, entry.best_score_snapshot));
        App.Settings.Save();
    }

    /// <summary>The run has begun.</summary>
    public static void Save(GlobalCombatSessionResponse? reply)
    {
        // A refused reply, or one without its event, entry or run, changes nothing, so a stored
        // run is not half overwritten.
        if (reply is not { success: true, @event: { } played, entry: { } entry, run: { } run }) return;
        var moves = run.moves_allowed < 1 ? DefaultMoves : run.moves_allowed;
        SetEvent(played.event_id, played.event_ref, played.title);
        SetEntry(entry.entry_id, entry.entry_ref, entry.entry_no, entry.entry_wyvorn_coins);
        // Without a token the run's reference serves as one. A remaining count below 1 becomes the
        // full allowance: with 20 moves allowed and 0 remaining, 20 are stored.
        SetRun(run.run_id, run.run_ref, FirstText(run.run_token, run.run_ref), moves,
            run.moves_remaining < 1 ? moves : run.moves_remaining, run.current_score, run.server_seed,
            FirstText(run.status, "active"));
        HomeResumePause.End();
        // Must precede the reads of PrizePoolLabel and BestScore below, or another event's prize
        // and best score would be taken for this one's.
        ShowEvent(played.event_id);
        if (CashLabels.IsMissing(PrizePoolLabel) && !played.prize_pool_cash.IsBlank())
            Set("PRIZE_POOL_LABEL", PrizePoolText(played.prize_pool_cash, played.prize_currency_code));
        SetUnlessBlank("PRIZE_CURRENCY_CODE", played.prize_currency_code);
        // The higher one wins: with 900 stored and 700 in the entry, 900 stays.
        Set("BEST_SCORE", Math.Max(BestScore, entry.best_score_snapshot));
        App.Settings.Save();
    }

    /// <summary>What the lobby shows about the event, for the display beside the board.</summary>
    public static void SetLobbySnapshot(int eventId, string? prizePoolLabel, string? prizeCurrencyCode, long bestScore,
        int currentRank, int attemptsUsed, int maxAttempts, string? eventStatus)
    {
        if (eventId > 0) ShowEvent(eventId);
        if (!CashLabels.IsMissing(prizePoolLabel))
            Set("PRIZE_POOL_LABEL", LudoMivelExactMoney.NormalizeCashLabel(prizePoolLabel));
        SetUnlessBlank("PRIZE_CURRENCY_CODE", prizeCurrencyCode);
        // A best score or rank of 0 leaves the stored one alone, and the best score only rises.
        // The attempts below are written even when they are 0.
        if (bestScore > 0) Set("BEST_SCORE", Math.Max(BestScore, bestScore));
        if (currentRank > 0) Set("CURRENT_RANK", currentRank);
        Set("ATTEMPTS_USED", Math.Max(0, attemptsUsed));
        Set("MAX_ATTEMPTS", Math.Max(0, maxAttempts));
        SetUnlessBlank("EVENT_STATUS", eventStatus);
        App.Settings.Save();
    }

    /// <summary>What the backend confirmed counts, also when it is less than what is stored.</summary>
    public static void ApplyConfirmedCheckpointProgress(int movesMade, long score)
    {
        // A checkpoint that arrives after the submission must not change the final figures. A run
        // that is merely finished still takes it.
        if (!HasData || Status.Equals("submitted", StringComparison.OrdinalIgnoreCase)) return;
        Set("CURRENT_SCORE", Math.Max(0, score));
        // With 30 moves allowed, 12 made leave 18, and 35 made leave 0 instead of a negative
        // count.
        Set("MOVES_REMAINING", Math.Max(0, MovesAllowed - Math.Max(0, movesMade)));
        App.Settings.Save();
    }

    public static void SetBestScore(long score)
    {
        Set("BEST_SCORE", Math.Max(0, score));
        App.Settings.Save();
    }

    /// <summary>The last turn is played, and the score is still to be accepted.</summary>
    public static void MarkFinished()
    {
        Set("STATUS", "finished");
        App.Settings.Save();
    }

    /// <summary>The run is over; the lobby will open its result.</summary>
    public static void MarkSubmitted(long score)
    {
        if (!HasData) return;
        Set("STATUS", "submitted");
        Set("CURRENT_SCORE", score);
        if (BestScore < score) Set("BEST_SCORE", score);
        Set("MOVES_REMAINING", 0);
        Set("RESULT_EVENT_ID", EventId);
        // Saves as well, which covers the values set above, so it stays last.
        SetOpenResultOnLanding(true);
    }

    public static void SetOpenLeaderboardOnReturn(bool open)
    {
        Set("OPEN_LEADERBOARD_ON_RETURN", open ? 1 : 0);
        App.Settings.Save();
    }

    public static void SetOpenResultOnLanding(bool open)
    {
        Set("OPEN_RESULT_ON_LANDING", open ? 1 : 0);
        App.Settings.Save();
    }

    public static void Clear()
    {
        // Takes in each setting this class writes; a new key has to be added here or it outlives
        // the run. BEST_SCORE and the other lobby figures come in through PresentationKeys.
        // LocalCupSessionData.SaveRun relies on this to make room for a cup run.
        foreach (var name in (string[])
            [
                "HAS_DATA", "EVENT_ID", "EVENT_REF", "EVENT_TITLE", "ENTRY_ID", "ENTRY_REF", "ENTRY_NO",
                "ENTRY_WYVORN_COINS", "RUN_ID", "RUN_REF", "MOVES_ALLOWED", "MOVES_REMAINING", "CURRENT_SCORE",
                "PRESENTATION_EVENT_ID", "PRESENTATION_USER", "STATUS", "CONTEST_TYPE", "SUBMIT_SCORE_URL",
                "GET_MY_RESULT_URL", "GET_LEADERBOARD_URL", "RETURN_SCENE_NAME", "OPEN_LEADERBOARD_ON_RETURN",
                "RESULT_EVENT_ID", "OPEN_RESULT_ON_LANDING", .. PresentationKeys,
            ])
            App.Settings.Delete(Prefix + name);
        SecurePrefs.DeleteKey(TokenKey);
        SecurePrefs.DeleteKey(OwnerKey);
        SecurePrefs.DeleteKey(SeedKey);
        App.Settings.Save();
    }

    static void SetEvent(int id, string reference, string title)
    {
        Set("HAS_DATA", 1);
        Set("EVENT_ID", id);
        Set("EVENT_REF", reference);
        Set("EVENT_TITLE", FirstText(title, "Global Combat"));
    }

    static void SetEntry(int id, string reference, int number, string coins)
    {
        Set("ENTRY_ID", id);
        Set("ENTRY_REF", reference);
        Set("ENTRY_NO", number < 1 ? id : number);
        Set("ENTRY_WYVORN_COINS", coins);
    }

    /// <summary>
    /// Replaces the run as a whole, for a joined entry as well as a started run, so no progress of
    /// an earlier one is left. It does not save; the callers do that after their last value.
    /// </summary>
    static void SetRun(int id, string reference, string token, int moves, int remaining, long score, string seed,
        string status)
    {
        Set("RUN_ID", id);
        Set("RUN_REF", reference);
        RunToken = token;
        // Recorded now because OwnerId would otherwise fall back to whoever is signed in when it
        // is read.
        SecurePrefs.SetString(OwnerKey, AuthService.GetUserId());
        Set("MOVES_ALLOWED", moves);
        Set("MOVES_REMAINING", remaining);
        Set("CURRENT_SCORE", score);
        // The dice of the run may follow from it.
        SecurePrefs.Replace(SeedKey, seed);
        Set("STATUS", status);
        Set("CONTEST_TYPE", "global_combat");
        Set("RETURN_SCENE_NAME", SceneNames.Home);
        // Address prefers a stored text, so one left from an earlier run would win over the
        // backend's default.
        foreach (var address in (string[])["SUBMIT_SCORE_URL", "GET_MY_RESULT_URL", "GET_LEADERBOARD_URL"])
            App.Settings.Delete(Prefix + address);
    }

    /// <summary>
    /// Makes the lobby figures those of this event and the signed-in player. With event 7 stored
    /// for the same player, 7 keeps them, while 8 deletes them and is recorded as the event shown.
    /// </summary>
    static void ShowEvent(int eventId)
    {
        var player = AuthService.GetUserId();
        // Figures without a recorded player pass as the current one's, though the event still has
        // to match.
        var isPlayers = Text(Prefix + "PRESENTATION_USER", player) == player;
        Set("PRESENTATION_USER", player);
        if (isPlayers && Int(Prefix + "PRESENTATION_EVENT_ID") == eventId) return;
        foreach (var name in PresentationKeys) App.Settings.Delete(Prefix + name);
        Set("PRESENTATION_EVENT_ID", eventId);
    }

    /// <summary>An amount with its sign; a text that has one already, or is no number, stays as it is.</summary>
    internal static string PrizePoolText(string? amount, string? currencyCode)
    {
        if (amount.IsBlank()) return NoPrize;
        var trimmed = amount!.Trim();
        // "₦12,500" and "TBA" come back trimmed, the first for its sign and the second because it
        // does not parse. "12,500" loses its comma, parses as 12500 and goes on to get its prefix.
        if (trimmed.IndexOfAny(CurrencySigns) >= 0
            || !decimal.TryParse(
                trimmed.Replace(",", ""), NumberStyles.Any, CultureInfo.InvariantCulture, out var pool))
            return trimmed;
        return KnownMarkets.Prefix(currencyCode, market => market.Prize) + LudoMivelExactMoney.Grouped(pool);
    }

    /// <summary>The default follows the configured backend, so it is worked out at every reading.</summary>
    static string Address(string key, string path) =>
        Text(key) is var stored && !stored.IsBlank() ? stored : LudoMivelBackendConfig.Load().BuildUrl(path);

    static string FirstText(string text, string fallback) => text.IsBlank() ? fallback : text;

    static string Text(string key, string fallback = "") => App.Settings.GetText(key, fallback);

    static int Int(string key, int fallback = 0) => App.Settings.GetInt(key, fallback);

    static long Long(string key) => long.TryParse(Text(key), CultureInfo.InvariantCulture, out var score) ? score : 0;

    static void Set(string name, string? value) => App.Settings.SetText(Prefix + name, value);

    /// <summary>
    /// The argument's type picks the overload. An int is stored as a number and read by Int, a long
    /// as text and read by Long, so a score has to be passed as a long.
    /// </summary>
    static void Set(string name, int value) => App.Settings.SetInt(Prefix + name, value);

    // Scores go beyond what a whole-number setting holds.
    static void Set(string name, long score) => Set(name, score.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// A blank value means that the caller has nothing new, so the stored one stays.
    /// </summary>
    static void SetUnlessBlank(string name, string? value)
    {
        if (!value.IsBlank()) Set(name, value!.Trim());
    }
}
