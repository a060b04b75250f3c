namespace LudoMivel.Game;

/// <summary>How one request ended. The body is there for error statuses too; without a reply the status is 0.</summary>
public sealed record LudoMivelBackendResult(bool Success, long StatusCode, string Body, string Error)
{
    public static LudoMivelBackendResult Fail(string? error, long statusCode = 0, string? body = null) =>
        new(false, statusCode, body ?? "", error ?? "");

    internal static LudoMivelBackendResult Of(HttpCall call) => new(call.Success, call.Status, call.Text, call.Error);
}
