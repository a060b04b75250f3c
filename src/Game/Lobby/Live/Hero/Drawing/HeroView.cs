/*
 * Draws the slide at a position and lets the hero pulse when asked to animate. Where slide objects
 * are found, rotation holds those that may be shown and DrawSlide shows one alone; otherwise
 * SharedHero draws every slide on one face. UsesSlides makes that choice and fills the rotation on
 * demand. The rotation is filtered by the contest states of that moment, so CacheAuthoredSlides
 * must run again after they change. Pulse has to be called each frame until the hero is back at
 * full size.
 */
using static LudoMivel.Game.LudoMivelAAAHomeHeroAuthoredSlidesHost;
using static LudoMivel.Game.LudoMivelAAAHomeHeroAuthoredSlideUtility;
using static LudoMivel.Game.LudoMivelAAAHomeHeroSliderLayoutUtility;

namespace LudoMivel.Game;

/// <summary>Draws the hero below a root: one slide object at a time, or else on a shared one.</summary>
sealed partial class HeroView(Node root, HeroContent content)
{
    const float Pressed = 0.992f, PressedSeconds = 0.11f, ReleaseSeconds = 0.14f;

    static readonly string[] SharedChrome =
    [
        "HeroCopy", "HeroGradientWarmBase", "HeroGradientCyanMid", "HeroGradientFill", "HeroMascotVignette",
        "HeroSheen",
    ];

    readonly List<Node> rotation = [];
    Node? host, dressedHost;
    double? pulseStart;

    public Node? Hero => field = field.OrNull() ?? root.MaybeBelow("HeroSlider");

    public int Count => UsesSlides ? rotation.Count : HeroContent.Slides.Length;

    public bool IsOnShow => Hero is { IsSeen: true } hero && FadeGroup.InteractableAt(hero);

    bool UsesSlides
    {
        get
        {
            // An empty rotation is collected again at each read, so slide objects that appear
            // later are still picked up.
            if (host == null || rotation.Count == 0) CacheAuthoredSlides();
            return rotation.Count > 0;
        }
    }

    public void CacheAuthoredSlides()
    {
        rotation.Clear();
        CollectSlides(host = FindHost(Hero), rotation);
        // A contest's slide stays only while its state is "live", so it is also left out while the
        // state is unknown. Names that are not in SlideObjectNames give -1 and fall to the second
        // arm, which takes out the winner slides.
        rotation.RemoveAll(slide => Array.IndexOf(SlideObjectNames, slide.Name) switch
        {
            (HeroContent.Cup or HeroContent.Combat) and var contest => content.StateOf(contest) != "live",
            _ => slide.Name is ContestWinners.LocalCupWinnerSlideName or ContestWinners.GlobalCombatWinnerSlideName,
        });
    }

    /// <summary>The same, and where the slide at a position has come to: the player may be about to tap it.</summary>
    public int CacheAuthoredSlides(int position)
    {
        // The node is remembered and not its position, because positions shift: with five slides
        // and the one at 3 on show, losing the one at 1 moves it to 2. If the shown slide itself
        // is gone, the old position is kept, cut to the last one.
        var shown = UsesSlides ? rotation[HeroContent.Wrap(position, rotation.Count)] : null;
        CacheAuthoredSlides();
        return shown is not null && rotation.IndexOf(shown) is >= 0 and var kept ? kept : Math.Min(position, Count - 1);
    }

    /// <summary>The slide at a position, with the labels and actions that its object has of its own.</summary>
    public HeroSlide SlideAt(int position)
    {
        if (!UsesSlides) return content.GetActiveSlide(position);
        var node = rotation[position = HeroContent.Wrap(position, rotation.Count)];
        var index = PromoIndex(node);
        var slide = content.GetActiveSlide(index ?? position);
        var academySpeaks = index == HeroContent.PlayFree && content.Practice.active;
        // An object without its own component, or the practice slide while the academy has changed
        // it, takes everything from the content.
        if (academySpeaks || node.Get<LudoMivelAAAHomeHeroAuthoredSlide>() is not { } own) return slide;
        // Once a contest's state is known, its button words follow that state and override the
        // object's labels. The object's actions still win where it has them.
        var contestSpeaks = index is { } known && content.StateOf(known) != "";
        return slide with
        {
            primary = contestSpeaks ? slide.primary : own.primaryLabel.Or(slide.primary),
            secondary = contestSpeaks ? slide.secondary : own.secondaryLabel.Or(slide.secondary),
            primaryAction = own.primaryAction.Or(slide.primaryAction),
            secondaryAction = own.secondaryAction.Or(slide.secondaryAction),
            eliteGradient = own.eliteGradient,
        };
    }

    public void ArrangeHeroSliderLayout()
    {
        if (Hero is not { } hero) return;
        LudoMivelAAAHomeHeroSliderChromeUtility.ApplyRoundEdges(hero);
        Stretch(hero.MaybeBelow("HeroBreathInner"));
        if (UsesSlides) ApplyMascotAndActionsOnly(hero);
        else shared.Arrange(hero);
        // The older face of panels is the one case in which the wallet row is left as it is.
        if (UsesSlides || SwapsTexts) WalletChips.ShowRow(root);
        RemoveHeroDots(hero);
    }

    public void Draw(int position, bool animate)
    {
        if (Hero is not { } hero) return;
        if (UsesSlides) DrawSlide(hero, HeroContent.Wrap(position, rotation.Count));
        else shared.Draw(hero, SlideAt(position));
        // The face that swaps texts does not pulse. Pulse is called right below so that the hero
        // is already pressed in this frame.
        if (animate && (UsesSlides || !SwapsTexts)) pulseStart = App.Clock.UnscaledTime;
        Pulse();
    }

    /// <summary>Every frame: the hero gives a little when its slide has changed.</summary>
    public void Pulse()
    {
        if (pulseStart is not { } start || Hero is not { } hero) return;
        // Negative values clamp to 0, which holds the press for the first 0.11 s. At 0.18 s this
        // is 0.07 / 0.14 = 0.5 and the scale 0.996; from 0.25 s on it is 1 and the pulse ends.
        var released = Math.Clamp((float)(App.Clock.UnscaledTime - start - PressedSeconds) / ReleaseSeconds, 0, 1);
        hero.Box.Scale = new(float.Lerp(Pressed, 1, released));
        if (released == 1) pulseStart = null;
    }

    /// <summary>Which of the built-in slides an object stands for.</summary>
    static int? PromoIndex(Node slide) => Array.IndexOf(SlideObjectNames, slide.Name) is >= 0 and var named ? named
        : Array.IndexOf(SlideKeys, slide.Get<LudoMivelAAAHomeHeroAuthoredSlide>()?.slideKey) is >= 0 and var keyed
            ? keyed
            : null;

    void DrawSlide(Node hero, int position)
    {
        var (node, slide) = (rotation[position], SlideAt(position));
        var index = PromoIndex(node);
        ShowAlone(node);
        // Done once per host, and again when a new search has found another host.
        if (dressedHost != host) Dress(hero);
        if (node.Nearest(SlideIconName) is null) AddIcon(node, index ?? position);

        // The other slide objects keep their own kicker, title, subtitle and stats; only their
        // buttons are written.
        if (index is HeroContent.PlayFree or HeroContent.Cup or HeroContent.Combat) HeroTexts.WriteSlide(node, slide);
        HeroTexts.WriteButtons(hero, slide);
        ApplyEliteEyebrowStyle(node, slide.eliteGradient);
    }

    /// <summary>Clears away what would lie over or under the slides.</summary>
    void Dress(Node hero)
    {
        dressedHost = host;
        // Chrome that belongs to the slides themselves lies below the host and must stay.
        foreach (var chrome in hero.AllNamed(SharedChrome))
            if (!chrome.IsBelow(host)) chrome.Active = false;
        shared.ShowPanel(false);
        HideSharedMascotCoveredByAuthoredSlides(hero);
        EnsureSharedHeroActionsVisible(hero);
        RemoveHeroDots(hero);
    }

    static void AddIcon(Node slide, int index)
    {
        // The object's own key goes first, then the built-in key at this index; an index past the
        // end gives no key and so no icon.
        var key = (slide.Get<LudoMivelAAAHomeHeroAuthoredSlide>()?.slideKey)
            .Or(SlideKeys.ElementAtOrDefault(index) ?? "");
        if (key != "") EnsureSlideIcon(slide, GlyphForSlideKey(key), IconFillForSlideKey(key));
    }
}
