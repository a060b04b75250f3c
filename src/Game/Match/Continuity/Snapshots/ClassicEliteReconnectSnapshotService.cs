namespace LudoMivel.Game;

/// <summary>
/// Keeps a copy of a paid match with the backend, for its board lives only with the players. The peer that holds the
/// board saves it when something happens, and every few seconds for the clocks' sake.
/// </summary>
public sealed partial class ClassicEliteReconnectSnapshotService : Component
{
    public const string SavePath = "match/save-reconnect-snapshot.php";

    const double ProbeIntervalSeconds = 0.25, HeartbeatSeconds = 3;

    static readonly PerRun<HashSet<(int, int, int)>> queuedTerminalSnapshots = new(() => []);

    double nextProbeAt, nextHeartbeatAt;
    bool saveInProgress, saveQueued;
    string lastMaterialFingerprint = "";
    string pendingLeaseToken = "";

    /// <summary>To be called by the launcher while its match is connected.</summary>
    public static ClassicEliteReconnectSnapshotService Ensure(Node host) =>
        host.GetOrAdd<ClassicEliteReconnectSnapshotService>();

    /// <summary>
    /// Hands over the last copy of an ended match, which will arrive even if the app is closed now. May be called from
    /// everywhere that sees the end; it happens once.
    /// </summary>
    public static void QueueTerminalCheckpoint(LudoMatchState? match)
    {
        if (match is not { CanReadNetworkedState: true, IsHolder: true, MatchStarted: 1, MatchEnded: 1 }) return;
        var owner = LudoMivelSession.UserId;
        if (owner < 1 || !match.Facts.IsBackendAuthoritative) return;
        var key = (owner, SettlementPost.IdOf(match.Facts.MatchId), match.ReconnectRecoveryGeneration);
        if (queuedTerminalSnapshots.Value.Contains(key)) return;
        if (ClassicEliteReconnectIdentityRequest.Of(match) is not { } who) return;
        match.AdvanceClassicEliteReconnectStateVersion();
        if (match.CaptureClassicEliteReconnectSnapshot() is not { } snapshot) return;
        var lease = Find.First<ClassicEliteReconnectSnapshotService>()?.pendingLeaseToken ?? "";
        LudoMivelTerminalSnapshotOutbox.Enqueue(owner, who.match_id,
            Json.Write(new ClassicEliteReconnectSaveRequest(who, lease, snapshot)), snapshot.recovery_generation);
        queuedTerminalSnapshots.Value.Add(key);
    }

    protected override void OnUpdate()
    {
        if (LudoMatchState.Instance is not { CanReadNetworkedState: true, IsHolder: true } match) return;
        if (IsRecoveryInProgress || !IsClassicEliteMatch) return;
        if (match.MatchEnded == 1) QueueTerminalCheckpoint(match);
        else if (match is { MatchStarted: 1, ReconnectHydrationReady: 1 }) Probe(match);
    }

    protected override void OnAppPause(bool paused)
    {
        if (paused) QueueImmediateCheckpoint();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (!focused) QueueImmediateCheckpoint();
    }

    static bool IsClassicEliteMatch =>
        SoloRun.IsMatchAmongPlayers && GameplaySessionData.IsSharedMode
        || SoloRun.Current is null && GameplaySessionData.HasData && !GameplaySessionData.MatchId.IsBlank()
        && LudoMivelClassicEliteMatchContext.CurrentSource is "classic" or "elite";

    void Probe(LudoMatchState match)
    {
        var now = App.Clock.UnscaledTime;
        if (now < nextProbeAt) return;
        nextProbeAt = now + ProbeIntervalSeconds;
        if (match.CaptureClassicEliteReconnectSnapshot() is not { } snapshot) return;
        var fingerprint = FingerprintOf(snapshot);
        if (fingerprint == lastMaterialFingerprint && now < nextHeartbeatAt) return;
        lastMaterialFingerprint = fingerprint;
        nextHeartbeatAt = now + HeartbeatSeconds;
        QueueSave(match);
    }

    void QueueImmediateCheckpoint()
    {
        if (LudoMatchState.Instance is not { MatchStarted: 1 } match) return;
        if (match.MatchEnded == 1) QueueTerminalCheckpoint(match);
        else QueueSave(match);
    }

    void QueueSave(LudoMatchState match)
    {
        saveQueued = true;
        if (!saveInProgress) Run(Save(match));
    }

    /// <summary>Saves until nothing new was asked for meanwhile.</summary>
    IEnumerator Save(LudoMatchState match)
    {
        saveInProgress = true;
        try
        {
            while (saveQueued && match is { CanReadNetworkedState: true, IsHolder: true, MatchEnded: not 1 })
            {
                saveQueued = false;
                if (ClassicEliteReconnectIdentityRequest.Of(match) is not { } who) yield break;
                match.AdvanceClassicEliteReconnectStateVersion();
                if (match.CaptureClassicEliteReconnectSnapshot() is not { } snapshot) yield break;
                var answer = new SnapshotExchange(SavePath,
                    Json.Write(new ClassicEliteReconnectSaveRequest(who, pendingLeaseToken, snapshot)));
                yield return answer.Run();
                if (answer.Reply is { success: true }) pendingLeaseToken = "";
                else Log.Warning($"[ClassicEliteReconnect] Save failed. match={who.match_id} {answer}");
            }
        }
        finally
        {
            saveInProgress = saveQueued = false;
        }
    }

    /// <summary>All that matters but the clocks.</summary>
    static string FingerprintOf(ClassicEliteReconnectSnapshot saved) => string.Join('|',
        string.Join(',', saved.match_started, saved.match_ended, saved.current_turn_seat, saved.dice_value,
            saved.match_expired_pending_end, saved.match_end_pending_after_current_turn, saved.final_phase_started,
            saved.final_phase_current_seat, saved.final_phase_current_turn_completed, saved.countdown_active),
        string.Join(',', saved.seat_ready), string.Join(',', saved.seat_disconnected),
        string.Join(',', saved.seat_skips), string.Join(',', saved.seat_turns_taken),
        string.Join(',', saved.seat_moves_made), string.Join(',', saved.seat_consecutive_sixes),
        string.Join(',', saved.token_steps), string.Join(',', saved.token_scores));
}
