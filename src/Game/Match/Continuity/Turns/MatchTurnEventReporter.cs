namespace LudoMivel.Game;

/// <summary>
/// Reports the local player's rolls, moves, skips and quits to the backend. In a match among players each goes at once;
/// those of a contest run go strictly one after the other, also over a restart.
/// </summary>
public sealed partial class MatchTurnEventReporter : Component
{
    static readonly float[] RetryDelaysSeconds = [0, 3, 8];
    static readonly PerRun<HashSet<(string, long)>> begunRuns = new(() => []);

    readonly TurnEventQueue queue = new();
    readonly TurnPace pace = new();
    Routine? drain;

    public static void AutoCreate() => EnsureInstance();

    public static MatchTurnEventReporter EnsureInstance() =>
        Resident.Ensure<MatchTurnEventReporter>(nameof(MatchTurnEventReporter));

    public static void ReportRollForSeat(RollEvent roll) => Report(TurnEventPayload.Of(roll));

    public static void ReportMoveForSeat(MoveEvent move) => Report(TurnEventPayload.Of(move));

    public static void ReportSkipForSeat(SkipEvent skip) => Report(TurnEventPayload.Of(skip));

    /// <summary>
    /// The run goes on from a confirmed checkpoint, so what waits of it never happened. Returns how many events that
    /// were.
    /// </summary>
    public static int ResetAuthoritativeSoloRun(string mode, long runId, int checkpointTurn, int checkpointAction,
        long checkpointStateVersion)
    {
        if (mode.IsBlank() || runId < 1) return 0;
        var reporter = EnsureInstance();
        reporter.drain?.Stop();
        begunRuns.Value.Add((mode.Word(), runId));
        var dropped = reporter.Forget((mode.Word(), runId));
        Log.Info($"[TurnEvents] {mode} run {runId} goes on from turn {checkpointTurn} action {checkpointAction} "
            + $"version {checkpointStateVersion}. dropped={dropped}");
        return dropped;
    }

    public static void ClearQueuedEventsForRun(string mode, long runId) =>
        EnsureInstance().Forget((mode.Word(), runId));

    public static void SendWaitingEvents() => EnsureInstance().ScheduleDrainQueue();

    /// <summary>Also away from the board. Gives what to wait for.</summary>
    public static Routine? SendEventsOfFinishedRun()
    {
        var reporter = EnsureInstance();
        if (reporter.drain is not { Done: false } && reporter.queue.Count > 0)
            reporter.drain = reporter.Run(reporter.DrainQueue());
        return reporter.drain;
    }

    protected override void OnStart() => ScheduleDrainQueue();

    protected override void OnAppPause(bool paused)
    {
        if (!paused) ScheduleDrainQueue();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused) ScheduleDrainQueue();
    }

    static void Report(TurnEventPayload payload)
    {
        if (!TurnEventIdentity.Sign(payload)) return;
        var reporter = EnsureInstance();
        var happened = new QueuedTurnEvent(payload);
        if (happened.IsSolo) reporter.EnqueueOrderedEvent(happened);
        else if (payload.action_type == "quit" || reporter.pace.IsFair())
        {
            if (happened.EndsSeat) reporter.queue.Add(happened);
            reporter.Run(reporter.PostEventWithRetry(happened));
        }
    }

    IEnumerator PostEventWithRetry(QueuedTurnEvent happened)
    {
        var sender = LudoMivelSession.UserId;
        foreach (var delay in RetryDelaysSeconds)
        {
            if (delay > 0) yield return Wait.RealSeconds(delay);
            if (LudoMivelSession.UserId != sender) break;
            var call = TurnEventPost.Send(happened);
            yield return call;
            var answer = call is null ? TurnEventAnswer.NotTaken : TurnEventPost.Read(call, isSolo: false);
            if (answer == TurnEventAnswer.Taken) ScheduleDrainQueue();
            if (answer == TurnEventAnswer.Refused) Warn("refused", call);
            if (answer != TurnEventAnswer.NotTaken)
            {
                queue.Remove(queued => queued.Text == happened.Text);
                yield break;
            }
            if (call is { Status: 401 }) break;
        }
        queue.Add(happened);
        Log.Warning($"[TurnEvents] An event of the match waits. queued={queue.Count}");
    }

    /// <summary>Never the event itself nor a whole reply: they may hold tokens.</summary>
    static void Warn(string what, HttpCall? call)
    {
        var code = call is null ? "" : TurnEventPost.CodeOf(call);
        Log.Warning($"[TurnEvents] An event was {what}. http={call?.Status} code={code} error={call?.Error}");
    }
}
