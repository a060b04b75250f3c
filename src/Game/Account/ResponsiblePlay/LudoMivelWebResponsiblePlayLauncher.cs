namespace LudoMivel.Game;

/// <summary>Opens responsible play. The way through the lobby's own Legal: Not built yet.</summary>
public static class LudoMivelWebResponsiblePlayLauncher
{
    public static void Open() => LudoMivelStandaloneHomePanelSceneController.LoadLegalResponsibleScene("responsible");
}
