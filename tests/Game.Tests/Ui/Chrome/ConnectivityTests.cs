using LudoMivel.Game.Legacy;
using static LudoMivel.Game.NetworkQualityMonitor;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class ConnectivityTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>
    /// A 404 is enough for GOOD, since any status proves that something answered. Tests that need
    /// silence set another answer.
    /// </summary>
    public ConnectivityTests() => app.Backend.Answer = _ => new(404, "");

    static NetworkStandIn Network => (NetworkStandIn)App.Device.Network;

    static FadeGroup Pill => Find.Any(PillParts.BodyName)!.Get<FadeGroup>()!;

    /// <summary>
    /// Bars are -1 when there is no signal, so that case cannot equal an expected count of bars.
    /// </summary>
    static (int, string) Signal =>
        LudoMivelFloatingConnectivityIndicator.TryGetCurrentSignal(out var bars, out _, out var state)
            ? (bars, state)
            : (-1, state);

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(Reachability.None, true, NetworkQuality.Good, 85, 0, "OFFLINE")]
    [InlineData(Reachability.Carrier, true, NetworkQuality.Good, 85, 4, "85 MS")]
    [InlineData(Reachability.Carrier, true, NetworkQuality.Medium, 180, 3, "180 MS")]
    [InlineData(Reachability.Carrier, true, NetworkQuality.Poor, 420, 1, "420 MS")]
    [InlineData(Reachability.Carrier, true, NetworkQuality.Good, 0, 2, "SYNCING")]
    [InlineData(Reachability.Carrier, false, NetworkQuality.Good, 85, 1, "RECONNECTING")]
    public void A_match_outranks_the_probe_and_no_network_outranks_the_match(
        Reachability reach, bool connected, NetworkQuality quality, int rtt, int bars, string text)
    {
        // The probe counts as failed in each case, so 4 bars at 85 ms can only come from the
        // match. A round trip of 0 reads as SYNCING even when the quality is Good.
        var signal = ConnectivitySignal.Judge(reach, new(connected, quality, rtt), reached: false);
        Assert.Equal((bars, text), (signal.Bars, signal.Text));
    }

    [Fact]
    public void Any_status_is_good_silence_is_limited_and_nothing_is_sent_without_a_network()
    {
        Open("Somewhere");
        Assert.Equal((2, "CHECKING"), Signal);
        Hand.Wait(1);
        Assert.Equal((4, "GOOD"), Signal);
        Assert.Equal("https://backend.test/", Assert.Single(app.Backend.Requests).Url);

        Network.Reach = Reachability.None;
        Hand.Wait(20);
        Assert.Equal((0, "OFFLINE"), Signal);
        // Still the one request from before: twenty seconds without a network have added none.
        Assert.Single(app.Backend.Requests);

        (Network.Reach, app.Backend.Answer) = (Reachability.Carrier, _ => null);
        // A null answer is silence. After three seconds of it the signal is still CHECKING, after
        // five it is LIMITED.
        Hand.Wait(3);
        Assert.Equal((2, "CHECKING"), Signal);
        Hand.Wait(2);
        Assert.Equal((1, "LIMITED"), Signal);

        app.Backend.Answer = _ => new(503, "");
        Hand.Wait(5);
        Assert.Equal((3, "GOOD"), Signal);
        // With 3 bars the third takes the Fair colour and the fourth is dimmed to an alpha of
        // 0.16.
        Assert.Equal(ConnectivitySignal.Fair, Find.Any("LmConnBar_3")!.Get<Picture>()!.Color);
        Assert.Equal(0.16f, Find.Any("LmConnBar_4")!.Get<Picture>()!.Color.A);

        // A pause and a return drop the old verdict at once, without a frame in between.
        App.Frame.TellPause(true);
        App.Frame.TellPause(false);
        Assert.Equal((2, "CHECKING"), Signal);
    }

    [Theory]
    [InlineData(SceneNames.Home, 1), InlineData(SceneNames.Splash, 0)]
    [InlineData(SceneNames.Gameplay, 0), InlineData(SceneNames.MrMivelPractice, 0)]
    public void One_pill_serves_all_scenes_and_judges_where_it_is_hidden(string scene, float alpha)
    {
        Open("Somewhere");
        Hand.Wait(1);
        Open(scene);
        Hand.Wait(1);
        Assert.Single(Find.All<LudoMivelFloatingConnectivityIndicator>());
        Assert.Single(Find.All<LudoMivelGlobalStatusBar>());
        // An alpha of 0 hides the pill, yet the signal must still be GOOD there: hiding must not
        // stop the judging.
        Assert.Equal((alpha, (4, "GOOD")), (Pill.Alpha, Signal));
    }

    [Fact]
    public void Between_probes_the_pill_allocates_nothing()
    {
        Open("Somewhere");
        // These 180 frames are three seconds, which take in the first probe and its allocations.
        // The next three seconds must stay free of probes, so a change to the probe interval can
        // break this test.
        app.Step(180);
        var before = GC.GetAllocatedBytesForCurrentThread();
        app.Step(180);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void The_card_takes_the_pills_place_on_home_only()
    {
        Open(SceneNames.Home);
        ChromeScene.NetworkCard();
        // The card has to outlive the load, otherwise its absence in the next scene would only
        // show that it was unloaded with home.
        Find.First<LudoMivelPremiumNetworkIndicator>()!.Node.KeepAcrossLoads();
        Hand.Wait(1);
        Assert.Equal((0, "GOOD"), (Pill.Alpha, Find.Any("NetworkStatus")!.Get<Label>()!.Text));
        Open("Somewhere");
        Hand.Wait(1);
        Assert.Equal((1, false), (Pill.Alpha, Hand.Sees("NetworkCard")));
    }

    /// <summary>
    /// The halves go to the even number: 12.5 becomes 12% and 37.5 becomes 38%. A negative level
    /// leaves the text empty.
    /// </summary>
    [Theory]
    [InlineData(0.125f, "12%"), InlineData(0.375f, "38%"), InlineData(-1, "")]
    public void Without_a_whole_pill_a_strip_goes_by_the_network(float battery, string percent)
    {
        ((BatteryStandIn)App.Device.Battery).Level = battery;
        var root = Stage.Canvas("Broken");
        // One missing bar makes the pill's hierarchy incomplete, which must be logged as an error
        // while the strip goes on working.
        ChromeScene.Pill(root).Child("LmConnBar_3")!.DestroyNow();
        root.Add<LudoMivelFloatingConnectivityIndicator>();
        var strip = root.BarsAndBattery<LudoMivelBarsAndBatteryStatusBar>();
        app.Step();
        Assert.True(app.Log.Has(LogLevel.Error, "Authored hierarchy is incomplete."));
        Assert.Equal(2, strip.SignalBars.Count(bar => bar!.Color == strip.Colors.Half));
        Assert.Equal(percent, strip.BatteryText!.Text);
    }

    [Theory]
    [InlineData("networkINDICATOR", "", true, true, false)]
    [InlineData("MyGlobalNetworkHud", "", true, false, false)]
    [InlineData("NetworkLabel", " Checking ", false, true, true)]
    [InlineData("NetworkLabel", "off", true, false, true)]
    [InlineData("NetworkStatus", "WiFi", false, false, false)]
    public void Each_remover_has_its_own_rules(string name, string text, bool final, bool killer, bool guard)
    {
        // The calls run one after another, each with a badge of its own, so no remover can take
        // the credit for another's work.
        Assert.Equal((final, killer, guard), (Removes<LudoMivelOldNetworkIndicatorFinalKiller>(),
            Removes<LudoMivelOldNetworkIndicatorKiller>(), Removes<LudoMivelRuntimeNetworkStatusGuard>()));

        bool Removes<T>() where T : Component, new()
        {
            // The remover exists before the badge, so it must also catch what appears later. It is
            // destroyed before the next type is tried.
            var remover = new Node("Remover").Carrying<T>();
            var badge = new Node(name).Hidden().Write(text, 20, Font.Regular, Color.White);
            Hand.Wait(0.4);
            remover.DestroyNow();
            // The variable is never reassigned, so this relies on a destroyed component comparing
            // equal to null.
            return badge == null;
        }
    }

    static void Open(string scene)
    {
        // Taken before Active is overwritten. The old scene is unloaded only after the new one is
        // shown, so both exist for a moment; the first call has none to unload.
        var before = App.Scenes.Active;
        App.Scenes.Active = App.Scenes.Show(scene, _ => ChromeScene.Carry());
        if (before is not null) App.Scenes.Unload(before);
    }
}
