namespace LudoMivel.Game.Legacy;

/// <summary>What runs for an app that starts straight in an older home; today's is left alone.</summary>
public static class OlderHomeHooks
{
    public static void AfterFirstScene()
    {
        LudoMivelAAAHomeHeroSliderController.StripGradients();
        if (App.Scenes.Active is not { IsValid: true, Name: SceneNames.Home }) return;
        LudoMivelAAAHomeLobbyTopbarSliderScrollFix.ApplyOnHomeSceneLoad();
        if (LudoMivelHomeSystemGate.SuppressLegacyBootstraps) return;
        LudoMivelAAAHomeLobbySliderInstaller.AfterSceneLoad();
        LudoMivelAAAHomeRootRuntimeBootstrap.EnsureHomeRootScripts();
    }
}
