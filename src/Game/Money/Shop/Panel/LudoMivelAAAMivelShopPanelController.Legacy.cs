/*
 * Runs the older forms of the shop panel: it readies the panel, lays out its tabs and lists, and
 * ties cards and buttons to selection, purchase or deposit. ReadyOlderPanel repairs the structure,
 * picks the tab or the defaults and then refreshes the binder; LayOutOlderTab repairs a tab at
 * once and again a frame later. Listeners go through Own, which records them in
 * ownedButtonListeners so that rebinding replaces them and OnDestroy removes them.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The shop as a panel of home: one scrolling page ("functional"), or two tab pages with rows from templates.
public sealed partial class LudoMivelAAAMivelShopPanelController
{
    const float ReadyGap = 2;

    readonly Dictionary<Button, Action> ownedButtonListeners = [];
    double? readiedAt;
    Routine? tabLayoutRoutine;

    bool IsTabbedOlderPanel => !IsFreshAuthored && !Binder.Chrome.IsFunctional;

    public void BindPackButton(string packId, bool openPurchaseSummary)
    {
        var card = Binder.Packs.CardOf(packId);
        foreach (var node in (Node?[])[BuyButtonOf(packId), card])
            Own(node, openPurchaseSummary
                ? () => HandlePackBuyClick(packId)
                : () => SelectPack(packId, animate: false));
    }

    /// <summary>Offered: lets a pack's button ask for the top-up that it lacks.</summary>
    public void BindTopUpPackButton(string packId) => Own(BuyButtonOf(packId), () =>
    {
        SelectPack(packId, animate: false);
        Home?.PreviewMivelShopTopUp();
    });

    protected override void OnStart()
    {
        if (!IsTabbedOlderPanel) return;
        LudoMivelAAATextEmojiSupport.ApplyAllInChildren(Node, cleanPrices: true);
        LudoMivelAAAMivelShopPanelLayout.Apply(Node);
        RepairLists();
    }

    protected override void OnDestroy()
    {
        foreach (var (button, listener) in ownedButtonListeners) button.OrNull()?.Clicked.Remove(listener);
    }

    void RestOlderLayout() => Get<LudoMivelAAAMivelShopPanelLayoutDriver>()?.ConfigureBakedMivelShopSceneMode(true);

    void EquipOlderPanel()
    {
        Node.GetOrAdd<LudoMivelAAAMivelShopPanelLayout>();
        Node.GetOrAdd<LudoMivelAAAMivelShopPanelInteractions>();
        SelectTab(defaultTabId, animate: false);
    }

    /// <summary>
    /// A call within ReadyGap seconds of the last full run selects the tab at most. After a run at
    /// 10.0, one at 11.5 is cut short and one at 12.0 runs in full; the short one doesn't move
    /// readiedAt. The first call runs in full, since a comparison with null is false.
    /// </summary>
    void ReadyOlderPanel(string tab)
    {
        if (App.Clock.UnscaledTime - readiedAt < ReadyGap)
        {
            if (tab != "" && IsTabbedOlderPanel) SelectTab(tab, animate: false);
            return;
        }
        readiedAt = App.Clock.UnscaledTime;
        var wantsOffers = tab.SameAs(ShopTab.Offers);
        if (IsTabbedOlderPanel) LudoMivelAAAMivelShopPanelLayout.RepairScrollStructure(Node);
        else LudoMivelAAAMivelShopPanelLayoutUtility.EnsureMivelShopLayoutVisible(Node, scrollToTop: !wantsOffers);
        if (IsTabbedOlderPanel && tab != "") SelectTab(tab);
        else ApplyDefaultsFromBinder();
        Binder.Refresh();
        if (!IsTabbedOlderPanel && wantsOffers && IsActiveAndEnabled) Run(ScrollToOffers());
    }

    void LayOutOlderTab(string tab)
    {
        RepairTab(tab);
        // A pass still waiting for the previous tab is dropped, so that it can't lay out over this
        // one.
        tabLayoutRoutine?.Stop();
        tabLayoutRoutine = IsActiveAndEnabled ? Run(LayOutNextFrame(tab)) : null;
    }

    void RepairTab(string tab)
    {
        if (tab == ShopTab.Offers)
        {
            LudoMivelAAAMivelShopPanelLayout.RefreshOffersTab(Node);
            LudoMivelAAAMivelShopListLayout.RepairOfferList(Node);
        }
        else LudoMivelAAAMivelShopListLayout.RepairPackList(Node);
        Get<LudoMivelAAAMivelShopPanelLayout>()?.Refresh();
    }

    void RepairLists()
    {
        LudoMivelAAAMivelShopListLayout.RepairPackList(Node);
        LudoMivelAAAMivelShopListLayout.RepairOfferList(Node);
    }

    IEnumerator LayOutNextFrame(string tab)
    {
        yield return null;
        // The tab may have been left during the frame.
        if (IsFreshAuthored || Tabs.PageOf(tab) is not { IsActive: true } page) yield break;
        RepairTab(tab);
        LudoMivelAdditiveSceneCacheVisibility.ForceRebuildLayout(page);
        page.GetBelow<ScrollView>()?.VerticalPosition = 1;
    }

    IEnumerator ScrollToOffers()
    {
        yield return null;
        yield return null;
        if (LudoMivelAAAMivelShopPanelLayoutUtility.FindOuterScroll(Node) is not { } scroll) yield break;
        Layout.Settle();
        // How far the page can scroll, where position 1 is the top and 0 the bottom. A content of
        // 3000 in a viewport of 1000 gives 2000: a card centre at Y -500 leads to 1 - 0.25 = 0.75,
        // and one at -2500 is clamped to 0. Without room to scroll or an offers card the position
        // is 0 too.
        var spare = scroll.Content?.Height - scroll.Viewport?.Height ?? 0;
        scroll.VerticalPosition = spare > 1 && Node.MaybeBelow(ShopSection.Offers.Card) is { } card
            ? 1 - Math.Clamp(-scroll.Content!.FromScreen(card.Box.ToScreen(card.Box.Rect.Center)).Y / spare, 0, 1)
            : 0;
    }

    void RebindOlderCards()
    {
        foreach (var id in Binder.GetPackIds()) BindPackButton(id, openPurchaseSummary: true);
        foreach (var id in Binder.GetOfferIds())
        {
            var card = Binder.Offers.CardOf(id);
            Own(card, () => SelectOffer(id, animate: false));
            // A card without an offer button is bound twice, and the second listener replaces the
            // first: a tap on it then goes to the deposit, which selects the offer as well.
            Own(card.MaybeAt(LudoMivelAAAMivelShopCardClick.OfferButton) ?? card,
                () => HandleOfferDepositClick(id));
        }
        RepairLists();
    }

    Node? BuyButtonOf(string packId) => Node.MaybeBelow(LudoMivelAAAMivelShopCardClick.BuyPrefix + packId);

    void Own(Node? node, Action listener)
    {
        if (node?.Get<Button>() is not { } button) return;
        node.Get<LudoMivelAAAMivelShopCardClick>()?.RelinquishButtonOwnership();
        // Destroyed buttons compare equal to null but are still keys. The array is needed because
        // the loop changes the dictionary.
        foreach (var gone in ownedButtonListeners.Keys.Where(known => known == null).ToArray())
            ownedButtonListeners.Remove(gone);
        // Without this, one tap would run both the old action and the new one.
        if (ownedButtonListeners.Remove(button, out var earlier)) button.Clicked.Remove(earlier);
        button.Clicked.Add(ownedButtonListeners[button] = listener);
    }
}
