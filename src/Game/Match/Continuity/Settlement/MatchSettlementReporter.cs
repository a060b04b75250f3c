namespace LudoMivel.Game;

/// <summary>
/// Tells the backend how a match ended, once for each match and run of the app. Every player's device does so; what
/// cannot be delivered is kept for home and the next start.
/// </summary>
public sealed partial class MatchSettlementReporter : Component
{
    static readonly PerRun<bool> routeToResultInProgress = new(() => false);

    GameplaySessionLauncher? launcher;
    SettledMatch? known;
    SettlementOrder? prepared, atEnd;
    int lastReportedMatchId = -1;

    /// <summary>Reports by itself in a scene without a launcher.</summary>
    public bool autoReportOnMatchEnd = true;

    /// <summary>Of several peers, the leader reports by itself.</summary>
    public bool onlyMasterClientCanReport = true;

    /// <summary>Or the last player that is left.</summary>
    public bool allowFallbackReporterWhenMasterUnavailable = true;

    public string resultHistorySceneName = SceneNames.Home;
    public int settlementSubmitAttempts = 5;
    public float settlementSubmitRetryDelaySeconds = 1.25f;
    public int settlementRequestTimeoutSeconds = 15;

    static LudoMatchState? Match => LudoMatchState.Instance is { CanReadNetworkedState: true } match ? match : null;

    static bool IsSoloRun => SoloRun.Current is not null;

    /// <summary>Writes the report down while the board is there: the room may be lost before it is sent.</summary>
    public void NoteEnd()
    {
        if (!IsSoloRun && Match is { MatchEnded: 1 } match) atEnd ??= Prepare(match, isCancelled: false);
    }

    /// <summary>Reports the match and stays. The answer is true only when the backend has confirmed it.</summary>
    public void SubmitWithoutRouting(Action<bool>? onComplete = null)
    {
        if (IsSoloRun) onComplete?.Invoke(false);
        else Run(SubmitWithoutRoutingRoutine(onComplete));
    }

    /// <summary>Offered to screens: reports the match and goes home, where its result will be shown.</summary>
    public void SubmitAndRouteHome()
    {
        if (IsSoloRun || routeToResultInProgress.Value) return;
        GameplayResumeState.Clear();
        Run(SubmitAndRouteRoutine());
    }

    /// <summary>Offered to screens.</summary>
    public void ReportNow()
    {
        if (!IsSoloRun && !reportStarted && Match is { } match && MayReport(match)) Run(Report());
    }

    /// <summary>Offered: tells that the match was given up before it began. This goes on when the scene ends.</summary>
    public void ReportPreStartCancellation()
    {
        if (IsSoloRun || Match is not { MatchStarted: not 1 } match) return;
        if (Prepare(match, isCancelled: true) is not { } order) return;
        var node = new Node("PreStartSettlementReporter");
        node.KeepAcrossLoads();
        var reporter = node.Add<MatchSettlementReporter>(detached => detached.autoReportOnMatchEnd = false);
        reporter.prepared = order;
        reporter.Run(reporter.Report());
    }

    protected override void OnWake()
    {
        launcher = FindLauncher();
        known = SettledMatch.Stored;
    }

    protected override void OnUpdate()
    {
        if (launcher != null || !autoReportOnMatchEnd || reportStarted || IsSoloRun) return;
        if (Match is not { MatchStarted: 1, MatchEnded: 1 } match || !MayReport(match)) return;
        if (SettledMatch.Stored is not { } stored || stored.Id != lastReportedMatchId) Run(Report());
    }

    IEnumerator SubmitWithoutRoutingRoutine(Action<bool>? onComplete)
    {
        yield return FinishReport();
        onComplete?.Invoke(lastCompletedOutcome == SettlementSubmitOutcome.Success);
    }

    IEnumerator SubmitAndRouteRoutine()
    {
        routeToResultInProgress.Value = true;
        try
        {
            yield return FinishReport();
            if (known is { Id: > 0 }) MatchExit.ResultUnseen.Take($"{known.Id}");
            GameplayReconnectBannerUI.Instance.OrNull()?.HideImmediate();
            App.Settings.Delete("LW_OPEN_GAME_HISTORY");
            App.Settings.Save();
            if (App.Scenes.Active?.Name != resultHistorySceneName) App.Scenes.Load(resultHistorySceneName);
        }
        finally
        {
            routeToResultInProgress.Value = false;
        }
    }

    /// <summary>Whether this peer speaks for the room when nobody asks it to.</summary>
    bool MayReport(LudoMatchState match)
    {
        if (FindLauncher() is not { IsConnected: true } connected) return false;
        if (!onlyMasterClientCanReport || connected.IsMasterClient) return true;
        return allowFallbackReporterWhenMasterUnavailable && connected.HasPlayableSeat
            && !match.IsSeatDisconnected(connected.LocalLogicalSeat)
            && match.GetRemainingPlayableSeatCountForSettlement() < 2;
    }

    static GameplaySessionLauncher? FindLauncher() => Find.First<GameplaySessionLauncher>(inactive: true);
}
