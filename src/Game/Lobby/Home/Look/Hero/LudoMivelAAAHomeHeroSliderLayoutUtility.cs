/*
 * Lays out parts of the hero that are found by name, with design pixels turned into canvas units
 * by Hpx. ApplyCleanLayout is the full pass: the copy, the badge, and then
 * ApplyMascotAndActionsOnly, which can also be called alone and leaves the copy as it is. That
 * last step also fixes the hero's height, readies the buttons through HeroActions and destroys the
 * dots. A null hero or a missing part is passed over.
 */
using static LudoMivel.Game.HomeDesign;

namespace LudoMivel.Game;

/// <summary>Places the hero's copy, badge, mascot and buttons.</summary>
public static class LudoMivelAAAHomeHeroSliderLayoutUtility
{
    public const float HeroHeightCss = 205, HeroCopyLeftCss = 16, HeroCopyTopCss = 14, HeroCopyBottomCss = 48;
    public const float TitleHeightCss = 62, StatsHeightCss = 22, EyebrowHeightCss = 20, EyebrowPadXCss = 8;
    public const float MascotStageSizeCss = 176, MascotStageRightCss = 2;

    public static void Stretch(Node? node)
    {
        if (node is null) return;
        (node.Box.Pivot, node.Box.Scale) = (Anchor.Middle, Vector2.One);
        node.Box.Stretch();
    }

    public static void ApplyCleanLayout(Node? heroSlider)
    {
        if (heroSlider == null) return;
        ApplyHeroCopyInsets(heroSlider);
        ApplyEyebrowBadge(heroSlider);
        ApplyMascotAndActionsOnly(heroSlider);
    }

    public static void ApplyMascotAndActionsOnly(Node? heroSlider)
    {
        if (heroSlider == null) return;
        // 205 design pixels come to about 515 canvas units.
        heroSlider.HoldHeight(Hpx(HeroHeightCss));
        heroSlider.Box.SetHeight(Hpx(HeroHeightCss));
        // A square of about 442 units that stands on the hero's bottom edge, some 5 units in from
        // the right.
        heroSlider.MaybeBelow("MascotStage")?.Box
            .At(Anchor.BottomRight, new(-Hpx(MascotStageRightCss), 0), new(Hpx(MascotStageSizeCss)));
        EnsureSharedHeroActionsVisible(heroSlider);
        RemoveHeroDots(heroSlider);
    }

    public static void ApplyEyebrowBadge(Node? heroSlider)
    {
        if (heroSlider == null) return;
        // Without a "HeroEyebrow", the parent of the kicker text serves as the badge.
        if ((heroSlider.MaybeBelow("HeroEyebrow") ?? heroSlider.MaybeBelow("PromoKickerText")?.Parent) is not { } badge)
            return;
        if (badge.Get<Picture>() is { } face)
        {
            badge.RoundFace(Color.Black.WithAlpha(0.18f));
            face.TakesHits = false;
        }
        // The badge is as wide as its text wants, while its height is held at 20 design pixels,
        // about 50 units.
        var fit = badge.GetOrAdd<FitContent>();
        (fit.Width, fit.Height) = (Fit.Preferred, Fit.Off);
        // The padding is in whole units, so 8 × 2.513 = 20.1 is cut to 20.
        var pad = (int)Hpx(EyebrowPadXCss);
        badge.Wide(flexible: 0).EnsureRow(0, Alignment.Left, new(pad, pad, 0, 0)).HoldHeight(Hpx(EyebrowHeightCss));
        if (badge.FirstText is { } text)
        {
            (text.Size, text.Color, text.CharacterSpacing) = (Hpx(9), Color.Black.WithAlpha(0.74f), 0.6f);
            MakeOneBoldLine(text);
            LudoMivelAAATextEmojiSupport.Apply(text);
            text.Node.GetOrAdd<LayoutHint>().FlexibleWidth = 0;
            text.Node.HoldHeight(Hpx(EyebrowHeightCss));
            // The text has just changed size, and the badge's fitted width depends on it, so the
            // layout is worked out again now.
            Layout.Rebuild(badge.Box);
        }
        badge.MoveFirst();
    }

    /// <summary>
    /// A slide may be passed in: the row then goes to the "HeroSlider" above it, so that slides
    /// share one row and don't each get their own.
    /// </summary>
    public static Node? EnsureSharedHeroActionsVisible(Node? heroSlider) =>
        heroSlider == null ? null : HeroActions.Ensure(heroSlider.MaybeAbove("HeroSlider") ?? heroSlider);

    public static void RemoveHeroDots(Node? root)
    {
        if (root == null) return;
        // The prefix catches both "HeroDots" and "HeroDot_1". The root is spared even if its own
        // name matches.
        foreach (var node in root.SelfAndBelow())
            if (node != root && node.Name.StartsWith("HeroDot", StringComparison.Ordinal)) node.Destroy();
    }

    internal static void MakeOneBoldLine(Label text) =>
        (text.FontStyle, text.Wrap, text.Overflow, text.TakesHits) = (FontStyle.Bold, false, TextOverflow.Free, false);

    static void ApplyHeroCopyInsets(Node hero)
    {
        if (hero.MaybeBelow("HeroCopy") is not { } copy) return;
        copy.Box.Pivot = Anchor.TopLeft;
        copy.Loose().Spanning(0, 0, 0.63f, 1);
        // Offsets count from the anchors, which span the left 63% of the hero. The inset from the
        // top is therefore negative: 14 design pixels make about -35 units.
        copy.Box.OffsetMin = new(Hpx(HeroCopyLeftCss), Hpx(HeroCopyBottomCss));
        copy.Box.OffsetMax = new(0, -Hpx(HeroCopyTopCss));
        copy.MaybeBelow("HeroSlideStats")?.HoldHeight(Hpx(StatsHeightCss));
        var title = copy.MaybeBelow("PromoTitleText");
        title?.HoldHeight(Hpx(TitleHeightCss));
        // The title may wrap over several lines, unlike the labels that go through
        // MakeOneBoldLine.
        if (title?.Get<Label>() is not { } text) return;
        (text.Size, text.Color, text.LineSpacing) = (Hpx(30), Color.Bytes(6, 6, 9), -18);
        (text.Overflow, text.Wrap) = (TextOverflow.Free, true);
    }
}
