/*
 * Fills the hero with slides that lie on one another under a single host, of which only the first
 * starts active. Two more slides, for contest winners, start hidden. Slide makes the background,
 * texts, pills and emblem of one slide, and HeroTexts.WriteSlide then writes its content.
 * SlideKeys, SlideObjectNames, SlideBackgroundAssetNames and Emblems are read with the same index,
 * so a promotion added or moved in one must be added or moved in the others.
 */
using static LudoMivel.Game.LudoMivelAAAHomeHeroAuthoredSlideUtility;

namespace LudoMivel.Game;

/// <summary>The whole hero of the card lobby: its pictures, a slide for each promotion, and the two buttons.</summary>
static class HeroSlides
{
    /// <summary>
    /// Inset of the texts and pill rows from the slide's left and right edges.
    /// </summary>
    const float Side = 40;

    static readonly Color Shade = Color.Hex("#081527");

    /// <summary>What stands on each slide's right, in the order of the slides.</summary>
    static readonly string[] Emblems =
    [
        "Modes/practice", "Modes/localCup", "Modes/globalCombat", "Modes/elite", "Heroes/phone", "Heroes/gift",
        "Heroes/friends",
    ];

    /// <summary>Makes "HeroSlider" as an item of a column.</summary>
    public static Node Build(Node stack) => stack.Item("HeroSlider").Carrying<LayoutHint>().With(hero =>
    {
        LudoMivelAAAHomeHeroSliderChromeUtility.ApplyRoundEdges(hero);
        var host = hero.Filled("HeroBreathInner").Filled(LudoMivelAAAHomeHeroAuthoredSlidesHost.HostName)
            .Carrying<LudoMivelAAAHomeHeroAuthoredSlidesHost>();
        for (var i = 0; i < SlideKeys.Length; i++) Slide(host, SlideObjectNames[i], i).Active = i == 0;
        // A winner slide borrows the index of its contest, so it has the same key, background and
        // emblem as that promotion and differs in its node name.
        Slide(host, ContestWinners.LocalCupWinnerSlideName, HeroContent.Cup).Hidden();
        Slide(host, ContestWinners.GlobalCombatWinnerSlideName, HeroContent.Combat).Hidden();
        LudoMivelAAAHomeHeroSliderLayoutUtility.ApplyMascotAndActionsOnly(hero);
    });

    static Node Slide(Node host, string name, int index) => host.Filled(name).With(slide =>
    {
        var content = HeroContent.InMarket(index);
        // One with pills and a line of text sets both a little closer.
        var isFull = content is { stats: not null, subtitle: not "" };
        slide.Add<LudoMivelAAAHomeHeroAuthoredSlide>(authored => authored.Take(SlideKeys[index], content));
        // The asset's folder and extension are dropped: "hero.png" would load "Heroes/hero". With
        // KeepAspect off the picture stretches to cover the slide.
        slide.Filled(SlideBackgroundName)
            .Show("Heroes/" + Path.GetFileNameWithoutExtension(SlideBackgroundAssetNames[index])).KeepAspect = false;
        slide.Topped("HeroKickerRow", 50, down: 28, sides: Side).Row(align: Alignment.Left)
            .With(row => Pill(row, "HeroKickerPill", "PromoKickerText"));
        // On a full slide the parts follow one another: title 80 to 242, subtitle 246 to 308,
        // pills 314 to 362. Otherwise the subtitle takes 282 to 362 and the pills start at 298;
        // these overlap, which works because such a slide lacks one of the two.
        Copy(slide, "PromoTitleText", isFull ? 80 : 84, isFull ? 162 : 196)
            .Say("", isFull ? 52 : 58, Font.Black, Color.White, TextAlign.Left).LineSpacing = -14;
        Copy(slide, "PromoSubtitleText", isFull ? 246 : 282, isFull ? 62 : 80)
            .Say("", isFull ? 25 : 29, Font.Medium, Color.White, TextAlign.TopLeft);
        slide.Topped("HeroSlideStats", isFull ? 48 : 52, down: isFull ? 314 : 298, sides: Side)
            .Row(12, Alignment.Left).With(row =>
            {
                for (var i = 0; i < 4; i++) Pill(row, $"HeroStat_{i}", "Label");
            });
        slide.Hung(SlideIconName, Anchor.TopRight, new(-24, -36), new(300)).Show(Emblems[index]);
        // Comes last, as the texts made above are empty until this call.
        HeroTexts.WriteSlide(slide, content);
    });

    /// <summary>
    /// Pulls the right edge in by another 320, so the copy ends 360 from the slide's edge. The
    /// emblem reaches 24 + 300 = 324 in, which leaves 36 between them.
    /// </summary>
    static Node Copy(Node slide, string name, float down, float height) =>
        slide.Topped(name, height, down, Side).With(copy => copy.Box.OffsetMax -= new Vector2(320, 0));

    static void Pill(Node row, string name, string textName)
    {
        var pill = row.Item(name).Row().Padded(left: 22, right: 22);
        pill.Tint(Shade.WithAlpha(0.5f), corner: 25);
        // With Markup off, the pill shows its text as it stands.
        pill.Item(textName).Write("", 26, Font.Bold, AppVisualPalette.GoldTop).Markup = false;
    }
}
