using LudoMivel.Game.Legacy;

namespace LudoMivel.Gallery;

/// <summary>The contests as panels of home, before they had scenes. <see cref="CupScenes"/> replaced them.</summary>
public static class OlderCupPanels
{
    static readonly Color Gold = Color.Hex("#FFD52A"), Ink = Color.Hex("#171006"), Brown = Color.Hex("#665100");

    /// <summary>The Local Cup with its yellow hero.</summary>
    public static Node WithHero(Node layer) =>
        Finish(Yellow(layer), CupLook.Orange).Carrying<LudoMivelAAARideroVarPanelBackendBinder>()
            .Carrying<LudoMivelAAARideroVarPanelController>().Carrying<MoreRules>();

    /// <summary>The same panel after it was given today's design.</summary>
    public static Node Polished(Node layer)
    {
        var panel = Yellow(layer);
        LudoMivelAAARideroVarPanelVisualUtility.ApplyAuthoredStructuralBake(panel);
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
        LudoMivelAAAGlobalCombatPanelLayoutUtility.RuntimeMode = GlobalCombatVisualRuntimeMode.BakedScene;
        LudoMivelAAAGlobalCombatPanelVisualUtility.ApplyAuthoredStructuralBake(panel);
        panel.Carrying<LudoMivelAAAGlobalCombatPanelBackendBinder>()
            .Carrying<LudoMivelAAAGlobalCombatAuthoredSceneController>()
            .Add<LudoMivelAAAGlobalCombatPanelController>(shell => shell.BakedSceneMode = true);
        return panel.Carrying<LudoMivelGlobalCombatV5Controller>();
    }

    static Node Yellow(Node layer)
    {
        var panel = layer.Panel("RideroVarPanel", "Ridero Var");
        panel.FindBelow("RideroVarPanelTitleWrap")!.Hidden();
        var header = panel.FindBelow("RideroVarPanelHeader")!;
        header.Item("RideroVarPanelHeaderFlex").Share(width: 1);
        header.Item("RideroVarPanelHistoryButton").FixedSize(94.5f, 94.5f).RoundFace(Ink, 33.75f).Pressable()
            .Filled("Label").Lettered("≡", 40.5f, Gold);
        return panel.Holding(page =>
        {
            page.Item("RideroVarFunctionalRoot");
            var hero = page.Item("CupModeHero").FixedHeight(558).RoundFace(Gold).EnsureColumn(18, padding: new(44));
            var pills = hero.Item("CupV5HeroPills").EnsureRow(18, Alignment.Left);
            // The binder tints the pill itself, too faintly for white words.
            pills.Item("StateBack").FixedSize(243, 63).RoundFace(Ink, 22.5f)
                .Filled("CupStatePill").RoundFace(Color.Clear, 22.5f)
                .Filled("CupStatePillText").Lettered("LIVE CUP", 22.5f, Color.White);
            pills.Item("CupCountryPill").FixedSize(200, 63).RoundFace(Color.White.WithAlpha(0.42f), 22.5f)
                .Filled("CupCountryPillText").Lettered("The Gambia", 22.5f, Color.Hex("#604A00"));
            hero.Item("CupHeroCountryKicker").FixedHeight(40.5f)
                .Lettered("Country Solo Cup", 24.75f, Brown, TextAlign.Left);
            hero.Item("CupTitleText").FixedHeight(99).Lettered("Ridero Var", 78.75f, Ink, TextAlign.Left);
            hero.Item("CupSubtitleText").FixedHeight(85.5f).Worded("Play a solo score-run.", 25.875f, Brown).Font =
                Font.Bold;
            var timer = hero.Item("CupEventTimerCopy").FixedHeight(81).EnsureRow(13.5f, Alignment.Right);
            timer.Item("CupTimerLabelText").FixedSize(144, 81).Lettered("ENDS", 22.5f, Brown, TextAlign.Right);
            timer.Item("CupTimerText").FixedSize(216, 81).Lettered("3h 12m", 31.5f, Ink, TextAlign.Right);
            page.Item("CupLeaderboardButton").High(130).Button(SurfaceLook.NavyButton, "Leaderboard");
            page.Item("CupPrizeTiersRowButton").High(130).Button(SurfaceLook.NavyButton, "Prize tiers");
            Rows(page, CupKind.LocalCup);
            page.MainButton("CupMainButton", "Join Now");
        });
    }

    /// <summary>Global Combat as a head over a list, with its information in one overlay.</summary>
    public static Node WithGrid(Node layer)
    {
        var panel = Grid(layer);
        var overlay = panel.Filled("GlobalCombatFullPanelOverlay").Hidden()
            .Carrying<LudoMivelGlobalCombatInformationOverlayBackController>();
        var rules = overlay.Filled("CombatRulesPanel").Tint(CupLook.Night, takesHits: true).Node;
        var sheet = rules.Filled("Words", 60, 90, 60, 170).Column(32);
        var words = Array.Find(ModeRulesPanel.All, each => each.PanelName == rules.Name)!;
        sheet.Prose("Title", words.Title, 60, Font.Bold, Color.White);
        foreach (var block in words.Blocks)
            sheet.Card(block.Name).With(card =>
            {
                card.Prose("Title", block.Title, 42, Font.Bold, Color.White);
                card.Paragraph("Body", block.Body, 34);
            });
        sheet.Item("CombatRulesCloseButton").High(120).Button(SurfaceLook.GoldButton, "Close");
        panel.HeaderButton("GlobalCombatPanelInfoButton", HomeIcon.Kind.Info)
            .Calling(() => overlay.Active = rules.Active = true);
        return Finish(panel, CupLook.Cyan).Carrying<LudoMivelAAAGlobalCombatPanelBackendBinder>()
            .Carrying<LudoMivelAAAGlobalCombatPanelInteractions>()
            .Carrying<LudoMivelAAAGlobalCombatPanelController>();
    }

    static Node Grid(Node layer) => layer.Panel("GlobalCombatPanel", "Global Combat").Holding(page =>
    {
        page.Item("GlobalCombatPanelHead").RoundFace(CupLook.Cyan.Hero)
            .Filled("CombatTitleText").Lettered("Global Combat", 78, Ink);
        var card = page.Item("CombatMainCard").Column(24);
        Rows(card.Item("CombatListScroll").Scrolling().Item("CombatScrollGrid").Column(24), CupKind.GlobalCombat);
        card.MainButton("CombatMainButton", "Join Now");
    });

    static void Rows(Node column, CupKind kind)
    {
        column.StatRow();
        column.Item(kind["RulesRowButton"]).High(130).Button(SurfaceLook.NavyButton, "Rules");
    }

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
            var row = Get<LudoMivelAAARideroVarPanelBackendBinder>()!.EnsureRuleRow(5)!;
            row.LabelAt("CupInfoRule5Title").Text = "Quitting";
            row.LabelAt("CupInfoRule5Sub").Text = "Tap to read";
            row.LabelAt("Text").Text = "Quitting before the first move keeps your entry.";
        }
    }
}
