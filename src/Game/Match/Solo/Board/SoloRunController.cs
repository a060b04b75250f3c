namespace LudoMivel.Game;

/// <summary>Watches a contest run on the board, from its first turn to the way out of its result.</summary>
public abstract partial class SoloRunController : Component
{
    const float BoardMissingRecoverySeconds = 4, WayBackInterval = 1, UnnoticedWait = 3;
    const int Seat = LudoMatchState.BOTTOM_SEAT;

    enum Phase { Playing, Recovering, Submitting, Failed, Result, Leaving }

    readonly SoloContest contest;
    Phase phase;
    RunOverlay? overlay;
    double boardMissingSeconds, wayBackAt, moveWaitSeconds;
    int markedTurn = -1;

    /// <summary>Shows a small card with the run's figures while it is played.</summary>
    public bool showGameplayHudOverlay;

    private protected SoloRunController(SoloContest contest) => this.contest = contest;

    RunOverlay Overlay => overlay ??= new(contest);

    /// <summary>For an app that starts on the board.</summary>
    public static void AutoInstall()
    {
        if (GameplayScene.IsActive && SoloRun.Current is { } run) Install(run.IsLocalCup);
    }

    /// <summary>One for each scene, on an object of its own: it has to outlast a board that is lost.</summary>
    public static void Install(bool localCup)
    {
        if (Find.First<SoloRunController>(inactive: true) is not null) return;
        if (localCup) new Node(nameof(LocalCupSoloGameplayController)).Add<LocalCupSoloGameplayController>();
        else new Node(nameof(GlobalCombatGameplayController)).Add<GlobalCombatGameplayController>();
    }

    public void DismissLivePlayOverlay()
    {
        if (phase == Phase.Playing) overlay?.Hide();
    }

    protected override void OnStart()
    {
        if (!contest.HasRun || SoloRun.IsMatchAmongPlayers)
        {
            Node.Destroy();
            return;
        }
        Log.Info($"{GetType().Name}: Start | run={contest.Read().Run.RunId} | status={contest.Status}");
        Find.First<MatchSettlementReporter>()?.Enabled = false;
        Find.First<MatchResultPopupBinder>()?.Enabled = false;
        foreach (var popup in Find.All<Popup>(inactive: true)) popup.HideImmediate(notify: false);
        LocalCupTransitionOverlay.Hide();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused) DismissLivePlayOverlay();
    }

    protected override void OnUpdate()
    {
        if (phase is not (Phase.Playing or Phase.Recovering) || !contest.HasRun) return;
        if (LaunchedMatch.Board is not { } match)
        {
            WaitForBoard();
            return;
        }
        boardMissingSeconds = 0;
        if (match.MatchStarted != 1 || LudoMivelSoloContestRestoreHandoff.HasPending) return;
        phase = Phase.Playing;
        if (contest.IsSubmitted) TryCompleteBackgroundForfeitUi();
        else if (ShouldFinalizeRun(match)) Finish(match);
        else KeepWayBack(match);
        TellOfWait(match);
        if (phase != Phase.Playing) return;
        if (showGameplayHudOverlay) Overlay.ShowFigures(match);
        else overlay?.Hide();
    }

    /// <summary>A restored board may have no turn left without having ended.</summary>
    bool ShouldFinalizeRun(LudoMatchState match) =>
        (match.MatchEnded == 1 || FinishedRun.IsAllHome(match)
            || match.GetSoloContestMovesLeftForUi() + match.GetGlobalCombatBonusTurnCredits() == 0)
        && IsInPlayersHands;

    static bool IsInPlayersHands => SoloRun.Current is { IsBeingQuit: false, IsGraceOver: false }
        && !LudoMivelSoloContestConnectivityGuard.IsGameplayBlocked;

    /// <summary>There are no dice before the last move has arrived, which a bad line may take long for.</summary>
    void TellOfWait(LudoMatchState match)
    {
        var wasLong = moveWaitSeconds > UnnoticedWait;
        moveWaitSeconds = match.IsMoveOnItsWay && phase == Phase.Playing
            ? moveWaitSeconds + App.Clock.UnscaledStep
            : 0;
        if (moveWaitSeconds > UnnoticedWait == wasLong) return;
        if (wasLong) GameplayReconnectBannerUI.Instance.OrNull()?.HideImmediate();
        else GameplayReconnectBannerUI.Instance.OrNull()?.Show("Reconnecting...");
    }

    /// <summary>An app that is killed gets no word in, so the way back is always ready.</summary>
    void KeepWayBack(LudoMatchState match)
    {
        if (App.Clock.RealTime < wayBackAt) return;
        wayBackAt = App.Clock.RealTime + WayBackInterval;
        if (!IsInPlayersHands || SoloRun.Current is not var (mode, eventId, entryId, runId)) return;
        if (LudoMivelSoloContestCheckpointState.GetLastConfirmedMove(mode, eventId, entryId, runId)
            > match.GetMovesMade(Seat))
            LudoMivelSoloContestConnectivityGuard.NotifyAuthoritativeTurnConflict("board_behind_checkpoint");
        else if (markedTurn != match.GetTurnsTaken(Seat) || !contest.Marker.HasPendingResume)
        {
            markedTurn = match.GetTurnsTaken(Seat);
            contest.Marker.MarkPending(App.Scenes.Active?.Name);
        }
    }
}
