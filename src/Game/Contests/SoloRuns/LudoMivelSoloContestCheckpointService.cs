/*
 * Fetches the last confirmed checkpoint of a solo run and records it locally before the caller
 * hears of it. The two public fetches differ only in the request they build; both go through
 * Fetch, which checks the run's identity, finds a client and posts to the address for the mode.
 * Read then sorts the reply into success or one of several failures, all reported through the same
 * callback.
 */
namespace LudoMivel.Game;

/// <summary>Has the backend confirm the board of a solo run after each move. The upload: Not built yet.</summary>
public static class LudoMivelSoloContestCheckpointService
{
    /// <summary>
    /// Success may come with a null checkpoint, so test both. Unauthorized is true only for a
    /// failed request with status 401. Detail carries the reply's code on success and the cause
    /// otherwise.
    /// </summary>
    public delegate void Fetched(bool ok, bool unauthorized, LudoMivelSoloContestServerCheckpoint? checkpoint,
        string detail);

    public static void QueueCheckpointFromMatchState(LudoMatchState match, int seat, int stateVersion) { }

    /// <summary>Asks how far the backend has confirmed a run.</summary>
    public static void FetchLatestCheckpoint(string mode, int eventId, int entryId, int runId, string runToken,
        Fetched done) =>
        Fetch(new(mode, eventId, entryId, runId), runToken, done,
            new ReadRequest("solo_checkpoint_v1", "get", mode, eventId, entryId, runId, runToken.Or("")));

    /// <summary>The same, and the backend forgets the turns after it, for play goes on from there.</summary>
    public static void FetchCheckpointForResume(string mode, int eventId, int entryId, int runId, string runToken,
        Fetched done) =>
        Fetch(new(mode, eventId, entryId, runId), runToken, done,
            new ResumeRequest("resume", mode, eventId, entryId, runId, runToken.Or("")));

    /// <summary>
    /// Any mode that does not match the Local Cup goes to the Global Combat address. Once posted,
    /// the request follows the client's life: if the client is destroyed first, done is not called.
    /// </summary>
    static void Fetch<T>(SoloRun run, string runToken, Fetched done, T request)
    {
        var (mode, eventId, entryId, runId) = run;
        // This failure and the next call done before Fetch returns and send nothing, so a caller
        // must be ready for an immediate answer.
        if (eventId < 1 || entryId < 1 || runId < 1 || runToken.IsBlank())
            done(false, false, null, "checkpoint_identity_incomplete");
        else if (LudoMivelBackendClient.ResolveActive() is not { config: not null } client)
            done(false, false, null, "backend_client_missing");
        else
            client.PostJson($"{(mode.Word() == SoloRun.LocalCup ? "local-cup" : "global-combat")}/checkpoint.php",
                Json.Write(request), result => Read(result, (ok, unauthorized, checkpoint, detail) =>
                {
                    // Saved before done runs, so the callback already finds the confirmed move,
                    // score and version in the stored state. A reply without a checkpoint leaves
                    // that state alone.
                    if (checkpoint is not null)
                        LudoMivelSoloContestCheckpointState.SaveServerConfirmed(mode, eventId, entryId, runId,
                            checkpoint.move_number, checkpoint.score_so_far, checkpoint.state_version);
                    done(ok, unauthorized, checkpoint, detail);
                }));
    }

    /// <summary>
    /// The order matters: the body is parsed only after the transport succeeded, and the checkpoint
    /// is used only after the reply itself reports success.
    /// </summary>
    static void Read(LudoMivelBackendResult result, Fetched done)
    {
        if (!result.Success)
            done(false, result.StatusCode == 401, null,
                LudoMivelOnboardingPrefs.FirstNonEmpty(result.Body, result.Error, "checkpoint_transport_error"));
        else if (Json.Read<Reply>(result.Body) is not { } reply)
            done(false, false, null, "|invalid_checkpoint_response");
        else if (!reply.success) done(false, false, null, $"{reply.code}|{reply.message}");
        else done(true, false, reply.checkpoint, reply.code);
    }

    sealed record ReadRequest(string protocol_version, string operation, string contest_mode, int event_id,
        int entry_id, int run_id, string run_token);

    sealed record ResumeRequest(string operation, string contest_mode, int event_id, int entry_id, int run_id,
        string run_token);

    /// <summary>
    /// Its success flag is separate from the transport's: a request can arrive well and still be
    /// refused, which Read reports as "code|message".
    /// </summary>
    sealed record Reply(bool success, string code, string message, LudoMivelSoloContestServerCheckpoint? checkpoint);
}
