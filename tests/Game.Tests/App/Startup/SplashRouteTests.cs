/*
 * Follows the splash to the scene it chooses, from what is stored on the phone and what the
 * backend replies. Most tests store a state, put replies for the profile, the device check or the
 * launch gate into the bench's table, open the splash and compare the scene that follows. Without
 * a session the stored choices and the device check decide; with one the profile does. The launch
 * gate can hold the player on the splash, and time outs bound the waiting.
 */
using static LudoMivel.Game.SceneNames;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class SplashRouteTests : SplashBench
{
    /// <summary>
    /// The steps are checked in order: country, language, login. A flow version below 2 makes the
    /// stored choices count for nothing, INTL is not a finished choice of country, and de is no
    /// language of the app, so that row stops at the language.
    /// </summary>
    [Theory]
    [InlineData(0, "", "", Country)]
    [InlineData(1, "GM", "en", Country)]
    [InlineData(2, "INTL", "en", Country)]
    [InlineData(2, "NG", "de", Language)]
    [InlineData(2, "NG", "fr", Login)]
    public void Without_a_session_the_first_missing_step_follows(int flow, string country, string language, string to)
    {
        App.Settings.SetInt("LM_ONBOARDING_FLOW_VERSION", flow);
        App.Settings.SetText("SELECTED_COUNTRY_CODE", country);
        App.Settings.SetText("SELECTED_LANGUAGE_CODE", language);
        Open();
        Assert.Equal(to, Leaves());
    }

    /// <summary>
    /// A profile that can be read decides by itself: profile_completed if present, otherwise the
    /// phone number. A blank name, a failure or a page of HTML says nothing, so the stored
    /// needsProfile flag decides, as the HTML row shows by going to the profile setup. Only 401,
    /// 403, an expired session in any case of letters or the code invalid_token lead to the login;
    /// "Invalid query" with a 500 does not.
    /// </summary>
    [Theory]
    [InlineData(200, """{"success":true,"data":{"name":"Awa","phone_number":"7"}}""", false, Home)]
    [InlineData(200, """{"success":true,"data":{"name":"Awa"}}""", false, ProfileSetup)]
    [InlineData(200, """{"success":true,"data":{"name":"Awa","profile_completed":true}}""", true, Home)]
    [InlineData(200, """{"success":true,"data":{"name":"Awa","profile_completed":false}}""", false, ProfileSetup)]
    [InlineData(200, """{"success":true,"data":{"name":" "}}""", false, Home)]
    [InlineData(200, """{"success":false,"message":"Busy"}""", false, Home)]
    [InlineData(200, "<html>", true, ProfileSetup)]
    [InlineData(500, """{"success":false,"message":"Invalid query"}""", false, Home)]
    [InlineData(200, """{"success":false,"message":"Session EXPIRED"}""", false, Login)]
    [InlineData(200, """{"success":false,"code":"invalid_token"}""", false, Login)]
    [InlineData(401, "", false, Login)]
    [InlineData(403, "", true, Login)]
    public void Only_a_plain_rejection_ends_a_session(int status, string body, bool needsProfile, string to)
    {
        LudoMivelOnboardingPrefs.SetCountryAndLanguage("GM", "en");
        // Onboarding must count as done, so that only the profile reply can decide the way.
        StartupRoute.MarkOnboardingDone();
        AuthService.SaveAuthCredentials("token", "7", "", needsProfile, "");
        Replies[Profile] = new(status, body);
        Open();
        Assert.Equal(to, Leaves());
        Assert.Equal(to != Login, AuthService.HasStoredSession);
        if (to == Home) Assert.True(LudoMivelHomeSceneAuthGuard.MayEnterHome);
        // A stored session makes the device check needless, even in the rows where that session is
        // then rejected.
        Assert.DoesNotContain(Phone.Backend.Requests, request => request.Url.Contains(Status));
    }

    /// <summary>
    /// The phone starts with GM. INTL is taken only together with a real country outside the
    /// markets, such as GH; INTL with NG contradicts itself and INTL with nothing is incomplete, so
    /// both leave GM. NG without a real country stands for both values.
    /// </summary>
    [Theory]
    [InlineData("INTL", "GH", "INTL", "GH")]
    [InlineData("NG", "", "NG", "NG")]
    [InlineData("INTL", "NG", "GM", "GM")]
    [InlineData("INTL", "", "GM", "GM")]
    [InlineData("SN", "SN", "GM", "GM")]
    public void A_profile_brings_its_country_only_when_that_fits(string market, string real, string kept, string home)
    {
        LudoMivelOnboardingPrefs.SetCountry("GM");
        SignedIn.As(7);
        Replies[Profile] = new(200, $$$"""
            {"success":true,"data":{"name":"Awa","country_code":"{{{market}}}","real_country_code":"{{{real}}}"}}
            """);
        Open();
        Leaves();
        Assert.Equal((kept, home),
            (LudoMivelOnboardingPrefs.GetCountryCode(), LudoMivelRealCountryPrefs.GetRealCountryCode()));
    }

    [Fact]
    public void A_late_rejection_of_the_old_session_spares_the_new_one()
    {
        SignedIn.As(7);
        Phone.Backend.Answer = request =>
        {
            // The sign-in of player 8 happens while the question for player 7 is being answered,
            // so the 401 arrives when another session is already stored. It must not delete that
            // one.
            if (request.Url.Contains(Profile)) SignedIn.As(8);
            return new(401, "");
        };
        Open();
        Leaves();
        Assert.Equal(8, LudoMivelSession.UserId);
    }

    /// <summary>
    /// Country, language and player are read under several names, and even from a body that is not
    /// valid JSON, though then no player is taken from it. A reply with success false, one without
    /// has_binding or one with INTL as country is no binding, so the choices start from the
    /// country.
    /// </summary>
    [Theory]
    [InlineData("""{"success":true,"data":{"has_binding":true,"country":"NG","lang":"fr","userId":"9"}}""", Login, "9")]
    [InlineData("""oops "country_code":"NG", "language_code":"fr", "user_id":9""", Login, "")]
    [InlineData("""{"success":false,"country_code":"NG","language_code":"fr"}""", Country, "")]
    [InlineData("""{"success":true,"data":{"exists":true,"country":"NG","lang":"fr"}}""", Country, "")]
    [InlineData("""{"success":true,"data":{"has_binding":true,"country":"INTL","lang":"fr"}}""", Country, "")]
    public void A_bound_device_skips_the_choices_but_is_not_signed_in(string body, string to, string user)
    {
        ((DeviceIdsStandIn)App.Device.Ids).Device = "newer-secret";
        // Only the older id is known to the backend, since the table answers the newer one with a
        // 404. The splash therefore has to ask with the previous id as well, and keeps it as the
        // canonical one only if a binding was found.
        App.Settings.SetText("APP_DEVICE_ID_PREVIOUS", "older-secret");
        Replies["device_id=older-secret"] = new(200, body);
        Open();
        Assert.Equal((to, user, false), (Leaves(), DeviceBinding.UserId, AuthService.IsSignedIn));
        Assert.Equal(to == Login ? "older-secret" : "", App.Settings.GetText("APP_BACKEND_CANONICAL_DEVICE_ID"));
        // Neither device id may be written to the log.
        Assert.DoesNotContain(Phone.Log.Lines, line => line.Text.Contains("-secret"));
    }

    [Fact]
    public void No_time_out_leaves_before_the_device_check_has_ended()
    {
        // Both requests stay silent, so only the limit of 12 seconds can end the wait: at 11.5 the
        // splash still shows, and by 12.5 it must have been left.
        Replies[Status] = Replies[Config] = null;
        Open(new() { StartupNetworkTimeoutSeconds = 12 });
        Hand.Wait(11.5);
        Assert.Equal(Splash, Shown);
        Assert.Equal(Country, Leaves(within: 1));
    }

    /// <summary>
    /// Maintenance wins when an update is demanded too. A minimum of 12 blocks version 11, while a
    /// minimum equal to the running version does not. A reply that failed or can't be read blocks
    /// nobody.
    /// </summary>
    [Theory]
    [InlineData("""{"success":true,"maintenance":true,"force_update":true}""", "Maintenance")]
    [InlineData("""{"success":true,"minimum_version_code":12}""", "Update Required")]
    [InlineData("""{"success":true,"force_update":true,"download_url":"/bin/sh"}""", "Update Required")]
    [InlineData("""{"success":true,"minimum_version_code":11}""", null)]
    [InlineData("""{"success":false,"maintenance":true}""", null)]
    [InlineData("<html>", null)]
    public void Only_a_plain_verdict_blocks(string body, string? title)
    {
        Replies[Config] = new(200, body);
        Open(new() { LaunchVersionCode = 11, LaunchAppChannel = " Website" });
        Hand.Wait(15);
        // The channel given in the settings is asked for as android, and the country as GM
        // although none has been stored.
        Assert.Contains(Phone.Backend.Requests,
            request => request.Url.EndsWith("?country_code=GM&app_channel=android&version_code=11"));
        Assert.Equal(title is null ? Country : Splash, Shown);
        if (title is null) return;
        Assert.True(Hand.Sees(title));
        Assert.Equal(title != "Maintenance", Hand.Sees("UpdateButton"));
        if (title != "Maintenance") Hand.Tap("UPDATE NOW");
        // No row offers a web address for the update, so tapping the button must leave the browser
        // unopened.
        Assert.Empty(((BrowserStandIn)App.Device.Browser).Opened);
        Hand.Back();
        Assert.True(App.Frame.WantsToQuit);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_sign_in_that_never_returns_is_given_up_and_the_gate_still_asked(bool closed)
    {
        Replies[Config] = new(200, $$"""{"success":true,"maintenance":{{(closed ? "true" : "false")}} }""");
        Open();
        // Set once the splash is open, as if the player were still away signing in. The splash
        // waits past 14 seconds, gives up by 18 and clears the mark, and only a closed gate then
        // keeps it on screen.
        App.Settings.SetInt("AUTH_RETURN_IN_PROGRESS", 1);
        Hand.Wait(14);
        Assert.Equal(Splash, Shown);
        Hand.Wait(4);
        Assert.Equal((closed ? Splash : Country, 0), (Shown, App.Settings.GetInt("AUTH_RETURN_IN_PROGRESS")));
    }

    [Fact]
    public void A_home_that_is_slow_to_prepare_is_finished_after_the_splash()
    {
        SignedIn.As(7);
        App.Scenes.Delays[Home] = 6;
        Open();
        // Fetched while the splash is the active scene, so that its state can be watched during
        // the change.
        var splash = Find.First<SplashManager>()!;
        // The route is decided within 3 seconds although home needs 6 to prepare; the rest of the
        // preparation has to bring home up without another decision.
        Hand.WaitUntil(() => splash.HasRouted, 3);
        Assert.Equal(Home, Leaves(within: 5));
    }

    [Fact]
    public void The_forced_route_is_taken_once()
    {
        SignedIn.As(7);
        App.Settings.SetInt(LudoMivelForceFirstOnboardingRoute.ForceKey, 1);
        Open();
        // The forced route does not wait for the splash to play out, hence one second. The start
        // after the restart finds the force used up and the session still there, so it goes home.
        Assert.Equal(Country, Leaves(within: 1));
        Phone.Restart();
        Open();
        Assert.Equal(Home, Leaves());
    }

    /// <summary>
    /// The looks come from the gallery by name, with real loading and without, and with a session
    /// and without. Whichever is shown, the bar must be full before the scene changes, and only the
    /// session decides between home and country.
    /// </summary>
    [Theory]
    [InlineData("Legacy.Splash.Bar", true, true)]
    [InlineData("Legacy.Splash.Bar", false, false)]
    [InlineData("Legacy.Splash.Art", true, false)]
    [InlineData("Legacy.Splash.Art", false, true)]
    public void The_older_looks_fill_their_bar_and_lead_on(string name, bool real, bool signedIn)
    {
        if (signedIn) SignedIn.As(7);
        Open(new() { RealAppLoading = real }, GalleryList.All.Single(entry => entry.Name == name));
        var splash = Find.First<SplashManager>()!;
        Hand.WaitUntil(() => splash.Parts.LoadingBarFill is { Mode: PictureMode.FilledAcross, Fill: 1 }, 5);
        Assert.Equal(signedIn ? Home : Country, Leaves(within: 4));
    }
}
