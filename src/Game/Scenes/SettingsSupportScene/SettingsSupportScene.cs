/*
 * Builds the settings panel and the support panel under one canvas, and sets the kind of the panel
 * controller on the root to SettingsSupport.
 */
namespace LudoMivel.Game;

/// <summary>Settings and support, one at a time.</summary>
public static class SettingsSupportScene
{
    public static readonly SceneEntry Entry = new(SceneNames.SettingsSupport, _ => Build());

    static void Build()
    {
        var root = new Node("SettingsSupportRoot");
        root.Add<LudoMivelStandaloneHomePanelSceneController>(screen =>
            screen.panelKind = LudoMivelStandaloneHomePanelSceneController.PanelKind.SettingsSupport);
        var canvas = root.Item("SettingsSupportCanvas").Carrying<Canvas>().Carrying<CanvasScaler>()
            .Carrying<HitTester>();
        // Both panels start hidden, so neither is seen until one of them is switched on.
        SettingsPage.Build(canvas.Filled("SettingsPanel").Hidden());
        SupportCentre.Build(canvas.Filled("SupportPanel").Hidden());
    }
}
