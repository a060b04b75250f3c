namespace LudoMivel.Game;

/// <summary>The look of the withdraw page. Its list of methods is a view of the saved accounts.</summary>
public sealed class WithdrawReferenceView : MoneyView
{
    [MayBeEmpty] public DropDown? methods, destination;
    [MayBeEmpty] public InputField? amount;
    [MayBeEmpty] public Label? caption;
    public AmountChips chips = new();

    /// <summary>The method of each account, as the options were built from them.</summary>
    string[]? snapshot;

    List<string> accountKeys = [], keys = [];
    bool wasUnknown;
    LudoMivelAAAWalletSavedAccountsController? accounts;

    protected override void OnEnable()
    {
        accounts = Node.GetAbove<LudoMivelAAAWalletSavedAccountsController>(inactive: true);
        methods?.Changed.AddOnce(ChangeMethod);
        foreach (var list in (DropDown?[])[methods, destination])
            list?.Get<LudoMivelAAAWalletDropdownRuntimeFix>()?.Instead = AddFirstAccount;
        Refresh();
    }

    protected override void OnDisable() => methods?.Changed.Remove(ChangeMethod);

    protected override void Refresh()
    {
        ShowOnly(caption);
        chips.Paint(amount?.Text);
        if (!Prototype.enabled) LabelInk.Ask(caption, AppVisualPalette.Ink);
        if (methods is null || destination is null || accounts is null) return;

        var count = Math.Min(accounts.SavedWithdrawalAccountCount, destination.Options.Count);
        if (HasChanged(count) || accounts.Saved.IsUnknown != wasUnknown)
        {
            wasUnknown = accounts.Saved.IsUnknown;
            snapshot = [.. Enumerable.Range(0, count).Select(accounts.GetSavedWithdrawalMethodAt)];
            accountKeys = [.. snapshot.Select(Key)];
            keys = [.. accountKeys.Where(key => key != "").Distinct()];
            methods.ClearOptions();
            methods.AddOptions(keys.Select(Label).DefaultIfEmpty(
                wasUnknown ? SavedAccounts.Loading : "Add a payout account"));
        }
        methods.Interactable = keys.Count > 0 && destination.Interactable;
        if (destination.Value < count && keys.IndexOf(accountKeys[destination.Value]) is >= 0 and var place)
            methods.SetSilently(place);
    }

    static string Key(string method) =>
        method.Word() switch { "mobile" => "mobile_money", "bank" => "bank_transfer", var key => key };

    static string Label(string key) => key switch
    {
        "stablecoin" => "Stablecoin",
        "bank_transfer" => "Bank Transfer",
        "card" => "Card",
        _ => "Mobile Money",
    };

    bool HasChanged(int count)
    {
        if (snapshot?.Length != count) return true;
        for (var i = 0; i < count; i++)
            if (snapshot[i] != accounts!.GetSavedWithdrawalMethodAt(i)) return true;
        return false;
    }

    /// <summary>The empty list says "Add a payout account", and the button for it may lie below the fold.</summary>
    void AddFirstAccount()
    {
        if (keys.Count == 0 && !wasUnknown) Node.Maybe<Button>("WalletAddAccountButton")?.OnSubmit();
    }

    void ChangeMethod(int index)
    {
        if (index < keys.Count) destination?.Value = accountKeys.IndexOf(keys[index]);
    }
}
