/*
 * Walks a new player from the splash to home and kills the app along the way, to check that what
 * was confirmed survives and that no account or gift is made twice. Start opens the app anew and
 * demands that the splash leads to the named scene in time; ReachLogin begins with it, and
 * ReachHome goes on from wherever the player stands. The operator keeps its accounts through these
 * restarts, so its players and wallets can be compared with what the app kept. Faults are set on
 * app.Http before the step they should hit and lifted before the repeat.
 */
using LudoMivel.Operator;
using static LudoMivel.Game.Tests.AccountChooser;

namespace LudoMivel.Game.Tests.AppArea;

/// <summary>A new player's way from the splash on: the whole app against the real operator.</summary>
public sealed class NewcomerTests : IDisposable
{
    /// <summary>
    /// The longest a start may stay on the splash; a callback that is refused must not stretch it.
    /// </summary>
    const double SplashSeconds = 2;

    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("GM", "en"), InlineData("GM", "fr")]
    [InlineData("NG", "en"), InlineData("NG", "fr")]
    [InlineData("SN", "en"), InlineData("SN", "fr")]
    public void A_fresh_folder_reaches_home_and_a_restart_returns_there(string country, string language)
    {
        ReachLogin(country, language);
        Assert.Empty(French.Missing());
        Create("Awa");
        ReachHome();
        Assert.Equal((country, language), (app.Player.Country, app.Player.Language));

        Start(SceneNames.Home);
        Assert.Equal((country, language),
            (LudoMivelRealCountryPrefs.GetRealCountryCode(), LudoMivelOnboardingPrefs.GetLanguageCode()));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void Being_killed_on_each_of_the_three_pages_loses_nothing_that_was_confirmed()
    {
        Start(SceneNames.Country);
        // Tapping the card confirms nothing, so the next start shows no country chosen.
        Hand.Tap("NigeriaCard");
        Start(SceneNames.Country);
        Assert.True(Hand.Sees("No country selected"));
        Newcomer.ChooseCountry(app, "SN");
        Hand.Tap("FrenchCardBorder");

        // The language was tapped and not confirmed, so the road begins at the country page again,
        // yet in French and with Senegal still chosen.
        Start(SceneNames.Country);
        Assert.Empty(French.Missing("Mivel"));
        Assert.Equal("Continuer : Sénégal", Find.First<CountryPrototypeView>()!.dock.Caption.Shown);
        Hand.Tap("ContinueButton");
        Hand.WaitFor("Continuer en français");
        Hand.Tap("ContinueButton");
        app.WaitForScene(SceneNames.Login);

        Start(SceneNames.Login);
        Create("Awa");
        app.WaitForScene(SceneNames.ProfileSetup);
        Start(SceneNames.ProfileSetup);
        ReachHome();
        Assert.Equal(("SN", "fr", true), (app.Player.Country, app.Player.Language, app.Player.HasProfile));
    }

    /// <summary>
    /// NoConnection stops the save on its way out. LostReply and HalfReply spoil the answer, so the
    /// operator has the profile while the app still marks it as owed.
    /// </summary>
    [Theory]
    [InlineData("NoConnection", "Network error: no connection", false)]
    [InlineData("LostReply", "Network error: Request timeout", true)]
    [InlineData("HalfReply", "Invalid server response.", true)]
    public void A_save_that_fails_says_so_keeps_the_form_and_can_be_repeated(string fault, string said, bool arrived)
    {
        SaveProfile(Enum.Parse<HttpFault>(fault));
        Hand.WaitFor(said, 25);
        Assert.Empty(French.Missing());
        Assert.Equal((arrived, 1), (app.Player.HasProfile, App.Settings.GetInt("NEEDS_PROFILE_SETUP")));

        app.Http.Fault = HttpFault.None;
        // Continue is tapped on the form as it stands, so the name and the referral must come
        // through without being typed again.
        ReachHome();
        Assert.Equal("Awa J", app.Player.Name);
        Assert.NotEqual("", app.Get<Referrals>().AppliedBy(app.Player));
    }

    [Fact]
    public void A_save_whose_reply_was_lost_counts_after_a_restart()
    {
        SaveProfile(HttpFault.LostReply);
        Hand.Back();
        Hand.Wait(1);
        Assert.True(Hand.Sees("Saving…"));
        app.Http.Fault = HttpFault.None;
        // The operator has the profile although the app never got the reply, so the new start goes
        // straight home with the saved name.
        Start(SceneNames.Home);
        Assert.Equal("Awa J", LudoMivelSession.PlayerName);
    }

    [Fact]
    public void A_save_with_an_ended_session_leads_to_the_login_and_the_form_comes_again()
    {
        SaveProfile(HttpFault.Unauthorized);
        app.WaitForScene(SceneNames.Login);
        Assert.False(AuthService.HasStoredSession);
        Hand.WaitFor("Session expired. Please login again.");
        app.Http.Fault = HttpFault.None;
        Hand.Wait(1.1);
        Choose("Awa");
        // The refused save left no profile behind, so the form is due again after the new sign-in.
        app.WaitForScene(SceneNames.ProfileSetup);
    }

    [Fact]
    public void Being_killed_at_each_step_of_the_sign_in_makes_one_account_with_one_welcome()
    {
        ReachLogin();
        Start(SceneNames.Login);
        OpenChooser();
        Start(SceneNames.Login);

        // The account is made, and the app never hears of it.
        OpenChooser();
        app.Http.Fault = HttpFault.LostReply;
        Name("Awa");
        Hand.Wait(1);
        app.Http.Fault = HttpFault.None;
        Start(SceneNames.Login);

        // The session is stored, and not checked yet.
        app.Http.FaultOf = path => path.EndsWith("get_profile.php") ? HttpFault.Silence : HttpFault.None;
        Choose("Awa");
        Hand.WaitUntil(() => AuthService.HasStoredSession);
        app.Http.FaultOf = _ => HttpFault.None;
        // Start would demand one named scene; ReachHome accepts the profile form or home,
        // whichever the unchecked session leads to.
        app.Open();
        ReachHome();

        var player = Assert.Single(app.Get<Players>().All(), player => !player.IsHouse);
        Assert.Equal((1000, 500), (app.Get<Wallets>().Cash(player), app.Get<Wallets>().Coins(player)));
        Assert.Equal($"{player.Id}", DeviceBinding.UserId);
    }

    [Fact]
    public void Without_a_network_the_page_says_so_and_works_once_it_is_back()
    {
        // The fault is on from the first start, so the country and language pages have to work
        // without a network.
        app.Http.Fault = HttpFault.NoConnection;
        ReachLogin();
        Hand.Tap("GoogleLoginButton");
        Hand.WaitFor("No connection");
        app.Http.Fault = HttpFault.None;
        Hand.Tap("Retry");
        WaitForChooser();
        Name("Awa");
        ReachHome();
    }

    /// <summary>
    /// The open flow survives the restart for a while: a link that comes back after 5 minutes signs
    /// in, one after 31 comes too late.
    /// </summary>
    [Theory, InlineData(5, true), InlineData(31, false)]
    public void A_callback_that_starts_the_app_counts_while_its_sign_in_is_open(int minutes, bool counts)
    {
        ReachLogin();
        OpenChooser();
        var link = LinkOf("Awa", SignInFlow.Id);
        app.Skip(TimeSpan.FromMinutes(minutes));
        StartBy(link, counts ? SceneNames.Home : SceneNames.Login);
        Assert.Equal(counts, AuthService.IsLoggedIn);
    }

    [Fact]
    public void A_forged_or_repeated_callback_that_starts_the_app_changes_and_delays_nothing()
    {
        ReachLogin();
        StartBy(LinkOf("Mallory", ""), SceneNames.Login);
        Assert.False(AuthService.HasStoredSession);

        Create("Awa");
        Hand.WaitUntil(() => AuthService.HasStoredSession);
        var (own, token) = (App.Device.Links.Latest, AuthService.GetAuthToken());
        ReachHome();
        // The first link was used already; the second has the flow id but another account's token.
        // Both must leave the stored token as it was.
        foreach (var link in (string[])[own, LinkOf("Mallory", SignInFlow.Id)])
        {
            StartBy(link, SceneNames.Home);
            Assert.Equal(token, AuthService.GetAuthToken());
        }
    }

    /// <summary>
    /// One forgotten state makes the app ask start.php a second time by itself, and the player goes
    /// on. A second one is reported instead, so the count is 2 in both cases.
    /// </summary>
    [Theory, InlineData(1), InlineData(2)]
    public void A_sign_in_that_the_site_has_forgotten_is_begun_again_once(int times)
    {
        ReachLogin();
        OpenChooser();
        for (var i = 0; i < times; i++)
        {
            App.Device.Links.Follow($"ludomivel://auth?error=invalid_oauth_state&client_flow_id={SignInFlow.Id}");
            Hand.Wait(1);
        }
        Assert.Equal(2, app.Http.Sent.Count(sent => $"{sent}".Contains("start.php")));
        Assert.Equal(times == 2, SignInError.Last.IsPresent);
        if (times == 2) return;
        Name("Awa");
        ReachHome();
    }

    [Fact]
    public void A_wiped_but_linked_device_remembers_its_country_and_refuses_a_second_account()
    {
        ReachLogin("SN", "fr");
        Create("Awa");
        ReachHome();

        // The wipe clears the phone, not the operator's binding, which gives back country and
        // language and refuses Ba.
        app.Wipe();
        Start(SceneNames.Login);
        Assert.Equal(("SN", "fr"),
            (LudoMivelRealCountryPrefs.GetRealCountryCode(), LudoMivelOnboardingPrefs.GetLanguageCode()));
        Create("Ba");
        Hand.WaitFor("UseLinked");
        Assert.Empty(French.Missing());
        // The offer to use the linked account must still be there after a kill.
        Start(SceneNames.Login);
        Hand.Tap("UseLinked");
        WaitForChooser();
        Hand.Tap("Awa");
        ReachHome();
        Assert.Equal("Awa", app.Player.Name);
    }

    void ReachLogin(string country = "GM", string language = "en")
    {
        Start(SceneNames.Country);
        Newcomer.ChooseCountry(app, country);
        Newcomer.ChooseLanguage(app, language);
    }

    /// <summary>
    /// The fault is set last, so it hits the save and not the way to the form. It is still on when
    /// this returns, and the caller lifts it.
    /// </summary>
    void SaveProfile(HttpFault fault)
    {
        Newcomer.ReachProfileForm(app);
        Hand.Fill("SetupDisplayNameInput", "Awa J");
        Hand.Fill("SetupReferralInput", app.Get<Referrals>().CodeOf(app.Get<Players>().Named("Ba")));
        app.Http.Fault = fault;
        Hand.Tap("ContinueButton");
    }

    /// <summary>Where the profile form opens, the player keeps the name that it offers.</summary>
    void ReachHome()
    {
        Hand.WaitUntil(() => app.Scene is SceneNames.Home or SceneNames.ProfileSetup);
        if (app.Scene == SceneNames.ProfileSetup)
        {
            Hand.Wait(0.2);
            Assert.Empty(French.Missing());
            Hand.Tap("ContinueButton");
        }
        app.WaitForScene(SceneNames.Home);
        Hand.Wait(1);
        Assert.True(LudoMivelHomeSceneAuthGuard.MayEnterHome);
    }

    /// <summary>Kills the app if it runs. The splash must lead to this scene, in its usual time.</summary>
    void Start(string scene)
    {
        app.Open();
        Hand.WaitUntil(() => app.Scene != SceneNames.Splash, SplashSeconds, "leaving the splash");
        Assert.Equal(scene, app.Scene);
        // The second look catches a scene that was reached and then left at once.
        Hand.Wait(1.1);
        Assert.Equal(scene, app.Scene);
    }

    void StartBy(string link, string scene)
    {
        // The restart comes first, so that the link is waiting when the splash runs.
        app.Restart();
        App.Device.Links.Follow(link);
        Start(scene);
    }

    /// <summary>
    /// The caller gives the flow id, so a real token can go into a fitting or a forged link.
    /// </summary>
    string LinkOf(string name, string flow)
    {
        var (id, token) = app.Backend.SignIn(name);
        return $"ludomivel://auth?auth_token={token}&user_id={id}&country_code=GM&client_flow_id={flow}";
    }
}
