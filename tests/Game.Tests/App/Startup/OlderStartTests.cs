/*
 * Drives the older splash screens, opened by name from the gallery, and the onboarding that
 * follows the animated one. Start restarts the app into the animated splash and waits for the
 * scene it picks, which depends on the session, the settings and the device's binding. The other
 * splashes are watched for what they show, sound and lead to, with waits that count from the
 * opening. The last test checks that the live scenes hold no component from the Legacy namespace.
 */
using LudoMivel.Game.Legacy;
using Verdict = LudoMivel.Game.SplashManager.SavedSessionValidationResult;

namespace LudoMivel.Game.Tests.AppArea;

/// <summary>The older splashes, and the older road from a fresh folder to home.</summary>
public sealed class OlderStartTests : IDisposable
{
    const string Animated = "Legacy.Splash.Animated";

    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_older_road_leads_a_fresh_player_home_and_a_restart_returns_there()
    {
        Start(FirstOnboarding.Country);
        Assert.Equal(["Initializing sign-in services", "Restoring secure session", "Restoring player profile"],
            LudoMivelAnimatedSplashController.StartupTasks.Select(task => task.Label));
        Hand.Tap("NigeriaRow");
        Hand.Tap("ConfirmCountryBtn");
        Hand.WaitFor("FrenchRow");
        Hand.Tap("FrenchRow");
        Hand.Tap("ConfirmLanguageBtn");
        app.WaitForScene(OlderLogins.Hookup);
        Hand.Wait(1);
        AccountChooser.Create("Awa");
        app.WaitForScene(SceneNames.ProfileSetup);

        // Killed before the profile is saved, the app returns to the form and not to home.
        Start(SceneNames.ProfileSetup);
        Hand.Fill("SetupDisplayNameInput", "Awa J");
        Hand.Tap("ContinueButton");
        app.WaitForScene(SceneNames.Home);
        Assert.Equal(("NG", "fr"), (app.Player.Country, app.Player.Language));
        Start(SceneNames.Home);

        // A new install hears country and language from the device's binding.
        app.Wipe();
        // The wipe took the flow version as well; 2 is written back, and this start ends at the
        // login, not at the first onboarding.
        App.Settings.SetInt(StartupRoute.ONBOARDING_FLOW_VERSION_KEY, 2);
        App.Settings.Save();
        Start(OlderLogins.Hookup);
        Assert.Equal(("NG", "fr"),
            (LudoMivelOnboardingPrefs.GetCountryCode(), LudoMivelOnboardingPrefs.GetLanguageCode()));
        Assert.Empty(app.Errors);
    }

    [Theory]
    [InlineData(false, SceneNames.Home), InlineData(true, FirstOnboarding.Country)]
    public void A_session_is_trusted_offline_and_dropped_when_it_is_refused(bool refused, string scene)
    {
        app.SignIn("Amie");
        // The player id stays while the token is one the operator does not know, so the session is
        // refused and not merely out of reach.
        if (refused) SignedIn.As(app.Player.Id, "a-token-of-nobody");
        else app.Http.Fault = HttpFault.NoConnection;
        Start(scene);
        Assert.Equal(!refused, AuthService.HasStoredSession);
    }

    /// <summary>
    /// With its scene missing, a rule gives way to the next: Unavailable falls from the profile
    /// form to home, Invalid from country to login, NotChecked from home to login.
    /// </summary>
    [Theory]
    [InlineData(Verdict.Valid, 0, "", SceneNames.ProfileSetup)]
    [InlineData(Verdict.Unavailable, 2, SceneNames.ProfileSetup, SceneNames.Home)]
    [InlineData(Verdict.Invalid, 1, "", SceneNames.Country)]
    [InlineData(Verdict.Invalid, 1, SceneNames.Country, SceneNames.Login)]
    [InlineData(Verdict.NotChecked, 2, "", SceneNames.Home)]
    [InlineData(Verdict.NotChecked, 2, SceneNames.Home, SceneNames.Login)]
    public void The_route_takes_the_first_rule_whose_scene_exists(
        Verdict session, int version, string lacks, string scene)
    {
        app.SignIn("Amie");
        App.Settings.SetInt(StartupRoute.ONBOARDING_FLOW_VERSION_KEY, version);
        App.Scenes.Register([.. SceneList.All.Where(entry => entry.Name != lacks)]);
        // needsProfile is true in each case, yet an unchecked session is not sent to the profile
        // form.
        Assert.Equal(scene, new AnimatedSplashRoute(new(), _ => { }).ResolveTargetScene(session, needsProfile: true));
    }

    [Fact]
    public void A_service_that_never_gets_ready_holds_the_splash_until_its_time_is_up()
    {
        // The first callback throws when it is called, and the 45 is read as a percentage, hence
        // the 0.45 below.
        NamedService.All.Value.Add(new("launchconfigservice", () => throw new(), () => 45, Error: () => "down"));
        app.OpenGallery(Animated);
        Hand.Wait(3);
        // The bar stops at 99% while the service is missing. Within the next 25 seconds the splash
        // gives up, goes on and logs the service's own error.
        Assert.True(Hand.Sees("Loading launch configuration") && Hand.Sees("99%"));
        Assert.Equal(0.45f, LudoMivelAnimatedSplashController.StartupTasks[2].Progress, 3);
        app.Skip(TimeSpan.FromSeconds(25));
        app.WaitForScene(FirstOnboarding.Country);
        Assert.Single(app.Log.Lines, line => line.Text.EndsWith("timed out: Loading launch configuration — down"));
    }

    /// <summary>
    /// Both times count from the opening: Strict is looked at after 2.2 seconds and, 1.9 later, at
    /// 4.1.
    /// </summary>
    [Theory]
    [InlineData("Timetable", 1, 2.2), InlineData("Strict", 2.2, 4.1), InlineData("SequenceBar", 1.5, 4)]
    public void A_reveal_shows_the_brand_before_the_version_and_at_last_everything(
        string name, double early, double end)
    {
        app.OpenGallery("Legacy.Splash." + name);
        Hand.Wait(early);
        // SequenceBar is judged by its logo, the other two by their brand text.
        Assert.True(Alpha(name == "SequenceBar" ? "SplashLogoHero" : "BrandText") > 0.5f);
        Assert.Equal(0, Alpha("VersionText"));
        Hand.Wait(end - early);
        Assert.Equal((1, 1), (Alpha("VersionText"), Alpha("LoadingBarFill")));
    }

    [Fact]
    public void A_tap_ends_the_sequence_with_a_full_bar()
    {
        app.OpenGallery("Legacy.Splash.SequenceBar");
        Hand.TapAt(App.Screen.Size / 2);
        Hand.Wait(0.1);
        Assert.True(Find.First<LudoMivelSplashAAASequence>()!.TransitionStarted && Hand.Sees("100%"));
    }

    [Theory]
    [InlineData("Sequence", SceneNames.Country), InlineData("Cinematic", SceneNames.Splash)]
    public void A_splash_that_leads_on_does_so(string name, string next)
    {
        app.OpenGallery("Legacy.Splash." + name);
        app.WaitForScene(next);
    }

    /// <summary>
    /// Spark_0 starts hidden and appears; the crest starts visible and goes.
    /// </summary>
    [Theory]
    [InlineData("Effects", "Spark_0", false), InlineData("Overlay", "WyvornCrest", true)]
    public void A_timeline_switches_its_pieces(string name, string piece, bool shownAtFirst)
    {
        app.OpenGallery("Legacy.Splash." + name);
        Assert.Equal(shownAtFirst, Find.Any(piece)!.IsActive);
        Hand.Wait(5);
        Assert.Equal(!shownAtFirst, Find.Any(piece)!.IsActive);
    }

    /// <summary>
    /// The first three replies say in different words and places that the device is known. The
    /// others fail for a false has_binding beside a true bound, a false success, INTL in place of a
    /// country, and two country fields that disagree.
    /// </summary>
    [Theory]
    [InlineData("""{"success":true,"data":{"status":" Linked ","countryCode":"NG","lang":"fr"}}""", true)]
    [InlineData("""{"success":true,"data":{"is_registered":true,"iso":"NG","language":"fr"}}""", true)]
    [InlineData("""{"deviceExists":"1","country":"NG","lang":"fr"}""", true)]
    [InlineData("""{"has_binding":false,"bound":true,"country":"NG","lang":"fr"}""", false)]
    [InlineData("""{"success":false,"bound":true,"country":"NG","lang":"fr"}""", false)]
    [InlineData("""{"bound":true,"country":"INTL","lang":"fr"}""", false)]
    [InlineData("""{"bound":true,"country":"NG","real_country_code":"GH","lang":"fr"}""", false)]
    public void Only_a_known_device_with_a_fitting_country_restores_the_choices(string reply, bool restores)
    {
        app.Http.Answers["auth/device/check_device_status.php"] = (200, reply);
        app.OpenGallery(Animated);
        // The reply must have taken effect by the time the bar shows 85 percent.
        Hand.WaitUntil(() => Find.First<LudoMivelAnimatedSplashController>()!.DisplayedProgress >= 0.85f);
        Assert.Equal(restores, App.Settings.GetInt("ONBOARDING_DONE") == 1);
        Assert.Equal(restores, LudoMivelOnboardingPrefs.GetCountryCode() == "NG");
    }

    [Fact]
    public void A_scene_that_cannot_be_loaded_is_said_on_the_splash()
    {
        App.Scenes.Failing.Add(FirstOnboarding.Country);
        app.OpenGallery(Animated);
        Hand.WaitFor("Unable to load the next scene");
        Assert.Equal(Animated, app.Scene);
    }

    /// <summary>
    /// Timetable sounds its five cues with the switch off, while Overlay falls silent, so Overlay
    /// is the one that asks it. The lists must match in order and length, so a cue played twice
    /// fails.
    /// </summary>
    [Theory]
    [InlineData("Timetable", false, new[] { 0.75f, 0.45f, 0.55f, 0.35f, 0.28f })]
    [InlineData("Strict", true, new[] { 0.75f, 0.45f, 0.55f, 0.35f, 0.28f })]
    [InlineData("Effects", true, new[] { 0.55f, 0.65f, 0.45f, 0.3f })]
    [InlineData("SequenceBar", true, new[] { 0.38f, 0.32f })]
    [InlineData("Overlay", true, new[] { 0.55f, 0.55f, 0.65f })]
    [InlineData("Overlay", false, new float[0])]
    public void Each_cue_sounds_once_and_only_the_bridge_asks_the_switch(string name, bool soundOn, float[] volumes)
    {
        List<float> heard = [];
        App.Settings.SetInt(AudioManager.SoundEnabledPref, soundOn ? 1 : 0);
        // The listener is set before the scene opens, so that a cue at the very start is heard;
        // music is not counted.
        App.Sound.Started += (clip, volume) =>
        {
            if (!clip.Name.Contains("music")) heard.Add(volume);
        };
        app.OpenGallery("Legacy.Splash." + name);
        Hand.Wait(8);
        Assert.Equal(volumes, heard);
    }

    [Theory]
    [InlineData(SceneList.First), InlineData(SceneNames.Country), InlineData(SceneNames.Language)]
    [InlineData(SceneNames.Login), InlineData(SceneNames.ProfileSetup)]
    public void The_live_start_carries_nothing_of_the_older_ones(string scene)
    {
        if (scene == SceneNames.ProfileSetup) app.SignIn("Amie");
        app.Open(scene);
        // Inactive parts count too, so an older component that is merely switched off is found.
        Assert.Empty(Find.All<Component>(inactive: true).Select(part => part.GetType().FullName!)
            .Where(name => name.StartsWith("LudoMivel.Game.Legacy.")).ToList());
    }

    /// <summary>
    /// Find.Any also finds pieces that are switched off, so one that is not shown yet can be asked
    /// for its alpha.
    /// </summary>
    static float Alpha(string name) => FadeGroup.AlphaAt(Find.Any(name)!);

    void Start(string expected)
    {
        app.Restart();
        app.OpenGallery(Animated);
        app.WaitForScene(expected);
        // Waits until the splash's controller is gone too, so that none is left when the next
        // scene is used.
        Hand.WaitUntil(() => Find.First<LudoMivelAnimatedSplashController>() is null);
    }
}
