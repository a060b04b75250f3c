/*
 * Keeps the tabbed panel usable by repeating one repair: it adds the panel's missing components,
 * then binds the tab and home buttons that it finds by name. The loop starts two frames after
 * OnStart; if the home system is installed or legacy bootstraps are suppressed, the node is
 * destroyed instead. A MivelShopHighVisMarker on a bound button tells later passes to leave it.
 * Taps lead to ShowShopTab or to the home controller found at that moment.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Equips the tabbed shop panel and binds its buttons by name, twice a second. The home system replaced it; shown in
/// "Legacy.Shop.Repaired".
/// </summary>
[Single]
public sealed class LudoMivelAAAMivelShopHighVisRuntimeFix : Component
{
    public const string ServiceName = "LudoMivel_MivelShopHighVisRuntimeFix_Service";
    public const string PanelName = LudoMivelAAAMivelShopPanelLocator.HighVisPanelName;

    const string Tag = "[MivelShopHighVisFix] ";

    static readonly (string Tab, string[] Buttons)[] TabButtons =
    [
        (ShopTab.Packs, ["MivelShopTab_Packs", "MivelShopOfferViewPacksButton", "OffersBuyCoinsButton"]),
        (ShopTab.Offers, ["MivelShopTab_Offers"]),
    ];

    static readonly (Action<LudoMivelAAAHomeController> Ask, string[] Buttons)[] HomeButtons =
    [
        (home => home.HandlePanelBack(), [PanelName + "ClosePanelButton", PanelName + "BackButton"]),
        (home => home.ToggleHomeMenu(), [PanelName + "MenuButton"]),
        (home => home.OpenDeposit(),
        [
            "MivelShopOfferDepositButton", "MivelShopTopupMobileButton", "MivelShopTopupCardButton",
            "MivelShopTopupBankButton",
        ]),
        (home => home.OpenReferral(), ["MivelShopOfferReferButton"]),
        (home => home.OpenDailyReward(), ["MivelShopOfferDailyButton"]),
        (home => home.OpenTransactionHistory(), ["MivelShopHistoryButton"]),
    ];

    public void Repair()
    {
        if (Named(PanelName) is not { } panel)
        {
            Log.Warning($"{Tag}Missing {PanelName}.");
            return;
        }
        panel.GetOrAdd<LudoMivelAAAMivelShopPanelBackendBinder>();
        panel.GetOrAdd<LudoMivelAAAMivelShopPanelLayout>();
        panel.GetOrAdd<LudoMivelAAAMivelShopPanelInteractions>();
        panel.GetOrAdd<LudoMivelAAAMivelShopPanelController>();
        // A tab button is marked with its tab id, a shortcut with its own name: MivelShopTab_Packs
        // gets the value of ShopTab.Packs, OffersBuyCoinsButton gets "OffersBuyCoinsButton".
        foreach (var (tab, buttons) in TabButtons)
            foreach (var name in buttons)
                Bind(name, name.StartsWith("MivelShopTab_") ? tab : name, () => ShowShopTab(tab));
        foreach (var (ask, buttons) in HomeButtons)
            foreach (var name in buttons) Bind(name, name, () => InvokeHome(name, ask));
    }

    /// <summary>
    /// An id other than ShopTab.Offers shows the packs page. The controller selects first, then the
    /// pages are switched here directly, so they change even when the panel has no controller.
    /// </summary>
    public void ShowShopTab(string tabId)
    {
        var (panel, isOffers) = (Named(PanelName), tabId == ShopTab.Offers);
        var controller = panel?.Get<LudoMivelAAAMivelShopPanelController>();
        controller?.PrepareOpenTab(tabId);
        controller?.SelectTab(tabId);
        Named(ShopSection.Packs.Panel)?.Active = !isOffers;
        Named(ShopSection.Offers.Panel)?.Active = isOffers;
        if (isOffers) Named(ShopSection.Offers.Panel)?.MoveLast();
        LudoMivelAAAMivelShopPanelLayout.RefreshOffersTab(panel);
        Layout.Settle();
    }

    protected override void OnStart()
    {
        if (LudoMivelHomeSystemGate.IsInstalled || LudoMivelHomeSystemGate.SuppressLegacyBootstraps) Node.Destroy();
        else Run(KeepRepaired());
    }

    /// <summary>
    /// Searches inactive nodes too, but passes over those outside the active scene, which may bear
    /// the same names.
    /// </summary>
    static Node? Named(string name)
    {
        foreach (var node in Find.Named(name, inactive: true))
            if (node.Scene == App.Scenes.Active) return node;
        return null;
    }

    static void Bind(string name, string key, Action tapped)
    {
        // Without this check the pass that comes twice a second would wire the same button again.
        if (Named(name)?.Get<Button>() is not { } button || button.Get<MivelShopHighVisMarker>()?.key == key) return;
        button.Wire(tapped);
        button.Node.GetOrAdd<MivelShopHighVisMarker>().key = key;
        Log.Info($"{Tag}Bound {name}.");
    }

    static void InvokeHome(string button, Action<LudoMivelAAAHomeController> ask)
    {
        // Looked up at the tap, so a home controller that appears after the binding still answers.
        if (Find.First<LudoMivelAAAHomeController>(inactive: true) is { } home) ask(home);
        else Log.Warning($"{Tag}Home controller missing for {button}");
    }

    IEnumerator KeepRepaired()
    {
        yield return null;
        yield return null;
        while (true)
        {
            Repair();
            yield return Wait.Seconds(0.5f);
        }
    }
}
