using static LudoMivel.Game.SoloResumeResult;

namespace LudoMivel.Game;

/// <summary>Asks for a run's confirmed checkpoint and lines up with it what the device has stored.</summary>
sealed class SoloCheckpointValidation(InterruptedRun interrupted)
{
    const float Patience = 10;

    static readonly string[] EndedCodes =
        ["run_submitted", "run_ended", "run_forfeited", "run_expired", "run_not_active", "invalid_run"];

    readonly SoloRun run = interrupted.Run;

    public SoloResumeResult Result { get; private set; } = TransientError;

    /// <summary>What the backend says of a run that has ended meanwhile.</summary>
    public string Ending { get; private set; } = "";

    /// <summary>The backend's last, as it came.</summary>
    public string Refusal { get; private set; } = "";

    public IEnumerator ValidateSoloCheckpointRoutine()
    {
        Answer? answer = null;
        LocalCupEventDto? cup = null;
        if (interrupted.IsOpen)
        {
            var until = App.Clock.RealTime + Patience;
            LudoMivelSoloContestCheckpointService.FetchCheckpointForResume(run.Mode, run.EventId, run.EntryId,
                run.RunId, run.Token, (ok, refused, checkpoint, code) => answer = new(ok, refused, checkpoint, code));
            while (answer is null && App.Clock.RealTime < until) yield return null;
        }
        if (answer is { Ok: true } && run.IsLocalCup)
            yield return LocalCupResume.FetchLocalCupResumeEventRoutine(run.EventId, found => cup = found);
        Result = answer switch
        {
            _ when !interrupted.IsOpen => Terminal,
            null => TransientError,
            { Unauthorized: true } => AuthFailed,
            { Ok: false } => EndedCodes.Any(answer.Code.Word().Contains) ? Terminal : TransientError,
            { Checkpoint: { move_number: > 0 } confirmed } => GoOnFrom(confirmed, cup),
            _ => BeginAgain(cup),
        };
        Refusal = answer?.Code ?? "";
        if (Result == Terminal) Ending = JsonScan.Text(Refusal, "message");
    }

    SoloResumeResult GoOnFrom(LudoMivelSoloContestServerCheckpoint confirmed, LocalCupEventDto? cup)
    {
        interrupted.Rewind(confirmed, cup);
        if (!IsHudReady()) return TransientError;
        if (!LudoMivelSoloContestCheckpointState.TryGetSnapshotForConfirmedServerState(run.Mode, run.EventId,
            run.EntryId, run.RunId, confirmed.move_number, confirmed.score_so_far, out var board))
        {
            if (!confirmed.HasRestorableSnapshot) return SnapshotUnavailable;
            board = confirmed.snapshot!.Clone();
        }
        (board.contest_mode, board.event_id, board.entry_id, board.run_id) = run;
        (board.move_number, board.state_version) = (confirmed.move_number, confirmed.state_version);
        var turn = board.turns_taken > 0 ? board.turns_taken : board.moves_made > 0 ? board.moves_made
            : confirmed.move_number;
        MatchTurnEventReporter.ResetAuthoritativeSoloRun(run.Mode, run.RunId, turn, 1, confirmed.state_version);
        LudoMivelSoloContestRestoreHandoff.Save(board);
        return ResumeCheckpoint;
    }

    SoloResumeResult BeginAgain(LocalCupEventDto? cup)
    {
        // Having been asked, the backend has forgotten the turns too: a board still on its way would find none.
        LudoMivelSoloContestCheckpointService.Forget(run.RunId);
        interrupted.Rewind(null, cup);
        MatchTurnEventReporter.ResetAuthoritativeSoloRun(run.Mode, run.RunId, 0, 0, 0);
        if (!IsHudReady()) return TransientError;
        LudoMivelSoloContestRestoreHandoff.Clear();
        return ResumeFresh;
    }

    bool IsHudReady()
    {
        if (interrupted.IsSoloContestStartupHudReady(out var reason)) return true;
        Log.Warning($"[Resume] The run has to wait for its figures. reason={reason}");
        return false;
    }

    sealed record Answer(bool Ok, bool Unauthorized, LudoMivelSoloContestServerCheckpoint? Checkpoint, string Code);
}
