/*
 * Keeps one run of the country cup in the app settings, and its tokens and owner in SecurePrefs.
 * SaveRun writes a fresh run and clears the Global Combat one. RecordMoveMade and
 * ApplyConfirmedCheckpointProgress move it along while IsPlaying holds, and MarkFinished and
 * MarkSubmitted change its status. A second copy of the ids and token, under the pending keys,
 * outlasts Clear until SaveRun overwrites it or ClearPendingSubmissionIdentity deletes it.
 * RestoreAuthoritativeResumeContext chains these steps to take up a run again.
 */
namespace LudoMivel.Game;

/// <summary>
/// The active run of the country cup, from its start in the lobby until it is submitted. What a late submission needs
/// stays until the next run begins.
/// </summary>
public static class LocalCupSessionData
{
    const int DefaultMoves = 30;

    /// <summary>
    /// Event, run, moves and title are each stored under two keys. SaveRun writes the same value to
    /// both, and reading takes the first that is not 0 or blank, so a change to one has to reach
    /// the other.
    /// </summary>
    const string EventKey = "LUDOMIVEL_LOCAL_CUP_EVENT_ID";
    const string EventKey2 = "LocalCupEventId";
    const string RunKey = "LUDOMIVEL_LOCAL_CUP_RUN_ID";
    const string RunKey2 = "LocalCupRunId";
    const string MovesKey = "LUDOMIVEL_LOCAL_CUP_ALLOWED_MOVES";
    const string MovesKey2 = "LocalCupAllowedMoves";
    const string TitleKey = "LUDOMIVEL_LOCAL_CUP_TITLE";
    const string TitleKey2 = "LocalCupTitle";
    const string TokenKey = "LocalCupRunToken";
    const string OlderTokenKey = "LUDOMIVEL_LOCAL_CUP_RUN_TOKEN";
    const string OwnerKey = "LocalCupRunUser";
    /// <summary>
    /// The four pending keys are absent from RunKeys, so Clear leaves them for a late submission.
    /// </summary>
    const string PendingEventKey = "LUDOMIVEL_LOCAL_CUP_PENDING_EVENT_ID";
    const string PendingEntryKey = "LUDOMIVEL_LOCAL_CUP_PENDING_ENTRY_ID";
    const string PendingRunKey = "LUDOMIVEL_LOCAL_CUP_PENDING_RUN_ID";
    const string PendingTokenKey = "LUDOMIVEL_LOCAL_CUP_PENDING_RUN_TOKEN";
    const string EntryKey = "LocalCupEntryId";
    const string EntryNoKey = "LocalCupEntryNo";
    const string ModeKey = "LocalCupModeKey";
    const string RemainingKey = "LocalCupMovesRemaining";
    const string MadeKey = "LocalCupMovesMade";
    const string StatusKey = "LocalCupStatus";
    const string ScoreKey = "LocalCupLastScore";
    const string BestKey = "LocalCupBestScore";
    /// <summary>
    /// Tells a best score of 0 from none, since BestKey reads as 0 in both cases.
    /// </summary>
    const string HasBestKey = "LocalCupHasBestScoreSnapshot";
    const string SubmitKey = "LocalCupSubmitRunUrl";
    const string ResultKey = "LocalCupGetMyResultUrl";
    const string LeaderboardKey = "LocalCupLeaderboardUrl";
    const string SceneKey = "LocalCupBackendGameplayScene";
    const string OpenLeaderboardKey = "LocalCupOpenLeaderboardOnReturn";
    const string ShownEventKey = "LocalCupPresentationEventId";
    const string PrizeKey = "LocalCupPrizePoolLabel";
    const string HasAttemptsKey = "LocalCupHasAttemptState";
    const string UsedKey = "LocalCupAttemptsUsed";
    const string MaxKey = "LocalCupMaxAttempts";
    const string AttemptsLeftKey = "LocalCupAttemptsRemaining";
    const string AttemptsLabelKey = "LocalCupAttemptsLabel";

    static readonly string[] AttemptKeys = [HasAttemptsKey, UsedKey, MaxKey, AttemptsLeftKey, AttemptsLabelKey];

    // The title outlives the run, for the lobby that the player comes back to.
    static readonly string[] RunKeys =
    [
        EventKey, EventKey2, RunKey, RunKey2, MovesKey, MovesKey2, TitleKey2, EntryKey, EntryNoKey, ModeKey,
        RemainingKey, MadeKey, StatusKey, ScoreKey, BestKey, HasBestKey, SubmitKey, ResultKey, LeaderboardKey, SceneKey,
        OpenLeaderboardKey, ShownEventKey, PrizeKey, .. AttemptKeys,
    ];

    public static bool HasData => RunId > 0 || !RunToken.IsBlank();
    public static bool IsRunSubmitted => Status.Equals("submitted", StringComparison.OrdinalIgnoreCase);
    public static bool HasActiveUnsubmittedRun => HasData && !IsRunSubmitted;

    public static int EventId => FirstInt(EventKey, EventKey2, 0);
    public static int RunId => FirstInt(RunKey, RunKey2, 0);
    public static int EntryId => Store.GetInt(EntryKey, RunId);
    public static int EntryNo => Store.GetInt(EntryNoKey, RunId);
    public static string EventRef => $"LOCAL_CUP_{EventId}";

    /// <summary>Authorises the run's submission.</summary>
    public static string RunToken =>
        SecurePrefs.GetMoved(TokenKey) is var token && !token.IsBlank() ? token : SecurePrefs.GetMoved(OlderTokenKey);

    /// <summary>
    /// The same text as the token, so it needs the same care when shown or logged.
    /// </summary>
    public static string RunRef => RunToken;

    /// <summary>The player who started the run; another one may be signed in by now.</summary>
    public static string OwnerId => SecurePrefs.GetString(OwnerKey).Or(AuthService.GetUserId());

    /// <summary>The run that was started last, also after it was cleared.</summary>
    public static int PendingRunId => Store.GetInt(PendingRunKey);

    public static int PendingEventId => Store.GetInt(PendingEventKey);
    public static int PendingEntryId => Store.GetInt(PendingEntryKey);
    public static string PendingRunToken => SecurePrefs.GetMoved(PendingTokenKey);

    public static int AllowedMoves => Math.Max(1, FirstInt(MovesKey, MovesKey2, DefaultMoves));
    public static int MovesRemaining => Math.Max(0, Store.GetInt(RemainingKey, AllowedMoves));
    /// <summary>
    /// Without a count of its own it is what has gone from the allowance: 30 allowed and 18
    /// remaining give 12.
    /// </summary>
    public static int MovesMade => Math.Max(0, Store.GetInt(MadeKey, AllowedMoves - MovesRemaining));
    public static string Status => Store.GetText(StatusKey);
    public static int CurrentScore => Store.GetInt(ScoreKey);
    public static int BestScore => Store.GetInt(BestKey);
    public static bool HasBestScoreSnapshot => Store.GetInt(HasBestKey) == 1;

    /// <summary>
    /// TitleKey survives Clear, so the last cup's name is still given then. The mode's name serves
    /// when neither key has a title.
    /// </summary>
    public static string Title =>
        FirstText(Store.GetText(TitleKey), FirstText(Store.GetText(TitleKey2), ModeDisplayName));

    public static string SubmitRunUrl => Address(SubmitKey, "local-cup/submit-run.php");
    public static string SubmitScoreUrl => SubmitRunUrl;
    public static string GetMyResultUrl => Address(ResultKey, "local-cup/get-my-result.php");
    public static string LeaderboardUrl => Address(LeaderboardKey, "local-cup/get-leaderboard.php");
    public static string GetLeaderboardUrl => LeaderboardUrl;
    public static string BackendGameplayScene => Store.GetText(SceneKey);
    public static bool OpenLeaderboardOnReturn => Store.GetInt(OpenLeaderboardKey) == 1;
    public static string ReturnSceneName => SceneNames.Home;
    public static string ModeDisplayName => "Local Cup";
    public static string ModeDisplayNameUpper => "LOCAL CUP";

    public static bool HasAttemptState => Store.GetInt(HasAttemptsKey) == 1;
    public static int AttemptsUsed => Math.Max(0, Store.GetInt(UsedKey));
    public static int MaxAttempts => Math.Max(0, Store.GetInt(MaxKey));

    /// <summary>-1 when unknown.</summary>
    public static int AttemptsRemaining => Math.Max(-1, Store.GetInt(AttemptsLeftKey, -1));

    public static string AttemptsLabel => Store.GetText(AttemptsLabelKey);
    public static string PrizePoolLabel => Store.GetText(PrizeKey);

    static SettingsStore Store => App.Settings;

    /// <summary>
    /// Any stored run makes the turns ready, because AllowedMoves has a default. The best score
    /// needs its mark, so that a missing one does not pass for 0.
    /// </summary>
    public static SoloRunReadiness GetResumeHudReadiness() => new(
        PrizePool: !CashLabels.IsMissing(PrizePoolLabel) || GameplaySessionData.DisplayPrizePool > 0,
        TurnsLeft: HasData,
        BestScore: HasData && HasBestScoreSnapshot);

    public static void SaveRun(int eventId, int runId, string runToken, int allowedMoves) =>
        SaveRun(new(eventId, runId, runToken, allowedMoves));

    public static void SaveRun(LocalCupRun run)
    {
        HomeResumePause.End();
        // The device holds one run. One of the other contest would lend this its name and its figures.
        if (run.RunId > 0) GlobalCombatSessionData.Clear();
        var entryId = run.EntryId < 1 ? run.RunId : run.EntryId;
        var moves = run.AllowedMoves < 1 ? DefaultMoves : run.AllowedMoves;
        var title = FirstText(run.Title, ModeDisplayName);
        foreach (var key in (string[])[EventKey, EventKey2, PendingEventKey]) Store.SetInt(key, run.EventId);
        // A LocalCupRun carries no entry number, so the run id serves as one.
        foreach (var key in (string[])[RunKey, RunKey2, EntryNoKey, PendingRunKey]) Store.SetInt(key, run.RunId);
        foreach (var key in (string[])[EntryKey, PendingEntryKey]) Store.SetInt(key, entryId);
        foreach (var key in (string[])[MovesKey, MovesKey2, RemainingKey]) Store.SetInt(key, moves);
        foreach (var key in (string[])[TitleKey, TitleKey2]) Store.SetText(key, title);
        // Were it left, RunToken could return it for a run that comes with a blank token.
        SecurePrefs.DeleteKey(OlderTokenKey);
        SecurePrefs.Replace(TokenKey, run.RunToken);
        SecurePrefs.SetString(OwnerKey, AuthService.GetUserId());
        // A copy of its own, since Clear deletes the one under TokenKey.
        SecurePrefs.Replace(PendingTokenKey, run.RunToken);
        Store.SetText(ModeKey, "local_cup_solo");
        // A blank address makes Address fall back to the backend's. The run brings no result
        // address, so a stored one is deleted below.
        Store.SetText(SubmitKey, run.SubmitUrl);
        Store.Delete(ResultKey);
        Store.SetText(LeaderboardKey, run.LeaderboardUrl);
        Store.SetText(SceneKey, run.GameplayScene);
        Store.SetText(StatusKey, "active");
        Store.SetInt(MadeKey, 0);
        Store.SetInt(ScoreKey, 0);
        // Replaces the stored best, even by a lower one, and the mark below makes a 0 count as
        // known.
        Store.SetInt(BestKey, Whole(run.BestScore));
        Store.SetInt(HasBestKey, 1);
        Store.SetInt(OpenLeaderboardKey, 0);
        // Without known attempts, the counters of the previous run must not stay behind.
        if (run.Attempts is { IsKnown: true } attempts) Write(attempts);
        else Delete(AttemptKeys);
        Store.Save();
    }

    /// <summary>Takes up a run where the backend says it stands.</summary>
    public static void RestoreAuthoritativeResumeContext(LocalCupRun run, int confirmedMove, long confirmedScore,
        string? prizePoolLabel)
    {
        // Goes first because it sets the status to active and the moves made to 0. Done later, it
        // would undo a confirmed 12 of 30, and a status of submitted left from before would have
        // the checkpoint ignored. The blank addresses let the backend's defaults apply.
        SaveRun(run with { SubmitUrl = "", LeaderboardUrl = "" });
        ApplyConfirmedCheckpointProgress(confirmedMove, confirmedScore);
        SetLobbySnapshot(run.EventId, prizePoolLabel, run.BestScore, run.Attempts);
    }

    /// <summary>What the backend confirmed counts, even when it is less than what is stored.</summary>
    public static void ApplyConfirmedCheckpointProgress(int movesMade, long score)
    {
        if (!IsPlaying) return;
        WriteMoves(Math.Max(0, movesMade));
        Store.SetInt(ScoreKey, Whole(score));
        Store.Save();
    }

    /// <summary>A move on the board. The count never falls.</summary>
    public static void RecordMoveMade(int movesMade)
    {
        if (!IsPlaying || movesMade <= 0) return;
        // With 12 stored, a late 10 leaves 12 and a 13 is taken, so a stale report gives no turns
        // back.
        WriteMoves(Math.Max(movesMade, MovesMade));
        Store.Save();
    }

    /// <summary>What the lobby shows about the event, for the display beside the board.</summary>
    public static void SetLobbySnapshot(int eventId, string? prizePoolLabel, long bestScore,
        LocalCupAttempts? attempts)
    {
        // Runs before the new values are written, as it would delete them afterwards. An event id
        // below 1 leaves the shown event as it is.
        if (eventId > 0 && eventId != Store.GetInt(ShownEventKey))
        {
            Delete([PrizeKey, HasBestKey]);
            Store.SetInt(ShownEventKey, eventId);
        }
        if (!CashLabels.IsMissing(prizePoolLabel))
            Store.SetText(PrizeKey, LudoMivelExactMoney.NormalizeCashLabel(prizePoolLabel));
        // A negative score stands for none and leaves both keys alone, while 0 is a known score.
        // With 500 stored, 300 leaves 500.
        if (bestScore >= 0)
        {
            Store.SetInt(BestKey, Math.Max(Whole(bestScore), BestScore));
            Store.SetInt(HasBestKey, 1);
        }
        // Unknown attempts leave the stored ones in place, whereas SaveRun deletes them.
        if (attempts is { IsKnown: true }) Write(attempts);
        Store.Save();
    }

    /// <summary>
    /// Writes without asking IsKnown, so even a record of zeros turns HasAttemptState on.
    /// </summary>
    public static void SaveAttemptState(LocalCupAttempts attempts)
    {
        Write(attempts);
        Store.Save();
    }

    public static void SetBestScore(long score)
    {
        Store.SetInt(BestKey, Whole(score));
        Store.Save();
    }

    /// <summary>The last turn is played, and the score is still to be accepted.</summary>
    public static void MarkFinished()
    {
        // The run still counts as being played, so a confirmed checkpoint can correct its figures
        // until it is submitted.
        Store.SetText(StatusKey, "finished");
        Store.Save();
    }

    public static void MarkSubmitted(long score)
    {
        Store.SetText(StatusKey, "submitted");
        Store.SetInt("LUDOMIVEL_CUP_PLAYER_BADGE", 1);
        // Uses up the allowance whatever was counted before: of 30 moves, 30 are made and 0
        // remain.
        WriteMoves(AllowedMoves);
        Store.SetInt(ScoreKey, Whole(score));
        Store.SetInt(BestKey, Math.Max(BestScore, Whole(score)));
        Store.Save();
    }

    public static void SetOpenLeaderboardOnReturn(bool open)
    {
        Store.SetInt(OpenLeaderboardKey, open ? 1 : 0);
        Store.Save();
    }

    /// <summary>
    /// Forgets the identity kept for a late submission and leaves the active run's own keys alone.
    /// Call it once no submission needs that identity any more.
    /// </summary>
    public static void ClearPendingSubmissionIdentity()
    {
        Delete([PendingEventKey, PendingEntryKey, PendingRunKey]);
        SecurePrefs.DeleteKey(PendingTokenKey);
        Store.Save();
    }

    /// <summary>
    /// Drops the run but keeps TitleKey and the pending identity, so the lobby still has a name and
    /// a late submission its ids and token.
    /// </summary>
    public static void Clear()
    {
        Delete(RunKeys);
        SecurePrefs.DeleteKey(TokenKey);
        SecurePrefs.DeleteKey(OwnerKey);
        SecurePrefs.DeleteKey(OlderTokenKey);
        Store.Save();
    }

    /// <summary>
    /// An event id alone is enough, so progress is also taken when neither a run id nor a token is
    /// stored. A status of finished does not end it.
    /// </summary>
    static bool IsPlaying => !IsRunSubmitted && (HasData || EventId > 0);

    /// <summary>
    /// Keeps the two counts in step, so progress should be written through here. With 30 allowed,
    /// 12 made leave 18, and 35 made are stored as 35 with 0 remaining.
    /// </summary>
    static void WriteMoves(int made)
    {
        Store.SetInt(MadeKey, made);
        Store.SetInt(RemainingKey, Math.Max(0, AllowedMoves - made));
    }

    /// <summary>
    /// Does not save; the callers do so afterwards. Remaining may go down to -1, for unknown, while
    /// the other two counters stop at 0.
    /// </summary>
    static void Write(LocalCupAttempts attempts)
    {
        Store.SetInt(HasAttemptsKey, 1);
        Store.SetInt(UsedKey, Math.Max(0, attempts.Used));
        Store.SetInt(MaxKey, Math.Max(0, attempts.Max));
        Store.SetInt(AttemptsLeftKey, Math.Max(-1, attempts.Remaining));
        Store.SetText(AttemptsLabelKey, attempts.Label);
    }

    static void Delete(string[] keys)
    {
        foreach (var key in keys) Store.Delete(key);
    }

    /// <summary>The default follows the configured backend, so it is worked out at every reading.</summary>
    static string Address(string key, string path) =>
        Store.GetText(key) is var stored && !stored.IsBlank() ? stored : LudoMivelBackendConfig.Load().BuildUrl(path);

    // A stored 0 says no more than a missing key.
    static int FirstInt(string key, string other, int fallback) =>
        Store.GetInt(key) is not 0 and var first
            ? first
            : Store.GetInt(other) is not 0 and var second ? second : fallback;

    static string FirstText(string text, string fallback) => text.IsBlank() ? fallback : text;

    /// <summary>
    /// A bare cast of a score beyond the int range would wrap round to a wrong number. Here
    /// 3000000000 becomes 2147483647, and a negative score becomes 0.
    /// </summary>
    static int Whole(long score) => (int)Math.Clamp(score, 0, int.MaxValue);
}
