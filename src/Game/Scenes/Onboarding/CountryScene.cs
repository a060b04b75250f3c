using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>Where a new player says where they play from.</summary>
public static class CountryScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Country, _ => Build());

    static void Build()
    {
        var view = OnboardingWords.View<CountryPrototypeView>("LudoMivelCountrySceneCanvas", "CountryView");
        view.controller = view.Node.Add<LudoMivelCountrySceneController>();
        view.page.Node.Heading("Choose your country", "Select where you will play").Clicked.Add(() => view.Back());
        view.Body(86, 115).With(body =>
        {
            body.Placed("Hero", 20, 17, 390, 172).HeroCard().With(Hero);
            body.Placed("Section", 22, 213, 386, 20).Section("Select country", "Choose one");
            view.gambia = Market(body.Placed("GambiaCard", 20, 245, 390, 82), "GM", "The Gambia", "GMD · Dalasi");
            view.nigeria = Market(body.Placed("NigeriaCard", 20, 339, 390, 82), "NG", "Nigeria", "NGN · Naira");
            view.other = Market(body.Placed("OtherCard", 20, 433, 390, 82), "INTL", "Other countries",
                "Browse the country list · USD");
            view.other.Flag.Node.Parent!.Hidden();
            view.otherGlobe = view.other.Button.Node.Placed("OtherGlobe", 26, 20, 42, 42).Show("Brand/globe").Node;
            body.Placed("DetailText", 22, 530, 386, 36).Readable(
                "Not in The Gambia or Nigeria? Tap <b>Other countries</b> and search for your country.",
                13, Font.Regular, Muted).Markup = true;
            view.selectionValue = body.Placed("Selection", 20, 585, 390, 69).Summary("SELECTED COUNTRY");
        });
        view.Dock(84, "Country and currency are confirmed before you continue.", "#15202C", "#E7E5DD");
        Picker(view);
    }

    static void Hero(Node hero)
    {
        hero.Placed("Glow", 232, -6, 180, 180).Show("LudoMivel/AAAHomeUI/aaa_radial_128").Color = Gold.WithAlpha(0.22f);
        hero.Placed("Mivel", 270, 20, 110, 136).Show("Brand/mivelWelcome");
        hero.HeroWords("YOUR PLAY REGION", "Where are you\nplaying from?",
            "Choose your country to see the right currency and available game experience.");
    }

    static CountryPrototypeView.Market Market(Node row, string code, string name, string detail) => new(
        Face: row.Sounding(UISoundType.CountrySelect).Choice(),
        Button: row.Get<Button>()!,
        Flag: row.Placed("Flag", 20, 23, 54, 36).Flag(CountryFlags.Of(code), 6),
        Title: row.Placed("Name", 90, 17, 244, 26).Readable(name, 18, Font.Bold, Color.White),
        Detail: row.Placed("Detail", 90, 44, 256, 20).Readable(detail, 13, Font.Regular, Muted),
        Radio: row.Placed("Radio", 346, 29, 24, 24).Add<CountryPrototypeRadio>(radio => radio.TakesHits = false));

    static void Picker(CountryPrototypeView view)
    {
        view.picker = view.Sheet("CountryPicker", "Other countries", 710, 155, view.ClosePicker);
        var sheet = view.picker.sheet.Node;
        sheet.Placed("SheetNote", 22, 58, 340, 22)
            .Readable("Your wallet will be in US dollars.", 13, Font.Regular, Muted);
        view.search = sheet.Placed("SearchCountry", 20, 93, 390, 50).Entry("Search by country name or code...");
        view.search.Changed.Add(view.Filter);

        var list = view.picker.scroll.Content!.Node;
        foreach (var (code, name) in LudoMivelRealCountryPrefs.BuildOtherCountries())
        {
            var row = list.Placed("Country_" + code, 20, 0, 390, 60).Sounding(UISoundType.CountrySelect)
                .ListRow(() => view.ChooseOther(code, name));
            row.Placed("Name", 54, 9, 297, 22).Readable(name, 16, Font.SemiBold, Color.White);
            row.Placed("Detail", 54, 34, 297, 17).Readable(CountryPrototypeView.OtherDetail, 12, Font.Regular, Muted);
            view.rows.Add(new(code, name, row, row.Placed("Flag", 9, 16.5f, 32, 27).Cloth(),
                row.Placed("Check", 359, 20, 18, 18).Check()));
        }
        view.empty = list.Placed("Empty", 35, 40, 360, 60)
            .Say("No country matches your search.", 15, Font.Regular, Muted).Node;
    }
}
