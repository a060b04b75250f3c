/*
 * Both public requests run through Post, differing only in the request object they write. Post
 * first syncs the session, then answers locally with status 0 or 401 when there is no client or no
 * token. Otherwise it posts the request and lets Parse turn the reply into a result. All three
 * outcomes go through the local Report, which logs and then calls back.
 */
namespace LudoMivel.Game;

/// <summary>Asks whether the account can be deleted, and then for the deletion. The backend decides both.</summary>
public static class LudoMivelDeleteAccountService
{
    public const string DefaultDeleteReason = "User requested account deletion from app", ConfirmationToken = "DELETE";

    const string LogTag = "[DeleteAccount]";

    public static void DryRun(Action<DeleteAccountResult>? completed) => Post(new DryRunRequest(), completed);

    public static void RequestDelete(Action<DeleteAccountResult>? completed) =>
        Post(new FinalDeleteRequest(), completed);

    /// <summary>
    /// A null list gives an empty string; messages "A" and "B" give "• A", a line break and "• B".
    /// </summary>
    public static string FormatBlockers(IReadOnlyList<DeleteAccountBlocker>? blockers) =>
        string.Join('\n', (blockers ?? []).Select(blocker => "• " + blocker.Message));

    /// <summary>A readable reply decides, whatever its status.</summary>
    public static DeleteAccountResult Parse(LudoMivelBackendResult result)
    {
        // A body that can't be read fails in one of two ways: a successful request is blamed on
        // the reply, a failed one keeps its own error text.
        if (Json.Read<DeleteAccountResponseDto>(result.Body) is not { } reply)
            return DeleteAccountResult.Fail(
                result.Success ? "Invalid server response." : result.Error.Or("Could not reach the server."),
                result.StatusCode, result.Body);
        // Null lists, null entries and blank messages are dropped here, so the entries that remain
        // have a trimmed text to show.
        var blockers = (reply.blockers ?? []).Where(entry => entry is not null && !entry.message.IsBlank())
            .Select(entry => new DeleteAccountBlocker(entry!.code, entry.message.Trim()));
        return new(reply.success, reply.can_delete, reply.logout, reply.message, reply.code, [.. blockers],
            result.StatusCode, result.Body);
    }

    static void Post(object request, Action<DeleteAccountResult>? completed)
    {
        // Must come before HasAuthToken is read, which would otherwise judge the session as it
        // stood before the sync.
        LudoMivelSession.SyncFromCanonicalLogin();
        if (LudoMivelBackendClient.ResolveActive() is not { } client)
            Report(DeleteAccountResult.Fail("Backend client is unavailable.", 0));
        else if (!LudoMivelSession.HasAuthToken)
            Report(DeleteAccountResult.Fail("Sign in to delete your account.", 401));
        else client.PostJson("account/request-delete-account.php", Json.Write(request), sent => Report(Parse(sent)));

        void Report(DeleteAccountResult result)
        {
            Log.Info($"{LogTag} {request.GetType().Name} success={result.Success} status={result.StatusCode} "
                + $"logout={result.Logout} blockers={string.Join(',', result.Blockers.Select(it => it.Code))}");
            completed?.Invoke(result);
        }
    }

    sealed class DryRunRequest
    {
        public bool dry_run = true;
    }

    sealed class FinalDeleteRequest
    {
        public bool confirm_delete = true;
        public string confirmation = ConfirmationToken, reason = DefaultDeleteReason;
    }

    sealed class DeleteAccountResponseDto
    {
        public bool success = false, can_delete = false, logout = false;
        public string message = "", code = "";
        public DeleteAccountBlockerDto?[]? blockers = [];
    }

    sealed class DeleteAccountBlockerDto
    {
        public string code = "", message = "";
    }
}
