using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Hands settlements to the backend.</summary>
static class SettlementPost
{
    public const string Path = "match/submit-settlement.php";

    const float Patience = 12;

    /// <summary>A conflict with one of these in it is a fault of the report, which the next one may mend.</summary>
    static readonly string[] Faults =
        ["not_finished", "not ended", "not_ended", "invalid_payload", "invalid_token", "unauthorized"];

    /// <summary>A match may name its own address, but not one outside the backend.</summary>
    public static HttpCall Send(UnsentSettlement settlement, float timeout = Patience,
        params ReadOnlySpan<(string, string)> headers) =>
        DirectPost.Send(LudoMivelBackendConfig.Load().Trusts(settlement.Url) ? settlement.Url : Path,
            HttpBody.Json(settlement.PayloadJson), timeout, settlement.Token, headers);

    public static SettlementAnswer Read(HttpCall call, string matchId)
    {
        if (call is { Success: true, Status: >= 200 and < 300 }
            && LudoMivelSettlementResponseGuard.IsConfirmed(call.Text, IdOf(matchId)))
            return SettlementAnswer.Confirmed;
        return call.Status == 409 && !Array.Exists(Faults, call.Text.ToLowerInvariant().Contains)
            ? SettlementAnswer.SettledOtherwise
            : SettlementAnswer.NotTaken;
    }

    /// <summary>The backend has confirmed this one.</summary>
    public static void Finish(UnsentSettlement settlement)
    {
        PendingSettlementState.Clear(settlement.MatchId);
        if (Json.Read<SettlementPayload>(settlement.PayloadJson) is { is_practice_match: true })
            LudoMivelPracticePostMatchRefresh.MarkPendingRefreshAfterSettlement();
    }

    /// <summary>Tries the player's older settlements once each.</summary>
    public static IEnumerator SendSetAside()
    {
        foreach (var settlement in PendingSettlementState.AllSetAside)
        {
            if (settlement.UserId != AuthService.GetUserId()) continue;
            var call = Send(settlement);
            yield return call;
            if (Read(call, settlement.MatchId) == SettlementAnswer.NotTaken) continue;
            PendingSettlementState.DropSetAside(settlement);
            if (PendingMatchResultState.PendingMatchId != settlement.MatchId) UnseenResults.Add(settlement.MatchId);
            Log.Info($"[Settlement] An older settlement is delivered. match={settlement.MatchId}");
        }
    }

    /// <summary>0 for a text that is no match number.</summary>
    public static int IdOf(string? matchId) =>
        int.TryParse(matchId, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? id : 0;
}
