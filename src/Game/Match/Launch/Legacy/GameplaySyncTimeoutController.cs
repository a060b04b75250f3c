namespace LudoMivel.Game.Legacy.Wyvorn;

/// <summary>
/// The older watchdog of a match's start. It belongs in no scene: it watches a state that nothing writes, so it would
/// cancel and refund a match in full play. <see cref="PreStartWatchdog"/> replaced it.
/// </summary>
public sealed class GameplaySyncTimeoutController : Component
{
    const string Found = "MATCH FOUND!", Syncing = "Syncing players...";

    Routine? watch;
    bool resolved, cancelInProgress;
    double startedAtRealtime;

    public string HomeSceneName { get; set; } = SceneNames.Home;
    public float SyncTimeoutSeconds { get; set; } = 30;
    public float BackendCancelTimeoutSeconds { get; set; } = 15;
    public bool StartAutomatically { get; set; } = true;
    public string CancelUnsyncedEndpoint { get; set; } = "/match/cancel-unsynced-match.php";
    public bool LogDebug { get; set; } = true;
    public SyncOverlay Overlay { get; } = new();

    static bool IsGlobalCombatRunActive => LocalCupSessionData.HasData
        || GlobalCombatSessionData.HasData && GlobalCombatSessionData.RunId >= 1 && !GlobalCombatSessionData.IsLocalCup;

    public void BeginWatching()
    {
        if (IsGlobalCombatRunActive)
        {
            DisableForGlobalCombat();
            return;
        }
        Stop(watch);
        resolved = cancelInProgress = false;
        startedAtRealtime = App.Clock.RealTime;
        Overlay.ResolveNewSyncOverlay();
        Overlay.Show();
        Overlay.Write(Found, Syncing, "Waiting for all players to join and become ready.",
            (int)Math.Ceiling(SyncTimeoutSeconds), 0);
        watch = Run(CoWatchSyncTimeout());
    }

    protected override void OnWake()
    {
        Overlay.ResolveNewSyncOverlay();
        Overlay.CancelButton?.Clicked.RemoveAll();
        Overlay.CancelButton?.Clicked.Add(() => Run(CancelUnsyncedMatchAndRefund()));
    }

    protected override void OnStart()
    {
        if (StartAutomatically || IsGlobalCombatRunActive) BeginWatching();
    }

    void DisableForGlobalCombat()
    {
        (resolved, cancelInProgress) = (true, false);
        Stop(watch);
        Overlay.Hide();
        Overlay.GameplayTimerRoot?.Active = true;
        Note("Standing aside for a solo run.");
        Enabled = false;
    }

    IEnumerator CoWatchSyncTimeout()
    {
        while (!resolved)
        {
            if (LudoMatchState.Instance is { MatchStarted: 1 } or { MatchEnded: 1 } || ShowProgress())
            {
                resolved = true;
                Overlay.Hide();
            }
            else if (Elapsed >= SyncTimeoutSeconds) yield return CancelUnsyncedMatchAndRefund();
            else yield return Wait.RealSeconds(0.1f);
        }
    }

    float Elapsed => (float)(App.Clock.RealTime - startedAtRealtime);

    /// <summary>True when everybody is ready.</summary>
    bool ShowProgress()
    {
        var allReady = AreAllRequiredPlayersReady(out var ready, out var required);
        var left = (int)Math.Ceiling(Math.Max(0, SyncTimeoutSeconds - Elapsed));
        Overlay.Write(Found, required > 0 ? $"{Syncing} {ready}/{required} ready" : Syncing,
            allReady ? "All players ready. Starting..." : $"Cancelling in {left}s if sync does not complete.",
            left, SyncTimeoutSeconds > 0 ? Elapsed / SyncTimeoutSeconds : 1);
        return allReady;
    }

    static bool AreAllRequiredPlayersReady(out int ready, out int required)
    {
        ready = required = 0;
        if (LudoMatchState.Instance is null) return false;
        required = GameplaySessionData.MaxPlayers > 0 ? GameplaySessionData.MaxPlayers : 2;
        ready = Enumerable.Range(1, 4).Count(seat => LudoMatchState.IsSeatExpected(seat)
            && LudoMatchState.IsSeatRegistered(seat) && LudoMatchState.IsSeatReady(seat));
        return ready >= required;
    }

    IEnumerator CancelUnsyncedMatchAndRefund()
    {
        if (cancelInProgress) yield break;
        resolved = cancelInProgress = true;
        Overlay.Write("SYNC FAILED", "Refunding players...", "Match did not sync in time. Cancelling and refunding.",
            0, 1);
        var matchId = GameplaySessionData.MatchId;
        if (matchId.IsBlank()) Log.Warning("[GameplaySyncTimeout] There is no match to cancel.");
        else
        {
            var form = HttpBody.Form(new("auth_token", AuthService.GetAuthToken()), new("match_id", matchId),
                new("reason", "sync_timeout"), new("source", "gameplayclean_overlay"));
            var call = DirectPost.Send(CancelUnsyncedEndpoint, form, MathF.Ceiling(BackendCancelTimeoutSeconds), null);
            yield return call;
            Note($"Cancel sent. success={call.Success} status={call.Status}");
        }
        GameplaySessionData.ClearAllResumeAndPendingState();
        yield return Wait.RealSeconds(1);
        LudoMivelHomeSceneAsyncLoader.Load(this, HomeSceneName);
    }

    void Note(string text)
    {
        if (LogDebug) Log.Info($"[GameplaySyncTimeout] {text}");
    }
}
