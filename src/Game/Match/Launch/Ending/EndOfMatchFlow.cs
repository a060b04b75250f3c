namespace LudoMivel.Game;

/// <summary>From the last move to the result: lets the tokens arrive, settles the match, hands it over.</summary>
public sealed class EndOfMatchFlow(GameplaySessionLauncher launcher)
{
    const double Patience = 6;

    Routine? waiting;
    bool isSuppressed;

    public bool HasStarted { get; private set; }
    public ResultPoll Poll { get; } = new(launcher);

    MatchSettlementReporter Reporter =>
        Find.First<MatchSettlementReporter>() ?? launcher.Node.Add<MatchSettlementReporter>();

    static bool IsPaid => GameplaySessionData.UsesBackendAuthoritativeClassicEliteContract;

    static bool IsTakenBack => LaunchedMatch.Board is { MatchEnded: not 1 };

    static bool CanStartSafeEndMatchFlow => LaunchedMatch.Board is not { MatchEnded: 1, HasPopupEndSignal: false }
        && !GameplayNetworkUiBridge.IsAnyTokenAnimating;

    public void TryStartEndMatchFlowIfSafe()
    {
        if (LaunchedMatch.Board is { MatchEnded: 1 }) BeginEndMatchFlowOnce();
    }

    /// <summary>A match that is being handed to home is left to home.</summary>
    public void BeginEndMatchFlowOnce()
    {
        if (HasStarted || launcher.Reconnect.IsHomeHandoffInProgress) return;
        HasStarted = true;

        // Asked now, for who leaves a run's result takes its records along.
        var isAmongPlayers = !LaunchedMatch.HasSoloContestResultOwnershipContext;
        if (isAmongPlayers) Reporter.NoteEnd();
        waiting = launcher.Run(WaitForSafeEndThenRunEndFlow(isAmongPlayers));
    }

    /// <summary>The player leaves another way: from now on no end flow and no result begins.</summary>
    public void Suppress()
    {
        HasStarted = isSuppressed = true;
        waiting?.Stop();
        Poll.Stop();
        launcher.Result.Suppress();
    }

    /// <summary>The player stays after all, without a seat: what is left of the match is its result.</summary>
    public void TakeUpAgain()
    {
        if (!isSuppressed) return;
        HasStarted = isSuppressed = false;
        launcher.Result.TakeUpAgain();
        if (!launcher.Reconnect.TryEndInstead())
            launcher.Reconnect.Departure.ShowResult("seat_given_up", LaunchedMatch.ResolveBestMatchId());
    }

    /// <summary>The backend has ended a match that never began on this device.</summary>
    public void RouteBackendStartFailedToResult(string reason)
    {
        if (launcher.Gate.IsClosed) return;
        Log.Warning($"[MatchEnd] Over before it began here. reason={reason}");
        if (LaunchedMatch.IsSoloRun)
        {
            launcher.Reconnect.ShowGlobalCombatRecoveryOverlay(reason);
            return;
        }
        ModeEntryGameplayHandoff.Consume();
        launcher.Run(launcher.Result.ShowResultInGameplayPanelOrFallback(reason));
    }

    public void RequestAuthoritativeResultPresentation(string reason)
    {
        if (LaunchedMatch.IsSoloRun || LocalCupSessionData.HasData || HasStarted) return;
        launcher.Run(launcher.Result.ShowResultInGameplayPanelOrFallback(reason));
    }

    IEnumerator WaitForSafeEndThenRunEndFlow(bool isAmongPlayers)
    {
        var until = App.Clock.RealTime + (IsPaid ? 2 : 8);
        while (!CanStartSafeEndMatchFlow && App.Clock.RealTime < until) yield return null;
        if (!CanStartSafeEndMatchFlow) Log.Warning("[MatchEnd] The board has not come to rest; going on.");
        RunEndMatchFlow(isAmongPlayers);
    }

    void RunEndMatchFlow(bool isAmongPlayers)
    {
        if (launcher.Reconnect.IsHomeHandoffInProgress)
        {
            HasStarted = false;
            Log.Warning("[MatchEnd] Not settled here: the match is being handed to home.");
            return;
        }
        launcher.Reconnect.ResetReconnectState();
        GameplayResumeState.Clear();
        GameplaySessionLauncher.HideBanner();
        if (isAmongPlayers) launcher.Run(SubmitSettlementThenShowGameplayResult());
        else if (LaunchedMatch.HasLocalCupResultOwnershipContext) SoloRunController.Install(localCup: true);
    }

    /// <summary>A changed holder called an end and took it back: whoever left now would lose.</summary>
    void PlayOn(string matchId)
    {
        Log.Warning($"[MatchEnd] Taken back; the match goes on. match={matchId}");
        EndedMatch.Forget(matchId);
        GameplaySessionLauncher.HideBanner();
        HasStarted = false;
    }

    /// <summary>
    /// The settlement goes on by itself when it takes longer than the player should wait. That is longer than the
    /// backend needs to see an end by itself: whoever left before could be lured away from a match that goes on.
    /// </summary>
    IEnumerator SubmitSettlementThenShowGameplayResult()
    {
        var matchId = LaunchedMatch.ResolveBestMatchId();
        EndedMatch.CacheKnownEndedMatchId(matchId);
        bool? isSettled = null;
        Reporter.SubmitWithoutRouting(confirmed => isSettled = confirmed);
        GameplaySessionLauncher.ShowBanner(ResultPresentation.Loading);
        var until = App.Clock.RealTime + Patience;
        while (isSettled is null && !IsTakenBack && App.Clock.RealTime < until) yield return null;
        if (IsTakenBack)
        {
            PlayOn(matchId);
            yield break;
        }
        Log.Info($"[MatchEnd] match={matchId} settled={isSettled?.ToString() ?? "not yet"}");
        if (isSettled is true && LudoMivelPracticePostMatchRefresh.IsPracticeMatchContext)
            LudoMivelPracticePostMatchRefresh.MarkPendingRefreshAfterSettlement();
        yield return launcher.Result.ShowResultInGameplayPanelOrFallback(
            isSettled is true ? "match_ended" : "settlement_pending", matchId);
    }
}
