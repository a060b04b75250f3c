/*
 * Freezes the outer scroll of an older contest panel and lets the list inside its main card scroll
 * instead. Configure is the entry: it finds the outer Content, locks that scroll, then works
 * inward through the blocks, the main card, its list and the grid in it, and rebuilds the layout
 * last. The other public methods are separate repairs; they look a node up through the kind and do
 * nothing when it is absent. Nothing is remembered between calls, so whether Configure has already
 * run is tracked by CupScrollLayout.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// The steps that let only the list of an older contest panel scroll, under a head of a fixed height. The contests'
/// scenes replaced such panels; shown in "Legacy.Cup.Grid".
/// </summary>
public sealed class CupScrollStructure(CupKind kind, float headHeight)
{
    /// <summary>False when the panel has no outer scroll.</summary>
    public bool Configure(Node panel)
    {
        string[] path = ["SheetCard", "Inner", "Scroll", "Viewport", "Content"];
        // Once a name is missing, null is carried through the rest of the path, so a panel that
        // lacks one link returns false before anything on it has changed. CupScrollLayout keeps
        // that result in Applied, and so tries again at the next enable.
        if (path.Aggregate((Node?)panel, (node, name) => node?.MaybeChild(name)) is not { } content) return false;
        ConfigureOuterScroll(content);
        ConfigureContentChildren(content);
        Layout.Rebuild(content.Box);
        return true;
    }

    public void FixJoinCard(Node panel)
    {
        if (kind.Find(panel, "JoinCard") is not { } card) return;
        if (card.Get<LayoutHint>() is { } hint) (hint.Ignore, hint.FlexibleWidth) = (false, 1);
        card.Get<RowGroup>()?.Enabled = true;
        if (card.MaybeChild("Inner") is not { } inner) return;
        inner.Unfit();
        if (inner.Box.FillParent().Node.Get<RowGroup>() is { } row)
            (row.Enabled, row.ControlWidth, row.ControlHeight, row.ExpandWidth, row.ExpandHeight) =
                (true, true, true, false, true);
        Layout.Rebuild(inner.Box);
    }

    public void EnsureScrollGridChildrenVisible(Node panel)
    {
        if (kind.Find(panel, "ScrollGrid") is not { } grid) return;
        grid.Active = true;
        grid.Get<ColumnGroup>()?.Enabled = true;
        grid.Get<FitContent>()?.Enabled = true;
        // Every child is switched on, whatever hid it, so code that wants one hidden must do so
        // after this call.
        foreach (var child in grid.Children) (child.Active, child.Box.Scale) = (true, Vector2.One);
    }

    public void RepairListScroll(Node panel, bool scrollToTop)
    {
        if ((panel.Maybe<ScrollView>(kind["ListScroll"]) ?? panel.Maybe<ScrollView>("CupListScroll"))
            is not { Content: { } rows } list) return;
        // The rows are measured first, so that the position set next refers to their new height; 1
        // is the top.
        Layout.Rebuild(rows);
        if (scrollToTop && list.Vertical) list.VerticalPosition = 1;
    }

    static void ConfigureOuterScroll(Node content)
    {
        // Two steps up from Content: past Viewport to Scroll.
        if (content.Parent?.Parent?.Get<ScrollView>() is { } outer)
            (outer.Horizontal, outer.Vertical, outer.Movement) = (false, false, ScrollMovement.Clamped);
        // Content now takes its height from the viewport, and a height fitted to its children
        // would work against that.
        content.Get<FitContent>()?.Height = Fit.Off;
        content.Box.FillParent().Node.Stacking();
    }

    static void ConfigureFixedBlock(Node? block) => block?.GetOrAdd<LayoutHint>().FlexibleHeight = 0;

    static Node Grow(Node node, float least)
    {
        // Takes the height its fixed neighbours leave, but never asks for less than the least.
        var hint = node.GetOrAdd<LayoutHint>();
        (hint.FlexibleHeight, hint.MinHeight) = (1, least);
        return node;
    }

    void ConfigureContentChildren(Node content)
    {
        foreach (var block in content.Children)
        {
            if (block.Name == kind.Panel + "Head") block.FixedHeight(headHeight);
            else if (block.Name == kind["MainCard"]) ConfigureMainCard(block);
            else ConfigureFixedBlock(block);
        }
    }

    void ConfigureMainCard(Node card)
    {
        Grow(card, 320).Stacking();
        // Both card and list grow, while the button below is held at zero growth, so spare height
        // ends up in the list.
        if (kind.Find(card, "ListScroll") is { } list) ConfigureListScroll(Grow(list, 160));
        ConfigureFixedBlock(card.MaybeChild(kind["MainButton"]));
    }

    void ConfigureListScroll(Node scroll)
    {
        if (scroll.Get<ScrollView>() is not { } list
            || scroll.MaybeChild("Viewport")?.MaybeChild("Content") is not { } rows) return;
        (list.Viewport, list.Content, list.Horizontal, list.Vertical) = (rows.Box.Parent, rows.Box, false, true);
        (list.Movement, list.Sensitivity) = (ScrollMovement.Elastic, 28);
        rows.Stacking();
        LudoMivelScrollRectEnsureUtility.EnsureExpandingContent(rows.Box);
        LudoMivelScrollViewportRaycastUtility.EnsureScrollDragReceivers(list);
        kind.Find(rows, "ScrollGrid")?.With(ConfigureScrollGrid);
    }

    void ConfigureScrollGrid(Node grid)
    {
        grid.Stacking();
        // Unlike the outer content, the grid is as tall as its rows, which gives the list
        // something to scroll.
        grid.Get<FitContent>()?.Height = Fit.Preferred;
        kind.Find(grid, "StateChipRow")?.FixedHeight(62);
        var summary = kind.Find(grid, "SummaryCard");
        summary?.Stacking();
        summary?.MaybeChild("SummaryHead")?.MaybeChild("Copy")?.Wide(least: 120, flexible: 1);
    }
}
