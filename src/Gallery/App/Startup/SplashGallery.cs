/*
 * Shows the splash without a real start, with a panel that blocks it, or in two older looks.
 * WithBar and WithArt each build a page and return its pieces as SplashParts, which
 * SplashScene.Control then takes over. Both get their loading group from Loading, and WithArt goes
 * on to fill the Art section of the same parts. FadesWithPicture keeps the words on the tagline in
 * step with the picture under them.
 */
namespace LudoMivel.Gallery;

/// <summary>The splash standing still, what blocks it, and its two older looks.</summary>
public static class SplashGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Splash.Page", _ => SplashScene.BuildPage()),
        new("Splash.Maintenance", _ => Blocked("Maintenance",
            "LudoMivel is closed for maintenance. Please try again soon.", null)),
        new("Splash.Update", _ => Blocked("Update Required",
            "This version of LudoMivel is too old. Please update to continue.", () => { })),
        new("Legacy.Splash.Bar", _ => SplashScene.Control(WithBar())),
        new("Legacy.Splash.Art", _ => SplashScene.Control(WithArt())),
    ];

    /// <summary>
    /// Becomes the keys of the edition sprites, so a code listed twice would make ToDictionary
    /// throw. Each one needs a flag image under its lower-case name.
    /// </summary>
    static readonly string[] Editions = ["GM", "NG", "GH", "SN", "LR", "KE", "SL"];

    /// <summary>
    /// The page is built first and the panel goes over it. Maintenance passes null for the update
    /// action, while Update passes one that does nothing when called.
    /// </summary>
    static void Blocked(string title, string message, Action? update)
    {
        SplashScene.BuildPage();
        LaunchBlockingPanel.Show(CanvasOrders.LaunchBlock, title, message, update);
    }

    static SplashParts WithBar()
    {
        var page = Stage.Canvas("SplashCanvas").Backed().Filled(BarLook.CanvasName);
        page.Centred("SplashLogoHero", 760, 145, up: 200).Show("Brand/wordmark");
        return Loading(page);
    }

    static SplashParts WithArt()
    {
        var page = Stage.Canvas("SplashCanvas").Carrying<FitWholePage>();
        var sky = page.Filled("Sky").Show("LudoMivelFullPhoneBackground");
        sky.KeepAspect = false;
        // Comes after the sky and before the artwork. What follows is written into this object's
        // Art, and the same object is returned.
        var parts = Loading(page);
        var art = parts.Art;
        art.Background = sky;
        art.CorvanelLogo = page.Centred("HeaderLogo", 720, 137, up: 700).Show("Brand/wordmark");
        art.TaglineImage = page.Centred("Tagline", 620, 64, up: 594).Tint(OlderStartWords.Plate, 32);
        // The words are a child of the tagline's picture because FadesWithPicture reads the
        // picture from its parent. Write puts the label on the same node, which that component
        // needs at its first update.
        art.TaglineImage.Node.Filled("Text").Carrying<FadesWithPicture>()
            .Write(OlderSplashes.Tagline, 36, Font.Bold, OlderStartWords.Gold);
        art.MainArtworkImage = page.Centred("Artwork", 540, 670, up: 220).Show("Brand/mivelWelcome");
        // The four rows share the same five centres, so each slot is a stack of glow, outer ring,
        // ring and flag, from 260 down to 110 wide. The glow and the rings ignore the country
        // code.
        art.GlowCircles = Row("Glow", 260, _ => "LudoMivel/AAAHomeUI/aaa_radial_128");
        art.Ring1 = Row("OuterRing", 235, _ => "Board/selected");
        art.Ring2 = Row("Ring", 190, _ => "Board/selected");
        art.BrandImages = Row("Brand", 110, Flag);
        art.WinRealMoneyImage = page.Centred("WinRealMoneyImage", 90, 90, up: -420).Show("Modes/coin");
        art.EnterArenaGroup = page.Centred("EnterArena", 900, 80, up: -780).Add<FadeGroup>();
        art.EnterArenaText = art.EnterArenaGroup.Node.Write("", 48, Font.Black, Color.White);
        art.BlackFade = page.Filled("BlackFade").Tint(Color.Black);
        art.EditionSprites = Editions.ToDictionary(code => code, code => Art.Sprite(Flag(code)));
        (art.AmbientFire, art.WyvornRoar, art.MetalHit) =
            (Sound("musicStart"), Sound("panelOpen"), Sound("tokenKilled"));
        return parts;

        static string Flag(string code) => "LudoMivelCountryFlags/" + code.ToLowerInvariant();

        // Each clip gets its own node and source below the page, so one sound need not cut off
        // another.
        SoundSource Sound(string clip) =>
            new Node(clip, page).Add<SoundSource>(source => source.Clip = OlderStartWords.Clip(clip));

        // Five slots stand 190 apart around the middle: 190 * (slot - 2) gives -380 for intl, 0
        // for ng and 380 for ke. The slot number ends the node's name, as in Ring0.
        Picture[] Row(string name, float size, Func<string, string> path) =>
        [
            .. ((string[])["intl", "gm", "ng", "gh", "ke"]).Select((code, slot) =>
                page.Hung(name + slot, Anchor.Middle, new(190 * (slot - 2), -250), new(size)).Show(path(code))),
        ];
    }

    /// <summary>
    /// Makes the loading parts that both looks share. The track is transparent, and both labels
    /// start empty for the controller to fill.
    /// </summary>
    static SplashParts Loading(Node page)
    {
        var group = page.Centred("LoadingGroup", 720, 120, up: -600);
        var track = group.Footed("LoadingBarBg", 18).Tint(Color.Clear);
        var words = group.Topped("LoadingStatusRow", 60);
        return new()
        {
            LoadingGroup = group.Add<FadeGroup>(),
            LoadingBarBg = track,
            LoadingBarFill = track.Node.Filled("LoadingBarFill").Tint(Color.White),
            LoadingText = words.Filled("LoadingText").Write("", 34, Font.Bold, Color.White, TextAlign.Left),
            LoadingPercentText =
                words.Filled("LoadingPercentText").Write("", 34, Font.Bold, Color.White, TextAlign.Right),
        };
    }

    /// <summary>The splash fades pictures only; the words on one go with it.</summary>
    sealed class FadesWithPicture : Component
    {
        protected override void OnUpdate()
        {
            // Relies on a Label on this node and a Picture on its parent, and throws if either is
            // missing. Only the alpha is copied, so the words keep their own colour.
            var words = Get<Label>()!;
            words.Color = words.Color.WithAlpha(Node.Parent!.Get<Picture>()!.Color.A);
        }
    }
}
