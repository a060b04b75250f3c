/*
 * Joins the parts that load, show, add, save and choose payout accounts, and answers other wallet
 * code about the chosen one. Each part is made on first use with this controller as its owner, and
 * the parts reach one another through it. OnEnable draws what is known and then starts the loads;
 * a changed configuration leads to another load, whose reply comes back through RenderAccounts.
 * IsOperationInProgress is the shared lock that keeps the sheet open and a second secure setup
 * from starting.
 */
namespace LudoMivel.Game;

/// <summary>The player's payout accounts: the front of their list, their sheet and the pages behind it.</summary>
[Single]
public sealed class LudoMivelAAAWalletSavedAccountsController : Component
{
    /// <summary>
    /// Lets Config answer an object even without a binder. It is one shared instance, so nothing
    /// may write to it.
    /// </summary>
    static readonly WithdrawMethodConfig NothingOpen = new();

    public string savedPayoutEndpoint = "wallet/get-saved-payout-details.php";
    public string savePayoutEndpoint = "wallet/save-payout-account.php";
    public string clearPayoutEndpoint = "wallet/clear-saved-payout-details.php";
    public string paystackBanksEndpoint = "payments/paystack/get-banks.php";
    public string stablecoinCapabilitiesEndpoint = "wallet/stablecoin/bitnob/withdrawal-capabilities.php";
    public string payoutAccountSetupSessionEndpoint = "wallet/payout/setup/create-session.php";

    public event Action? StablecoinCapabilitiesChanged
    {
        // The subscription goes straight to the stablecoin part and creates it if nobody has used
        // it yet.
        add => Stablecoins.Changed += value;
        remove => Stablecoins.Changed -= value;
    }

    /// <summary>The list was drawn anew; another account may be the chosen one.</summary>
    public event Action? AccountsChanged;

    /// <summary>Loading the accounts or the stablecoins does not count.</summary>
    public bool IsOperationInProgress => Saving.IsSaving || Saving.IsRemoving || Banks.IsLoading || Hosted.IsAsking;

    public int SavedWithdrawalAccountCount => Saved.All.Count;

    public bool HasSavedWithdrawalAccounts => SavedWithdrawalAccountCount > 0;

    public NativeWalletAccountView? NativeAccountView => Node.GetBelow<NativeWalletAccountView>(inactive: true);

    /// <summary>
    /// Made when first read, so callers may come before OnWake. Two parts must not need each other
    /// in their constructors, or creating them would never end.
    /// </summary>
    internal SavedAccounts Saved => field ??= new(this);
    internal WithdrawDestination Destination => field ??= new(this);
    internal StablecoinPayouts Stablecoins => field ??= new(this);
    internal AddAccountFlow Adding => field ??= new(this);
    internal AccountSheet Sheet => field ??= new(this);
    internal AccountFields Fields => field ??= new(this);
    internal BankDirectory Banks => field ??= new(this);
    internal AccountSaving Saving => field ??= new(this);
    internal HostedPayoutSetup Hosted => field ??= new(this);

    internal LudoMivelAAAWalletV3Controller? Screen => Get<LudoMivelAAAWalletV3Controller>();
    internal LudoMivelAAAWithdrawPanelBackendBinder? Methods => Get<LudoMivelAAAWithdrawPanelBackendBinder>();
    internal WithdrawMethodConfig Config => Methods?.Config ?? NothingOpen;
    /// <summary>
    /// False without a binder as well as before the configuration has arrived; Config alone cannot
    /// tell these apart from an empty configuration.
    /// </summary>
    internal bool IsConfigReady => Methods is { IsMethodConfigReady: true };

    /// <summary>
    /// An index outside the list gives an empty text instead of an exception.
    /// </summary>
    public string GetSavedWithdrawalMethodAt(int index) =>
        index >= 0 && index < Saved.All.Count ? Saved.All[index].PayoutMethod : "";

    public bool TryGetSelectedWithdrawAccount(out string label) =>
        (label = Destination.Chosen?.AccountLabel ?? "") != "";

    /// <param name="accountId">Of a bank account only the backend's, which it may lack.</param>
    public bool TryGetSelectedWithdrawAccountDetails(out string accountId, out string payoutMethod,
        out string provider, out string accountName, out string accountNumber)
    {
        (accountId, payoutMethod, provider, accountName, accountNumber) = Destination.Chosen is { } account
            ? (account.Kind == WalletAccountKind.Bank ? account.BackendId : account.Id, account.PayoutMethod,
                account.Route, account.Asset.Or(account.Name), account.Number)
            : ("", "", "", "", "");
        // Id and method may be empty although the answer is true; only provider, name and number
        // are required. The name is the asset where there is one, so a wallet holding USDT answers
        // "USDT" and not its own name.
        return provider != "" && accountName != "" && accountNumber != "";
    }

    public bool TryGetSelectedWithdrawAccountDetails(
        out string payoutMethod, out string provider, out string accountName, out string accountNumber) =>
        TryGetSelectedWithdrawAccountDetails(out _, out payoutMethod, out provider, out accountName, out accountNumber);

    public bool TryGetSelectedWithdrawAccountDetails(
        out bool isBank, out string provider, out string accountName, out string accountNumber)
    {
        // Set even when the method answers false, and false when nothing is chosen, so callers
        // must look at the result first.
        isBank = Destination.Chosen?.Kind == WalletAccountKind.Bank;
        return TryGetSelectedWithdrawAccountDetails(out _, out _, out provider, out accountName, out accountNumber);
    }

    /// <summary>
    /// Looks the id from the details up among the saved accounts. A bank account passes its backend
    /// id, so the answer is false when no saved account is listed under that id.
    /// </summary>
    public bool TryGetSelectedWithdrawPayoutProvider(out string provider) =>
        (provider = TryGetSelectedWithdrawAccountDetails(out var id, out _, out _, out _, out _)
            ? (Saved.FindAccount(id)?.Provider).Word()
            : "") != "";

    public bool TryGetStablecoinWithdrawalLimits(out decimal minimumWalletDebit, out decimal providerFee,
        out decimal minimumPayoutUsd, out string walletCurrency)
    {
        var limits = Stablecoins.Limits;
        minimumWalletDebit = StablecoinPayouts.ParseInvariantDecimal(limits?.minimum_wallet_debit);
        providerFee = StablecoinPayouts.ParseInvariantDecimal(limits?.provider_fee_wallet);
        minimumPayoutUsd = StablecoinPayouts.ParseInvariantDecimal(limits?.minimum_payout_usd);
        walletCurrency = limits?.wallet_currency ?? "";
        // The out values are filled either way, but they count only when this is true: the
        // capabilities have loaded and the minimum debit is above zero.
        return Stablecoins.IsLoaded && minimumWalletDebit > 0;
    }

    public void OpenAddAccount() => Adding.OpenAddAccount();

    public void OpenAddBank() => Adding.OpenDirectly(AccountSheetMode.Bank);

    public void OpenAddMobile() => Adding.OpenDirectly(AccountSheetMode.Mobile);

    public void OpenManage(string? accountId) => Adding.OpenManage(accountId);

    public void ContinueSecurePayoutSetup()
    {
        // A running operation ends this without a message; the sign-in hint appears only when the
        // wallet is idle.
        if (IsOperationInProgress) return;
        if (PayoutWords.IsSignedIn) Hosted.OpenHostedPayoutAccountSetup(checksBank: false, Fields.TypedAccount);
        else Toast("Sign in to verify a payout account.");
    }

    public void ArmHostedWithdrawalConfirmationReturnRefresh(string? reference, bool isBankTransfer) =>
        Hosted.Arm(reference, isBankTransfer);

    public void CancelHostedWithdrawalConfirmationReturnRefresh() => Hosted.Disarm();

    public bool TryHandleBack()
    {
        // False hands the back press on to the caller; with the sheet open it is used up here,
        // even if the sheet then stays.
        if (!Sheet.IsOpen) return false;
        // Comes before the busy test, because that test also reads Hosted.IsAsking.
        Hosted.GiveUp();
        // The native view may first step back to its form, and only if it does not is the sheet
        // closed. While busy the view is not asked, and CloseSheet only shows its message.
        if (IsOperationInProgress || NativeAccountView?.TryReturnToForm() != true) CloseSheet();
        return true;
    }

    public void CloseSheet()
    {
        // Saving has its own text; removing, loading banks and asking for a setup session share
        // the other.
        if (IsOperationInProgress) Toast(Saving.IsSaving ? "Saving payout account..." : "Updating payout account...");
        else CloseSheetInstant();
    }

    /// <summary>An open that still waits is given up too, or the sheet would come back by itself.</summary>
    public void CloseSheetInstant()
    {
        // There is no busy test on this path, so a close that the player asks for belongs in
        // CloseSheet.
        Adding.IsPending = false;
        Sheet.Close();
    }

    /// <summary>Asks anew for methods, stablecoins and accounts.</summary>
    public void Reload()
    {
        // Cleared first, so an empty list reads as still loading and not as having no accounts. If
        // the refresh leaves the configuration unready, the load below waits for its arrival.
        Saved.IsLoaded = false;
        Stablecoins.LoadStablecoinCapabilities(force: true);
        Methods?.RefreshProviders(forceRefresh: true);
        Saved.LoadSavedAccountsFromBackend();
    }

    internal void Toast(string message) => HomeLobby.Tell(message);

    /// <summary>
    /// A native account view, even an inactive one, switches the second line to the masked label.
    /// </summary>
    internal string SecondLine(WalletSavedAccount account) =>
        NativeAccountView is null ? account.AccountLabel : account.MaskedLabel;

    internal void RenderAccounts()
    {
        // FindDefaultAccount falls back to the first account, so from here on a list that is not
        // empty has a default. This must come before the cards, which read IsDefault for colour
        // and label.
        Saved.FindDefaultAccount()?.IsDefault = true;
        new AccountCards(this).RenderSavedAccountsList();
        Destination.RenderWithdrawDestination();
        Screen?.RefreshAddAccountButtonLabel();
        // Raised last, so listeners find the destination and the button label already up to date.
        AccountsChanged?.Invoke();
    }

    /// <summary>For a request that locks the wallet: whatever was locked meanwhile is freed after its reply.</summary>
    internal void Ask(Action<string, Action<LudoMivelBackendResult>> send, string path,
        Action<LudoMivelBackendResult> take) => send(path, result =>
    {
        // The reply can arrive after this component was destroyed; it is dropped before take can
        // touch the parts.
        if (this == null) return;
        // Runs before the controls are refreshed, so they follow the state that the reply leaves
        // behind.
        take(result);
        Destination.AllowChoice();
        Screen?.RefreshAuthAndControls();
    });

    protected override void OnWake()
    {
        LudoMivelAAATextInputFieldUtility.EnsureTextViewports(Node);
        foreach (var name in AddButtons.Names.Append("WalletAddAccountButton"))
            Node.Maybe<Button>(name).Wire(OpenAddAccount);
        Sheet.Wire();
        Fields.Wire();
        // The page starts with its sheet closed, whatever state the scene was saved in.
        CloseSheetInstant();
    }

    protected override void OnEnable()
    {
        // Subscribed before RefreshProviders below, so a change raised during that call is heard.
        Methods?.WithdrawalMethodConfigChanged += OnWithdrawalMethodConfigChanged;
        ApplyCountryAccountUi();
        RenderAccounts();
        // A list that has loaded is not asked for again when the page returns; Reload clears the
        // mark to force it.
        if (!Saved.IsLoaded) Saved.LoadSavedAccountsFromBackend();
        Stablecoins.LoadStablecoinCapabilities(force: false);
        Methods?.RefreshProviders();
    }

    protected override void OnDisable()
    {
        Methods?.WithdrawalMethodConfigChanged -= OnWithdrawalMethodConfigChanged;
        // Also resets IsLoading. The dropped reply will not do so, and the next OnEnable would
        // otherwise find a load still running and send nothing.
        Saved.DropLoad();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused) Hosted.ScheduleHostedPayoutSetupReturnRefresh();
    }

    /// <summary>
    /// Resuming without focus does not count as a return; the focus callback brings the refresh
    /// later.
    /// </summary>
    protected override void OnAppPause(bool paused) => OnAppFocus(!paused && App.Frame.HasFocus);

    void ApplyCountryAccountUi()
    {
        // Null says that no configuration is there yet, which the empty one from Config would
        // hide.
        new AddButtons(Node).Show(IsConfigReady ? Config : null);
        Fields.FollowConfig();
    }

    /// <summary>
    /// Buttons and fields follow the configuration before a waiting add is continued, so the sheet
    /// opens on current methods. Signed out, the load is still called, since it then only empties
    /// the list and sends nothing.
    /// </summary>
    void OnWithdrawalMethodConfigChanged()
    {
        ApplyCountryAccountUi();
        // Asking for a configuration that has just refused would never end.
        if (IsConfigReady || !PayoutWords.IsSignedIn) Saved.LoadSavedAccountsFromBackend();
        Adding.TryContinuePendingAddAccount();
    }
}
