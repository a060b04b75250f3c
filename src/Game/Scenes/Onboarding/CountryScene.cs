using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>Where a new player says where they play from.</summary>
public static class CountryScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Country, _ => Build());

    static void Build()
    {
        var root = OnboardingWords.OnboardingCanvas("LudoMivelCountrySceneCanvas").Filled("CountryView");
        var view = root.Add<CountryPrototypeView>();
        var controller = view.controller = root.Add<LudoMivelCountrySceneController>();
        var page = root.Framed();
        view.pageGroup = page.Add<FadeGroup>();
        page.Heading("Choose your country", "Select where you will play", view.Back);
        page.Body(679).With(body =>
        {
            body.Hero("YOUR PLAY REGION", "Where are you\nplaying from?",
                "Choose your country to see the right currency and available game experience.",
                "Select country", "Choose one");
            view.gambia = body.Placed("GambiaCard", 20, 245, 390, 82)
                .Choice("The Gambia", "GMD · Dalasi", () => controller.SelectRealCountry("GM"));
            view.nigeria = body.Placed("NigeriaCard", 20, 339, 390, 82)
                .Choice("Nigeria", "NGN · Naira", () => controller.SelectRealCountry("NG"));
            view.other = body.Placed("OtherCard", 20, 433, 390, 82)
                .Choice("Other countries", "Browse the country list · USD", view.OpenPicker);
            Flag(view.gambia, "gm");
            Flag(view.nigeria, "ng");
            view.otherFlag = Flag(view.other, "intl");
            body.Placed("DetailText", 22, 528, 386, 42).Line(
                "Not in The Gambia or Nigeria? Tap <b>Other countries</b> and search for your country.",
                13, Font.Regular, Muted).Markup = true;
            view.selectionValue = body.Placed("Selection", 20, 585, 390, 69).Summary("SELECTED COUNTRY");
        });
        view.dock = page.Dock("Country and currency are confirmed before you continue.", controller.Continue);
        view.overlay = root.Filled("CountryPicker").With(overlay => Picker(overlay, view)).Hidden();
    }

    static Picture Flag(LudoMivelCountryCard card, string code) =>
        card.Node.Placed("Flag", 20, 23, 54, 36).Show("LudoMivelCountryFlags/" + code);

    static void Picker(Node overlay, CountryPrototypeView view)
    {
        var dim = overlay.Filled("Dim").Tint(Color.Hex("#020916").WithAlpha(0.75f)).Node.Tappable();
        dim.ShowsState = false;
        dim.Clicked.Add(view.ClosePicker);
        var sheet = overlay.Framed().Between("Sheet", 0, 0, 1, 0.86f);
        sheet.Plate(24, "#1C354D", "#59748E").TakesHits = true;
        sheet.Placed("SheetTitle", 22, 24, 320, 40).Line("Other countries", 22, Font.Bold, Color.White);
        var close = sheet.Placed("CloseButton", 366, 22, 44, 44).Plate(13).Node;
        close.Filled("Cross", 11, 11, 11, 11).LoginSign(LoginIcon.Kind.Close, Gold);
        close.Tappable().Clicked.Add(view.ClosePicker);

        view.search = sheet.Placed("SearchCountry", 20, 86, 390, 52).Entry("Search by country name or code...");
        view.search.Changed.Add(view.Filter);

        var scroll = sheet.Filled("PickerScroll", 20, 12, 20, 155);
        var list = scroll.Scrolling();
        view.pickerScroll = scroll.Get<ScrollView>()!;
        foreach (var (code, name) in LudoMivelRealCountryPrefs.BuildOtherCountries())
        {
            var row = list.Item("Country_" + code).High(60);
            row.Tappable().Clicked.Add(() => view.ChooseOther(code));
            row.Placed("Flag", 9, 16.5f, 32, 27).Show("LudoMivelCountryFlags/intl").Sprite =
                CountryPrototypeView.Flag(code);
            row.Placed("Name", 54, 9, 297, 24).Line(name, 16, Font.SemiBold, Color.White);
            row.Placed("Detail", 54, 34, 297, 17).Line(CountryPrototypeView.OtherDetail, 12, Font.Regular, Muted);
            view.rows.Add(new(code, name, row, row.Placed("Check", 355, 17, 26, 26).Check()));
        }
        view.empty = sheet.Placed("Empty", 35, 195, 360, 60)
            .Say("No country matches your search.", 15, Font.Regular, Muted).Node;
    }
}
