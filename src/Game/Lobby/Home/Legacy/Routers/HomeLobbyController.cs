/*
 * Wires the buttons in its fields to panels and drawers, which it opens by id through their
 * managers. The three Set methods replace fields and end by wiring the buttons again. Ids and
 * managers are read at the tap, so a change to them works at once, whereas a changed button field
 * needs another BindButtons. A missing manager ends in a toast that names the id.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Ties the buttons that it is given to the panel and drawer managers. <see cref="LudoMivelAAAHomeController"/>
/// replaced it; shown in "Legacy.Home.Controller".
/// </summary>
public sealed class HomeLobbyController : Component
{
    [MayBeEmpty] public PanelManager? panelManager;
    [MayBeEmpty] public DrawerManager? drawerManager;
    [MayBeEmpty] public ScrollView? homeScrollRect;

    [MayBeEmpty]
    public Button? profileButton, walletButton, notificationButton, settingsButton, rideroVarButton, globalCombatButton,
        dailyBonusButton, mivelShopButton, supportButton, navHomeButton, navWalletButton, navProfileButton,
        navSupportButton;

    public string profilePanelId = "profile", walletPanelId = "wallet", notificationsPanelId = "notifications",
        settingsPanelId = "settings", dailyBonusPanelId = "dailyBonus", mivelShopPanelId = "mivelShop",
        supportPanelId = "support", dalasiDrawerId = "dalasi", combatDrawerId = "combat";

    public static void Toast(string message) => OlderLobbyWords.Toast("[HomeLobby]", message);

    public void AutoWireManagers()
    {
        // The manager already held comes first, then the hub's, then whichever a search finds. The
        // drawer manager has no such stop at the hub.
        panelManager =
            panelManager.OrNull() ?? GameManager.Instance?.Panels ?? Find.First<PanelManager>(inactive: true);
        drawerManager = drawerManager.OrNull() ?? Find.First<DrawerManager>(inactive: true);
    }

    public void BindButtons()
    {
        // The first three calls pair a lobby button with its twin in the bottom navigation, so
        // both read the same id. Fields are passed on without a null check, since a lobby need not
        // have every button.
        OlderLobbyWords.WireAll(() => OpenPanel(profilePanelId), profileButton, navProfileButton);
        OlderLobbyWords.WireAll(() => OpenPanel(walletPanelId), walletButton, navWalletButton);
        OlderLobbyWords.WireAll(() => OpenPanel(supportPanelId), supportButton, navSupportButton);
        notificationButton.Wire(() => OpenPanel(notificationsPanelId));
        settingsButton.Wire(() => OpenPanel(settingsPanelId));
        rideroVarButton.Wire(() => OpenDrawer(dalasiDrawerId));
        globalCombatButton.Wire(() => OpenDrawer(combatDrawerId));
        dailyBonusButton.Wire(() => OpenPanel(dailyBonusPanelId));
        mivelShopButton.Wire(() => OpenPanel(mivelShopPanelId));
        // Home is the view already on show, so its button scrolls up instead of opening a panel.
        navHomeButton.Wire(ScrollTop);
    }

    /// <summary>
    /// Replaces all the button fields and the scroll, so a null argument drops the earlier
    /// reference. Whatever comes in as historyOrProfile opens the profile panel, and
    /// settingsOrSupport opens support.
    /// </summary>
    public void SetReferences(Button? profile, Button? wallet, Button? notifications, Button? settings, Button? dalasi,
        Button? combat, Button? daily, Button? shop, Button? support, Button? home, Button? navWallet,
        Button? historyOrProfile, Button? settingsOrSupport, ScrollView? scroll)
    {
        (profileButton, walletButton, notificationButton, settingsButton) = (profile, wallet, notifications, settings);
        (rideroVarButton, globalCombatButton, dailyBonusButton) = (dalasi, combat, daily);
        (mivelShopButton, supportButton, homeScrollRect) = (shop, support, scroll);
        // Must stay last: this call does the wiring, and it covers just the buttons whose fields
        // are set by then.
        SetBottomNavigation(home, navWallet, historyOrProfile, settingsOrSupport);
    }

    public void SetBottomNavigation(Button? home, Button? wallet, Button? profile, Button? support)
    {
        (navHomeButton, navWalletButton, navProfileButton, navSupportButton) = (home, wallet, profile, support);
        // Wires the whole set, not only the four buttons given here.
        BindButtons();
    }

    public void SetManagers(PanelManager? panels, DrawerManager? drawers)
    {
        (panelManager, drawerManager) = (panels, drawers);
        // Null is allowed for either manager: wiring doesn't touch them, and the next OpenPanel or
        // OpenDrawer looks them up.
        BindButtons();
    }

    public void ScrollTop()
    {
        // A height of 1 is the top of the scroll. Without a scroll this step is passed over and
        // the toast still shows.
        homeScrollRect.OrNull()?.Position = new(0, 1);
        Toast("Home");
    }

    public void OpenPanel(string id)
    {
        AutoWireManagers();
        if (panelManager is null) Toast($"PanelManager missing: {id}");
        else panelManager.OpenPanel(id);
    }

    public void OpenDrawer(string id)
    {
        AutoWireManagers();
        if (drawerManager is null) Toast($"DrawerManager missing: {id}");
        else drawerManager.OpenDrawer(id);
    }

    protected override void OnEnable()
    {
        AutoWireManagers();
        // Runs at each enable, so button fields that were changed while the component was off are
        // wired now.
        BindButtons();
    }
}
