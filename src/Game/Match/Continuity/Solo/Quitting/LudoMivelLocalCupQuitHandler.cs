namespace LudoMivel.Game;

/// <summary>Settles a Local Cup run that ends early.</summary>
public static class LudoMivelLocalCupQuitHandler
{
    static RunQuitting Core => RunQuitting.LocalCup;

    public static bool HasActiveUnsubmittedRun => LocalCupSessionData.HasActiveUnsubmittedRun;

    /// <summary>The player has given up the run in the record, and the backend is being told.</summary>
    public static bool IsExplicitQuitInFlight => Core.IsExplicitQuitInFlight;

    /// <summary>The player was away for longer than allowed, and the run is being settled.</summary>
    public static bool IsDisconnectGraceExpiryPending => Core.IsGraceOver;

    public static QuitContext BuildContext() => Core.BuildContext();
    public static void MarkExplicitQuitRequested() => Core.MarkExplicitQuitRequested();
    public static void ClearExplicitQuitFlag() => Core.Store.ExplicitQuit.Clear();

    /// <summary>Not for a mere loss of focus: a minute later the run is forfeited.</summary>
    public static void HandleAppPauseChanged(bool paused) => Core.HandleAppPauseChanged(paused);

    /// <summary>Only notes the time; the next start decides.</summary>
    public static void TryForfeitOnAppQuit() => Core.BeginAbsence();

    public static void TryEnforceGraceExpiryOnStartup() => Core.TryEnforceGraceExpiryOnStartup();
    public static void TryFlushPendingQuit() => Core.TryFlushPending();
    public static void ClearLocalGameplayState() => Core.Settlement.ClearLocalGameplayState(keepRecord: false);
    public static LocalCupSubmitBreakdown ResolveSubmitBreakdown() => LocalCupSubmitBreakdown.Resolve();

    public static IEnumerator SubmitQuitRoutine(QuitContext context, Action<bool, string>? done, float timeout) =>
        Core.Settlement.SubmitSettlementRoutine(new(context, QuitSettlementOrigin.ExplicitQuit), done, timeout);

    public static IEnumerator SubmitDisconnectGraceExpiryRoutine(QuitContext context, Action<bool, string>? done,
        float timeout) =>
        Core.Settlement.SubmitSettlementRoutine(new(context, QuitSettlementOrigin.DisconnectGraceExpired), done,
            timeout);

    public static bool ShouldForceRejoin(string? eventId) => Core.Store.Rejoin.IsSetFor(eventId);
    public static void ApplyRequireRejoinOverlay(LocalCupEventDto? contest) => Core.Store.Rejoin.ApplyTo(contest);
    public static void ClearRequireRejoin() => Core.Store.Rejoin.Clear();
}
