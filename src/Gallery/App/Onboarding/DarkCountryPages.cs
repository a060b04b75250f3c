/*
 * Puts the dark country page under different controllers, motions and keepers, one combination to
 * a scene. Storing and Showing each create a page and wire one family of controllers to its cards
 * and buttons, and Rising joins a picker to a motion that leads on. The other helpers take a
 * finished page and add a logo, brand or layout keeper, so a controller is on the canvas before
 * any helper looks it up. The selected index, the cards and the markets share one order, which
 * StoreThen relies on to find the country.
 */
using static LudoMivel.Gallery.DarkCountryPage;
using Functional = LudoMivel.Game.Legacy.LudoMivelCountrySceneFunctionalController;
using FunctionalV2 = LudoMivel.Game.Legacy.LudoMivelCountrySceneFunctionalControllerV2;
using RuntimeController = LudoMivel.Game.Legacy.Runtime.LudoMivelCountrySceneController;

namespace LudoMivel.Gallery;

/// <summary>The <see cref="DarkCountryPage"/> under each of its controllers, motions and keepers.</summary>
public static class DarkCountryPages
{
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Country.Functional", _ => Blocks(Storing<Functional>()).WithLogoCard()
            .Canvas.Add<LudoMivelCountryLogoExactSizer>()),
        new("Legacy.Country.FunctionalV2", _ => SideBrand(Storing<FunctionalV2>().WithLogoCard())),
        new("Legacy.Country.SplashCanvas", _ =>
            PillBrand<LudoMivelTopPillBrandKeeper>(Storing<LudoMivelSplashCanvasCountrySceneController>())),
        new("Legacy.Country.Exact", _ => Exact(HeadBrand(Storing<FunctionalV2>()))),
        new("Legacy.Country.ExactV2", _ => ExactV2(PillBrand<LudoMivelTopPillBrandKeeperV2>(Storing<FunctionalV2>()))),
        new("Legacy.Country.Runtime", _ => HeadBrand(Showing<RuntimeController>())),
        new("Legacy.Country.SplashVisual", _ =>
            PillBrand<LudoMivelTopPillBrandKeeperV2>(Showing<LudoMivelCountrySplashVisualController>())),
        new("Legacy.Country.Premium", _ => Rising<LudoMivelCountryPremiumMotion>(motion => motion.ContinueWithFade())),
        new("Legacy.Country.PremiumV3", _ =>
            Rising<LudoMivelCountryPremiumMotionV3>(motion => motion.FadeToNextScene())),
    ];

    /// <summary>
    /// Zip pairs each market with the card in the same place, so the controller's list has the
    /// order of Markets and its selected index can be used on that array.
    /// </summary>
    static DarkCountryPage Storing<T>() where T : FunctionalCountryController, new()
    {
        var page = new DarkCountryPage();
        return page.Carrying<T>(controller =>
        {
            (controller.continueButton, controller.backButton, controller.helpButton) =
                (page.Continue, page.Back, page.Help);
            controller.blackFade = Group(page.Cover);
            foreach (var ((name, code, currency), card) in Markets.Zip(page.Cards))
            {
                // The edition also yields the last text key: Gambia gives "LudoMivel Gambia" and
                // then "ludomivel_gambia", while INTL gives "LudoWyvorn" and "ludowyvorn".
                var edition = code == "INTL" ? "LudoWyvorn" : "LudoMivel " + name;
                controller.countries.Add(new(name, code, edition, currency, CountryBrandingManager.CreditLine,
                    edition.ToLowerInvariant().Replace(' ', '_'), card.Get<Button>(), Group(card.Child("Highlight")!),
                    card.Child("CheckCircle")));
            }
        });
    }

    /// <summary>
    /// Wires a controller that is handed the pictures and boxes of each card, so it can restyle
    /// them itself. It gets no Continue button at first; that tap goes through StoreThen.
    /// </summary>
    static DarkCountryPage Showing<T>() where T : LudoMivelCountrySplashVisualController, new()
    {
        var page = new DarkCountryPage();
        var controller = Moving<T>(page);
        (controller.contentGroup, controller.heroGroup, controller.panelGroup) =
            (Group(page.Content), page.Hero.Box, page.Panel.Box);
        (controller.backButton, controller.helpButton) = (page.Back, page.Help);
        controller.countries =
        [
            .. Markets.Zip(page.Cards, (market, card) => new LudoMivelCountrySplashVisualController.CountryOption(
                market.Name, market.Currency, card.Box, card.Get<Picture>(), card.Child("Highlight")!.Get<Picture>(),
                card.Child("Badge")!.Get<Picture>(), card.Child("CheckCircle")!.Get<Picture>(),
                card.FindBelow("CheckMark")!.Get<Label>())),
        ];
        // The tap is tied to the method by name and passes the card's place, which matches the
        // order of the countries list just built.
        foreach (var (index, card) in page.Cards.Index())
            card.Get<Button>()!.Clicked.AddInScene(controller, nameof(controller.SelectCountry), index);
        StoreThen(page, () => controller.selectedIndex, () =>
        {
            // Handed over only now, after the market is stored and right before the press is
            // passed on. Until then the tap on Continue reaches the controller only by way of
            // StoreThen.
            controller.continueButton = page.Continue;
            controller.OnContinuePressed();
        });
        return page;
    }

    /// <summary>The motion leads on; a controller without a Continue only picks.</summary>
    static void Rising<T>(Action<T> leave) where T : PremiumCountryMotion, new()
    {
        var page = PillBrand<LudoMivelTopPillBrandKeeper>(Storing<FunctionalV2>());
        // The picker is found on the canvas because Storing put it there through Carrying.
        var (picker, motion) = (page.Canvas.Get<FunctionalV2>()!, Moving<T>(page));
        // Takes back the button that Storing has just set, so that the picker does not lead on as
        // well as the motion.
        picker.continueButton = null;
        (motion.topBar, motion.heroGroup) = (Group(page.TopBar), Group(page.Hero));
        (motion.panelGroup, motion.buttonGroup) = (Group(page.Panel), Group(page.Continue.Node));
        // The index is read through a lambda at the moment of the tap, not now, so it is the
        // player's latest choice.
        StoreThen(page, () => picker.selectedIndex, () => leave(motion));
    }

    /// <summary>
    /// The three lists run in step: entry i of each belongs to dot i, once as its box, once as its
    /// core and once as its glow.
    /// </summary>
    static T Moving<T>(DarkCountryPage page) where T : MovingCountryPage, new() => page.Canvas.Add<T>(motion =>
    {
        (motion.glowOrb, motion.glowOrbGroup, motion.blackFade) = (page.Orb.Box, Group(page.Orb), Group(page.Cover));
        motion.diceDotGroups = [.. page.Dots.Select(dot => dot.Box)];
        motion.diceDotCoreGroups = [.. page.Dots.Select(dot => Group(dot.Child("Core")!))];
        motion.diceDotGlowGroups = [.. page.Dots.Select(dot => Group(dot.Child("Glow")!))];
    });

    /// <summary>For what leads on without storing a country, and so would leave the sign-in without one.</summary>
    static void StoreThen(DarkCountryPage page, Func<int> picked, Action leave) => page.Continue.Clicked.Add(() =>
    {
        // The index must lie within Markets, 0 to 2; anything else, such as -1 for no choice,
        // would throw here.
        var code = Markets[picked()].Code;
        OlderChoices.AskCountryThen(code, () =>
        {
            // Storing comes before leaving, so the next scene already finds the country. Neither
            // happens until AskCountryThen calls back.
            OlderChoices.StoreMarket(code);
            leave();
        });
    });

    static DarkCountryPage Blocks(DarkCountryPage page) => page.Carrying<LudoMivelCountryProductionKeeper>(keeper =>
    {
        (keeper.miniLogoRoot, keeper.heroGroup, keeper.countryPanel) = (page.TopBar.Box, page.Hero.Box, page.Panel.Box);
        (keeper.continueButton, keeper.bottomNote, keeper.blackFade) =
            (page.Continue.Box, page.Note.Box, page.Cover.Box);
        // Eight units higher than the -780 at which the page itself places the note.
        keeper.notePosition = new(0, -772);
    });

    static void SideBrand(DarkCountryPage page)
    {
        Wordmark(page.Content, "TopBrandSideWordmark");
        page.Canvas.Add<LudoMivelCountryTopBrandLayout>().sideTextPosition = new(0, 725);
    }

    static DarkCountryPage HeadBrand(DarkCountryPage page) => page.Carrying<LudoMivelTopBrandHeadNameKeeper>(keeper =>
    {
        // The head and the name are created under this root, so moving the root moves the whole
        // brand.
        var root = page.Content.Item("TopBrand");
        (keeper.root, keeper.mivelHead, keeper.nameText) = (root.Box, Mivel(root, 260), Wordmark(root, "Name"));
        // Has to follow the assignment above, which creates the label whose box is taken.
        keeper.nameTextRect = keeper.nameText.Box;
    });

    static DarkCountryPage PillBrand<T>(DarkCountryPage page) where T : LudoMivelTopPillBrandKeeper, new() =>
        page.Carrying<T>(keeper =>
        {
            // The host is stored in the keeper first, because the next assignment reads it back as
            // the parent of the picture.
            var pill = page.Content.Item("TopPill").Tint(OlderStartWords.Plate, 35).Node;
            (keeper.pillRoot, keeper.mivelHost) = (pill.Box, pill.Item("MivelHost").Box);
            (keeper.mivelInstance, keeper.wordmarkText) =
                (Mivel(keeper.mivelHost.Node, 170), Wordmark(pill, "Wordmark"));
            keeper.wordmark = keeper.wordmarkText.Box;
        });

    static void Exact(DarkCountryPage page)
    {
        var (canvas, scaler) = (page.Canvas.Get<Canvas>(), page.Canvas.Get<CanvasScaler>());
        // The page's own fitting is switched off, because the keeper below is handed the canvas
        // and its scaler to work on.
        page.Canvas.Get<FitWholePage>()!.Enabled = false;
        page.Canvas.Get<FunctionalV2>()!.fadeBeforeLoad = false;
        // The keeper gets the boxes of the page's main parts, and the guard added after it gets
        // the same canvas and scaler along with the cover's group and picture.
        page.Carrying<LudoMivelHTMLExactCanvasKeeper>(keeper =>
        {
            (keeper.canvas, keeper.scaler, keeper.content) = (canvas, scaler, page.Content.Box);
            (keeper.topBar, keeper.hero, keeper.countryPanel) = (page.TopBar.Box, page.Hero.Box, page.Panel.Box);
            (keeper.continueButton, keeper.noteText, keeper.blackFade) =
                (page.Continue.Box, page.Note.Box, page.Cover.Box);
            // Stored before the next assignment, which takes the background's box from this
            // picture.
            keeper.backgroundImage = page.Canvas.Child("Background")!.Get<Picture>()!;
            (keeper.background, keeper.glowOrb, keeper.glowImage) =
                (keeper.backgroundImage.Box, page.Orb.Box, page.Orb.Get<Picture>());
        }).Carrying<LudoMivelCountryRuntimeVisibilityGuard>(guard =>
            (guard.targetCanvas, guard.scaler, guard.blackFadeGroup, guard.blackFadeImage) =
            (canvas, scaler, Group(page.Cover), page.Cover.Get<Picture>()));
    }

    static void ExactV2(DarkCountryPage page) => page.Carrying<LudoMivelHTMLExactVisualKeeperV2>(keeper =>
    {
        // Reaches a controller that is already on the canvas, so the page passed in must come from
        // Storing with FunctionalV2.
        page.Canvas.Get<FunctionalV2>()!.fadeBeforeLoad = false;
        (keeper.content, keeper.hero, keeper.panel) = (page.Content.Box, page.Hero.Box, page.Panel.Box);
        (keeper.continueButton, keeper.note) = (page.Continue.Box, page.Note.Box);
        (keeper.glow, keeper.blackFade) = (page.Orb.Box, page.Cover.Box);
    });
}
