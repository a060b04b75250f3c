/*
 * Tests the onboarding pages for country, language and profile, with the guess by IP address and
 * the branding that go with them. A test stores a choice or signs a player in, opens a page, works
 * it through Hand and checks what is shown, stored or opened next. The older pages come from
 * OnboardingGallery and are opened through OpenOlder, which registers them first. Each case has a
 * WholeApp of its own, so stored choices do not pass from one to another.
 */
using LudoMivel.Game.Legacy;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class CountryPageTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_sheet_finds_a_country_by_either_name_and_the_third_row_keeps_it()
    {
        // Set before the page opens, so that both names can be searched: "allem" finds DE by its
        // French name and " GERMAN" by its English one, whatever the case or outer spaces. "de",
        // "UK" and "usa" show that codes and short names work too.
        LudoMivelOnboardingPrefs.SetLanguage("fr");
        app.Open(SceneNames.Country);
        var view = Find.First<CountryPrototypeView>()!;
        Hand.Tap("OtherCard");
        Assert.All(view.rows, row => Assert.True(
            LudoMivelFrenchText.Knows(row.Country) && CountryFlags.Of(row.Code) is not null, row.Country));
        foreach (var (query, code) in ((string, string)[])
            [("allem", "DE"), (" GERMAN", "DE"), ("de", "DE"), ("UK", "GB"), ("usa", "US")])
        {
            Hand.Fill("SearchCountry", query);
            // Asks that the wanted row be among the visible ones, as a short query such as "de"
            // may leave others.
            Assert.Contains(view.rows, row => row.Code == code && row.Node.Active);
        }
        Hand.Fill("SearchCountry", "égypte");
        Hand.Tap("Country_EG");
        Hand.Tap("GambiaCard");
        // Choosing Gambia turns off the radio of the other card but leaves Egypt as its title, so
        // the earlier choice stays at hand.
        Assert.Equal(("GM", "Egypt", false), (view.SelectedCode, view.other.Title.Text, view.other.Radio.Selected));

        // The first Back closes the list and the second leaves the page for the splash.
        Hand.Tap("OtherCard");
        Hand.Back();
        Assert.False(view.picker.IsOpen);
        Hand.Back();
        app.WaitForScene(SceneNames.Splash);
    }

    [Fact]
    public void The_page_of_cards_opens_its_list_at_the_stored_country_and_stores_another()
    {
        app.Choose("KE");
        OpenOlder("Legacy.Country.Cards");
        Hand.WaitFor("Kenya selected");
        Hand.Tap("OTHERS_CountryCard");
        Hand.Wait(0.1);
        var list = Find.First<LudoMivelRealCountryPicker>()!.Node;
        // The row's centre must lie within 1 of the viewport's zero height, which shows that the
        // list opened already scrolled to Kenya.
        Assert.Equal(0, list.FindBelow("Country_KE")!.Box.BoundsIn(list.FindBelow("Viewport")!.Box).Center.Y, 1f);
        Hand.Fill("SearchCountry", " GH");
        Hand.Tap("Country_GH");
        Hand.WaitFor("Ghana · International");
        Hand.Tap("ContinueButton");
        app.WaitForScene(SceneNames.Language);
        // The real country is stored as GH, and the wallet's currency becomes USD.
        Assert.Equal(("GH", "USD"),
            (LudoMivelRealCountryPrefs.GetRealCountryCode(), App.Settings.GetText("WALLET_CURRENCY")));
    }

    [Fact]
    public void A_home_market_under_Others_is_refused_and_Back_quits()
    {
        app.Choose("GM");
        // Makes the stored values disagree: Gambia is the country chosen, yet the market is INTL.
        // The page must refuse to go on, because Gambia has a main card of its own.
        foreach (var key in (string[])["SELECTED_COUNTRY_CODE", "COUNTRY_CODE"]) App.Settings.SetText(key, "INTL");
        OpenOlder("Legacy.Country.Cards");
        Hand.Tap("ContinueButton");
        Hand.WaitFor("Choose Gambia or Nigeria from the main country cards.");
        Hand.Back();
        Assert.True(App.Frame.WantsToQuit);
    }

    [Fact]
    public void Cards_are_matched_by_their_names_and_closed_markets_are_hidden()
    {
        string[] names = ["Ghana", "Mystery", "nigeria_row", "GambiaCard"];
        var cards = names.Select(name => new Node(name).Add<LudoMivelCountryCard>()).ToList();
        // The name need only contain the country, so "nigeria_row" gives NG. "Mystery" matches
        // none and takes the INTL place. Ghana is recognised as GH, but its card is switched off.
        Assert.Equal([("GM", true), ("NG", true), ("INTL", true), ("GH", false)],
            CountryOption.Link([], cards).Select(option => (option.CountryCode, option.Card!.Node.Active)));
    }

    [Fact]
    public void A_card_and_the_button_follow_the_pointer_and_come_back_to_rest()
    {
        app.Choose("NG");
        OpenOlder("Legacy.Country.Breathing");
        var (card, button) =
            (Find.Active("GM_CountryCard")!.Get<LudoMivelCountryCard>()!, Find.Active("ContinueButton")!);
        var (effect, rest) = (button.Get<LudoMivelOnboardingInteractiveFx>()!, button.Box.Position);
        // The event argument is null, so these handlers must not read it.
        card.OnPointerEnter(default!);
        effect.OnPointerEnter(default!);
        Hand.Wait(0.3);
        Assert.Equal((1.03f, card.hoverBorder), (card.Box.Scale.X, card.selectionOutline!.Color));
        // The button is also lifted by about 5.5 from the rest position read before the pointer
        // came.
        Assert.Equal(5.538f, button.Box.Position.Y - rest.Y, 0.01f);

        // The two come to rest by different causes: the pointer leaves the card, while the button
        // is made not interactable with the pointer still on it.
        card.OnPointerLeave(default!);
        button.Get<Button>()!.Interactable = false;
        Hand.Wait(0.3);
        Assert.Equal((1, 1), (card.Box.Scale.X, button.Box.Scale.X));
        Assert.Equal(rest.Y, button.Box.Position.Y, 0.01f);
    }

    [Theory, InlineData("EnglishCardBorder", "Choose language"), InlineData("FrenchCardBorder", "Rewritten")]
    public void The_plain_language_page_puts_its_texts_back_unless_French_is_chosen(string card, string heading)
    {
        OpenOlder("Legacy.Language.Reference");
        Hand.WaitFor("English · English");
        Hand.Wait(0.3);
        var label = Find.Active("Heading")!.Get<Label>()!;
        // Marks the label so that a rewrite shows. Choosing English puts "Choose language" back,
        // while choosing French leaves the mark in place.
        label.Text = "Rewritten";
        Hand.Tap(card);
        Assert.Equal(heading, label.Text);
    }

    [Fact]
    public void A_form_that_is_found_by_its_names_saves_too()
    {
        app.SignIn("Amie");
        OpenOlder("Legacy.ProfileSetup.Plain");
        // Both fields start out wrong, which shows the order of the checks: the phone is refused
        // first, and the name's rule appears once the phone passes. Six digits after the plus fail
        // and seven pass; 21 letters fail and 20 pass.
        Hand.Fill("SetupDisplayNameInput", new string('a', 21));
        Hand.Fill("SetupPhoneNumberInput", "+220123");
        Hand.Tap("Complete your profile");
        Hand.WaitFor("Enter a valid phone number.");
        Hand.Fill("SetupPhoneNumberInput", "+2201234");
        Hand.Tap("Complete your profile");
        Hand.WaitFor(DisplayName.Rule);
        Hand.Fill("SetupDisplayNameInput", new string('a', 20));
        Hand.Tap("Complete your profile");
        app.WaitForScene(SceneNames.Home);
        Assert.Equal((20, "+2201234"), (app.Player.Name.Length, app.Player.Phone));
    }

    /// <summary>
    /// "gm" is accepted in small letters. FR and an empty answer both lead to the second callback,
    /// which notes "none". The list must hold one entry, so one callback runs, and once.
    /// </summary>
    [Theory, InlineData("gm", "Gambia"), InlineData("FR", "none"), InlineData("", "none")]
    public void The_country_is_guessed_without_a_word_about_the_player(string code, string guess)
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Country);
        app.Get<Geolocation>().Country = code;
        var heard = new List<string>();
        Find.First<CountryPrototypeView>()!.Run(CountryAutoDetector.DetectByIp(heard.Add, () => heard.Add("none")));
        Hand.Wait(0.2);
        Assert.Equal([guess], heard);
        // The player is signed in on purpose: the request could then carry something about them,
        // and empty headers show that it does not.
        Assert.Empty(app.Transport.Requests.Last(request => request.Url.EndsWith("/json/")).Headers);
    }

    /// <summary>
    /// " ng" is cleaned to NG, which is stored as a market. KE gets the name LudoMivel Kenya but is
    /// stored as INTL. US has no name of its own and takes the common one, as does an empty code,
    /// which alone has no credit line.
    /// </summary>
    [Theory]
    [InlineData(" ng", "NG", "LudoMivel Nigeria", true), InlineData("KE", "INTL", "LudoMivel Kenya", true)]
    [InlineData("US", "INTL", "LudoWyvorn", true), InlineData("", "INTL", "LudoWyvorn", false)]
    public void An_edition_is_announced_once_and_never_stored_as_a_market(
        string code, string market, string name, bool credited)
    {
        CountryBrandingManager.EnsureExists();
        var (branding, changes) = (CountryBrandingManager.Instance!, 0);
        CountryBrandingManager.OnBrandingChanged += _ => changes++;
        branding.SetBrandingFromCountryCode(code);
        // The same code again must not raise the event, so changes stays at 1.
        branding.SetBrandingFromCountryCode(code);
        Assert.Equal((1, market, name, credited),
            (changes, App.Settings.GetText("SELECTED_COUNTRY_CODE"), branding.DisplayName, branding.PoweredBy != ""));
    }

    void OpenOlder(string scene)
    {
        // Comes before app.Open, which looks the scene up by its name.
        App.Scenes.Register(OnboardingGallery.Entries);
        app.Open(scene);
    }
}
