namespace LudoMivel.Game;

/// <summary>Keeps home from resuming a match that the player has just left on purpose.</summary>
public static class GameplayHomeExitGuard
{
    const float Shortest = 3, Longest = 30;

    static StoredDeadline Until => HomeResumePause.Until;

    public static void MarkIntentionalExit(float graceSeconds = 10)
    {
        Until.SetIn(Math.Clamp(graceSeconds, Shortest, Longest));
        LocalCupResumeState.Clear();
        MatchTraces.Clear();
        App.Settings.Save();
        GameplayReconnectBannerUI.Instance?.HideImmediate();
    }

    public static bool ShouldSkipHomeResume()
    {
        if (!Until.IsPast) return Until.IsAhead;
        Until.Forget();
        App.Settings.Save();
        return false;
    }
}
