namespace LudoMivel.Game;

/// <summary>Tells the backend of the end of a Local Cup run. Retries and time-outs are the caller's.</summary>
public sealed class LudoMivelLocalCupRunSubmitService : Component
{
    const string SubmitPath = "local-cup/submit-run.php";

    public LudoMivelBackendClient? backendClient;
    public string submitRunEndpoint = SubmitPath, quitRunEndpoint = "local-cup/quit-run.php";
    public bool notifyBackendOnQuitBeforeMove;

    public void SetClient(LudoMivelBackendClient? client)
    {
        backendClient = client;
        NormalizePaths();
    }

    public void SubmitCompletedRun(string eventId, string runId, string runToken, int entryId, int score,
        int movesMade, int movesUsed, int durationSeconds, string? scoreBreakdownJson,
        Action<LocalCupRunSubmitResultDto> completed) =>
        Post(submitRunEndpoint, new LocalCupRunSubmission(eventId, runId, runToken, entryId, score,
            Math.Max(0, movesMade), movesUsed, durationSeconds, "completed", scoreBreakdownJson).Completed(),
            completed);

    /// <summary>With the stored token and entry.</summary>
    public void SubmitCompletedRun(string eventId, string runId, int score, int movesMade, int durationSeconds,
        Action<LocalCupRunSubmitResultDto> completed) => SubmitCompletedRun(eventId, runId, "",
        LocalCupSessionData.EntryId, score, movesMade, movesMade, durationSeconds, null, completed);

    public void SubmitQuitAfterMove(string eventId, string runId, string runToken, int movesMade, int durationSeconds,
        Action<LocalCupRunSubmitResultDto> completed) => SubmitQuitRun(eventId, runId, runToken,
        LocalCupSessionData.EntryId, 0, movesMade, movesMade, durationSeconds, "quit_after_move", null, completed);

    public void SubmitQuitRun(string eventId, string runId, string runToken, int entryId, int checkpointScoreHint,
        int movesMade, int movesUsed, int durationSeconds, string reason, string? scoreBreakdownJson,
        Action<LocalCupRunSubmitResultDto> completed)
    {
        if (movesMade < 1)
            completed(LocalCupRunSubmitResultDto.Local(
                "Quit before any confirmed checkpoint. Paid entry remains reusable.",
                "quit_before_checkpoint_local_only"));
        else
            Post(quitRunEndpoint, new LocalCupRunSubmission(eventId, runId, runToken, entryId, checkpointScoreHint,
                movesMade, movesUsed, durationSeconds, reason.Or("quit_after_confirmed_checkpoint"),
                scoreBreakdownJson).Completed(), completed);
    }

    /// <summary>The entry is not used up, so the backend need not know.</summary>
    public void HandleQuitBeforeMove(Action<LocalCupRunSubmitResultDto> completed)
    {
        if (notifyBackendOnQuitBeforeMove)
            SubmitQuitRun("", "", "", 0, 0, 0, 0, 0, "quit_before_move", null, completed);
        else
            completed(LocalCupRunSubmitResultDto.Local("Quit before move. Run can remain reusable.",
                "quit_before_move_local_only"));
    }

    protected override void OnWake() => NormalizePaths();

    void NormalizePaths()
    {
        submitRunEndpoint = Normalize(submitRunEndpoint, SubmitPath);
        quitRunEndpoint = Normalize(quitRunEndpoint, submitRunEndpoint);
    }

    /// <summary>Paths of the older backend count as none.</summary>
    static string Normalize(string? path, string fallback)
    {
        var plain = path.Or(fallback).Replace('\\', '/');
        var isOlder = plain.Word().Contains("api/local-cup/") || plain.Word().Contains("api/ludomivel/local-cup/");
        return isOlder && !plain.Word().StartsWith("http", StringComparison.Ordinal) ? fallback : plain;
    }

    void Post(string path, LocalCupRunSubmission run, Action<LocalCupRunSubmitResultDto> completed)
    {
        if (run.Refusal is { } refusal)
        {
            Log.Error(refusal);
            completed(LocalCupRunSubmitResultDto.Fail(refusal));
        }
        else if (!LudoMivelSession.EnsureAuthReady()) completed(LocalCupRunSubmitResultDto.Fail("Sign in required."));
        else if ((backendClient.OrNull() ?? LudoMivelBackendClient.Instance) is not { config: not null } client)
            completed(LocalCupRunSubmitResultDto.Fail("Backend client/config missing."));
        else client.PostJson(path, run.BuildJson(), reply => completed(Take(run, reply)));
    }

    static LocalCupRunSubmitResultDto Take(LocalCupRunSubmission run, LudoMivelBackendResult reply)
    {
        if (!reply.Success) return LocalCupRunSubmitResultDto.Fail($"Backend error: {reply.Error}", reply.Body);
        var result = LocalCupRunSubmitResultDto.ParseResult(reply.Body);

        // A late quit may be an older run's.
        if (result.success && run.RunId == $"{LocalCupSessionData.PendingRunId}")
            LocalCupSessionData.ClearPendingSubmissionIdentity();
        return result;
    }
}
