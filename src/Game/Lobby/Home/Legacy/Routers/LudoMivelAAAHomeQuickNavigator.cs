/*
 * Each opener goes through Open, which first hides the panels known by field or by name and then
 * activates one and moves it last among its siblings. The home root is not hidden with them, so
 * ShowHome only has to clear the panels and make sure the root is active. The shop can leave this
 * path for a web launcher or an additive route.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Switches between the lobby and its panels by showing and hiding them. <see cref="LudoMivelAAAHomeController"/>
/// replaced it; shown in "Legacy.Home.Navigator".
/// </summary>
public sealed class LudoMivelAAAHomeQuickNavigator : Component
{
    static readonly string[] KnownPanels =
    [
        "WalletPanel", "ProfilePanel", "SupportPanel", "SettingsPanel", "DuelPanel", "ArenaPanel", "LocalCupPanel",
        "RideroVarPanel", "GlobalCombatPanel", "DailyBonusPanel", "MivelShopPanel", "RewardsCenterPanel", "OffersPanel",
    ];

    [MayBeEmpty]
    public Node? homeRoot, walletPanel, profilePanel, supportPanel, settingsPanel, duelPanel, arenaPanel, localCupPanel,
        globalCombatPanel, dailyBonusPanel, mivelShopPanel;

    public void ShowHome()
    {
        HideKnownPanels();
        homeRoot.OrNull()?.Active = true;
    }

    public void OpenWallet() => Open(walletPanel, "WalletPanel");

    public void OpenProfile() => Open(profilePanel, "ProfilePanel");

    public void OpenSupport() => Open(supportPanel, "SupportPanel");

    public void OpenSettings() => Open(settingsPanel, "SettingsPanel");

    public void OpenDuel() => Open(duelPanel, "DuelPanel");

    public void OpenArena() => Open(arenaPanel, "ArenaPanel");

    /// <summary>
    /// Stores what the search finds in the field, so later calls reuse it and HideKnownPanels
    /// reaches it through the field too.
    /// </summary>
    public void OpenLocalCup() => Open(
        localCupPanel = localCupPanel.OrNull() ?? LudoMivelHomeSystem.FindHomeSceneObject("RideroVarPanel"),
        "RideroVarPanel");

    public void OpenGlobalCombat() => Open(globalCombatPanel, "GlobalCombatPanel");

    public void OpenDailyBonus() => Open(dailyBonusPanel, "DailyBonusPanel");

    public void OpenMivelShop()
    {
        var tapTime = (float)App.Clock.RealTime;
        // The web launcher wins when enabled, then the additive route; the local panel opens only
        // when that route answers false. In the first two cases no panel is hidden here.
        if (LudoMivelWebMivelShopLauncher.Enabled) LudoMivelWebMivelShopLauncher.Open("dashboard");
        else if (!LudoMivelAdditiveRouteOwnership.TryOpenAdditiveRoute(HomePanelId.MivelShop, tapTime))
            Open(mivelShopPanel, "MivelShopPanel");
    }

    void Open(Node? panel, string name)
    {
        // Hiding comes before activating because the wanted panel is itself among those hidden.
        HideKnownPanels();
        panel = panel.OrNull() ?? LudoMivelHomeSystem.FindHomeSceneObject(name);
        if (panel is null) Log.Info($"[LudoMivelAAAHomeQuickNavigator] Panel not found: {name}.");
        panel?.Active = true;
        panel?.MoveLast();
    }

    void HideKnownPanels()
    {
        // A panel may be listed by field and again by name, which only sets it inactive twice.
        // RewardsCenterPanel and OffersPanel have no field and are reached by name alone.
        Node?[] panels =
        [
            walletPanel, profilePanel, supportPanel, settingsPanel, duelPanel, arenaPanel, localCupPanel,
            globalCombatPanel, dailyBonusPanel, mivelShopPanel,
            .. KnownPanels.Select(LudoMivelHomeSystem.FindHomeSceneObject),
        ];
        foreach (var panel in panels) panel.OrNull()?.Active = false;
    }
}
