namespace LudoMivel.Game;

/// <summary>From the result panel to home. The panel stays up until home is there.</summary>
static class ResultExit
{
    /// <param name="wasSeen">Whether the panel held the final result. If not, the match stays pending.</param>
    public static IEnumerator Leave(GameplaySessionLauncher launcher, string matchId, bool wasSeen, bool playAgain,
        string notice)
    {
        App.Clock.Scale = 1;
        if (playAgain) RequestReplay();
        else LudoMivelClassicEliteMatchContext.Clear();
        launcher.Ending.Suppress();
        launcher.Reconnect.IsHomeHandoffInProgress = false;
        launcher.Disconnect();
        GameplaySessionLauncher.HideBanner();

        // Home would take a result that it is told to hold back for one that was seen.
        if (wasSeen) LudoMivelMatchResultRecoverySuppressor.SuppressForSceneReturn();
        (wasSeen ? MatchExit.ResultSeen : MatchExit.ResultUnseen).Take(matchId, notice);
        LocalCupSessionData.SetOpenLeaderboardOnReturn(false);
        GlobalCombatSessionData.SetOpenLeaderboardOnReturn(false);
        GlobalCombatSessionData.SetOpenResultOnLanding(false);
        GameplayHomeExitGuard.MarkIntentionalExit();
        LudoMivelPracticePostMatchRefresh.MarkPendingRefreshAfterSettlement();
        yield return null;
        launcher.LoadFallbackScene();
    }

    static void RequestReplay()
    {
        if (!LudoMivelClassicEliteMatchContext.RequestReplay() && !PlayFreeAgain.Request())
            Log.Warning("[Result] There is no entry to play again.");
        App.Settings.Delete("LudoMivelResultPlayAgain");
    }
}
