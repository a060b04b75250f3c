namespace LudoMivel.Game.Legacy;

/// <summary>Trusts its scene, and loads in the background; shown in "Legacy.Country.Functional".</summary>
public sealed class LudoMivelCountrySceneFunctionalController() : FunctionalCountryController(0.32f)
{
    protected override bool ForcesControls => false;

    protected override void Load() => App.Scenes.LoadInBackground(nextSceneName);
}
