/*
 * Takes the player home from a match that did not start, with a notice that fits what is known
 * about the entry fee. Every way home ends in RouteBackendPreStartHome, which tears the match down
 * once and then runs GoHome. The closed gate marks that the teardown has happened, and it also
 * makes the two Begin methods return early. Those two additionally start Report, which runs beside
 * the route and cannot hold it up.
 */
namespace LudoMivel.Game;

/// <summary>
/// The ways home from a match that cannot start. None settles or shows a result: the device only reports, and the
/// refund is the backend's.
/// </summary>
public sealed class PreStartExit(GameplaySessionLauncher launcher)
{
    const string Returning = "Returning to lobby...", Interrupted = "Connection interrupted. Returning to Home...";
    const float ReportPatience = 4;

    /// <summary>
    /// The running or finished trip home. While it is not done, no second one is started.
    /// </summary>
    Routine? route;
    /// <summary>
    /// Set before the teardown, which reads it to choose the kind of notice.
    /// </summary>
    bool isRefunded;

    /// <summary>
    /// True once this exit or the match's ending has taken over, so two endings do not compete for
    /// the player.
    /// </summary>
    bool IsLeaving => launcher.Gate.IsClosed || launcher.Ending.HasStarted;

    public void BeginBackendPreStartConnectionFailureResolution(string reason)
    {
        if (IsLeaving) return;
        // Outside the local pre-start phase of a shared match a lost connection is not a failed
        // start: the launcher tries to reconnect, and the gate stays open.
        if (!launcher.IsLocalPreStartSharedMatch)
        {
            launcher.EnterReconnectLoop(reason);
            return;
        }
        GameplaySessionLauncher.ShowBanner("Match connection failed. Returning to lobby...");
        launcher.Run(Report(reason.Or("fusion_prestart_connection_failed")));
        RouteBackendPreStartHome("Match connection failed before gameplay started. Returning to lobby.",
            "prestart_connection_failed_immediate_home");
    }

    /// <summary>
    /// Unlike a connection failure, this has no reconnect branch: once the time is up the player
    /// goes home, connected or not.
    /// </summary>
    public void BeginAbsolutePreStartTimeoutResolution(string reason)
    {
        if (IsLeaving) return;
        reason = reason.Or("prestart_absolute_match_start_timeout");
        GameplaySessionLauncher.ShowBanner(launcher.Status = Interrupted);
        launcher.Run(Report(reason));
        RouteBackendPreStartHome("Connection interrupted. Returning to Home. Check your wallet and match history for "
            + "the confirmed outcome.", reason);
    }

    public void RouteBackendPreStartTerminalToHome(MatchmakingResponse? reply, string reason)
    {
        // Must come before the routing, because TearDown decides by it whether to close the open
        // entry and which notice to leave.
        isRefunded = true;
        RouteBackendPreStartHome(reply?.GetCancelledBeforeStartMessage()
            ?? "Match could not start. Your entry fee has been refunded.", reason);
    }

    /// <summary>
    /// Leaves isRefunded alone, so the notice promises nothing as done. The practice mode gets its
    /// own text, which speaks of a free game and not of an entry fee.
    /// </summary>
    public void RouteBackendPreStartUnknownToHome(string reason) => RouteBackendPreStartHome(
        GameplaySessionData.Mode == LudoMivelPracticeAcademyDefaults.ModeKey
            ? "Could not confirm match start. A free game counts only once it has started."
            : "Could not confirm match start. If the match did not start, the backend will refund the entry "
                + "automatically.",
        reason);

    /// <summary>False, and nothing happens, unless the reply says that the match never began and never will.</summary>
    public bool TryRouteBackendPreStartTerminalFromResponse(SessionReply reply, string reason)
    {
        if (reply.IsPreStartTerminal) RouteBackendPreStartTerminalToHome(reply.Body, reason);
        return reply.IsPreStartTerminal;
    }

    /// <summary>A second call only makes sure that the player gets home.</summary>
    public void RouteBackendPreStartHome(string notice, string reason)
    {
        if (launcher.Gate.IsClosed) Log.Warning($"[PreStart] repeat_{reason} scene={App.Scenes.Active?.Name}");
        else TearDown(notice, reason);
        // True when no trip was started or the last one is done, so a repeated call can start the
        // trip again without a second teardown.
        if (route is not { Done: false }) route = launcher.Run(GoHome());
    }

    void TearDown(string notice, string reason)
    {
        var matchId = LaunchedMatch.ResolveBestMatchId();
        Log.Warning($"[PreStart] Going home. match={matchId} reason={reason}");
        // The gate closes before the disconnect: it stops the poll and the ready report, and
        // whatever the disconnect sets off finds IsLeaving true.
        launcher.Gate.Close();
        launcher.Disconnect();
        ModeEntryGameplayHandoff.Consume();
        if (isRefunded) OpenEntry.Close();

        // Who has reported ready may be in a match that starts all the same: home has to ask.
        if (!isRefunded && GameplayResumeState.HasPendingResume && GameplayResumeState.ResumeMatchId == matchId)
            MatchExit.StartUnconfirmed.Take(matchId, notice);
        else
        {
            // Reached after a refund, or when no resume is pending for this very match. Only here
            // is the exit marked as intentional.
            MatchExit.StartFailed.Take(matchId, notice);
            GameplayHomeExitGuard.MarkIntentionalExit();
        }
        // An error while closing the sheet is only logged, because the caller still has to start
        // GoHome afterwards.
        try
        {
            LudoMivelAAAMatchFlowPresenter.TerminatePreStartFlow(reason);
            LudoMivelAAAMatchFlowSceneRuntime.UnloadIfLoaded();
        }
        catch (Exception error)
        {
            Log.Warning($"[PreStart] The match's sheet did not close: {error.Message}");
        }
    }

    IEnumerator GoHome()
    {
        GameplaySessionLauncher.ShowBanner(launcher.Status = Returning);
        // Home must not inherit a slowed or stopped clock from the match.
        App.Clock.Scale = 1;
        yield return null;
        GameplaySessionLauncher.HideBanner();
        yield return HomeRoute.Force(launcher, launcher.Settings.FallbackScene.Or(SceneNames.Home));
    }

    /// <summary>Nothing waits for it. A backend that is not told ends the match by itself.</summary>
    internal IEnumerator Report(string reason)
    {
        // Both are read before the request goes out, so the log line after the wait names the
        // match that was reported even if the stored one has changed.
        var (matchId, token) = (LaunchedMatch.ResolveBestMatchId(), AuthService.GetAuthToken());
        if (matchId == "" || token == "")
        {
            Log.Warning($"[PreStart] The backend cannot be told. match={matchId} signedIn={token != ""}");
            yield break;
        }
        var call = DirectPost.Send(launcher.Settings.PreStartConnectFailedUrl,
            HttpBody.Form(new("match_id", matchId), new("reason", reason), new("source", "gameplay_prestart")),
            ReportPatience, token);
        // The answer is only logged. A failed report changes nothing about the way home.
        yield return call;
        Log.Info($"[PreStart] The backend was told. match={matchId} {SessionReply.Read(call)}");
    }
}
