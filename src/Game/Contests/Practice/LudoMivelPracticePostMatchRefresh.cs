namespace LudoMivel.Game;

/// <summary>Brings wallet, statistics and history up to date after a practice match. Not built yet.</summary>
public static class LudoMivelPracticePostMatchRefresh
{
    public static bool IsPracticeMatchContext => GameplaySessionData.Mode.Word() == "practice_duel";

    public static void MarkPendingRefreshAfterSettlement() { }
    public static void TryRefreshIfPending(string reason) { }
}
