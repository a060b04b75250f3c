/*
 * Swaps a blank next scene, or the country scene itself, for the language scene, and completes an
 * option both ways: each of its two names can stand in for the other.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Never leads back to itself; shown in "Legacy.Country.FunctionalV2".</summary>
public sealed class LudoMivelCountrySceneFunctionalControllerV2() : FunctionalCountryController(0.3f)
{
    protected override CountryOption Completed(CountryOption option) =>
        base.Completed(option) with { displayName = option.displayName.Or(option.countryName) };

    protected override void ForceNextScene()
    {
        if (nextSceneName.IsBlank() || nextSceneName == SceneNames.Country) nextSceneName = SceneNames.Language;
    }
}
