namespace LudoMivel.Game;

/// <summary>How a dry run or a request to delete the account ended.</summary>
/// <param name="Logout">The app must sign the player out.</param>
public sealed record DeleteAccountResult(bool Success, bool CanDelete, bool Logout, string Message, string Code,
    IReadOnlyList<DeleteAccountBlocker> Blockers, long StatusCode, string RawBody)
{
    public bool IsBlocked => !Success && Code.SameAs("ACCOUNT_DELETE_BLOCKED");

    public static DeleteAccountResult Fail(string message, long statusCode, string rawBody = "", string code = "") =>
        new(false, false, false, message, code, [], statusCode, rawBody);
}
