using LudoMivel.Game.Legacy;

namespace LudoMivel.Gallery;

/// <summary>
/// Classic and Elite as panels of home, before they had scenes: home's cards open them, and they load, queue and go
/// back by themselves.
/// </summary>
static class OlderEntryPanels
{
    public static readonly SceneEntry[] Entries =
    [
        InHome("Legacy.Home.Classic", Routes.Classic, Classic),
        InHome("Legacy.Home.Classic.Polished", Routes.Classic, panel =>
        {
            Classic(panel);
            LudoMivelAAAClassicPanelAuthoredPolish.ApplyVisualPolish(panel);
        }),
        InHome("Legacy.Home.Elite", Routes.Elite, Elite),
    ];

    static SceneEntry InHome(string name, RouteTraits route, Action<Node> build) => new(name, scene =>
    {
        HomeScene.Entry.Build(scene);
        var home = Find.First<LudoMivelAAAHomeController>(inactive: true)!;
        var panel = home.Node.FindBelow(HomeNames.PanelLayer)!.Filled(route.PanelName).Hidden();
        build(panel.Carrying<OwnColours>());
        route.UsesScene = false;
        new Node("Opener").Add<Opener>().Show = _ => home.After(8, () => home.Panels.Open(panel.Name));
    });

    static void Classic(Node panel)
    {
        new FlatEntryPanel(ClassicPanelLook.Look, "Prize Preview").Build(panel);
        ClassicScene.Equip(panel);
        panel.FindBelow("ClassicFixedActionButton")!.Add<LudoMivelAAAClassicCtaColorStateV2>();
        Corner(panel, "ClassicFloatingButton").Calling(LudoMivelAAAEliteOpenButton.OpenPlayFree);
        LudoMivelAAAClassicPanelVisualUtility.PolishFloatingButtonNear(panel);
        LudoMivelAAAClassicPanelVisualUtility.ApplyRuntimeLayoutPolish = true;
        var controller = panel.Add<LudoMivelAAAClassicPanelController>();
        panel.ButtonAt("ClassicPrizeRulesButton").Calling(controller.OpenClassicRulesSummary);
    }

    static void Elite(Node panel)
    {
        new FlatEntryPanel(LudoMivelAAAElitePurpleHtmlParity.Look, "Global Prize Preview").Build(panel);
        Corner(panel, EliteFloatingButton.Name);
        LudoMivelAAAElitePanelVisualUtility.PolishFloatingButtonNear(panel);
        var controller = panel.Add<LudoMivelAAAElitePanelController>();
        panel.ButtonAt("ElitePrizeRulesButton").Calling(controller.OpenEliteRules);
    }

    /// <summary>Above the action dock.</summary>
    static Button Corner(Node panel, string name)
    {
        var button = panel.Hung(name, Anchor.BottomRight, new(-34, 226), new(108));
        button.Filled("Label").Write(">", 42, Font.Bold, Color.White);
        return button.Tappable();
    }
}
