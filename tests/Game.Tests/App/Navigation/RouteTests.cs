/*
 * Covers the life of a route over the lobby: opening behind a cover, closing or cancelling with
 * Back, coming back with its state, idle preloading, and giving way to home's own panels when its
 * scene can't serve. Start brings up the lobby, App.Scenes.Delays and Failing shape the loads, and
 * Navigator starts them. OnTop and Home.Asked then tell which screen takes the taps and what was
 * passed on to home. Delays are set before the open they are meant for.
 */
using static LudoMivel.Game.LudoMivelAdditiveRouteOwnership;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class RouteTests : OverHome
{
    /// <summary>
    /// Two rows for a route, one per flag value. The flag means kept loaded in one theory and the
    /// same route tapped again in the other.
    /// </summary>
    public static TheoryData<string, bool> EveryRoute
    {
        get
        {
            var rows = new TheoryData<string, bool>();
            foreach (var route in Routes.All)
                foreach (var kept in (bool[])[true, false]) rows.Add(route.SceneName, kept);
            return rows;
        }
    }

    static bool IsLocked(RouteTraits route) => !Find.Any(route.LobbyButtons[0])!.Get<Button>()!.Interactable;

    [Theory, MemberData(nameof(EveryRoute))]
    public void A_route_opens_behind_its_cover_closes_on_Back_and_opens_again(string scene, bool kept)
    {
        var route = Routes.OfScene(scene)!;
        Start();
        route.KeepsLoaded = kept;
        App.Scenes.Delays[scene] = 1;
        Open(route);
        Assert.True(Hand.Sees($"Opening {route.Title}...") && IsLocked(route));
        // Two points near opposite edges show that the cover spans the screen's height, not just
        // the middle.
        Assert.Equal(Cover, HitTest.At(new(5, App.Screen.Size.Y - 5))!.Node.Name);
        Assert.Equal(Cover, HitTest.At(new(5, 5))!.Node.Name);
        // A second open during the load must not load the scene twice, which Assert.Single checks.
        Navigator.Open(route);
        Hand.Wait(1.2);
        Assert.Equal(scene, OnTop);
        var first = Assert.Single(App.Scenes.All, loaded => loaded.Name == scene);

        Back();
        Assert.Equal((Lobby, kept, false), (OnTop, IsLoaded(scene), IsLocked(route)));
        Navigator.Open(route);
        // No wait since the open: a kept scene is on top at once, another is loaded anew behind
        // the cover and is a new object, hence not first.
        Assert.Equal(kept ? scene : Cover, OnTop);
        Hand.Wait(1.2);
        Assert.Equal((scene, kept), (OnTop, App.Scenes.Find(scene) == first));
        // Only Practice passes its close on to home, once for the one Back so far.
        Assert.Equal(route == Routes.Practice ? ["home"] : [], Home.Asked);
        Assert.Empty(Errors);
    }

    [Theory, InlineData(0.1, false), InlineData(0.5, true), InlineData(double.MaxValue, true)]
    public void The_cover_catches_taps_at_once_and_is_drawn_only_when_the_load_lasts(double seconds, bool isDrawn)
    {
        Start();
        App.Scenes.Delays[SceneNames.Classic] = seconds;
        Navigator.OpenClassic();
        var drawn = new List<bool>();
        // The sample is taken after the step, so a load that ends leaves false as the last entry.
        // The endless one stops at 60 samples with the cover still drawn.
        while (OnTop == Cover && drawn.Count < 60)
        {
            app.Step();
            drawn.Add(Hand.Sees("Opening Classic..."));
        }
        Assert.False(drawn[0]);
        Assert.Equal((isDrawn, seconds > 1), (drawn.Contains(true), drawn[^1]));
        Back();
        Assert.Equal((Lobby, false), (OnTop, Hand.Sees("Opening Classic...")));

        // What follows a drawn cover at once doesn't uncover home in between.
        Navigator.ShowOverlay("Closing");
        Hand.Wait(0.3);
        Navigator.HideOverlay();
        Navigator.ShowOverlay("Opening");
        Assert.True(Hand.Sees("Opening"));
    }

    [Theory, MemberData(nameof(EveryRoute))]
    public void A_cancelled_load_is_never_seen_and_the_next_tap_is_served(string scene, bool sameAgain)
    {
        var route = Routes.OfScene(scene)!;
        var next = sameAgain ? route : route == Routes.Elite ? Routes.Classic : Routes.Elite;
        Start();
        App.Scenes.Delays[scene] = 0.5;
        Open(route);
        Back();
        App.Scenes.Delays.Clear();
        // The shop sees its load through, behind its cover.
        var waits = route == Routes.MivelShop;
        if (!waits) Navigator.Open(next);
        // Goes frame by frame, since a cancelled scene that shows for a single frame is a failure
        // too. For the shop nothing is opened before the loop, so all 40 frames pass.
        for (var i = 0; i < 40 && Navigator[next].Phase != RoutePhase.Visible; i++)
        {
            Assert.True(OnTop is Lobby or Cover || Navigator[next].IsLoading, OnTop);
            app.Step();
        }
        if (waits) Open(next);
        Assert.Equal(next.SceneName, OnTop);
        Assert.Equal([Lobby, next.SceneName], App.Scenes.All.Select(loaded => loaded.Name));
        Assert.DoesNotContain(Home.Asked, asked => asked.StartsWith("shop"));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_scene_comes_back_as_it_was_left(bool kept)
    {
        Start();
        LudoMivelWalletNavigationConfig.KeepWalletSceneLoaded = kept;
        Navigator.OpenWallet(0, "deposit");
        Settle();
        The<StandInWallet>().State = The<StandInWallet>().State with { ScrollPosition = 0.4f };
        Back();
        // A blank tab asks for none, so "deposit" and the scroll position stay, while the tap time
        // is the new one. With kept false the page is built anew, and the state has to outlive the
        // scene.
        Navigator.OpenWallet(12, " ");
        Settle();
        Assert.Equal(new() { ActiveTab = "deposit", ScrollPosition = 0.4f }, The<StandInWallet>().State);
        Assert.Equal(12, The<StandInWallet>().TapTime);
    }

    [Fact]
    public void Only_the_shop_and_MivelPay_open_over_another_route_and_only_over_the_Wallet()
    {
        Start();
        foreach (var under in Routes.All)
            foreach (var over in Routes.All.Where(other => other != under))
            {
                Open(under);
                Open(over);
                // Any other pair refuses the upper route and leaves the lower on top, so one Back
                // ends the round; a stacked pair needs two.
                var stacks = under == Routes.Wallet && (over == Routes.MivelShop || over == Routes.MivelPay);
                Assert.Equal((stacks ? over : under).SceneName, OnTop);
                if (stacks) Back();
                Assert.Equal(under.SceneName, OnTop);
                Back();
            }
    }

    [Fact]
    public void One_press_closes_one_thing_from_the_top_down()
    {
        Start();
        var panels = The<HomePanelLoader>();
        panels.OpenPanel(HomePanelId.Deposit);
        Open(Routes.Wallet);
        Open(Routes.MivelPay);
        The<StandInPay>().HasSheet = Home.HasHistoryPanel = true;
        LudoMivelHistoryStandaloneRoute.Open("games");
        Settle();
        NativeSupportRoute.Open();
        Settle();
        // Listed from the top down; each entry is true while its layer is still up. After two
        // presses the first two are false and the other six true. The last turns false when home
        // itself is asked.
        Func<bool>[] layers =
        [
            () => OnTop == SceneNames.SettingsSupport, () => LudoMivelUtilitySceneCache.OwnsBack,
            () => Home.HasHistoryPanel, () => The<StandInPay>().HasSheet, () => Navigator.MivelPayOwnsBack,
            () => Navigator.WalletOwnsBack, () => panels.HasOpenPanel, () => !Home.Asked.Contains("back"),
        ];
        for (var closed = 0; closed <= layers.Length; closed++)
        {
            Assert.Equal(layers.Select((_, i) => i >= closed), layers.Select(isUp => isUp()));
            Back();
        }
    }

    [Fact]
    public void Back_reaches_a_route_over_a_lobby_that_has_faded_out()
    {
        Start();
        Open(Routes.Elite);
        Home.Node.Add<FadeGroup>().Alpha = 0;
        Back();
        Assert.False(Navigator.EliteOwnsBack);
    }

    [Fact]
    public void The_idle_lobby_preloads_one_scene_after_the_other_but_not_under_a_finger()
    {
        Start();
        // A held finger must stop the chain, even after two seconds; the release below lets it go
        // on.
        App.Input.Hear(new RawInput { Kind = RawInputKind.Press, Point = App.Screen.Size / 2 });
        Navigator.ContinueIdlePreloadChain();
        Hand.Wait(2);
        Assert.False(Navigator.AnyAdditiveUiVisibleOrOpening || IsLoaded(SceneNames.Elite));
        App.Input.Hear(new RawInput { Kind = RawInputKind.Release, Point = App.Screen.Size / 2 });
        Settle();
        // Settle is long enough for one preload and too short for the second, which needs the wait
        // after it.
        Assert.True(IsLoaded(SceneNames.Elite) && !IsLoaded(SceneNames.Wallet));
        Hand.Wait(2);
        Assert.Equal([Lobby, SceneNames.Elite, SceneNames.Wallet], App.Scenes.All.Select(scene => scene.Name));
        Assert.Equal((Lobby, false), (OnTop, Navigator.CanContinueIdlePreloadChain));
    }

    [Theory]
    [InlineData("Classic", SceneNames.Classic), InlineData("Classic Practice", SceneNames.Practice)]
    [InlineData("Classic Elite", SceneNames.Elite), InlineData("Classic Back", Lobby), InlineData("Elite Back", Lobby)]
    [InlineData("Classic Profile", SceneNames.Profile)]
    public void Of_the_taps_during_a_preload_the_last_one_counts(string taps, string shown)
    {
        Start();
        App.Scenes.Delays[SceneNames.Elite] = 2;
        Navigator.ContinueIdlePreloadChain();
        Hand.Wait(0.5);
        foreach (var tap in taps.Split(' '))
        {
            // Taps only queue while Elite preloads for two seconds, so the lobby stays on top
            // until the wait below.
            Assert.Equal(Lobby, OnTop);
            if (tap == "Back") Back();
            else if (!LudoMivelUtilitySceneCache.Open($"{tap}Scene")) Open(Routes.OfScene($"{tap}Scene")!);
        }
        Hand.Wait(3);
        Assert.Equal(shown, OnTop);
        // A Back that cancels a queued tap is used up by it; home would otherwise have noted one.
        Assert.Empty(Home.Asked);
    }

    [Theory, InlineData(SceneNames.Elite, true), InlineData(SceneNames.GlobalCombat, false)]
    public void A_failed_preload_is_not_repeated_and_only_Global_Combat_pauses_the_chain(string scene, bool goesOn)
    {
        Start();
        Routes.GlobalCombat.Preloads = true;
        App.Scenes.Failing.Add(scene);
        Navigator.ContinueIdlePreloadChain();
        Hand.Wait(5);
        // The chain goes on to the Wallet after Elite failed, but not after Global Combat. One
        // error in five seconds means no second try.
        Assert.Equal(goesOn, IsLoaded(SceneNames.Wallet));
        Assert.Single(Errors, error => error.Contains("Loading"));
    }

    [Theory, InlineData("missing", false), InlineData("failing", true), InlineData("throwing", true)]
    [InlineData("empty", true)]
    public void A_scene_that_cannot_serve_leaves_the_lobby_usable(string fault, bool isDealtWith)
    {
        Break<StandInWallet>(SceneNames.Wallet, fault);
        // Only a scene that isn't there is refused at once. The other faults show after the load
        // has begun, so the open reports true.
        Assert.Equal(isDealtWith, Navigator.OpenWallet());
        Settle();
        Assert.Equal((Lobby, false, false), (OnTop, IsLocked(Routes.Wallet), Navigator.WalletOwnsBack));
        // A page without its controller still keeps home's own panel blocked, and the next open is
        // refused.
        Assert.Equal(fault == "empty", ShouldBlockLegacyRootOpen(HomePanelId.Wallet));
        if (fault == "empty") Assert.False(Navigator.OpenWallet());
    }

    [Theory, InlineData("missing"), InlineData("failing"), InlineData("throwing"), InlineData("empty")]
    public void A_shop_that_cannot_serve_gives_way_to_the_one_in_home(string fault)
    {
        Break<StandInShop>(SceneNames.MivelShop, fault);
        Assert.True(Navigator.OpenMivelShop(0, "offers"));
        Settle();
        // Home is asked with the tab and unblocked, yet its panel is blocked again at the end: the
        // leave holds for this one hand-over.
        Assert.Equal(["shop offers blocked=False"], Home.Asked);
        Assert.Equal((Lobby, false, false), (OnTop, IsLocked(Routes.MivelShop), IsLoaded(SceneNames.MivelShop)));
        Assert.True(ShouldBlockLegacyRootOpen(HomePanelId.MivelShop));
    }

    [Fact]
    public void What_is_on_its_way_when_home_goes_does_not_land_on_the_next_scene()
    {
        Start();
        foreach (var name in builders.Keys.Where(name => name != Elsewhere)) App.Scenes.Delays[name] = 1;
        Navigator.OpenClassic();
        LudoMivelUtilitySceneCache.Open(SceneNames.Profile);
        SettingsQuickCache.Open();
        App.Scenes.Load(Elsewhere);
        // Longer than the one-second delays, so a load that was not dropped would have landed by
        // now.
        Hand.Wait(2);
        Assert.Equal(Elsewhere, Assert.Single(App.Scenes.All).Name);
    }

    [Fact]
    public void A_fallback_lets_one_open_through_for_five_seconds()
    {
        Start();
        AuthorizeLegacyFallback(HomePanelId.LocalCup);
        Assert.False(ShouldBlockLegacyRootOpen(" Ridero_Var-Panel "));
        // Consuming must come first: it uses up the authorization, and the open is blocked again
        // right after.
        Assert.True(ConsumeLegacyFallbackAuthorization(HomePanelId.LocalCup) && ShouldBlockLegacyRootOpen("cup"));
        AuthorizeLegacyFallback(HomePanelId.LocalCup);
        app.Step(seconds: 5.1);
        Assert.True(ShouldBlockLegacyRootOpen("cup") && !ShouldBlockLegacyRootOpen("cups"));

        // Scopes nest, and disposing inner twice counts once. If it counted twice, it would end
        // outer's scope as well.
        var outer = BeginLegacyFallbackScope(HomePanelId.Elite);
        var inner = BeginLegacyFallbackScope(HomePanelId.Elite);
        inner.Dispose();
        inner.Dispose();
        Assert.False(ShouldBlockLegacyRootOpen(HomePanelId.Elite));
        outer.Dispose();
        Assert.True(ShouldBlockLegacyRootOpen(HomePanelId.Elite));
    }

    [Fact]
    public void A_scene_that_comes_back_has_its_header_over_its_list()
    {
        Start();
        Open(Routes.Wallet);
        var page = The<StandInWallet>().Node.Filled("Body");
        page.Item("TopHeader").Item("Back").Tappable();
        page.Item("PlainHeader");
        page.Filled("List").Scrolling();
        Back();
        Assert.True(LudoMivelAdditiveSceneCacheVisibility.IsButtonUnderCachedHiddenUi(page.FindBelow("Back")));
        Open(Routes.Wallet);
        // TopHeader, which has a tappable Back, moves to the end and so over List; PlainHeader
        // stays ahead of the list.
        Assert.Equal(["PlainHeader", "List", "TopHeader"], page.Children.Select(child => child.Name));
        Assert.False(LudoMivelAdditiveSceneCacheVisibility.IsUiCachedHidden(page.Root));
    }

    [Fact]
    public void With_every_route_hidden_a_frame_allocates_nothing()
    {
        Start();
        foreach (var route in Routes.All)
        {
            Open(route);
            Back();
        }
        Hand.Wait(2);
        var before = GC.GetAllocatedBytesForCurrentThread();
        app.Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Calls Start itself, after the builders are changed. An empty page has a canvas but no T; a
    /// throwing one has T, with Throws set through dynamic because the constraint doesn't know that
    /// property. Failing is set after Start.
    /// </summary>
    void Break<T>(string scene, string fault) where T : Component, new()
    {
        if (fault == "missing") builders.Remove(scene);
        if (fault == "empty") builders[scene] = () => Page().Get<Canvas>()!.Order = CanvasOrders.Route;
        if (fault == "throwing") builders[scene] = () => ((dynamic)Page().Add<T>()).Throws = true;
        Start();
        if (fault == "failing") App.Scenes.Failing.Add(scene);
    }
}
