/*
 * Rebuilds the contest panels inside a layer of home, in two generations for each contest. Yellow
 * and Grid lay out the bare panels; WithHero and WithGrid finish them with the older sheets and
 * overlays, while Polished and PolishedGrid run a structural bake over the same base. The binders
 * and controllers are added last, because they work on nodes that must already be there. Names tie
 * the parts together, so they cannot be changed in one place alone.
 */
namespace LudoMivel.Gallery;

/// <summary>The contests as panels of home, before they had scenes. <see cref="CupScenes"/> replaced them.</summary>
public static class OlderCupPanels
{
    // By the object that holds them.
    static readonly (string Part, string Name, string Text)[] Words =
    [
        ("CupV5HeroPills/CupStatePill", "CupStatePillText", "LIVE CUP"),
        ("CupV5HeroPills/CupCountryPill", "CupCountryPillText", "The Gambia"),
        ("", "CupTitleText", "Ridero Var"), ("", "CupSubtitleText", "Play a solo score-run."),
        ("CupEventTimerCopy", "CupTimerLabelText", "ENDS"), ("CupEventTimerCopy", "CupTimerText", "3h 12m"),
    ];

    /// <summary>The Local Cup with its yellow hero.</summary>
    public static Node WithHero(Node layer) =>
        Finish(Yellow(layer), CupLook.Orange).Carrying<LudoMivelAAARideroVarPanelBackendBinder>()
            .Carrying<LudoMivelAAARideroVarPanelController>().Carrying<MoreRules>();

    /// <summary>The same panel after it was given today's design.</summary>
    public static Node Polished(Node layer)
    {
        // Starts from the same base as WithHero but does not go through Finish; the bake takes its
        // place.
        var panel = Yellow(layer);
        LudoMivelAAARideroVarPanelVisualUtility.ApplyAuthoredStructuralBake(panel);
        // BakedSceneMode is set while the controller is added, before the later controllers join
        // the panel.
        panel.Carrying<LudoMivelAAARideroVarPanelBackendBinder>()
            .Add<LudoMivelAAARideroVarPanelController>(shell => shell.BakedSceneMode = true);
        return panel.Carrying<LudoMivelLocalCupV5Controller>().Carrying<LudoMivelAAALocalCupAuthoredSceneController>();
    }

    /// <summary>Global Combat's grid after the same.</summary>
    public static Node PolishedGrid(Node layer)
    {
        var panel = Grid(layer);
        // By this home knows that the panel has a layout of its own, which here is finished.
        panel.Item("GlobalCombatFunctionalRoot");
        // This mode is static, so it is set before the bake and stays set for other Global Combat
        // panels after this one.
        LudoMivelAAAGlobalCombatPanelLayoutUtility.RuntimeMode = GlobalCombatVisualRuntimeMode.BakedScene;
        LudoMivelAAAGlobalCombatPanelVisualUtility.ApplyAuthoredStructuralBake(panel);
        panel.Carrying<LudoMivelAAAGlobalCombatPanelBackendBinder>()
            .Carrying<LudoMivelAAAGlobalCombatAuthoredSceneController>()
            .Add<LudoMivelAAAGlobalCombatPanelController>(shell => shell.BakedSceneMode = true);
        return panel.Carrying<LudoMivelGlobalCombatV5Controller>();
    }

    /// <summary>
    /// Lays out the Local Cup with sample words in place, then paints it. The yellow chrome comes
    /// last, when the hero, the buttons and the refresh button exist.
    /// </summary>
    static Node Yellow(Node layer)
    {
        var panel = layer.Panel("RideroVarPanel", "Ridero Var").Holding(page =>
        {
            page.Item("RideroVarFunctionalRoot");
            var hero = page.Item("CupModeHero");
            // Walks each path down from the hero and makes the steps as needed:
            // "CupV5HeroPills/CupStatePill" gives two nested nodes and then the label. An empty
            // path splits into nothing, so Aggregate returns the hero itself and the title sits
            // directly on it.
            foreach (var (part, name, text) in Words)
                part.Split('/', StringSplitOptions.RemoveEmptyEntries).Aggregate(hero, (node, each) => node.EnsureChild(each))
                    .Item(name).Add<Label>().Text = text;
            page.Item("CupLeaderboardButton").High(130).Button(SurfaceLook.NavyButton, "Leaderboard");
            page.Item("CupPrizeTiersRowButton").High(130).Button(SurfaceLook.NavyButton, "Prize tiers");
            Rows(page, CupKind.LocalCup);
            page.MainButton("CupMainButton", "Join Now");
        });
        // The header comes with the panel and is found by the panel's name plus "Header", so
        // renaming the panel breaks this line.
        panel.FindBelow("RideroVarPanelHeader")!.Item("RideroVarPanelRefreshButton");
        LudoMivelAAARideroVarPanelVisualUtility.ApplyYellowChrome(panel);
        return panel;
    }

    /// <summary>Global Combat as a head over a list, with its information in one overlay.</summary>
    public static Node WithGrid(Node layer)
    {
        var panel = Grid(layer);
        // Starts hidden and is opened by the info button of the header.
        var overlay = panel.Filled("GlobalCombatFullPanelOverlay").Hidden()
            .Carrying<LudoMivelGlobalCombatInformationOverlayBackController>();
        var rules = overlay.Filled("CombatRulesPanel").Tint(CupLook.Night, takesHits: true).Node;
        var sheet = rules.Filled("Words", 60, 90, 60, 170).Column(32);
        // The words are found by the node's own name, which must equal a PanelName in the list.
        // Without a match Find gives null and the next line throws.
        var words = Array.Find(ModeRulesPanel.All, each => each.PanelName == rules.Name)!;
        sheet.Prose("Title", words.Title, 60, Font.Bold, Color.White);
        // One card for each block, named after it, so a longer list of rules needs no change here.
        foreach (var block in words.Blocks)
            sheet.Card(block.Name).With(card =>
            {
                card.Prose("Title", block.Title, 42, Font.Bold, Color.White);
                card.Paragraph("Body", block.Body, 34);
            });
        sheet.Item("CombatRulesCloseButton").High(120).Button(SurfaceLook.GoldButton, "Close");
        // Switches on the overlay and the sheet inside it together, since a sheet that was
        // switched off alone would leave the overlay empty.
        panel.HeaderButton("GlobalCombatPanelInfoButton", HomeIcon.Kind.Info)
            .Calling(() => overlay.Active = rules.Active = true);
        return Finish(panel, CupLook.Cyan).Carrying<LudoMivelAAAGlobalCombatPanelBackendBinder>()
            .Carrying<LudoMivelAAAGlobalCombatPanelInteractions>()
            .Carrying<LudoMivelAAAGlobalCombatPanelController>();
    }

    /// <summary>
    /// Makes the base for both Global Combat panels: a head with the title, then a card whose list
    /// scrolls while the main button stays below it.
    /// </summary>
    static Node Grid(Node layer) => layer.Panel("GlobalCombatPanel", "Global Combat").Holding(page =>
    {
        page.Item("GlobalCombatPanelHead").RoundFace(CupLook.Cyan.Hero)
            .Filled("CombatTitleText").Lettered("Global Combat", 78, CupLook.Cyan.Ink);
        var card = page.Item("CombatMainCard").Column(24);
        // The grid is the column inside the scrolling node, so rows added to it scroll along.
        Rows(card.Item("CombatListScroll").Scrolling().Item("CombatScrollGrid").Column(24), CupKind.GlobalCombat);
        card.MainButton("CombatMainButton", "Join Now");
    });

    /// <summary>
    /// Shared by both contests. The kind turns a short name into that contest's own node name, so
    /// the two rules buttons can be told apart.
    /// </summary>
    static void Rows(Node column, CupKind kind)
    {
        column.StatRow();
        column.Item(kind["RulesRowButton"]).High(130).Button(SurfaceLook.NavyButton, "Rules");
    }

    /// <summary>
    /// Runs on the complete panel and before the binder and controller are added, in WithHero as in
    /// WithGrid.
    /// </summary>
    static Node Finish(Node panel, CupLook look)
    {
        var overlays = new CupOverlays(look);
        overlays.PolishCombatSheetDrawers(panel);
        overlays.PolishCombatStartOverlay(panel);
        return panel;
    }

    /// <summary>A rule beside those that the backend sends.</summary>
    sealed class MoreRules : Component
    {
        protected override void OnStart()
        {
            // Needs the binder on the same node, which WithHero adds before this component. The 5
            // must agree with the labels below, whose names hold the row's number.
            var row = Get<LudoMivelAAARideroVarPanelBackendBinder>()!.EnsureRuleRow(5)!;
            row.LabelAt("CupInfoRule5Title").Text = "Quitting";
            row.LabelAt("CupInfoRule5Sub").Text = "Tap to read";
            row.LabelAt("Text").Text = "Quitting before the first move keeps your entry.";
        }
    }
}
