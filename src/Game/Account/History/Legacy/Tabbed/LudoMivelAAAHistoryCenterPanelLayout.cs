/*
 * Rebuilds the scrolling of the tabbed panel so that the outer sheet stands still and the
 * transaction and game lists scroll within it. OnEnable, Refresh and the static Apply all end in
 * RepairScrollStructure, which fixes the outer scroll, then each tab's list, and lays out last.
 * For a list it secures the chain viewport, content, grid, creating the links that are absent and
 * reusing those that exist, so it can run again on the same panel.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Holds the tabbed panel still and lets each list scroll by itself, where panels may be built in code. The timeline
/// replaced it; shown in "Legacy.History.Repaired".
/// </summary>
[Single, Order(-50)]
public sealed class LudoMivelAAAHistoryCenterPanelLayout : Component
{
    const float RowHeight = 120;

    public bool applyOnEnable = true;

    public static void Apply(Node? panelRoot) => RepairScrollStructure(panelRoot);

    public static void RepairScrollStructure(Node? panelRoot)
    {
        // When the scene hierarchy alone is to be used, nothing may be created or moved here, so
        // even direct calls to Apply return at once.
        if (LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly || panelRoot == null) return;
        // The exact path is tried first, because the search by bare name could meet another node
        // called "Scroll".
        var outer = panelRoot.MaybeAt("SheetCard/Inner/Scroll") ?? panelRoot.MaybeBelow("Scroll");
        var content = outer?.MaybeAt("Viewport/Content");
        if (content is not null && outer!.Get<ScrollView>() is { } view) ConfigureOuterScroll(view, content);
        ConfigureTabListPanel(panelRoot.MaybeBelow("HistoryCenterTransactionsPanel"), "HistoryTxn");
        ConfigureTabListPanel(panelRoot.MaybeBelow("HistoryCenterGamesPanel"), "HistoryGame");
        // The rebuild waits until both tab panels have their new sizes, since they may lie inside
        // this content.
        if (content is not null) Layout.Rebuild(content.Box);
        Layout.Settle();
    }

    public void Refresh() => RepairScrollStructure(Node);

    /// <summary>
    /// This stops the repair on later enabling only; Refresh and the static methods still do their
    /// work.
    /// </summary>
    public void DisableRuntimeApply() => applyOnEnable = false;

    protected override void OnEnable()
    {
        if (applyOnEnable) Refresh();
    }

    static void ConfigureOuterScroll(ScrollView view, Node content)
    {
        (view.Horizontal, view.Vertical, view.Movement) = (false, false, ScrollMovement.Clamped);
        var fit = content.GetOrAdd<FitContent>();
        // Fitting is off both ways so that the content takes its size from its parent, as set
        // next, and not from its children.
        fit.Width = fit.Height = Fit.Off;
        content.Box.FillParent();
        content.GetOrAdd<ColumnGroup>().SizeAsStack();
        if (content.MaybeBelow("HistoryMainCard") is { } card) Grow(card, least: 280);
    }

    static void ConfigureTabListPanel(Node? panel, string stem)
    {
        if (panel is null) return;
        Grow(panel, least: 120).Box.FillParent();
        if (panel.MaybeBelow(stem + "ListScroll") is not { } list) return;
        var viewport = EnsureViewport(list);
        var view = Grow(list, least: 120).GetOrAdd<ScrollView>();
        (view.Viewport, view.Content) = (viewport.Box, EnsureContentAndGrid(viewport, stem + "Grid").Box);
        (view.Horizontal, view.Vertical, view.Movement, view.Sensitivity) = (false, true, ScrollMovement.Elastic, 28);
        list.Box.FillParent();
    }

    static Node EnsureViewport(Node list)
    {
        var viewport = list.MaybeChild("Viewport") ?? list.Item("Viewport").Clipped().Tint(Color.Clear).Node;
        // The viewport's picture must not catch presses.
        viewport.Get<Picture>()?.TakesHits = false;
        return viewport.Box.Stretch().Node;
    }

    static Node EnsureContentAndGrid(Node viewport, string gridName)
    {
        // A grid lying directly in the viewport is adopted as the content. For example,
        // Viewport/HistoryTxnGrid is renamed "Content", a new HistoryTxnGrid is made inside it,
        // and the rows move down into that.
        var content = viewport.MaybeChild("Content") ?? viewport.MaybeChild(gridName) ?? viewport.Item("Content");
        content.Name = "Content";
        if (content.MaybeChild(gridName) is not { } grid)
        {
            grid = content.Item(gridName);
            // The children are copied to an array first, because SetParent takes rows out of the
            // collection being walked. The name test also keeps the new grid from being moved into
            // itself.
            foreach (var row in content.Children.Reverse().ToArray())
                if (row.Name.StartsWithAny(["HistoryTxnRow", "HistoryGameRow"])) row.SetParent(grid);
        }
        Stack(content, spacing: 0, new(0, 0, 8, 8));
        Stack(grid, spacing: 10, default);
        grid.GetOrAdd<FadeGroup>().SetShown(true);
        foreach (var row in grid.Children)
        {
            row.Box.AskForRow(RowHeight);
            row.SizingRow();
        }
        return content;
    }

    /// <summary>
    /// Height follows the children here, so the content grows with its rows and gives the scroll
    /// view something to scroll.
    /// </summary>
    static void Stack(Node node, float spacing, Padding padding)
    {
        node.Active = true;
        node.HangKeepingHeight();
        node.EnsureColumn(spacing, Alignment.Top, padding).Get<ColumnGroup>()!.SizeAsStack();
        node.GetOrAdd<FitContent>().FitHeightOnly();
    }

    /// <summary>
    /// Returns the same node so that calls can be chained. It sets up a column that is already
    /// there but does not add one.
    /// </summary>
    static Node Grow(Node node, float least)
    {
        var hint = node.GetOrAdd<LayoutHint>();
        (hint.FlexibleHeight, hint.MinHeight) = (1, least);
        node.Get<ColumnGroup>()?.SizeAsStack();
        return node;
    }
}
