namespace LudoMivel.Game;

/// <summary>
/// Takes up at home what was interrupted: a result first, then a solo run, then a paid match. One loop runs at a time.
/// </summary>
public sealed class GameplayResumeBootstrap : Component
{
    const float ShortestWindow = 5, PauseBeforeTelling = 5, PauseBeforeOlderResult = 2;

    Routine? loop, entryReturn, leaving, leftRuns;
    double lookAt, olderResultAt;

    public bool AutoResumeOnStart { get; set; } = true;
    public float RetryIntervalSeconds { get; set; } = 1.5f;
    public int MaxReconnectAttempts { get; set; } = GameplayReconnectPolicy.HomeResumeMaxAttempts;
    public float ResumeGraceSeconds { get; set => field = Math.Max(ShortestWindow, value); } =
        GameplayReconnectPolicy.GraceSeconds;

    /// <summary>The scene's own banner. A solo run has no other, for the shared one needs a match ticket.</summary>
    [MayBeEmpty]
    public Node? ReconnectBannerRoot { get => field.OrNull(); set; }

    [MayBeEmpty]
    public Label? ReconnectBannerText { get => field.OrNull(); set; }

    public bool ResumeInProgress { get; private set; }

    /// <summary>A match or run was interrupted and can be gone on with.</summary>
    internal static bool HasWayBack => GameplayResumeState.CanResumeNow() || InterruptedRun.Due is not null;

    /// <summary>A loop is over and the player stays at home.</summary>
    public event Action? Ended;

    public static void HandleRuntimeSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name != SceneNames.Home || Find.First<GameplayResumeBootstrap>(inactive: true) != null) return;
        var node = new Node(nameof(GameplayResumeBootstrap));
        node.MoveTo(scene);
        node.Add<GameplayResumeBootstrap>();
    }

    public void TryResumeGameplay()
    {
        if (ResumeInProgress || !IsActiveAndEnabled) return;
        loop = Run(ResumeLoopRoutine());
        if (GameplayScene.IsActive) return;
        if (entryReturn is not { Done: false }) entryReturn = Run(OpenEntryReturn.Routine());
        if (leaving is not { Done: false }) leaving = Run(TellOfLeaving());
    }

    public void StopResume()
    {
        loop?.Stop();
        HideBanner();
    }

    internal void ShowBanner(string message)
    {
        if (PendingMatchResultState.HasPendingResultOrSettlement)
        {
            HideBanner();
            return;
        }
        if (GameplayResumeState.HasPendingResume) GameplayReconnectBannerUI.Instance?.Show(message);
        ReconnectBannerRoot?.Active = true;
        ReconnectBannerText?.Text = message;
    }

    /// <summary>The player did not choose to go: an open match, or its result, waits for the next sign-in.</summary>
    /// <returns>The login's load. A loop waits for it, so that nothing starts a second one meanwhile.</returns>
    internal static SceneLoad? ForceLogout(string loginScene = AuthService.LOGIN_SCENE, string? refusal = null)
    {
        Log.Warning("[Resume] The backend does not know the player any more.");
        MatchExit.SignedOut.Take(GameplayResumeState.ResumeMatchId.Or(GameplaySessionData.MatchId));
        ExpiredSession.End(refusal);
        return App.Scenes.Load(loginScene);
    }

    protected override void OnEnable()
    {
        if (AutoResumeOnStart) TryResumeGameplay();
    }

    protected override void OnStart()
    {
        if (!ResumeInProgress && !GameplayResumeState.CanResumeNow()) HideBanner();
        LudoMivelGameplayBackendBootstrap.SettleLeftRuns();
        olderResultAt = App.Clock.RealTime + PauseBeforeOlderResult;
        if (AutoResumeOnStart) TryResumeGameplay();
    }

    protected override void OnUpdate()
    {
        if (App.Clock.RealTime < lookAt) return;
        lookAt = App.Clock.RealTime + Interruption.LookEvery;
        LeftMatchHomeNotice.TryShowForActiveScene();
        if (App.Clock.RealTime >= olderResultAt) TryShowOlderResult();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused) TryResumeGameplay();
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused) TryResumeGameplay();
    }

    protected override void OnDisable() => StopResume();

    IEnumerator ResumeLoopRoutine()
    {
        if (App.Scenes.Active?.Name == SceneNames.Gameplay) yield break;
        ResumeInProgress = true;
        try
        {
            if (Decide() is { } resume) yield return resume;
        }
        finally
        {
            ResumeInProgress = false;
        }
        HideBanner();
        if (leftRuns is not { Done: false }) leftRuns = Run(SettleLeftRuns());
        // Home is there already, so no scene load will bring up what was just stored.
        LeftMatchHomeNotice.TryShowForActiveScene();
        Ended?.Invoke();
    }

    static IEnumerator TellOfLeaving()
    {
        while (MatchTurnEventReporter.HasUntoldLeave && AuthService.GetAuthToken() != "")
        {
            yield return MatchTurnEventReporter.TellOfLeaving();
            yield return Wait.RealSeconds(PauseBeforeTelling);
        }
    }

    /// <summary>Until then the lobby would offer the run as if it could still be played.</summary>
    static IEnumerator SettleLeftRuns()
    {
        SoloQuitHandler[] contests = [LudoMivelLocalCupQuitHandler.Instance, LudoMivelGlobalCombatQuitHandler.Instance];
        while (contests.Any(contest => contest.HasUntoldQuit) && AuthService.GetAuthToken() != "")
        {
            yield return Wait.RealSeconds(PauseBeforeTelling);
            foreach (var contest in contests) contest.TryFlushPending();
        }
    }

    /// <summary>
    /// One after the other, when nothing newer is due. As long as home stands, for a search that was cancelled leaves
    /// the last result behind.
    /// </summary>
    void TryShowOlderResult()
    {
        olderResultAt = App.Clock.RealTime + PauseBeforeOlderResult;
        if (!UnseenResults.Any || ResumeInProgress || HasWayBack
            || PendingMatchResultState.HasPendingResultOrSettlement || !Interruption.MatchResult.MayShow()) return;
        UnseenResults.TryTakeUp();
        MatchResultReconnectBootstrap.EnsureRuntimeInstalledForHomeScene()?.TryShowPendingResult();
    }

    /// <summary>What has to be resumed; none when the stored records alone settle the matter.</summary>
    IEnumerator? Decide()
    {
        // Asked first, for a ticket that has run out turns into a pending result.
        var hasTicket = GameplayResumeState.CanResumeNow();

        // What is left of a match that was given up is its result: it may have been won before the backend heard.
        if (hasTicket && MatchTurnEventReporter.HasUntoldLeaveOf(GameplayResumeState.ResumeMatchId))
            MatchExit.ResultUnseen.Take(GameplayResumeState.ResumeMatchId);
        if (GameplayHomeExitGuard.ShouldSkipHomeResume())
        {
            MatchTraces.Clear();
            LocalCupResumeState.Clear();
            GlobalCombatResumeState.Clear();
            LudoMivelSoloContestRestoreHandoff.Clear();
        }
        else if (PendingMatchResultState.HasPendingResultOrSettlement)
        {
            // An old result must not cost the way back into a newer match.
            MatchTraces.Clear(PendingMatchResultState.PendingMatchId.Or(PendingSettlementState.PendingMatchId));
            MatchResultReconnectBootstrap.EnsureRuntimeInstalledForHomeScene()?.TryShowPendingResult();
        }
        else if (GameplayResumeState.HasPendingResume && GameplayResumeState.IsSeatLeft)
            MatchExit.SeatRemoved.Take(GameplayResumeState.ResumeMatchId, LeftMatchHomeNotice.RemovedForSkips);
        else if (InterruptedRun.Due is { } run) return new SoloResume(this, run).ResumeSoloContestRoutine();
        else if (hasTicket) return new MatchResume(this).Routine();
        return null;
    }

    void HideBanner()
    {
        GameplayReconnectBannerUI.Instance?.HideImmediate();
        ReconnectBannerRoot?.Active = false;
    }
}
