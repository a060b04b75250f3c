/*
 * Holds the fixed description of each feature route and finds one by id, panel or scene name.
 * Route reads these traits to decide how a scene loads, hides and blocks others. A new route needs
 * its own field and a place in All, or the lookups miss it, and a place in PreloadOrder only if
 * the idle lobby may load it. The lists must stay below the fields, because static initialisers
 * run from top to bottom and would otherwise collect nulls.
 */
using static LudoMivel.Game.LudoMivelSceneNavigator;

namespace LudoMivel.Game;

/// <summary>The feature scenes that open over home.</summary>
public static class Routes
{
    /// <summary>
    /// With KeepsLoaded switched off, a copy that is loaded but hidden, such as a preloaded one, is
    /// unloaded and loaded again on opening. It stands first in PreloadOrder, yet Preloads is false
    /// until somebody sets it.
    /// </summary>
    public static readonly RouteTraits Classic =
        new(PendingInteractiveRoute.Classic, SceneNames.Classic, "Classic", HomePanelId.Classic, "ClassicPanel")
        {
            LobbyButtons =
                ["ClassicCardButton", "DuelCardButton", "ClassicCardButtonPlayButton", "DuelCardButtonPlayButton"],
            Words = ["classic", "classicpanel", "classicscene"],
            ReloadsUnlessKept = true,
        };

    /// <summary>
    /// PreloadsAtFirst makes Preloads true only until a value is set; from then on the set value
    /// counts.
    /// </summary>
    public static readonly RouteTraits Elite =
        new(PendingInteractiveRoute.Elite, SceneNames.Elite, "Elite", HomePanelId.Elite, "ElitePanel")
        {
            LobbyButtons =
                ["EliteCardButton", "ArenaCardButton", "EliteCardButtonPlayButton", "ArenaCardButtonPlayButton"],
            Words = ["elite", "elitepanel", "elitescene"],
            PreloadsAtFirst = true,
        };

    /// <summary>
    /// The panel's name differs from the scene's, so Words lists both families of names.
    /// </summary>
    public static readonly RouteTraits LocalCup =
        new(PendingInteractiveRoute.LocalCup, SceneNames.LocalCup, "Local Cup", HomePanelId.LocalCup, "RideroVarPanel")
        {
            LobbyButtons = ["DalasiCardButton", "DalasiCardButtonPlayButton", "HeroActionJoinCupButton"],
            Words = ["localcup", "localcuppanel", "localcupscene", "riderovar", "riderovarpanel", "cup"],
        };

    /// <summary>
    /// When its preload fails, the chain is not continued from there, so LocalCup and Wallet, which
    /// come after it in PreloadOrder, have to wait.
    /// </summary>
    public static readonly RouteTraits GlobalCombat =
        new(PendingInteractiveRoute.GlobalCombat, SceneNames.GlobalCombat, "Global Combat", HomePanelId.GlobalCombat,
            "GlobalCombatPanel")
        {
            LobbyButtons = ["GlobalCombatCardButton", "GlobalCombatCardButtonPlayButton", "CombatPlayButton"],
            Words = ["globalcombat", "globalcombatpanel", "globalcombatscene", "combat"],
            FailedPreloadPausesChain = true,
        };

    public static readonly RouteTraits Practice =
        new(PendingInteractiveRoute.Practice, SceneNames.Practice, "Practice", HomePanelId.PlayFree, "PlayFreePanel")
        {
            LobbyButtons =
                ["PlayFreeFloatingButton", "HomeDrawerPlayFreeButton", "PracticeCardButton", "PlayFreeCardButton"],
            Words = ["playfree", "playfreepanel", "practice", "practicepanel", "practicescene", "practiceacademy"],
        };

    /// <summary>
    /// While open it blocks the routes that lack OpensOverWallet. It has no such leave itself,
    /// which is why MoneyHandOffs closes the shop before it opens the Wallet.
    /// </summary>
    public static readonly RouteTraits Wallet =
        new(PendingInteractiveRoute.Wallet, SceneNames.Wallet, "Wallet", HomePanelId.Wallet, "WalletPanel")
        {
            LobbyButtons =
                ["WalletButton", "HomeWalletButton", "HomeDrawerWalletButton", "CashWalletButton", "WalletCardButton"],
            Words = ["wallet", "walletpanel", "walletscene"],
            PreloadsAtFirst = true,
        };

    /// <summary>
    /// May open while the Wallet is on show, and stands before it in All so that Back reaches the
    /// shop first.
    /// </summary>
    public static readonly RouteTraits MivelShop =
        new(PendingInteractiveRoute.MivelShop, SceneNames.MivelShop, "MivelShop", HomePanelId.MivelShop,
            "MivelShopHighVisPanel")
        {
            LobbyButtons =
            [
                "CoinWalletButton", "CoinWalletCard", "MivelShopButton", "ShopButton", "HomeDrawerMivelShopButton",
                "OffersBuyCoinsButton", "WalletMivelShopButton", "WalletListMivelShopButton",
            ],
            Words = ["mivelshop", "mivelshoppanel", "mivelshopscene", "mivelshophighvispanel", "shop", "coinshop"],
            OpensOverWallet = true,
        };

    public static readonly RouteTraits MivelPay =
        new(PendingInteractiveRoute.MivelPay, SceneNames.MivelPay, "MivelPay", HomePanelId.MivelPay, "MivelPayPanel")
        {
            LobbyButtons =
            [
                "HeroActionMivelPayButton", "HomeDrawerMivelPayButton", "WalletMivelPayButton",
                "WalletListMivelPayButton", "WalletAirtimeDataButton", "WalletGiftCardButton",
            ],
            Words = ["mivelpay", "mivelpaypanel", "mivelpayscene", "pay"],
            OpensOverWallet = true,
        };

    /// <summary>Topmost first: the order in which they are offered Back.</summary>
    public static readonly IReadOnlyList<RouteTraits> All =
        [MivelShop, MivelPay, Wallet, Practice, LocalCup, GlobalCombat, Elite, Classic];

    /// <summary>The only ones that the idle lobby loads, in this order.</summary>
    public static readonly IReadOnlyList<RouteTraits> PreloadOrder = [Classic, Elite, GlobalCombat, LocalCup, Wallet];

    /// <summary>
    /// Throws when no route in All has the id, whereas the two lookups below return null.
    /// </summary>
    public static RouteTraits Of(PendingInteractiveRoute id) => All.First(route => route.Id == id);

    public static RouteTraits? OfPanel(HomePanelId panel) => All.FirstOrDefault(route => route.Panel == panel);

    /// <summary>
    /// The match is exact, letter case included.
    /// </summary>
    public static RouteTraits? OfScene(string? name) => All.FirstOrDefault(route => route.SceneName == name);
}
