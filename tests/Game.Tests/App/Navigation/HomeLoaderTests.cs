/*
 * Checks the static loader that brings up the home scene, at once through Load or held ready
 * through BeginPreload. The constructor registers a splash, another scene and a home that counts
 * how often it is built and can be made to fail. Tests ask for a load, let time pass with
 * app.Step, and then compare the active scene, that count and what each caller was told, which
 * Tell gathers in "heard". Requests for the same scene share one load, and each caller hears of
 * its outcome once.
 */
using static LudoMivel.Game.LudoMivelHomeSceneAsyncLoader;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class HomeLoaderTests : IDisposable
{
    const string Home = "HomeScene", Splash = "Splash", Cover = "LudoMivelHomeSceneLoadOverlay";

    readonly TestApp app = new();
    readonly List<string> heard = [];
    int built;
    /// <summary>
    /// Read only when the scene is built, so a test can mend the scene between two tries.
    /// </summary>
    bool isBroken;

    public HomeLoaderTests()
    {
        App.Scenes.Register(new SceneEntry(Splash, _ => { }), new SceneEntry("Other", _ => { }));
        App.Scenes.Register(new SceneEntry(Home, _ =>
        {
            // Counted before the throw, so a build that fails counts too.
            built++;
            if (isBroken) throw new InvalidOperationException();
        }));
        App.Start(LoadMoments.None, Splash);
    }

    static string Scene => App.Scenes.Active!.Name;

    public void Dispose() => app.Dispose();

    Action<bool> Tell(string who) => success => heard.Add($"{who}:{success}");

    /// <summary>
    /// With 2048 MB the loader takes the device for a weak one, which doesn't preload and can word
    /// a failure differently.
    /// </summary>
    static void WeakenDevice() => ((HardwareStandIn)App.Device.Hardware).MemoryMegabytes = 2048;

    static LudoMivelHomeSceneLoadUi OwnUi()
    {
        var node = new Node("Bar");
        // The bar has to outlive the splash, as tests read its texts after the home has replaced
        // that scene.
        node.KeepAcrossLoads();
        return new(node.Add<Picture>(bar => bar.Fill = 0), new Node("Status", node).Add<Label>(),
            new Node("Percent", node).Add<Label>());
    }

    [Fact]
    public void RequestsThatOverlapAreOneLoadThatOutlivesItsCallers()
    {
        // A blank name means the home scene. As no bar is given, the loader puts up its own cover.
        Load(new Node("Caller").Add<Picture>(), " ", default, Tell("first"));
        Assert.NotNull(Find.Active(Cover));
        var ui = OwnUi();
        Load(null, Home, ui, Tell("second"));
        app.Step(10);
        // The load is over by now, so this caller is told of success without a second build.
        Load(null, Home, default, Tell("late"));

        Assert.Equal(["first:True", "second:True", "late:True"], heard);
        Assert.Equal((Home, 1, 1f, "100%"), (Scene, built, ui.ProgressFill!.Fill, ui.PercentText!.Text));
        Assert.Null(Find.Any(Cover));
    }

    [Fact]
    public void AHeldPreloadWaitsAndIsTheOneThatAppears()
    {
        // Asking again in each frame must neither start another preload nor let the finished one
        // appear.
        for (var frame = 0; frame < 100; frame++, app.Step(1, 1)) BeginPreload("");
        Assert.Equal((Splash, 1f, true), (Scene, GetLoadProgress(), IsPreloadReady(Home)));
        Load(null, Home, OwnUi(), Tell("splash"));
        Assert.Null(Find.Any(Cover));
        app.Step(2);
        Assert.Equal((Home, 1, "splash:True"), (Scene, built, Assert.Single(heard)));
    }

    [Fact]
    public void ACancelledPreloadNeverAppears()
    {
        BeginPreload(Home);
        app.Step(5);
        CancelPreload();
        // After the cancel nothing is left to force, so the answer is false and the splash stays.
        Assert.False(TryForceActivatePendingHomeLoad(Home, "test"));
        app.Step(5);
        Assert.Equal((Splash, 0f), (Scene, GetLoadProgress()));
    }

    [Fact]
    public void AForcedLoadIsNotMistakenForTheNextOne()
    {
        BeginPreload(Home);
        Assert.True(TryForceActivatePendingHomeLoad(Home, "test"));
        app.Step(5);
        Assert.Equal(Home, Scene);
        // Leaving the home and loading it again has to build it a second time. A leftover of the
        // forced load would make the loader think it was done.
        App.Scenes.Load("Other");
        app.Step();
        Load(null, Home);
        app.Step(5);
        Assert.Equal((Home, 2), (Scene, built));
    }

    [Fact]
    public void ALoadOfAnotherSceneReplacesTheOneUnderWay()
    {
        Load(null, Home, default, Tell("home"));
        Load(null, "Other", default, Tell("other"));
        app.Step(10);
        // The replaced caller is told of its failure before the new one succeeds, and the home is
        // never built.
        Assert.Equal(("Other", 0, "home:False other:True"), (Scene, built, string.Join(' ', heard)));
    }

    [Fact]
    public void ASlowLoadIsWaitedFor()
    {
        // A delay of 43 still succeeds, while 47 counts as stalled in the failure test, so the
        // loader's patience ends between them. The 100 steps of 0.5 make 50, enough to get past
        // the delay.
        App.Scenes.Delays[Home] = 43;
        Load(null, Home, default, Tell("slow"));
        app.Step(100, 0.5);
        Assert.Equal((Home, "slow:True"), (Scene, Assert.Single(heard)));
    }

    [Fact]
    public void AWeakDeviceNeverPreloadsAndPaintsTwoStepsFirst()
    {
        WeakenDevice();
        BeginPreload(Home);
        app.Step(5);
        Assert.Equal(0, built);
        var ui = OwnUi();
        Load(null, Home, ui, Tell("weak"));
        var shown = new List<string>();
        // The text is noted before each step, so the first value is the one set by Load itself.
        // Distinct then drops the frames that repeat it.
        for (var frame = 0; frame < 6; frame++, app.Step()) shown.Add(ui.PercentText!.Text);
        Assert.Equal(["20%", "55%", "100%"], shown.Distinct());
        Assert.Equal((Home, "weak:True"), (Scene, Assert.Single(heard)));
    }

    [Theory]
    [InlineData("unknown", "HomeScene is missing from Build Settings.")]
    [InlineData("refused", "Could not start loading HomeScene.")]
    [InlineData("refused on a weak device", "HomeScene could not be read. Try reinstalling the app.")]
    [InlineData("broken", "HomeScene could not be read. Try reinstalling the app.")]
    [InlineData("cancelled", "HomeScene load was interrupted.")]
    [InlineData("stalled", "HomeScene is taking too long to load.")]
    public void AFailureIsShownAndToldOnceAndTheNextTryIsFree(string trouble, string message)
    {
        // Matches both refused rows. The same refusal gives another message on the weak device.
        if (trouble.StartsWith("refused")) App.Scenes.Failing.Add(Home);
        if (trouble.EndsWith("device")) WeakenDevice();
        if (trouble == "stalled") App.Scenes.Delays[Home] = 47;
        isBroken = trouble == "broken";
        var ui = OwnUi();
        // Scene names are case-sensitive, so the lower-case name is an unknown scene.
        Load(null, trouble == "unknown" ? "homescene" : Home, ui, Tell("first"));
        if (trouble == "cancelled" && TryGetActiveLoad(Home, out var load)) load.Cancel();
        app.Step(120, 0.5);
        Assert.Equal((Splash, message), (Scene, ui.StatusText!.Text));
        Assert.Equal(message, Find.Active("Error")!.Get<Label>()!.Text);

        isBroken = false;
        App.Scenes.Failing.Clear();
        App.Scenes.Delays.Clear();
        Hand.Tap("Retry");
        app.Step(10);
        // Retry asks for the same name again, so the unknown one fails once more, and only a new
        // Load with the right name helps.
        Assert.Equal(trouble == "unknown" ? Splash : Home, Scene);
        if (trouble == "unknown") Load(null, Home);
        app.Step(10);
        // The first caller has heard of its failure and isn't told about the success of a later
        // try.
        Assert.Equal((Home, "first:False"), (Scene, Assert.Single(heard)));
    }

    [Fact]
    public void WhoHearsOfAFailureMayTryAgainAtOnce()
    {
        isBroken = true;
        // The callback loads again from within the report of the failure. The loader must have let
        // go of the failed load by then, or the new request would join it.
        Load(null, Home, default, _ =>
        {
            isBroken = false;
            Load(null, Home, default, Tell("again"));
        });
        app.Step(20);
        Assert.Equal((Home, "again:True"), (Scene, Assert.Single(heard)));
    }
}
