namespace LudoMivel.Game;

/// <summary>A solo run with a way back, and all in which the two contests differ on that way.</summary>
sealed record InterruptedRun(SoloRun Run, string DisplayName, SoloResumeMarker Marker)
{
    const float SettlementPatience = 12;

    /// <summary>The Local Cup goes first.</summary>
    public static InterruptedRun? Due =>
        LocalCupResumeState.Marker.IsDue ? new(
            new(SoloRun.LocalCup, LocalCupSessionData.EventId, LocalCupSessionData.EntryId, LocalCupSessionData.RunId),
            "Local Cup", LocalCupResumeState.Marker)
        : GlobalCombatResumeState.Marker.IsDue ? new(
            new(SoloRun.GlobalCombat, GlobalCombatSessionData.EventId, GlobalCombatSessionData.EntryId,
                GlobalCombatSessionData.RunId),
            SoloContest.GlobalCombat.Name, GlobalCombatResumeState.Marker)
        : null;

    /// <summary>Its identity is whole, and nobody has settled it meanwhile.</summary>
    public bool IsOpen => Run is { EventId: > 0, EntryId: > 0, RunId: > 0 } && !Run.Token.IsBlank() && Marker.IsDue;

    /// <summary>The board does not open with gaps in the figures beside it.</summary>
    public bool IsSoloContestStartupHudReady(out string reason)
    {
        var (prizePool, turnsLeft, bestScore) = Run.IsLocalCup
            ? LocalCupSessionData.GetResumeHudReadiness()
            : GlobalCombatSessionData.GetStartupHudReadiness();
        var missing = (prizePool ? "" : "prize_pool_") + (turnsLeft ? "" : "turns_") + (bestScore ? "" : "best_score_");
        reason = missing == "" ? "" : $"{Run.Mode}_hud_missing_{missing}";
        return missing == "";
    }

    /// <summary>Sets the run's record to the checkpoint; to the beginning without one.</summary>
    public void Rewind(LudoMivelSoloContestServerCheckpoint? confirmed, LocalCupEventDto? cup)
    {
        var (move, score) = (confirmed?.move_number ?? 0, confirmed?.score_so_far ?? 0);
        LudoMivelSoloContestCheckpointState.PruneSnapshotsAfter(Run.Mode, Run.RunId, move);
        if (Run.IsLocalCup) LocalCupResume.HydrateLocalCupResumeContext(Run, confirmed, cup);
        else GlobalCombatSessionData.ApplyConfirmedCheckpointProgress(move, score);
    }

    /// <summary>Ends the run at its last confirmed checkpoint.</summary>
    public IEnumerator Settle() =>
        Run.Quits.SubmitDisconnectGraceExpiryRoutine(Run.Quits.BuildContext(), null, SettlementPatience);
}
