/*
 * Remembers the withdrawal's account by id, because the dropdown knows only positions and those
 * shift when the list changes. A pick in the dropdown writes SelectedId; RenderWithdrawDestination
 * goes the other way, finding the id in the list again and refilling the dropdown. It has to run
 * after each change to the list, since Chosen reads by position.
 */
namespace LudoMivel.Game;

/// <summary>Which account a withdrawal goes to. The choice lasts for as long as its account is listed.</summary>
sealed class WithdrawDestination
{
    readonly LudoMivelAAAWalletSavedAccountsController owner;
    readonly DropDown? picker;

    public WithdrawDestination(LudoMivelAAAWalletSavedAccountsController owner)
    {
        (this.owner, picker) = (owner, PickerOf(owner.Node));
        picker?.Node.GetOrAdd<LudoMivelAAAWalletDropdownRuntimeFix>();
        // A position without an account, such as the row that explains an empty list, leaves the
        // id as it was.
        picker?.Changed.Add(place => SelectedId = Accounts.ElementAtOrDefault(place)?.Id ?? SelectedId);
    }

    public string? SelectedId { get; set; }

    public WalletSavedAccount? Chosen =>
        picker is null ? owner.Saved.FindDefaultAccount() : Accounts.ElementAtOrDefault(picker.Value);

    List<WalletSavedAccount> Accounts => owner.Saved.All;

    public static DropDown? PickerOf(Node panel) =>
        panel.FirstBelow("WalletWithdrawDestinationDropdown", "WalletWithdrawDestinationInput")?.Get<DropDown>();

    public void RenderWithdrawDestination()
    {
        if (picker is null) return;
        // An id that is no longer listed gives way to the default account, and to null when there
        // is none.
        SelectedId = (owner.Saved.FindAccount(SelectedId) ?? owner.Saved.FindDefaultAccount())?.Id;
        picker.Offer(Accounts.Select(Option).DefaultIfEmpty(owner.Saved.WhyNone), Accounts.FindIndex(each => each.Id == SelectedId));
        picker.Node.MaybeChild("Template")?.Active = false;
        AllowChoice();
    }

    public void AllowChoice() => picker?.Interactable = Accounts.Count > 0 && !owner.IsOperationInProgress;

    static string Option(WalletSavedAccount account) =>
        $"{(account.Kind == WalletAccountKind.Mobile ? "Mobile Money" : account.Kind)} — {account.AccountLabel}";
}
