using System.Collections;

namespace LudoMivel.Game;

/// <summary>Settles a Local Cup run that ends early.</summary>
public static class LudoMivelLocalCupQuitHandler
{
    public static bool IsExplicitQuitInFlight => App.Settings.GetInt("LUDOMIVEL_LOCAL_CUP_EXPLICIT_QUIT_IN_FLIGHT") == 1;

    /// <summary>The player was away for longer than allowed, and the run is being settled.</summary>
    public static bool IsDisconnectGraceExpiryPending => false;

    public static void MarkExplicitQuitRequested() { }
    public static void HandleAppPauseChanged(bool paused) { }
    public static QuitContext BuildContext() => default;

    public static IEnumerator SubmitQuitRoutine(QuitContext context, Action<bool, string>? done, float timeoutSeconds)
    {
        yield break;
    }

    public static IEnumerator SubmitDisconnectGraceExpiryRoutine(QuitContext context, Action<bool, string>? done,
        float timeoutSeconds)
    {
        yield break;
    }

    public static void ClearExplicitQuitFlag() { }
    public static bool ShouldForceRejoin(string? eventId) => false;
    public static void ApplyRequireRejoinOverlay(LocalCupEventDto? contest) { }
    public static void ClearRequireRejoin() { }
    public static bool HasActiveUnsubmittedRun => LocalCupSessionData.HasActiveUnsubmittedRun;
    public static void TryForfeitOnAppQuit() { }
    public static void TryEnforceGraceExpiryOnStartup() { }
    public static void TryFlushPendingQuit() { }
    public static void ClearLocalGameplayState() { }
    public static LocalCupSubmitBreakdown ResolveSubmitBreakdown() => default;
}
