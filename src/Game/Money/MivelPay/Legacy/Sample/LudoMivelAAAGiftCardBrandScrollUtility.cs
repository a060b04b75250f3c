/*
 * Sets up the scrolling around the grid of brands and gives the grid a height worked out from its
 * cells. EnsureBrandScroll is the way in; it picks either the page's shared scroll or the grid's
 * own, and then calls RefreshBrandGridHeight, which can also be called alone when the number of
 * active children changes.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Makes the sample panel's grid of brands as high as its rows.</summary>
public static class LudoMivelAAAGiftCardBrandScrollUtility
{
    public const float BrandHeight = 190.14925f, GridGap = 21.940298f;

    public static void EnsureBrandScroll(Node panel)
    {
        if (panel.MaybeBelow("GiftCardBrandGrid") is not { } grid) return;
        if (LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly)
            LudoMivelAAAMivelPayPanelLayoutUtility.EnsureUnifiedFunctionalScroll(panel);
        else if (grid.GetAbove<ScrollView>(inactive: true) is { Node.Name: "GiftCardBrandScroll" } scroll)
            ConfigureScrollRect(scroll);
        RefreshBrandGridHeight(grid);
    }

    public static void ConfigureScrollRect(ScrollView scroll)
    {
        PayChrome.Configure(scroll);
        scroll.HorizontalBar = scroll.VerticalBar = null;
        foreach (var bar in scroll.Node.AllBelow<Scrollbar>(inactive: true)) bar.Node.Active = false;
        RefreshBrandGridHeight(scroll.Content?.Node);
    }

    public static void RefreshBrandGridHeight(Node? content)
    {
        if (content?.Get<GridGroup>() is not { } grid) return;
        // A grid that isn't limited by columns is counted as having two.
        var columns = grid.Limit == GridLimit.Columns ? grid.Count : 2;
        // Rounds up, so a half-filled row counts: 5 children in 2 columns give (5 + 1) / 2 = 3
        // rows. Inactive children don't count, and an empty grid still has one row.
        var rows = Math.Max(1, (content.Children.Count(child => child.Active) + columns - 1) / columns);
        var height = (grid.CellSize.Y * rows) + (grid.Spacing.Y * (rows - 1));
        // Anything lower than one brand becomes BrandHeight + GridGap, about 212.09.
        content.Box.SetHeight(content.Box.AskForRow(height < BrandHeight ? BrandHeight + GridGap : height).MinHeight);
        Layout.Rebuild(content.Box);
    }
}
