/*
 * Arrange styles the heading, shows the tabs and puts the blocks in order, and Stabilize then
 * gives them their heights. Some heights are fixed, while those of the packs grid and the offers
 * list are worked out from their active rows. The section cards follow last, as each is measured
 * from the Inner that holds its content. Missing nodes are skipped, so both can run on a partly
 * built panel.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelShopPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>The order, the type and the heights of the blocks of the V2 shop.</summary>
static class ShopDashboardLayout
{
    const string Tabs = "MivelShopTabs";

    static readonly string[] Order =
    [
        "MivelShopV2HeaderSpacer", CoinsCard, "MivelShopBalanceStrip", "MivelShopFeaturedSection", Tabs,
        ShopSection.Packs.Panel, ShopSection.Offers.Panel, "MivelShopHistoryButton", "MivelShopV2Notice",
    ];

    /// <summary>
    /// Heights in design pixels, put through Wf on use.
    /// </summary>
    static readonly (string Name, float Height)[] FixedBlocks =
    [
        (CoinsCard, 242), ("MivelShopBalanceStrip", 74), ("MivelShopFeaturedSection", 246),
        ("MivelShopFeaturedOfferCard", 174), (Tabs, 46),
    ];

    public static void Arrange(Node panel)
    {
        Style(panel);
        // The parent of the tabs is taken as the column whose children are ordered, so without
        // tabs no order is set.
        if (panel.MaybeBelow(Tabs) is not { Parent: { } column } tabs) return;
        tabs.Active = true;
        tabs.GetOrAdd<FadeGroup>().SetShown(true);
        panel.Hide("MivelShopOffersNotice");
        // Moving the blocks to the end one by one leaves them in list order, with unlisted
        // children ahead of them.
        foreach (var name in Order) column.MaybeChild(name)?.MoveLast();
    }

    public static void Stabilize(Node panel)
    {
        foreach (var (name, height) in FixedBlocks)
        {
            if (panel.MaybeBelow(name) is not { } block) continue;
            Fix(block, Wf(height));
            block.MaybeChild("Inner")?.Stacking();
            block.MaybeChild("Inner")?.Unfit();
        }
        if (panel.Maybe<GridGroup>(ShopSection.Packs.SlotList) is { } grid) Fix(grid.Node, HeightOf(grid));
        if (panel.MaybeBelow(ShopSection.Offers.SlotList) is { } list) Fix(list, HeightOfOffers(list));
        Measure(panel.MaybeBelow(ShopSection.Packs.Card), 240);
        Measure(panel.MaybeBelow(ShopSection.Offers.Card), 120);
    }

    static void Style(Node panel)
    {
        panel.FirstBelow("WalletCinematicBg", "MivelShopCinematicBg")?.Active = false;
        Shown("Eyebrow")?.Overflow = TextOverflow.Free;
        if (Shown("Title") is { } title) (title.Align, title.Overflow) = (TextAlign.Left, TextOverflow.Free);
        if (Shown("Subtitle") is { } subtitle) (subtitle.Wrap, subtitle.Overflow) = (true, TextOverflow.Cut);

        Label? Shown(string name)
        {
            var text = panel.Maybe<Label>("MivelShopHero" + name);
            text?.Node.Active = true;
            return text;
        }
    }

    static void Fix(Node block, float height)
    {
        block.Unfit();
        block.Box.AskForRow(height);
    }

    static float HeightOf(GridGroup grid)
    {
        grid.Enabled = true;
        // A retry button takes a cell too.
        var cells = grid.Node.Children.Count(cell => cell.Active);
        // Five active cells in two columns give ceil(2.5) = 3 rows, so three cell heights and two
        // gaps; an empty grid keeps one row. The cast prevents 5 / 2 from becoming 2.
        var rows = Math.Max(1, MathF.Ceiling((float)cells / Math.Max(1, grid.Count)));
        return (grid.CellSize.Y * rows) + (grid.Spacing.Y * (rows - 1));
    }

    static float HeightOfOffers(Node list)
    {
        float[] rows =
        [
            .. ShopSection.Offers.RowsIn(list).Where(row => row.Active).Select(row => row.Get<LayoutHint>() is { } hint
                ? Math.Max(hint.MinHeight, hint.PreferredHeight)
                : Math.Max(row.Box.SizeDelta.Y, FunctionalOfferRowHeight)),
        ];
        // Three rows of 120 with a gap of 10 need 380; with no active row only a visible empty
        // state takes height.
        return rows is not [] ? rows.Sum() + ((list.Get<ColumnGroup>()?.Spacing ?? OfferSpacing) * (rows.Length - 1))
            : list.MaybeBelow(ShopSection.Offers.EmptyState) is { Active: true } ? Wf(82) : 0;
    }

    static void Measure(Node? card, float leastPx)
    {
        if (card?.MaybeChild("Inner") is not { } inner) return;
        inner.Get<FitContent>()?.FitHeightOnly();
        Fix(card, Math.Max(Wf(leastPx), inner.WantedHeight()));
    }
}
