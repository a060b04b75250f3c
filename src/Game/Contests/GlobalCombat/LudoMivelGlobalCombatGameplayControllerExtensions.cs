namespace LudoMivel.Game;

/// <summary>A recovery card with texts and ways out of the caller's own.</summary>
public static class LudoMivelGlobalCombatGameplayControllerExtensions
{
    public static void ShowConnectionRecovery(this GlobalCombatGameplayController controller, string? title = null,
        string? message = null, Action? tryAgain = null, Action? goHome = null, float autoHomeSeconds = 0,
        string? tryAgainLabel = null, string? goHomeLabel = null) => GlobalCombatTransitionOverlay.ShowRecovery(
        title, message, tryAgain, goHome, autoHomeSeconds, tryAgainLabel, goHomeLabel);
}
