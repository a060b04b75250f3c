/*
 * Builds a hero with a single promotion, whose texts are fixed here, as an item of a column. The
 * edges are rounded first, then the gradient, the mascot and the copy are added. The layout
 * utility is applied last, to the finished tree, and several parts are given no position before
 * that.
 */
namespace LudoMivel.Game;

/// <summary>The hero of the card lobby.</summary>
static class HeroCard
{
    public static void Build(Node stack)
    {
        var hero = stack.Item("HeroSlider").FixedHeight(HomeDesign.Hpx(205));
        LudoMivelAAAHomeHeroSliderChromeUtility.ApplyRoundEdges(hero);
        var inner = hero.Filled("HeroBreathInner");
        inner.Filled("HeroGradientFill").Add<LudoMivelAAAHomeMultiStopAngularGradient>();
        var stage = inner.Item("MascotStage");
        stage.Filled("MascotGlow", -60, -20, -60, -100).Show("Home/rays");
        stage.Filled("HeroMivelHead", 60, 130, 40).Show("Brand/mivelHappy");
        inner.Item("HeroCopy").Column(10).With(copy =>
        {
            // Tint returns the graphic, so ".Node" leads back to the eyebrow before the text is
            // added inside it.
            copy.Item("HeroEyebrow").Tint(Color.Clear).Node.Item("PromoKickerText").Write("TODAY", 23, Font.Bold, Color.Black);
            copy.Item("PromoTitleText").High(0).Write("Daily Reward", 75, Font.Black, Color.Black, TextAlign.Left);
            copy.Item("PromoSubtitleText").High(80).Say("Claim your streak bonus before midnight.", 32, Font.SemiBold,
                AppVisualPalette.Ink, TextAlign.TopLeft);
        });
        LudoMivelAAAHomeHeroSliderLayoutUtility.ApplyCleanLayout(hero);
    }
}
