namespace LudoMivel.Game;

/// <summary>The answer to a save, a cool-off or a self-exclusion.</summary>
public sealed record ResponsiblePlayActionResult(
    bool Success, string Message, string Code, long StatusCode, string RawBody)
{
    public static ResponsiblePlayActionResult Fail(
        string message, long statusCode = 0, string rawBody = "", string code = "") =>
        new(false, message, code, statusCode, rawBody);
}
