using LudoMivel.Game.Legacy;
using static LudoMivel.Game.LudoMivelAAAMivelPayUiUtility;
using static LudoMivel.Game.LudoMivelMivelPayPanelController;

namespace LudoMivel.Game;

/// <summary>Writes the heroes of the services' pages from what their forms hold, and answers the top bar.</summary>
[Single, Order(10920)]
public sealed class LudoMivelAAAMivelPayV2Controller : Component
{
    const double RefreshPause = 0.35;

    /// <summary>In the order of the tabs.</summary>
    public static readonly (string Kicker, string Title)[] Headers =
    [
        ("Digital services", "MivelPay"), ("Instant top-up", "Buy Airtime"), ("Mobile internet", "Buy Data"),
        ("Digital products", "Gift Cards"), ("MivelPay", "Order History"),
    ];

    /// <summary>Each page has a header of its own.</summary>
    public bool inspectorAuthoredLayout = true;

    double lastRefresh = -10;

    LudoMivelMivelPayPanelController? Host => Get<LudoMivelMivelPayPanelController>();

    public void ApplyPagePresentation(ServiceTab tab)
    {
        if (!inspectorAuthoredLayout)
        {
            Node.TextAt("MivelPayPanelHeaderKicker")?.Text = Headers[(int)tab].Kicker.ToUpperInvariant();
            Node.TextAt("MivelPayPanelHeaderTitleText")?.Text = Headers[(int)tab].Title;
        }
        Node.MaybeBelow("MivelPayTopupNote")?.Active = tab != ServiceTab.Data;
        RefreshHeroPresentation();
    }

    public void RefreshHeroPresentation()
    {
        var unknown = WalletCurrencyDisplay(Host?.WalletCurrencyCode) + " —";
        if (Get<LudoMivelReloadlyTopupPanelController>() is { } topup)
        {
            var (quote, amount) = (topup.Quote, topup.Order.amount > 0 ? topup.DestinationAmountLabel : "—");
            var (network, package) = (topup.SelectedOperator?.Name ?? "Select operator", topup.SelectedPackage);
            Hero(topup.IsData ? "Data" : "Airtime",
                ("Value", topup.IsData ? package?.Size.Or(package.Description) ?? "Choose bundle" : amount),
                ("Operator", network), ("Validity", (package?.Validity).Or("—")), ("SummaryAmount", amount),
                ("SummaryFee", quote?.Fee is { } fee ? WalletMoney(quote.WalletCurrency, fee) : unknown),
                ("SummaryTotal", quote is null ? unknown : WalletMoney(quote.WalletCurrency, quote.Total)));
        }
        if (Get<LudoMivelReloadlyGiftCardPanelController>() is not { } gift) return;
        var (cost, giftFee, total) = gift.HeroPricing ?? (unknown, unknown, unknown);
        Hero("Gift", ("Value", gift.SelectedProduct?.Brand ?? "Gift Card"),
            ("CardValue", gift.SelectedAmount?.Label ?? "—"),
            ("SummaryAmount", cost), ("SummaryFee", giftFee), ("SummaryTotal", total));
    }

    public void RefreshMivelPay()
    {
        if (App.Clock.RealTime - lastRefresh < RefreshPause) return;
        lastRefresh = App.Clock.RealTime;
        Host?.RefreshDashboardData();
        Get<LudoMivelAAAMivelPayPanelController>()?.RefreshActiveService();
    }

    public static void OpenWallet()
    {
        if (LudoMivelSceneNavigator.Active?.CloseMivelPayThenOpenWallet() != true) HomeLobby.Current?.OpenWallet();
    }

    protected override void OnWake()
    {
        Node.BindAll(RefreshMivelPay, "MivelPayPanelRefreshButton");
        Node.BindAll(OpenWallet, "MivelPayViewWalletButton");
    }

    protected override void OnEnable() => LudoMivelAAAMivelPayPanelLayoutUtility.SuppressReloadlyVisualChrome(Node);

    void Hero(string service, params (string Part, string Text)[] texts)
    {
        foreach (var (part, text) in texts) Node.TextAt($"MivelPay{service}Hero{part}")?.Text = RepairText(text);
    }
}
