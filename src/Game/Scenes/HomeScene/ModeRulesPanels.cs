namespace LudoMivel.Game;

/// <summary>Home's panels that explain the modes.</summary>
static class ModeRulesPanels
{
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
                    if (isHero) card.Parent!.Get<HomeReferenceSurface>()!.Look = Hero;
                    card.Prose("RulesTitle", block.Title, isHero ? 60 : 44, Font.Bold,
                        isHero ? AppVisualPalette.Text : AppVisualPalette.GoldRim);
                    card.Paragraph("RulesBody", block.Body, 38);
                }
                CupScenes.Furnish(layer.MaybeChild(panel.PanelName)!, page);
                page.Item("WholeDocumentLink").High(124).Button(SurfaceLook.NavyButton, "Read the full document").Node
                    .Add<LegalButtonLink>(link => link.url = Sites.Current.LegalPage(panel.Page));
            });
    }
}
