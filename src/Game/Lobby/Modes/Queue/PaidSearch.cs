/*
 * Runs one queue search as nested coroutines. Begin starts Join, which pays and then hands over to
 * Search, the polling loop, or to whatever Onward picks from a reply: AwaitStart while the match
 * is incomplete, Launch once the board can open, or CancelAgain when cancelsMatch is set. Replies
 * feed both Roster, which the screens read, and the ticket, whose match id decides which requests
 * ReadMatch sends. The phase field is shared by all of them and tells callers whether the search
 * can still be cancelled or is over.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Roster = LudoMivel.Game.LudoMivelAAAMatchFlowLiveRoster;
using Sheet = LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;

namespace LudoMivel.Game;

/// <summary>
/// One paid search, from the join to the board. Until the fee is in a match or known to be back, somebody answers for
/// it: <see cref="OpenEntry"/> while the search runs, <see cref="PendingRefunds"/> after an unclear end.
/// </summary>
sealed partial class PaidSearch(
    HeadToHeadBinder binder, EntryView entry, LudoMivelBackendClient client, Action changed, Action? stopped)
{
    /// <summary>
    /// LongestAnswer caps the wait for one status request. LongestStart outlasts StartCountdown by
    /// 5 seconds, so polling goes on for a little after the shown countdown has reached 0.
    /// </summary>
    const float LongestAnswer = 8, StartCountdown = 60, LongestStart = 65;
    const int LeastStartAttempts = 45;

    enum Phase { Searching, Cancelling, Seated, Launching, Over }

    readonly HeadToHeadMode mode = binder.Mode;
    readonly QueueTicket ticket = QueueTicket.For(binder.Mode, entry);
    Phase phase;
    Routine? routine;
    QueueAnswer? join;
    bool isLeft;

    public bool IsOver => phase == Phase.Over;

    /// <summary>
    /// Stays tied to the join request itself: when Join falls back to a status request it replaces
    /// only its local answer. False before the request is sent and after its result is in.
    /// </summary>
    public bool IsJoining => join is { Result: null };

    public bool IsTooLateToCancel => phase is Phase.Seated or Phase.Launching;

    static double Now => App.Clock.RealTime;

    /// <summary>A routine ends when its object is switched off, and a panel may close while money is out.</summary>
    Component Host => LudoMivelAAAHomeController.Instance is { IsActiveAndEnabled: true } home ? home : binder;

    public void Begin()
    {
        if (!mode.IsArena) Sheet.ClearTemporaryReopenSuppression(mode.OnSheet);
        Sheet.SetCancelHandler(mode.OnSheet, () => binder.CancelActiveMatchmaking());
        Roster.Clear(mode.Flow);
        if (mode.IsArena) Roster.SetSearchOccupancy(mode.Flow, 1);
        changed();
        Show(StageId.Search, $"Locking entry and joining {mode.Name} queue...");
        routine = Host.Run(Join());
    }

    IEnumerator Join()
    {
        // An older cancel that is still on its way would hit this entry.
        while (PendingRefunds.IsAsking) yield return null;
        yield return ((IMatchQueue)binder).AwaitOthers();
        // Opened before the request is sent, so that there is no moment in which the fee may be
        // paid and nothing records it.
        OpenEntry.Begin(binder, ticket.EntryQuery());
        var answer = join = ticket.Join(client);
        yield return answer.Arrival;
        // A refusal means that nothing was paid, so this goes to Fail; the unclear endings below
        // go to Abandon.
        if (answer.IsRefused || answer.Reply is { IsCancelledBeforeStart: true })
        {
            Fail(JoinFailure(answer), answer.Body);
            yield break;
        }
        // Catches what is neither a refusal nor a usable yes, such as a 500, no connection, or a
        // success status whose body cannot be read.
        if (!answer.IsConfirmed || answer.Reply is not { success: true })
        {
            // The fee may be paid all the same. The status tells, unless it speaks of an earlier entry.
            answer = ticket.Status(client, LongestAnswer);
            yield return answer.Arrival;
            // A missing status reply fails this pattern too. The message is then built from the
            // first answer, as that is the one that went wrong.
            if (answer.Reply is not
                { success: true, terminal: false, HasActuallyStarted: false, IsCancelledBeforeStart: false })
            {
                Abandon(JoinFailure(join));
                yield break;
            }
        }
        CountSeats(answer);
        // Onward gives null while seats are empty, and only then does polling begin.
        yield return Onward(answer.Reply) ?? Search();
    }

    /// <summary>
    /// The order of the cases matters: the first two take out failed, empty and unreadable answers,
    /// so the later ones can rely on Reply being there.
    /// </summary>
    string JoinFailure(QueueAnswer answer) => answer switch
    {
        { Result.Success: false } or { Body: "" } =>
            answer.ServerMessage.Or($"Could not join {mode.Name} queue. Check your wallet/network and try again."),
        { Reply: null } => $"{mode.Name} queue returned an unreadable response.",
        { Reply.IsCancelledBeforeStart: true } => answer.Reply.GetCancelledBeforeStartMessage(),
        _ => answer.Reply.message.Or($"Could not join {mode.Name} queue."),
    };

    IEnumerator Search()
    {
        var deadline = Now + Window;
        Show(StageId.Search, $"{mode.Searching} {Remaining(null, deadline)}");
        while (Now < deadline)
        {
            // Shortens the last pause to the time left, but never below 0.1 seconds. With 0.7
            // seconds left and a pause of 2, it waits 0.7.
            var left = (float)Math.Max(0.1, deadline - Now);
            yield return Wait.RealSeconds(Math.Min(binder.matchmakingPollSeconds, left));
            // Without this second look a request could go out with no patience left, as the pause
            // may have used up the time.
            if (Now >= deadline) break;
            var answer = ticket.Status(client, Math.Min(LongestAnswer, deadline - Now));
            yield return answer.Arrival;
            // Must come before Onward, so that a reply about an ended search cannot lead to the
            // board.
            if (EndsWith(answer.Reply, "matchmaking")) yield break;
            CountSeats(answer);
            if (Onward(answer.Reply) is { } next)
            {
                yield return next;
                yield break;
            }
            Show(StageId.Search, $"{(answer.Reply?.message).Or(mode.Searching)} {Remaining(answer.Reply, deadline)}");
        }
        yield return TimeOut();
    }

    /// <summary>Takes a reply in; what comes back leads to the board or out. None while seats are empty.</summary>
    IEnumerator? Onward(MatchmakingResponse? reply)
    {
        if (reply is null) return null;
        // Captured and learned before the seats are judged, so a match id is kept even from a
        // reply that does not lead on yet.
        Roster.Capture(mode.Flow, reply);
        ticket.Learn(reply);
        if (!reply.CanLaunch && !reply.LooksMatched(mode.Seats)) return null;
        // A due cancel wins over a match that is ready to launch.
        return cancelsMatch ? CancelAgain() : reply.CanLaunch ? Launch(reply) : AwaitStart(reply);
    }

    /// <summary>The seats are taken, but the match is not complete yet.</summary>
    IEnumerator AwaitStart(MatchmakingResponse latest)
    {
        // Only a matched authority makes it too late to cancel; otherwise the player may still
        // leave while this waits.
        phase = Roster.HasMatchedAuthority(mode.Flow) ? Phase.Seated : Phase.Searching;
        Show(StageId.Found, mode.Found);
        Show(StageId.Sync, mode.Syncing);
        var (began, attempts) = (Now, Math.Max(LeastStartAttempts, binder.matchmakingPollAttempts));
        // Whichever limit comes first ends the wait. With instant replies and 45 attempts, a pause
        // of 1 second ends it after about 45 seconds, while a pause of 2 runs into the 65.
        while (attempts-- > 0 && Now - began < LongestStart)
        {
            Show(StageId.Sync, $"Preparing GameplayClean... {Remaining(latest, began + StartCountdown)}");
            MatchmakingResponse? reply = null;
            yield return ReadMatch(LongestAnswer, read => reply = read);
            if (EndsWith(reply, "sync")) yield break;
            // A round without a reply keeps the last one, so the countdown text still has
            // something to go by.
            Roster.Capture(mode.Flow, latest = reply ?? latest);
            ticket.Learn(latest);
            if (latest.CanLaunch)
            {
                yield return Launch(latest);
                yield break;
            }
            yield return Wait.RealSeconds(binder.matchmakingPollSeconds);
        }
        Abandon("Could not confirm match start. Please return to Home and try again.");
    }

    /// <summary>The match's own session when it is known and answers, else the queue's status.</summary>
    IEnumerator ReadMatch(float statusPatience, Action<MatchmakingResponse?> read)
    {
        // Both requests may run out one after the other: 8 seconds for the session, then
        // statusPatience for the status. The caller checks its time limit only between rounds.
        var answer = ticket.MatchId == "" ? null : ticket.Session(client);
        if (answer is not null) yield return answer.Arrival;
        if (answer?.Reply is null) yield return (answer = ticket.Status(client, statusPatience)).Arrival;
        read(answer.Reply);
    }

    IEnumerator Launch(MatchmakingResponse reply)
    {
        // Set before the first step, so no cancel is accepted while the steps play.
        phase = Phase.Launching;
        foreach (var step in mode.Launch)
        {
            // Only the step marked StoresMatch writes the match; steps before it have been shown
            // by then, and incomplete data still stops the load.
            if (step.StoresMatch && !MatchedGame.Store(reply, binder, entry))
            {
                Abandon($"{mode.Name} match data is incomplete. Please try again.");
                yield break;
            }
            Show(step.Stage, step.Status);
            yield return Wait.RealSeconds(step.Seconds);
        }
        phase = Phase.Over;
        changed();
        LudoMivelAAAMatchFlowSceneRuntime.PersistAcrossGameplayLoad();
        App.Scenes.Load(binder.GameplayScene);
    }

    /// <summary>Ends the search when the backend says that it has.</summary>
    bool EndsWith(MatchmakingResponse? reply, string step)
    {
        // A plain success: false does not end the search; it takes IsFailed as well. The result is
        // the phase, so it is also true if the search ended elsewhere while the reply was on its
        // way.
        if (reply is { IsCancelledBeforeStart: true })
        {
            KeepUntilRead(reply.GetCancelledBeforeStartMessage());
            Fail(reply.GetCancelledBeforeStartMessage());
        }
        else if (reply is { success: false, IsFailed: true }) Abandon(reply.message.Or($"{mode.Name} {step} failed."));
        return IsOver;
    }

    void CountSeats(QueueAnswer answer)
    {
        // A reply without any hint gives 0 and leaves the shown count as it is.
        if (mode.IsArena && QueueReplies.ResolveArenaOccupiedPlayers(answer.Reply, answer.Body) is > 0 and var seats)
            Roster.SetSearchOccupancy(mode.Flow, seats);
    }

    /// <summary>
    /// The backend's count wins when it is 0 or more; otherwise the local clock is rounded up, so
    /// 12.3 seconds read as 13.
    /// </summary>
    static string Remaining(MatchmakingResponse? reply, double deadline) =>
        reply?.GetAuthoritativeSecondsLeft(-1) is >= 0 and var granted
            ? $"{granted}s remaining."
            : $"{Math.Ceiling(Math.Max(0, deadline - Now))}s remaining.";

    void Show(StageId stage, string status)
    {
        // Once the player has left, search and refund texts stay hidden. Any other stage clears
        // the flag for good and is shown.
        isLeft &= stage is StageId.Search or StageId.Refund;
        if (!isLeft) Sheet.ShowStage(mode.Flow, stage, HeadToHeadBinder.FormatMoney(entry.EntryAmount), status);
    }
}
