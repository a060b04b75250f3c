/*
 * Builds refer-and-earn as one scrolling page of blocks: a hero, the code, four figures, the share
 * buttons and the steps. Build runs from top to bottom, and the order of its calls is the order on
 * the page. Block makes the dark boxes, while Hero and Figures fill two of them. The controller
 * and the back handler are added after the nodes, and the panel is shown last.
 */
using static LudoMivel.Gallery.OlderWalletWords;

namespace LudoMivel.Gallery;

/// <summary>Refer-and-earn as a stack of blocks, under the names by which it is laid out.</summary>
static class StackedRefer
{
    const string Refer = "ReferEarn";

    /// <summary>
    /// The steps are shown in this order in the how-it-works block, each as a title with a line
    /// under it.
    /// </summary>
    static readonly (string Title, string Line)[] Steps =
    [
        ("Share your code", "Send it to a friend who does not play yet."),
        ("Your friend joins", "They sign up and enter your code."),
        ("Your friend qualifies", "They meet the conditions of the campaign."),
        ("You earn coins", "The reward goes to your coin wallet."),
    ];

    public static void Build()
    {
        var panel = WalletGallery.Bare().Panel(Refer + "Panel", "Refer & Earn").Holding(page =>
        {
            page.Item(Refer + "FunctionalRoot");
            Hero(Block(page, "SummaryHero").Item("PanelSummaryRow").Row());
            var code = Block(page, "CodeCard");
            Line(code, Refer + "ReferCodeText", "—", 84, Gold).Node.High(110);
            code.Paragraph(Refer + "CodeNote", "", 30).Node.High(90);
            var copy = Chip(code, Refer + "CopyCodeButton", "Copy", gold: true).Node.Loose();
            // Taken out of the column by Loose, the copy button can sit in the block's top right
            // corner, 36 in and 44 down, at 240 by 100, without pushing the code text aside. Its
            // label is given the button's full height to match.
            copy.Box.At(Anchor.TopRight, new(-36, -44), new(240, 100)).Node.Child("Label")!.High(100);
            Figures(Block(page, "ProgressCard").Item(Refer + "SummaryGrid").Column());
            var shares = page.Item(Refer + "ShareStack").Column();
            Chip(shares, Refer + "ShareWhatsAppButton", "Share", gold: true);
            // Each entry holds a node name and a caption, parted by a colon.
            Chips(shares, Refer + "ShareBottomRow", Refer,
                "ShareLinkButton:Copy link", "SecondaryCopyButton:Copy code");
            var how = Block(page, "HowCard");
            Line(how, "Title", "How it works", 30, Gold);
            foreach (var (title, line) in Steps)
            {
                Line(how, "HowTitle", title, 40).Node.High(60);
                how.Paragraph("HowSub", line, 32).Node.High(76);
            }
            page.Item(Refer + "CenterNote").Say("Earn when your friend qualifies.", 30, Font.Regular, Dim);
        });
        var controller = panel.Add<LudoMivelAAAReferEarnPanelController>();
        App.Back.Add(controller, BackRanks.UtilityScene, controller.TryHandleBack);
        panel.Active = true;
    }

    /// <summary>
    /// Answers the box already set up as a left-aligned column, so callers can add lines to it
    /// straight away.
    /// </summary>
    static Node Block(Node page, string name) =>
        Flat(page.Item(Refer + name), Night).Column(10, Alignment.Left).Padded(36);

    static void Hero(Node row)
    {
        var copy = row.Item("PanelSummaryCopy").Column(6);
        Line(copy, "Eyebrow", "Refer & Earn", 30).Node.High(40);
        Line(copy, "PanelSummaryTitle", "Invite friends", 68).Node.High(90);
        copy.Paragraph("PanelSummarySub", "Earn when your friend qualifies.", 32).Node.High(84);
        Flat(row.Item("PanelSummaryIcon"), Plate);
    }

    /// <summary>
    /// Lays four boxes out as two rows of two: RowAB holds ReferEarnSummaryRow_A and _B, RowCD
    /// holds _C and _D.
    /// </summary>
    static void Figures(Node grid)
    {
        foreach (var pair in (string[])["AB", "CD"])
        {
            var row = grid.Item("Row" + pair).Row();
            // The query is lazy and makes a box each time it is stepped through. It must be walked
            // once only, as here, because a second pass would add the boxes again.
            foreach (var box in pair.Select(letter => Flat(row.Item($"{Refer}SummaryRow_{letter}").Share(1), Plate)))
            {
                Line(box.Column(), "Label", "", 26, Dim).Node.High(32);
                Line(box, "Value", "—");
            }
        }
    }
}
