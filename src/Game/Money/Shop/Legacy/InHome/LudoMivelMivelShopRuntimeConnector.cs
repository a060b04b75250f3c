/*
 * Wires the home's shop buttons to OpenMivelShopStatic where the shop is a panel, and wires
 * nothing where the shop has its own scene. Bootstrap sets up a resident connector and makes sure
 * of it again after a scene loads; once enabled, the connector wires in three passes. Opening
 * tries the web, then home or the scene route, and only then the panel itself. The helpers for
 * these steps and for binding a button also serve the coin card's binder.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Binds every button that opens the shop, in a home whose shop is a panel. Home's controller replaced it; shown in
/// "Legacy.Shop.InHome".
/// </summary>
[Single]
public sealed class LudoMivelMivelShopRuntimeConnector : Component
{
    public static readonly string[] ShopOpenButtonNames =
    [
        "WalletMivelShopButton", "WalletListMivelShopButton", "MivelShopButton", "MivelShopSupportButton", "ShopButton",
        "HomeDrawerMivelShopButton", "OffersBuyCoinsButton",
    ];

    public bool log;

    Routine? wiring;

    static bool HasOwnScene => LudoMivelMivelShopNavigationConfig.UseMivelShopAdditiveScene;

    public static void Bootstrap()
    {
        if (HasOwnScene || LudoMivelHomeSystemGate.SuppressLegacyBootstraps) return;
        EnsureConnector();
        // Taking the handler off first keeps it to one, however often Bootstrap runs.
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Scenes.Loaded += OnSceneLoaded;
    }

    public static void EnsureConnector()
    {
        if (!HasOwnScene)
            Resident.Ensure<LudoMivelMivelShopRuntimeConnector>(nameof(LudoMivelMivelShopRuntimeConnector));
    }

    public static void WireAllShopOpenButtons(bool log)
    {
        if (HasOwnScene || LudoMivelAAAMivelShopPanelLocator.FindPanel() is not { } panel) return;
        // The controller decides who drives the panel: without it the old binder is added, with it
        // an old binder is removed.
        if (panel.Get<LudoMivelAAAMivelShopPanelController>() is null) panel.GetOrAdd<LudoMivelMivelShopPanelBinder>();
        else RemoveLegacyBinder(panel);
        // A home need not have all these buttons: a name that is not found gives a null button and
        // is passed over.
        foreach (var name in ShopOpenButtonNames)
            if (BindButton(Find.Any(name), OpenMivelShopStatic) is not null && log)
                Log.Info($"[MivelShopRuntimeConnector] Wired {name} -> MivelShopPanel");
    }

    public static void RemoveLegacyBinder(Node panel) => panel.Get<LudoMivelMivelShopPanelBinder>()?.Destroy();

    public static void OpenMivelShopStatic()
    {
        if (TryOpenOnWeb() || TryOpenThroughHome()) return;
        if (LudoMivelAAAMivelShopPanelLocator.FindPanel() is not { } panel)
        {
            Log.Warning("[MivelShopRuntimeConnector] MivelShopPanel not found.");
            return;
        }
        var binder = panel.GetOrAdd<LudoMivelMivelShopPanelBinder>();
        Find.First<PanelManager>(inactive: true)?.OpenPanel("mivelShop");
        LudoMivelMivelShopPanelBinder.Dimmer?.Active = true;
        panel.Active = true;
        panel.Get<FadeGroup>()?.SetShown(true);
        // Called outright because a panel that was already open gets no new OnEnable. If OnEnable
        // has just loaded as well, the binder shows only the later answer.
        binder.RefreshNow();
    }

    public void WireNow() => WireAllShopOpenButtons(log);

    /// <summary>
    /// The result says whether the web shop is switched on, which is what ends the caller's search.
    /// </summary>
    internal static bool TryOpenOnWeb()
    {
        if (LudoMivelWebMivelShopLauncher.Enabled) LudoMivelWebMivelShopLauncher.Open("dashboard");
        return LudoMivelWebMivelShopLauncher.Enabled;
    }

    /// <summary>
    /// A home controller that is found, even an inactive one, takes the call and ends the search;
    /// the scene route is tried only without one.
    /// </summary>
    internal static bool TryOpenThroughHome()
    {
        var home = Find.First<LudoMivelAAAHomeController>(inactive: true);
        home?.OpenMivelShop();
        return home is not null || TryOpenScene();
    }

    internal static bool TryOpenScene() =>
        LudoMivelAdditiveRouteOwnership.TryOpenAdditiveRoute(HomePanelId.MivelShop, (float)App.Clock.RealTime);

    /// <summary>Makes it a button if it is none, and leaves its other listeners.</summary>
    internal static Button? BindButton(Node? node, Action open)
    {
        var button = node?.GetOrAdd<Button>();
        // A picture on the node has to take hits for clicks to reach the button, and it becomes
        // the graphic that the button tints.
        if (node?.Get<Picture>() is { } face) (face.TakesHits, button!.TargetGraphic) = (true, face);
        button?.Clicked.AddOnce(open);
        return button;
    }

    protected override void OnEnable()
    {
        if (HasOwnScene) Enabled = false;
        else wiring = Run(WireSoon());
    }

    protected override void OnDisable() => Stop(wiring);

    static void OnSceneLoaded(Scene scene, SceneMode mode) => EnsureConnector();

    /// <summary>
    /// Passes come after one frame, 0.25 seconds later and 1 second after that, so buttons that
    /// appear within that time are still caught. Repeats add no second listener, as BindButton uses
    /// AddOnce.
    /// </summary>
    IEnumerator WireSoon()
    {
        yield return null;
        WireNow();
        yield return Wait.RealSeconds(0.25f);
        WireNow();
        yield return Wait.RealSeconds(1);
        WireNow();
    }
}
