namespace LudoMivel.Game;

// Reading back what the backend has confirmed.
public sealed partial class LudoMivelSoloContestCheckpointService
{
    const string Unreadable = "invalid_checkpoint_response";

    public delegate void Fetched(bool ok, bool unauthorized, LudoMivelSoloContestServerCheckpoint? checkpoint,
        string detail);

    /// <summary>Asks how far the backend has confirmed a run.</summary>
    public static void FetchLatestCheckpoint(string mode, int eventId, int entryId, int runId, string runToken,
        Fetched? done) => FetchCheckpoint(new(mode, eventId, entryId, runId), runToken, "get", done);

    /// <summary>The same, and both sides forget the turns after it, for play goes on from there.</summary>
    public static void FetchCheckpointForResume(string mode, int eventId, int entryId, int runId, string runToken,
        Fetched? done)
    {
        Forget(runId);
        FetchCheckpoint(new(mode, eventId, entryId, runId), runToken, "resume", done);
    }

    static void FetchCheckpoint(SoloRun run, string runToken, string operation, Fetched? done)
    {
        done ??= (_, _, _, _) => { };
        var (mode, eventId, entryId, runId) = run;
        if (!LudoMivelSoloContestCheckpointState.IsMode(mode) || eventId < 1 || entryId < 1 || runId < 1
            || runToken.IsBlank())
            done(false, false, null, "checkpoint_identity_incomplete");
        else if (LudoMivelBackendClient.ResolveActive() is not { config: not null } client)
            done(false, false, null, "backend_client_missing");
        else
            client.PostJson(CheckpointUpload.PathOf(mode), Json.Write(new LudoMivelSoloContestCheckpointReadRequest(
                    CheckpointUpload.Protocol, operation, mode, eventId, entryId, runId, runToken.Trim())),
                result => Read(run, result, done));
    }

    static void Read(SoloRun run, LudoMivelBackendResult result, Fetched done)
    {
        if (!result.Success)
            done(false, result.StatusCode == 401, null, result.Body.Or(result.Error.Or("checkpoint_transport_error")));
        else if (LudoMivelSoloContestCheckpointResponse.ParseResponse(result.Body) is not { } reply)
            done(false, false, null, "|" + Unreadable);
        else if (!reply.success) done(false, false, null, $"{reply.code}|{reply.message.Or(Unreadable)}");
        else done(true, false, reply.Record(run), reply.code);
    }

    sealed record LudoMivelSoloContestCheckpointReadRequest(string protocol_version, string operation,
        string contest_mode, int event_id, int entry_id, int run_id, string run_token);
}
