/*
 * Sets the logo, ring and button afresh from the time at each update. The sparks instead add a
 * small step to where they are, scaled by the unscaled frame time.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A floating logo in a turning ring; shown in "Legacy.Country.Floating".</summary>
public sealed class LudoMivelNewCountrySceneMotion : AmbientMotion
{
    [MayBeEmpty] public Box? logoRoot, ring, continueButton;
    [MayBeEmpty] public List<Box> sparks = [];

    protected override void OnUpdate()
    {
        Raise(logoRoot, 5 * Wave(1.25f));
        ring?.Turn = 8 * Now;
        Grow(continueButton, 1 + 0.012f * Wave(1.35f));
        for (var i = 0; i < sparks.Count; i++)
            sparks[i].Position += new Vector2(0, 5 * Wave(0.8f, i) * App.Clock.UnscaledStep);
    }
}
