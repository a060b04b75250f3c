namespace LudoMivel.Game;

/// <summary>What a run leaves on the device beside its record.</summary>
static class RunTraces
{
    /// <summary>The backend has counted the run.</summary>
    public static void Clear(SoloRun run)
    {
        LudoMivelSoloContestCheckpointService.Forget(run.RunId);
        LudoMivelSoloContestCheckpointState.ClearRun(run.Mode, run.RunId);
        MatchTurnEventReporter.ClearQueuedEventsForRun(run.Mode, run.RunId);
        UnsentRuns.Remove(run);
    }

    /// <summary>The lobby starts it on a fresh board: nothing of an earlier try or match may lead elsewhere.</summary>
    public static void MakeRoomFor(SoloRun run)
    {
        run.Quits.Reopen(run.RunId);
        Clear(run);
        LudoMivelSoloContestRestoreHandoff.Clear();
        SoloContest.Of(run.Mode).Marker.Clear();
        MatchTraces.Clear();
        MatchExit.SetOldResultAside();
    }
}
