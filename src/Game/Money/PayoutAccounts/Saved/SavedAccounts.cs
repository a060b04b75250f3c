/*
 * Holds the player's payout accounts and loads them from the backend. LoadSavedAccountsFromBackend
 * empties the list when nobody is signed in, asks for a missing configuration, or sends the
 * request. Take replaces the list only when a successful reply carries payout data, and then has
 * the owner draw it. The generation number ties a reply to its request, so DropLoad can void one
 * that is still out.
 */
namespace LudoMivel.Game;

/// <summary>The player's accounts in the order in which they are shown. A load that fails keeps them.</summary>
sealed class SavedAccounts(LudoMivelAAAWalletSavedAccountsController owner)
{
    public const string Unreachable = "Your payout accounts could not be loaded.";
    public const string Loading = "Loading your payout accounts...";

    int generation;

    public List<WalletSavedAccount> All { get; } = [];

    public bool IsLoading { get; private set; }

    public bool IsLoaded { get; set; }

    public bool HasFailed { get; private set; }

    /// <summary>An empty list that says nothing yet.</summary>
    public bool IsUnknown => All.Count == 0 && !IsLoaded && (IsLoading || !HasFailed) && PayoutWords.IsSignedIn;

    /// <summary>Why there is none to choose.</summary>
    public string WhyNone => IsUnknown ? Loading : HasFailed ? Unreachable : "No saved payout account";

    /// <summary>Whose list the last load brought; 0 when it brought none.</summary>
    public int SnapshotUserId { get; private set; }

    public WalletSavedAccount? FindAccount(string? id) => All.Find(account => account.Id == id);

    /// <summary>
    /// The marked default, otherwise the first account; null only for an empty list.
    /// </summary>
    public WalletSavedAccount? FindDefaultAccount() => All.Find(account => account.IsDefault) ?? All.FirstOrDefault();

    public void AddSavedPayoutDetail(SavedPayoutDetail detail)
    {
        // A detail that gives no account, or the same account as one already listed, is skipped,
        // so the earlier entry wins.
        if (detail.ToAccount(All.Count, owner.Config) is { } account && !All.Exists(account.IsSameAs)) All.Add(account);
    }

    public void MakeDefault(WalletSavedAccount chosen)
    {
        // Clears the mark on the others in the same pass, so the old default does not remain
        // beside the new one. Drawing is left to the caller.
        foreach (var account in All) account.IsDefault = account.Id == chosen.Id;
    }

    /// <summary>It waits for the configuration, whose arrival leads here again.</summary>
    public void LoadSavedAccountsFromBackend()
    {
        if (IsLoading) return;
        if (!PayoutWords.IsSignedIn)
        {
            // Being signed out counts as loaded and not as failed: the empty list is then a known
            // answer.
            All.Clear();
            (IsLoaded, HasFailed) = (true, false);
            owner.RenderAccounts();
        }
        else if (PayoutWords.SignedInLine is not { } line || owner.savedPayoutEndpoint.IsBlank()) return;
        else if (owner.Methods is { IsMethodConfigReady: false } methods) methods.RefreshProviders();
        else
        {
            // The user is noted when the request is sent, because the session may belong to
            // someone else by the time of the reply.
            var (started, userId) = (++generation, LudoMivelSession.UserId);
            IsLoading = true;
            line.Get(owner.savedPayoutEndpoint, result =>
            {
                if (owner != null && started == generation) Take(result, userId);
            });
        }
    }

    /// <summary>A reply that is still on its way changes nothing.</summary>
    public void DropLoad()
    {
        IsLoading = false;
        generation++;
    }

    void Take(LudoMivelBackendResult result, int userId)
    {
        var reply = result.Success ? Json.Read<SavedPayoutResponse>(result.Body) : null;
        (IsLoading, HasFailed) = (false, reply is not { success: true });
        IsLoaded = !HasFailed;
        if (HasFailed) Log.Warning($"[WalletAccounts] Saved payout details load failed: {result.Error}");

        // A successful reply without payout data leaves the list alone but still counts as loaded.
        var isFresh = !HasFailed && reply!.HasSavedPayoutPayload();
        if (isFresh)
        {
            All.Clear();
            // Must follow Clear, which would remove it, and precede the details, so that a
            // matching detail is skipped as a duplicate.
            owner.Stablecoins.RestoreTransientStablecoinAccount();
            foreach (var detail in reply!.All()) AddSavedPayoutDetail(detail);
        }
        owner.RenderAccounts();
        // Runs before SnapshotUserId is overwritten, as it compares the previous list's owner with
        // this one. After a first load the snapshot is still 0, so for user 42 the answer is false
        // and old accounts are not taken for new ones.
        owner.Hosted.ReportNewBankAccount(isFresh && SnapshotUserId == userId && userId == LudoMivelSession.UserId);
        SnapshotUserId = isFresh ? userId : 0;
    }
}
