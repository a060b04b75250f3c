namespace LudoMivel.Game;

/// <summary>The ways out of a match that has begun and cannot go on in this scene.</summary>
public sealed class MatchDeparture(GameplaySessionLauncher launcher)
{
    /// <summary>One was taken that does not lead back into the match.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>Home asks the backend and brings the player back on a fresh board.</summary>
    public void MoveReconnectFlowToHome(string reason)
    {
        var matchId = GameplaySessionData.MatchId;
        if (!GameplaySessionData.HasData || launcher.Reconnect.TryEndInstead() || matchId.IsBlank()) return;
        var secondsLeft = LaunchedMatch.Board is { MatchStarted: 1 } match
            ? Math.Max(60, match.GetLongestTimeLeftSeconds())
            : MatchExit.UnknownSecondsLeft;
        HandOver(matchId, reason, secondsLeft);
        launcher.NoteEvent("Saved resume ticket; routing to HomeScene");
        launcher.Status = "Returning to HomeScene for reconnect validation...";
        GameplaySessionLauncher.HideBanner();
        if (!LudoMivelHomeSceneAsyncLoader.IsSceneAlreadyActive(SceneNames.Home))
            LudoMivelHomeSceneAsyncLoader.Load(launcher, SceneNames.Home);
        else Find.First<GameplayResumeBootstrap>(inactive: true)?.TryResumeGameplay();
    }

    /// <summary>The same, with a word to the player and a moment to read it.</summary>
    public void ResumeViaHome(string matchId, string reason, string banner, float pause)
    {
        HandOver(matchId, reason);
        GameplaySessionLauncher.ShowBanner(banner);
        launcher.Run(GoHomeAfter(pause));
    }

    /// <summary>For good; what stays stored is the exit's to say.</summary>
    public void Leave(MatchExit exit, string matchId, string notice = "", float pause = 0)
    {
        Begin();
        exit.Take(matchId, notice);
        launcher.Run(GoHomeAfter(pause));
    }

    /// <summary>No record names a match any more.</summary>
    public void LeaveWithoutMatch()
    {
        Begin();
        launcher.ClearStaleGameplayState();
        launcher.LoadFallbackScene();
    }

    public void ForceLogoutToLogin(string? refusal = null)
    {
        Begin();
        GameplayResumeBootstrap.ForceLogout(launcher.Settings.LoginSceneName, refusal);
    }

    /// <summary>To the backend's result, over the board.</summary>
    public void ShowResult(string reason, string matchId) =>
        launcher.Run(launcher.Result.ShowResultInGameplayPanelOrFallback(reason, matchId));

    /// <summary>The relay has ended the match; the backend gets a moment to hear of it.</summary>
    public IEnumerator CoResolveServerLogicDisconnectToResult(string reason, string matchId)
    {
        Begin();
        EndedMatch.CacheKnownEndedMatchId(matchId);
        GameplayResumeState.Clear();
        GameplaySessionLauncher.ShowBanner("Opponent left. Resolving match...");
        yield return Wait.RealSeconds(2);
        ShowResult("server_logic_disconnect_after_quit_" + reason, matchId);
    }

    void Begin()
    {
        HasBegun = true;
        launcher.Disconnect();
        GameplaySessionLauncher.HideBanner();
    }

    void HandOver(string matchId, string reason, int secondsLeft = MatchExit.UnknownSecondsLeft)
    {
        Log.Warning($"[Reconnect] Back through home. match={matchId} seat={launcher.LocalLogicalSeat} reason={reason}");
        launcher.Reconnect.IsHomeHandoffInProgress = true;
        MatchExit.ResumeThroughHome(App.Scenes.Active?.Name ?? "", matchId, launcher.LocalLogicalSeat, secondsLeft);
        launcher.Disconnect();
    }

    IEnumerator GoHomeAfter(float pause)
    {
        if (pause > 0) yield return Wait.RealSeconds(pause);
        launcher.LoadFallbackScene();
    }
}
