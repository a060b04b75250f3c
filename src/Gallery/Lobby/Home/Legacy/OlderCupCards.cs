/*
 * Card and Leaderboard each build a node tree under a safe area and then hand its buttons, labels
 * and roots to the view components. Sheet and Header start both of them, while Body fills the card
 * and Row makes the standings' row template. Many labels are created empty, as their wording is
 * left to those components. The parts have to exist before the references are assigned, because
 * they are looked up by name.
 */
using static LudoMivel.Gallery.OlderHomeWords;
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The Local Cup as one card, and its standings as a sheet, on the real services.</summary>
static class OlderCupCards
{
    const string Rules = "Live now. Best score counts once per account.";

    public static void Card(Node safe)
    {
        var panel = Sheet(safe, "LocalCupPrototypePanel");
        // The header is made before the body so that its back button is the panel's first button,
        // the one that Back presses.
        var back = Header(panel);
        panel.Filled("Body", 48, 48, 48, 200).Column(28).With(Body);
        // Dialog makes the dim button before the card, so here Back presses the dim.
        var rules = panel.Filled("CardRules").Carrying<BackCloses>();
        var gotIt = Dialog(rules, "CardRules", "Rules", Rules).MainButton("CardRulesCloseButton", "Got it");
        panel.Add<LocalCupPanelBackendBinder>();
        // RulesButton comes from Body, and the fade group and dim button from Dialog, so both must
        // have run by now. A name that is missing fails here at once.
        var view = panel.Add<LocalCupPrototypePanelView>();
        (view.backButton, view.rulesButton) = (back, panel.ButtonAt("RulesButton"));
        (view.rulesOverlayRoot, view.rulesOverlayCanvasGroup) = (rules, rules.Get<FadeGroup>());
        (view.rulesDimButton, view.rulesCloseButton) = (rules.ButtonAt("CardRulesDimButton"), gotIt);
        // The panel is shown over an Open button in the same parent, which is how it can be seen
        // again after its back button closes it.
        Reopenable(panel);

        // Added after the panel under the same parent, so it lies above it. The card starts with
        // height 0 and is fitted to its lines.
        var overlay = safe.Filled("MatchmakingOverlay");
        var card = overlay.Centred("Card", 900, 0).Column(20).Padded(56).Fitted();
        card.Surface(SurfaceLook.Navy);
        overlay.Add<MatchmakingOverlayController>()
            .SetReferences(overlay, null, card.OlderLine("Heading", "", 56, GoldRim),
            card.OlderLine("Step", "", 44, Text), card.Paragraph("Message", "", 38));
    }

    public static void Leaderboard(Node safe)
    {
        // Made before the sheet, which therefore covers the menu while it is open.
        var menu = safe.Filled("Menu", 90, 90, 90, 90).Column(28, Alignment.Center);
        var sheet = Sheet(safe, "FullStandings").Carrying<BackCloses>();
        var panel = sheet.Add<LudoMivelLocalCupFullLeaderboardPanel>();
        (panel.backButton, panel.titleText) = (Header(sheet), sheet.LabelAt("Title"));
        sheet.Topped("About", 250, down: 190, sides: 48).Column(4).With(about =>
        {
            panel.subtitleText = about.OlderLine("Subtitle", "", 34, Muted);
            panel.eventTitleText = about.OlderLine("EventTitle", "", 52, GoldRim);
            panel.eventStatusText = about.OlderLine("EventState", "", 30, Muted);
            panel.statusText = about.OlderLine("Count", "", 34, Text);
        });
        panel.refreshButton = sheet.Footed("RefreshButton", 124, up: 40, sides: 48)
            .Button(SurfaceLook.NavyButton, "Refresh");
        // The top margin of 440 is where the About block ends, 190 down plus 250 high. The bottom
        // margin of 190 clears the refresh button, which reaches 40 + 124 = 164.
        panel.rowsRoot = sheet.Filled("Scroll", 44, 190, 44, 440).Scrolling(16).Padded(4);
        // The template lives inside the very node that holds the rows, so code that clears
        // rowsRoot must spare it.
        panel.rowTemplate = panel.rowsRoot.Item("RowTemplate").High(130).With(Row);

        menu.Offer("OpenButton", "Open", panel.Open);
        menu.FirstText!.Sense = "button";
        menu.Offer("ViewResultsButton", "View Leaderboard");
        menu.Carrying<LudoMivelLocalCupLeaderboardButtonRouter>().Add<Opener>().Show = _ => panel.Open();
    }

    /// <summary>
    /// The button is 110 wide and the title starts at 140, which leaves 30 between them. Call this
    /// before adding other buttons to a panel that Back should close.
    /// </summary>
    static Button Header(Node panel)
    {
        var header = panel.Topped("Header", 110, down: 56, sides: 48);
        header.Filled("Title", left: 140).Say("", 52, Font.Bold, Text, TextAlign.Left);
        return header.Hung("BackButton", Anchor.Left, Vector2.Zero, new(110))
            .Button(SurfaceLook.NavyButton, "‹", size: 60);
    }

    /// <summary>
    /// The hero's lines are placed by hand in its 420 height: pills end at 114, the type runs from
    /// 150 to 200, the title to 310 and the tagline from 320 to 376. Making one taller means moving
    /// those below it.
    /// </summary>
    static void Body(Node body)
    {
        var hero = body.Item("CupHeroOuter").High(420).Filled("CupHeroCard").Tint(Yellow, corner: 48).Node;
        Pill(hero.Placed("LivePill", 44, 44, 320, 70), "LiveText");
        Pill(hero.Hung("SponsorLogoPlaceholder", Anchor.TopRight, new(-44), new(260, 70)), "LogoText");
        hero.Topped("CupType", 50, down: 150, sides: 44).Say("", 34, Font.Bold, Night, TextAlign.Left);
        hero.Topped("CupTitle", 110, down: 200, sides: 44).Say("", 84, Font.Bold, Night, TextAlign.Left);
        hero.Topped("CupTagline", 56, down: 320, sides: 44).Say("", 36, Font.Regular, Night, TextAlign.Left);
        body.Item("StatsCard").FixedHeight(170).Row(20).With(row =>
        {
            row.Tile("EntryStat", "Entry", "Value");
            row.Tile("PrizePoolStat", "Prize Pool", "Value");
            row.Tile("StatusStat", "Status", "Value");
        });
        var live = body.Item("LiveEventCard").Column(10).Padded(36).Surface(SurfaceLook.Navy).Node;
        live.OlderLine("Main", "", 44, Text);
        live.Paragraph("Sub", "");
        body.Item("JoinButton").High(150).Button(SurfaceLook.GoldButton, "...", "JoinText", 46);
        body.Offer("LeaderboardButton", "Leaderboard");
        body.Offer("RulesButton", "Rules");
    }

    /// <summary>
    /// The corner of 35 is half the 70 height that both callers give their pill.
    /// </summary>
    static void Pill(Node pill, string textName) =>
        pill.Tint(Night, corner: 35).Node.Filled(textName, 20, 8, 20, 8).Say("", 30, Font.Bold, Text);

    /// <summary>
    /// The parts are fitted side by side: rank ends at 166, avatar runs from 180 to 272 and the
    /// name starts at 300. On the right, the score takes 32 + 150 = 182, and the name stops at 190.
    /// </summary>
    static void Row(Node row)
    {
        row.Surface(SurfaceLook.Navy);
        row.Hung("Rank", Anchor.Left, new(16, 0), new(150, 100)).Say("", 40, Font.Bold, GoldRim);
        row.Hung("Avatar", Anchor.Left, new(180, 0), new(92)).Tint(BlueRim, corner: 46).Node
            .Filled("Initials").Say("", 34, Font.Bold, Text);
        row.Filled("Name", 300, 12, 190, 12).Say("", 40, Font.Bold, Text, TextAlign.Left);
        row.Hung("Score", Anchor.Right, new(-32, 0), new(150, 100)).Say("", 44, Font.Bold, GoldRim, TextAlign.Right);
    }
}
