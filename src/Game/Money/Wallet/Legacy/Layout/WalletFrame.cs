/*
 * Builds the pinned top of the wallet and the single scroll beneath it. PlaceChromeAndScroll puts
 * the header, hero and tab row in the chrome and starts the scroll where the chrome ends.
 * UnifyScroll takes lists out of nested scrolls and sizes the cards around them, and SizeContent
 * measures the open page to set the height of the scroll's content. The pinned positions form one
 * chain of constants, so a change to one height also shifts the blocks below it and the top of the
 * scroll.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>The older wallet's frame: a header, hero and tabs that stay, over one scroll.</summary>
public static class WalletFrame
{
    public const string Chrome = "WalletPanelChrome", HeaderRow = "WalletPanelHeader";
    public const string Hero = "WalletWideBalanceCard", TabRow = "WalletTabRow";
    public const float ChromeScrollGap = 0, ChromeSpacing = 12;
    public const float CompactHeaderHeightPx = 58, CompactHeaderHeroOverlapPx = 10, CompactHeroHeightPx = 196;
    public const float CompactHeroTabGapPx = 7, CompactTabRowHeightPx = 50, CompactTabPillHeightPx = 36;
    /// <summary>
    /// 251 + 50 = 301 design pixels, from the top of the chrome to the bottom of the tabs.
    /// </summary>
    public const float PinnedChromeHeightPx = TabsTop + CompactTabRowHeightPx;

    /// <summary>
    /// 58 - 10 = 48, so the hero starts above the header's lower edge.
    /// </summary>
    const float HeroTop = CompactHeaderHeightPx - CompactHeaderHeroOverlapPx;
    /// <summary>
    /// 48 + 196 + 7 = 251.
    /// </summary>
    const float TabsTop = HeroTop + CompactHeroHeightPx + CompactHeroTabGapPx;

    internal static readonly string[] Lists =
        ["WalletPendingList", "WalletSavedAccountsList", "WalletQuickActionsList"];

    static readonly (string Name, float Top, float Height)[] Blocks =
    [
        (HeaderRow, 0, CompactHeaderHeightPx), (Hero, HeroTop, CompactHeroHeightPx),
        (TabRow, TabsTop, CompactTabRowHeightPx),
    ];

    /// <summary>
    /// The index grows only for blocks that are found, so those present follow each other in table
    /// order without holes. The hero thus comes after the header among the siblings.
    /// </summary>
    public static void PinStickyWalletChrome(Node walletRoot, Node? chrome = null)
    {
        chrome ??= FindPanelInner(walletRoot)?.MaybeChild(Chrome);
        if (chrome is null) return;
        LudoMivelAAAWalletPanelHierarchyUtility.RemoveConflictingLayout(chrome);
        var index = 0;
        foreach (var (name, top, height) in Blocks)
        {
            if (walletRoot.MaybeBelow(name) is not { } block) continue;
            block.PutUnder(chrome, index++);
            if (name == HeaderRow)
            {
                WalletStacks.ConfigureHeaderRow(block);
                // The hero covers the lower edge of the row.
                block.Get<RowGroup>()?.Padding = new(0, 0, 0, (int)Wf(CompactHeaderHeroOverlapPx));
            }
            // Positions count upwards, so a block that starts 48 below the top gets -48, scaled by
            // Wf.
            block.Box.HangFromTop().Put(new(0, -Wf(top)), new(0, Wf(height)));
            // Ignoring the hero and the tabs keeps a layout group from moving them off the
            // positions just set.
            block.Get<LayoutHint>()?.Ignore = name != HeaderRow;
        }
    }

    internal static ScrollView? OuterScroll(Node root) => FindPanelInner(root)?.MaybeChild("Scroll")?.Get<ScrollView>();

    internal static void PlaceChromeAndScroll(Node root)
    {
        var inner = FindPanelInner(root);
        if (inner?.MaybeChild(Chrome) is not { } chrome || inner.MaybeChild("Scroll") is not { } scroll) return;
        PinStickyWalletChrome(root, chrome);
        chrome.Box.HangFromTop().Put(new(0, -PadTop), new(-2 * PadX, Wf(PinnedChromeHeightPx)));
        // The top inset adds the chrome's height to PadTop, because the chrome itself hangs PadTop
        // below the edge.
        scroll.Box.FillParent().Stretch(PadX, PadBottom, PadX, Wf(PinnedChromeHeightPx) + PadTop + ChromeScrollGap);
        EnsureScrollRectConfigured(scroll.Get<ScrollView>());
        chrome.MoveLast();
        LayoutFooterChromeAndInsetScroll(root, PadBottom, PadX, ChromeScrollGap);
    }

    /// <summary>The wallet scrolls as one page, so its lists leave the scrolls of their own.</summary>
    internal static void UnifyScroll(Node root)
    {
        foreach (var name in Lists)
        {
            var list = root.MaybeBelow(name);
            // Only the exact nesting of host, scroll, "Viewport" and list matches. The list takes
            // the sibling place of its scroll, so the order within the host holds.
            if (list?.Parent is { Name: "Viewport", Parent: { Parent: { } host } own } && own.Name == name + "Scroll")
                list.PutUnder(host, own.SiblingIndex);
            // A wrapper that still holds the list is spared, since destroying it would take the
            // list along. A wrapper with no list at all goes too.
            if (root.MaybeBelow(name + "Scroll") is { } wrapper && list?.IsBelow(wrapper) != true) wrapper.DestroyNow();
        }
        foreach (var card in root.EachNamed([.. CardNames, .. FormCardNames])) SizeExpandingSectionCard(card);
    }

    internal static void SizeContent(Node root, bool scrollToTop)
    {
        if (OuterScroll(root) is not { Content: { } content } scroll) return;
        // "Inner" comes before its card, because the card's size depends on it.
        var forms = root.EachNamed(FormCardNames).SelectMany(card => new[] { card.MaybeChild("Inner"), card });
        foreach (var block in root.EachNamed([Hero, TabRow, .. SubPanelNames]).Concat(forms))
            if (block is { IsActive: true }) Layout.Rebuild(block.Box);
        Layout.Rebuild(content);
        Layout.Settle();
        // If layout reports less than 1 for the content, the open page is measured instead.
        var height = Layout.PreferredHeight(content) is >= 1 and var own ? own : MeasureActiveSubPanelHeight(root);
        // The content is at least one unit higher than the viewport, so even a short page
        // overflows it: 400 in a viewport of 600 becomes 601.
        content.SizeDelta = new(0, Math.Max(height, Math.Max(scroll.Viewport?.Height ?? 0, 1) + 1));
        if (scrollToTop && scroll.Vertical) (content.Position, scroll.VerticalPosition) = (Vector2.Zero, 1);
    }

    static float MeasureActiveSubPanelHeight(Node root) => root.EachNamed(SubPanelNames)
        .Where(page => page.IsActive).Select(page => page.WantedHeight()).FirstOrDefault(height => height > 1);

    static void SizeExpandingSectionCard(Node card)
    {
        var inner = card.MaybeChild("Inner");
        if (inner is not null)
        {
            inner.Box.HangFromTop().Put(Vector2.Zero, inner.Box.SizeDelta with { X = 0 });
            inner.WalletStack<ColumnGroup>();
            inner.Box.AskForRow(-1);
            inner.GetOrAdd<FitContent>().FitHeightOnly();
        }
        var measured = (inner ?? card).Box;
        Layout.Rebuild(measured);
        // The card's own fitter would compete with the fixed height set next, which is never under
        // 72 design pixels.
        card.Get<FitContent>()?.Enabled = false;
        SetFixedHeight(card.Box, Math.Max(MeasurePreferredHeight(measured), Wf(72)));
        card.Box.Position = Vector2.Zero;
    }
}
