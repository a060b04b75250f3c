namespace LudoMivel.Operator;

/// <summary>Deletes an account: every area may object, and then every area forgets the player.</summary>
public sealed class AccountDeletion(Backend backend, Players players, Sessions sessions, Wallets wallets) : IArea
{
    static readonly object Deleted = new { can_delete = true, logout = true, message = "Your account is deleted." };

    public void Map(Desk desk) => desk.Post("account/request-delete-account.php", Delete, Access.OwnToken);

    object Delete(Ask ask)
    {
        if (ask.Session is null) return WithoutSession(ask.Bearer);
        var isDryRun = ask.Flag("dry_run");
        if (!isDryRun && !(ask.Flag("confirm_delete") && ask.Text("confirmation") == "DELETE"))
            throw new Refusal(400, "CONFIRMATION_REQUIRED", "Type DELETE to confirm.");

        var blockers = backend.Areas.SelectMany(area => area.Blockers(ask.Player))
            .Select(blocker => new { code = blocker.Code, message = blocker.Message }).ToArray();
        if (blockers.Length > 0)
            throw new Refusal(409, "ACCOUNT_DELETE_BLOCKED", "Your account cannot be deleted yet.")
            { More = new { can_delete = false, logout = false, blockers } };
        if (isDryRun) return new { can_delete = true, logout = false, blockers, message = wallets.Parting(ask.Player) };

        foreach (var area in backend.Areas) area.Forget(ask.Player);
        return Deleted;
    }

    /// <summary>Whoever asks again after a lost reply has no session any more, and hears the same answer.</summary>
    object WithoutSession(string token)
    {
        if (sessions.OwnerOf(token) is > 0 and var id && players.WithId(id).IsDeleted) return Deleted;
        var refusal = sessions.Refuse(token);
        throw new Refusal(refusal.Status, refusal.Code, refusal.Message) { More = new { logout = true } };
    }
}
