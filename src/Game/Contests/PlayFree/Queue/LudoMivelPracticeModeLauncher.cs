/*
 * Runs a free search from the start to a launch, a failure or a time-out. TryStartPracticeMatch
 * checks the player, resets the shared fields and begins Join. The join's reply leads through
 * Onward to Launch, to AwaitStart when an opponent is there but the session is not, or else to
 * Search, which polls until a reply leads on. Begin stops the running routine before it starts
 * another, and phase tells whether a search can still be cancelled.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Roster = LudoMivel.Game.LudoMivelAAAMatchFlowLiveRoster;
using Sheet = LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;

namespace LudoMivel.Game;

/// <summary>
/// The free queue, from the join to the board. One routine runs at a time, and the answers of a stopped one are never
/// read.
/// </summary>
[Single]
public sealed partial class LudoMivelPracticeModeLauncher : Component, IMatchQueue
{
    /// <summary>Stands on the sheet in place of an entry fee.</summary>
    public const string EntryLabel = "Play Free";

    /// <summary>
    /// The search gets at least 5 seconds and the wait for the start at least 10, whatever is set
    /// here.
    /// </summary>
    public float opponentSearchTimeoutSeconds = 20, matchedStartTimeoutSeconds = 45, matchmakingPollSeconds = 0.85f;
    public int matchmakingPollAttempts = 40;

    enum Phase { Idle, Searching, Cancelling, Launching }

    Phase phase;
    PracticeRequests requests = null!;
    /// <summary>
    /// Null until the join request has been made; a cancel before that ends the search without
    /// asking the backend.
    /// </summary>
    QueueAnswer? join;
    /// <summary>
    /// Set by Leave while a search runs: stages and errors then stay off the sheet until a match is
    /// found.
    /// </summary>
    bool isLeft;
    Action? failed;

    /// <summary>A search has begun or ended.</summary>
    public event Action? Changed;

    public bool IsMatchmaking => phase != Phase.Idle;

    QueueKind IMatchQueue.Kind => QueueKind.Practice;

    bool IMatchQueue.IsTooLateToCancel => phase == Phase.Launching;

    bool IMatchQueue.IsJoining => IsMatchmaking && join is { Result: null };

    static double Now => App.Clock.RealTime;

    public static LudoMivelPracticeModeLauncher Resolve() =>
        Find.First<LudoMivelPracticeModeLauncher>(inactive: true)
        ?? LudoMivelPracticeModeService.Resolve().Node.Add<LudoMivelPracticeModeLauncher>();

    /// <summary>False when it is refused or busy, and for a graduate, who is shown the graduation.</summary>
    public bool TryStartPracticeMatch(Action? onFailed = null)
    {
        if (IsMatchmaking) return false;
        var service = LudoMivelPracticeModeService.Resolve();
        if (service.GetPanelState() == LudoMivelPracticePanelState.Graduated)
        {
            LudoMivelAAAHomeController.Instance?.OpenPracticeGraduation();
            return false;
        }
        LudoMivelSession.SyncFromCanonicalLogin();
        var client = LudoMivelBackendClient.ResolveActive();
        // The first reason that is not blank wins: the service's, then a missing login, then a
        // missing client.
        var refusal = service.GetStartBlockReason().Or(
            !LudoMivelSession.HasAuthToken ? "Please login again before starting Practice."
            : client == null ? "Backend client was not found in HomeScene." : "");
        if (refusal != "")
        {
            Sheet.ShowError(refusal);
            onFailed?.Invoke();
            return false;
        }

        (requests, failed) = (new(client!, service.State.EntryFeeId), onFailed);
        (join, givenUpAt, isLeft) = (null, null, false);
        // Sheet and result would take the last paid entry for this match's.
        LudoMivelClassicEliteMatchContext.Clear();
        Sheet.ClearTemporaryReopenSuppression(Sheet.Mode.Duel);
        Sheet.SetCancelHandler(Sheet.Mode.Duel, () => CancelActiveMatchmaking(onFailed));
        Roster.Clear(FlowMode.Duel);
        Begin(Phase.Searching, Join());
        Changed?.Invoke();
        return true;
    }

    void Begin(Phase next, IEnumerator steps)
    {
        StopAllRoutines();
        phase = next;
        Run(steps);
    }

    IEnumerator Join()
    {
        Show(StageId.Search, "Joining Practice queue...");
        yield return ((IMatchQueue)this).AwaitOthers();
        join = requests.Join();
        yield return join.Arrival;
        // No result after Arrival is treated as time run out. For a refused join, whatever text
        // UnfinishedMatch returns replaces the failure, which is used only when it returns null.
        if (join.Result is null) yield return TimeOut(PracticeTimeOut.Join, matchedStartTimeoutSeconds);
        else if (JoinFailure(join) is { } failure) Fail(UnfinishedMatch.TakeUp(join.Body, Node) ?? failure);
        else yield return Onward(join.Reply) ?? Search();
    }

    /// <summary>
    /// Null means that the join was accepted. A failed request or an empty body is tested first,
    /// and its message is scanned from the raw text, as there may be no parsed reply.
    /// </summary>
    static string? JoinFailure(QueueAnswer answer)
    {
        const string Plain = "Could not join Practice queue.";
        return answer switch
        {
            { Result.Success: false } or { Body: "" } => JsonScan.Quoted(answer.Body, "message").Or(Plain),
            { Reply: null } => "Practice queue returned an unreadable response.",
            { Reply.IsCancelledBeforeStart: true } => answer.Reply.GetCancelledBeforeStartMessage(),
            { Reply.success: false } => answer.Reply.message.Or(Plain),
            _ => null,
        };
    }

    IEnumerator Search()
    {
        Show(StageId.Search, "Searching for opponent...");
        for (var deadline = Now + Math.Max(5, opponentSearchTimeoutSeconds); Now < deadline;)
        {
            // The last wait is cut to the time left: with 0.3 seconds to go it waits 0.3, not
            // 0.85.
            yield return Wait.RealSeconds((float)Math.Min(matchmakingPollSeconds, deadline - Now));
            if (Now >= deadline) break;
            var answer = requests.Status(deadline - Now);
            yield return answer.Arrival;
            if (EndsWith(answer.Reply, "Practice matchmaking failed.")) yield break;
            if (Onward(answer.Reply) is not { } next) continue;
            yield return next;
            yield break;
        }
        yield return TimeOut(PracticeTimeOut.Search, opponentSearchTimeoutSeconds);
    }

    /// <summary>Takes a reply in; what comes back leads to the board, and is none while the seat is empty.</summary>
    IEnumerator? Onward(MatchmakingResponse? reply)
    {
        // Learned even when the reply leads nowhere, so the next status request or cancel can name
        // the match.
        requests.Learn(reply);
        Roster.Capture(FlowMode.Duel, reply);
        return reply is null ? null
            : IsLaunchable(reply) ? Launch(reply)
            : reply.LooksMatched(2) ? AwaitStart() : null;
    }

    static bool IsLaunchable(MatchmakingResponse reply) =>
        reply.data is not null && (reply.IsLive || reply.HasReadySessionData);

    IEnumerator AwaitStart()
    {
        Show(StageId.Found, "Opponent found. Syncing players...");
        var (deadline, isReady) = (Now + Math.Max(10, matchedStartTimeoutSeconds), false);
        // Two limits apply: 40 passes of 0.85 seconds are 34 seconds of waiting, so quick answers
        // end the loop before the 45 second deadline.
        for (var pass = 0; pass < matchmakingPollAttempts && Now < deadline; pass++)
        {
            if (requests.MatchId != "")
            {
                // Ready is repeated on each pass until one succeeds, then only the session is
                // asked for.
                if (!isReady)
                {
                    var ready = requests.Ready();
                    yield return ready.Arrival;
                    isReady = ready.Result is { Success: true };
                }
                var session = requests.Session();
                yield return session.Arrival;
                // An unsuccessful answer counts as no news, so the loop tries again instead of
                // ending the search.
                var reply = session.Result is { Success: true } ? session.Reply : null;
                if (EndsWith(reply, "Practice sync failed.")) yield break;
                if (reply is not null && IsLaunchable(reply))
                {
                    yield return Launch(reply);
                    yield break;
                }
            }
            yield return Wait.RealSeconds(matchmakingPollSeconds);
        }
        yield return TimeOut(PracticeTimeOut.Start, matchedStartTimeoutSeconds);
    }

    void Show(StageId stage, string status)
    {
        // Any stage but Search clears isLeft, so a found match brings the sheet back after it was
        // left.
        isLeft &= stage == StageId.Search;
        if (!isLeft) Sheet.ShowStage(FlowMode.Duel, stage, EntryLabel, status);
    }
}
