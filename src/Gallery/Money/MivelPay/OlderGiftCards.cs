/*
 * Builds two separate gift card panels from shared pieces. InHome lays out a head, a hidden review
 * notice, an order form and an order list, then adds a loading overlay and a code reveal page
 * above them. Sample lays out brand and amount chips with a summary, puts decorative glows behind
 * them and attaches the controllers that drive it. Head, the imported Figures and the card helpers
 * serve both.
 */
using static LudoMivel.Gallery.OlderPayWords;

namespace LudoMivel.Gallery;

/// <summary>Gift cards on panels of their own: a sample, and the one on which home sold them.</summary>
static class OlderGiftCards
{
    /// <summary>
    /// Fill behind an order row.
    /// </summary>
    static readonly Color Well = Color.Hex("#0B1526");

    public static Node InHome(Node layer)
    {
        var panel = layer.Panel("GiftCardPanel", "Gift Cards").Holding(page =>
        {
            var head = Head(page, "Choose a brand, amount, and recipient.");
            // The logo's picture starts disabled, so no blank white square shows while there is no
            // logo.
            head.Hung("GiftCardProductLogo", Anchor.TopRight, new(-36), new(120), Anchor.TopRight).Loose()
                .Tint(Color.White).Enabled = false;
            // With fills the inner node, but the parent is what gets hidden; hiding only the inner
            // node would leave the empty card frame on the page.
            page.Card("GiftCardManualReviewPanel").With(held =>
            {
                held.Item("GiftCardManualReviewTitle")
                    .Write("Order Under Review", 42, Font.Bold, AppVisualPalette.GoldRim, TextAlign.Left);
                held.Paragraph("Words", LudoMivelReloadlyGiftCardPanelController.HeldWords, 32);
            }).Parent!.Hidden();
            Figures(page);
            // The form is told to leave out its summary, and an empty text under the quote's name
            // takes that place.
            GiftForm(page.Card("Order"), hasSummary: false).EnsureColumn(28)
                .Paragraph("GiftCardQuoteSummaryText", "", 32);
            Orders(page.Card("Orders"));
        });
        // It lets taps through: an order without an answer is asked about for minutes.
        panel.Centred("GiftCardLoadingOverlay", 420, 260).Hidden().Surface(SurfaceLook.Navy).With(wait =>
        {
            wait.Centred("Wheel", 96, 96, up: 34).Show("Emoji/2699").Node.Add<LudoMivelAAASpinner>();
            wait.Footed("Text", 50, up: 30).Write("Loading...", 34, Font.Bold, Color.White);
        });
        // Sits on the scaled page beside the content and not in it, so it can cover the whole
        // page.
        MivelPayScene.Reveal(panel.ScaledPage().Filled("GiftCardCodeRevealPanel").Carrying<BackCloses>());
        return panel;
    }

    /// <summary>
    /// The content is built first, the glows are then put behind it, and the controllers come last,
    /// when the nodes exist. The result is the panel itself, because With and Carrying hand back
    /// the node they were called on.
    /// </summary>
    public static Node Sample(Node canvas) => canvas.Panel("GiftCardPanel", "Gift Cards").Holding(page =>
    {
        // Head returns the card's inner node, so the glows go on its parent, behind the whole
        // card.
        Head(page, "Shop digital gift cards from global brands.").Parent!
            .Lit("GiftCardHeroSheen", Anchor.Right, 420).Lit("GiftCardHeadGlow", Anchor.TopRight, 260)
            .Lit("GiftCardHeadAura", Anchor.Left, 340);
        Figures(page);
        var form = page.Card("GiftCardFormCard");
        var grid = form.Item("GiftCardBrandGrid").Grid(new(428, 130), new(20), columns: 2);
        // Takes the first four brands, which fill two rows of two; the list must hold at least
        // four, or the range throws. Two cells of 428 and a gap of 20 make the grid 876 wide.
        foreach (var (id, label, _) in LudoMivelAAAGiftCardPanelController.Brands[..4])
            Chip(grid, "GiftCardBrand_" + id, label);
        var amounts = form.Item("Amounts").Row(16, expand: true).High(110);
        // The id doubles as the dollar amount on the label. The chip for "10" is drawn as chosen;
        // without that id in the list none would be.
        foreach (var id in LudoMivelAAAGiftCardPanelController.AmountIds)
            Chip(amounts, "GiftCardAmountChip_" + id, "$" + id, isChosen: id == "10");
        Field(form, "GiftCardCountryDropdown", "Country");
        // Makes rows such as "GiftCardSummaryBrandRow", with the caption on the left and an empty
        // value on the right.
        foreach (var name in (string[])["Brand", "Country", "Amount"])
            form.Item($"GiftCardSummary{name}Row").High(60).With(row =>
            {
                row.Filled("Caption").Write(name, 34, Font.Regular, AppVisualPalette.Muted, TextAlign.Left);
                row.Filled("Value").Write("", 34, Font.Bold, Color.White, TextAlign.Right);
            });
        form.Parent!.Lit("GiftCardFormAreaGlow", Anchor.Middle, 900).Lit("GiftCardSummaryGlow", Anchor.Bottom, 500)
            .Topped("GiftCardFormHighlight", 6, down: 12, sides: 40).Loose()
            .Tint(AppVisualPalette.GoldRim.WithAlpha(0.6f));
    }).With(panel => panel.FindBelow("Inner")!
        .Lit("WalletTopGoldGlow", Anchor.TopLeft, 900).Lit("GiftCardTopGoldGlow", Anchor.TopRight, 700)
        .Lit("GiftCardMidGoldGlow", Anchor.Right, 700).Lit("GiftCardBottomGoldGlow", Anchor.BottomLeft, 900)
        .Lit("WalletBottomGoldGlow", Anchor.BottomRight, 700))
        .Carrying<LudoMivelAAAGiftCardPanelController>().Carrying<LudoMivelAAAGiftCardPanelMotion>();

    /// <summary>
    /// Returns the inner node, so that callers can add to the card, as InHome does with its logo,
    /// or reach its frame through Parent.
    /// </summary>
    static Node Head(Node page, string line)
    {
        var head = page.Card("GiftCardPanelHead");
        head.Item("Band").High(16).Tint(Color.White, corner: 8).Node.Add<LudoMivelMivelPayFreshGradient>(band =>
            (band.StartColor, band.EndColor, band.Horizontal) = (Color.Hex("#FFE76B"), Color.Hex("#E47A00"), true));
        head.Paragraph("Tag", "Gift Cards", 30);
        head.Item("Title").Write("Buy Gift Card", 72, Font.Bold, Color.White, TextAlign.Left);
        head.Paragraph("Subtitle", line);
        return head;
    }

    /// <summary>
    /// Holds a single row, number 0, whose three texts start empty.
    /// </summary>
    static void Orders(Node card)
    {
        card.Item("GiftCardViewOrdersButton").High(110).Button(SurfaceLook.NavyButton, "View Orders");
        var row = card.Item("GiftCardOrdersList").Column(16).Item("GiftCardOrderRow_0").High(190)
            .Tint(Well, corner: 28, takesHits: true).Node.Pressable();
        // Both texts stop 280 short of the right edge, where the action takes 276: a width of 240
        // and a margin of 36. Widen the action and these insets must grow too.
        row.Filled("Title", 36, 100, 280, 24).Write("", 38, Font.Bold, Color.White, TextAlign.Left);
        row.Filled("Subtitle", 36, 20, 280, 90).Write("", 30, Font.Regular, AppVisualPalette.Muted, TextAlign.TopLeft)
            .Wrap = true;
        row.Hung("Action", Anchor.Right, new(-36, 0), new(240, 60))
            .Write("", 32, Font.Bold, Color.White, TextAlign.Right);
    }

    /// <summary>A glow behind what is in this card.</summary>
    static Node Lit(this Node card, string name, Vector2 anchor, float size)
    {
        // Loose keeps the glow out of the card's layout, and moving it first puts it behind the
        // content. Of several glows on one card, the last one added lies furthest back. Returning
        // the card, not the glow, lets calls be chained.
        var glow = card.Hung(name, anchor, Vector2.Zero, new(size), Anchor.Middle).Loose();
        glow.Show("LudoMivel/AAAHomeUI/aaa_radial_128").Color = AppVisualPalette.GoldRim.WithAlpha(0.14f);
        glow.MoveFirst();
        return card;
    }
}
