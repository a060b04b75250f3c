/*
 * Looks up buttons by name in the active scene and binds them to panels, drawers or the shop,
 * going through the Buttons table row by row. BindAll runs on enable, on start and whenever the
 * managers are set. The open methods look for a missing manager again at each tap, so one that
 * appears later is still found. Notifications and the shop go to the home controller first, if
 * there is one.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Ties buttons that it finds by name to the panel and drawer managers. <see cref="LudoMivelAAAHomeController"/>
/// replaced it; shown in "Legacy.Home.Router".
/// </summary>
public sealed class HomeHardNavigationRouter : Component
{
    const string Tag = "[HomeHardNavigationRouter]";

    [MayBeEmpty] public DrawerManager? drawerManager;
    [MayBeEmpty] public PanelManager? panelManager;
    public bool logClicks = true;

    static LudoMivelAAAHomeController? Home => Find.First<LudoMivelAAAHomeController>(inactive: true);

    /// <summary>Of a row's names, the first that exists is bound.</summary>
    (string[] Names, Action Tapped)[] Buttons =>
    [
        (["DalasiCardButton", "RideroVarCard"], () => OpenDrawer("dalasi")),
        (["GlobalCombatCardButton", "GlobalCombatCard"], () => OpenDrawer("combat")),
        (["ProfileButton", "HomeMenuButton", "HomeDrawerProfileButton"], () => OpenPanel("profile")),
        (["NotificationButton"], () => OpenPanel("notifications")),
        (["DailyBonusCard"], () => OpenPanel("dailyBonus")),
        (["CoinWalletCard", "CoinWalletButton"], () => OpenPanel("wallet")),
        (["MivelShopButton"], OpenMivelShopExact),
        (["AISupportButton", "NavSupportButton", "NavSupport", "SupportButton"], () => OpenPanel("support")),
        (["NavHome"], () => Note("Home already open")),
        (["NavWallet"], () => OpenPanel("wallet")),
        (["NavProfile", "NavHistory"], () => OpenPanel("profile")),
        (["NavSupport", "NavSettings"], () => OpenPanel("support")),
    ];

    public void AutoWire()
    {
        // A manager that is still alive is kept; an empty or destroyed one is searched for again,
        // inactive ones included.
        drawerManager = drawerManager.OrNull() ?? Find.First<DrawerManager>(inactive: true);
        panelManager = panelManager.OrNull() ?? Find.First<PanelManager>(inactive: true);
    }

    public void BindAll()
    {
        AutoWire();
        foreach (var (names, tapped) in Buttons)
        {
            // Without a "ProfileButton", for example, "HomeMenuButton" is bound and
            // "HomeDrawerProfileButton" stays unbound even if it exists. The warning for an empty
            // row gives only its first name.
            if (names.Select(InActiveScene).FirstOrDefault(node => node is not null) is { } button)
            {
                button.Bind(tapped);
                Note($"Wired: {button.Name}");
            }
            else if (logClicks) Log.Warning($"{Tag} Missing button object: {names[0]}");
        }
    }

    public void SetManagers(PanelManager? panels, DrawerManager? drawers)
    {
        (panelManager, drawerManager) = (panels, drawers);
        // Either manager may be null, because BindAll starts with AutoWire, which searches for it.
        BindAll();
    }

    public void OpenPanel(string id)
    {
        AutoWire();
        // Tested before the panel manager, so notifications open through the home controller even
        // when there is no manager.
        if (id == "notifications" && Home is { } home) home.OpenNotifications();
        else if (panelManager is null) Log.Error($"{Tag} PanelManager missing. Cannot open panel: {id}");
        else
        {
            Note($"Opening panel: {id}");
            panelManager.OpenPanel(id);
        }
    }

    public void OpenDrawer(string id)
    {
        AutoWire();
        // AutoWire has just refreshed the field, so a plain null test is enough here.
        if (drawerManager is null) Log.Error($"{Tag} DrawerManager missing. Cannot open drawer: {id}");
        else
        {
            Note($"Opening drawer: {id}");
            drawerManager.OpenDrawer(id);
        }
    }

    public void OpenMivelShopExact()
    {
        if (Home is { } home) home.OpenMivelShop();
        else OpenPanel("mivelShop");
    }

    protected override void OnEnable() => BindAll();

    /// <summary>
    /// A second pass, which picks up buttons that have appeared since the component was enabled.
    /// </summary>
    protected override void OnStart() => BindAll();

    /// <summary>
    /// Keeps to the active scene, so that a button of the same name in another loaded scene isn't
    /// bound by mistake. Inactive nodes are searched too, which lets buttons in a closed drawer be
    /// bound before it opens.
    /// </summary>
    static Node? InActiveScene(string name) => App.Scenes.Active is { IsValid: true } scene
        ? Find.Named(name, inactive: true).FirstOrDefault(node => node.Scene == scene)
        : Find.Named(name).FirstOrDefault();

    /// <summary>
    /// Turning logClicks off silences the notes and the missing button warnings, but not the errors
    /// about missing managers. The notes appear only in debug builds.
    /// </summary>
    void Note(string message)
    {
        if (logClicks) LudoMivelAAAProductionLog.Navigation($"{Tag} {message}");
    }
}
