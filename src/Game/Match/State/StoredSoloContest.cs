namespace LudoMivel.Game;

/// <summary>The app's own contest run, as the lobby stored it.</summary>
public sealed class StoredSoloContest : ISoloContest
{
    /// <summary>The record outlasts its run, and is nothing to a match among players.</summary>
    public bool HasGlobalCombatRun => GlobalCombatSessionData.HasStartedRun && !SoloRun.IsMatchAmongPlayers;

    public bool HasLocalCupRun =>
        LocalCupSessionData.HasData && LocalCupSessionData.RunId >= 1
            && !IsTerminalSoloContestStatus(LocalCupSessionData.Status) && !SoloRun.IsMatchAmongPlayers;

    public int TurnLimit =>
        LocalCupSessionData.HasData ? LocalCupSessionData.AllowedMoves : GlobalCombatSessionData.MovesAllowed;

    public int LocalCupRunId => LocalCupSessionData.RunId;

    public bool IsFrozen =>
        LudoMivelSoloContestRestoreHandoff.HasPending || LudoMivelSoloContestConnectivityGuard.ShouldFreezeSimulation();

    public Random ChanceOf(int at)
    {
        if (SoloRun.Current is not { } run) return new();
        var secret = at == 0 ? "" : LudoMivelSoloContestCheckpointState.GetDiceSecret(run.Mode, run.RunId);
        return RunChance.Of(secret.Or(run.Token), at);
    }

    public bool IsConfirmed(int move) => SoloRun.Current is not var (mode, eventId, entryId, runId)
        || LudoMivelSoloContestCheckpointState.GetLastConfirmedMove(mode, eventId, entryId, runId) >= move;

    public static bool IsTerminalSoloContestStatus(string? status) => status.Word() is "submitted" or "finished"
        or "completed" or "settled" or "expired" or "quit" or "abandoned" or "cancelled" or "canceled" or "failed";

    public string GetStartupGap(bool localCup)
    {
        if (localCup)
            return HasLocalCupIdentity
                ? MissingFigures("local_cup_hud_missing_", LocalCupSessionData.GetResumeHudReadiness())
                : "local_cup_identity_missing";
        if (!HasGlobalCombatRun) return "solo_run_identity_missing";
        return HasGlobalCombatIdentity
            ? MissingFigures("global_combat_hud_missing_", GlobalCombatSessionData.GetStartupHudReadiness())
            : "global_combat_identity_missing";
    }

    public string GetInputBlock() =>
        !LudoMivelSoloContestConnectivityGuard.EnsureOnlineForInput() ? "solo-contest backend authority is unavailable"
        : LudoMivelSoloContestRestoreHandoff.HasPending ? "the server-confirmed solo checkpoint is not restored yet"
        : "";

    public void ReportStartupFailure(string gap) =>
        LudoMivelSoloContestConnectivityGuard.NotifyStartupInitializationFailure(gap);
    public void RecordLocalCupMoves(int made) => LocalCupSessionData.RecordMoveMade(made);

    public void SaveCheckpoint(LudoMatchState match, int seat, int stateVersion) =>
        LudoMivelSoloContestCheckpointService.QueueCheckpointFromMatchState(match, seat, stateVersion);

    static bool HasLocalCupIdentity =>
        LocalCupSessionData.HasData && LocalCupSessionData.EventId >= 1 && LocalCupSessionData.EntryId >= 1
        && LocalCupSessionData.RunId >= 1 && !LocalCupSessionData.RunToken.IsBlank();

    static bool HasGlobalCombatIdentity =>
        GlobalCombatSessionData.EventId >= 1 && GlobalCombatSessionData.EntryId >= 1
        && !GlobalCombatSessionData.RunToken.IsBlank();

    static string MissingFigures(string prefix, SoloRunReadiness shown)
    {
        if (shown is { PrizePool: true, TurnsLeft: true, BestScore: true }) return "";
        return prefix + (shown.PrizePool ? "" : "prize_pool_") + (shown.TurnsLeft ? "" : "turns_")
            + (shown.BestScore ? "" : "best_score_");
    }
}
