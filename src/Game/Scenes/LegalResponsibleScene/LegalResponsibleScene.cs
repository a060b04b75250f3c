/*
 * Puts the legal centre and responsible play on one canvas as two full-size panels. Both start
 * hidden, and the panel controller is added first because the legal centre needs it as its owner.
 */
namespace LudoMivel.Game;

/// <summary>The legal centre and responsible play, one at a time.</summary>
public static class LegalResponsibleScene
{
    public static readonly SceneEntry Entry = new(SceneNames.LegalResponsible, _ => Build());

    static void Build()
    {
        var canvas = Stage.Canvas("LegalResponsibleCanvas");
        var owner = canvas.Add<LudoMivelStandaloneHomePanelSceneController>(screen =>
            screen.panelKind = LudoMivelStandaloneHomePanelSceneController.PanelKind.LegalResponsible);
        LegalCentre.Build(canvas.Filled("LegalPanel").Hidden(), owner);
        ResponsiblePlayPage.Build(canvas.Filled("ResponsiblePlayPanel").Hidden());
    }
}
