/*
 * Checks the parts around the splash one by one: its animation, the country pill, the loading
 * dots, the progress sum, the ready signal, the takeover of an older session and the network
 * probe. Tests of what is drawn open the splash through the bench and read the nodes, while the
 * others call the static classes directly. Those classes keep their state between calls, so the
 * order of calls within a test is part of what it checks.
 */
using System.Net;
using System.Net.Sockets;
using Probe = LudoMivel.Game.LudoMivelStartupNetworkProbe;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class SplashPieceTests : SplashBench
{
    [Theory, InlineData(false, 0.875f), InlineData(true, 1)]
    public void Blocks_arrive_one_after_another_unless_motion_is_reduced(bool reduced, float brand)
    {
        Open();
        var view = Find.First<SplashPrototypeView>()!;
        // Halfway through, the brand is at 0.875 and the publisher has not begun. With reduced
        // motion both stand at full strength from the start, and the track shows its fixed segment
        // from 0 to 0.65.
        view.Apply(0.5f, reduced, physicalSafe: true);
        Assert.Equal((brand, reduced ? 1 : 0), (view.BrandArrival!.Alpha, view.PublisherArrival!.Alpha));
        Assert.Equal(reduced, view.Track!.Segment == (0, 0.65f));
    }

    [Theory, InlineData(" ng ", "NG"), InlineData("KE", "INTL")]
    public void One_pill_follows_the_stored_country(string stored, string lit)
    {
        Open();
        Hand.Wait(0.3);
        // Stored after the splash has opened, so the pill has to follow within one frame. The
        // value is read without regard to spaces and case, and a country without a pill of its
        // own, such as KE, lights INTL.
        App.Settings.SetText("SELECTED_COUNTRY_CODE", stored);
        Hand.Frame();
        Assert.Equal([lit], LudoMivelSplashCountryPillBranding.SupportedPillCodes.Where(code =>
            Find.Any("SplashCountryPill_" + code)!.Get<Picture>()!.Color == LudoMivelSplashCountryPillBranding.Gold));
    }

    [Fact]
    public void Dots_light_in_turn_and_keep_their_size_when_played_again()
    {
        Open();
        Hand.Wait(0.45);
        var dots = Find.First<LudoMivelSplashLoadingDots>()!;
        // At 0.45 seconds the middle dot is enlarged and its neighbours are at rest.
        Assert.Equal([1, 1.42, 1], dots.Dots.Select(dot => Math.Round(dot.Box.Scale.X, 2)));
        // Played again while one dot is still at 1.42: that size must not become its new resting
        // size, so after the stop each dot is back at 1.
        dots.Play();
        dots.Stop();
        Assert.All(dots.Dots, dot => Assert.Equal(1, dot.Box.Scale.X));
    }

    [Fact]
    public void Home_weighs_in_only_when_it_is_the_target()
    {
        LudoMivelAppStartupProgress.SetSceneLoadProgress(1);
        LudoMivelAppStartupProgress.SetLaunchGateReady();
        Assert.Equal(0.4, LudoMivelAppStartupProgress.GetAggregateProgress(), 3);
        // Naming home as the target brings home's own unfinished share into the sum, so the same
        // progress counts for 0.3 instead of 0.4.
        LudoMivelAppStartupProgress.SetRouteReady(true);
        Assert.Equal(0.3, LudoMivelAppStartupProgress.GetAggregateProgress(), 3);
        // With home as the target 0.994 is not enough to be complete. The same value suffices as
        // soon as the route leads elsewhere.
        LudoMivelAppStartupProgress.SetSceneLoadProgress(0.994f);
        Assert.False(LudoMivelAppStartupProgress.IsStartupComplete);
        LudoMivelAppStartupProgress.SetRouteReady(false);
        Assert.True(LudoMivelAppStartupProgress.IsStartupComplete);
    }

    [Fact]
    public void A_scene_is_ready_when_it_draws_or_has_had_its_time()
    {
        List<string> heard = [];
        LudoMivelSceneReadySignal.Bootstrap();
        LudoMivelSceneReadySignal.SceneReady += heard.Add;
        // Four cases: a canvas that is switched off, one that draws, one on a hidden node, and one
        // that draws in a scene with splash in its name. Drawn is announced within a second and
        // Dark only after its time has run out; the other two are not announced within these six
        // seconds.
        App.Scenes.Show("Dark", _ => Stage.Canvas("Off").Get<Canvas>()!.Enabled = false);
        App.Scenes.Show("Drawn", _ => Stage.Canvas("On"));
        App.Scenes.Show("Asleep", _ => Stage.Canvas("Hidden").Hidden());
        App.Scenes.Show("Oldsplash", _ => Stage.Canvas("On"));
        Hand.Wait(1);
        // Drawn has been announced already, so marking it by hand, even with spaces around the
        // name, must not announce it twice.
        LudoMivelSceneReadySignal.MarkReadyNow(" Drawn ");
        Assert.Equal(["Drawn"], heard);
        Hand.Wait(5);
        Assert.Equal(["Drawn", "Dark"], heard);
    }

    [Theory, InlineData(1), InlineData(0)]
    public void An_older_session_is_taken_over_only_while_signed_in(int signedIn)
    {
        App.Settings.SetInt("IS_LOGGED_IN", signedIn);
        App.Settings.SetText("AUTH_TOKEN", " old ");
        App.Settings.SetText("PLAYER_ID", "42");
        App.Settings.SetText("PLAYER_COUNTRY", "Nigeria");
        LudoMivelLegacyAuthSessionBridge.SyncNow();
        // The token arrives trimmed. Without the signed-in flag neither token nor player is taken
        // over, but the country is, and the old token key is deleted in both cases.
        Assert.Equal(signedIn == 1 ? ("old", "42") : ("", ""), (AuthService.GetAuthToken(), AuthService.GetUserId()));
        Assert.Equal(("NG", false), (LudoMivelSession.CountryCode, App.Settings.Has("AUTH_TOKEN")));
    }

    [Theory]
    [InlineData("https://127.0.0.1:{0}/", "not_sent_or_blocked_tls_failed")]
    [InlineData("http://127.0.0.1:{0}/", "unknown_no_http_response")]
    [InlineData("nowhere", "not_sent_dns_failed")]
    public void The_probe_tells_how_far_a_request_came(string address, string inference)
    {
        using var closed = new Socket(SocketType.Stream, ProtocolType.Tcp);
        // Bound but not listening: the port is reserved for this test, and a connection to it is
        // refused. The address nowhere has no placeholder, so formatting leaves it as it is and
        // the name lookup fails instead.
        closed.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        Probe.Result? result = null;
        // The camera serves only as a component on which the probe can run.
        new Node("Prober").Add<Camera>().Run(Probe.ProbeHttps(
            string.Format(address, ((IPEndPoint)closed.LocalEndPoint!).Port), 4, "test", found => result = found));
        // The probe waits for real sockets, which take real time, so frames of zero seconds are
        // stepped until it reports or 30 real seconds have passed.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Phone.Step(seconds: 0);
            return result is not null;
        }, TimeSpan.FromSeconds(30)));
        Assert.Equal(inference, Probe.SentInference(result!, status: 0, timedOut: false));
    }
}
