/*
 * Builds older splash screens as gallery scenes. Animated, Sequence and RealMoney lay out pages of
 * their own; the other entries start from Crest, which builds one shared artwork, and then put a
 * motion component on it. The two sides meet through node names: Crest and its helpers Ring and
 * Bar set them, and Part or FindBelow looks them up, so a node must be renamed at both ends. The
 * artwork has to come first, because the components are handed nodes that must already exist.
 */
using static LudoMivel.Gallery.OlderStartWords;

namespace LudoMivel.Gallery;

/// <summary>The older splashes. "Animated" and "Sequence" start the app; the others only play.</summary>
public static class OlderSplashes
{
    public const string Tagline = "Play · Win · Earn";

    /// <summary>
    /// Each entry holds a callback, so nothing is built until its scene is opened. The five entries
    /// that put a component straight on Crest get a fresh artwork each time.
    /// </summary>
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Splash.Animated", _ => Animated()),
        new("Legacy.Splash.Sequence", _ => Sequence(withDots: true)),
        new("Legacy.Splash.SequenceBar", _ => Sequence(withDots: false)),
        new("Legacy.Splash.Timetable", _ => Crest().Add<LudoMivelSplashSequenceVfxSound>(Cues)),
        new("Legacy.Splash.Strict", _ => Crest().Add<LudoMivelSplashStrictSequence>(Cues)),
        new("Legacy.Splash.Effects", _ => Effects(Crest())),
        new("Legacy.Splash.Motion", _ => Motion(Crest())),
        new("Legacy.Splash.Overlay", _ => Overlay(Crest())),
        new("Legacy.Splash.Cinematic", _ => Cinematic(Crest())),
        new("Legacy.Splash.RealMoney", _ => RealMoney()),
    ];

    /// <summary>
    /// Fills the controller's Look while the tree is built, so each part is handed over where it is
    /// made and needs no search by name.
    /// </summary>
    static void Animated()
    {
        // Both are carried before the page gets its startup bootstrap and its controller.
        ChromeScene.Carry();
        GoogleAuthManager.Carry();
        var page = Page("AnimatedSplashCanvas").Carrying<LudoMivelSplashStartupServicesBootstrap>();
        page.Child("Background")!.Get<Picture>()!.TakesHits = true;
        var splash = page.Add<LudoMivelAnimatedSplashController>();
        // Replaces the settings as a whole, so a value not named here keeps the default of the
        // settings type.
        splash.Settings = new()
        {
            CountrySceneName = FirstOnboarding.Country,
            LanguageSceneName = FirstOnboarding.Language,
            LoginSceneName = OlderLogins.Hookup,
        };
        var look = splash.Look;
        (look.SceneGroup, look.ParticleLayer) = (page.Add<FadeGroup>(), page.Filled("ParticleLayer").Box);
        look.LightSweep = Glow(page.Centred("LightSweep", 1400, 1400), Gold.WithAlpha(0.05f)).Box;
        // The nesting decides what moves together: the rings and the mark are children of
        // LogoStage, while the wordmark hangs on BrandWrap beside it and stays put when only the
        // stage moves.
        look.BrandWrap = page.Centred("BrandWrap", 900, 1000, up: 160).With(brand =>
        {
            look.LogoStage = brand.Centred("LogoStage", 700, 700, up: 120).With(stage =>
            {
                (look.EnergyRingA, look.EnergyRingB) =
                    (Ring(stage, "EnergyRingA", 700), Ring(stage, "EnergyRingB", 580));
                look.MivelMark = stage.Centred("MivelMark", 360, 360).Show("Brand/mivel").Box;
            }).Box;
            brand.Centred("Wordmark", 720, 137, up: -380).Show("Brand/wordmark");
        }).Box;
        (look.ProgressFill, look.StatusText, look.PercentText) = Bar(page.Centred("Loading", 760, 110, up: -640));
        look.TransitionFlash = page.Filled("TransitionFlash").Tint(Color.White);
    }

    /// <summary>
    /// withDots decides more than the dots: without them the method returns before
    /// SplashScene.Control, and the sequence only plays.
    /// </summary>
    static void Sequence(bool withDots)
    {
        var canvas = Stage.Canvas("SplashCanvas").Carrying<FitWholePage>().Carrying<SelfStyled>();
        canvas.Filled("Background").Tint(Night);
        // The parts sit one level lower than on a canvas from Page, in a child named
        // BarLook.CanvasName, and the sequence component goes on that child.
        var page = canvas.Filled(BarLook.CanvasName);
        var sky = page.Filled("SplashStarLayer");
        // Multiplying and keeping the fraction scatters the stars without chance, so they look the
        // same on each run. Star 3 gets 1.143 % 1 = 0.143 across and 0.681 along the other axis.
        for (var i = 0; i < 24; i++)
            sky.Hung($"SplashStar_{i}", new(i * 0.381f % 1, i * 0.227f % 1), default, new(7)).Tint(Soft, 4);
        Glow(page.Centred("Glow Orb", 1200, 1200, up: 260), Gold);
        for (var i = 0; i < 4; i++) Dot(page, $"Dice Dot {i + 1}", i);
        var logo = page.Centred("SplashLogoHero", 340, 340, up: 300).Show("Brand/appIcon").Box;
        var brand = page.Centred("Brand", 720, 137, up: -20).Show("Brand/wordmark").Node.Add<FadeGroup>();
        var tagline = Line(page.Centred("TaglineText", 900, 60, up: -150), Tagline, 42).Node.Add<FadeGroup>();
        var loading = page.Centred("LoadingGroup", 760, 110, up: -600);
        // The parent of the fill is the bar's track, so the glow hangs at the left end of the
        // whole bar and is not a child of the fill.
        Bar(loading).Fill.Node.Parent!.Hung("Loading Fill Glow", Anchor.Left, default, new(70))
            .With(g => Glow(g, Gold));
        Line(page.Centred("Bottom Meta Group", 600, 50, up: -840).Filled("VersionText"), "", 30);
        page.Add<LudoMivelSplashAAASequence>(sequence =>
        {
            (sequence.LogoStageObjects, sequence.BrandGroup, sequence.TaglineGroup) = ([logo], brand, tagline);
            (sequence.LogoRevealSound, sequence.LoadingCompleteSound) = (Clip("whoosh"), Clip("loadingComplete"));
        });
        if (!withDots) return;
        SplashScene.Dots(loading.Centred("LoadingDots", 150, 40));
        // Must come before the lookup below, which counts on a SplashManager being there and would
        // throw on null.
        SplashScene.Control(new());
        // A fast start would leave before the intro has reached the dots.
        Find.First<SplashManager>(inactive: true)!.Settings = new() { FastStartupMode = false };
    }

    /// <summary>The artwork whose names five components know.</summary>
    static Node Crest()
    {
        // The SoundSource carried here is the one that Cinematic reads back from the page.
        var page = Page("CrestSplashCanvas").Carrying<SoundSource>();
        page.Child("Background")!.Backed();
        Glow(page.Centred("Glow_TopGold", 1300, 1300, up: 900), Gold.WithAlpha(0.16f));
        Glow(page.Centred("Glow_BottomSoft", 1400, 1400, up: -900), Color.Hex("#6A3FD0").WithAlpha(0.3f));
        page.Centred("Hero", 800, 800, up: 280).With(hero =>
        {
            Glow(hero.Centred("HeroGoldGlow", 1000, 1000), Gold.WithAlpha(0.25f));
            Ring(hero, "RingOuter", 740);
            Ring(hero, "RingInner", 600);
            hero.Centred("WyvornCrest", 380, 380).Show("Brand/mivel");
            // Eight sparks stand 0.8 radians apart on a circle of radius 440, outside the outer
            // ring, whose radius is 370. Spark 1 is at about (307, 316). Overlay looks up the
            // names Spark_0 to Spark_7, so the count must change there too.
            for (var i = 0; i < 8; i++)
                hero.Hung($"Spark_{i}", Anchor.Middle, 440 * new Vector2(MathF.Cos(0.8f * i), MathF.Sin(0.8f * i)),
                    new(14)).Tint(Gold, 7);
        });
        Heading(page.Centred("BrandText", 900, 130, up: -280), "LudoMivel", 104).Verbatim = true;
        Line(page.Centred("TaglineText", 900, 60, up: -390), Tagline, 42);
        Bar(page.Centred("LoadingGroup", 760, 110, up: -600));
        Line(page.Centred("PublisherText", 900, 50, up: -780), CountryBrandingManager.CreditLine, 32);
        Line(page.Centred("VersionText", 900, 50, up: -840), "v" + LudoMivelBackendConfig.Load().appVersion, 28);
        return page;
    }

    /// <summary>
    /// Matches clips to fields by place in the two tuples, so a new cue must be put at the same
    /// place in both.
    /// </summary>
    static void Cues(CrestReveal reveal) =>
        (reveal.MivelGrowl, reveal.GlowWhoosh, reveal.LogoPop, reveal.TextChime, reveal.LoadingTick) =
        (Clip("panelOpen"), Clip("whoosh"), Clip("tokenFinish"), Clip("notification"), Clip("toggle"));

    /// <summary>
    /// The two late parts are handed over as boxes found by name; the component gets the whole page
    /// as its node.
    /// </summary>
    static void Effects(Node page) => page.Add<LudoMivelSplashVfxMotion>(motion =>
    {
        motion.LateRevealObjects = [Part(page, "LoadingGroup"), Part(page, "PublisherText")];
        (motion.IntroWhoosh, motion.LogoPop) = (Clip("whoosh"), Clip("tokenFinish"));
        (motion.SparkleChime, motion.LoadingTick) = (Clip("notification"), Clip("toggle"));
    });

    static void Motion(Node page)
    {
        page.Add<LudoMivelSplashHierarchyMotion>(motion =>
            motion.AnimateLogoAndText = motion.AnimateRingsOnly = motion.AnimateGlows = motion.AnimateSparks = true);
        // The index serves twice, as the dot's place and as its StartDelay, so the delays run 0,
        // 1, 2, 3 down the page.
        for (var i = 0; i < 4; i++)
            Dot(page, $"Dice Dot {i + 1}", i).Add<LudoMivelSplashDiceDotMotion>().StartDelay = i;
    }

    /// <summary>It fades away over the live splash's page.</summary>
    static void Overlay(Node page)
    {
        // The live page is built as well, so that something is there when the overlay has faded;
        // the order set next is the one that the launch blocking panel also uses.
        SplashScene.BuildPage();
        page.Get<Canvas>()!.Order = CanvasOrders.LaunchBlock;
        page.Carrying<FadeGroup>().Add<LudoMivelSplashVisualAnimator>(overlay =>
        {
            (overlay.RingOuter, overlay.RingInner) = (Part(page, "RingOuter"), Part(page, "RingInner"));
            (overlay.LogoRoot, overlay.TrustBadges) = (Part(page, "WyvornCrest"), [Part(page, "PublisherText")]);
            // Part throws on a missing name, so this range may not be longer than the loop in
            // Crest that makes the sparks.
            overlay.Sparks = [.. Enumerable.Range(0, 8).Select(i => Part(page, $"Spark_{i}"))];
            // The bar's fill and percent label are found by the names that Bar gives them, since
            // Crest does not return them.
            overlay.LoadingFill = page.FindBelow("LoadingBarFill")!.Get<Picture>();
            overlay.PercentText = page.FindBelow("LoadingPercentText")!.Get<Label>();
        });
        // The sounds sit on a node of their own, not below the page, so they do not depend on the
        // page's tree.
        new Node("SplashAudio").Add<LudoMivelSplashAudioBridge>(audio =>
            (audio.LogoRevealSound, audio.LoadingCompleteSound, audio.TransitionWhooshSound) =
            (Clip("tokenFinish"), Clip("loadingComplete"), Clip("whoosh")));
    }

    /// <summary>
    /// Plays over the crest and is told to go on to SceneNames.Splash by itself.
    /// </summary>
    static void Cinematic(Node page) => page.Add<LudoMivelSplashCinematicController>(film =>
    {
        page.FindBelow("RingOuter")!.Add<LudoMivelSplashUiRotator>();
        (film.LogoRoot, film.AudioSource) = (Part(page, "WyvornCrest"), page.Get<SoundSource>());
        // Reads LogoRoot, so the assignment above has to run first. The fade group lands on the
        // crest's own node and leaves the rings and glow alone.
        film.LogoGroup = film.LogoRoot.Node.Add<FadeGroup>();
        film.LoadingGroup = page.FindBelow("LoadingGroup")!.Add<FadeGroup>();
        film.GlowImage = page.FindBelow("HeroGoldGlow")!.Get<Picture>();
        film.FadeOverlay = page.Filled("FadeOverlay").Tint(Color.Black);
        (film.IntroWhoosh, film.LogoChime, film.TransitionWhoosh) =
            (Clip("whoosh"), Clip("notification"), Clip("whoosh"));
        (film.AutoLoadNextScene, film.NextSceneName) = (true, SceneNames.Splash);
    });

    /// <summary>
    /// Both brand bridges sit on Safe, and the mark, wordmark, cards and dots are all children of
    /// it.
    /// </summary>
    static void RealMoney()
    {
        var page = Page("RealMoneySplashCanvas", Color.Hex("#06201A"));
        var safe = page.Filled("Safe").Carrying<LudoWyvornExistingSplashDynamicBrandBridge>()
            .Carrying<LudoWyvornSplashVisibleBrandRuntimeBridge>();
        safe.Centred("Mark", 300, 300, up: 300).Show("Brand/appIcon");
        safe.Centred("Wordmark", 720, 137).Show("Brand/wordmark");
        // The index centres the three cards: 170 * (i - 1) gives -170, 0 and 170. A fourth code
        // would need another offset. The flag's path takes the code in lower case, while the card
        // keeps it in capitals.
        foreach (var (i, code) in ((string[])["GM", "NG", "INTL"]).Index())
            safe.Hung("Showcase_" + code, Anchor.Middle, new(170 * (i - 1), -220), new(120, 80))
                .Show("LudoMivelCountryFlags/" + code.ToLowerInvariant()).Node
                .Add<LudoWyvornSplashShowcaseCard>().CountryCode = code;
        // The second argument of Range is a count, so it yields -1, 0 and 1, and the dots stand at
        // -60, 0 and 60.
        page.Add<RealMoneySplashView>(view => (view.SafeArea, view.LoadingDots) = (safe.Box,
            [.. Enumerable.Range(-1, 3).Select(i => safe.Hung("Dot", Anchor.Middle, new(60 * i, -600), new(28))
                .Tint(Gold, 14))]));
    }

    /// <summary>
    /// Turns a name into a box for the motion components. A name that is not below the page throws
    /// here, while the scene is built, and not later in the animation.
    /// </summary>
    static Box Part(Node page, string name) => page.FindBelow(name)!.Box;

    /// <summary>
    /// Even places go left and odd ones right, each 290 lower than the last: place 0 is at (-430,
    /// 740), place 1 at (430, 450) and place 3 at (430, -130).
    /// </summary>
    static Node Dot(Node page, string name, int place) =>
        page.Hung(name, Anchor.Middle, new(place % 2 * 860 - 430, 740 - 290 * place), new(26)).Tint(Gold, 13).Node;

    /// <summary>Beads on a circle, so that its turning can be seen.</summary>
    static Box Ring(Node parent, string name, float size) => parent.Centred(name, size, size).With(ring =>
    {
        // The beads stand 15 degrees apart at a radius of half the size, so bead 6 of a 700 ring
        // is at (0, 350). Beads 0, 6, 12 and 18 are twice as large and mark the quarters.
        for (var i = 0; i < 24; i++)
            ring.Hung("Bead", Anchor.Middle,
                size / 2 * Vector2.Transform(Vector2.UnitX, Matrix3x2.CreateRotation(i * MathF.Tau / 24)),
                new(i % 6 == 0 ? 18 : 9)).Tint(Gold.WithAlpha(0.6f), 9);
    }).Box;

    /// <summary>
    /// Builds the track, the fill inside it and a row of words above, and returns the three parts
    /// that change. The fill starts at 0.6, so a scene that never moves it still shows a bar partly
    /// full.
    /// </summary>
    static (Picture Fill, Label Status, Label Percent) Bar(Node group)
    {
        var fill = group.Footed("LoadingBarBg", 16).Tint(Plate).Node.Filled("LoadingBarFill").Tint(Gold);
        (fill.Mode, fill.Fill) = (PictureMode.FilledAcross, 0.6f);
        var words = group.Topped("LoadingStatusRow", 70);
        return (fill, Heading(words.Filled("LoadingText", right: 120), "LOADING", 34, TextAlign.Left),
            Heading(words.Filled("LoadingPercentText"), "", 34, TextAlign.Right));
    }
}
