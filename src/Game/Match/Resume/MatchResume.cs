namespace LudoMivel.Game;

/// <summary>
/// Asks the backend about the match of the ticket until it gives a verdict. A verdict clears the ticket; a window that
/// runs out keeps it for the next try.
/// </summary>
sealed class MatchResume(GameplayResumeBootstrap home)
{
    const float Patience = 5, TimeToRead = 0.4f;
    const int SecondsOfThreeTurns = LudoMatchState.DISCONNECT_ON_SKIP_COUNT * LudoMatchState.TURN_SECONDS;

    ResumeResult verdict = ResumeResult.TransientError;
    string? confirmedTerminalNotice, refusal;
    bool canEnter;

    public IEnumerator Routine()
    {
        var matchId = GameplayResumeState.ResumeMatchId;
        var (since, until) = (App.Clock.RealTime, App.Clock.RealTime + home.ResumeGraceSeconds);
        for (var attempt = 1; attempt <= home.MaxReconnectAttempts; attempt++)
        {
            if (App.Clock.RealTime >= until || !GameplayResumeState.CanResumeNow()) break;
            home.ShowBanner(App.Clock.RealTime < since + SecondsOfThreeTurns
                ? GameplayReconnectBannerUI.Disconnected
                : GameplayReconnectBannerUI.StillDisconnected);
            yield return ValidateResumeRoutine(matchId);
            if (verdict != ResumeResult.TransientError) break;
            yield return Wait.RealSeconds(home.RetryIntervalSeconds);
        }
        Log.Info($"[Resume] match={matchId} verdict={verdict}");
        switch (verdict)
        {
            case ResumeResult.Success:
                yield return Rejoin(matchId);
                break;
            case ResumeResult.PreStart when canEnter:
                yield return Enter(matchId);
                break;
            case ResumeResult.PreStart:
                MatchExit.NeverBegun.Take(matchId);
                break;
            case ResumeResult.PreStartTerminal:
                MatchExit.CancelledMeanwhile.Take(matchId, confirmedTerminalNotice);
                break;
            case ResumeResult.MatchOver:
            case ResumeResult.TransientError when PendingMatchResultState.PendingMatchId == matchId:
                RouteToResultRecovery(matchId);
                break;
            case ResumeResult.SeatLeft:
                MatchExit.SeatRemoved.Take(matchId, LeftMatchHomeNotice.RemovedForSkips);
                break;
            case ResumeResult.AuthFailed:
                yield return GameplayResumeBootstrap.ForceLogout(refusal: refusal);
                break;
        }
    }

    /// <summary>A ticket that names no match leads nowhere, but says nothing against the player's session.</summary>
    IEnumerator ValidateResumeRoutine(string matchId)
    {
        verdict = matchId.IsBlank() ? ResumeResult.PreStart
            : AuthService.GetAuthToken() == "" ? ResumeResult.AuthFailed
            : ResumeResult.TransientError;
        if (verdict != ResumeResult.TransientError) yield break;
        var call = SessionReply.Ask(matchId, Patience);
        try
        {
            yield return call;
        }
        finally
        {
            if (!call.Done) call.Abort();
        }
        var reply = SessionReply.Read(call);
        Log.Info($"[Resume] match={matchId} {reply}");
        (refusal, confirmedTerminalNotice) = (call.Text, reply.Body?.GetCancelledBeforeStartMessage());
        verdict = ResumeVerdict.Of(reply);
        canEnter = verdict == ResumeResult.PreStart && reply.Body is { IsLaunchReady: true } && reply.TryStoreMatch();
        if (verdict == ResumeResult.Success && !GameplaySessionData.LoadFromMatchmakingResponse(reply.Body))
            verdict = ResumeResult.TransientError;
    }

    IEnumerator Rejoin(string matchId)
    {
        LiveMarkers.PersistLiveReconnectMarkers(matchId);
        ModeEntryGameplayHandoff.MarkAlreadyLiveResume();
        home.ShowBanner("Connection restored. Rejoining your live match...");
        yield return Wait.RealSeconds(TimeToRead);
        yield return App.Scenes.Load(SceneNames.Gameplay);
    }

    /// <summary>The backend may have this player as ready, and would start the match without them.</summary>
    static IEnumerator Enter(string matchId)
    {
        LiveMarkers.ClearResumeAlreadyStartedMarkersForMatch(matchId);
        yield return App.Scenes.Load(SceneNames.Gameplay);
    }

    void RouteToResultRecovery(string matchId)
    {
        MatchExit.ResultUnseen.Take(matchId);
        if (MatchResultReconnectBootstrap.EnsureRuntimeInstalledForHomeScene() is { } results)
            results.TryShowPendingResult();
        else LudoMivelHomeSceneAsyncLoader.Load(home, SceneNames.Home);
    }
}
