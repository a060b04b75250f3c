namespace LudoMivel.Game;

/// <summary>
/// Delivers the last copies of ended matches, each under the player who played, however long it takes and over
/// restarts.
/// </summary>
public sealed class LudoMivelTerminalSnapshotOutbox : Component
{
    const string StoreKey = "LM_TERMINAL_SNAPSHOT_OUTBOX_V1";
    const float Patience = 10;
    const int LongestPause = 30;

    static readonly Wait Beat = Wait.RealSeconds(0.25f);

    List<Entry> entries = [];

    public static void Bootstrap() => Ensure();

    public static LudoMivelTerminalSnapshotOutbox Ensure() =>
        Resident.Ensure<LudoMivelTerminalSnapshotOutbox>(nameof(LudoMivelTerminalSnapshotOutbox));

    public static void Enqueue(int owner, int matchId, string json, int generation)
    {
        if (owner < 1 || matchId < 1 || json.IsBlank()) return;
        var outbox = Ensure();
        if (outbox.entries.Exists(one => one.IsFor(owner, matchId) && one.recovery_generation == generation)) return;
        outbox.entries.Add(new()
        {
            owner_user_id = owner, match_id = matchId, recovery_generation = generation, json = json,
        });
        outbox.Save();
        Log.Info($"[TerminalSnapshotOutbox] Queued. match={matchId} generation={generation}");
    }

    protected override void OnWake()
    {
        entries = Json.Read<Store>(SecurePrefs.GetString(StoreKey))?.entries ?? [];
        entries.RemoveAll(entry => entry is null);

        // The stored times belong to the clock of a run that is over.
        foreach (var entry in entries) entry.next_attempt_at = 0;
        Run(Pump());
    }

    IEnumerator Pump()
    {
        while (true)
        {
            yield return Beat;
            if (entries.Count > 0) yield return DeliverNext();
        }
    }

    IEnumerator DeliverNext()
    {
        var (owner, token) = (LudoMivelSession.UserId, AuthService.GetAuthToken());
        if (owner < 1 || token == "" || entries.Find(entry => entry.IsDueFor(owner)) is not { } next) yield break;
        var call = DirectPost.Send(ClassicEliteReconnectSnapshotService.SavePath, HttpBody.Json(next.json),
            Patience, token, DirectPost.UserHeader);
        yield return call;
        if (IsDone(call))
        {
            entries.RemoveAll(entry => entry.IsFor(owner, next.match_id)
                && entry.recovery_generation <= next.recovery_generation);
            Save();
            Log.Info($"[TerminalSnapshotOutbox] Delivered. match={next.match_id}");
            yield break;
        }
        next.attempts++;
        next.next_attempt_at = (float)App.Clock.RealTime + Math.Min(2 * next.attempts + 1, LongestPause);
        if (next.attempts % 10 == 1)
            Log.Warning($"[TerminalSnapshotOutbox] Attempt {next.attempts} failed. match={next.match_id} "
                + $"http={call.Status}");
    }

    /// <summary>Taken, or the match is settled without it.</summary>
    static bool IsDone(HttpCall call) => Json.Read<Reply>(call.Text) is { } reply && call.Status switch
    {
        >= 200 and < 300 => reply.success,
        409 => reply is { code: "MATCH_NOT_RECONNECTABLE", settlement_status: "settled" or "refunded" },
        _ => false,
    };

    void Save() => SecurePrefs.SetString(StoreKey, Json.Write(new Store(entries)));

    sealed record Store(List<Entry> entries);

    sealed record Reply(bool success, string code, string settlement_status);

    /// <summary>The names are those of the stored file.</summary>
    sealed class Entry
    {
        public int owner_user_id, match_id, recovery_generation;
        public string json = "";
        public float next_attempt_at;
        public int attempts;

        public bool IsFor(int owner, int match) => owner_user_id == owner && match_id == match;
        public bool IsDueFor(int owner) => owner_user_id == owner && next_attempt_at <= App.Clock.RealTime;
    }
}
