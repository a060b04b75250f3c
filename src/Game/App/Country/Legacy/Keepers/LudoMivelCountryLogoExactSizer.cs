/*
 * Centres the card's glass, shadow and glow and resets the dice inside. Only the glass follows
 * logoPosition; the shadow and glow have fixed heights of 720 and 700.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The logo's card alone at the top.</summary>
public sealed class LudoMivelCountryLogoExactSizer : LogoCardKeeper
{
    public Vector2 logoPosition = new(0, 725);
    public float logoCardScale = 0.58f, yellowGlowScale = 0.46f, mivelInnerScale = 1;

    public override void Apply()
    {
        Center(logoCardGlass, logoPosition, scale: logoCardScale);
        Center(logoCardSoftShadow, new(0, 720), scale: shadowScale);
        Center(logoCardYellowGlow, new(0, 700), scale: yellowGlowScale);
        KeepDice(mivelInnerScale);
    }
}
