/*
 * Carries one search from the price quote to the board. Begin starts RequestEliteQuote, whose
 * token goes to JoinEliteQueue, which launches at once or hands over to PollEliteStatus; each
 * routine ends by starting the next with Run or by ending the search. The money state sits in
 * mayHavePaid, set before the join is sent and cleared when the entry is closed, and in hasPaid,
 * set once a join is accepted. FinishJoinFailure reads mayHavePaid to decide whether the backend
 * must confirm a cancel before the search may end. Capture has to run before
 * TryLaunchEliteIfReady, so that a cancel started there names the match.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Roster = LudoMivel.Game.LudoMivelAAAMatchFlowLiveRoster;
using Sheet = LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;

namespace LudoMivel.Game;

/// <summary>
/// One search for an Elite match: quote, join, wait. It lives on home, so that it outlasts the panel. Only one of its
/// routines runs at a time, and the answers of a stopped one are never read.
/// </summary>
sealed partial class EliteSearch : Component, IMatchQueue
{
    /// <summary>
    /// All in seconds of real time. Window covers the polling alone, not quote or join: with
    /// instant replies the rounds start at 0, 1.5 and so on up to 19.5, so there are at most 14,
    /// and the last one still runs to its end.
    /// </summary>
    const float Window = 20, PollEvery = 1.5f, RetryPause = 0.25f;
    const string Searching = "Searching for Elite match...", TryAgain = "Please try again.";

    EliteTicket ticket = null!;
    EliteRequests requests = null!;
    LudoMivelAAAElitePanelController? panel;
    bool mayHavePaid, hasPaid, isSeated, isLaunched;

    public bool IsOver { get; private set; }

    /// <summary>The player has gone back, and the entry is being given back.</summary>
    public bool IsLeft { get; private set; }

    QueueKind IMatchQueue.Kind => QueueKind.Elite;

    /// <summary>
    /// CancelEliteMatchmaking does nothing while this holds. isSeated is worked out again after a
    /// status reply and can fall back to false, whereas isLaunched stays set.
    /// </summary>
    public bool IsTooLateToCancel => isLaunched || isSeated;

    public void Begin(EliteTicket chosen, LudoMivelAAAElitePanelController asker)
    {
        (ticket, panel) = (chosen, asker);
        Roster.Clear(ticket.Flow);
        // The arena shows one seat as taken until a reply gives a count above zero.
        if (ticket.IsArena) Roster.SetSearchOccupancy(ticket.Flow, 1);
        Sheet.SetCancelHandler(Sheet.ToMode(ticket.Flow), CancelEliteMatchmaking);
        Say($"Joining {ticket.Mode} Elite with backend entry {ticket.Price}...", "Locking Elite entry...");
        // Without a client, requests stays null. FinishJoinFailure does not touch it here, because
        // mayHavePaid is still false and the search ends without a cancel.
        if (LudoMivelBackendClient.ResolveActive() is not { } client)
            FinishJoinFailure("Backend client is not available.");
        else
        {
            requests = new(client);
            Run(RequestEliteQuote());
        }
    }

    IEnumerator RequestEliteQuote()
    {
        // AwaitOthers has its body in the interface, so it can be reached only through the cast.
        yield return ((IMatchQueue)this).AwaitOthers();
        var answer = requests.Quote(ticket.TierId);
        yield return answer.Arrival;
        // Nothing is paid yet, so each failure below ends the search directly. The price is
        // compared only when it parses: a quote without a readable amount still goes on to the
        // join, while a quote of 60 for a tier shown at 50 stops it and reloads the tiers.
        if (answer.Result is not { Success: true })
            FinishJoinFailure($"Elite quote failed. {Trouble(answer)}", answer);
        else if (Json.Read<EliteQuoteResponse>(answer.Body) is not { } quote) FinishJoinFailure("Elite quote failed.");
        else if (!quote.success || quote.Token == "") FinishJoinFailure(Message(answer).Or(TryAgain), answer);
        else if (LudoMivelExactMoney.TryParse(quote.Amount, out var fee)
            && !LudoMivelAAAEntryFeeAmountResolver.SameAmount(fee, ticket.Amount))
        {
            FinishJoinFailure("The entry fee has changed. Please choose again.");
            panel.OrNull()?.RefreshEliteDataDeferred();
        }
        else
        {
            Log.Info($"[ElitePanel] Elite quote created. entry_fee_id={ticket.TierId} local_amount={quote.Amount}");
            ShowStage(StageId.Search, "Elite quote ready. Joining queue...");
            Run(JoinEliteQueue(quote.Token, staleRetryUsed: false));
        }
    }

    IEnumerator JoinEliteQueue(string token, bool staleRetryUsed)
    {
        Say("Joining Elite queue...");
        // A search that was stopped has cleared the choice, which the sheet and the result read.
        ticket.Remember();
        // Set before the request leaves, because a lost reply may hide a join that was paid. From
        // here on, an exit must close the entry or go through a confirmed cancel.
        mayHavePaid = true;
        OpenEntry.Begin(this, requests.EntryQuery);
        // ReleaseLateJoin hears the reply even if a cancel has stopped this routine by then, so a
        // join that succeeds too late is still given back.
        var answer = requests.Join(token, ReleaseLateJoin);
        yield return answer.Arrival;

        // Only the backend's own no proves that nothing was paid.
        if (answer.IsRefused || answer.Reply is { IsCancelledBeforeStart: true }) CloseEntry();
        if (answer.Result is not { Success: true })
        {
            // This one conflict is cured by clearing the other queues and joining again with the
            // same token. The second attempt passes staleRetryUsed as true, so a repeated 409
            // fails instead of looping.
            if (!staleRetryUsed && answer.Result?.StatusCode == 409
                && answer.Body.Contains("ACTIVE_NORMAL_QUEUE_EXISTS", StringComparison.OrdinalIgnoreCase))
                Run(CancelStaleNormalQueuesAndRetryElite(token));
            else FinishJoinFailure($"Elite queue failed. {Trouble(answer)}", answer);
        }
        else if (answer.Reply is not { } reply) FinishJoinFailure("Could not read the Elite queue response.");
        else if (reply.IsCancelledBeforeStart) FinishJoinFailure(reply.GetCancelledBeforeStartMessage());
        else if (!reply.success || reply.IsFailed) FinishJoinFailure(reply.message.Or(TryAgain), answer);
        else
        {
            // Decides only the wording of a later refund: a certain "Your entry fee" instead of
            // "Any entry fee you paid".
            hasPaid = true;
            Capture(answer, reply);
            Say(Searching + Remaining(reply));
            if (!TryLaunchEliteIfReady(reply)) Run(PollEliteStatus());
        }
    }

    IEnumerator CancelStaleNormalQueuesAndRetryElite(string token)
    {
        Say("Clearing previous Classic search...");
        // The modes are cancelled one after another, and the outcome is only logged: a failed
        // cancel does not stop the retry, whose own reply then decides.
        foreach (var mode in (string[])["duel", "arena", "practice_duel"])
        {
            var answer = requests.CancelStale(mode);
            yield return answer.Arrival;
            var accepted = answer.IsConfirmed || answer.Result?.StatusCode == 404;
            Log.Info($"[ElitePanel] Stale {mode} queue cancel accepted={accepted} http={answer.Result?.StatusCode}");
        }
        // Queues on inactive nodes are included. Elite is skipped, or this search would cancel
        // itself.
        foreach (var queue in Find.All<IMatchQueue>(inactive: true))
            if (queue.Kind != QueueKind.Elite) queue.CancelActiveMatchmaking();
        App.Settings.Delete("CurrentMatchId");
        App.Settings.Delete("CurrentMatchRef");
        yield return Wait.RealSeconds(RetryPause);
        Run(JoinEliteQueue(token, staleRetryUsed: true));
    }

    /// <summary>After a cancel that was not confirmed it has no end of its own: the match may exist.</summary>
    IEnumerator PollEliteStatus(bool isUncertain = false)
    {
        // With isUncertain the clock is ignored: the loop then ends only on a launch, on a reply
        // that says cancelled or failed, or when another cancel stops the routine.
        for (var end = App.Clock.RealTime + Window; isUncertain || App.Clock.RealTime < end;)
        {
            yield return Wait.RealSeconds(PollEvery);
            var answer = requests.Status();
            yield return answer.Arrival;
            // A lost or unreadable reply costs one round and does not count as a failure.
            if (answer.Reply is not { } reply) continue;
            if (reply.IsCancelledBeforeStart)
            {
                LeftMatchHomeNotice
                    .KeepUntilRead(reply.GetCancelledBeforeStartMessage(), LudoMivelAAAHomeController.Instance);
                // Closed first, so that FinishJoinFailure ends at once. Otherwise it would ask the
                // backend to cancel an entry that the reply has already reported as cancelled.
                CloseEntry();
                FinishJoinFailure(reply.GetCancelledBeforeStartMessage());
                yield break;
            }
            // Unlike the case above, the entry stays open here, so FinishJoinFailure has the
            // backend confirm the cancel before the search ends.
            if (reply.IsFailed)
            {
                FinishJoinFailure(reply.message.Or("Elite matchmaking failed."));
                yield break;
            }
            Capture(answer, reply);
            if (TryLaunchEliteIfReady(reply)) yield break;
            // A cancel that was not confirmed can be asked for again.
            isSeated = !isUncertain && Roster.HasMatchedAuthority(ticket.Flow);
            // By the reply, not by its words: the seconds in them would read as a countdown.
            var stage = reply.LooksMatched(ticket.Flow.Seats) ? StageId.Found : StageId.Search;
            // In the uncertain state the request to tap Cancel again must stay readable, so the
            // status is not overwritten.
            if (!isUncertain) Say(reply.message.Or(Searching) + Remaining(reply), stage: stage);
        }
        // If the last poll had found the seats filled, a player's tap after an unconfirmed timeout
        // cancel would be ignored until another status reply came in.
        isSeated = false;
        Run(CancelEliteMatchmakingRoutine(Leaving.TimedOut));
    }

    void Capture(QueueAnswer answer, MatchmakingResponse reply)
    {
        requests.CaptureEliteMatchReference(reply);
        Roster.Capture(ticket.Flow, reply);
        if (ticket.IsArena && QueueReplies.ResolveArenaOccupiedPlayers(reply, answer.Body) is > 0 and var seats)
            Roster.SetSearchOccupancy(ticket.Flow, seats);
    }

    /// <summary>True when the waiting is over: the board loads, or the match is left or given up as broken.</summary>
    bool TryLaunchEliteIfReady(MatchmakingResponse reply)
    {
        if (!reply.CanLaunch && !IsSharedRoomWaiting(reply)) return false;
        if (cancelsMatch)
        {
            // Cleared before the cancel runs, so a match is cancelled this way only once. If that
            // cancel is not confirmed either, the next ready reply launches the match.
            cancelsMatch = false;
            Run(CancelEliteMatchmakingRoutine(Leaving.Cancelled));
            return true;
        }
        ShowStage(StageId.Start, "Loading GameplayClean...");
        if (EliteLaunch.Store(reply, ticket) is { } fault)
        {
            // The entry is still open at this point, so a match that cannot be stored is cancelled
            // with the backend before the message is shown.
            FinishJoinFailure(fault);
            return true;
        }
        isLaunched = true;
        var persisted = LudoMivelAAAMatchFlowSceneRuntime.PersistAcrossGameplayLoad();
        Log.Info($"[MatchFlowTrace] HANDOFF mode=Elite persisted={persisted} gameplayMode={ticket.Submode}");
        App.Scenes.Load(SceneNames.Gameplay);
        return true;
    }

    /// <summary>
    /// Lets a match launch while its room still waits for players. A "waiting" match with transport
    /// mode "shared" goes to the board; the same status without either sign of sharing keeps
    /// polling.
    /// </summary>
    static bool IsSharedRoomWaiting(MatchmakingResponse reply) =>
        reply is { HasReadySessionData: true, data: { } match } && match.match_status.Word() == "waiting"
        && (match.shared_mode || match.transport?.mode.Word() == "shared");

    /// <summary>
    /// A negative value means no text, while 0 still gives " 0s remaining."; the leading space lets
    /// callers append it directly.
    /// </summary>
    static string Remaining(MatchmakingResponse reply) =>
        reply.GetAuthoritativeSecondsLeft(-1) is >= 0 and var left ? $" {left}s remaining." : "";

    static string Message(QueueAnswer answer) => answer.Reply?.message ?? "";

    static string Trouble(QueueAnswer answer) => Message(answer).Or(answer.Result?.Error ?? "").Or(TryAgain);

    void Say(string status, string? onSheet = null, StageId stage = StageId.Search)
    {
        panel.OrNull()?.SetStatus(status);
        ShowStage(stage, onSheet ?? status);
    }

    void ShowStage(StageId stage, string text)
    {
        // After the player has left, search texts reach only the panel. The first stage other than
        // Search clears IsLeft and so brings the sheet back, for instance when a match is found.
        IsLeft &= stage == StageId.Search;
        if (!IsLeft) Sheet.ShowStage(ticket.Flow, stage, ticket.Price, text);
    }
}
