using Router = LudoMivel.Game.LudoMivelWebViewDeepLinkRouter;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class LinkTests : IDisposable
{
    const string Elsewhere = "Elsewhere";

    readonly TestApp app = new();
    readonly List<string> handled = [];

    public LinkTests()
    {
        App.Scenes.Register(HomeScene.Entry, new(SceneNames.Classic, _ => Stage.Canvas("Canvas").Add<Classic>()));
        foreach (var name in (string[])[SceneNames.Splash, SceneNames.Login, SceneNames.Gameplay, Elsewhere])
            App.Scenes.Register(new SceneEntry(name, _ => { }));
        Router.DeepLinkHandled += handled.Add;
    }

    public void Dispose()
    {
        Router.DeepLinkHandled -= handled.Add;
        app.Dispose();
    }

    /// <summary>
    /// Spaces around a link and its letter case do not matter, nor does a query on a known host.
    /// The auth link is refused although other code reads it, and no scene is registered here for
    /// elite.
    /// </summary>
    [Theory]
    [InlineData(" LUDOMIVEL://Home ", true)]
    [InlineData("ludomivel://return?source=kyc", true)]
    [InlineData("ludomivel://auth?code=1", false)]
    [InlineData("ludomivel://nowhere", false)]
    [InlineData("ludomivel://elite", false)]
    [InlineData("https://home", false)]
    [InlineData(null, false)]
    public void Only_known_links_to_what_exists_are_taken(string? link, bool isTaken)
    {
        Start(SceneNames.Home);
        var home = App.Scenes.Active;
        Assert.Equal(isTaken, Router.TryHandle(link, "test"));
        Hand.Wait(1);

        Assert.Equal(isTaken ? 1 : 0, handled.Count);
        // A taken link to home must keep the very scene that is active, not load it afresh. The
        // wait before this gives a late load time to show.
        Assert.Same(home, App.Scenes.Active);
    }

    [Fact]
    public void News_is_told_at_once_to_all_and_a_quick_repeat_is_dropped()
    {
        Start(SceneNames.Gameplay);
        var heard = new List<bool>();
        Action<bool> listeners = _ => throw new InvalidOperationException();
        // The event receives one combined delegate whose first part throws. Invoked as a whole it
        // would stop there, so heard fills only if each listener is called on its own.
        Router.PaymentCheckoutReturned += listeners += heard.Add;
        // The second link comes 1.4 after the first and counts again; the third comes 0.2 after
        // the second and is dropped, although its letter case differs. The last carries other news
        // and is told at once. TryHandle returns true even for the dropped one.
        foreach (var (host, pause) in new[] { ("complete", 1.4), ("COMPLETE", 0.2), ("complete", 0), ("cancelled", 0) })
        {
            Assert.True(Router.TryHandle($"ludomivel://payment-{host}", "test"));
            Hand.Wait(pause);
        }
        Router.PaymentCheckoutReturned -= listeners;

        Assert.Equal([true, true, false], heard);
    }

    [Theory]
    [InlineData(SceneNames.Splash, true)]
    [InlineData(SceneNames.Gameplay, true)]
    [InlineData(SceneNames.Login, false)]
    [InlineData(Elsewhere, false)]
    public void A_link_to_a_screen_waits_for_start_match_and_sign_in(string scene, bool isSignedIn)
    {
        ((AppLinksStandIn)App.Device.Links).Latest = "ludomivel://classic";
        Start(scene, isSignedIn);
        Hand.Wait(5);
        Assert.Equal([scene], App.Scenes.All.Select(loaded => loaded.Name));
        Assert.Empty(handled);

        SignedIn.As(7);
        App.Scenes.Load(SceneNames.Home);
        Hand.WaitUntil(() => LudoMivelSceneNavigator.AnyClassicOwnsBack);
        Assert.Equal(["classic"], handled);
    }

    [Fact]
    public void A_link_from_outside_closes_the_page_and_brings_home_along_as_the_way_back()
    {
        Start(Elsewhere);
        LudoMivelInAppWebView.Open(Sites.Current.LegalPage("terms"));
        App.Device.Links.Follow("ludomivel://classic");
        Hand.WaitUntil(() => LudoMivelSceneNavigator.AnyClassicOwnsBack);
        Hand.Wait(1);
        Hand.Back();
        Hand.Wait(1);

        Assert.False(LudoMivelSceneNavigator.AnyClassicOwnsBack);
        Assert.Equal(SceneNames.Home, App.Scenes.Active!.Name);
    }

    /// <summary>
    /// Names match in any letter case and the last repeat wins, even an unreadable one: OFFER_ID=3
    /// followed by offer_id=x gives 0. Text that is no amount or currency code comes out empty, so
    /// a link cannot place a message on the screen.
    /// </summary>
    [Theory]
    [InlineData("?offer_id=12&min_deposit=500&currency_code=GMD", 12, "500", "GMD")]
    [InlineData("?OFFER_ID=3&offer_id=x&Min_Deposit=7&min_deposit=2%2E50&currency_code", 0, "2.50", "")]
    [InlineData("?min_deposit=Call+700+9999&currency_code=Now!", 0, "", "")]
    [InlineData("", 0, "", "")]
    public void A_deposit_link_names_its_offer(string query, int offer, string least, string currency) =>
        Assert.Equal(new(offer, least, currency), DepositLink.Read(new("ludomivel://deposit" + query)));

    static void Start(string scene, bool isSignedIn = true)
    {
        if (isSignedIn) SignedIn.As(7);
        App.Start(new([], [Router.Bootstrap], [], []), scene);
        Hand.Frame();
    }

    sealed class Classic : Component, IRouteScene<LudoMivelClassicSceneState>
    {
        public bool Initialize(
            LudoMivelSceneNavigator navigator, HomeLobby home, LudoMivelClassicSceneState state, float tapTime) => true;

        public bool Focus(LudoMivelClassicSceneState state, float tapTime) => true;
        public LudoMivelClassicSceneState CaptureState() => new();
        public void HideForCache() { }
        public void PrepareForUnload() { }
        /// <summary>
        /// False leaves the back press to the navigator, which then returns to home.
        /// </summary>
        public bool TryHandleBack() => false;
    }
}
