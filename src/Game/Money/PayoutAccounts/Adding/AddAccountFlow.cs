/*
 * Takes a wish to add or manage an account to the right place. Without a native view
 * OpenAddAccount goes to the hosted page; with one it offers the methods at once if configuration
 * and stablecoins are there, or else shows a loading sheet and sets IsPending.
 * TryContinuePendingAddAccount resumes such a wait and does nothing until both are ready. The
 * methods on offer are kept in choices, in the order of the chooser's buttons, and
 * OpenConfiguredAddMethod opens one by its place.
 */
using static LudoMivel.Game.AccountSheetMode;

namespace LudoMivel.Game;

/// <summary>Decides where "add" and "manage" lead: to the chooser, to a form, or to the operator's page.</summary>
sealed class AddAccountFlow(LudoMivelAAAWalletSavedAccountsController owner)
{
    public const string BankClosed = "Bank payout is disabled in Wallet Management.";
    public const string MobileClosed = "Mobile-money payout is disabled in Wallet Management.";

    /// <summary>
    /// The index is the button's place in the chooser. It is empty during a wait, so a press then
    /// opens nothing.
    /// </summary>
    AddMethod[] choices = [];
    bool hasForcedReload;

    /// <summary>An open waits for the configuration or for the stablecoins.</summary>
    public bool IsPending { get; set; }

    AccountSheet Sheet => owner.Sheet;

    static string Country => LudoMivelAAADepositPanelBackendBinder.SessionCountry;

    public void OpenAddAccount()
    {
        if (owner.IsOperationInProgress) owner.Toast("Please wait for the current wallet action to finish.");
        else if (!PayoutWords.IsSignedIn) owner.Toast("Sign in to add a withdrawal account.");
        else if (owner.NativeAccountView is null) owner.Hosted.OpenHostedPayoutAccountSetup(checksBank: false);
        else
        {
            // Each press on "add" may force one more reload if no method turns out to be open.
            hasForcedReload = false;
            if (owner.IsConfigReady && owner.Stablecoins.IsLoaded) OpenAddAccountFromBackendConfig();
            else WaitForMethods();
        }
    }

    /// <summary>Before the configuration is there, the general flow opens once it is.</summary>
    public void OpenDirectly(AccountSheetMode form)
    {
        if (owner.IsConfigReady)
        {
            OpenSheet(form);
            return;
        }
        IsPending = true;
        owner.Toast("Checking enabled payout methods...");
        owner.Methods?.RefreshProviders();
    }

    public void OpenManage(string? id)
    {
        if (owner.Saved.FindAccount(id) is not { } account) return;
        // Without a native view, stablecoin accounts and mobile accounts in Gambia are managed on
        // the hosted page. The chosen id is stored first, as the sheet that would have kept it is
        // not opened.
        if (owner.NativeAccountView is null && (account.Kind == WalletAccountKind.Stablecoin
            || (account.Kind == WalletAccountKind.Mobile && Country == "GM")))
        {
            owner.Destination.SelectedId = id;
            owner.Hosted.OpenHostedPayoutAccountSetup(checksBank: false);
        }
        else Sheet.ShowAccount(account);
    }

    public void TryContinuePendingAddAccount()
    {
        // A missing Methods object counts as ready, since there is nothing to wait for.
        if (IsPending && owner.Methods is null or { IsMethodConfigReady: true } && owner.Stablecoins.IsLoaded)
            OpenAddAccountFromBackendConfig();
    }

    public void OpenConfiguredAddMethod(int place)
    {
        // A place beyond the offered methods gives null and is ignored, such as place 2 when there
        // are two.
        if (choices.ElementAtOrDefault(place) is not { } method) return;
        if (method.Form is { } form) OpenSheet(form);
        else owner.Hosted.OpenCardSetup();
    }

    void WaitForMethods()
    {
        (IsPending, choices) = (true, []);
        Sheet.OpenAddAccountLoadingSheet();
        owner.Methods?.RefreshProviders(forceRefresh: true);
    }

    /// <summary>The chooser has three places; a card is the one to go without.</summary>
    void OpenAddAccountFromBackendConfig()
    {
        // The order of this list is the order of the buttons. The card stands last so that Take(3)
        // drops it, and not another method, when all four are open.
        var config = owner.Config;
        (AddMethod Method, bool IsOpen)[] all =
        [
            (AddMethod.Stablecoin, owner.Stablecoins.Pairs.Count > 0), (AddMethod.Mobile, config.MobileMoneyEnabled),
            (AddMethod.Bank, config.BankTransferEnabled),
            (AddMethod.Card, config is { CardPayoutEnabled: true, CardPayoutSetupUrl: not "" }),
        ];
        var open = all.Where(each => each.IsOpen).Select(each => each.Method).ToArray();
        if (open.Length > 3)
            Log.Warning("[WalletAccounts] The payout chooser has three slots; Card Payout is omitted.");
        (IsPending, choices) = (false, [.. open.Take(3)]);

        if (choices.Length > 1) Sheet.OpenAddMethodChooser(choices);
        else if (choices.Length == 1)
        {
            // A single method needs no chooser, so its form or page opens directly.
            owner.CloseSheetInstant();
            OpenConfiguredAddMethod(0);
        }
        else if (owner.Methods is not null && !hasForcedReload)
        {
            // Set before the wait, so that a second empty answer ends in the message below and not
            // in another reload.
            hasForcedReload = true;
            WaitForMethods();
        }
        else FailOpenAddAccount($"no payout methods enabled ({config})", AddButtons.WhyNoneToAdd(config));
    }

    void FailOpenAddAccount(string reason, string message)
    {
        owner.CloseSheetInstant();
        Log.Warning($"[WalletAccounts] Add account open failed: {reason}");
        owner.Toast(message);
    }

    void OpenSheet(AccountSheetMode form)
    {
        // The chooser offers open methods only, but OpenDirectly comes here without that filter,
        // so closed ones are turned away here too. A bank account in Nigeria is added on the
        // hosted page, which is asked to look for a new account afterwards.
        if (form == Bank && !owner.Config.BankTransferEnabled) owner.Toast(BankClosed);
        else if (form == Mobile && !owner.Config.MobileMoneyEnabled) owner.Toast(MobileClosed);
        else if (form == Bank && Country == "NG") owner.Hosted.OpenHostedPayoutAccountSetup(checksBank: true, AccountFields.NewBank);
        else Sheet.ShowForm(form);
    }
}
