/*
 * Turns the older panel's sheet into a fixed frame in which the pack and offer lists scroll by
 * themselves. StillContent stops the sheet's scroll, Arrange sizes the blocks and tab pages, and
 * the list layout readies the rows. The instance's Apply does its work once and is then held back
 * by the applied flag; Refresh clears the flag and applies again. RepairScrollStructure may also
 * build a missing list scroll, which Apply doesn't. Panels with the fresh layout's mark are left
 * alone.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelShopListLayout;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays out the shop panel whose sheet stands still while each tab's list scrolls. "MivelShopScene" replaced it; shown
/// in "Legacy.Shop.Tabs".
/// </summary>
[Single, Order(-50)]
public sealed class LudoMivelAAAMivelShopPanelLayout : Component
{
    public const string MainCardName = "MivelShopMainCard", LegacyPanelScrollName = "MivelShopPanelScroll";

    const string TopBar = "MivelShopPanelTopBar", InScroll = "Viewport/Content";
    const int TabsHeight = 78, TopBarOrder = 40, LeastScroll = 120;

    /// <summary>
    /// A zero leaves that value of the hint alone: the top bars get a minimum of 88 and keep their
    /// preferred height, the head gets 180 and 200. A block not named here reads as two zeros.
    /// </summary>
    static readonly Dictionary<string, (float Least, float Preferred)> FixedBlocks = new()
    {
        [TopBar] = (88, 0), ["MivelShopHighVisPanelTopBar"] = (88, 0), ["MivelShopHighVisPanelHead"] = (180, 200),
    };

    /// <summary>
    /// Holds for OnEnable; OnWake applies whatever this says.
    /// </summary>
    public bool applyOnEnable = true;

    bool applied;

    public static void Apply(Node? panel)
    {
        if (!LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly && IsOlder(panel))
            panel!.GetOrAdd<LudoMivelAAAMivelShopPanelLayout>().Refresh();
    }

    public static void RepairScrollStructure(Node? panel)
    {
        if (!IsOlder(panel) || StillContent(panel!) is not { } content) return;
        // The old page scroll goes first, because TabPage looks for the list's scroll directly
        // under the page and would build a second one.
        foreach (var section in ShopSection.Both) Unwrap(content.MaybeBelow(section.Panel));
        Arrange(panel!, content, mayBuild: true);
        RepairPackList(panel);
        RepairOfferList(panel);
        // Lets the next Apply arrange the panel again instead of returning early.
        panel!.Get<LudoMivelAAAMivelShopPanelLayout>()?.applied = false;
        Layout.Rebuild(content.Box);
    }

    public static void RefreshOffersTab(Node? panel)
    {
        if (!IsOlder(panel) || panel!.MaybeBelow(ShopSection.Offers.Panel) is not { } page) return;
        // The one-page forms size this page by what is in it.
        if (LudoMivelAAAMivelShopPanelLayoutUtility.HasFunctionalMivelShopLayout(panel)) return;
        TabPage(page, ShopSection.Offers, mayBuild: false);
        Layout.Rebuild(page.Box);
        panel.Get<LudoMivelAAAMivelShopPanelLayout>()?.applied = false;
    }

    public void Apply()
    {
        // StillContent is tested last because it changes the panel: one refused by an earlier test
        // stays untouched.
        if (LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly || applied || !IsOlder(Node)
            || LudoMivelAAAMivelShopPanelLayoutUtility.HasFunctionalMivelShopLayout(Node)
            || StillContent(Node) is not { } content) return;
        Arrange(Node, content, mayBuild: false);
        applied = true;
        Layout.Rebuild(content.Box);
    }

    public void Refresh()
    {
        applied = false;
        Apply();
    }

    public void DisableRuntimeApply() => applyOnEnable = false;

    protected override void OnWake() => Apply();

    protected override void OnEnable()
    {
        if (applyOnEnable) Apply();
    }

    static bool IsOlder(Node? panel) => panel != null && !LudoMivelMivelShopFreshLayoutMarker.Marks(panel);

    /// <summary>Stops the sheet's own scroll; what comes back is its content, which now fills it.</summary>
    static Node? StillContent(Node panel)
    {
        if (panel.MaybeAt("SheetCard/Inner/Scroll")?.Get<ScrollView>() is not { } scroll
            || scroll.Node.MaybeAt(InScroll) is not { } content) return null;
        (scroll.Horizontal, scroll.Vertical, scroll.Movement) = (false, false, ScrollMovement.Clamped);
        // Still fitted to its children, the content would take their height and not the sheet's.
        content.Get<FitContent>()?.Height = Fit.Off;
        content.Box.FillParent().Node.Stacking();
        content.Parent!.Get<Picture>()?.TakesHits = false;
        return content;
    }

    static void Arrange(Node panel, Node content, bool mayBuild)
    {
        Blocks(content, mayBuild);
        if (panel.MaybeBelow("MivelShopTabsCard") is { } tabs)
        {
            tabs.Active = true;
            tabs.AsRow(TabsHeight);
            RepairPanelChrome(panel);
        }
        if (panel.MaybeBelow(TopBar) is not { } bar) return;
        // 40 lies above the 35 that the tabs get, so the top bar stays over them.
        bar.RaiseTo(TopBarOrder);
        panel.Maybe<Picture>(MainCardName)?.TakesHits = false;
    }

    static void Blocks(Node parent, bool mayBuild)
    {
        foreach (var block in parent.Children.ToArray())
        {
            if (block.Name == MainCardName)
            {
                NormalizeMainCard(block);
                Blocks(block, mayBuild);
            }
            else if (Array.Find(ShopSection.Both, section => section.Panel == block.Name) is { } section)
                TabPage(block, section, mayBuild);
            else
            {
                var (hint, (least, preferred)) =
                    (block.GetOrAdd<LayoutHint>(), FixedBlocks.GetValueOrDefault(block.Name));
                hint.FlexibleHeight = 0;
                if (least > 0) hint.MinHeight = least;
                if (preferred > 0) hint.PreferredHeight = preferred;
            }
        }
    }

    static void TabPage(Node page, ShopSection section, bool mayBuild)
    {
        page.TakeRest(section == ShopSection.Packs ? 160 : 120);
        page.Stacking(0);
        var (grid, scrollName) = (page.MaybeBelow(section.Grid), section.Grid + "Scroll");
        // The new scroll takes the grid's place among the page's children, so what stands above
        // and below the list stays there.
        if (grid is not null && mayBuild && page.MaybeChild(scrollName) is null)
            page.Filled(scrollName).Scrolling().GetAbove<ScrollView>(inactive: true)!.Node.SiblingIndex =
                grid.SiblingIndex;
        if (page.MaybeAt($"{scrollName}/{InScroll}") is { } content && grid?.Parent != content)
            grid?.SetParent(content);
        // Comes before NormalizeScrollHost: the scroll is one of these children, and gets its
        // claim to the spare height back there.
        foreach (var child in page.Children) child.GetOrAdd<LayoutHint>().FlexibleHeight = 0;
        NormalizeScrollHost(page.MaybeChild(scrollName), LeastScroll);
        NormalizeGrid(grid);
    }

    /// <summary>A still older page scrolled as a whole.</summary>
    static void Unwrap(Node? page)
    {
        if (page?.MaybeChild(LegacyPanelScrollName) is not { } scroll) return;
        // Copied first, since moving a child changes the list being walked. The children must be
        // out before the scroll is destroyed with what it holds.
        foreach (var child in scroll.MaybeAt(InScroll)?.Children.ToArray() ?? []) child.SetParent(page);
        scroll.Hidden().Destroy();
    }
}
