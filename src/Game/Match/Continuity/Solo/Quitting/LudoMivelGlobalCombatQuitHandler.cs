using System.Collections;

namespace LudoMivel.Game;

/// <summary>Settles a Global Combat run that ends early.</summary>
public static class LudoMivelGlobalCombatQuitHandler
{
    public static bool IsExplicitQuitInFlight => App.Settings.GetInt("LM_GC_EXPLICIT_QUIT_IN_FLIGHT") == 1;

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
    public static void TryEnforceGraceExpiryOnStartup(Component? host) { }
    public static void TryFlushPending(Component? host) { }
    public static void ClearLocalGameplayState(bool keepSubmittedPresentation) { }
}
