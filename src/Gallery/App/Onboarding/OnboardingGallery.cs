/*
 * Builds older country, language and profile pages straight from the drawing kit. Country makes
 * one page of cards, and three entries each add a different motion component to it, handing over
 * moving parts found by node name. Language gives its view direct references to tiles and labels,
 * and ProfileSetup is a bare form that borrows the signed-out rule from OlderProfileForms. All
 * three share Page for the canvas and Continue for the main button. Renaming a node can break a
 * lookup without any compile error.
 */
namespace LudoMivel.Gallery;

/// <summary>The older country, language and profile pages. They work, and lead on into the app.</summary>
public static class OnboardingGallery
{
    static readonly Color Navy = Color.Hex("#14294A"), Gold = Color.Hex("#FFD877"), Soft = Color.Hex("#B0BFD8");

    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Country.Cards", _ => Country().Add<LudoMivelCountrySceneMotion>()),
        new("Legacy.Country.Breathing", _ => Country().Add<LudoMivelCountryHtmlMotion>(motion =>
            (motion.glowOrb, motion.countryPanel, motion.continueButton, motion.sparks) =
            (Part(motion, "Glow_Gold_Top"), Part(motion, "RealMoneyCountryV1"), Part(motion, "ContinueButton"),
                Sparks(motion)))),
        new("Legacy.Country.Floating", _ => Country().Add<LudoMivelNewCountrySceneMotion>(motion =>
            (motion.logoRoot, motion.ring, motion.continueButton, motion.sparks) =
            (Part(motion, "LogoFloatRoot"), Part(motion, "GlowRing_Inner"), Part(motion, "ContinueButton"),
                Sparks(motion)))),
        new("Legacy.Language.Reference", _ => Language()),
        new("Legacy.ProfileSetup.Plain", _ => ProfileSetup()),
    ];

    /// <summary>
    /// Looks below the node that carries the motion, so the page must be complete before the motion
    /// is added. An unknown name fails here with a null reference.
    /// </summary>
    static Box Part(Component motion, string name) => motion.Node.FindBelow(name)!.Box;

    /// <summary>
    /// The count of six and the names must match the loop in Country.
    /// </summary>
    static List<Box> Sparks(Component motion) => [.. Enumerable.Range(0, 6).Select(i => Part(motion, $"Spark_{i}"))];

    /// <summary>
    /// Returns the filled node inside the canvas, so components added to the result sit on that
    /// child and not on the canvas.
    /// </summary>
    static Node Page(string name)
    {
        Stage.Input();
        return Stage.Canvas(name).Backed().Filled("Page");
    }

    static Node Country()
    {
        var page = Page("CountryCardsCanvas");
        var safe = page.Filled("Safe");
        page.Add<RealMoneyCountryView>().SafeArea = safe.Box;
        safe.Centred("Glow_Gold_Top", 900, 900, up: 680).Show("LudoMivel/AAAHomeUI/aaa_radial_128").Color =
            Gold.WithAlpha(0.2f);
        safe.Centred("GlowRing_Inner", 330, 330, up: 700).Show("Board/selected").Color = Gold.WithAlpha(0.4f);
        // Spreads six sparks evenly from -425 to 425, 170 apart. Even ones sit at 560 and odd ones
        // at 560 + 280 = 840, which makes a zigzag.
        for (var i = 0; i < 6; i++)
            safe.Hung($"Spark_{i}", Anchor.Middle, new(170 * i - 425, 560 + i % 2 * 280), new(14)).Tint(Gold, 7);
        safe.Centred("LogoFloatRoot", 640, 130, up: 700).Add<CountryBrandingUI>(brand =>
        {
            brand.logoImage = brand.Node.Filled("Logo").Show("Brand/wordmark");
            // Read after Show, so that the default is the wordmark just put on the picture.
            brand.defaultLogo = brand.logoImage.Sprite;
            brand.brandTitleText = brand.Node.Filled("BrandTitle").Write("", 64, Font.Black, Gold);
        });

        var panel = safe.Centred("RealMoneyCountryV1", 960, 1000, up: 30).Tint(Color.Hex("#0A1830"), 32).Node;
        panel.Placed("Heading", 40, 40, 740, 90)
            .Write("Choose your country", 54, Font.Bold, Color.White, TextAlign.Left);
        panel.Placed("CountryHelpPill", 830, 40, 90, 90).Button(SurfaceLook.NavyButton, "?");
        // Cards 200 high and 225 apart leave gaps of 25. The last ends at 820, and the market line
        // starts at 850 in the panel of 1000.
        page.Add<LudoMivelCountrySceneController>().countries =
        [
            Card(panel.Topped("GM_CountryCard", 200, 170, 40), "GM"),
            Card(panel.Topped("NG_CountryCard", 200, 395, 40), "NG"),
            Card(panel.Topped("OTHERS_CountryCard", 200, 620, 40), "INTL"),
        ];
        panel.Footed("SelectedMarketText", 60, up: 90).Write("", 38, Font.Bold, Color.White);
        panel.Footed("CurrencyPillText", 50, up: 36).Write("", 32, Font.Regular, Gold);
        Continue(safe);
        return page;
    }

    /// <summary>
    /// Builds the card in the given row and returns the option that refers to it. Subtitle and
    /// currency are written from the option here, while the country name starts empty.
    /// </summary>
    static CountryOption Card(Node row, string code)
    {
        var (option, card) = (CountryOption.CreateOption(null, code), row.Add<LudoMivelCountryCard>());
        // Trades the stretched box for a fixed one with its pivot in the middle. The width is the
        // panel's 960 less 40 on each side, and moving down by 100, half the height, keeps the
        // card where it was: a top at 170 gives a centre at 270. Change the height and the 100
        // must follow.
        row.Box.At(Anchor.Top, row.Box.Position - new Vector2(0, 100), new(880, 200), Anchor.Middle);
        card.background = row.Tint(Navy, 24);
        row.Tappable();
        (card.normalBackground, card.selectedBackground) = (Navy, Color.Hex("#24406B"));
        (card.selectedBorder, card.keepCheckVisibleWhenUnselected) = (Gold, true);
        card.selectionOutline = row.Add<Outline>(outline => outline.Distance = new(2, -2));
        row.Add<LudoMivelCountryClassicCardVisual>().topGlow = row.Topped("TopGlow", 70).Tint(Gold, 24);
        // Lower case without regard to culture, since the code becomes part of a path: under
        // Turkish rules INTL would get a dotless i and no longer match intl.
        row.Placed("Flag", 36, 55, 135, 90).Show("LudoMivelCountryFlags/" + code.ToLowerInvariant());
        card.countryNameText =
            row.Placed("Name", 205, 40, 420, 64).Write("", 46, Font.Bold, Color.White, TextAlign.Left);
        card.subtitleText =
            row.Placed("Subtitle", 205, 108, 420, 50).Write(option.Subtitle, 30, Font.Regular, Soft, TextAlign.Left);
        card.currencyText = row.Placed("Currency", 630, 75, 120, 50).Write(option.CurrencyCode, 34, Font.Bold, Soft);
        row.Hung("CheckCircle", Anchor.Right, new(-70, 0), new(64), Anchor.Middle).Tint(Gold, 32).With(check =>
        {
            // The check mark is drawn from two thin bars, a short and a long one, turned 45
            // degrees opposite ways so that they meet at the bottom.
            check.Hung("CheckShort", Anchor.Middle, new(-11, -5), new(20, 7)).Tint(Navy).Box.Turn = -45;
            check.Hung("CheckLong", Anchor.Middle, new(6, 0), new(35, 7)).Tint(Navy).Box.Turn = 45;
        });
        // The with expression makes a copy that holds the card, so it is this copy, not the option
        // made above, that must go into the list.
        return option with { Card = card };
    }

    /// <summary>
    /// Shared by the three pages. The label starts empty, and the node name is the one the motions
    /// look up.
    /// </summary>
    static Button Continue(Node page)
    {
        var button = page.Centred("ContinueButton", 960, 140, up: -565).Tint(Gold, 28).Node;
        button.Filled("ContinueButtonText").Write("", 42, Font.Bold, Color.Hex("#09090D"));
        return button.Tappable();
    }

    static void Language()
    {
        var page = Page("LanguageReferenceCanvas");
        var view = page.Add<LanguageReferenceView>();
        var safe = page.Filled("Safe");
        (view.safeArea, view.controller) = (safe.Box, page.Add<LudoMivelLanguageSceneHookup>());
        safe.Placed("BackButton", 40, 50, 110, 110).Button(SurfaceLook.NavyButton, "‹", "Back arrow", 70);
        safe.Topped("MarketNameText", 110, down: 50).Write("", 36, Font.Bold, Gold);
        safe.Centred("Heading", 960, 100, up: 600).Write("Choose language", 68, Font.Bold, default);
        safe.Centred("Subtitle", 960, 60, up: 510).Write("Choose how you want to play", 36, Font.Regular, default);
        (view.englishTile, view.englishCode) =
            Tongue(safe.Centred("EnglishCardBorder", 960, 220, 270), "EN", "English");
        (view.frenchTile, view.frenchCode) = Tongue(safe.Centred("FrenchCardBorder", 960, 220, 20), "FR", "Français");
        safe.Centred("Summary caption", 960, 50, up: -220).Write("SELECTED LANGUAGE", 30, Font.Bold, default);
        view.summary = safe.Centred("Summary", 960, 70, up: -290).Write("", 50, Font.Bold, default);
        safe.Centred("SelectedLanguageText", 960, 50, up: -370).Write("", 32, Font.Regular, Soft);
        safe.Centred("SelectedCountryLabel", 960, 50, up: -430).Write("", 32, Font.Regular, Soft);
        view.continueButton = Continue(safe);
        // Takes the first label under the button, which is certain only while Continue puts a
        // single label there.
        view.continueText = view.continueButton.Node.GetBelow<Label>(inactive: true)!;
    }

    /// <summary>
    /// Dresses the card and returns the code tile and its label, which the view keeps for each
    /// language.
    /// </summary>
    static (Picture, Label) Tongue(Node card, string code, string name)
    {
        card.Tint(Color.Hex("#0E1F3A"), 24).Node.Tappable();
        // Tint has to come before this, because it puts the picture on the card that is fetched
        // here.
        card.Add<LudoMivelCountryCard>(look => (look.background, look.applyHtmlSelectedColors) =
            (card.Get<Picture>(), false));
        card.Placed("LanguageTitle", 220, 70, 600, 80).Write(name, 52, Font.Bold, default, TextAlign.Left);
        // Beside the button, whose labels the kit would all write in white, also on gold.
        var tile = card.Parent!.Hung("Tile", Anchor.Middle, card.Box.Position with { X = -370 }, new(140))
            .Tint(Navy, 24);
        return (tile, tile.Node.Filled("Code").Write(code, 48, Font.Bold, Soft));
    }

    static void ProfileSetup()
    {
        // The signed-out rule is applied before the hookup is added, so a manager made by it is
        // already on the page, and disabled, by then.
        var page = OlderProfileForms.StayingWhenSignedOut(Page("ProfileSetupPlainCanvas"))
            .Carrying<LudoMivelProfileSetupHookup>();
        page.Centred("Heading", 960, 100, up: 600).Write("Set up your profile", 68, Font.Bold, Color.White);
        // Fields 130 high and 170 apart leave gaps of 40.
        Field("SetupDisplayNameInput", "Display name", 320);
        Field("SetupPhoneNumberInput", "Phone number (optional)", 150);
        Field("SetupReferralInput", "Referral code (optional)", -20);
        page.Centred("ErrorText", 960, 120, up: -220).Say("", 36, Font.Bold, ProfileSetupPrototypeView.Error);
        Continue(page);

        // The inputs bear the same names as in OlderProfileForms, but sit directly under the page
        // with no group around them.
        void Field(string name, string hint, float up)
        {
            var field = page.Centred(name, 960, 130, up).Tint(Navy, 24, takesHits: true).Node;
            var area = field.Filled("TextArea", 36, 8, 36, 8).Clipped();
            field.Add<InputField>(input => (input.Viewport, input.Placeholder, input.Label) = (area.Box,
                area.Filled("Placeholder").Write(hint, 40, Font.Regular, Soft, TextAlign.Left),
                area.Filled("Text").Write("", 40, Font.Regular, Color.White, TextAlign.Left)));
        }
    }
}
