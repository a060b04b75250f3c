namespace LudoMivel.Game;

/// <summary>
/// A match begins only when the backend calls it live. This tells the backend that the player is here, and asks until
/// it says so or ends the match.
/// </summary>
public sealed class BackendStartGate(GameplaySessionLauncher launcher)
{
    const float PollPatience = 8, ReadyPatience = 10, ReadyPause = 0.5f, ReadyResendPause = 0.15f;

    static readonly PerRun<string> liveMatch = new(() => "");

    Routine? poll, report;
    float waited;
    double nextPollAt, nextReportAt, nextWordAt;
    bool isReadyAccepted;

    /// <summary>The match that may start; it outlasts the scene.</summary>
    public static string BackendLiveConfirmedMatchId
    {
        get => liveMatch.Value;
        set => liveMatch.Value = value.Trim();
    }

    public bool IsLive { get; private set; }

    /// <summary>The backend is being asked and has not decided.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>Once the backend is told that the player is here, the match may be live before we hear of it.</summary>
    public bool MayBeLive => IsLive || IsWaiting;

    /// <summary>The player is on the way home or to the result: this match starts here no more.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>The player comes back into a match that runs.</summary>
    public bool IsAlreadyLiveResumeMode { get; private set; }

    static string MatchId => GameplaySessionData.MatchId.Trim();

    /// <summary>True when the stored match is marked as running: it needs no confirmation.</summary>
    public bool TakeUpAlreadyLiveResume()
    {
        IsAlreadyLiveResumeMode = !LaunchedMatch.IsSoloRun && LiveMarkers.IsLive(MatchId);
        if (!IsAlreadyLiveResumeMode) return false;
        ModeEntryGameplayHandoff.Consume();
        ConfirmLive(MatchId);
        return true;
    }

    /// <summary>The backend has just said that the stored match runs and may be rejoined.</summary>
    public void MarkAlreadyLiveResume()
    {
        IsAlreadyLiveResumeMode = true;
        ConfirmLive(MatchId);
        ModeEntryGameplayHandoff.MarkAlreadyLiveResume();
    }

    public void ConfirmLive(string matchId) =>
        (IsLive, IsWaiting, BackendLiveConfirmedMatchId) = (true, false, matchId);

    public void ResetBackendStartGateForCurrentMatch()
    {
        StopAsking();
        IsLive = isReadyAccepted =
            LaunchedMatch.IsSoloRun || GameplaySessionLauncher.IsBackendLiveConfirmedForCurrentMatch(MatchId);
        (waited, nextPollAt, nextReportAt) = (0, 0, 0);
    }

    /// <summary>An answer that is still on its way must not bring the match back.</summary>
    public void Close()
    {
        StopAsking();
        (IsClosed, IsLive) = (true, false);
    }

    public void TryConfirmBackendLiveBeforeGameplay()
    {
        if (IsLive || IsClosed || LaunchedMatch.IsSoloRun || !launcher.IsConnected || MatchId == "") return;
        if (LaunchedMatch.Board is not { MatchEnded: not 1 } match) return;
        IsWaiting = true;
        waited += App.Clock.Step;
        var areSeatsReady = match.AreRequiredSeatsReadyForPreStartSync();
        var isOverdue = waited >= Math.Max(60, launcher.Settings.BackendStartTimeoutSeconds);
        if (!areSeatsReady && isReadyAccepted && isOverdue)
        {
            Log.Warning($"[StartGate] The seats did not fill. match={MatchId} "
                + $"ready={match.GetReadyPlayersForPreStartSync()}/{match.GetRequiredPlayersForPreStartSync()}");
            launcher.Exit.BeginBackendPreStartConnectionFailureResolution(
                "prestart_required_fusion_seats_not_ready_timeout");
            return;
        }
        var now = App.Clock.UnscaledTime;
        if (poll is not { Done: false } && now >= nextPollAt)
        {
            nextPollAt = now + Math.Max(areSeatsReady ? 0.25f : 1, launcher.Settings.BackendStartProgressPollSeconds);
            poll = launcher.Run(Poll(MatchId));
        }
        if (!isReadyAccepted && report is not { Done: false } && now >= nextReportAt)
            report = launcher.Run(ReportPlayerReady(MatchId));
    }

    /// <summary>A match that the backend holds itself begins once every player's app knows that it is live.</summary>
    public void SayThatStartIsKnown()
    {
        if (!IsLive || launcher.Connection.Running is not { IsKept: true }) return;
        if (LaunchedMatch.Board is not { MatchStarted: 0, MatchEnded: 0 } match) return;
        if (App.Clock.UnscaledTime < nextWordAt) return;
        nextWordAt = App.Clock.UnscaledTime + ReadyPause;
        match.RPC_RequestStartMatch();
    }

    void StopAsking()
    {
        poll?.Stop();
        report?.Stop();
        IsWaiting = false;
    }

    IEnumerator Poll(string matchId)
    {
        if (AuthService.GetAuthToken() == "") yield break;
        var call = SessionReply.Ask(matchId, PollPatience, launcher.Settings.GetGameplaySessionUrl);
        yield return call;
        if (!GameplaySessionData.HasData) yield break;
        var reply = SessionReply.Read(call);
        var verdict = StartVerdict.OfPoll(reply);
        if (!reply.IsGranted) Log.Warning($"[StartGate] No word on match {matchId}. {reply} error={call.Error}");
        else if (verdict.Next is StartVerdict.Way.AskAgain or StartVerdict.Way.Live && reply.TryStoreMatch())
            launcher.Seat.ResolveLocalSeatFromGameplaySession();
        Follow(verdict, reply, matchId);
    }

    IEnumerator ReportPlayerReady(string matchId)
    {
        for (var attempt = 1; AuthService.GetAuthToken() is not "" and var token; attempt++)
        {
            var call = DirectPost.Send(launcher.Settings.PlayerReadyUrl,
                HttpBody.Form(new("match_id", matchId), new("source", "gameplay_fusion_shared")), ReadyPatience, token);
            yield return call;
            var reply = SessionReply.Read(call);
            if (reply.IsGranted)
            {
                isReadyAccepted = true;
                Follow(StartVerdict.OfPlayerReady(reply), reply, matchId);
                yield break;
            }
            Log.Warning($"[StartGate] Ready not taken. match={matchId} attempt={attempt} {reply} error={call.Error}");
            if (attempt == 2 || call.Success || !call.Text.IsBlank()) break;
            yield return Wait.RealSeconds(ReadyResendPause);
        }
        nextReportAt = App.Clock.UnscaledTime + ReadyPause;
    }

    void Follow(StartVerdict verdict, SessionReply reply, string matchId)
    {
        if (verdict.Next != StartVerdict.Way.AskAgain || launcher.Settings.VerboseLogs)
            Log.Info($"[StartGate] {verdict.Next}. match={matchId} {reply}");
        switch (verdict.Next)
        {
            case StartVerdict.Way.Live: ConfirmLive(matchId); break;
            case StartVerdict.Way.Result: launcher.Ending.RouteBackendStartFailedToResult(verdict.Reason); break;
            case StartVerdict.Way.HomeUnconfirmed:
                launcher.Exit.RouteBackendPreStartUnknownToHome(verdict.Reason);
                break;
            case StartVerdict.Way.HomeCancelled:
                launcher.Exit.RouteBackendPreStartTerminalToHome(reply.Body, verdict.Reason);
                break;
        }
    }
}
