/*
 * ApplyMivelShopLayout is the usual way in: it turns away nested calls, panels without the
 * functional layout and marked ones, then picks the V2 form or the one-page form. Both go through
 * Pass, which places header and scroll, prepares the content, sizes the cards by Remeasure or
 * Normalize, rebuilds the layout and only then scrolls. The applying flag and lastPass are static,
 * so they are shared between panels. PlaceChromeAndScroll must come before
 * EnsureUnifiedFunctionalScroll, since the latter replaces the scroll's movement on V2 panels.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays out the shop panels that are one scrolling page under a fixed header. "MivelShopScene" replaced them; shown in
/// "Legacy.Shop.OnePage" and "Legacy.Shop.V2".
/// </summary>
public static class LudoMivelAAAMivelShopPanelLayoutUtility
{
    public const string Marker = ShopChrome.FunctionalRoot, ChromeName = "MivelShopPanelChrome";
    public const string CoinsCard = "MivelShopWyvornCoinsCard";
    public const float WyvornCardHeight = 128 * HtmlScale, LeastCardHeight = 72 * HtmlScale;
    public const float ContentSpacing = 12 * HtmlScale, OfferSpacing = 9 * HtmlScale;
    public const float FunctionalOfferRowHeight = OfferRows.FunctionalOfferRowHeight;

    /// <summary>
    /// Holds the latest one-page pass, so that a second unforced request for the same panel in the
    /// same frame does no work; V2 passes are not recorded.
    /// </summary>
    static readonly PerRun<(Node? Panel, long Frame)> lastPass = new(() => (null, -1));

    /// <summary>
    /// True while Pass runs, so a layout request raised by the pass itself ends at once instead of
    /// recursing.
    /// </summary>
    static bool applying;

    public static float Wf(float px) => Scaled(px);

    public static void Join()
    {
        foreach (var name in LudoMivelAAAMivelShopPanelLocator.PanelNames)
            PanelHooks.Current.Layouts[name] = new(EnsureMivelShopLayoutVisible);
    }

    public static bool HasFunctionalMivelShopLayout(Node? panel) => ShopChrome.HasFunctionalLayout(panel);

    public static bool HasMivelShopV2Layout(Node? panel) => panel?.MaybeBelow("MivelShopV2Root") is not null;

    public static ScrollView? FindOuterScroll(Node? panel) => ShopChrome.OuterScroll(panel);

    public static void EnsureMivelShopLayoutVisible(Node? panel, bool scrollToTop) =>
        ApplyMivelShopLayout(panel, scrollToTop);

    /// <summary>
    /// Forced, because rows bound after a pass in this frame would otherwise stay unmeasured; the
    /// page is not sent to the top.
    /// </summary>
    public static void RebuildAfterContentBind(Node? panel) =>
        ApplyMivelShopLayout(panel, scrollToTop: false, force: true);

    public static void ApplyMivelShopLayout(Node? panel, bool scrollToTop, bool force = false)
    {
        if (applying || !HasFunctionalMivelShopLayout(panel) || LudoMivelMivelShopFreshLayoutMarker.Marks(panel!))
            return;
        if (HasMivelShopV2Layout(panel)) ApplyMivelShopV2Layout(panel, scrollToTop);
        else if (force || lastPass.Value != (panel, App.Clock.Frame))
        {
            lastPass.Value = (panel, App.Clock.Frame);
            Pass(panel!, scrollToTop, Normalize);
        }
    }

    /// <summary>
    /// Checks neither the marker nor the frame, and takes the caller's word that the panel has the
    /// V2 form.
    /// </summary>
    public static void ApplyMivelShopV2Layout(Node? panel, bool scrollToTop)
    {
        if (panel != null && !applying) Pass(panel, scrollToTop, Remeasure);
    }

    public static void EnsureUnifiedFunctionalScroll(Node? panel)
    {
        if (panel == null) return;
        if (!HasMivelShopV2Layout(panel))
            foreach (var section in ShopSection.Both)
            {
                Unwrap(panel, section.SlotList);
                SizeSectionCard(panel.MaybeBelow(section.Card));
            }
        else if (FindOuterScroll(panel) is { Content: { } content } scroll)
        {
            (scroll.Horizontal, scroll.Vertical, scroll.Movement) = (false, true, ScrollMovement.Clamped);
            content.Node.GetOrAdd<ColumnGroup>();
            content.Node.GetOrAdd<FitContent>();
            StackContent(content);
        }
    }

    static void Pass(Node panel, bool scrollToTop, Action<Node> sizeCards)
    {
        applying = true;
        try
        {
            panel.Get<LudoMivelAAAMivelShopPanelLayout>()?.DisableRuntimeApply();
            PlaceChromeAndScroll(panel);
            EnsureUnifiedFunctionalScroll(panel);
            sizeCards(panel);
            if (FindOuterScroll(panel) is not { Content: { } content } scroll) return;
            // Heights must be settled before the scroll moves, as its top depends on the content's
            // size.
            Layout.Rebuild(content);
            if (!scrollToTop) return;
            // Leftover speed would carry the page away from the top again.
            scroll.Stop();
            SafeScrollToTop(scroll);
        }
        finally
        {
            // Reset even when a step throws, or later layout requests would be ignored.
            applying = false;
        }
    }

    static void PlaceChromeAndScroll(Node panel)
    {
        if (panel.MaybeBelow("Inner") is not { } inner || inner.MaybeChild(ChromeName) is not { } chrome
            || inner.MaybeChild("Scroll") is not { } scroll) return;
        // The header hangs across the full width, so a width delta of -2 * PadX leaves PadX free
        // on either side.
        chrome.Box.HangFromTop().Put(new(0, -PadTop), new(-2 * PadX, HeaderChromeHeight));
        (chrome.MaybeChild("MivelShopPanelHeader") ?? chrome.MaybeChild("MivelShopHighVisPanelHeader")
            ?? chrome.Children.FirstOrDefault())?.Box.FillParent();
        scroll.Box.FillParent().Stretch(PadX, PadBottom, PadX, HeaderChromeHeight + PadTop + ChromeScrollGap);
        chrome.MoveLast();
        if (scroll.Get<ScrollView>() is not { } view) return;
        view.MakeElastic();
        (view.Elasticity, view.Inertia, view.Deceleration) = (0.12f, true, 0.135f);
    }

    /// <summary>The page stays where the player has scrolled it.</summary>
    static void StackContent(Box content)
    {
        content.HangFromTop().Put(content.Position with { X = 0 }, content.SizeDelta with { X = 0 });
        content.Node.Stacking(ContentSpacing);
        content.Node.Get<FitContent>()?.FitHeightOnly();
    }

    /// <summary>A list of a still older form had a scroll of its own.</summary>
    static void Unwrap(Node panel, string listName)
    {
        if (panel.MaybeBelow(listName + "Scroll") is not { Parent: { } parent } scroll) return;
        if (scroll.MaybeAt("Viewport/" + listName) is { } list)
        {
            list.SetParent(parent);
            // The list takes the old scroll's place among its siblings, so the order in the parent
            // holds.
            list.SiblingIndex = scroll.SiblingIndex;
        }
        // A scroll that still contains either list is kept, since destroying it would take the
        // list along.
        if (!scroll.EachNamed(ShopSection.Packs.SlotList, ShopSection.Offers.SlotList).Any()) scroll.Hidden().Destroy();
    }

    static void Normalize(Node panel)
    {
        // The heights measured below come from these groups, so disabled ones are switched on
        // first.
        foreach (var group in panel.EachBelow<LayoutGroup>(inactive: true)) group.Enabled = true;
        if (FindOuterScroll(panel)?.Content is { } content) StackContent(content);
        if (panel.MaybeBelow(CoinsCard) is { } coins)
        {
            coins.AsRow(WyvornCardHeight);
            coins.MaybeChild("Inner")?.Unfit();
            coins.MaybeChild("Inner")?.Box.FillParent().Node.Stacking();
        }
        if (panel.Maybe<GridGroup>(ShopSection.Packs.SlotList) is { } grid) grid.Node.Growing(grid.CellSize.Y);
        if (panel.MaybeBelow(ShopSection.Offers.SlotList) is { } offers)
        {
            offers.Stacking(OfferSpacing);
            offers.Growing(FunctionalOfferRowHeight);
            foreach (var row in offers.Children)
                if (row.Active) row.AsRow(FunctionalOfferRowHeight);
        }
        FitCells(panel);
        // Cards come last because their heights are measured from the lists sized above.
        foreach (var section in ShopSection.Both) SizeSectionCard(panel.MaybeBelow(section.Card));
    }

    /// <summary>The cells share the grid's width, whatever the phone's.</summary>
    static void FitCells(Node panel)
    {
        if (panel.Maybe<GridGroup>(ShopSection.Packs.SlotList) is not { Limit: GridLimit.Columns } grid) return;
        Layout.Settle();
        // With a width of 900, no padding and a gap of 10, two columns share 890 and get 445 each;
        // rounding down keeps a row from outgrowing the grid.
        var room = grid.Box.Width - grid.Padding.Left - grid.Padding.Right - (grid.Spacing.X * (grid.Count - 1));
        if (grid.Node.IsActive && room > 0) grid.CellSize = grid.CellSize with { X = MathF.Floor(room / grid.Count) };
    }

    static void SizeSectionCard(Node? card)
    {
        if (card is null) return;
        if (card.MaybeChild("Inner") is { } inner)
        {
            inner.Box.HangFromTop().Put(Vector2.Zero, inner.Box.SizeDelta with { X = 0 });
            inner.Stacking();
            inner.Growing(least: -1);
        }
        var measured = card.MaybeChild("Inner") ?? card;
        // A wanted height of 1 or less counts as unmeasured and the box's present height is used;
        // either way the card gets at least LeastCardHeight.
        card.AsRow(Math.Max(LeastCardHeight, measured.WantedHeight() is > 1 and var own ? own : measured.Box.Height));
    }

    static void Remeasure(Node panel)
    {
        FitCells(panel);
        var (packs, offers) = (ShopSection.Packs, ShopSection.Offers);
        foreach (var node in panel.EachNamed(
            packs.SlotList, offers.SlotList, packs.Card, offers.Card, packs.Panel, offers.Panel))
        {
            if (!node.IsActive) continue;
            node.Get<FitContent>()?.FitHeightOnly();
            // A hint with a minimum of 100 and a wanted height of 80 keeps 100 and prefers 80: the
            // minimum can only rise here. Without a hint no height is set.
            if (node.WantedHeight() is > 0 and var height && node.Get<LayoutHint>() is { } hint)
                (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight) =
                    (Math.Max(hint.MinHeight, height), height, 0);
        }
    }
}
