namespace LudoMivel.Game;

/// <summary>Decides what follows when the launcher loses its runner, and keeps a running match within reach.</summary>
public sealed class ReconnectLoop(GameplaySessionLauncher launcher)
{
    public bool IsReconnecting { get; private set; }

    /// <summary>Home takes the match over; no end flow begins here meanwhile.</summary>
    public bool IsHomeHandoffInProgress { get; set; }

    public void ApplyProductionReconnectPolicy() { }

    /// <summary>Every lost or failed runner ends up here, cleaned up already; solo runs too.</summary>
    public void HandleClassicEliteConnectionLossBackendDriven(string reason)
    {
        if (LaunchedMatch.HasSoloContestResultOwnershipContext || !launcher.IsLocalPreStartSharedMatch)
            EnterReconnectLoop(reason);
        else if (!launcher.Transport.TryScheduleClassicElitePreStartTransportRetry(reason))
            launcher.Exit.BeginBackendPreStartConnectionFailureResolution(reason);
    }

    public void EnterReconnectLoop(string reason) => launcher.NoteEvent(reason);

    /// <summary>Last in every frame.</summary>
    public void HandleReconnect() { }

    public void TryCompleteLiveReconnectSeatReclaim() { }

    public void SyncResume() { }

    public void ResetReconnectState() => IsReconnecting = false;

    /// <summary>A start has reached its room. After a reconnect the seat has yet to be reclaimed.</summary>
    public void StartSucceeded(bool wasReconnect) => ResetReconnectState();

    /// <summary>The runner was cleaned up.</summary>
    public void RunnerClosed() { }

    public void ShowGlobalCombatRecoveryOverlay(string reason) { }

    public bool PrepareTerminalClassicEliteRuntimeForNewMatch(string expectedMatchId) => false;

    public void SuppressPendingEndResultFlowForAuthoritativeHomeExit()
    {
        launcher.Ending.Suppress();
        launcher.StopAllRoutines();
    }
}
