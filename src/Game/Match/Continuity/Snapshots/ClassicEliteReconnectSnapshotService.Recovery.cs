namespace LudoMivel.Game;

// A fresh room gets the board back that the lost one had.
public sealed partial class ClassicEliteReconnectSnapshotService
{
    const string AcquirePath = "match/acquire-recovery-snapshot.php";

    static readonly PerRun<bool> recovering = new(() => false);

    /// <summary>How a recovery ended: whether the board is back, a code, and whether the match is over.</summary>
    public delegate void Recovered(bool ok, string code, bool terminal);

    public static bool IsRecoveryInProgress => recovering.Value;

    /// <summary>To be run by the launcher, as the holder of the room's fresh match.</summary>
    public IEnumerator RecoverFreshRoom(LudoMatchState? match, Recovered completed)
    {
        if (match is not { CanReadNetworkedState: true, IsHolder: true })
        {
            completed(false, "RECOVERY_REQUIRES_STATE_AUTHORITY", false);
            yield break;
        }
        if (ClassicEliteReconnectIdentityRequest.Of(match) is not { } who)
        {
            completed(false, "RECOVERY_IDENTITY_UNAVAILABLE", false);
            yield break;
        }
        var code = "RECOVERY_APPLIED";
        var answer = new SnapshotExchange(AcquirePath, Json.Write(who));
        recovering.Value = true;
        match.SetReconnectHydrationReady(false);
        try
        {
            yield return answer.Run();
            if (answer.Reply is not { success: true, snapshot: { } snapshot } reply) code = answer.FailureCode;
            else if (!Restore(match, reply, snapshot)) code = "RECOVERY_SNAPSHOT_APPLY_FAILED";
            else
            {
                saveQueued = true;
                while (saveInProgress) yield return null;
                yield return Save(match);
            }
        }
        finally
        {
            recovering.Value = false;
        }
        var ok = code == "RECOVERY_APPLIED";
        match.SetReconnectHydrationReady(ok);
        if (!ok) Log.Warning($"[ClassicEliteReconnect] Not restored: {code}. match={who.match_id} {answer}");
        completed(ok, code, !ok && answer.Reply is { terminal: true });
    }

    bool Restore(LudoMatchState match, ClassicEliteReconnectBackendResponse reply,
        ClassicEliteReconnectSnapshot snapshot)
    {
        snapshot.recovery_generation = reply.recovery_generation;
        if (!match.ApplyClassicEliteReconnectSnapshot(snapshot)) return false;
        pendingLeaseToken = reply.lease_token;
        lastMaterialFingerprint = FingerprintOf(snapshot);
        nextHeartbeatAt = App.Clock.UnscaledTime;
        return true;
    }
}
