/*
 * Checks the typed bank or mobile-money fields, posts them to the save endpoint, and asks the
 * backend to remove an account. SaveBankAccount and SaveMobileAccount each find the first fault in
 * their fields and pass it on to Save, which shows it or sends the request; Take then reads the
 * reply. A successful save and a successful removal both end in Finish, which closes the sheet and
 * reloads the list. IsSaving and IsRemoving are separate, so each holds back a second request of
 * its own kind and not of the other.
 */
using static LudoMivel.Game.PayoutWords;

namespace LudoMivel.Game;

/// <summary>Saves and removes accounts from a sheet that has no native view to send the player to a page.</summary>
sealed class AccountSaving(LudoMivelAAAWalletSavedAccountsController owner)
{
    const string Saved = "Payout account saved.", NoName = "Enter account name.", NoNumber = "Enter account number.";

    sealed record ClearSavedPayoutRequest(string provider, string payout_method, string account_id);

    public bool IsSaving { get; private set; }

    public bool IsRemoving { get; private set; }

    AccountFields Fields => owner.Fields;

    /// <summary>
    /// Status 0, a status of 500 or more, or that exception text in the body is a reason to send
    /// the same fields again as a form. A 422 with an ordinary message gives false, and so does a
    /// result with Success set, even if its body reports a refusal.
    /// </summary>
    public static bool ShouldRetrySavePayoutAsForm(LudoMivelBackendResult result) =>
        !result.Success && (result.StatusCode is 0 or >= 500 || result.Body.HoldsAny("Object reference not set"));

    public void SaveBankAccount()
    {
        // With a bank directory the name and code come from the picker, and no selection leaves
        // both empty. Without one the name is typed and the code is sent empty.
        var (isListed, listed) = (owner.Banks.UsesPaystackBankDirectory, owner.Banks.GetSelectedPaystackBank());
        var (bank, code) = isListed ? (listed?.name ?? "", listed?.code ?? "") : (Fields.BankName, "");
        var (name, number) = (Fields.AccountName, ExtractDigits(Fields.AccountNumber));
        // The first arm that matches wins, so the player hears of one fault at a time, and null
        // means there is none. A listed bank needs exactly 10 digits but no account name; a typed
        // bank needs at least 4 digits and a name, so "123" stops at the number.
        var fault = !owner.IsConfigReady || !owner.Config.BankTransferEnabled ? AddAccountFlow.BankClosed
            : bank == "" ? isListed ? "Select a bank." : "Enter bank name."
            : number == "" ? NoNumber
            : isListed ? number.Length == 10 ? null : "Bank account number must be 10 digits."
            : number.Length < 4 ? "Enter a valid account number."
            : name == "" ? NoName
            : null;
        Save(fault, BankTransfer, owner.Config.BankTransferProvider, "Bank Transfer is not configured by the backend.",
            (bank, ["bank_name", "bank"]), (code, ["bank_code"]), (number, ["account_number"]),
            (name, ["account_name", "name"]));
    }

    public void SaveMobileAccount()
    {
        var (name, typed, network) = (Fields.MobileName, Fields.MobileNumber, Fields.Network);
        var (number, wrongNumber) = LudoMivelAAADepositPanelBackendBinder.IsGambiaCountry
            ? (LudoMivelGmPhoneUtil.NormalizeGmMobileMoneyNumber(typed, out _),
                "Enter a valid 7-digit mobile money number.")
            : (ExtractDigits(typed), "Enter a valid mobile-money number.");
        // The typed text is tested for emptiness, but its length is judged on the converted
        // number. Outside Gambia "abc" is therefore not a missing number: it leaves no digits and
        // gets the wrong-number message.
        var fault = !owner.IsConfigReady || !owner.Config.MobileMoneyEnabled ? AddAccountFlow.MobileClosed
            : name == "" ? NoName
            : typed == "" ? NoNumber
            : !Fields.IsAllowedWithdrawNetwork(network) ? "Select an enabled mobile-money provider."
            : number.Length < 7 ? wrongNumber
            : null;
        Save(fault, MobileMoney, owner.Config.MobileMoneyProvider, "Mobile Money is not configured by the backend.",
            (network, ["network", "mobile_operator", "mobile_network", "operator_name"]),
            (number, ["phone", "mobile_number", "account_number"]), (name, ["account_name", "name"]));
    }

    /// <summary>It names the account: provider and method may be those of several.</summary>
    public void ClearSavedPayoutAccount(WalletSavedAccount account)
    {
        if (IsRemoving) return;
        if (SignedInLine is not { } line || owner.clearPayoutEndpoint.IsBlank())
        {
            owner.Toast("Sign in to remove payout account.");
            return;
        }
        // The account's own provider is preferred. The fallback is the one configured for its
        // kind, where every kind but Mobile takes the bank provider.
        var provider = account.Provider.Or(account.Kind == WalletAccountKind.Mobile
            ? owner.Config.MobileMoneyProvider
            : owner.Config.BankTransferProvider);
        var body = Json.Write(new ClearSavedPayoutRequest(provider, account.PayoutMethod, account.BackendId));
        IsRemoving = true;
        owner.Ask((path, take) => line.PostJson(path, body, take), owner.clearPayoutEndpoint, result =>
        {
            // Cleared before the reply is judged, so a refused removal can be tried again.
            IsRemoving = false;
            if (Accepted(result) is null) owner.Toast(result.Trouble("Could not remove payout account."));
            else Finish("Payout account removed.");
        });
    }

    /// <summary>
    /// Success may be reported at the top level or inside data, and either is enough. Null stands
    /// for a refusal or an unreadable body; the HTTP status is not looked at here.
    /// </summary>
    static SavedPayoutResponse? Accepted(LudoMivelBackendResult result) =>
        Json.Read<SavedPayoutResponse>(result.Body) is { } reply and ({ success: true } or { data.success: true })
            ? reply
            : null;

    /// <param name="entered">Each value with the names under which it travels.</param>
    void Save(string? fault, string method, string provider, string noProvider,
        params (string Value, string[] Names)[] entered)
    {
        if (IsSaving) return;
        // A blank endpoint and a missing sign-in both give null, and so the same message. A fault
        // in the fields is kept by the assignment below and is told first; the provider is looked
        // at last.
        var line = owner.savePayoutEndpoint.IsBlank() ? null : SignedInLine;
        fault ??= line is null ? "Sign in to save a payout account." : provider == "" ? noProvider : null;
        if (fault is not null)
        {
            owner.Toast(fault);
            return;
        }

        (string Value, string[] Names)[] all =
        [
            (LudoMivelAAADepositPanelBackendBinder.SessionCountry, ["country_code"]),
            (method, ["payout_method", "method", "type"]), (provider, ["provider"]), .. entered,
        ];
        // Spreads each value over all its names, so the method alone becomes three pairs:
        // payout_method, method and type. The names must stay distinct across the whole list,
        // because ToDictionary in the callback throws on a repeated key, before Take could free
        // the save button.
        var fields = all.SelectMany(each => each.Names, (each, name) => KeyValuePair.Create(name, each.Value))
            .ToArray();
        SetSaving(true);
        owner.Ask(Send, owner.savePayoutEndpoint, result => Take(result, Json.Write(fields.ToDictionary()), method));

        // Tries JSON first and a form at most once, since the form's result goes straight to take.
        // The line cannot be null here: a null one became a fault above, and Save returned.
        void Send(string path, Action<LudoMivelBackendResult> take) => line!.PostJsonFields(path, fields, first =>
        {
            if (Accepted(first) is null && ShouldRetrySavePayoutAsForm(first)) line.PostForm(path, fields, take);
            else take(first);
        });
    }

    void Take(LudoMivelBackendResult result, string sent, string method)
    {
        SetSaving(false);
        if (Accepted(result) is { } reply) CompleteSuccessfulSave(result, reply, sent, method);
        else FailSavePayout(result);
    }

    void FailSavePayout(LudoMivelBackendResult result)
    {
        // Not the body: it may hold the account.
        Log.Warning($"[WalletAccounts] Save payout failed: status={result.StatusCode}");
        owner.Toast(result.Trouble("Could not save payout account."));
    }

    void CompleteSuccessfulSave(LudoMivelBackendResult result, SavedPayoutResponse reply, string sent, string method)
    {
        // The body that was sent is read back as an account, to stand in when the reply carries
        // none.
        var (saved, entered) = (reply.account ?? reply.data?.account, Json.Read<SavedPayoutDetail>(sent)!);
        // Only a bank transfer can count as verified. The name is looked for in the returned
        // account first and then anywhere in the raw body; if none turns up, the typed name stays
        // and the plain message is shown.
        var verified = method != BankTransfer ? ""
            : Words.FirstNonEmpty(saved?.account_name, saved?.name, JsonScan.Text(result.Body, "account_name"));
        entered.account_name = verified.Or(entered.account_name ?? "");
        owner.Saved.AddSavedPayoutDetail(saved ?? entered);
        owner.RenderAccounts();
        Finish(verified == "" ? Saved : $"Account verified: {verified}");
    }

    void SetSaving(bool isSaving)
    {
        // The flag stops a second save in code and the button shows it, so both have to change
        // together.
        IsSaving = isSaving;
        owner.Sheet.SetSaveButtonInteractable(!isSaving);
    }

    /// <summary>A load that began before the change would undo it.</summary>
    void Finish(string message)
    {
        owner.Toast(message);
        owner.CloseSheetInstant();
        owner.Saved.DropLoad();
        owner.Saved.LoadSavedAccountsFromBackend();
    }
}
