using static LudoMivel.Game.LudoMivelMivelPayPanelController;

namespace LudoMivel.Game;

/// <summary>Shows one of the five pages of the services, readies its form, and answers Back.</summary>
[Single, Order(10900)]
public sealed partial class LudoMivelAAAMivelPayPanelController : Component, ILudoMivelAAAPanelBackHandler
{
    /// <summary>In the order of the tabs.</summary>
    public static readonly string[] Pages =
        ["MivelPayDashboardRoot", "airtimeService", "dataService", "giftCardService", "MivelPayOrdersScreen"];

    static readonly ServiceTab[] Services = [ServiceTab.Airtime, ServiceTab.Data, ServiceTab.GiftCard];

    bool bakedMivelPaySceneMode;

    public ServiceTab ActiveTab { get; private set; }

    public LudoMivelReloadlyTopupPanelController Topups => Node.GetOrAdd<LudoMivelReloadlyTopupPanelController>();

    public LudoMivelReloadlyGiftCardPanelController GiftCards =>
        Node.GetOrAdd<LudoMivelReloadlyGiftCardPanelController>();

    public Node? ActivePage => Node.MaybeBelow(Pages[(int)ActiveTab]);

    public ScrollView? ActiveScroll => ActivePage is { } page
        ? page.GetBelow<ScrollView>(inactive: true) ?? page.GetAbove<ScrollView>(inactive: true) : null;

    /// <summary>From now on its scene says which page to show.</summary>
    public void InitializeForMivelPayScene() => bakedMivelPaySceneMode = true;

    public void SetServiceTab(ServiceTab tab)
    {
        if (Get<LudoMivelMivelPayPanelController>() is { } host) host.SetServiceTab(tab);
        else ApplyServiceTabFromHost(tab);
    }

    public void ApplyServiceTabFromHost(ServiceTab tab)
    {
        ActiveTab = Enum.IsDefined(tab) ? tab : ServiceTab.Airtime;
        foreach (var (index, page) in Pages.Index()) Node.MaybeBelow(page)?.Active = index == (int)ActiveTab;
        foreach (var service in Services) StyleTab(Node.MaybeBelow($"MivelPayTab{service}"), service == ActiveTab);
        if (ActiveTab is ServiceTab.Airtime or ServiceTab.Data)
            Topups.EnsureAirtimeDataReady(isData: ActiveTab == ServiceTab.Data);
        else if (ActiveTab == ServiceTab.GiftCard) GiftCards.EnsureGiftCardTabReady();
        else RefreshActiveService();
        Get<LudoMivelAAAMivelPayV2Controller>()?.ApplyPagePresentation(ActiveTab);
        ActiveScroll.ToTop();
        LayOutOlderPage();
    }

    public void ShowDashboard() => SetServiceTab(ServiceTab.Dashboard);

    public void OpenAirtimeTab() => SetServiceTab(ServiceTab.Airtime);

    public void OpenDataTab() => SetServiceTab(ServiceTab.Data);

    public void OpenGiftCardTab() => SetServiceTab(ServiceTab.GiftCard);

    public void SelectAirtimeProductModeFromInspector() => Topups.SetProductMode(isData: false);

    public void SelectDataProductModeFromInspector() => Topups.SetProductMode(isData: true);

    public void SelectAirtimeAmountFromInspector(string amount) => Topups.SelectAirtimeAmountFromInspector(amount);

    public void DetectTopupOperatorFromInspector() => Topups.AutoDetectFromInspector();

    public void ReviewTopupFromInspector() => Topups.PreviewPurchase();

    public void ReviewGiftCardFromInspector() => GiftCards.PreviewPurchase();

    public void RefreshActiveService()
    {
        if (ActiveTab is ServiceTab.Airtime or ServiceTab.Data) Topups.Refresh();
        else if (ActiveTab == ServiceTab.GiftCard) GiftCards.Refresh();
        else if (ActiveTab == ServiceTab.Orders) GiftCards.LoadOrders();
    }

    public void ReassertPreviewOrderButtons()
    {
        Topups.EnsurePreviewOrderButtonWired();
        GiftCards.EnsurePreviewOrderButtonWired();
    }

    public void OpenOrders()
    {
        if (!LudoMivelHistoryStandaloneRoute.CanLoad || !LudoMivelHistoryStandaloneRoute.Open("transactions"))
            SetServiceTab(ServiceTab.Orders);
    }

    public bool TryHandleBack()
    {
        if (Get<LudoMivelAAAMivelPayReviewModalController>()?.Hide() == true || GiftCards.CloseCodeReveal())
            return true;
        // An older page has none.
        if (ActiveTab == ServiceTab.Dashboard || Node.MaybeBelow(Pages[0]) is null) return false;
        ShowDashboard();
        return true;
    }

    public void HandleTopBarBackFromInspector()
    {
        if (TryHandleBack()) return;
        if (Node.GetAbove<MivelPaySceneController>() is { } scene) scene.RequestClose();
        else LudoMivelAAAHomeController.Instance?.HandlePanelBack();
    }

    protected override void OnWake()
    {
        foreach (var (tab, open) in Services.Zip<ServiceTab, Action>([OpenAirtimeTab, OpenDataTab, OpenGiftCardTab]))
            Node.BindAll(open, $"MivelPayTab{tab}", $"MivelPayDashboard{tab}Button");
        Node.BindAll(OpenOrders, "MivelPayOrderHistoryButton", "MivelPayOrderHistoryButtonAction");
        Node.BindAll(() => SetServiceTab(ServiceTab.Orders), "MivelPayDashboardOrdersButton");
        Node.BindAll(HandleTopBarBackFromInspector, "MivelPayPanelBackButton");
        foreach (var chip in LudoMivelReloadlyTopupPanelController.Chips)
            Node.BindOnly(() => SelectAirtimeAmountFromInspector(chip), "AirtimeAmountChip_" + chip);
        Node.BindOnly(SelectAirtimeProductModeFromInspector, "AirtimeProductMethod_Airtime");
        Node.BindOnly(SelectDataProductModeFromInspector, "AirtimeProductMethod_Data");
        Node.BindOnly(DetectTopupOperatorFromInspector, "AirtimeDetectButton");
        Node.BindOnly(ReviewTopupFromInspector,
            "AirtimeSubmitButton", "DataSubmitButton", "MivelPayAirtimeSummaryItem");
        Node.BindOnly(ReviewGiftCardFromInspector, "GiftCardSubmitButton", "MivelPayGiftSummaryItem");
    }

    protected override void OnEnable()
    {
        if (!bakedMivelPaySceneMode) SetServiceTab(ActiveTab);
    }

    static void StyleTab(Node? tab, bool isActive)
    {
        tab?.Get<Picture>()?.Color = Color.Hex(isActive ? "#FFDD58" : "#FFFFFF0A");
        tab?.Get<Outline>()?.Color = isActive ? new(1, 0.84f, 0, 0.7f) : new(1, 1, 1, 0.08f);
        tab?.GetBelow<Label>(inactive: true)?.Color = Color.Hex(isActive ? "#09090D" : "#BDB5A6");
    }
}
