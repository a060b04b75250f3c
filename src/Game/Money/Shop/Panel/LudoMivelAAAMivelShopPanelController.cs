/*
 * Drives a shop panel: it keeps the chosen tab, pack and offer, and copies the chosen card's
 * figures into the summary rows. An ordinary panel opens through OnEnable and AfterOpen, while a
 * baked scene first hands over a state that OnMivelShopSceneOpened applies when the node is
 * active. Both paths read packs and offers from the binder, whose ItemsChanged is heard only
 * between OnEnable and OnDisable. IsFreshAuthored parts the newer layout, whose tabs only switch
 * pages, from the older one, which is also laid out again in code.
 */
namespace LudoMivel.Game;

/// <summary>A shop panel's tabs and selection. It shows what its binder holds and never asks the backend.</summary>
[Single]
public sealed partial class LudoMivelAAAMivelShopPanelController : Component, IOpenedPanel
{
    public string defaultTabId = ShopTab.Packs, defaultPackId = "", defaultOfferId = "";

    /// <summary>
    /// Nodes whose swell is still running. OnDisable sets them back to scale one and empties the
    /// set, since an entry left behind would block later pulses of that node.
    /// </summary>
    readonly HashSet<Node> pulsing = [];
    /// <summary>
    /// The pending tab outranks defaultTabId at the next OnEnable, which then empties it, so it
    /// counts for one opening.
    /// </summary>
    string pendingOpenTabId = "", selectedPackId = "", selectedOfferId = "";

    // What a notice pointed at, until its card is there.
    string wishedPackId = "", wishedOfferId = "";
    bool bakedMivelShopSceneMode;
    /// <summary>
    /// Null when there is nothing to apply. It is cleared on use, so that enabling the panel again
    /// does not put an old state over what the player chose since.
    /// </summary>
    LudoMivelMivelShopSceneState? pendingSceneState;
    LudoMivelAAAHomeController? mivelShopSceneHome;

    LudoMivelAAAMivelShopPanelBackendBinder Binder =>
        field ??= Node.GetOrAdd<LudoMivelAAAMivelShopPanelBackendBinder>();

    ShopTabs Tabs => field ??= new(Node, SelectTab);

    LudoMivelAAAHomeController? Home =>
        mivelShopSceneHome.OrNull() ?? Find.First<LudoMivelAAAHomeController>(inactive: true);

    bool IsFreshAuthored => bakedMivelShopSceneMode || LudoMivelMivelShopFreshLayoutMarker.Marks(Node);

    /// <summary>
    /// The default counts only when the binder does not know the selected id.
    /// </summary>
    MivelShopPackView? ActivePack =>
        Binder.TryGetPack(selectedPackId, out var pack) || Binder.TryGetPack(defaultPackId, out pack) ? pack : null;

    MivelShopOfferView? ActiveOffer =>
        Binder.TryGetOffer(selectedOfferId, out var offer) || Binder.TryGetOffer(defaultOfferId, out offer)
            ? offer : null;

    /// <summary>
    /// Has to come before the panel is enabled, because OnEnable is where the pending tab is read.
    /// </summary>
    public void PrepareOpenTab(string? tabId) => pendingOpenTabId = defaultTabId = tabId.Or(ShopTab.Packs);

    public void EnsurePanelReady(string? tabId)
    {
        WireTabs();
        if (IsFreshAuthored) ApplyDefaultsFromBinder();
        else ReadyOlderPanel(tabId ?? "");
    }

    /// <summary>Offered: opens the shop at its packs.</summary>
    public void OpenCoinPacksSection() => EnsurePanelReady(ShopTab.Packs);

    /// <summary>Offered: opens the shop at its offers.</summary>
    public void OpenOffersSection() => EnsurePanelReady(ShopTab.Offers);

    public void WireTabs() => Tabs.Wire();

    public void SelectTab(string tabId) => SelectTab(tabId, animate: true);

    /// <summary>
    /// A fresh panel stores one of the two known names, while an older one keeps the name as given:
    /// "bonus" is stored as "packs" on the first and as "bonus" on the second, and both show the
    /// packs page. A fresh panel also returns before the pulse, so animate matters only to older
    /// ones.
    /// </summary>
    public void SelectTab(string tabId, bool animate)
    {
        defaultTabId = IsFreshAuthored ? ShopTab.Of(tabId) : tabId;
        var shown = defaultTabId == ShopTab.Offers ? ShopTab.Offers : ShopTab.Packs;
        WireTabs();
        Tabs.Show(shown);
        if (IsFreshAuthored) return;
        LayOutOlderTab(shown);
        if (animate) Pulse(Tabs.PageOf(shown));
    }

    public void SelectPack(string packId, bool animate = true)
    {
        // Both ids become the same, so an id unknown to the binder leaves ActivePack null and the
        // summary keeps its earlier text.
        selectedPackId = defaultPackId = packId;
        if (ActivePack is { } pack)
            Summarize(("PackRow", pack.Title), ("CoinsRow", pack.Coins), ("CostRow", pack.Cost),
                ("SourceRow", pack.Source), ("Best", pack.Cost));
        if (animate) Pulse(Binder.Packs.CardOf(packId));
    }

    public void SelectOffer(string offerId, bool animate = true)
    {
        selectedOfferId = defaultOfferId = offerId;
        if (ActiveOffer is { } offer)
            Summarize(("Balance", offer.Receives), ("Bonus", offer.Bonus), ("Best", offer.Price));
        if (animate) Pulse(Binder.Offers.CardOf(offerId));
    }

    /// <summary>
    /// The wish outlives this call when its card is not there yet. An id of 0 or less sets no new
    /// wish, but still retries an earlier one.
    /// </summary>
    public void HighlightCoinPack(int coinPackId)
    {
        if (coinPackId > 0) wishedPackId = $"{coinPackId}";
        PointAtWish();
    }

    public void HighlightOffer(int offerId)
    {
        if (offerId > 0) wishedOfferId = $"{offerId}";
        PointAtWish();
    }

    public void HandlePackSelectClick(string packId)
    {
        if (!packId.IsBlank()) SelectPack(packId);
    }

    public void HandleOfferSelectClick(string offerId)
    {
        if (!offerId.IsBlank()) SelectOffer(offerId);
    }

    /// <summary>
    /// The navigator closes the shop when it owns the way back or when this panel stands in the
    /// shop's own scene; otherwise home handles it like any other panel's back.
    /// </summary>
    public void ClosePanelFromHeader()
    {
        var navigator = LudoMivelSceneNavigator.Active ?? Find.First<LudoMivelSceneNavigator>(inactive: true);
        if (navigator is not null && (navigator.MivelShopOwnsBack || Node.Scene?.Name == SceneNames.MivelShop))
            navigator.CloseMivelShop();
        else CloseShopPanel();
    }

    public void CloseShopPanel() => Home?.HandlePanelBack();

    /// <summary>
    /// Only stores the state. It is applied by OnMivelShopSceneOpened, called directly or from
    /// OnEnable.
    /// </summary>
    public void ConfigureForBakedMivelShopScene(LudoMivelAAAHomeController? home, LudoMivelMivelShopSceneState state)
    {
        (bakedMivelShopSceneMode, mivelShopSceneHome, pendingSceneState) = (true, home, state);
        Binder.ConfigureBakedMivelShopSceneMode(true);
        RestOlderLayout();
    }

    /// <summary>Offered: sets up and opens in one step.</summary>
    public void InitializeForMivelShopScene(LudoMivelAAAHomeController? home, LudoMivelMivelShopSceneState state)
    {
        ConfigureForBakedMivelShopScene(home, state);
        OnMivelShopSceneOpened();
    }

    /// <summary>Applies the state that the scene handed over, once.</summary>
    public void OnMivelShopSceneOpened()
    {
        // On an inactive node the state stays pending, and OnEnable of a baked panel calls here
        // again.
        if (!Node.IsActive || pendingSceneState is not { } state) return;
        pendingSceneState = null;
        (selectedPackId, selectedOfferId) =
            (state.SelectedPackId.Or(selectedPackId), state.SelectedOfferId.Or(selectedOfferId));
        SelectTab(state.ActiveTab.Or(defaultTabId), animate: false);
        ApplyDefaultsFromBinder();
        // Highlights come after the defaults, which would otherwise replace the highlighted pack
        // or offer.
        HighlightCoinPack(state.HighlightCoinPackId);
        HighlightOffer(state.HighlightOfferId);
    }

    /// <summary>
    /// The tab is read from the pages themselves; the stored name decides only when both or neither
    /// of them is shown.
    /// </summary>
    public LudoMivelMivelShopSceneState CaptureMivelShopSceneState() => new()
    {
        ActiveTab = Tabs.Observed(defaultTabId),
        SelectedPackId = selectedPackId,
        SelectedOfferId = selectedOfferId,
        ScrollPosition = 1,
    };

    public bool TryHandleMivelShopSceneBack()
    {
        if (Binder.HoldsPlayer) HomeLobby.Tell(ShopWords.PleaseWait);
        return Binder.HoldsPlayer;
    }

    public void PrepareForMivelShopSceneClose() => Binder.PrepareForMivelShopSceneClose();

    /// <summary>
    /// Readying comes first because it may select the defaults, and the wished cards must have the
    /// last word.
    /// </summary>
    void IOpenedPanel.AfterOpen(PanelWish wish)
    {
        EnsurePanelReady(wish.Tab);
        HighlightCoinPack(wish.CoinPackId);
        HighlightOffer(wish.OfferId);
    }

    protected override void OnWake()
    {
        if (IsFreshAuthored) defaultTabId = Tabs.Observed(defaultTabId);
        else EquipOlderPanel();
        WireTabs();
    }

    protected override void OnEnable()
    {
        readiedAt = null;
        Binder.ItemsChanged += OnItemsChanged;
        var tab = pendingOpenTabId.Or(defaultTabId);
        pendingOpenTabId = "";
        if (bakedMivelShopSceneMode) OnMivelShopSceneOpened();
        else
        {
            // EnsurePanelReady picks only the pack and offer on a fresh panel, so its tab is
            // chosen here, without motion.
            if (IsFreshAuthored) SelectTab(tab.Or(Tabs.Observed(null)), animate: false);
            EnsurePanelReady(tab);
        }
    }

    protected override void OnDisable()
    {
        Binder.ItemsChanged -= OnItemsChanged;
        foreach (var target in pulsing) target.OrNull()?.Box.Scale = Vector2.One;
        pulsing.Clear();
    }

    /// <summary>
    /// The wish comes last, so that a card which has just arrived wins over the default selection.
    /// </summary>
    void OnItemsChanged()
    {
        ApplyDefaultsFromBinder();
        if (IsTabbedOlderPanel) RebindOlderCards();
        PointAtWish();
    }

    /// <summary>
    /// A wish is emptied only after its card was found and selected; until then each change of
    /// items tries again. Pack and offer are handled apart, so one may wait while the other is
    /// done.
    /// </summary>
    void PointAtWish()
    {
        if (Binder.Packs.CardOf(wishedPackId) is { } pack)
        {
            SelectPack(wishedPackId);
            Run(Reveal(pack));
            wishedPackId = "";
        }
        if (Binder.Offers.CardOf(wishedOfferId) is { } offer)
        {
            SelectOffer(wishedOfferId);
            Run(Reveal(offer));
            wishedOfferId = "";
        }
    }

    /// <summary>
    /// The binder's default goes first, then the panel's own, which SelectPack and SelectOffer keep
    /// at the last choice. With no binder default and "12" chosen before, "12" is selected again;
    /// with both empty nothing is.
    /// </summary>
    void ApplyDefaultsFromBinder()
    {
        if (Binder.DefaultPackId.Or(defaultPackId) is not "" and var pack) SelectPack(pack, animate: false);
        if (Binder.DefaultOfferId.Or(defaultOfferId) is not "" and var offer) SelectOffer(offer, animate: false);
    }

    static IEnumerator Reveal(Node card)
    {
        // Fresh rows have no place yet, and a page that opens scrolls to where it was left.
        yield return Wait.RealSeconds(0.3f);
        // After the wait the card may be gone, or may have no scroll view above it; then nothing
        // scrolls.
        card.OrNull()?.GetAbove<ScrollView>()?.Reveal(card.Box, 12);
    }

    /// <summary>
    /// "PackRow" writes to the label on the child Value of MivelShopSummaryPackRow. Rows that this
    /// layout lacks are skipped.
    /// </summary>
    void Summarize(params (string Row, string Value)[] rows)
    {
        foreach (var (row, value) in rows)
            Node.MaybeBelow("MivelShopSummary" + row)?.MaybeChild("Value")?.Get<Label>()?.Text = value;
    }

    /// <summary>One at a time for each target, or the second would take a swollen size for its rest.</summary>
    void Pulse(Node? target)
    {
        // Adding to the set is the last test, so a target is recorded only when its swell really
        // starts.
        if (IsActiveAndEnabled && target is not null && target.Get<LudoMivelMivelShopControl3D>() is null
            && pulsing.Add(target)) Run(Swell(target, target.Box.Scale));
    }

    /// <summary>
    /// Grows to 1.03 of the rest size at 0.4 of the time, then sinks back: at 0.7 it stands at
    /// 1.015, and at the end exactly at rest.
    /// </summary>
    IEnumerator Swell(Node target, Vector2 rest)
    {
        yield return UIEase.Tween(this, 0.2f, share => target.OrNull()?.Box.Scale =
            rest * (1 + 0.03f * (share < 0.4f ? share / 0.4f : (1 - share) / 0.6f)), Ease.Evenly);
        pulsing.Remove(target);
    }
}
