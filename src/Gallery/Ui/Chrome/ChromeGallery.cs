/*
 * Gathers the gallery entries for what surrounds the screens and builds the connectivity, network
 * card and badge remover pages itself; the other entries go to their own sample classes. Each
 * entry starts from Page, and the longer ones put a scrolling Wall on it, on which Shelf objects
 * hold the captioned samples. PillSample keeps a pill in one fixed state, so every state can be
 * seen side by side whatever the real network does.
 */
using static LudoMivel.Game.NetworkQualityMonitor;

namespace LudoMivel.Gallery;

/// <summary>What lies over and behind the screens: pill, status strips, overlay cards, headers and themes.</summary>
public static class ChromeGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Chrome.Connectivity", _ => Connectivity(Page())),
        new("Chrome.NetworkCard", _ => NetworkCard(Page())),
        new("Chrome.Overlays", _ => OverlaySamples.Cards(Page())),
        new("Chrome.DeleteAccount", _ => OverlaySamples.DeleteAccount(Page())),
        new("Chrome.Headers", _ => HeaderSamples.Build(Page())),
        new("Chrome.Themes", _ => ThemeSamples.Build(Wall(Page()))),
        new("Chrome.BlockedTaps", _ => BlockedTaps.Build(Page())),
        new("Legacy.NetworkIndicators", _ => Removers(Wall(Page()))),
    ];

    static Node Page()
    {
        Stage.Input();
        return Stage.Canvas("ChromeCanvas").Backed().Filled("SafeAreaRoot");
    }

    /// <summary>
    /// The wall starts 80 below the top, which leaves a strip free above the scrolling samples.
    /// </summary>
    static Node Wall(Node page) => page.Filled("Wall", top: 80).Scrolling(spacing: 16).Padded(40);

    /// <summary>The live pill at the top, and below it every state at twice its size.</summary>
    static void Connectivity(Node page)
    {
        // Link is null outside a match. Reached has three values: null while no answer has come,
        // false when the backend cannot be reached, true when it can.
        const Reachability wifi = Reachability.LocalNetwork;
        (string Name, Reachability Reach, MatchLink? Link, bool? Reached)[] states =
        [
            ("No answer yet", wifi, null, null), ("Wi-Fi", wifi, null, true),
            ("Mobile data", Reachability.Carrier, null, true), ("No backend", wifi, null, false),
            ("No network", Reachability.None, null, null), ("Joining", wifi, new(true, NetworkQuality.None, 0), true),
            ("Good match", wifi, new(true, NetworkQuality.Good, 85), true),
            ("Slow match", wifi, new(true, NetworkQuality.Poor, 420), true),
            ("Dropped", wifi, new(false, NetworkQuality.None, 0), true),
        ];
        ChromeScene.Carry();
        var wall = Wall(page);
        var pills = new Shelf(wall, "The pill", 300, 100);
        foreach (var (name, reach, link, reached) in states)
        {
            var root = Doubled(pills.Place(name)).Carrying<Canvas>();
            // The pill's parts must exist before PillSample starts, because its OnStart looks for
            // them below the same node.
            ChromeScene.Pill(root);
            root.Add<PillSample>(sample => sample.Signal = ConnectivitySignal.Judge(reach, link, reached));
        }
        var strips = new Shelf(wall, "Status strips", 950, 96);
        Doubled(strips.Place("Bars and battery")).BarsAndBattery<LudoMivelBarsAndBatteryStatusBar>();
        Doubled(strips.Place("Fixed colours")).BarsAndBattery<LudoMivelStatusBarRuntime>();
        Doubled(strips.Place("Kind of network")).NetworkStatus();
        strips.Place("Built by the home installer")
            .Add<LudoMivelCinematicHomeAutoInstaller>(installer => installer.AddCinematicIntroAnimator = false);
    }

    static void NetworkCard(Node page)
    {
        page.Centred("Hint", 900, 60)
            .Write("The card stands in for the pill on home", 36, Font.Regular, AppVisualPalette.Muted);
        ChromeScene.Carry();
        // The name passed here is that of this page's own entry in Entries, so the two must be
        // changed together.
        ChromeScene.NetworkCard(shownOn: "Chrome.NetworkCard");
    }

    static void Removers(Node wall)
    {
        var shelf = new Shelf(wall, "Only the names that are spared keep their badge", 300, 70);
        // The place is called name plus a question mark, so only the badge inside it bears the
        // exact name under test.
        foreach (var name in (string[])["NetworkIndicator", "NetworkBadge", "GlobalNetworkHud", "NetworkStatus"])
            Badge(shelf.Place(name + "?").Filled(name));
        // This badge has a neutral name, which leaves its component as the only thing to know it
        // by.
        Badge(shelf.Place("By its component").Filled("Badge")).Add<NetworkStatusIndicator>();
        // The removers are added after the badges, so they have something to find, and on nodes of
        // their own outside the wall.
        new Node("FinalKiller").Add<LudoMivelOldNetworkIndicatorFinalKiller>();
        new Node("Killer").Add<LudoMivelOldNetworkIndicatorKiller>();
        new Node("Guard").Add<LudoMivelRuntimeNetworkStatusGuard>();

        static Node Badge(Node node) => node.Surface(SurfaceLook.Navy).Node
            .With(badge => badge.Filled("Text").Write("WiFi", 32, Font.Bold, AppVisualPalette.Text));
    }

    /// <summary>
    /// The anchors give the child half the width and height of its place, and the scale of 2 makes
    /// it fill the place again. In a place of 300 by 100 the content is laid out at 150 by 50 and
    /// drawn at twice its size.
    /// </summary>
    static Node Doubled(Node place)
    {
        var half = place.Between("Doubled", 0.25f, 0.25f, 0.75f, 0.75f);
        half.Box.Scale = new(2);
        return half;
    }

    sealed class PillSample : Component
    {
        /// <summary>
        /// Null until OnStart has run, which is why OnUpdate checks it.
        /// </summary>
        PillLook? look;

        public ConnectivitySignal Signal { get; set; }

        protected override void OnStart()
        {
            look = new(PillParts.Below(Node)!);
            // The state is shown without animation, so the sample does not begin with a change
            // from some other state.
            look.Show(Signal, animated: false);
            look.SetVisible(true);
        }

        /// <summary>
        /// The unscaled step keeps the pill moving even when the game's time is slowed or stopped.
        /// </summary>
        protected override void OnUpdate() => look?.Move(App.Clock.UnscaledStep);
    }
}
