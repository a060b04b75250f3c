/*
 * Prepares the rows, the content and the scroll view of a page so that they stack from the top and
 * scroll vertically only. ResetTopStretchChild is the common step for a single row, used for whole
 * grids and for a list lifted out of its own scroll. ResetScrollContentRoot hands the stacking to
 * the layout components, and FinalizeManualScrollContent switches them off again, so the latter
 * has to come last where rows are placed by hand.
 */
namespace LudoMivel.Game;

// Rows, stacks of rows, and the scroll views that show them.
public static partial class LudoMivelAAAFinalPrototypeLayoutCommon
{
    /// <summary>Makes a row that hangs from the top; without a height it keeps its own.</summary>
    public static void ResetTopStretchChild(Box? rt, float height = 0)
    {
        if (rt.OrNull() is not { } row) return;
        row.HangFromTop().Position = Vector2.Zero;
        // A row that fits its content finds its own height, so the height argument counts only for
        // rows without FitContent.
        if (row.Node.Get<FitContent>() is not null) row.SizeDelta = Vector2.Zero;
        else if (height > 0.01f) row.SizeDelta = new Vector2(0, height);
        row.Node.Get<LayoutHint>()?.FlexibleWidth = 1;
    }

    public static void NormalizeContentStackChildren(Node? panelRoot) =>
        NormalizeGridChildren(ResolveOuterPanelScroll(panelRoot)?.Content?.Node);

    public static void NormalizeGridChildren(Node? gridRoot)
    {
        if (gridRoot == null) return;
        // Hidden rows keep the placement they had.
        foreach (var child in gridRoot.Children)
            if (child.Active) ResetTopStretchChild(child.Box);
    }

    public static void ResetScrollContentRoot(Box? content, float spacing)
    {
        if (content.OrNull() is not { } root) return;
        root.HangFromTop().Put(Vector2.Zero, Vector2.Zero);
        if (root.Node.Get<ColumnGroup>() is { } column)
        {
            // ControlHeight is turned off after SizeAsStack so that this value stands and the rows
            // keep their own heights.
            column.SizeAsStack();
            (column.ControlHeight, column.Spacing, column.Enabled) = (false, spacing, true);
        }
        root.Node.Get<FitContent>()?.FitHeightOnly();
    }

    /// <summary>For a content whose rows were placed by hand.</summary>
    public static void FinalizeManualScrollContent(Box? content)
    {
        content?.Node.Get<FitContent>()?.Height = Fit.Off;
        content?.Node.Get<ColumnGroup>()?.Enabled = false;
    }

    /// <summary>Takes a list out of a scroll view of its own, so that it moves with the page.</summary>
    public static void FlattenNestedListScroll(Node? panelRoot, string scrollName, string gridName)
    {
        if (FindDeep(panelRoot, scrollName) is not { } scroll || FindDeep(panelRoot, gridName) is not { } grid) return;
        if (scroll.Get<ScrollView>() is { } view) view.Enabled = view.Horizontal = view.Vertical = false;
        // Also ends a repeated call, since a grid that was moved out no longer lies below the
        // scroll.
        if (grid == scroll || !grid.IsBelow(scroll) || scroll.Parent is not { } parent) return;
        grid.SetParent(parent);
        // The index counts among the new siblings, so the parent is set first; the grid then takes
        // the scroll's place in the page.
        grid.SiblingIndex = scroll.SiblingIndex;
        ResetTopStretchChild(grid.Box);
        // Only now, because the grid would have been hidden along with the scroll while still
        // inside it.
        scroll.Active = false;
    }

    public static void SafeScrollToTop(ScrollView? scroll)
    {
        if (scroll.OrNull() is not { Content: { } content } view) return;
        // The position is a share of the scrollable height, with 1 at the top, so the content's
        // height must be up to date first.
        Layout.Rebuild(content);
        Layout.Settle();
        if (view.Vertical) view.VerticalPosition = 1;
    }

    public static void EnsureScrollRectConfigured(ScrollView? scroll)
    {
        if (scroll == null) return;
        // Without a "Viewport" child the scroll keeps the viewport and content it already has.
        if (scroll.Node.MaybeChild("Viewport") is { } viewport)
        {
            scroll.Viewport = viewport.Box.Stretch();
            viewport.Get<Picture>()?.TakesHits = true;
            scroll.Content = viewport.MaybeChild("Content")?.Box ?? scroll.Content;
        }
        LudoMivelScrollViewportRaycastUtility.CatchDragsUnseen(scroll.Node);
        (scroll.Horizontal, scroll.Vertical, scroll.Inertia) = (false, true, true);
        (scroll.Movement, scroll.Sensitivity) = (ScrollMovement.Clamped, LudoMivelScrollRectEnsureUtility.Sensitivity);
    }
}
