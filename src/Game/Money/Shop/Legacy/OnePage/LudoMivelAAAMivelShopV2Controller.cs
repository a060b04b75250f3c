/*
 * Shows the backend's balances and its default pack, and sends taps on to the backend, the panel
 * controller or the navigation. RefreshPresentation writes the texts and button states at once;
 * measuring the blocks is left to RebuildLayoutRoutine, which RequestLayoutRefresh starts. While
 * that routine lives, further requests only set flags that it picks up on its next turn. Enabling
 * subscribes to ItemsChanged and asks for both, and disabling unsubscribes and stops the routine.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelShopPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The shop as a dashboard: balances and a featured pack over the two tabs.
/// <see cref="LudoMivelMivelShopFreshViewController"/> replaced it; shown in "Legacy.Shop.V2".
/// </summary>
[Single, Order(10930)]
public sealed class LudoMivelAAAMivelShopV2Controller : Component
{
    const string Refresh = "MivelShopHighVisPanelRefreshButton", ViewWallet = "MivelShopViewWalletButton";
    const string Buy = "MivelShopFeaturedBuyButton", Details = "MivelShopFeaturedDetailsButton";

    /// <summary>
    /// Not null while a rebuild runs; OnDisable clears it too, since a stopped routine does not
    /// reach its own last line and no later one could start.
    /// </summary>
    Routine? layoutRoutine;
    bool layoutPending, layoutScrollToTopPending;
    string featuredPackId = "";

    static LudoMivelAAAHomeController? Home => Find.First<LudoMivelAAAHomeController>(inactive: true);

    LudoMivelAAAMivelShopPanelBackendBinder Backend =>
        field ??= Node.GetOrAdd<LudoMivelAAAMivelShopPanelBackendBinder>();

    (string Name, Action Tapped)[] Buttons =>
    [
        (Refresh, HandleRefresh), (ViewWallet, HandleViewWallet), (Buy, HandleFeaturedPurchase),
        (Details, HandleFeaturedPurchase), ("MivelShopTab_Packs", HandleTabChanged),
        ("MivelShopTab_Offers", HandleTabChanged),
    ];

    protected override void OnEnable()
    {
        foreach (var (name, tapped) in Buttons) Node.Maybe<Button>(name)?.Clicked.AddOnce(tapped);
        // It is also raised when a purchase begins or ends.
        Backend.ItemsChanged += HandleItemsChanged;
        RefreshPresentation();
        RequestLayoutRefresh(scrollToTop: true);
    }

    protected override void OnDisable()
    {
        Backend.ItemsChanged -= HandleItemsChanged;
        Stop(layoutRoutine);
        layoutRoutine = null;
    }

    protected override void OnDestroy()
    {
        // Click handlers last through a disable and are removed only here, unlike the ItemsChanged
        // one.
        foreach (var (name, tapped) in Buttons) Node.Maybe<Button>(name)?.Clicked.Remove(tapped);
    }

    void RefreshPresentation()
    {
        ShopDashboardLayout.Arrange(Node);
        featuredPackId = Backend.DefaultPackId;
        var pack = Backend.TryGetPack(featuredPackId, out var found) ? found : null;
        // A found pack wins, then the loading text, and only with neither is the shop called
        // empty.
        var (title, subtitle) = pack is not null ? (pack.Title, pack.Note.Or(pack.Subtitle))
            : Backend.IsLoading ? ("Loading featured pack", "MivelShop is loading the best available pack.")
            : ("No featured pack", "Refresh when new Mivel Coin packs become available.");
        // A balance that was never read is not 0.
        var isUnknown = Backend.WalletSnapshot is null && LudoMivelSession.HasAuthToken;
        Node.WriteAll(("MivelShopCashBalanceValue", Backend.CurrentWalletDisplay),
            ("MivelShopSpendableBalanceValue", Backend.CurrentWalletDisplay),
            (ShopChrome.CoinsValue, isUnknown ? "-- MVC" : Backend.CurrentMivelCoinsDisplay),
            ("MivelShopFeaturedTitle", title), ("MivelShopFeaturedSubtitle", subtitle),
            ("MivelShopFeaturedCoins", pack?.Coins ?? "-- MVC"), ("MivelShopFeaturedPrice", pack?.Cost ?? "--"));
        Node.MaybeBelow("MivelShopFeaturedBadge")?.WriteAll(
            ("Label", pack is { Pack.BonusCoinAmount: > 0 } ? "BEST VALUE" : "FEATURED"));
        // Details is locked along with Buy because both lead to the same purchase handler.
        foreach (var button in Node.EachNamed(Buy, Details))
            button.Get<Button>()?.Interactable = Backend.CanBuy && !featuredPackId.IsBlank();
        foreach (var button in Node.EachNamed(Refresh, ViewWallet))
            button.Get<Button>()?.Interactable = !Backend.IsBuying;
    }

    void RequestLayoutRefresh(bool scrollToTop)
    {
        layoutPending = true;
        // A wish to go to the top is kept when a later request without it joins before the
        // rebuild.
        layoutScrollToTopPending |= scrollToTop;
        // On a disabled component only the flags are set; the next enable starts the routine.
        if (IsActiveAndEnabled) layoutRoutine ??= Run(RebuildLayoutRoutine());
    }

    IEnumerator RebuildLayoutRoutine()
    {
        while (layoutPending)
        {
            yield return null;
            yield return null;
            var toTop = layoutScrollToTopPending;
            // Flags are cleared before the work, so a request that arrives during it brings
            // another turn.
            layoutPending = layoutScrollToTopPending = false;
            ShopDashboardLayout.Arrange(Node);
            ShopDashboardLayout.Stabilize(Node);
            ApplyMivelShopLayout(Node, toTop);
            // The pass measures the lists and cards afresh and rewrites their hints, so the fixed
            // heights are put back.
            ShopDashboardLayout.Stabilize(Node);
            yield return Wait.EndOfFrame;
            // Scrolled once more after the frame's own layout, which can shift the content.
            if (toTop) LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(FindOuterScroll(Node));
        }
        layoutRoutine = null;
    }

    void HandleItemsChanged()
    {
        RefreshPresentation();
        RequestLayoutRefresh(scrollToTop: false);
    }

    void HandleTabChanged() => RequestLayoutRefresh(scrollToTop: true);

    void HandleRefresh()
    {
        if (!Backend.IsBuying) Backend.Refresh();
    }

    void HandleViewWallet()
    {
        // A running purchase blocks the wallet; a shop that owns Back is closed first by the
        // navigator, and otherwise the wallet opens directly.
        if (Backend.IsBuying) Home?.ShowToast(ShopWords.PleaseWait);
        else if (LudoMivelSceneNavigator.Active is { MivelShopOwnsBack: true } navigator)
            navigator.CloseMivelShopThenOpenWallet();
        else Home?.OpenWallet();
    }

    void HandleFeaturedPurchase()
    {
        if (Get<LudoMivelAAAMivelShopPanelController>() is { } panel && !featuredPackId.IsBlank())
            panel.HandlePackBuyClick(featuredPackId);
        else Home?.ShowToast("No Mivel Coin pack is available yet.");
    }
}
