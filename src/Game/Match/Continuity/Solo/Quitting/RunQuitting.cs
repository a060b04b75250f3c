namespace LudoMivel.Game;

/// <summary>
/// Decides when a contest's run ends early: the player gives it up, or stays away for longer than the grace. Away means
/// that the app is put aside, asleep, closed or cut off; a window that only lost the focus is not.
/// </summary>
sealed class RunQuitting
{
    const float BackgroundForfeitGraceSeconds = GameplayReconnectPolicy.GraceSeconds, UnattendedPatience = 12;

    public static readonly RunQuitting
        GlobalCombat = new(new GlobalCombatQuits(), QuitRules.GlobalCombat),
        LocalCup = new(new LocalCupQuits(), QuitRules.LocalCup);

    readonly IQuitContest contest;
    readonly QuitRules rules;
    readonly PerRun<Routine?> armedForfeit = new(() => null);
    readonly PerRun<Dictionary<int, Routine>> sending = new(() => []);

    /// <summary>By run, its newest board: that may have opened after the quit was sent.</summary>
    readonly PerRun<Dictionary<int, Scene>> boards = new(() => []);

    RunQuitting(IQuitContest contest, QuitRules rules)
    {
        (this.contest, this.rules) = (contest, rules);
        Store = new(contest.Mode, rules);
        Settlement = new(contest, rules, Store);
    }

    public QuitStore Store { get; }
    public QuitSettlement Settlement { get; }

    public bool IsExplicitQuitInFlight => Store.ExplicitQuit.IsSetFor(contest.RunId);
    public bool IsGraceOver => Store.GraceExpired.IsSetFor(contest.RunId);

    /// <summary>There is a run that being away could cost.</summary>
    bool IsPlaying => contest.RunId > 0 && !contest.IsSubmitted && !IsExplicitQuitInFlight;

    static Component Host => Resident.Ensure<SoloQuitHost>(nameof(SoloQuitHost));

    public QuitContext BuildContext() => contest.BuildContext();

    public void MarkExplicitQuitRequested()
    {
        Store.ExplicitQuit.Set(contest.RunId);
        EndAbsence();
        Store.GraceExpired.Clear();
        contest.Marker.Clear();
        var quit = new Quit(BuildContext(), QuitSettlementOrigin.ExplicitQuit);
        if (quit.Run.EventId > 0 && quit.UsesEntry) Store.Rejoin.Set(quit.Run);
        if (quit.Run.HasIdentity) Store.Pending.Save(quit);
    }

    public void HandleAppPauseChanged(bool paused)
    {
        if (IsExplicitQuitInFlight) return;
        if (paused) ScheduleBackgroundForfeit();
        else if (IsGraceOver) TryFlushPending();
        else if (!LudoMivelSoloContestConnectivityGuard.IsGameplayBlocked)
        {
            EndAbsence();
            contest.Marker.Clear();
        }
    }

    /// <summary>Opens the minute in which the player may come back. The first time of an absence stays.</summary>
    public bool BeginAbsence()
    {
        armedForfeit.Value?.Stop();
        if (!IsPlaying || IsGraceOver) return false;
        contest.Marker.MarkPending(App.Scenes.Active?.Name);
        if (!Store.Paused.IsSetFor(contest.RunId)) Store.Paused.Set(contest.RunId);
        return true;
    }

    /// <summary>At the start of a scene: forfeits a run whose time is up, and sends what waits.</summary>
    public void TryEnforceGraceExpiryOnStartup()
    {
        var isBackOnBoard = GameplayScene.IsActive && armedForfeit.Value is not { Done: false };
        if (IsPlaying && IsOverdue()) ExecuteBackgroundForfeit();
        else if (!IsPlaying || isBackOnBoard) EndAbsence();
        TryFlushPending();
    }

    /// <summary>A run that was left before it used its entry is started again, and must not be settled now.</summary>
    public void Reopen(int run)
    {
        // A late answer would wipe the new record. A quit that stays stored is sent again from the board.
        if (sending.Value.Remove(run, out var onItsWay)) onItsWay.Stop();
        if (Store.Pending.All.Find(quit => quit.Run.RunId == run) is not { UsesEntry: false } unused) return;
        Store.Pending.Clear(unused.Run);
        Store.ExplicitQuit.Clear(run);
        Store.GraceExpired.Clear(run);
        Store.Paused.Clear(run);
    }

    /// <summary>Sends the signed-in player's quits, each as it was stored.</summary>
    public void TryFlushPending()
    {
        foreach (var quit in Store.Pending.All.Where(quit => quit.Run.IsOwn)) Send(quit);
    }

    bool IsOverdue()
    {
        if (IsGraceOver || !BuildContext().IsOwn) return true;

        // A window without the focus has a resume marker too, which runs out while the run goes on.
        var wasAway = Store.Paused.IsSetFor(contest.RunId);
        if (contest.Marker.HasPendingResume) return contest.Marker.IsExpired && (wasAway || !GameplayScene.IsActive);
        return rules.PauseStampForfeits && wasAway && Store.Paused.SecondsOld >= BackgroundForfeitGraceSeconds;
    }

    void ScheduleBackgroundForfeit()
    {
        if (BeginAbsence() && GameplayScene.IsActive)
            armedForfeit.Value = Host.Run(DelayedBackgroundForfeitRoutine(App.Scenes.Active!, contest.RunId));
    }

    /// <summary>Ends with the board: from then on home decides, and may take the run up again.</summary>
    IEnumerator DelayedBackgroundForfeitRoutine(Scene board, int run)
    {
        var deadline = App.Clock.RealTime + BackgroundForfeitGraceSeconds;
        while (board.IsLoaded && App.Clock.RealTime < deadline) yield return null;
        if (board.IsLoaded && IsPlaying && contest.RunId == run) ExecuteBackgroundForfeit();
    }

    void ExecuteBackgroundForfeit()
    {
        var quit = new Quit(BuildContext(), QuitSettlementOrigin.DisconnectGraceExpired);
        if (!quit.Run.HasIdentity) return;
        Store.GraceExpired.Set(quit.Run.RunId);
        contest.Marker.Clear();
        Send(quit);
    }

    void EndAbsence()
    {
        armedForfeit.Value?.Stop();
        Store.Paused.Clear();
    }

    void Send(Quit quit)
    {
        var id = quit.Run.RunId;
        if (GameplayScene.IsActive && SoloRun.Current is { IsBeingQuit: false } run && run.Mode == contest.Mode
            && run.RunId == id) boards.Value[id] = App.Scenes.Active!;
        var routine = Host.Run(Settlement.SubmitSettlementRoutine(quit, (isSettled, _) =>
        {
            if (isSettled && boards.Value.Remove(id, out var board) && board.IsLoaded) LeaveClosedRun();
        }, UnattendedPatience));
        if (!routine.Done) sending.Value[id] = routine;
    }

    /// <summary>Its board would stand there with nothing to play for, and nothing to quit.</summary>
    static void LeaveClosedRun()
    {
        LudoMivelInAppWebView.ShowOpeningToast("This run was closed after leaving the app.");
        App.Scenes.Load(SceneNames.Home);
    }
}
