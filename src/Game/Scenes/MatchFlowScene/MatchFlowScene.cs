namespace LudoMivel.Game;

/// <summary>The sheet between a paid entry and the board. It lies over the lobby and uses its input.</summary>
public static class MatchFlowScene
{
    public static readonly SceneEntry Entry = new(SceneNames.MatchFlow, _ => MatchflowPage.Build(BuildPanel()));

    /// <summary>The sheet without the page that covers it. It is a root, so that it can outlive its scene.</summary>
    public static Node BuildPanel()
    {
        var panel = new Node(LudoMivelAAAMatchFlowSceneRuntime.PanelName).Hidden().Whooshing()
            .Layered(CanvasOrders.MatchFlow);
        panel.Carrying<FadeGroup>().Carrying<LudoMivelAAAMatchFlowCanvasOrderGuard>();
        PurpleSheet.Build(panel, panel.Add<LudoMivelAAAMatchFlowPanelController>());
        return panel;
    }
}
