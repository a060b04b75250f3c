namespace LudoMivel.Game;

/// <summary>The answer to a request for the player's limits, restriction and totals.</summary>
public sealed record ResponsiblePlayStatusResult(
    bool Success, string Message, long StatusCode, string RawBody, ResponsiblePlaySettings Settings,
    ResponsiblePlayRestriction Restriction, ResponsiblePlayTotals DepositTotals, ResponsiblePlayTotals PaidPlayTotals)
{
    public static ResponsiblePlayStatusResult Fail(string message, long statusCode = 0, string rawBody = "") =>
        new(false, message, statusCode, rawBody, new(), new(false, "", ""), default, default);
}
