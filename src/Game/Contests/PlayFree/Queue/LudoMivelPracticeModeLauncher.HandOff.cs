/*
 * Takes a complete match reply to the loaded board. Launch fills in the practice defaults,
 * captures the roster, walks the sheet through its stages and calls PrepareGameplayLaunch, which
 * checks the reply and stores the session in the shared session data and App.Settings. Only after
 * that succeeds is the gameplay scene loaded. The stored values must be in place before the load,
 * since the board reads them from there.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Sheet = LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;

namespace LudoMivel.Game;

// From a complete match to its board.
public sealed partial class LudoMivelPracticeModeLauncher
{
    /// <summary>Whatever the backend has sent, the match is a free one for two.</summary>
    public static void ApplyPracticeDefaults(MatchmakingResponse? reply)
    {
        reply?.NormalizeLegacyPayload();
        if (reply?.data is not { } match) return;
        (match.mode, match.shared_mode) = (LudoMivelPracticeAcademyDefaults.ModeKey, true);
        (match.transport ??= new()).mode = "shared";
        (match.entry_fee, match.prize_pool, match.platform_fee, match.winner_count) = (0, 0, 0, 1);
        // Counts and times below 1 take defaults, while a positive value from the backend is kept:
        // 0 players becomes 2, 4 stays 4.
        if (match.max_players < 1) match.max_players = 2;
        if (match.match_time_seconds < 1) match.match_time_seconds = LudoMivelPracticeAcademyDefaults.MatchSeconds;
        if (match.turn_time_seconds < 1) match.turn_time_seconds = MatchClocks.Turn;
        match.country_code = match.country_code.Or(LudoMivelSession.CountryCode);
    }

    /// <summary>Stores all that board, settlement and result read. A reply that is refused erases nothing.</summary>
    public static bool PrepareGameplayLaunch(MatchmakingResponse? reply, AcademyState academy)
    {
        reply?.NormalizeLegacyPayload();
        // Checked before the clears below, so a reply failing here leaves the earlier session data
        // in place.
        if (reply is not { success: true, data: { } match } || match.GetAuthoritativePayloadFailureReason() != "")
            return false;
        GameplaySessionData.Clear();
        LocalCupSessionData.Clear();
        GlobalCombatSessionData.Clear();
        if (!GameplaySessionData.LoadFromMatchmakingResponse(reply)) return false;
        MatchExit.SetOldResultAside();

        var store = App.Settings;
        var currency = academy.RewardCurrencyCode
            .Or(LudoMivelRuntimeFallbackResolver.ResolveCurrencyCode(null, LudoMivelSession.CountryCode));
        foreach (var key in LudoMivelPracticePostMatchRefresh.ModeKeys.Append("GAMEPLAY_SESSION_MODE"))
            store.SetText(key, LudoMivelPracticeAcademyDefaults.ModeKey);
        foreach (var amount in (string[])["ENTRY_FEE", "PRIZE_POOL", "PLATFORM_FEE"])
            store.SetInt("GAMEPLAY_SESSION_" + amount, 0);
        // The reward is stored under display keys of its own, as the session's prize pool is
        // written as 0 above.
        store.SetFloat("LUDOMIVEL_PRACTICE_DISPLAY_PRIZE_POOL", Math.Max(0, academy.WinnerRewardAmount));
        store.SetText("LUDOMIVEL_PRACTICE_DISPLAY_PRIZE_CURRENCY", currency.Trim());
        academy.StoreReward(currency);
        (string, string)[] resume =
        [
            ("active_match_id", GameplaySessionData.MatchId), ("resume_match_id", GameplaySessionData.MatchId),
            ("resume_room_code", Words.FirstNonEmpty(
                GameplaySessionData.NetworkSessionName, GameplaySessionData.RoomName, GameplaySessionData.MatchCode)),
            ("resume_gameplay_scene", SceneNames.Gameplay),
        ];
        // A blank value is not written, so its key keeps what it held before.
        foreach (var (key, value) in resume)
            if (!value.IsBlank()) store.SetText(key, value);
        MatchmakingSelectionSession.SetPrizeRules("0", 1, "100", "0", "0", "score_then_position");
        ModeEntryGameplayHandoff.MarkReadyForGameplay();
        LudoMivelPracticePostMatchRefresh.MarkPracticeMatchStarted();
        return true;
    }

    IEnumerator Launch(MatchmakingResponse reply)
    {
        // From here CancelActiveMatchmaking does nothing, as it acts only in Searching and Idle.
        phase = Phase.Launching;
        ApplyPracticeDefaults(reply);
        // A reply from AwaitStart reaches the roster here for the first time, and now with its
        // defaults filled in.
        LudoMivelAAAMatchFlowLiveRoster.Capture(FlowMode.Duel, reply);
        Show(StageId.Found, "Opponent found. Locking match...");
        yield return Wait.RealSeconds(0.45f);
        Show(StageId.Sync, "Confirming practice session...");
        yield return Wait.RealSeconds(0.35f);
        if (!PrepareGameplayLaunch(reply, LudoMivelPracticeModeService.Resolve().State))
        {
            // Dropped so that Fail shows the message without calling the starter's callback.
            failed = null;
            Fail("Practice match data is incomplete. Please try again.");
            yield break;
        }
        yield return Wait.RealSeconds(0.45f);
        // The countdown is the board's.
        Show(StageId.Start, "Loading board...");
        yield return Wait.RealSeconds(0.15f);
        // Idle comes before Changed, so listeners already read IsMatchmaking as false. The waits
        // up to here add up to 1.4 seconds.
        phase = Phase.Idle;
        Sheet.SetCancelHandler(Sheet.Mode.Duel, null);
        Changed?.Invoke();
        LudoMivelAAAMatchFlowSceneRuntime.PersistAcrossGameplayLoad();
        App.Scenes.Load(SceneNames.Gameplay);
    }
}
