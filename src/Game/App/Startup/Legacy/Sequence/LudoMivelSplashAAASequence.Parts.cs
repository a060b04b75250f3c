/*
 * SetUp gathers all that the sequence needs: who owns the loading, the pieces, the root group, the
 * sound source, the black cover and the resting places. AutoFind fills only the fields and lists
 * that are still empty, so what the scene hands over wins. SetUp runs on waking and again on
 * enabling when the sequence plays by itself, so each step has to bear a second run.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

// The pieces of the artwork; those that the scene does not hand over are found by name.
public sealed partial class LudoMivelSplashAAASequence
{
    public bool UseApplicationVersion = true;
    public string VersionPrefix = "V", FallbackVersion = "1.00";

    [MayBeEmpty] public FadeGroup? RootGroup, BrandGroup, TaglineGroup, LoadingGroup, BottomMetaGroup, BlackFadeGroup;
    [MayBeEmpty] public Box? GlowOrb, LogoPopRoot, LoadingFill, LoadingFillGlow;
    [MayBeEmpty] public Picture? GlowOrbImage, LoadingBarBg, LoadingBarFillImage, BlackFadeImage;
    [MayBeEmpty] public Label? LoadingText, LoadingPercentText;
    [MayBeEmpty] public LudoMivelSplashLoadingDots? LoadingDots;
    [MayBeEmpty] public SoundSource? SplashAudioSource;
    [MayBeEmpty] public List<Box> LogoStageObjects = [], Dots = [];
    [MayBeEmpty] public List<Label> VersionLabels = [];
    [MayBeEmpty] public List<Picture> TwinkleStars = [];

    public void AutoFind()
    {
        GlowOrb ??= Part(Node, "Glow Orb", "Glow_Orb", "HeroGoldGlow");
        // Needs the orb of the line above.
        GlowOrbImage ??= GlowOrb?.Node.Get<Picture>();
        // Exact names come first; only if none is there does any name containing the word do, and
        // "SplashLogo" goes before "Logo Card".
        LogoPopRoot ??= Part(Node, "SplashLogoHero", "Logo Card Glass", "Logo_Card_Glass", "Logo Card")
            ?? Containing("SplashLogo") ?? Containing("Logo Card");
        // ShowLogo fades each of these by a group of its own.
        if (LogoStageObjects.Count == 0)
            LogoStageObjects = All("SplashLogoHero", "Glow Orb", "Logo Card Soft Shadow", "Logo Card Yellow Glow",
                "Logo Card Glass", "Logo_Card_Glass", "Mivel Dice Logo", "Mivel_Dice_Logo", "WyvornCrest");
        LoadingGroup ??=
            GroupOf(Part(Node, "LoadingGroup", "Loading Wrap", "Loading_Wrap", "Loading Bar", "Loading_Bar"));
        BottomMetaGroup ??= GroupOf(Part(Node, "Bottom Meta Group", "Bottom Text", "Version Text", "VersionText"));
        // Has to come before the layout is prepared, which hides the bar if loading dots were
        // found.
        FindLoadingChrome();
        if (Dots.Count == 0)
            Dots = All("Dice Dot 1", "Dice Dot 2", "Dice Dot 3", "Dice Dot 4",
                "Dice Dot 1_Core", "Dice Dot 2_Core", "Dice Dot 3_Core", "Dice Dot 4_Core");
        // Only pictures under the star layer whose names begin with "SplashStar_" count, so others
        // in that layer keep their alpha.
        if (TwinkleStars.Count == 0 && Node.MaybeBelow("SplashStarLayer") is { } sky)
            TwinkleStars = sky.AllBelow<Picture>(inactive: true)
                .FindAll(star => star.Node.Name.StartsWith("SplashStar_", StringComparison.Ordinal));
        ApplyRuntimeVersion();

        Box? Containing(string word) => Parts(Node, name => name.Contains(word)).FirstOrDefault();

        List<Box> All(params string[] names) => [.. Node.EachNamed(names).Select(node => node.Box)];
    }

    /// <summary>
    /// Runs at set-up and at each start of the sequence. Without a version in the backend's
    /// settings, the defaults give "V1.00".
    /// </summary>
    public void ApplyRuntimeVersion()
    {
        if (!UseApplicationVersion) return;
        // The labels are kept after the first search. A label found by its text might not match
        // again once the text has been replaced.
        if (VersionLabels.Count == 0) VersionLabels = Node.AllBelow<Label>(inactive: true).FindAll(ShowsVersion);
        var version = VersionPrefix + LudoMivelBackendConfig.Load().appVersion.Or(FallbackVersion);
        foreach (var label in VersionLabels) label.Text = version;
    }

    /// <summary>
    /// A label counts by its name or by its present text: "V1.2" matches, while "V2.0" does so only
    /// if the name gives it away.
    /// </summary>
    static bool ShowsVersion(Label label)
    {
        var (name, text) = (label.Node.Name.Word().Replace(" ", ""), label.Text.ToLowerInvariant());
        return name == "version" || name.Contains("versiontext") || text is ['v', '1', ..] || text.Contains("version");
    }

    void SetUp()
    {
        RefreshSplashManagerOwnership();
        // AutoFind ends by writing the version, so the other branch does only that.
        if (AutoFindOnAwake) AutoFind();
        else ApplyRuntimeVersion();
        RootGroup ??= Node.GetOrAdd<FadeGroup>();
        RootGroup.Alpha = 1;
        // The splash itself takes no touches; a skip is read straight from the input.
        RootGroup.SetTouchable(false);
        if (PlaySplashAudio) EnsureAudioSource();
        EnsureBlackFade();
        // Only once: by the next set-up the intro has moved its pieces.
        if (routine is null) rests.Record(Parts(Node, _ => true));
        PrepareLoadingLayout();
    }

    /// <summary>
    /// True only when deferring is on, a splash manager exists, even an inactive one, and its
    /// settings ask for real loading. It decides which loading routine runs, whether the bar moves
    /// and whether MinimumSplashTime counts.
    /// </summary>
    void RefreshSplashManagerOwnership() => splashManagerOwnsLoading =
        DeferLoadingToSplashManager && Find.First<SplashManager>(inactive: true) is { Settings.RealAppLoading: true };

    void FindLoadingChrome()
    {
        LoadingBarBg ??= Part<Picture>(Node,
            "LoadingBarBg", "Loading Bar Bg", "Loading Bar", "Loading_Bar", "BarBg", "Bar Background");
        LoadingFill ??=
            Part(Node, "LoadingBarFill", "Loading Fill", "Loading_Fill", "Bar1", "Bar1 (1)", "Bar1 (2)", "Bar1 (3)");
        LoadingFillGlow ??=
            Part(Node, "Loading Fill Glow", "LoadingFillGlow", "Loading_Fill_Glow", "Shine", "Loading Shine");
        LoadingText ??= Part<Label>(Node, "LoadingText", "Loading Text", "Loading Label", "LoadingLabel");
        LoadingPercentText ??=
            Part<Label>(Node, "LoadingPercentText", "Loading Percent Text", "PercentText", "Percent Text");
        LoadingDots ??= Node.GetBelow<LudoMivelSplashLoadingDots>(inactive: true);
    }

    SoundSource EnsureAudioSource()
    {
        var source = SplashAudioSource ??= Node.GetOrAdd<SoundSource>();
        // The source must sound only through PlayClip, so it neither starts by itself nor repeats.
        source.PlayOnEnable = source.Loop = false;
        return source;
    }

    void EnsureBlackFade()
    {
        const string Name = "AAA Black Fade Overlay";
        // If either piece is missing, both are taken from the cover below.
        if (BlackFadeGroup is not null && BlackFadeImage is not null) return;
        // A cover made earlier is found by its name, so a second set-up does not stack another on
        // top.
        var cover = Node.MaybeChild(Name) ?? Node.Item(Name);
        cover.Box.Stretch();
        // Last among its siblings, so it is drawn over them.
        cover.MoveLast();
        (BlackFadeGroup, BlackFadeImage) = (GroupOf(cover.Box), cover.GetOrAdd<Picture>());
        (BlackFadeImage.Color, BlackFadeImage.TakesHits) = (Color.Black, false);
    }
}
