/*
 * Builds a country page and a language page, each in a plain and a labelled form chosen by one
 * flag. An entry, when run, puts the scene component on a new page, gives it its rows and sets the
 * scene names that chain the pages: country to language, then on to OlderLogins.Hookup. The plain
 * form returns early with a logo. The labelled form goes on to empty captions, a bridge component
 * and a relay that stands between the continue button and the scene.
 */
using static LudoMivel.Gallery.OlderStartWords;

namespace LudoMivel.Gallery;

/// <summary>The first country and language pages: plain, and "Labelled" by their bridges and relays.</summary>
public static class FirstOnboarding
{
    /// <summary>
    /// Countries, Languages and OlderLogins link to the plain pages through these constants. The
    /// labelled names are literals, repeated in Entries and in the method that links to them, so a
    /// rename must change both.
    /// </summary>
    public const string Country = "Legacy.Country.First", Language = "Legacy.Language.First";

    public static readonly SceneEntry[] Entries =
    [
        new(Country, _ => Countries(labelled: false)),
        new("Legacy.Country.Labelled", _ => Countries(labelled: true)),
        new(Language, _ => Languages(labelled: false)),
        new("Legacy.Language.Labelled", _ => Languages(labelled: true)),
    ];

    static void Countries(bool labelled)
    {
        var page = Page("FirstCountryCanvas");
        var scene = page.Add<CountrySceneUI>();
        // The flag carries over, so a labelled country page leads to the labelled language page
        // and a plain one to the plain.
        scene.nextSceneName = labelled ? "Legacy.Language.Labelled" : Language;
        Heading(page.Centred("TitleText", 960, 100, up: 720), "Choose your country", 68);
        // Rows 176 high and 200 apart leave gaps of 24.
        scene.countryItems =
        [
            CountryRow(page, 160, "Gambia", "gm", "GMD", "West Africa"),
            CountryRow(page, -40, "Nigeria", "ng", "NGN", "West Africa"),
            CountryRow(page, -240, "Others", "intl", "USD", "International"),
        ];
        scene.hintText = Line(page.Centred("HintText", 960, 50, up: -400), "", 32);
        var button = scene.confirmCountryBtn =
            Pill(page.Centred("ConfirmCountryBtn", 960, 130, up: -640), "Continue", true);
        if (!labelled)
        {
            page.Centred("Logo", 220, 220, up: 460).Show("Brand/globe");
            button.Clicked.AddInScene(scene, nameof(scene.OnContinueButton));
            return;
        }
        Captions(page, ("TopSub", 820, 1), ("SubtitleText", 610, 2), ("DetectLabel", 490, 1), ("DetectionBody", 380, 1),
            ("ListTitle", 290, 1), ("StatusText", -500, 1), ("FooterHint", -790, 2));
        Heading(page.Centred("DetectedCountryText", 960, 60, up: 435), "", 44).Color = Gold;
        page.Add<LudoWyvornCountrySceneAAABridge>();
        // Runs the same operation as the plain page, by way of the relay. The early return above
        // keeps the button from getting both handlers, which would run it twice for one click.
        Relay<LudoWyvornCountrySceneButtonRelay>(button, scene, nameof(scene.OnContinueButton));
    }

    static CountryItemUI CountryRow(Node page, float up, string name, string flag, string currency, string region)
    {
        // The gold box shows as a frame because the plate in it is inset by 4 on each side. The
        // row is that inner plate, 952 by 168, and offsets below count from it.
        var row = page.Centred(name + "_CountryCardBorder", 960, 176, up).Tint(LWColors.GoldLight, 28).Node
            .Filled(name + "Row", 4, 4, 4, 4).Tint(Plate, 25).Node;
        row.Tappable();
        row.Hung("CheckCircle", Anchor.Right, new(-40, 0), new(60)).Tint(LWColors.GoldPrimary, 30).Node
            .Centred("CheckImage", 24, 24).Tint(Color.White, 12);
        return row.Carrying<CountryItemAutoLink>().Add<CountryItemUI>(item =>
        {
            (item.countryName, item.currencyCode, item.regionText) = (name, currency, region);
            // Taking 4 off each side of 143 by 98 leaves a flag of 135 by 90, the size LanguageRow
            // gives its icon.
            item.flagImage = row.Placed("FlagBgBorder", 32, 35, 143, 98).Tint(LWColors.GoldLight, 8).Node
                .Filled("Flag", 4, 4, 4, 4).Show("LudoMivelCountryFlags/" + flag);
            item.countryNameText = Heading(row.Placed("CountryNameText", 210, 28, 600, 64), name, 48, TextAlign.Left);
            item.currencyRegionText = Line(row.Placed("CurrencyRegionText", 210, 94, 600, 46), "", 32, TextAlign.Left);
        });
    }

    static void Languages(bool labelled)
    {
        var page = Page("FirstLanguageCanvas");
        var scene = page.Add<LanguageSceneUI>();
        (scene.previousSceneName, scene.nextSceneName) =
            (labelled ? "Legacy.Country.Labelled" : Country, OlderLogins.Hookup);
        Heading(page.Centred("TitleText", 960, 100, up: 720), "Choose your language", 68);
        scene.languageItems = [LanguageRow(page, 130, "English", "gb"), LanguageRow(page, -70, "French", "fr")];
        // The two buttons fill the 960 column: this one spans -480 to -180 and the next -156 to
        // 480, with a gap of 24.
        scene.backButton = Pill(page.Hung("BackButton", Anchor.Middle, new(-330, -640), new(300, 130)), "Previous");
        var confirm = Pill(page.Hung("ConfirmLanguageBtn", Anchor.Middle, new(162, -640), new(636, 130)), "Continue",
            gold: true, "ConfirmText");
        if (!labelled)
        {
            page.Centred("Logo", 220, 220, up: 460).Show("Brand/globe");
            // Only the plain page hands the button to the scene; the labelled page wires it
            // through the relay instead.
            scene.confirmLanguageBtn = confirm;
            return;
        }
        Captions(page, ("StepText", 880, 1), ("TopSub", 820, 1), ("SubtitleText", 610, 2), ("CountryLabel", 490, 1),
            ("SuggestedLanguageText", 375, 1), ("ListTitle", 270, 1), ("SuggestedSubText", -220, 1),
            ("LanguageNoteText", -350, 3), ("StatusText", -500, 1), ("FooterHint", -790, 2));
        Heading(page.Centred("DetectedCountryText", 960, 60, up: 435), "", 44).Color = Gold;
        page.Add<LudoWyvornLanguageSceneAAABridge>();
        Relay<LudoWyvornLanguageSceneButtonRelay>(confirm, scene, nameof(scene.OnContinueButton));
    }

    static LanguageItemUI LanguageRow(Node page, float up, string name, string flag) =>
        page.Centred(name + "Row", 960, 176, up).Carrying<LanguageItemAutoLink>().Add<LanguageItemUI>(item =>
        {
            var row = item.Node;
            (item.languageName, item.rowBg, item.rowButton) = (name, row.Tint(Plate, 28), row.Tappable());
            item.iconImage = row.Placed("Icon", 36, 43, 135, 90).Show("LudoMivelCountryFlags/" + flag);
            item.languageNameText = Heading(row.Placed("Name", 210, 32, 600, 64), name, 48, TextAlign.Left);
            item.subLanguageNameText = Line(row.Placed("Short", 210, 98, 600, 46), "", 32, TextAlign.Left);
            item.checkIcon = row.Hung("Check", Anchor.Right, new(-40, 0), new(60)).Write("✓", 52, Font.Bold, Gold).Node;
        });

    /// <summary>
    /// Makes empty labels, 46 high for each line, so two lines get 92. No reference is kept, which
    /// leaves the node name as the handle for finding one later.
    /// </summary>
    static void Captions(Node page, params (string Name, float Up, int Lines)[] captions)
    {
        foreach (var (name, up, lines) in captions) Line(page.Centred(name, 960, 46 * lines, up), "", 32);
    }

    /// <summary>
    /// Puts the relay on the button's own node and tells it the target and the method by name. Pass
    /// the name with nameof, so that a rename of the method carries over. OlderProfileForms uses
    /// this too.
    /// </summary>
    internal static void Relay<T>(Button button, Component target, string operation)
        where T : OnboardingButtonRelay, new()
    {
        var relay = button.Node.Add<T>(relay => (relay.target, relay.methodName) = (target, operation));
        button.Clicked.AddInScene(relay, nameof(relay.Click));
    }
}
