using static LudoMivel.Game.RunReply;

namespace LudoMivel.Game;

/// <summary>How a Local Cup run was started, from which its record is made and can be made again.</summary>
public static class LudoMivelLocalCupRunState
{
    const string Prefix = "LUDOMIVEL_LOCAL_CUP_", Mode = SoloRun.LocalCup, Tag = "[LudoMivelLocalCupRunState]";

    public const string EventIdKey = Prefix + "EVENT_ID", RunIdKey = Prefix + "RUN_ID",
        SceneNameKey = Prefix + "SCENE_NAME", RawJsonKey = Prefix + "START_RAW", EntryLabelKey = Prefix + "ENTRY_LABEL",
        TitleKey = Prefix + "TITLE", ReturnEventIdKey = Prefix + "RETURN_EVENT_ID",
        ReturnScoreKey = Prefix + "RETURN_SCORE";

    public static string EventId => ResolveStoredId(EventIdKey, LocalCupSessionData.EventId);
    public static string RunId => ResolveStoredId(RunIdKey, LocalCupSessionData.RunId);
    public static bool HasRun => RunId != "" || EventId != "";
    public static string EntryLabel => Store.GetText(EntryLabelKey);
    public static string Title => Store.GetText(TitleKey);
    public static string SceneName => Store.GetText(SceneNameKey);
    public static string RunToken => LocalCupSessionData.RunToken;

    /// <summary>It holds the run's token, so it lies in the encrypted store.</summary>
    public static string RawJson => SecurePrefs.GetMoved(RawJsonKey);

    /// <summary>The event whose leaderboard the player comes back to. It outlasts the run.</summary>
    public static string ReturnEventId => Store.GetText(ReturnEventIdKey);

    /// <summary>Offered.</summary>
    public static int ReturnScore => Store.GetInt(ReturnScoreKey);

    static SettingsStore Store => App.Settings;

    /// <summary>False when the reply names no run: the board must not be opened.</summary>
    public static bool Save(LocalCupEventDto? cup, LocalCupActionResultDto? result, string? sceneName)
    {
        Store.SetText(EventIdKey, cup?.event_id ?? "");
        Store.SetText(RunIdKey, result?.run_id ?? "");
        Store.SetText(SceneNameKey, sceneName ?? "");
        Store.SetText(EntryLabelKey, cup?.entry_label ?? "");
        Store.SetText(TitleKey, cup?.title ?? "");
        SecurePrefs.Replace(RawJsonKey, result?.raw_json);
        Store.Save();
        if (!SyncLegacyGameplaySession(cup, result, sceneName) || LocalCupSessionData.RunId < 1) return false;
        RunTraces.MakeRoomFor(SoloContest.LocalCup.Read().Run);
        return true;
    }

    /// <summary>Makes the run record; without an event and a reply, from what is stored.</summary>
    public static bool SyncLegacyGameplaySession(LocalCupEventDto? cup = null, LocalCupActionResultDto? result = null,
        string? sceneName = null)
    {
        if (cup is null && result is null)
            (cup, result) = (new() { event_id = EventId, title = Title }, new() { run_id = RunId, raw_json = RawJson });
        var reply = new RunReply(result?.raw_json);
        var (_, eventId, entryId, runId) = Identify(cup, result, reply);
        if (eventId < 1 && runId < 1)
        {
            Log.Warning($"{Tag} Legacy gameplay sync skipped: missing event/run ids.");
            return false;
        }
        if (entryId < 1) Log.Warning($"{Tag} Could not find entry_id in start-run response. Falling back to run id.");
        var token = reply.Text("run_token", "run_ref", "session_token", "local_cup_run_token");
        var run = new LocalCupRun(eventId, runId, token.Or(runId > 0 ? $"run-{runId}" : ""),
            reply.Positive("allowed_moves", "moves_allowed", "move_limit"))
        {
            EntryId = entryId,
            Title = (cup?.title).Or(Title),
            GameplayScene = sceneName.Or((result?.scene_name).Or(SceneName)),
            BestScore = First(Math.Max(cup?.best_score ?? 0, result?.player_state?.best_score ?? 0), reply.BestScore),
            Attempts = AttemptsOf(cup, result?.player_state) ?? reply.Attempts,
        };
        LocalCupSessionData.SaveRun(run);
        LocalCupSessionData.SetLobbySnapshot(eventId, cup?.prize_pool_label, run.BestScore, run.Attempts);
        return true;
    }

    /// <summary>The run record goes with it.</summary>
    public static void Clear()
    {
        foreach (var key in (string[])[EventIdKey, RunIdKey, SceneNameKey, EntryLabelKey, TitleKey]) Store.Delete(key);
        SecurePrefs.DeleteKey(RawJsonKey);
        LocalCupSessionData.Clear();
    }

    public static void SaveReturnLeaderboardContext(string? eventId, int score)
    {
        Store.SetText(ReturnEventIdKey, eventId ?? "");
        Store.SetInt(ReturnScoreKey, Math.Max(0, score));
        Store.Save();
    }

    /// <summary>Offered.</summary>
    public static void ClearReturnLeaderboardContext()
    {
        Store.Delete(ReturnEventIdKey);
        Store.Delete(ReturnScoreKey);
        Store.Save();
    }

    static SoloRun Identify(LocalCupEventDto? cup, LocalCupActionResultDto? result, RunReply reply) => new(Mode,
        First(Id(cup?.event_id), reply.Positive("event_id", "local_cup_event_id", "cup_event_id")),
        First(
            reply.Positive("entry_id", "local_cup_entry_id", "cup_entry_id", "user_entry_id", "paid_entry_id",
                "unused_entry_id", "player_entry_id", "entryId"),
            reply.Nested(Mode, "entry", "local_cup_entry", "cup_entry", "unused_entry", "player_entry"),
            Store.GetInt("LocalCupEntryId")),
        First(Id(result?.run_id), reply.Positive("run_id", "local_cup_run_id", "cup_run_id", "session_id", "runId"),
            reply.Nested(Mode, "run", "local_cup_run", "cup_run", "session")));

    static LocalCupAttempts? AttemptsOf(LocalCupEventDto? cup, LocalCupPlayerStateDto? player) =>
        player is { has_authoritative_data: true }
            ? Known(player.attempts_used, player.max_attempts, player.attempts_remaining, player.attempts_label)
            : cup is { has_player_state: true }
                ? Known(cup.attempts_used, cup.max_attempts, cup.attempts_remaining, cup.attempts_label)
                : null;

    static LocalCupAttempts Known(int used, int max, int left, string? label) =>
        new(used, max, Math.Max(0, left), label ?? "", Confirmed: true);

    /// <summary>The run record writes the same keys as numbers.</summary>
    static string ResolveStoredId(string key, int ofRecord) => Store.GetInt(key) is > 0 and var id ? $"{id}"
        : Store.GetText(key).Or(ofRecord > 0 ? $"{ofRecord}" : "");
}
