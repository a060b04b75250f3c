namespace LudoMivel.Game;

/// <summary>
/// Takes the stored match or solo run into its room and stays with it until its result is on the screen. The work is
/// done by its parts, which run their routines on it; this class holds them and gives them their order in a frame.
/// </summary>
public sealed class GameplaySessionLauncher : Component
{
    public GameplaySessionLauncher()
    {
        (Connection, Transport, Seat) = (new(this), new(this), new(this));
        (Gate, Watchdog, Exit) = (new(this), new(this), new(this));
        (Ending, Result) = (new(this), new(this));
        (Reconnect, Guards, Lifecycle) = (new(this), new(this), new(this));
    }

    public LaunchSettings Settings { get; set; } = new();

    public RoomConnection Connection { get; }
    public TransportLadder Transport { get; }
    public SeatHandshake Seat { get; }
    public BackendStartGate Gate { get; }
    public PreStartWatchdog Watchdog { get; }
    public PreStartExit Exit { get; }
    public EndOfMatchFlow Ending { get; }
    public ResultPresentation Result { get; }
    public ReconnectLoop Reconnect { get; }
    public PostConnectGuards Guards { get; }
    public LauncherLifecycle Lifecycle { get; }

    public string Status { get; set; } = "Idle";

    /// <summary>The local player's seat, 0 while it is not known.</summary>
    public int LocalLogicalSeat { get; set; }

    public bool HasPlayableSeat => LocalLogicalSeat > 0;
    public int PlayerCount => Connection.Running?.Players.Count ?? 0;
    public bool IsConnected => Connection.Running is not null;
    public bool IsMasterClient => Connection.Running is { IsLeader: true };
    public bool IsStarting => Connection.IsStarting;
    public bool IsReconnecting => Reconnect.IsReconnecting;
    public string CurrentRoomName => Connection.RoomName;
    public string LastReconnectEvent { get; private set; } = "";
    public string CancelUnsyncedMatchUrl => Settings.CancelUnsyncedMatchUrl;
    public bool BackendLiveConfirmed => LaunchedMatch.IsSoloRun || Gate.IsLive;

    /// <summary>A match among players that, for all this device knows, has not begun.</summary>
    public bool IsLocalPreStartSharedMatch =>
        GameplaySessionData.HasData && !BackendLiveConfirmed && !Gate.IsAlreadyLiveResumeMode
        && !LaunchedMatch.BackendSessionProgressSuggestsMatchAlreadyStarted()
        && LaunchedMatch.Board is null or { MatchStarted: not 1, MatchEnded: not 1 };

    /// <summary>The backend's number of the local player; empty without one.</summary>
    public static string ResolveStableBackendUserId() => LocalIdentity.UserNumber is > 0 and var user ? $"{user}" : "";

    /// <summary>The name under which the local player joins rooms.</summary>
    public static string BuildStableNetworkUserId() => RoomUser.Of(ResolveStableBackendUserId());

    public static bool IsBackendLiveConfirmedForCurrentMatch(string? matchId) =>
        !matchId.IsBlank() && matchId!.Trim() == BackendStartGate.BackendLiveConfirmedMatchId;

    public bool IsCurrentRunnerConnectedToServer() => Connection.Running is { IsConnectedToServer: true };

    public bool TryGetAuthoritativeLocalNetworkPlayerId(out int player) =>
        (player = Connection.Running is { LocalPlayer: > 0 and var own } ? own : -1) > 0;

    /// <summary>The whole launch of what is stored.</summary>
    public void ConnectFromGameplaySessionButton()
    {
        if (IsStarting || !Connection.ResolveNetworkRoomForCurrentGameplaySession()) return;
        Seat.ResolveLocalSeatFromGameplaySession();
        Connection.LogNetworkJoinPlan();
        if (!Gate.TakeUpAlreadyLiveResume())
            LiveMarkers.ClearResumeAlreadyStartedMarkersForMatch(GameplaySessionData.MatchId);
        ModeEntryGameplayHandoff.Consume();
        Connection.StartSharedSession();
    }

    public void RequestAuthoritativeResultPresentation(string reason) =>
        Ending.RequestAuthoritativeResultPresentation(reason);

    /// <summary>Looks for the way back into a match whose connection is lost.</summary>
    public void EnterReconnectLoop(string reason) => Reconnect.EnterReconnectLoop(reason);

    /// <summary>Stops what is left of an ended match; false when this is another match.</summary>
    public bool PrepareTerminalClassicEliteRuntimeForNewMatch(string expectedMatchId) =>
        Reconnect.PrepareTerminalClassicEliteRuntimeForNewMatch(expectedMatchId);

    /// <summary>The player quits: no result follows. The runner is left to the caller.</summary>
    public void SuppressPendingEndResultFlowForAuthoritativeHomeExit() =>
        Reconnect.SuppressPendingEndResultFlowForAuthoritativeHomeExit();

    public void LoadFallbackScene() => HomeRoute.LoadSceneOrHomeAsync(this, Settings.FallbackScene);

    /// <summary>Forgets every way back into a match.</summary>
    public void ClearStaleGameplayState()
    {
        Reconnect.IsHomeHandoffInProgress = false;
        HideBanner();
        MatchTraces.Clear();
    }

    /// <summary>Leaves the room and stops looking for the way back into it.</summary>
    public void Disconnect()
    {
        Connection.CleanupRunner();
        Reconnect.ResetReconnectState();
    }

    /// <summary>The newest thing that happened to the connection, kept for support.</summary>
    public void NoteEvent(string text)
    {
        LastReconnectEvent = text;
        GameplayReconnectDiagnostics.SetLastEvent(text);
    }

    public static void ShowBanner(string message) => GameplayReconnectBannerUI.Instance.OrNull()?.Show(message);

    public static void HideBanner() => GameplayReconnectBannerUI.Instance.OrNull()?.HideImmediate();

    protected override void OnWake()
    {
        ClearStaleSoloContestRoutingForClassicElite();
        Reconnect.ApplyProductionReconnectPolicy();
    }

    protected override void OnStart()
    {
        Watchdog.PrimeAbsolutePreStartWatchdog();
        if (Settings.AutoConnectOnStart) ConnectFromGameplaySessionButton();
    }

    protected override void OnUpdate()
    {
        Watchdog.HandleAbsolutePreStartMatchStartTimeout();
        Connection.HandleInitialConnectTimeout();
        if (IsConnected) StepInRoom();
        Reconnect.HandleReconnect();
    }

    protected override void OnAppPause(bool paused) => Lifecycle.HandlePause(paused);

    protected override void OnAppFocus(bool focused) => Lifecycle.HandleFocus(focused);

    protected override void OnAppQuit() => Lifecycle.HandleQuit();

    protected override void OnDestroy() => Lifecycle.HandleEnd();

    void StepInRoom()
    {
        Connection.Step();
        Guards.Step();
        Gate.SayThatStartIsKnown();
        Ending.TryStartEndMatchFlowIfSafe();
        if (Guards.IsRecovering || Gate.IsClosed || Ending.HasStarted || Result.HasStarted) return;
        Seat.TryRegisterSeat();
        Seat.TryReportLocalReady();
        Reconnect.TryCompleteLiveReconnectSeatReclaim();
        Gate.TryConfirmBackendLiveBeforeGameplay();
        Reconnect.SyncResume();
        Ending.Poll.TryPollBackendResultWhilePlaying();
    }

    static void ClearStaleSoloContestRoutingForClassicElite()
    {
        if (!SoloRun.IsMatchAmongPlayers || !LocalCupSessionData.HasData && !GlobalCombatSessionData.HasData) return;
        LocalCupSessionData.Clear();
        GlobalCombatSessionData.Clear();
        Log.Info($"[Launch] Solo runs cleared. match={GameplaySessionData.MatchId} mode={GameplaySessionData.Mode}");
    }
}
