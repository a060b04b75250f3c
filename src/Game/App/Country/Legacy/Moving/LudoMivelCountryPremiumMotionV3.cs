namespace LudoMivel.Game.Legacy;

/// <summary>Quicker and calmer; shown in "Legacy.Country.PremiumV3".</summary>
public sealed class LudoMivelCountryPremiumMotionV3 : PremiumCountryMotion
{
    protected override Style Moves { get; } = new(
        [new(0.05f, 0.32f, 16), new(0.1f, 0.42f, 18), new(0.16f, 0.46f, 22), new(0.18f, 0.38f, 14)],
        Glow: new(1.7f, 0.045f, 0.52f, 0.08f), Dots: new(1.55f, 0.13f, 0.63f, 0.26f), DotLag: 1.3f);

    public void FadeToNextScene() => Run(Leave(0.35f, inBackground: false));
}
