/*
 * Sets sizes, scrolling and looks on the pack and offer lists of the older panels. RepairPackList
 * and RepairOfferList share one path: the tabs and main card first, then either the one-page form
 * with its unified scroll, or the tabbed form, where the list has a scroll of its own. The rows
 * are read from the list at the call, so it has to come after they are made. Values are set
 * outright or raised to a minimum, so repeated calls don't add up.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelShopPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Repairs the lists of the older shop panels once their rows are made. "MivelShopScene" needs none; shown in
/// "Legacy.Shop.Tabs" and "Legacy.Shop.OnePage".
/// </summary>
public static class LudoMivelAAAMivelShopListLayout
{
    public const float PackRowHeight = LudoMivelAAAMivelShopCardFactory.PackHeight;
    public const float OfferRowHeight = LudoMivelAAAMivelShopCardFactory.OfferHeight;
    public const int GridSpacing = 18, GridPadding = 4;

    const int TabsOrder = 35;

    public static void RepairPackList(Node? panel) => Repair(panel, ShopSection.Packs);

    public static void RepairOfferList(Node? panel) => Repair(panel, ShopSection.Offers);

    public static void RepairPanelChrome(Node? panel)
    {
        EnsureTabsClickable(panel);
        NormalizeMainCard(panel?.MaybeBelow(LudoMivelAAAMivelShopPanelLayout.MainCardName));
    }

    public static void EnsureTabsClickable(Node? panel)
    {
        if (panel?.MaybeBelow("MivelShopTabsCard") is not { } tabs) return;
        tabs.MoveFirst();
        tabs.RaiseTo(TabsOrder);
        // Hidden tabs are included, so one that is shown later can be tapped without another
        // repair.
        foreach (var tab in tabs.EachBelow<Button>(inactive: true))
        {
            (tab.TargetGraphic as Picture ?? tab.Get<Picture>())?.TakesHits = true;
            tab.Interactable = true;
        }
    }

    public static void NormalizeMainCard(Node? card) => card?.Box.FillParent().Node.TakeRest(240);

    /// <summary>
    /// The scroll is set up even when the grid is missing. The rebuild comes last because the rows'
    /// heights decide how tall the content is; without a Viewport/Content it starts from the grid.
    /// </summary>
    public static void RepairShopList(Node? scroll, Node? grid, bool isOfferList)
    {
        NormalizeScrollHost(scroll);
        if (grid == null) return;
        NormalizeGrid(grid);
        foreach (var row in RowsOf(grid))
        {
            NormalizeRow(row, isOfferList ? OfferRowHeight : PackRowHeight);
            // An offer's terms may need more than that.
            if (isOfferList) row.High(-1);
            UpgradeRowVisuals(row, isOfferList);
            DisableTextRaycasts(row);
        }
        Layout.Rebuild((scroll.MaybeAt("Viewport/Content") ?? grid).Box);
    }

    /// <summary>
    /// Makes the scroll fill its parent and take the spare height, with the given least. Without a
    /// Viewport/Content nothing more is done. The content hangs from the top and fits its height to
    /// the list, which gives the view something to scroll.
    /// </summary>
    public static void NormalizeScrollHost(Node? scroll, float least = 140)
    {
        scroll?.Box.FillParent().Node.TakeRest(least);
        if (scroll.MaybeAt("Viewport/Content") is not { Parent: { } viewport } content) return;
        // Only sideways: a list that is bound anew stays where the player has scrolled it.
        content.Box.HangFromTop().Put(content.Box.Position with { X = 0 }, content.Box.SizeDelta with { X = 0 });
        content.Stacking(0)?.ChildAlignment = Alignment.TopLeft;
        content.Get<FitContent>()?.FitHeightOnly();
        viewport.Get<Picture>()?.TakesHits = false;
        if (scroll!.Get<ScrollView>() is not { } view) return;
        (view.Viewport, view.Content) = (viewport.Box, content.Box);
        view.MakeElastic();
        LudoMivelScrollViewportRaycastUtility.CatchDragsUnseen(scroll);
    }

    public static void NormalizeGrid(Node? grid)
    {
        grid?.Box.HangFromTop().Put(Vector2.Zero, Vector2.Zero);
        grid?.EnsureColumn(GridSpacing, Alignment.Top, new(GridPadding)).Stacking();
        grid?.GetOrAdd<FitContent>().FitHeightOnly();
    }

    public static void NormalizeRow(Node? row, float height)
    {
        row?.AsRow(height).Ignore = false;
        if (row?.Get<RowGroup>() is not { } group) return;
        (group.Padding, group.Spacing, group.ChildAlignment) = (new(20, 20, 18, 18), 16, Alignment.Center);
        (group.ControlWidth, group.ControlHeight, group.ExpandWidth, group.ExpandHeight) = (true, true, false, true);
    }

    public static void NormalizeFunctionalGridOrList(Node? list, bool isOfferList)
    {
        if (list == null) return;
        foreach (var row in RowsOf(list))
        {
            // The minimum rises to the preferred height, so the layout can't squeeze the row; one
            // that prefers more than FunctionalOfferRowHeight keeps its own height. A row without
            // a hint is left as it is.
            if (isOfferList && row.Get<LayoutHint>() is { } hint)
                hint.MinHeight = hint.PreferredHeight = Math.Max(hint.PreferredHeight, FunctionalOfferRowHeight);
            UpgradeRowVisuals(row, isOfferList);
            PolishFunctionalRowText(row);
        }
        list.GetOrAdd<FitContent>().FitHeightOnly();
        Layout.Rebuild(list.Box);
    }

    public static void UpgradeRowVisuals(Node? row, bool isOfferList)
    {
        if (row == null) return;
        if (row.Get<Picture>() is { } face)
        {
            face.TakesHits = true;
            // A nearly clear face is made faintly visible: in an offer list an alpha of 0.02
            // becomes 0.08, while 0.05 stays. The new alpha is above the limit, so the next pass
            // leaves it.
            if (face.Color.A < 0.04f) face.Color = Color.White.WithAlpha(isOfferList ? 0.08f : 0.07f);
        }
        if (row.Get<Outline>() is { } rim && rim.Distance.Length() < 0.5f) rim.Distance = new(1.5f, -1.5f);
        if (Copy("Title") is { } title)
            (title.Wrap, title.Overflow, title.Size) =
                (true, TextOverflow.Ellipsis, Math.Max(title.Size, isOfferList ? 28 : 30));
        if (Copy("Sub") is { } sub) (sub.Wrap, sub.LineSpacing, sub.Overflow) = (true, -4, TextOverflow.Cut);
        // Tries the fixed name first, then a child of PriceSide whose name is the buy prefix with
        // something after it, such as a pack id.
        var buy = row.MaybeAt("PriceSide/MivelShopPackBuyButton") ?? row.MaybeChild("PriceSide")?.Children
            .FirstOrDefault(child => child.Name.StartsWith(LudoMivelAAAMivelShopCardClick.BuyPrefix));
        buy?.Get<Picture>()?.Color = new(1, 0.82f, 0.08f);
        if (buy?.GetBelow<Label>(inactive: true) is { } caption)
            (caption.Font, caption.Color) = (Font.Bold, new(0.08f, 0.08f, 0.08f));

        Label? Copy(string name) =>
            (row.MaybeAt("TextCol/" + name) ?? row.MaybeAt("OfferTop/Copy/" + name))?.Get<Label>();
    }

    public static void DisableTextRaycasts(Node? root) =>
        root?.AllBelow<Label>(inactive: true).ForEach(text => text.TakesHits = false);

    /// <summary>
    /// Has to follow UpgradeRowVisuals, which gives titles wrapping and an ellipsis; here a
    /// wrapping label is cut instead, and the ellipsis goes to labels of one line.
    /// </summary>
    public static void PolishFunctionalRowText(Node? row)
    {
        foreach (var text in row?.AllBelow<Label>(inactive: true) ?? [])
        {
            var name = text.Node.Name;
            (text.TakesHits, text.Overflow) = (false, text.Wrap ? TextOverflow.Cut : TextOverflow.Ellipsis);
            // These keep the alignment they have; their hits and overflow are already set above.
            if (name == "LiSide" || (name == "Label" && text.Node.Parent!.Name.HoldsAny("Buy"))) continue;
            text.Align = name is "Glyph" or "Icon" ? TextAlign.Center : TextAlign.Left;
        }
    }

    static void Repair(Node? panel, ShopSection section)
    {
        if (panel == null) return;
        RepairPanelChrome(panel);
        var isOfferList = section == ShopSection.Offers;
        if (HasFunctionalMivelShopLayout(panel))
        {
            EnsureUnifiedFunctionalScroll(panel);
            NormalizeFunctionalGridOrList(panel.MaybeBelow(section.SlotList), isOfferList);
        }
        else RepairShopList(panel.MaybeBelow(section.Grid + "Scroll"), panel.MaybeBelow(section.Grid), isOfferList);
    }

    /// <summary>
    /// An array of the active children without the empty and retry states and the row template,
    /// which are no entries and keep their own look.
    /// </summary>
    static Node[] RowsOf(Node list) =>
        [.. list.Children.Where(row => row.Active && !row.Name.HoldsAny("EmptyState", "Retry", "RowTemplate"))];
}
