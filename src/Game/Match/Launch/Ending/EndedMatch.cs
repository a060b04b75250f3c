namespace LudoMivel.Game;

/// <summary>The last match known to have ended. Its result stays pending until the player has seen it.</summary>
public static class EndedMatch
{
    static readonly PerRun<string> known = new(() => "");

    /// <summary>Outlasts the scene; empty when the app starts.</summary>
    public static string KnownEndedMatchId => known.Value;

    public static bool IsCurrentMatchKnownEnded =>
        known.Value != "" && GameplaySessionData.MatchId.Trim() == known.Value;

    public static void CacheKnownEndedMatchId(string matchId)
    {
        if (!matchId.IsBlank()) PendingMatchResultState.SetPending(known.Value = matchId.Trim());
    }

    /// <summary>It has not ended after all.</summary>
    public static void Forget(string matchId)
    {
        known.Value = "";
        PendingMatchResultState.Clear(matchId);
    }

    /// <summary>Called every frame after the end, so it writes once.</summary>
    public static void CacheKnownEndedMatchIfVisible()
    {
        if (LudoMatchState.Instance is not { MatchEnded: 1 } || LaunchedMatch.IsSoloRun) return;
        if (GameplaySessionData.MatchId.IsBlank()) return;
        if (!IsCurrentMatchKnownEnded) CacheKnownEndedMatchId(GameplaySessionData.MatchId);
        if (GameplayResumeState.HasPendingResume) GameplayResumeState.Clear();
    }
}
