namespace LudoMivel.Game;

/// <summary>
/// Tells the backend of the end of a Local Cup run. Retries and time-outs are the caller's. Handing in a finished run:
/// Not built yet.
/// </summary>
public sealed class LudoMivelLocalCupRunSubmitService : Component
{
    public LudoMivelBackendClient? backendClient;
    public string quitRunEndpoint = "local-cup/quit-run.php";

    public void SetClient(LudoMivelBackendClient? client) => backendClient = client;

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
    public void HandleQuitBeforeMove(Action<LocalCupRunSubmitResultDto> completed) => completed(
        LocalCupRunSubmitResultDto.Local("Quit before move. Run can remain reusable.", "quit_before_move_local_only"));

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
