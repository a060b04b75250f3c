namespace LudoMivel.Game;

/// <summary>Opens responsible play, from wherever the player is.</summary>
public static class LudoMivelWebResponsiblePlayLauncher
{
    public static void Open()
    {
        if (!TryLoaded()) LudoMivelStandaloneHomePanelSceneController.LoadLegalResponsibleScene("responsible");
    }

    /// <summary>Only a scene on show counts: one that rests in the cache must be opened first.</summary>
    public static bool TryLoaded()
    {
        if (App.Scenes.Find(SceneNames.LegalResponsible) is not { } scene || SettingsQuickCache.IsVisible
            || LudoMivelStandaloneHomePanelSceneController.In(scene) is not { Node.IsShown: true } screen) return false;
        screen.ShowNativeResponsiblePlay();
        return true;
    }
}
