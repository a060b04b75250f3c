/*
 * Ties each slide key to its object name, glyph, colour and background, and writes texts, stats
 * and visibility onto slide objects. The tables run parallel to the list of keys, so one index
 * serves them all. Showing a slide goes through ShowAlone, which switches off its sibling slides
 * and then runs the repairs in their needed order. Writers pass quietly over labels and rows that
 * a slide does not have.
 */
using static LudoMivel.Game.LudoMivelAAAHomeHeroAuthoredSlidesHost;

namespace LudoMivel.Game;

/// <summary>The names of the seven slides, and what is written on a slide object.</summary>
public static partial class LudoMivelAAAHomeHeroAuthoredSlideUtility
{
    public const string SlideIconName = "HeroSlideIcon", SlideIconLabelName = "IconText";
    public const string SlideBackgroundName = "HeroSlideBackground";
    public const string HeroSlideBgAssetFolder = "Assets/LudoMivel/UI/Home/HeroSlider/";
    public const float SlideIconSizeCss = 96, SlideIconRightCss = 10, SlideIconBottomCss = 52;

    const string NoGlyph = "•";

    /// <summary>
    /// The order is the slide index used by the tables below. A key added or moved here needs the
    /// same change in the glyphs and the fills; the two name lists follow by themselves.
    /// </summary>
    public static readonly string[] SlideKeys =
        ["PlayFree", "RideroVar", "GlobalCombat", "EliteWorldwide", "MivelPay", "Offers", "ReferEarn"];

    /// <summary>
    /// Index 1 gives "HeroSlide_1_RideroVar". The prefix is what IsSlide looks for.
    /// </summary>
    public static readonly string[] SlideObjectNames = [.. SlideKeys.Select((key, i) => $"HeroSlide_{i}_{key}")];

    /// <summary>
    /// "Worldwide" is dropped from the file name, so EliteWorldwide gives "HeroSlideBg_Elite.png".
    /// </summary>
    public static readonly string[] SlideBackgroundAssetNames =
        [.. SlideKeys.Select(key => $"HeroSlideBg_{key.Replace("Worldwide", "")}.png")];

    public static readonly string[] SlideIconGlyphs = ["PF", "CUP", "GC", "EL", "PAY", "OFF", "REF"];

    internal static readonly string[] Eyebrows = ["PromoKickerText", "HeroSlideEyebrowText", "HeroEyebrowText"];

    /// <summary>The slides come round again and again, and are worded only once.</summary>
    static readonly PerRun<Dictionary<(string Name, string Text, bool UpperCase), string?>> Wordings = new(() => []);

    static readonly Color[] IconFills =
    [
        new(0.16f, 0.85f, 0.52f), new(1, 0.48f, 0.18f), new(0.72f, 0.36f, 1), new(1, 0.84f, 0), new(0.25f, 0.65f, 1),
        new(1, 0.35f, 0.45f), new(0.35f, 0.9f, 0.55f),
    ];

    /// <summary>
    /// The first HeroSlider found decides; the return inside the loop is meant to stop there.
    /// </summary>
    public static bool UsesAuthoredPhysicalSlides()
    {
        foreach (var hero in Find.Named("HeroSlider")) return HasAuthoredSlides(hero);
        return false;
    }

    public static int IndexForSlideKey(string? key) =>
        Array.FindIndex(SlideKeys, known => known.Equals(key, StringComparison.OrdinalIgnoreCase));

    public static string GlyphForSlideKey(string? key) =>
        IndexForSlideKey(key) is >= 0 and var index ? SlideIconGlyphs[index] : NoGlyph;

    public static Color IconFillForSlideKey(string? key) =>
        Array.IndexOf(SlideKeys, key) is >= 0 and var index ? IconFills[index] : Color.White.WithAlpha(0.92f);

    /// <summary>Offered; nothing here asks for it.</summary>
    public static string? BackgroundAssetPathForSlideKey(string? key) =>
        IndexForSlideKey(key) is >= 0 and var index ? HeroSlideBgAssetFolder + SlideBackgroundAssetNames[index] : null;

    /// <summary>
    /// Scales by 98/39 and rounds to a whole number: 96 gives 241, 52 gives 131 and 10 gives 25.
    /// </summary>
    public static float Hpx(float design) => MathF.Round(design * (98f / 39));

    /// <summary>
    /// Text that is no colour gives white.
    /// </summary>
    public static Color Hex(string? text) => Color.TryHex(text, out var color) ? color : Color.White;

    /// <summary>
    /// Nearly black needs less alpha to count as invisible: black at 0.1 is near clear, white at
    /// 0.1 is not.
    /// </summary>
    public static bool IsNearClear(Color color) =>
        color.A < 0.05f || (color.R + color.G + color.B < 0.02f && color.A < 0.2f);

    /// <summary>
    /// Hides the shared mascot only when slides exist, and spares a mascot that stands under the
    /// slides' own host.
    /// </summary>
    public static void HideSharedMascotCoveredByAuthoredSlides(Node? hero)
    {
        if (HasAuthoredSlides(hero) && hero!.MaybeBelow("MascotStage") is { } mascot && !mascot.IsBelow(FindHost(hero)))
            mascot.Active = false;
    }

    public static void ShowSlide(Node? host, int index)
    {
        if (GetSlide(host, HeroContent.Wrap(index, CountSlides(host))) is { } slide) ShowAlone(slide);
    }

    public static void SetSlideText(Node? slide, string name, string? text, bool upperCase)
    {
        if (slide.OrNull()?.MaybeBelow(name)?.Get<Label>() is not { } label) return;
        label.Text = Worded(name, text ?? "", upperCase);
    }

    /// <summary>
    /// Fills the chips that are there and makes none: with two stats and three children the third
    /// is hidden, and with more stats than children the rest are not shown. Null or empty stats
    /// hide the row.
    /// </summary>
    public static void SetSlideStats(Node? slide, IReadOnlyList<string>? stats)
    {
        if (slide.OrNull()?.MaybeBelow("HeroSlideStats") is not { } row) return;
        row.Active = stats is { Count: > 0 };
        for (var i = 0; i < row.ChildCount; i++)
            if (row.Child(i).Active = i < stats?.Count)
                row.Child(i).GetBelow<Label>(inactive: true)?.Text = Worded("", stats![i], upperCase: true);
    }

    /// <summary>
    /// Sets the elite colours and nothing else; with elite false the colours stay as they are.
    /// </summary>
    public static void ApplyEliteEyebrowStyle(Node? slide, bool elite)
    {
        if (!elite || slide == null) return;
        foreach (var name in Eyebrows)
            if (slide.MaybeBelow(name)?.Get<Label>() is { } eyebrow)
            {
                eyebrow.Color = Hex("#171006");
                eyebrow.Node.Parent?.Get<Picture>()?.Color = Hex("#F5B72F");
            }
    }

    /// <summary>
    /// The name is part of the key because the resolver takes it too. A null wording counts as
    /// known, since the lookup tests for presence.
    /// </summary>
    static string? Worded(string name, string text, bool upperCase)
    {
        if (Wordings.Value.TryGetValue((name, text, upperCase), out var known)) return known;
        return Wordings.Value[(name, text, upperCase)] =
            LudoMivelAAATextEmojiSupport.ResolveDisplayText(name, upperCase ? text.ToUpperInvariant() : text);
    }

    /// <summary>
    /// The slide must have a parent. Siblings that are not slides keep their state. The background
    /// has to be repaired before the gradients, which are only turned off over a visible picture.
    /// </summary>
    internal static void ShowAlone(Node slide)
    {
        foreach (var other in slide.Parent!.Children)
            if (IsSlide(other)) other.Active = other == slide;
        EnsureSlideBackgroundVisible(slide);
        DisableScriptedGradientsOnSlide(slide);
        EnsureSlideIconVisible(slide);
    }
}
