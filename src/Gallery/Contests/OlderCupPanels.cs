namespace LudoMivel.Gallery;

/// <summary>The contests as panels of home, before they had scenes. <see cref="CupScenes"/> replaced them.</summary>
public static class OlderCupPanels
{
    static readonly Color Yellow = Color.Hex("#FFD52A"), Ink = Color.Hex("#171006"), Brown = Color.Hex("#665100");

    /// <summary>The Local Cup with its yellow hero.</summary>
    public static Node WithHero(Node layer)
    {
        OlderCupCards.Services(layer);
        var panel = layer.Panel("RideroVarPanel", "Ridero Var").Holding(page =>
        {
            page.Item("RideroVarFunctionalRoot");
            var hero = page.Item("CupModeHero").FixedHeight(558).RoundFace(Yellow).EnsureColumn(18, padding: new(44));
            var pills = hero.Item("CupV5HeroPills").EnsureRow(18, Alignment.Left);
            Pill(pills, "CupStatePill", "LIVE CUP", Color.White.WithAlpha(0.42f), Ink, 243);
            Pill(pills, "CupCountryPill", "The Gambia", Color.White.WithAlpha(0.42f), Color.Hex("#604A00"), 200);
            hero.Item("CupHeroCountryKicker").FixedHeight(40.5f)
                .Lettered("Country Solo Cup", 24.75f, Brown, TextAlign.Left);
            hero.Item("CupTitleText").FixedHeight(99).Lettered("Ridero Var", 78.75f, Ink, TextAlign.Left);
            hero.Item("CupSubtitleText").FixedHeight(85.5f).Worded("Play a solo score-run.", 25.875f, Brown);
            var timer = hero.Item("CupEventTimerCopy").FixedHeight(81).EnsureRow(13.5f, Alignment.Right);
            timer.Item("CupTimerLabelText").FixedSize(144, 81).Lettered("ENDS", 22.5f, Brown, TextAlign.Right);
            timer.Item("CupTimerText").FixedSize(216, 81).Lettered("3h 12m", 31.5f, Ink, TextAlign.Right);
            Rows(page, CupKind.LocalCup);
            page.MainButton("CupMainButton", "Join Now");
        });
        return Finish(panel, CupLook.Orange).Carrying<LudoMivelAAARideroVarPanelBackendBinder>()
            .Carrying<LudoMivelAAARideroVarPanelController>().Carrying<WayBack>();
    }

    /// <summary>Global Combat as a head over a list, with its information in one overlay.</summary>
    public static Node WithGrid(Node layer)
    {
        var panel = layer.Panel("GlobalCombatPanel", "Global Combat").Holding(page =>
        {
            page.Item("GlobalCombatPanelHead").RoundFace(CupLook.Cyan.Hero)
                .Filled("CombatTitleText").Lettered("Global Combat", 78, Ink);
            var card = page.Item("CombatMainCard").Column(24);
            Rows(card.Item("CombatListScroll").Scrolling().Item("CombatScrollGrid").Column(24), CupKind.GlobalCombat);
            card.MainButton("CombatMainButton", "Join Now");
        });
        var overlay = layer.Filled("GlobalCombatFullPanelOverlay").Hidden()
            .Carrying<LudoMivelGlobalCombatInformationOverlayBackController>();
        var rules = overlay.Filled("CombatRulesPanel").Tint(CupLook.Night, takesHits: true).Node;
        rules.Centred("CombatRulesCloseButton", 400, 120).Button(SurfaceLook.GoldButton, "Close");
        panel.HeaderButton("GlobalCombatPanelInfoButton", HomeIcon.Kind.Info)
            .Calling(() => overlay.Active = rules.Active = true);
        return Finish(panel, CupLook.Cyan).Carrying<LudoMivelAAAGlobalCombatPanelBackendBinder>()
            .Carrying<LudoMivelAAAGlobalCombatPanelController>().Carrying<WayBack>();
    }

    static void Pill(Node row, string name, string text, Color face, Color ink, float width) =>
        row.Item(name).FixedSize(width, 63).RoundFace(face, 22.5f).Filled(name + "Text").Lettered(text, 22.5f, ink);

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
        return OlderHomeWords.OverItsButton(panel);
    }

    /// <summary>Does for a panel without a home what home does with Back.</summary>
    sealed class WayBack : Component
    {
        protected override void OnEnable() => App.Back.Add(this, BackRanks.HomePanel, Leave);

        protected override void OnStart() => Node.ButtonAt(Node.Name + "BackButton").Wire(() => Leave());

        bool Leave()
        {
            if (!Get<CupPanelController>()!.TryHandleBack()) Node.Active = false;
            return true;
        }
    }
}
