namespace LudoMivel.Game.Legacy;

/// <summary>Gives an older lobby's hero its controller; shown in "Legacy.Home.Repaired".</summary>
public static class LudoMivelAAAHomeLobbySliderInstaller
{
    public static void AfterSceneLoad()
    {
        if (LudoMivelAAAFinalPrototypeHomeMarker.IsActiveHome()) return;
        Find.Named("HeroSlider").FirstOrDefault()?.GetOrAdd<LudoMivelAAAHomeHeroSliderController>()
            .EnsureRuntimeReady();
    }
}
