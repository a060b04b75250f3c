/*
 * Plays the start of the app for a player whose session is already stored, with one fresh install
 * for comparison. A test signs the player in on the real operator, picks an HTTP fault, opens the
 * app and lets frames pass through Hand until a scene or the clock settles the matter. All state
 * sits in the app object and in statics such as App.Clock, so sign-in, fault and opening have to
 * come in that order. Opening again stands for a new launch on the same phone, which keeps what
 * was stored before.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AppArea;

/// <summary>A returning player's start: the whole app against the real operator.</summary>
public sealed class ReturningPlayerTests : IDisposable
{
    /// <summary>
    /// Seconds the splash has to stay. Home may come no earlier than this and at most 0.15 later,
    /// so between 1.75 and 1.9, with or without a working line.
    /// </summary>
    const double SplashMinimum = 1.75;

    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("GM", "en", HttpFault.None)]
    [InlineData("NG", "fr", HttpFault.None)]
    [InlineData("SN", "fr", HttpFault.None)]
    [InlineData("GM", "en", HttpFault.NoConnection)]
    [InlineData("GM", "en", HttpFault.ServerError)]
    [InlineData("GM", "en", HttpFault.HalfReply)]
    internal void Home_follows_as_soon_as_the_splash_has_played(string country, string language, HttpFault fault)
    {
        app.SignIn("Amie", country, language);
        app.Http.Fault = fault;
        app.Open();
        Assert.Empty(French.Missing());
        // The limit of 5 seconds ends the loop when the splash hangs, so that the range check
        // below fails instead of the test running forever.
        while (app.Scene == SceneNames.Splash && App.Clock.RealTime < 5)
        {
            Assert.False(Hand.Sees("LudoMivelHomeSceneLoadOverlay"));
            Hand.Frame();
        }
        Assert.InRange(App.Clock.RealTime, SplashMinimum, SplashMinimum + 0.15);
        Assert.Equal((SceneNames.Home, country, language),
            (app.Scene, LudoMivelRealCountryPrefs.GetRealCountryCode(), LudoMivelOnboardingPrefs.GetLanguageCode()));
    }

    [Fact]
    public void Being_killed_on_the_splash_changes_nothing()
    {
        app.SignIn("Amie");
        // Each of these moments lies before the 1.75 seconds of the splash, so each next opening
        // cuts off a start that has not reached home.
        foreach (var seconds in (double[])[0, 1, 1.7])
        {
            app.Open();
            Hand.Wait(seconds);
        }
        app.Open();
        app.WaitForScene(SceneNames.Home, 2);
    }

    [Theory, InlineData(HttpFault.None), InlineData(HttpFault.NoConnection)]
    internal void A_fresh_install_gets_past_the_splash_too(HttpFault fault)
    {
        app.Http.Fault = fault;
        app.Open();
        Hand.WaitUntil(() => app.Scene != SceneNames.Splash, 2);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void A_silent_backend_costs_one_time_out()
    {
        app.SignIn("Amie");
        app.Http.Fault = HttpFault.Silence;
        app.Open();
        app.WaitForScene(SceneNames.Home, 4.3);
    }

    [Fact]
    public void An_expired_session_leads_to_the_login()
    {
        app.SignIn("Amie");
        app.Open();
        app.WaitForScene(SceneNames.Home);
        app.Open();
        // The line is cut before time is skipped, so that nothing the running app sends meanwhile
        // can reach the operator and keep the session alive. It is restored before the next
        // opening, because the login must follow from an answer and not from a missing line.
        app.Http.Fault = HttpFault.NoConnection;
        app.Skip(Sessions.Life + TimeSpan.FromDays(1));
        app.Http.Fault = HttpFault.None;
        app.Open();
        app.WaitForScene(SceneNames.Login);
        Assert.False(AuthService.HasStoredSession);
        Hand.WaitFor("Session expired. Please login again.");
    }

    [Theory]
    [InlineData(LaunchRules.ClosePath, LaunchRules.ReopenPath, "ALL", "Maintenance")]
    [InlineData(LaunchRules.BlockPath, LaunchRules.UnblockPath, "NG", "Update Required")]
    public void The_operator_blocks_the_start_until_it_lifts_the_block(string set, string lift, string at, string title)
    {
        app.SignIn("Amie", "NG", "fr");
        // An order for GM must leave this player from NG alone, hence the ordinary way home first.
        Order(set, "GM");
        app.Open();
        app.WaitForScene(SceneNames.Home);

        Order(set, at);
        app.Open();
        Hand.Wait(15);
        Assert.Equal((SceneNames.Splash, true), (app.Scene, Hand.Sees(title)));
        Assert.Empty(French.Missing());
        if (set == LaunchRules.BlockPath)
        {
            Hand.Tap("UpdateButton");
            var opened = Assert.Single(((BrowserStandIn)App.Device.Browser).Opened);
            // The address that the button opened is fetched from the same operator, which proves
            // that the download exists and not only that a browser was called.
            Assert.Equal(200, app.Http.Answer(HttpRequest.Get(opened))!.Status);
        }

        Order(lift, at);
        app.Open();
        app.WaitForScene(SceneNames.Home);
    }

    /// <summary>
    /// Sends the same body with each order; the path decides whether the market is closed,
    /// reopened, blocked or unblocked.
    /// </summary>
    void Order(string path, string market) =>
        app.Backend.Ask("POST", path, "", $$"""{"market":"{{market}}","minimum_version_code":2}""");
}
