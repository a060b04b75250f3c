/*
 * Opens hosted payout pages in the in-app web view and brings the panel up to date when the player
 * returns. For an account, a session is requested, TakeSession checks its address, and Open notes
 * that a return is due; for a withdrawal, Arm does that. ScheduleHostedPayoutSetupReturnRefresh
 * uses up the note and starts a routine that reloads the accounts. After an account setup
 * ReportNewBankAccount compares bank ids from before and after; after a bank withdrawal
 * CheckHostedBankWithdrawal polls the history for the outcome.
 */
namespace LudoMivel.Game;

/// <summary>Sends the player to the operator's payout pages, and finds out afterwards what was done there.</summary>
sealed class HostedPayoutSetup(LudoMivelAAAWalletSavedAccountsController owner)
{
    /// <summary>
    /// With 5 seconds after each check, the polling lasts about half a minute plus the time of the
    /// requests.
    /// </summary>
    const int Checks = 6;

    sealed record HostedPayoutSetupSessionResponse(bool success, string? message, string? setup_url);

    /// <summary>A withdrawal whose confirmation page is open.</summary>
    sealed record Confirmation(string? Reference, bool IsBank, int UserId);

    Confirmation? confirmation;
    HashSet<string>? bankIdsBeforeSetup;
    /// <summary>
    /// The session request in progress. Its identity tells a current reply from a stale one.
    /// </summary>
    PageWait? asking;
    Routine? refresh;
    bool awaitsReturn, checkHostedBankSave;

    public bool IsAsking => asking is not null;

    IEnumerable<string> BankIds => owner.Saved.All
        .Where(account => account is { Kind: WalletAccountKind.Bank, BackendId: not "" })
        .Select(bank => bank.BackendId);

    /// <param name="checksBank">A bank account that is new afterwards is announced.</param>
    /// <param name="typed">The page comes filled in with it.</param>
    public void OpenHostedPayoutAccountSetup(bool checksBank, TypedPayoutAccount? typed = null)
    {
        LudoMivelInAppWebView.ShowOpeningToast("Opening Withdrawal Accounts...");
        if (LudoMivelBackendClient.ResolveActive() is not { } line || owner.payoutAccountSetupSessionEndpoint.IsBlank())
        {
            owner.Toast("Secure payout account setup is unavailable.");
            return;
        }
        if (IsAsking) return;

        // The ids serve as a "before" picture only if no load is running and they belong to the
        // current user. Otherwise the set stays null and no new account is announced, as an old
        // one might be taken for new.
        var knowsAccounts = owner.Saved is { IsLoading: false, SnapshotUserId: > 0 and var user }
            && user == LudoMivelSession.UserId;
        bankIdsBeforeSetup = checksBank && knowsAccounts ? [.. BankIds] : null;
        var (body, wait) = (typed is null ? "{}" : Json.Write(typed), asking = PageWait.Begin());
        owner.Ask((path, take) => line.PostJson(path, body, take), owner.payoutAccountSetupSessionEndpoint, result =>
        {
            // After GiveUp, or when a later request has replaced this one, the reply is no longer
            // wanted and must not open a page.
            if (asking != wait) return;
            asking = null;
            // A wait that is over frees the way for another request, but its late reply opens
            // nothing.
            if (!wait.IsOver) TakeSession(result);
        });
    }

    public void GiveUp() => asking = null;

    public void OpenCardSetup()
    {
        var url = owner.Config.CardPayoutSetupUrl;
        if (url == "") owner.Toast("Card payout setup is not configured by the backend.");
        else if (PageAddress.Secure(url) is null) owner.Toast("Card payout setup URL is invalid.");
        else
        {
            owner.CloseSheetInstant();
            owner.Toast(Open(url) ? "Opening secure card payout setup..." : "Could not open secure card payout setup.");
        }
    }

    /// <summary>
    /// The user is recorded so that the later check stops if somebody else has signed in.
    /// </summary>
    public void Arm(string? reference, bool isBank) =>
        (confirmation, awaitsReturn) = (new(reference, isBank, LudoMivelSession.UserId), true);

    /// <summary>
    /// Does nothing unless a withdrawal is armed, so that a return due from an account setup is not
    /// forgotten.
    /// </summary>
    public void Disarm()
    {
        if (confirmation is not null) (confirmation, awaitsReturn) = (null, false);
    }

    /// <summary>Focus and resume may both tell of one return.</summary>
    public void ScheduleHostedPayoutSetupReturnRefresh()
    {
        // While the panel is inactive the note is kept, and a later signal can still use it.
        if (!awaitsReturn || !owner.IsActiveAndEnabled) return;
        awaitsReturn = false;
        owner.CloseSheetInstant();
        // A first account may have been saved there.
        owner.Saved.IsLoaded = false;
        owner.RenderAccounts();
        if (confirmation is not null) owner.Screen?.RefreshAfterHostedWithdrawalConfirmation();
        refresh?.Stop();
        // The routine holds the confirmation as its own argument, so the field can be cleared
        // right after for the next withdrawal.
        refresh = owner.Run(RefreshAfterHostedPayoutSetup(confirmation));
        confirmation = null;
    }

    /// <summary>After every load of the accounts.</summary>
    public void ReportNewBankAccount(bool canCompare)
    {
        if (!checkHostedBankSave) return;
        // False from IsSupersetOf means that at least one id is new: {a} before and {a, b} now is
        // announced, while {a, b} before and {a} now is not. Without a "before" set the comparison
        // gives null, and nothing is said.
        if (canCompare && bankIdsBeforeSetup?.IsSupersetOf(BankIds) == false)
            owner.Toast("Withdrawal account added successfully.");
        (checkHostedBankSave, bankIdsBeforeSetup) = (false, null);
    }

    /// <summary>
    /// Accepts a secure address on the payment or web site, or on a subdomain of the web site. The
    /// leading dot keeps out a host whose name merely ends in the same letters.
    /// </summary>
    static bool IsOperators(string url) => PageAddress.Secure(url) is { } address
        && (address.IsOn(Sites.Current.payment, Sites.Current.web)
            || address.Host.EndsWith("." + Sites.Current.web, StringComparison.OrdinalIgnoreCase));

    void TakeSession(LudoMivelBackendResult result)
    {
        // Tells the failures apart in order: a failed or empty reply, then a refusal or a missing
        // address, for which the backend's own message is preferred, then an address that is not
        // the operator's. Only what passes all three is opened.
        var session = Json.Read<HostedPayoutSetupSessionResponse>(result.Body);
        if (!result.Success || result.Body.IsBlank())
        {
            Log.Warning($"[WalletAccounts] Hosted payout setup session failed: {result.Error}");
            owner.Toast("Could not open secure payout account setup.");
        }
        else if (session is not { success: true } || session.setup_url.Or("") is not (not "" and var url))
            owner.Toast((session?.message).Or("Could not start secure payout account setup."));
        else if (!IsOperators(url))
        {
            Log.Error("[WalletAccounts] Refusing an invalid payout setup URL.");
            owner.Toast("Secure payout setup URL is invalid.");
        }
        else if (!Open(url)) owner.Toast("Could not open secure withdrawal account setup.");
    }

    /// <summary>
    /// Assigns as well as returns: a page that did not open leaves no return to wait for.
    /// </summary>
    bool Open(string url) => awaitsReturn = LudoMivelInAppWebView.TryOpen(url);

    IEnumerator RefreshAfterHostedPayoutSetup(Confirmation? confirmed)
    {
        // Lets a load that is already running end first, so that the reload below starts after the
        // return and can see what was done on the page.
        yield return Wait.RealSeconds(0.45f);
        while (owner.Saved.IsLoading) yield return Wait.RealSeconds(0.35f);

        // Set just before the reload, because ReportNewBankAccount uses the flag up after the next
        // load. Set before the wait above, it would be spent on a load that began too early.
        if (confirmed is null) checkHostedBankSave = bankIdsBeforeSetup is not null;
        else if (confirmed.IsBank && confirmed.Reference.IsBlank())
            owner.Toast("Check History for the withdrawal status.");
        else if (confirmed.IsBank) owner.Run(CheckHostedBankWithdrawal(confirmed.Reference!, confirmed.UserId));
        owner.Reload();
    }

    IEnumerator CheckHostedBankWithdrawal(string reference, int userId)
    {
        var hasSaidProcessing = false;
        for (var check = 0; check < Checks && IsStillWanted() && PayoutWords.SignedInLine is { } line; check++)
        {
            // Null means that the answer is still due. A failed request gives an empty text, which
            // ends the wait, matches no outcome and leaves the next check to try again.
            string? status = null;
            line.Get("wallet/get-transaction-history.php", result => status = !result.Success ? ""
                : LudoMivelAAAHistoryCenterPanelBackendBinder.ReadWithdrawalPayoutStatus(result.Body, reference));
            yield return Wait.Until(() => status is not null);
            // Asked again because the player may have signed out or left the panel during the
            // request.
            if (!IsStillWanted()) yield break;

            if (Outcome(status) is { } outcome)
            {
                owner.Toast(outcome);
                // A final status may have changed the balance and what can be withdrawn, so both
                // are refreshed before the polling ends.
                owner.Screen?.WalletBackend?.MoneyMoved();
                owner.Methods?.RefreshProviders(forceRefresh: true);
                yield break;
            }
            if (status is "pending" or "processing" && !hasSaidProcessing)
            {
                hasSaidProcessing = true;
                owner.Toast("Withdrawal is processing. Check History for the final status.");
            }
            yield return Wait.RealSeconds(5);
        }

        bool IsStillWanted() => userId > 0 && owner.IsActiveAndEnabled && LudoMivelSession.UserId == userId;
    }

    /// <summary>
    /// Null stands for every status that is not final, "pending" and unknown ones included, and
    /// keeps the polling going.
    /// </summary>
    static string? Outcome(string? status) => status switch
    {
        "success" or "successful" or "paid" or "completed" => "Withdrawal successful.",
        "failed" or "rejected" or "reversed" or "refunded" or "cancelled" or "canceled" =>
            "Withdrawal was not completed. Check History for details.",
        _ => null,
    };
}
