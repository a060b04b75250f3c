/*
 * Drives each ornament from a wave every update, with no state of its own.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A breathing glow, panel and button, and drifting sparks; shown in "Legacy.Country.Breathing".</summary>
public sealed class LudoMivelCountryHtmlMotion : AmbientMotion
{
    [MayBeEmpty] public Box? glowOrb, panel, countryPanel, continueButton;
    [MayBeEmpty] public List<Box> sparks = [];

    protected override void OnUpdate()
    {
        Grow(glowOrb, 1 + 0.1f * Wave(1.55f));
        Grow(countryPanel ?? panel, 1 + 0.004f * Wave(0.72f));
        // Another effect may own the button's transform, and both would write its scale. Without
        // that effect the button breathes here.
        if (continueButton?.Node.Get<LudoMivelOnboardingInteractiveFx>() is not { OwnsTransform: true })
            Grow(continueButton, 1 + 0.008f * Wave(1.35f));
        for (var i = 0; i < sparks.Count; i++)
        {
            // Each spark lags by 0.8 per index, so they do not rise together.
            Raise(sparks[i], 18 * Wave(1, 0.8f * i));
            sparks[i].Scale = new(Math.Max(0.6f, 1 + 0.18f * Wave(1.1f, i)));
        }
    }
}
