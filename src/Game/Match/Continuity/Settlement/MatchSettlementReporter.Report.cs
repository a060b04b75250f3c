/*
 * Carries one report from the board to the backend's answer. Report takes an order already
 * prepared or builds one with Prepare, claims the match id, and lets Send store and post it until
 * an answer settles the matter or the tries run out. A caller that needs lastCompletedOutcome
 * waits through FinishReport, which joins a running report instead of starting a second.
 */
namespace LudoMivel.Game;

// One report: from the board to the backend's word.
public sealed partial class MatchSettlementReporter
{
    static readonly PerRun<HashSet<int>> submittingOrSubmittedMatchIds = new(() => []);

    bool reportStarted, reportFinished;
    SettlementSubmitOutcome lastCompletedOutcome;

    /// <summary>Waits for the report that runs, or makes the one there is to make.</summary>
    IEnumerator FinishReport()
    {
        while (reportStarted && !reportFinished) yield return null;
        if (!reportFinished) yield return Report();
    }

    IEnumerator Report()
    {
        reportStarted = true;
        if ((prepared ?? atEnd ?? Prepare(Match, isCancelled: false)) is not { } order)
        {
            // Without this reset a waiting FinishReport would never end, as reportFinished stays
            // false; it also permits a later try.
            reportStarted = false;
            yield break;
        }
        // Stands if the id is already claimed, so SubmitWithoutRouting then answers false.
        lastCompletedOutcome = SettlementSubmitOutcome.DuplicateIgnored;
        if (submittingOrSubmittedMatchIds.Value.Add(order.MatchId))
            try
            {
                yield return Send(order);
            }
            finally
            {
                // Every outcome but Success, also a Send cut short by an exception, frees the id
                // so that another report can send this match again.
                if (lastCompletedOutcome != SettlementSubmitOutcome.Success)
                    submittingOrSubmittedMatchIds.Value.Remove(order.MatchId);
            }
        reportFinished = true;
        lastReportedMatchId = order.MatchId;
        if (prepared is not null) Node.Destroy();
    }

    SettlementOrder? Prepare(LudoMatchState? match, bool isCancelled)
    {
        known = SettledMatch.Stored ?? known;
        if (match is null || known is null)
        {
            Log.Error($"[Settlement] Nothing can be reported. match={known?.Id} board={match is not null}");
            return null;
        }
        ClassicEliteReconnectSnapshotService.QueueTerminalCheckpoint(match);
        return new(known.Id, Json.Write(known.Report(match, isCancelled), indented: true),
            known.Url == "" ? SettlementPost.Path : known.Url, known.Token);
    }

    IEnumerator Send(SettlementOrder order)
    {
        // Stored before the first request, so that a send broken off midway still leaves a
        // settlement to retry.
        var settlement = order.Store();
        HttpCall call;
        // 5 attempts give tries at left 5 to 1 with four pauses; 0 or less still gives one.
        for (var left = Math.Max(1, settlementSubmitAttempts); ; left--)
        {
            call = SettlementPost.Send(settlement, Math.Max(5, settlementRequestTimeoutSeconds),
                ("X-Settlement-Token", order.MatchToken));
            yield return call;
            switch (SettlementPost.Read(call, settlement.MatchId))
            {
                case SettlementAnswer.Confirmed:
                    lastCompletedOutcome = SettlementSubmitOutcome.Success;
                    SettlementPost.Finish(settlement);
                    yield break;
                case SettlementAnswer.SettledOtherwise:
                    lastCompletedOutcome = SettlementSubmitOutcome.ConflictRecovery;
                    PendingMatchResultState.SetPending(settlement.MatchId);
                    yield break;
            }
            if (left == 1) break;
            yield return Wait.RealSeconds(Math.Max(0.25f, settlementSubmitRetryDelaySeconds));
        }
        lastCompletedOutcome = SettlementSubmitOutcome.RetrySaved;
        Log.Error($"[Settlement] Not confirmed; it is sent again later. match={order.MatchId} http={call.Status}");
        LudoMivelCrashReporter.LogNonFatal("settlement_submit_failed", $"http={call.Status} err={call.Error}");
        // A newer match may have taken the pending place during the tries; its record must not be
        // marked.
        if (PendingSettlementState.PendingMatchId == settlement.MatchId)
            PendingSettlementState.MarkRetryFailed("settlement_not_confirmed");
    }
}
