/*
 * Builds one panel for each entry of ModeRulesPanel.All, with a card for each text block, the cup
 * furnishings and a link to the full legal document. The block named Hero is set larger and goes
 * through Crown, which recolours its surface and hangs the mode's sign beside the words. Panel,
 * card and sign names all derive from the entry.
 */
namespace LudoMivel.Game;

/// <summary>Home's panels that explain the modes.</summary>
static class ModeRulesPanels
{
    const int SignSide = 230;

    static readonly SurfaceLook Hero =
        SurfaceLook.Navy with { Top = Color.Hex("#24476B"), Rim = AppVisualPalette.GoldRim };

    public static void Build(Node layer)
    {
        foreach (var panel in ModeRulesPanel.All)
            layer.Panel(panel.PanelName, panel.Title).Holding(page =>
            {
                foreach (var block in panel.Blocks)
                {
                    var isHero = block.Name == "Hero";
                    var card = page.Card(panel.Name + block.Name).Padded(48);
                    if (isHero) Crown(card, panel);
                    card.Prose("RulesTitle", block.Title, isHero ? 60 : 44, Font.Bold,
                        isHero ? AppVisualPalette.Text : AppVisualPalette.GoldRim);
                    card.Paragraph("RulesBody", block.Body, 38);
                }
                // The panel is looked up by name under the layer, so it must already hang there
                // when its content is filled in.
                CupScenes.Furnish(layer.MaybeChild(panel.PanelName)!, page);
                page.Item("WholeDocumentLink").High(124).Button(SurfaceLook.NavyButton, "Read the full document").Node
                    .Add<LegalButtonLink>(link => link.url = Sites.Current.LegalPage(panel.Page));
            }).Carrying<LudoMivelHomeSatellitePanelController>().Add<LudoMivelAAAModeRulesPanelLayoutDriver>();
    }

    /// <summary>Gives a hero its mode's sign beside the words; a match against others is also marked live.</summary>
    static void Crown(Node words, ModeRulesPanel panel)
    {
        // The right padding of 230 + 72 = 302 keeps the words clear of the sign, which reaches 40
        // + 230 = 270 in from the edge.
        var hero = words.Padded(48, 48, SignSide + 72, 48).Parent!;
        hero.Get<HomeReferenceSurface>()!.Look = Hero;
        // The switch binds tighter than the plus, so it maps the page name alone: local-cup gives
        // Modes/localCup, and duel passes through as Modes/duel.
        var sign = hero.Hung("BigSymbol", Anchor.Right, new(-40, 0), new(SignSide)).Show("Modes/" + panel.Page switch
        {
            "local-cup" => "localCup",
            "global-combat" => "globalCombat",
            var mode => mode,
        });
        sign.TakesHits = false;
        sign.Node.GetOrAdd<LayoutHint>().Ignore = true;
        if (panel.Name is not ("DuelRules" or "ArenaRules")) return;

        var pill = words.Item("LiveRow").High(64).Item(panel.Page == "duel" ? "DuelLivePill" : "ArenaLivePill");
        pill.Box.At(Anchor.Left, default, new(252, 64)).Node.Tint(AppVisualPalette.GoldRim.WithAlpha(0.16f), 32);
        pill.Hung("LiveDot", Anchor.Left, new(36, 0), new(20), Anchor.Middle).Tint(Color.Hex("#FF5A5A"), 10).Node
            .Carrying<LivePulse>();
        pill.Filled("Label", 52, 0, 16).Say("Live", 30, Font.Bold, AppVisualPalette.GoldRim);
    }
}
