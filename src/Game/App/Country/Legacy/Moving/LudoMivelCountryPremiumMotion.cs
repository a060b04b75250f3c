namespace LudoMivel.Game.Legacy;

/// <summary>Its hero waits for the top bar; shown in "Legacy.Country.Premium".</summary>
public sealed class LudoMivelCountryPremiumMotion : PremiumCountryMotion
{
    public bool fadeToNextScene = true;

    protected override Style Moves { get; } = new(
        [new(0.08f, 0.35f, 18, IsAwaited: true), new(0, 0.45f, 20), new(0.13f, 0.48f, 24), new(0.18f, 0.42f, 16)],
        Glow: new(2, 0.08f, 0.7f, 0.13f), Dots: new(1.65f, 0.15f, 0.6f, 0.28f), DotLag: 1.17f);

    public void ContinueWithFade()
    {
        if (fadeToNextScene) Run(Leave(0.36f, inBackground: true));
    }
}
