/*
 * Reads a settlement reply and answers true only if no check speaks against the match being
 * settled and at least one sign speaks for it. IsConfirmed runs the refusals first, then looks for
 * a sign, both at the top level and in the nested settlement.
 */
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Decides whether the backend says that a match is settled. Until then its settlement is kept.</summary>
public static partial class LudoMivelSettlementResponseGuard
{
    public static bool IsConfirmed(string? replyText, int expectedMatchId)
    {
        if (Json.Read<Reply>(replyText) is not { success: true } reply) return false;
        // Compared only when both ids are above 0: expecting 7, a reply for 9 is refused, one with
        // 0 passes.
        if (expectedMatchId > 0 && reply.match_id > 0 && reply.match_id != expectedMatchId) return false;
        var inner = reply.settlement ?? new();
        // The raw text is searched, so a nested false outweighs a true result_ready at the top.
        if (NotReady().IsMatch(replyText!)) return false;
        if (IsPending(reply.status, reply.code) || IsPending(inner.status, inner.code)) return false;
        // Success alone, with none of these signs, yields false.
        return reply.result_ready || reply.already_settled || IsTerminal(reply.settlement_status)
            || inner.result_ready || IsTerminal(inner.settlement_status)
            || reply.settlement_type is "practice_academy" or "refund_all" or "payout" or "partial_refund_payout";
    }

    public static bool IsPending(string? status, string? code) =>
        Is(status, "pending") || Is(code, "RECOVERY_PENDING") || Is(code, "SETTLEMENT_PENDING");

    public static bool IsTerminal(string? status) => Is(status, "settled") || Is(status, "refunded");

    static bool Is(string? text, string word) => string.Equals(text, word, StringComparison.OrdinalIgnoreCase);

    /// <summary>At any depth of the reply.</summary>
    [GeneratedRegex(@"""result_ready""\s*:\s*false", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex NotReady();

    sealed record Reply(bool success, bool result_ready, bool already_settled, int match_id, string status,
        string settlement_status, string settlement_type, string code, SettlementReply? settlement);

    sealed record SettlementReply(bool result_ready = false, string status = "", string settlement_status = "",
        string code = "");
}
