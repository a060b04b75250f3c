using static LudoMivel.Game.LudoMivelAAAMivelPayUiUtility;
using static LudoMivel.Game.LudoMivelMivelPayPanelController;

namespace LudoMivel.Game;

/// <summary>Writes the heroes of the services' pages from what their forms hold, and answers the top bar.</summary>
[Single, Order(10920)]
public sealed class LudoMivelAAAMivelPayV2Controller : Component
{
    const double RefreshPause = 0.35;
    const int LongestBrand = 28;

    static readonly string[] BrandGaps = [" — ", " – ", " | ", " - "];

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
            var amount = topup.TryGetCurrentDestinationAmountLabel(out var label) ? label : "—";
            var (network, bundle, validity) =
                topup.TryGetCurrentHeroSelection(out var chosen) ? chosen : ("Select operator", "", "");
            Hero(topup.IsData ? "Data" : "Airtime",
                ("Value", topup.IsData ? bundle.Or("Choose bundle") : amount),
                ("Operator", network), ("Validity", validity.Or("—")), ("SummaryAmount", amount),
                ("SummaryFee", topup.TryGetCurrentHeroServiceFeeLabel(out var fee) ? fee : unknown),
                ("SummaryTotal", topup.TryGetCurrentHeroWalletPayLabel(out var pay) ? pay : unknown));
        }
        if (Get<LudoMivelReloadlyGiftCardPanelController>() is not { } gift) return;
        var (cost, giftFee, total) =
            gift.TryGetCurrentHeroPricing(out var pricing) ? pricing : (unknown, unknown, unknown);
        Hero("Gift", ("Value", Shortened(gift.SelectedProduct?.Brand).Or("—")),
            ("CardValue", gift.SelectedAmount?.Label ?? "—"),
            ("SummaryAmount", cost), ("SummaryFee", giftFee), ("SummaryTotal", total));
    }

    public void RefreshMivelPayFromInspector()
    {
        if (App.Clock.RealTime - lastRefresh < RefreshPause) return;
        lastRefresh = App.Clock.RealTime;
        Host?.RefreshDashboardData();
        Get<LudoMivelAAAMivelPayPanelController>()?.RefreshActiveService();
    }

    public static void OpenWalletFromInspector()
    {
        if (LudoMivelSceneNavigator.Active?.CloseMivelPayThenOpenWallet() != true) HomeLobby.Current?.OpenWallet();
    }

    protected override void OnWake()
    {
        Node.BindAll(RefreshMivelPayFromInspector, "MivelPayPanelRefreshButton");
        Node.BindAll(OpenWalletFromInspector, "MivelPayViewWalletButton");
    }

    /// <summary>"Apple" for "Apple - US".</summary>
    static string Shortened(string? brand)
    {
        var name = brand?.Trim() ?? "";
        foreach (var gap in BrandGaps)
            if (name.IndexOf(gap, StringComparison.Ordinal) is > 0 and var end) return name[..end].Trim();
        return name.Length <= LongestBrand ? name : name[..(LongestBrand - 1)].TrimEnd() + "…";
    }

    void Hero(string service, params (string Part, string Text)[] texts)
    {
        foreach (var (part, text) in texts) Node.TextAt($"MivelPay{service}Hero{part}")?.Text = RepairText(text);
    }
}
