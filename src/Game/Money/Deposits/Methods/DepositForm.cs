namespace LudoMivel.Game;

/// <summary>The objects of a deposit form that follow the configuration. A form may lack any of them.</summary>
sealed class DepositForm(Node panel)
{
    const string NoProviders = "Providers unavailable";
    static readonly string[] NoticeBeginnings = ["Loading", "Sign in", "Could not", "No providers"];

    static readonly (string Method, string Button, string Fields)[] Parts =
    [
        (DepositMethods.Mobile, "WalletDepositMethodMobileButton", "WalletDepositMobileFields"),
        (DepositMethods.Bank, "WalletDepositMethodBankButton", "WalletDepositBankFields"),
        (DepositMethods.Card, "WalletDepositMethodCardButton", "WalletDepositCardFields"),
    ];

    /// <summary>The wallet's own first: it is the one that is asked.</summary>
    readonly DropDown[] dropdowns =
    [
        .. ((string[])["WalletDepositOperatorDropdown", "DepositMobileProviderDropdown"])
            .Select(panel.Maybe<DropDown>).OfType<DropDown>(),
    ];

    public string SelectedProvider =>
        Array.Find(dropdowns, dropdown => dropdown.Options.Count > 0).ChosenText() is var label
        && !IsProviderPlaceholder(label) ? label : "";

    public void Show(DepositSwitches open)
    {
        foreach (var (method, button, fields) in Parts)
        {
            panel.MaybeBelow(button)?.Active = open[method];
            if (!open[method]) panel.MaybeBelow(fields)?.Active = false;
        }
    }

    public void ApplyProviders(string[] providers) => Fill(providers, canChoose: true);

    public void ApplyProviderUnavailable(string notice) => Fill([notice.Or(NoProviders)], canChoose: false);

    static bool IsProviderPlaceholder(string label) => label.IsBlank() || label.SameAs(NoProviders)
        || label.StartsWithAny(NoticeBeginnings, StringComparison.OrdinalIgnoreCase);

    void Fill(string[] options, bool canChoose)
    {
        foreach (var dropdown in dropdowns)
        {
            dropdown.ClearOptions();
            dropdown.AddOptions(options);
            dropdown.Interactable = canChoose;
        }
    }
}
