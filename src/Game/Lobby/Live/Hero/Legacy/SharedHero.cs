/*
 * Draws every slide on one set of texts and buttons, for heroes without slide objects. SwapsTexts
 * chooses the face in both Arrange and Draw: the text swap goes through Clean, which hides panels
 * and stray texts, and the other face writes on the reward panel. HeroView also calls
 * ShowPanel(false) when it does have slide objects, so that no panel lies among them.
 */
using static LudoMivel.Game.LudoMivelAAAHomeHeroAuthoredSlideUtility;
using static LudoMivel.Game.LudoMivelAAAHomeHeroSliderLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The heroes whose slides share one face: the one that swaps two texts, and the older one of panels. Slide objects
/// replaced them; shown in "Legacy.Hero.TextSwap" and "Legacy.Hero.Panels".
/// </summary>
sealed class SharedHero(Node root)
{
    const string Panel = "HeroSlide_Reward";

    static readonly string[] Panels =
        [Panel, "HeroSlide_Offers", "HeroSlide_Refer", "HeroSlide_Live", "HeroSlide_Online"];

    static readonly string[] Strays =
    [
        "HeroTitle", "HeroTitleText", "HeroSlide_RewardTitle", "HeroSubtitle", "HeroSubtitleText",
        "HeroSlide_RewardSubtitle", "HeroEyebrowText", "HeroSlideEyebrowText",
    ];

    /// <summary>
    /// Collected once, when the object is made, so the panels must already be below the root by
    /// then.
    /// </summary>
    readonly List<Node> panels = root.AllNamed(Panels);
    bool cleanHeroChromeApplied;

    public static bool SwapsTexts => LudoMivelAAAFinalPrototypeHomeMarker.UsesTextSwapHeroCarousel();

    public void ShowPanel(bool shown)
    {
        // Whatever the slide, the reward panel is the only one that is ever shown; the others are
        // always turned off.
        foreach (var panel in panels) panel.OrNull()?.Active = shown && panel.Name == Panel;
    }

    public void Arrange(Node hero)
    {
        if (SwapsTexts)
        {
            Clean(hero);
            return;
        }
        Stretch(hero.MaybeBelow("HeroTrack"));
        Stretch(hero.MaybeBelow(Panel));
        Stretch(hero.MaybeBelow(Panel)?.MaybeBelow("HeroSlideBody"));
        if (hero.Get<LayoutHint>() is not { } hint) return;
        // A preferred height of 0 with a box of 320 gives a minimum of 320. If both are next to
        // nothing, the hint is left alone.
        var height = hint.PreferredHeight > 0.01f ? hint.PreferredHeight : hero.Box.Height;
        if (height > 0.01f) (hint.MinHeight, hint.FlexibleHeight) = (height, 0);
    }

    public void Draw(Node hero, HeroSlide slide)
    {
        if (SwapsTexts)
        {
            Clean(hero);
            HeroTexts.WriteSwapped(hero, slide);
            ApplyEyebrowBadge(hero);
        }
        else
        {
            ShowPanel(true);
            HeroTexts.WritePanels(hero, slide);
            RemoveHeroDots(hero);
        }
        HeroTexts.WriteButtons(hero, slide);
        SetSlideStats(hero, slide.stats);
        Colour(hero, slide);
        ApplyEliteEyebrowStyle(hero, slide.eliteGradient);
    }

    static void Colour(Node hero, HeroSlide slide)
    {
        // A hero with an authored background, or without either gradient, keeps its colours; the
        // glows and the rim below are then left alone too.
        if (LudoMivelAAAHomeHeroAuthoredSlidesHost.FindHost(hero)?.Children.Any(HasAuthoredBackgroundSprite) == true
            || (GradientOf("HeroGradientWarmBase") ?? GradientOf("HeroGradientFill")) is not { } gradient) return;
        // Elite is asked first and wins if a slide has both flags.
        var (top, bottom) = slide.eliteGradient ? ("#FFD600", "#42A5FF")
            : slide.playFreeGradient ? ("#29D884", "#FFD600")
            : ("#FFD600", "#FF7A2F");
        (gradient.TopColor, gradient.BottomColor) = (Hex(top), Hex(bottom));
        foreach (var glow in hero.AllNamed("HeroGradientCyanMid", "HeroMascotVignette"))
            glow.Active = slide.eliteGradient || slide.playFreeGradient;
        // An existing rim is only switched off, so the next elite slide can use it again. A new
        // one is added only where the hero has a Picture.
        if (!slide.eliteGradient) hero.Get<Outline>()?.Enabled = false;
        else if (hero.Get<Picture>() is not null && hero.GetOrAdd<Outline>() is var rim)
            (rim.Color, rim.Distance, rim.Enabled) = (new(1, 0.886f, 0.518f, 0.42f), new(1.5f, -1.5f), true);

        LudoMivelAAAHomeVerticalGradient? GradientOf(string name) =>
            hero.MaybeBelow(name)?.Get<LudoMivelAAAHomeVerticalGradient>();
    }

    void Clean(Node hero)
    {
        ShowPanel(false);
        // Texts inside the copy stack are the ones in use and are spared; without a stack all the
        // strays are hidden.
        var copy = hero.MaybeBelow("HeroCopyStack");
        foreach (var stray in hero.AllNamed(Strays))
            if (copy is null || !stray.IsBelow(copy)) stray.Active = false;
        // Panels and strays are hidden at each call, but the layout and the subtitles below are
        // dealt with once per object.
        if (cleanHeroChromeApplied) return;
        cleanHeroChromeApplied = true;
        ApplyCleanLayout(hero);
        foreach (var subtitle in hero.AllNamed("PromoSubtitleText")) subtitle.Active = false;
    }
}
