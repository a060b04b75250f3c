/*
 * Makes up to three tries at start-up to deliver the newest stored settlement, after the set-aside
 * ones have had theirs. Before sending, it notes the match as one whose result is still to be
 * seen, so that this does not depend on how the sending goes.
 */
namespace LudoMivel.Game;

/// <summary>Sends the settlement that an earlier run of the app could not deliver.</summary>
public sealed class SettlementRetryOnStartup : Component
{
    /// <summary>
    /// The length sets the number of tries: one at once, a second after 2 s, a third 5 s after that
    /// fails.
    /// </summary>
    static readonly float[] Delays = [0, 2, 5];

    public static void Bootstrap() => Resident.Ensure<SettlementRetryOnStartup>(nameof(SettlementRetryOnStartup));

    protected override void OnStart() => Run(RetryPendingSettlementAtStartup());

    static IEnumerator RetryPendingSettlementAtStartup()
    {
        yield return SettlementPost.SendSetAside();
        if (!PendingSettlementState.HasPendingSettlement) yield break;
        var settlement = PendingSettlementState.Newest;
        // If another match already holds the place of the pending result, this one joins
        // UnseenResults instead of displacing it.
        if (!PendingMatchResultState.HasPendingResult) PendingMatchResultState.SetPending(settlement.MatchId);
        else if (PendingMatchResultState.PendingMatchId != settlement.MatchId) UnseenResults.Add(settlement.MatchId);
        if (settlement.PayloadJson.IsBlank() || settlement.Url.IsBlank())
        {
            Log.Warning($"[Settlement] The stored settlement is incomplete and dropped. match={settlement.MatchId}");
            PendingSettlementState.Clear();
            yield break;
        }
        for (var attempt = 1; attempt <= Delays.Length; attempt++)
        {
            if (attempt > 1) yield return Wait.RealSeconds(Delays[attempt - 1]);
            // During the wait, home may have delivered this settlement or a new match may have
            // replaced it.
            if (PendingSettlementState.PendingMatchId != settlement.MatchId) yield break;
            PendingSettlementState.MarkRetryAttempt();
            var call = SettlementPost.Send(settlement);
            yield return call;
            var answer = SettlementPost.Read(call, settlement.MatchId);
            if (answer == SettlementAnswer.Confirmed) SettlementPost.Finish(settlement);
            if (answer != SettlementAnswer.NotTaken) yield break;
            PendingSettlementState.MarkRetryFailed($"HTTP {call.Status} {call.Error}");
            Log.Warning($"[Settlement] Start-up retry {attempt} failed. match={settlement.MatchId} http={call.Status}");
            LudoMivelCrashReporter.LogNonFatal("settlement_startup_retry_failed", $"attempt={attempt}");
        }
    }
}
