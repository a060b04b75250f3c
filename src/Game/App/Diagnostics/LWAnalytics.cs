namespace LudoMivel.Game;

/// <summary>The product's events and their wording. None leaves the app, is stored or is printed.</summary>
public static class LWAnalytics
{
    public static void TrackScreen(string? name) => Log($"screen: {name}");

    public static void TrackLogin(string? method) => Log($"login: {method}");

    public static void TrackOnboardingStep(int step, string? name) => Log($"onboarding_step_{step}: {name}");

    public static void TrackOnboardingComplete(string? country, string? language) =>
        Log($"onboarding_complete: {country}/{language}");

    public static void TrackGameStart(string? mode, int entryFee, int players) =>
        Log($"game_start: {mode} fee={entryFee} players={players}");

    public static void TrackGameEnd(string? mode, int rank, int prize) =>
        Log($"game_end: {mode} rank={rank} prize={prize}");

    public static void TrackMatchmakingStart(string? mode, int entryFee) =>
        Log($"matchmaking_start: {mode} fee={entryFee}");

    public static void TrackMatchFound(float waitSeconds, int players) =>
        Log($"match_found: wait={waitSeconds:F1}s players={players}");

    public static void TrackMatchmakingCancel(float waitSeconds) => Log($"matchmaking_cancel: wait={waitSeconds:F1}s");

    public static void TrackPracticeExpired(string? reason) => Log($"practice_expired: {reason}");

    public static void TrackDepositCTAFromPractice() => Log($"deposit_cta_practice");

    public static void TrackDepositStart(float amount, string? method) => Log($"deposit_start: {amount} via {method}");

    public static void TrackDepositSuccess(float amount) => Log($"deposit_success: {amount}");

    public static void TrackWithdrawalStart(float amount) => Log($"withdrawal_start: {amount}");

    public static void TrackError(string? context, string? message) => Log($"error [{context}]: {message}");

    /// <summary>The one place where a collector would join.</summary>
    static void Log(FormattableString line) { }
}
