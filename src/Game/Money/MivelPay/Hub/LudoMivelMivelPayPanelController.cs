using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;

namespace LudoMivel.Game;

/// <summary>
/// Decides how a service is paid: loads the methods and the balance, and hands the choice to the forms.
/// </summary>
[Single, Order(10850)]
public sealed class LudoMivelMivelPayPanelController : Component, IShowsMoney
{
    const string Loading = "Loading payment methods...";

    static readonly (ServiceTab Tab, string Name)[] Dropdowns =
    [
        (ServiceTab.Airtime, "MivelPayPayWithDropdown"), (ServiceTab.Data, "MivelPayDataPayWithDropdown"),
        (ServiceTab.GiftCard, "MivelPayGiftPayWithDropdown"),
    ];

    MivelPayPaymentMethodDto[] paymentMethods = [];
    bool isLoadingMethods, bakedMivelPaySceneMode;

    public enum ServiceTab { Dashboard, Airtime, Data, GiftCard, Orders }

    /// <summary>As the player last chose; a form that does not offer it falls back on its first.</summary>
    public string WishedPaymentMethod { get; set; } = WithdrawableBalance;

    public bool PaymentConfigurationResolved => paymentMethods.Length > 0;

    public string PaymentConfigurationMessage { get; private set; } = "";

    public string WalletCurrencyCode { get; private set; } = "";

    public LudoMivelAAAMivelPayPanelController Tabs => Node.GetOrAdd<LudoMivelAAAMivelPayPanelController>();

    public string[] GetEnabledPaymentMethodsForActiveTab() => MethodsFor(Tabs.ActiveTab);

    /// <summary>From now on its scene says when to load; a panel of home loads whenever it is shown.</summary>
    public void InitializeForMivelPayScene()
    {
        bakedMivelPaySceneMode = true;
        Tabs.InitializeForMivelPayScene();
    }

    public void SetServiceTab(ServiceTab tab)
    {
        Tabs.ApplyServiceTabFromHost(tab);
        SyncPaymentToServices();
    }

    public void OnMivelPaySceneOpened(LudoMivelMivelPaySceneState state)
    {
        WishedPaymentMethod = state.PaymentMethod.Or(WishedPaymentMethod);
        SetServiceTab((ServiceTab)state.ActiveTab);
    }

    /// <summary>After the page's first pictures, so that opening it waits for nothing.</summary>
    public void RefreshMivelPayDataDeferred() => RefreshDashboardData();

    public LudoMivelMivelPaySceneState CaptureMivelPaySceneState(LudoMivelMivelPaySceneState previous) =>
        previous with { ActiveTab = (int)Tabs.ActiveTab, PaymentMethod = WishedPaymentMethod };

    public void RefreshDashboardData()
    {
        RefreshPaymentMethods();
        RefreshWalletBalances();
    }

    /// <summary>What is known stays on offer meanwhile, so a form that is being filled keeps its choice.</summary>
    public void RefreshPaymentMethods()
    {
        if (isLoadingMethods) return;
        if (LudoMivelBackendClient.ResolveActive() is not { } client)
        {
            ShowMethods("Payment methods are unavailable.");
            return;
        }
        isLoadingMethods = true;
        ShowMethods(PaymentConfigurationResolved ? "" : Loading);
        var country = LudoMivelRuntimeFallbackResolver.ResolveCountryCode(LudoMivelSession.CountryCode);
        client.Get("payments/get-payment-methods.php?country_code=" + Uri.EscapeDataString(country), result =>
        {
            isLoadingMethods = false;
            var (told, reply) = (ParseMethods(result.Body), ReplyRow.Of(result.Body));
            // A reply that was cut off counts with what is whole in it.
            var isGood = result.Success && (reply.Exists || told.Length > 1);
            if (isGood || !PaymentConfigurationResolved) paymentMethods = told;
            if (!IsDestroyed) ShowMethods(isGood ? "" : reply.Message.Or("Could not load MivelPay payment methods."));
        });
    }

    public void RefreshWalletBalances()
    {
        if (!LudoMivelSession.HasAuthToken) ShowBalance(0);
        else LudoMivelBackendClient.ResolveActive()?.Get("wallet/get-wallet.php", result =>
        {
            if (IsDestroyed || WalletReply.Read(result.Body)
                is not { IsRefused: false, Withdrawable: { } balance } wallet) return;
            WalletCurrencyCode = wallet.Currency.ToUpperInvariant();
            ShowBalance(Math.Max(balance, 0));
        });
    }

    public void NotifyPurchaseCompleted() => RefreshWalletBalances();

    public void MoneyMoved()
    {
        if (Node.IsShown) NotifyPurchaseCompleted();
    }

    public void SyncPaymentToServices()
    {
        foreach (var (tab, name) in Dropdowns)
        {
            var offered = MethodsFor(tab);
            Node.DropDownNamed(name).OfferOrSay(offered.Select(FormatMethodLabel),
                Array.IndexOf(offered, MethodFor(tab)),
                PaymentConfigurationMessage is "" or Loading ? Loading : "Unavailable");
        }
        Tabs.Topups.SelectedPaymentMethod =
            MethodFor(Tabs.ActiveTab == ServiceTab.Data ? ServiceTab.Data : ServiceTab.Airtime);
        Tabs.GiftCards.SelectedPaymentMethod = MethodFor(ServiceTab.GiftCard);
    }

    protected override void OnWake()
    {
        Tabs.Topups.SetMivelPayHost(this);
        Tabs.GiftCards.SetMivelPayHost(this);
        foreach (var (tab, name) in Dropdowns)
            Node.DropDownNamed(name)?.Changed.Add(index =>
            {
                WishedPaymentMethod = MethodsFor(tab).ElementAtOrDefault(index) ?? WithdrawableBalance;
                SyncPaymentToServices();
            });
    }

    protected override void OnStart()
    {
        if (!bakedMivelPaySceneMode) LudoMivelMivelPayDropdownRuntimeRepair.EnsureOn(Node);
    }

    protected override void OnEnable()
    {
        if (bakedMivelPaySceneMode) return;
        RefreshDashboardData();
        LudoMivelDirectPaymentController.EnsureInstance().ResumeQuietPollingIfPending();
    }

    string[] MethodsFor(ServiceTab tab) =>
        [.. FilterForProduct(paymentMethods, tab).Select(method => method.method_type)];

    string MethodFor(ServiceTab tab) =>
        MethodsFor(tab).Contains(WishedPaymentMethod) ? WishedPaymentMethod : WithdrawableBalance;

    void ShowMethods(string message)
    {
        PaymentConfigurationMessage = message;
        Node.TextAt("MivelPayConfigurationText")?.Text = message;
        SyncPaymentToServices();
        Tabs.ReassertPreviewOrderButtons();
    }

    void ShowBalance(decimal amount)
    {
        var text = LudoMivelAAAMivelPayUiUtility.WalletMoney(WalletCurrencyCode, amount);
        foreach (var label in Node.AllBelow<Label>(inactive: true))
            if (label.Node.Name is "MivelPayAvailableBalanceText" or "MivelPayBalanceStripValue") label.Text = text;
    }
}
