namespace LudoMivel.Game;

/// <summary>
/// Settles a Local Cup run that ends early, through the submit service, which needs a scene with a backend client.
/// </summary>
public sealed class LudoMivelLocalCupQuitHandler : SoloQuitHandler
{
    public static readonly LudoMivelLocalCupQuitHandler Instance = new();

    const float ShortestPatience = 3;

    static readonly string[] ScoreKeys =
        ["LUDOMIVEL_LOCAL_CUP_LAST_QUIT_SCORE", "LocalCupSubmittedScore", "LocalCupFinalScore", "LocalCupScore"];

    LudoMivelLocalCupQuitHandler() : base(SoloRun.LocalCup, QuitRules.LocalCup) { }

    internal override int RunId => LocalCupSessionData.RunId;
    internal override bool IsSubmitted => LocalCupSessionData.IsRunSubmitted;
    internal override SoloResumeMarker Marker => LocalCupResumeState.Marker;

    static int SecondsInScene => (int)Math.Round(App.Clock.Time - App.Scenes.Active?.LoadedAt ?? 0);

    public override QuitContext BuildContext() => new(Mode, LocalCupSessionData.OwnerId, LocalCupSessionData.EventId,
        LocalCupSessionData.EntryId, RunId, LocalCupSessionData.RunToken.Trim(),
        LocalCupSubmitBreakdown.Resolve().MovesMade);

    internal override IEnumerator Send(Quit quit, float timeout, Action<QuitAnswer> answered)
    {
        if (EnsureSubmitService() is not { } service)
        {
            answered(new(QuitAnswer.Kinds.Unsent, "Backend submit service missing."));
            yield break;
        }
        LocalCupRunSubmitResultDto? result = null;
        Submit(service, quit, reply => result = reply);
        var deadline = App.Clock.RealTime + Math.Max(ShortestPatience, timeout);
        while (result is null && App.Clock.RealTime < deadline) yield return null;
        answered(result is { success: true }
            ? new(QuitAnswer.Kinds.Accepted, result.message, quit.Run.CheckpointScore)
            : QuitAnswer.Refused(result?.message ?? "", result?.raw_json ?? ""));
    }

    internal override void MarkSettled(Quit quit, int score)
    {
        LocalCupSessionData.MarkSubmitted(score);
        App.Settings.SetText("LUDOMIVEL_LOCAL_CUP_LAST_QUIT_SCORE_EVENT", $"{quit.Run.EventId}");
        App.Settings.SetText("LUDOMIVEL_LOCAL_CUP_LAST_QUIT_SCORE_RUN", $"{quit.Run.RunId}");
        foreach (var key in ScoreKeys) App.Settings.SetInt(key, score);
        App.Settings.SetInt("LocalCupForfeitCheckpointMove", quit.Run.CheckpointMove);
        App.Settings.SetText("LocalCupSubmitReason", quit.Reason);
        App.Settings.Save();
    }

    private protected override void ForgetRun(bool keepRecord)
    {
        if (!keepRecord) LudoMivelLocalCupRunState.Clear();
    }

    void Submit(LudoMivelLocalCupRunSubmitService service, Quit quit, Action<LocalCupRunSubmitResultDto> completed)
    {
        var run = quit.Run;
        if (!quit.UsesEntry)
        {
            service.HandleQuitBeforeMove(completed);
            return;
        }

        // The record and the board may be another run's by now.
        LocalCupSubmitBreakdown? breakdown = run.RunId == RunId ? LocalCupSubmitBreakdown.Resolve() : null;
        service.SubmitQuitRun($"{run.EventId}", $"{run.RunId}", run.RunToken, run.EntryId, run.CheckpointScore,
            run.HasConfirmedCheckpoint ? run.CheckpointMove : run.LocalMovesMade, breakdown?.MovesUsed ?? run.MovesMade,
            breakdown is null ? 0 : SecondsInScene, quit.Reason, breakdown?.ScoreBreakdownJson, completed);
    }

    static LudoMivelLocalCupRunSubmitService? EnsureSubmitService()
    {
        if (LudoMivelBackendClient.ResolveActive() is not { } client) return null;
        var service = Resident.Ensure<LudoMivelLocalCupRunSubmitService>("LocalCupQuitSubmitService");
        service.SetClient(client);
        return service;
    }
}
