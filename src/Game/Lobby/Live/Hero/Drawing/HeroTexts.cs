/*
 * Puts the fields of a HeroSlide on labels that are found by object name. WriteSlide serves a
 * slide object with texts of its own, while WriteSwapped and WritePanels serve the two shared
 * faces. WriteButtons follows each of them, because the buttons are looked up below the hero and
 * not below a slide.
 */
using static LudoMivel.Game.LudoMivelAAAHomeHeroAuthoredSlideUtility;

namespace LudoMivel.Game;

/// <summary>Writes a slide's words: on a slide object, or on the texts that all slides share.</summary>
static class HeroTexts
{
    static readonly Color TitleInk = Color.Hex("#060609"), PrimaryInk = Color.Hex("#FFD600");
    static readonly string[] Titles = ["PromoTitleText", "HeroTitleText", "HeroTitle"];

    static readonly string[] Subtitles =
        ["PromoSubtitleText", "HeroSubtitleText", "HeroSubtitle", "HeroSlide_RewardSubtitle"];

    public static void WriteSlide(Node slide, HeroSlide content)
    {
        SetSlideText(slide, "PromoKickerText", content.eyebrow, upperCase: false);
        SetSlideText(slide, "PromoTitleText", content.title, upperCase: true);
        SetSlideText(slide, "PromoSubtitleText", content.subtitle, upperCase: false);
        SetSlideStats(slide, content.stats);
    }

    public static void WriteButtons(Node hero, HeroSlide content)
    {
        // Each button's label goes to two object names, so that both show the same words where a
        // hero has both.
        SetHeroText(hero, "HeroActionJoinCupButtonText", content.primary, PrimaryInk);
        SetHeroText(hero, "HeroPrimaryVisualButtonText", content.primary, PrimaryInk);
        SetHeroText(hero, "HeroActionMivelPayButtonText", content.secondary, Color.White);
        SetHeroText(hero, "HeroSecondaryVisualButtonText", content.secondary, Color.White);
    }

    /// <summary>
    /// No subtitle is written here, since SharedHero.Clean hides PromoSubtitleText on this face.
    /// </summary>
    public static void WriteSwapped(Node hero, HeroSlide content)
    {
        SetSlideText(hero, "PromoKickerText", content.eyebrow, upperCase: false);
        SetHeroText(hero, "PromoTitleText", content.title, TitleInk);
    }

    public static void WritePanels(Node hero, HeroSlide content)
    {
        foreach (var name in Eyebrows) SetSlideText(hero, name, content.eyebrow, upperCase: false);
        foreach (var name in Titles) SetHeroText(hero, name, content.title, TitleInk);
        // Kept out of Titles because it is not asked for in capitals and keeps its own colour.
        SetSlideText(hero, "HeroSlide_RewardTitle", content.title, upperCase: false);
        foreach (var name in Subtitles) SetSlideText(hero, name, content.subtitle, upperCase: false);
    }

    static void SetHeroText(Node hero, string name, string text, Color ink)
    {
        SetSlideText(hero, name, text, upperCase: true);
        hero.MaybeBelow(name)?.Get<Label>()?.Color = ink;
    }
}
