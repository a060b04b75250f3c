/*
 * Builds the cup's pop-ups, and lends its cover and scroll view to other pop-up builders. Tiers
 * and Rules both go through Page, which makes one card per heading, and then pick their labels out
 * of the returned blocks by index. Confirmation builds its own sheet. In each case the labels to
 * be filled are stored in the view, while the returned object carries the boxes. Everything starts
 * hidden, and close buttons are collected in view.popupCloses, with no handlers attached here.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>What opens over the MivelCup's page: prize tiers, rules, and the question before a paid entry.</summary>
static class MivelCupPopups
{
    public static CupPopupPage Tiers(GameModePage frame, MivelCupReferenceView view)
    {
        // The order of the headings matters: block 0 is the pool, and blocks 1 to 3 become
        // tierAmounts 0 to 2, so 1st Place is at index 0.
        var page = Page(frame, view, "MivelCupPrizePopup", "Prize tiers", 17, Gold,
            "Prize pool", "1st Place", "2nd Place", "3rd Place");
        (view.prizePopup, view.tierPool) = (page.Overlay, page.Blocks[0].Copy!);
        view.tierAmounts = [.. page.Blocks[1..].Select(block => block.Copy!)];
        return page;
    }

    public static CupPopupPage Rules(GameModePage frame, MivelCupReferenceView view)
    {
        // Texts are matched to headings by position: 0 to rulesLimits, 1 to rulesEntry, 2 to
        // rulesText, 3 to rulesPrize. Reordering the headings without the indexes puts texts under
        // the wrong title.
        var page = Page(frame, view, "MivelCupRulesPopup", "How to play", 14, Muted,
            "Your run", "Entry", "Ranking", "Prizes");
        (view.rulesPopup, view.rulesLimits, view.rulesEntry) = (page.Overlay, Copy(0), Copy(1));
        (view.rulesText, view.rulesPrize) = (Copy(2), Copy(3));
        // Gives a copy with the flag set; it refers to the same nodes.
        return page with { IsRules = true };

        Label Copy(int block) => page.Blocks[block].Copy!;
    }

    public static CupConfirmation Confirmation(GameModePage frame, MivelCupReferenceView view)
    {
        view.confirmation = view.Node.Filled("MivelCupConfirmation").Hidden().Whooshing();
        // Takes hits, so the page underneath cannot be pressed while the question is open.
        view.confirmation.Tint(new(0.01f, 0.03f, 0.07f, 0.74f), takesHits: true);
        var safe = view.confirmation.Filled("Safe");
        var sheet = frame.Page.Face(safe.Item("Sheet"), radius: 22).Node;
        // The margins fit a sheet 430 wide: 21 + 388 + 21. Question and buttons get no position
        // here.
        frame.Text(frame.Page.Placed(sheet, "Title", 21, 28, 388, 32), "Confirm your entry", 21, 700, White);
        view.confirmationText = frame.Text(sheet.Item("Question"), "", 14, 400, Muted, TextAlign.TopLeft);
        view.cancel = frame.Page.Button(sheet.Item("MivelCupCancel"), "Cancel", 14);
        view.confirm = frame.Page.Button(sheet.Item("MivelCupConfirm"), "Confirm", 14, gold: true);
        return new(view.confirmation, safe.Box, sheet.Box, view.confirmationText, view.cancel, view.confirm);
    }

    /// <summary>A hidden page that covers the screen; what comes back is its safe area.</summary>
    public static Node Cover(Node overlay, out Picture background)
    {
        // The background is added before Safe, so it lies behind the contents, and it takes hits
        // to shield the page below.
        background = overlay.Hidden().Whooshing().Filled("Background")
            .Show("LudoMivelFullPhoneBackground", takesHits: true);
        // Lets the picture stretch to the screen's shape, so no uncovered strips remain at the
        // edges.
        background.KeepAspect = false;
        return overlay.Filled("Safe");
    }

    /// <summary>A scroll view whose content a layout measures.</summary>
    public static ScrollView Scroll(Node node)
    {
        var viewport = node.Filled("Viewport").Clipped();
        viewport.Tint(Color.Clear, takesHits: true);
        // Starts with a height of 0 at the top of the viewport; until something sets a height
        // there is nothing to scroll.
        var content = viewport.Topped("Content", 0);
        return node.Add<ScrollView>(view => (view.Viewport, view.Content) = (viewport.Box, content.Box));
    }

    /// <summary>
    /// The ink also picks the weight of the copy: Gold gives 700, as for the prize amounts, and any
    /// other colour 400, as for the rules.
    /// </summary>
    static CupPopupPage Page(GameModePage frame, MivelCupReferenceView view, string name, string title, float size,
        Color ink, params string[] headings)
    {
        var overlay = view.Node.Filled(name);
        var safe = Cover(overlay, out _);
        var (scroll, header, footer) = (Scroll(safe.Item("List")), safe.Item("Head"), safe.Item("Foot"));
        frame.Text(frame.Page.Placed(header, "Title", 72, 24, 286, 44), title, 22, 700, White, TextAlign.Center);
        // Two ways out, this arrow and the button in the foot, both added to the shared list.
        view.popupCloses.Add(
            frame.IconButton(frame.Page.Placed(header, "PopupBack", 20, 24, 44, 44), ActivityPrototypeIcon.Kind.Back));
        view.popupCloses.Add(frame.Page.Button(frame.Page.Placed(footer, "PopupClose", 20, 8, 390, 50), "Close", 15));
        return new(overlay, safe.Box, header.Box, footer.Box, scroll, Array.ConvertAll(headings, heading =>
        {
            // The cards all have the name "Block", so they are told apart by their place in the
            // array, which follows the headings.
            var card = frame.Page.Face(scroll.Content!.Node.Item("Block")).Node;
            return new CupPopupPage.Block(card.Box, frame.Text(card.Item("Heading"), heading, 15, 700, White),
                frame.Text(card.Item("Copy"), "", size, ink == Gold ? 700 : 400, ink, TextAlign.TopLeft));
        }));
    }
}
