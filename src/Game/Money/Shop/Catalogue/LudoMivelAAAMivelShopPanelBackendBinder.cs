/*
 * Reads the shop's packs, offers and balances from the backend and keeps them as views for the
 * rows and for outside readers. Refresh and MoneyMoved lead to Load, which starts a ShopLoad;
 * CompleteRefresh then renders both lists, raises ItemsChanged and runs the waiting callbacks.
 * Each load has a number in refreshGeneration, so the answer to one that was dropped or overtaken
 * no longer counts. Purchases share the endpoints, WalletSnapshot and the flag for the older way
 * of buying with this code, and end with MoneyMoved to read everything anew.
 */
using static LudoMivel.Game.LudoMivelMivelShopFormatUtil;

namespace LudoMivel.Game;

/// <summary>Holds a shop panel's packs and offers with the player's balances, and buys a pack.</summary>
[Single]
public sealed partial class LudoMivelAAAMivelShopPanelBackendBinder : Component, IShowsMoney
{
    const string BuyEndpoint = "wallet/mivelshop/buy-coin-pack.php";
    /// <summary>
    /// Seconds from the start of one load within which Refresh is content with what it has.
    /// </summary>
    const float RefreshGap = 2;

    public string coinPacksEndpoint = "wallet/mivelshop/get-coin-packs.php";
    public string depositOffersEndpoint = "wallet/offers/get-active-offers.php";
    public string buyCoinPackEndpoint = BuyEndpoint;
    public string legacyOffersEndpoint = LudoMivelMivelShopLegacyAdapter.LegacyOffersEndpoint;
    public string legacyBuyCoinPackEndpoint = LudoMivelMivelShopLegacyAdapter.LegacyBuyCoinPackEndpoint;
    public bool coinPackPurchaseEndpointConnected = true, refreshOnEnable, logBinding;
    [MayBeEmpty] public LudoMivelBackendClient? backendClient;

    /// <summary>
    /// Collects the callers of RefreshForMivelShopScene until a load ends; each is told once.
    /// </summary>
    Action? afterRefresh;
    string walletCurrencyCode = "";
    /// <summary>
    /// Starts far enough back that a Refresh at clock time 0 already sees a gap of 10 seconds.
    /// </summary>
    double lastRefreshStartRealtime = -10;
    /// <summary>
    /// Raised by each load and each drop. While it is 0 there is nothing to bring up to date, so
    /// MoneyMoved does nothing.
    /// </summary>
    int refreshGeneration;
    bool initialized, isQuietLoad, bakedMivelShopSceneMode, useLegacyCoinPackPurchase;

    public event Action? ItemsChanged;

    public string DefaultPackId { get; set; } = "";
    public string DefaultOfferId { get; set; } = "";
    public bool IsLoading { get; private set; }

    /// <summary>Neither list could be read the last time.</summary>
    public bool LastRefreshFailed { get; private set; }

    /// <summary>The packs could not be read the last time, which is not to have none.</summary>
    public bool LacksPacks { get; private set; }

    /// <summary>
    /// Set by a load that got as far as rendering, even if one of its lists could not be read.
    /// </summary>
    public bool HasLoaded { get; private set; }

    public MivelShopWallets? WalletSnapshot { get; private set; }

    public bool IsFreshAuthoredRuntime => bakedMivelShopSceneMode || LudoMivelMivelShopFreshLayoutMarker.Marks(Node);

    public string CurrentMivelCoinsDisplay => LudoMivelSession.HasAuthToken
        ? FormatCoins(ReplyObjects.Cut(decimal.Round(ParseDecimal(WalletSnapshot?.WyvornCoins)))) + " MVC"
        : "Sign in";

    /// <summary>
    /// "--" stands for a balance that is not known, as distinct from one of zero.
    /// </summary>
    public string CurrentWalletDisplay => !LudoMivelSession.HasAuthToken ? "Sign in to buy"
        : WalletSnapshot is null ? "--" : FormatMoney(WalletSnapshot.Cash, walletCurrencyCode);

    internal ShopChrome Chrome => field ??= new(this);
    internal PackRows Packs => field ??= new(this);
    internal OfferRows Offers => field ??= new(this);

    /// <summary>
    /// When this returns false, the view is null in spite of its type.
    /// </summary>
    public bool TryGetPack(string? packId, out MivelShopPackView view) =>
        Packs.Views.TryGetValue(packId ?? "", out view!);

    public bool TryGetOffer(string? offerId, out MivelShopOfferView view) =>
        Offers.Views.TryGetValue(offerId ?? "", out view!);

    public IEnumerable<string> GetPackIds() => Packs.Views.Keys;

    public IEnumerable<string> GetOfferIds() => Offers.Views.Keys;

    public void PublishItemsChanged() => ItemsChanged?.Invoke();

    /// <summary>
    /// Turning the mode on also ends the refresh on enabling; turning it off does not bring that
    /// back.
    /// </summary>
    public void ConfigureBakedMivelShopSceneMode(bool enabled)
    {
        bakedMivelShopSceneMode = enabled;
        if (enabled) refreshOnEnable = false;
    }

    public void PrepareForMivelShopSceneClose()
    {
        // A running purchase keeps the load and the callbacks as they are.
        if (IsBuying) return;
        afterRefresh = null;
        DropRefresh();
    }

    public void RefreshForMivelShopScene(Action? completed)
    {
        // Added before Refresh, which may run the callbacks at once when the last load is recent.
        afterRefresh += completed;
        Refresh();
    }

    public void Refresh()
    {
        // The load on its way will run the callbacks when it ends.
        if (IsLoading) return;
        // After a load begun at 100.0, a call at 101.5 is answered from what is held and one at
        // 102.0 loads again. A failed load lifts the wait.
        if (App.Clock.RealTime - lastRefreshStartRealtime < RefreshGap && !LastRefreshFailed) RunCallbacks();
        else Load();
    }

    /// <summary>What was read a moment ago, or is on its way, is out of date. Until it is read anew it stays.</summary>
    public void MoneyMoved()
    {
        // A quiet load leaves the cards alone if it fails, so there must be something loaded to
        // leave. One that replaces a load that was not quiet is not quiet either. During a
        // purchase nothing happens here, because the purchase calls this itself once it is over.
        if (!IsBuying && refreshGeneration > 0) Load(isQuiet: HasLoaded && (!IsLoading || isQuietLoad));
    }

    /// <summary>What has ended meanwhile leaves the shop, and what came after it is there.</summary>
    public void FollowClock()
    {
        // An ended item stays listed until the new load is in, so without the check on IsLoading
        // each call would start the load over.
        if (!IsLoading && Packs.Views.Values.Select(pack => pack.EndAt)
            .Concat(Offers.Views.Values.Select(offer => offer.Offer.EndAt)).Any(end => TimeLeft(end) <= TimeSpan.Zero))
            MoneyMoved();
    }

    protected override void OnWake()
    {
        EnsureEndpointDefaults();
        if (!IsFreshAuthoredRuntime) Chrome.EnsureSectionChrome();
    }

    protected override void OnEnable()
    {
        var isFirst = !initialized;
        initialized = true;
        if (!IsFreshAuthoredRuntime) ReadyOlderPanel(isFirst);
    }

    protected override void OnDisable() => DropRefresh();

    protected override void OnDestroy() => Chrome.RemoveOwnedButtonListeners();

    /// <summary>
    /// The new number disowns the load under way, and clearing IsLoading lets the next one start
    /// without waiting for it.
    /// </summary>
    void DropRefresh() => (refreshGeneration, IsLoading) = (refreshGeneration + 1, false);

    void Load(bool isQuiet = false)
    {
        if (!Node.IsActive) return;
        EnsureEndpointDefaults();
        LudoMivelSession.SyncFromCanonicalLogin();
        // Only an empty shop gets placeholders; a refresh over existing cards leaves them in view.
        if (Packs.Views.Count + Offers.Views.Count == 0)
        {
            if (!bakedMivelShopSceneMode) ClearDemoContent();
            if (Chrome.IsFunctional) Chrome.PrepareFunctionalOffersForBackend();
            Chrome.ApplyLoadingPlaceholders();
        }
        if (!LudoMivelSession.HasAuthToken) Chrome.SetFunctionalWyvornCoinsMessage("Sign in");
        // The load needs the line to the backend, so the wiring comes before its start.
        AutoWire();
        (IsLoading, isQuietLoad) = (true, isQuiet);
        (lastRefreshStartRealtime, useLegacyCoinPackPurchase) = (App.Clock.RealTime, false);
        // The load keeps its own number. If load 3 is still out when load 4 starts, the test
        // handed to load 3 compares 3 with 4 and turns false.
        var generation = ++refreshGeneration;
        if (!isQuiet) Chrome.SetRetryVisible(false);
        new ShopLoad(this, () => this != null && generation == refreshGeneration, CompleteRefresh).Start();
    }

    void CompleteRefresh(ShopLoad load)
    {
        (IsLoading, LastRefreshFailed, WalletSnapshot) = (false, !load.ReadPacks && !load.ReadOffers, load.Wallets);
        // A quiet load that lacks either list keeps the cards on show and renews only the
        // balances. It counts as failed even if one list came, so the next Refresh need not wait
        // out the gap.
        if (isQuietLoad && !(load.ReadPacks && load.ReadOffers))
        {
            LastRefreshFailed = true;
            PublishItemsChanged();
            RunCallbacks();
            return;
        }
        (HasLoaded, LacksPacks) = (true, !load.ReadPacks);
        // Load has reset this flag, and it is only ever raised here, so a purchase that found the
        // older endpoint in the meantime is not overruled.
        useLegacyCoinPackPurchase |= load.HasOlderPacks;
        // Packs that arrive open buying again after a reply without an endpoint had closed it; an
        // empty list changes nothing.
        coinPackPurchaseEndpointConnected |= load.Packs is not [];
        // The first pack that names a currency decides, in the order of the reply; if none does,
        // the player's country decides. It has to be set before the wallet is displayed below.
        walletCurrencyCode = load.Packs.Select(pack => pack.CurrencyCode).FirstOrDefault(code => code != "")
            ?? LudoMivelRuntimeFallbackResolver.ResolveCurrencyCode(preferredCountry: LudoMivelSession.CountryCode);
        // The sort is stable, so packs of equal priority keep the order of the reply.
        MivelShopPackView[] packs =
            [.. load.Packs.OrderByDescending(pack => pack.Priority)
                .Select(pack => new MivelShopPackView(pack, WalletSnapshot))];
        MivelShopOfferView[] offers =
            [.. load.Offers.OrderByDescending(offer => offer.Priority).Select(offer => new MivelShopOfferView(offer))];
        // Null when there are no packs.
        Packs.Featured = packs.MaxBy(view => view.Pack.BonusRatio);
        Packs.Render(packs, view => view.Id);
        Offers.Render(offers, view => view.Id);
        (DefaultPackId, DefaultOfferId) = (packs.FirstOrDefault()?.Id ?? "", offers.FirstOrDefault()?.Id ?? "");
        if (!IsFreshAuthoredRuntime) Chrome.ShowCards();
        // The failure notes follow the rendering, which treats a list that could not be read like
        // an empty one.
        if (!load.ReadPacks) Chrome.ShowFailure(ShopSection.Packs);
        if (!load.ReadOffers) Chrome.ShowFailure(ShopSection.Offers);
        if (WalletSnapshot is null && LudoMivelSession.HasAuthToken)
            Chrome.SetFunctionalWyvornCoinsMessage("Unavailable");
        Chrome.ApplyFunctionalWalletDisplay();
        if (logBinding) Log.Info($"[MivelShop] Bound {packs.Length} packs and {offers.Length} offers.");
        PublishItemsChanged();
        RunCallbacks();
    }

    void RunCallbacks()
    {
        // The list is emptied before it is run, so a callback that asks for another refresh joins
        // a new list and is not lost.
        var waiting = afterRefresh;
        afterRefresh = null;
        waiting?.Invoke();
    }

    void ClearDemoContent()
    {
        if (LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly) return;
        Packs.ClearDemoContent();
        Offers.ClearDemoContent();
        DefaultPackId = DefaultOfferId = "";
    }

    /// <summary>A shop without a lobby brings its own line to the backend.</summary>
    void AutoWire()
    {
        if (backendClient == null) backendClient = LudoMivelBackendClient.ResolveActive();
        backendClient ??= new Node("MivelShopBackendClient").Add<LudoMivelBackendClient>();
        backendClient.Node.Active = true;
        backendClient.config ??= LudoMivelBackendConfig.Load();
    }

    void EnsureEndpointDefaults()
    {
        // Packs from the newer endpoint must not be bought through the older one, so such a mix is
        // set right before each load and purchase. Running it again changes nothing more.
        if (coinPacksEndpoint.Word().Contains("mivelshop") && BuysTheOlderWay) buyCoinPackEndpoint = BuyEndpoint;
        legacyBuyCoinPackEndpoint =
            legacyBuyCoinPackEndpoint.Or(LudoMivelMivelShopLegacyAdapter.LegacyBuyCoinPackEndpoint);
    }
}
