using static LudoMivel.Game.PayoutWords;

namespace LudoMivel.Game;

/// <summary>The inputs of the account sheet. A stablecoin wallet is typed into the mobile-money ones.</summary>
sealed class AccountFields(LudoMivelAAAWalletSavedAccountsController owner)
{
    const string BankPickerName = "WalletDrawerBankDropdown";

    /// <summary>Nothing but the kind, so that the page need not ask for it again.</summary>
    public static readonly TypedPayoutAccount NewBank = new(BankTransfer, "", "", "");

    public DropDown? BankPicker => owner.Node.Maybe<DropDown>(BankPickerName);

    public string BankName => Typed("BankName");
    public string AccountName => Typed("AccountName");
    public string AccountNumber => Typed("AccountNumber");
    public string MobileName => Typed("MobileName");
    public string MobileNumber => Typed("MobileNumber");
    public string Network => NormalizeWithdrawNetwork(Operators.ChosenText());

    /// <summary>None while a saved account is shown.</summary>
    public TypedPayoutAccount? TypedAccount => owner.Sheet.Mode switch
    {
        AccountSheetMode.Bank => new(BankTransfer,
            owner.Banks.UsesPaystackBankDirectory ? BankPicker.ChosenText() : BankName, AccountName, AccountNumber),
        AccountSheetMode.Mobile => new(MobileMoney, Network, MobileName, MobileNumber),
        AccountSheetMode.Stablecoin when GetSelectedStablecoinPair() is { } pair =>
            new(StablecoinPayout, pair.chain ?? "", pair.asset ?? "", MobileNumber),
        _ => null,
    };

    public StablecoinPair? GetSelectedStablecoinPair() => owner.Stablecoins.Pairs is [_, ..] pairs
        ? pairs[Math.Clamp(Operators?.Value ?? 0, 0, pairs.Count - 1)]
        : null;

    /// <summary>The Gambia has its two large networks even when the backend lists none.</summary>
    string[] AllowedNetworks =>
        owner.Methods?.AllowedWithdrawNetworks is { Count: > 0 } listed ? [.. listed]
        : LudoMivelAAADepositPanelBackendBinder.IsGambiaCountry ? ["wave", "afrimoney"]
        : [];

    DropDown? Operators => owner.Node.Maybe<DropDown>("WalletDrawerMobileOperatorDropdown");

    public bool IsAllowedWithdrawNetwork(string network) => AllowedNetworks.Contains(network);

    public void Wire()
    {
        EnsureBankDropdownUi();
        BankPicker?.Node.GetOrAdd<LudoMivelAAAWalletDropdownRuntimeFix>();
        Operators?.Changed.Add(_ => OnStablecoinPairChanged());
    }

    public void FollowConfig()
    {
        // The same drop-down may be showing coins.
        if (owner.Sheet.Mode != AccountSheetMode.Stablecoin) OfferNetworks(Network);
        var hasDirectory = owner.Banks.UsesPaystackBankDirectory;
        BankPicker?.Node.Active = hasDirectory;
        Input("BankName")?.Node.Active = !hasDirectory;
        (owner.Node.MaybeBelow("WalletDrawerAccountNameInputField") ?? Input("AccountName")?.Node.Parent)?.Active =
            !hasDirectory;
    }

    public void Prepare(AccountSheetMode form)
    {
        var isWallet = form == AccountSheetMode.Stablecoin;
        foreach (var name in (string[])["BankName", "AccountName", "AccountNumber", "MobileName", "MobileNumber"])
            Input(name)?.Text = "";
        Input("MobileName")?.Interactable = !isWallet;
        (Input("MobileNumber")?.Placeholder as TextGraphic)?.Text = isWallet ? "Wallet address" : "Mobile number";
        FollowConfig();
        if (form == AccountSheetMode.Bank) owner.Banks.LoadPaystackBanksIfNeeded();
        else if (isWallet) PopulateStablecoinPairOptions(owner.Stablecoins);
        else OfferNetworks(chosen: "");
    }

    InputField? Input(string name) => owner.Node.Maybe<InputField>($"WalletDrawer{name}Input");

    string Typed(string name) => Input(name)?.Text.Trim() ?? "";

    void OfferNetworks(string chosen) =>
        Operators.Offer(AllowedNetworks.Select(PrettyWithdrawNetwork), Array.IndexOf(AllowedNetworks, chosen));

    void PopulateStablecoinPairOptions(StablecoinPayouts coins)
    {
        var used = coins.TransientAccount;
        Operators.Offer(coins.Pairs.Select(StablecoinPayouts.PairLabel),
            coins.Pairs.FindIndex(pair => pair.asset == used?.Asset && pair.chain == used?.Network));
        Input("MobileNumber")?.Text = used?.Number ?? "";
        OnStablecoinPairChanged();
        if (!coins.IsEnabled) owner.Toast("Stablecoin withdrawal is installed but currently OFF for safe testing.");
    }

    void OnStablecoinPairChanged()
    {
        if (owner.Sheet.Mode == AccountSheetMode.Stablecoin)
            Input("MobileName")?.Text =
                App.Wording.Shown($"{GetSelectedStablecoinPair()?.asset ?? "Stablecoin"} wallet");
    }

    /// <summary>A sheet without a list of banks gets a copy of its list of networks.</summary>
    void EnsureBankDropdownUi()
    {
        if (BankPicker is not null || Input("BankName")?.Node is not { Parent: { } row } typed || Operators is null)
            return;
        Operators.Node.Clone(row).Name = BankPickerName;
        BankPicker.Offer(["Select bank"]);
        typed.Active = false;
    }
}
