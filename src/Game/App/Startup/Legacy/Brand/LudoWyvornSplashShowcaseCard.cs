namespace LudoMivel.Game.Legacy;

/// <summary>An edition in the showcase row. It does nothing any more, like <see cref="SplashBrandHolder"/>.</summary>
public sealed class LudoWyvornSplashShowcaseCard : Component
{
    public string CountryCode = "";
    public Color ActiveFill, ActiveBorder, InactiveFill, InactiveBorder;

    public void Apply() { }

    public void SetActiveVisual(bool active) { }
}
