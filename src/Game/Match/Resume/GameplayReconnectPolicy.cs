namespace LudoMivel.Game;

/// <summary>How long and how often the way back into a match is tried; in part only offered.</summary>
public static class GameplayReconnectPolicy
{
    public const int GraceSecondsInt = 60;
    public const float GraceSeconds = GraceSecondsInt;
    public const float InitialRetryDelaySeconds = 0.3f;
    public const float RetryIntervalSeconds = 2;
    public const int DuelArenaQuickAttempts = 8;
    public const int SoloQuickAttempts = 8;
    public const int HomeResumeMaxAttempts = 40;

    /// <summary>Offered: a paid match waits as long as it lasts.</summary>
    public static int ResolveGraceSeconds(string? mode, int matchTimeRemainingHint) =>
        mode.Word() is SoloRun.LocalCup or SoloRun.GlobalCombat or "practice_duel"
            ? GraceSecondsInt
            : Math.Max(GraceSecondsInt, matchTimeRemainingHint);
}
