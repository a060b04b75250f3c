/*
 * Overwrites nextSceneName at each Prepare and Leave, so a value set in the scene has no effect.
 * Completed puts in the shared credit line and skips the base's name fallback.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Always leads to the language, and fades its picture too; shown in "Legacy.Country.SplashCanvas".</summary>
public sealed class LudoMivelSplashCanvasCountrySceneController() : FunctionalCountryController(0.3f)
{
    protected override CountryOption Completed(CountryOption option) =>
        option with { poweredBy = CountryBrandingManager.CreditLine };

    protected override void ForceNextScene() => nextSceneName = SceneNames.Language;

    protected override void ShowFade(FadeGroup fade, float alpha)
    {
        (fade.Node.Active, fade.Alpha) = (true, alpha);
        // At alpha 0 the picture stops taking hits, though its node stays active.
        if (fade.Get<Picture>() is { } black)
            (black.Color, black.TakesHits) = (black.Color.WithAlpha(alpha), alpha > 0);
    }
}
