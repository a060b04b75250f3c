/*
 * Rearranges a notifications panel so that its outer scroll view stands still and the list inside
 * the main card does the scrolling. The static Apply adds the component to a panel that isn't
 * authored and refreshes it; the instance's Apply then runs RepairScrollStructure once, until
 * Refresh or a direct repair clears the applied flag. The repair works from the outside in: outer
 * scroll view, main card, list, grid.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lets the list scroll inside one main card. The centre replaced it; shown in "Legacy.Notifications.MainCard".
/// </summary>
[Single, Order(-50)]
public sealed class LudoMivelAAANotificationsPanelLayout : Component
{
    const string MainCardName = "NotificationsMainCard", ListScrollName = "NotificationsListScroll";

    public bool applyOnEnable = true;

    bool applied;

    public static void Apply(Node? panelRoot)
    {
        if (panelRoot is { IsAuthored: false }) panelRoot.GetOrAdd<LudoMivelAAANotificationsPanelLayout>().Refresh();
    }

    public static void RepairScrollStructure(Node? panelRoot)
    {
        if (panelRoot is not { IsAuthored: false }) return;
        // Clears the flag so that a repair called directly doesn't stop a later Apply. Apply
        // itself sets the flag only after this method returns.
        panelRoot.Get<LudoMivelAAANotificationsPanelLayout>()?.applied = false;
        // Scrolling is switched off in both directions here, so that a drag moves the inner list
        // and not the card around it.
        if (panelRoot.MaybeAt("SheetCard/Inner/Scroll")?.Get<ScrollView>() is not { } outer
            || outer.Node.MaybeAt("Viewport/Content") is not { } content) return;
        (outer.Horizontal, outer.Vertical, outer.Movement) = (false, false, ScrollMovement.Clamped);
        content.Box.Stretch().Pivot = Anchor.Middle;
        LetOneGrow(content, MainCardName, least: 240);
        if (content.MaybeChild(MainCardName) is { } card)
        {
            LetOneGrow(card, ListScrollName, least: 120);
            if (card.MaybeChild(ListScrollName)?.Get<ScrollView>() is { } list) ConfigureList(list);
        }
        // The rebuild comes last, once the hints and sizes of all levels are set.
        Layout.Rebuild(content.Box);
    }

    public void Apply()
    {
        // Leaving here in scene hierarchy mode doesn't set the flag, so a call after the mode ends
        // still does the work.
        if (applied || LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly) return;
        RepairScrollStructure(Node);
        applied = true;
    }

    public void Refresh()
    {
        applied = false;
        Apply();
    }

    public void DisableRuntimeApply() => applyOnEnable = false;

    protected override void OnEnable()
    {
        // An authored panel keeps its own layout: the component turns itself off and won't apply
        // on a later enabling either.
        if (Node.IsAuthored) Enabled = applyOnEnable = false;
        else if (applyOnEnable) Apply();
    }

    static void LetOneGrow(Node column, string name, float least)
    {
        // The column must not fit itself to its children, or there would be no spare height for
        // the named child to take.
        column.Get<FitContent>()?.Height = Fit.Off;
        column.Get<ColumnGroup>()?.SizeAsStack();
        foreach (var child in column.Children.ToArray())
        {
            var hint = child.GetOrAdd<LayoutHint>();
            // With 1 for the named child and 0 for its siblings, the spare height goes to that
            // child alone.
            hint.FlexibleHeight = child.Name == name ? 1 : 0;
            if (child.Name == name) hint.MinHeight = least;
        }
    }

    static void ConfigureList(ScrollView list)
    {
        if (list.Node.MaybeAt("Viewport/Content") is not { Parent: { } viewport } content) return;
        viewport.Get<Picture>()?.TakesHits = false;
        (list.Viewport, list.Content, list.Horizontal, list.Vertical) = (viewport.Box, content.Box, false, true);
        (list.Movement, list.Sensitivity) = (ScrollMovement.Elastic, 28);
        content.Get<ColumnGroup>()?.SizeAsStack();
        if (content.MaybeChild(NoticeWords.GridName) is not { } grid) return;
        LudoMivelAAAFinalPrototypeLayoutCommon.ResetTopStretchChild(grid.Box, grid.Box.Height);
        grid.Get<ColumnGroup>()?.SizeAsStack();
        // Unlike the columns above, the grid takes its preferred height, so it grows with its
        // rows.
        grid.Get<FitContent>()?.Height = Fit.Preferred;
    }
}
