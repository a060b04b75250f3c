using LudoMivel.Game.Legacy;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AppArea;

/// <summary>The older country, language, login and profile pages against the real operator.</summary>
public sealed class OlderOnboardingTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Functional"), InlineData("FunctionalV2"), InlineData("SplashCanvas"), InlineData("Exact")]
    [InlineData("Runtime"), InlineData("Premium"), InlineData("PremiumV3")]
    public void Others_asks_for_the_country_even_after_a_home_market_was_picked(string page)
    {
        app.OpenGallery("Legacy.Country." + page);
        Hand.Wait(1.3);
        Hand.Tap("GambiaCard");
        Hand.Tap("OthersCard");
        Hand.Tap("ContinueButton");
        Hand.Wait(0.1);
        Hand.Tap("Albania");
        app.WaitForScene(SceneNames.Language);
        Assert.Equal(("INTL", "AL", "USD"), (LudoMivelOnboardingPrefs.GetCountryCode(),
            LudoMivelRealCountryPrefs.GetRealCountryCode(), App.Settings.GetText("PLAYER_CURRENCY")));
    }

    [Fact]
    public void A_pick_is_stored_at_once_and_found_again_and_a_keeper_puts_its_block_back()
    {
        app.OpenGallery("Legacy.Country.Functional");
        Hand.Tap("NigeriaCard");
        Assert.Equal(["Nigeria", "NG", "NGN", "ludomivel_nigeria"],
            ((string[])["PLAYER_COUNTRY", "COUNTRY_CODE", "PLAYER_CURRENCY", "PLAYER_BRAND_KEY"])
            .Select(key => App.Settings.GetText(key)));
        app.OpenGallery("Legacy.Country.Functional");
        Assert.Equal(1, Find.First<LudoMivelCountrySceneFunctionalController>()!.selectedIndex);
        var panel = Find.Any("CountryPanel")!.Box;
        panel.Position = default;
        Hand.Frame();
        Assert.Equal(new(0, 95), panel.Position);
    }

    [Theory]
    [InlineData(false, "Nigeria"), InlineData(true, "Gambia")]
    public void A_late_guess_counts_only_until_the_player_taps(bool taps, string selected)
    {
        ((RegionsStandIn)App.Device.Regions).Current = "NG";
        app.Http.Fault = HttpFault.LostReply;
        app.OpenGallery(FirstOnboarding.Country);
        if (taps) Hand.Tap("GambiaRow");
        app.Skip(TimeSpan.FromSeconds(9));
        Hand.Wait(0.1);
        Assert.Equal(selected, Find.First<CountrySceneUI>()!.SelectedItem!.countryName);
    }

    [Fact]
    public void The_bridges_follow_the_language_and_the_relays_lead_on()
    {
        app.Choose("SN");
        app.OpenGallery("Legacy.Language.Labelled");
        Assert.True(Hand.Sees("Suggested: French"));
        Hand.Tap("FrenchRow");
        Assert.True(Hand.Sees("Suggéré : Français") && Hand.Sees("Sénégal"));
        Hand.Back();
        Hand.WaitFor("PAYS PRIS EN CHARGE");
        Hand.Tap("GambiaRow");
        Hand.Tap("ConfirmCountryBtn");
        Hand.WaitFor("FrenchRow");
        Hand.Tap("ConfirmLanguageBtn");
        app.WaitForScene(OlderLogins.Hookup);
        Assert.Equal(2, App.Settings.GetInt(StartupRoute.ONBOARDING_FLOW_VERSION_KEY));
    }

    [Fact]
    public void The_login_greets_by_visit_helps_opens_its_links_and_leads_back()
    {
        app.Choose("GM");
        app.OpenGallery(OlderLogins.Hookup);
        Hand.Wait(0.6);
        Assert.True(Hand.Sees("Welcome to LudoMivel") && Hand.Sees("The Gambia"));
        app.OpenGallery(OlderLogins.Hookup);
        Hand.Wait(0.2);
        Assert.True(Hand.Sees("Welcome Back"));
        Hand.Tap("HelpButton");
        Assert.True(Hand.Sees("ToastText"));

        var line = Find.Any("TermsText")!.Get<Label>()!;
        Hand.TapAt(Enumerable.Range(-50, 100)
            .Select(x => line.Box.ToScreen(line.Box.Rect.Center + new Vector2(10 * x, 0)))
            .First(point => line.LinkAt(point) == "privacy"));
        Hand.Wait(0.5);
        Assert.Contains(app.Transport.Requests, request => request.Url.EndsWith("app-legal/?page=privacy"));
        PageView.Current!.Close();
        Hand.Wait(0.1);
        Hand.Back();
        app.WaitForScene(FirstOnboarding.Language);
    }

    [Theory]
    [InlineData("Bridge", "LoadingOverlay"), InlineData("Reference", "Connecting…")]
    public void The_plain_logins_show_the_wait_and_sign_in(string name, string waiting)
    {
        app.Choose("GM");
        app.OpenGallery("Legacy.Login." + name);
        Hand.Wait(1);
        Assert.False(Hand.Sees(waiting));
        AccountChooser.OpenChooser();
        Assert.True(Hand.Sees(waiting));
        AccountChooser.Name("Awa");
        app.WaitForScene(SceneNames.ProfileSetup);
    }

    [Theory]
    [InlineData("Form", "Enter LudoMivel"), InlineData("Polished", "Enter LudoMivel")]
    [InlineData("Professional", "ENTER LUDOMIVEL"), InlineData("Reference", "ENTER LUDOMIVEL")]
    [InlineData("Labelled", "FINISH SETUP")]
    public void The_form_saves_a_good_name_and_the_number_with_its_calling_code(string look, string caption)
    {
        OpenForm(look);
        Hand.Fill("SetupDisplayNameInput", "Awa_J");
        Assert.True(Hand.Sees("50%"));
        Hand.Fill("SetupDisplayNameInput", "Awa J");
        Find.Any("SetupPhoneNumberInput")!.Get<InputField>()!.Text = "+220 3001234";
        Hand.Frame();
        Assert.True(Hand.Sees("100%") && Hand.Sees("7/14"));
        Hand.Tap(caption);
        Hand.WaitUntil(() => App.Settings.GetInt("PROFILE_SETUP_COMPLETE") == 1 && app.Player.Name == "Awa J");
        Assert.Equal("+2203001234", app.Player.Phone);
    }

    [Fact]
    public void An_unknown_calling_code_is_typed_and_a_referral_is_applied_once()
    {
        app.SignIn("Amie", "SN");
        App.Settings.Delete(LudoMivelRealCountryPrefs.RealCountryCodeKey);
        app.OpenGallery("Legacy.ProfileSetup.Form");
        var form = Find.First<LudoMivelProfileSetupUiController>()!;
        Assert.True(form.RequiresEditableDial && !form.HasValidDialCode());
        Hand.Fill("SetupDialCode", "2345");
        Hand.Fill("SetupPhoneNumberInput", "801-234");
        Assert.Equal("+234801234", form.GetPhoneForSubmit());
        Hand.Fill("SetupReferralInput", "ab-12c");
        Hand.Tap("Apply");
        Assert.Equal(("AB12C", true), (form.referralInput!.Text, Hand.Sees("Applied")));
        Hand.Fill("SetupReferralInput", "AB12CD");
        Assert.False(form.referralApplyButton!.Interactable);
    }

    [Fact]
    public void A_photo_stands_until_a_chip_is_chosen_and_the_form_stays_above_the_keyboard()
    {
        OpenForm("Reference");
        var (view, path) = (Find.First<ProfileReferenceView>()!, Path.Combine(TestFolder.Create(), "me.png"));
        File.WriteAllBytes(path, Texture.Paint(40, 40, (_, _) => Color.White).ToPng());
        ((PhotoPickerStandIn)App.Device.Photos).Next = new(path);
        Hand.Tap("SetupHeroChangePhoto");
        Hand.WaitUntil(() => !view.defaultAvatar!.Enabled);
        Assert.NotEmpty(view.controller!.PendingAvatarBytes!);
        Hand.Tap("SetupAvatarChip_Crown");
        Assert.False(view.controller.HasCustomAvatarPhoto);
        Directory.Delete(Path.GetDirectoryName(path)!, recursive: true);

        App.Screen.KeyboardHeight = 0.4f * App.Screen.Height;
        Hand.Frame();
        view.controller.referralInput!.Select();
        Hand.Frame();
        Assert.Equal(0.4f, view.safeArea!.AnchorMin.Y, 3);
        Assert.True(view.formScroll!.Viewport!.Holds(view.controller.referralInput.Box.ScreenPosition));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_web_form_leads_home_only_when_the_backend_confirms(bool byLink)
    {
        app.Choose();
        app.Open(SceneNames.Login);
        Hand.Wait(1.1);
        AccountChooser.Create("Awa");
        app.WaitForScene(SceneNames.ProfileSetup);
        Assert.Null(Find.First<LudoMivelWebProfileSetupGate>());

        app.OpenGallery("Legacy.ProfileSetup.Web");
        Hand.WaitFor("display_name");
        Hand.Wait(0.3);
        Hand.Fill("phone_number", "12");
        Hand.Tap("Save profile");
        Hand.WaitFor("Enter a valid phone number. Start with + and your country code.");
        if (byLink)
        {
            Hand.Fill("phone_number", "+2203001234");
            Hand.Tap("Save profile");
            Hand.WaitFor("Have fun!");
            Hand.Tap("Back to LudoMivel");
        }
        else
        {
            PageView.Current!.Close();
            Hand.WaitFor("Your profile is not complete yet. Please finish Profile Setup.");
            Assert.Equal(1, App.Settings.GetInt("NEEDS_PROFILE_SETUP"));
            app.Get<Database>().Run($"UPDATE player SET has_profile=1");
            PageView.OpenEmpty();
            Hand.Wait(0.1);
            PageView.Current!.Close();
        }
        app.WaitForScene(SceneNames.Home);
        Assert.Equal(0, App.Settings.GetInt("NEEDS_PROFILE_SETUP"));
    }

    [Theory]
    [InlineData(" HTTPS://profile.ludomivel.example/session.php?token=1", true)]
    [InlineData("http://profile.ludomivel.example/session.php", false)]
    [InlineData("https://pay.ludomivel.example/session.php", false)]
    [InlineData("https://profile.ludomivel.example/session.php/extra", false)]
    public void Only_the_profile_sites_own_page_is_opened(string url, bool allowed) =>
        Assert.Equal(allowed, LudoMivelWebProfileSetupGate.IsAllowedProfileUrl(url));

    [Theory]
    [InlineData("""{"success":false,"message":" Try later. "}""", "Try later.")]
    [InlineData("""{"success":true,"url":"https://elsewhere.example/session.php"}""",
        "Profile Setup link was not valid. Please try again.")]
    public void A_failed_hand_off_is_said_and_the_form_behind_it_saves(string reply, string message)
    {
        app.SignIn("Amie");
        app.Get<Database>().Run($"UPDATE player SET has_profile=0");
        app.Http.Answers["profile/create-web-handoff.php"] = (200, reply);
        app.OpenGallery("Legacy.ProfileSetup.Web");
        Hand.WaitFor(message);
        Assert.Null(PageView.Current);
        Hand.Fill("SetupDisplayNameInput", "Amie C");
        Hand.Tap("Enter LudoMivel");
        app.WaitForScene(SceneNames.Home);
    }

    [Theory]
    [InlineData("Plain", "ContinueButton"), InlineData("Form", "ProfileSetupCtaHost")]
    public void Signed_out_the_form_can_be_looked_at_and_saving_leads_to_the_login(string look, string button)
    {
        app.OpenGallery("Legacy.ProfileSetup." + look);
        Hand.Wait(0.5);
        Hand.Fill("SetupDisplayNameInput", "Amie C");
        Hand.Tap(button);
        app.WaitForScene(SceneNames.Login);
    }

    [Theory]
    [InlineData("", "Method missing for Relay"), InlineData("Fly", "Method not found: CountrySceneUI.Fly")]
    public void A_relay_says_what_it_cannot_call(string operation, string warning)
    {
        app.OpenGallery(FirstOnboarding.Country);
        new Node("Relay").Add<LudoWyvornLanguageSceneButtonRelay>(relay =>
            (relay.target, relay.methodName) = (Find.First<CountrySceneUI>(), operation)).Click();
        Assert.Contains(app.Log.Lines, line => line.Text == "[LanguageSceneRelay] " + warning);
    }

    [Fact]
    public void The_country_relay_hands_a_confirmation_to_the_live_controller()
    {
        app.OpenGallery("Legacy.Country.Cards");
        Hand.Tap("NG_CountryCard");
        new Node("Relay").Add<LudoWyvornCountrySceneButtonRelay>(relay => relay.methodName = "ConfirmCountry").Click();
        app.WaitForScene(SceneNames.Language);
    }

    void OpenForm(string look)
    {
        app.SignIn("Amie");
        app.OpenGallery("Legacy.ProfileSetup." + look);
    }
}
