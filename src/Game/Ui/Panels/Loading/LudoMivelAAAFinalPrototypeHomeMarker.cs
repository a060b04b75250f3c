namespace LudoMivel.Game;

/// <summary>Marks home's final layout, and tells which kind of carousel its hero is.</summary>
public sealed class LudoMivelAAAFinalPrototypeHomeMarker : Component
{
    public static bool IsActiveHome() =>
        Find.Named("HomeStack").Any(stack => stack.Get<LudoMivelAAAFinalPrototypeHomeMarker>() is not null);

    public static bool UsesTextSwapHeroCarousel() => !PanelHooks.Current.HeroUsesAuthoredSlides()
        && (IsActiveHome() || Find.Named("HeroSlider").Any(hero => hero.MaybeBelow("HeroCopyStack") is not null));

    public static bool ShouldSkipLegacyHeroPanelRotator() =>
        PanelHooks.Current.HeroUsesAuthoredSlides() || UsesTextSwapHeroCarousel();
}
