namespace LudoMivel.Game.Legacy;

/// <summary>
/// Holds a splash's brand texts and does nothing with them: <see cref="LudoMivelSplashCountryPillBranding"/> took the
/// work over. "Legacy.Splash.RealMoney" still carries its kinds.
/// </summary>
public abstract class SplashBrandHolder : Component
{
    [MayBeEmpty] public Label? BrandText, TaglineText;
    [MayBeEmpty] public Box? ShowcaseRow;

    public void AutoWire() { }

    public void ApplyNow() { }
}
