/*
 * Turns the key of a hero button into one call, either to the web contest center or to the home
 * controller. The switch only picks the action; the Invoke after it runs it, or does nothing if
 * none was picked.
 */
namespace LudoMivel.Game;

/// <summary>Where the action keys of the hero's buttons lead.</summary>
static class LobbyActions
{
    public static void Perform(string? key, LudoMivelAAAHomeController? home)
    {
        // The order of the arms matters. Leaderboards, results and prize tiers stand before the
        // check for home and so work without it, while any other key then does nothing. With a
        // home, a null key or one without an arm, such as "cup", opens RideroVar.
        Action? action = key switch
        {
            "cup_results" or "cup_leaderboard" => () => LudoMivelWebContestCenterLauncher.OpenLocalCup("leaderboard"),
            "combat_results" or "combat_leaderboard" => () =>
                LudoMivelWebContestCenterLauncher.OpenGlobalCombat("leaderboard"),
            "combat_prize_tiers" => () => LudoMivelWebContestCenterLauncher.OpenGlobalCombat("tiers"),
            _ when home == null => null,
            "classic" or "duel" => home.OpenClassic,
            "arena" => home.OpenArena,
            "elite" => home.OpenElite,
            "combat" => home.OpenGlobalCombat,
            // Home itself leads a player whose practice is over to the graduation.
            "playfree" => home.OpenPlayFree,
            "playfree_rules" => home.OpenPlayFreeRules,
            "deposit" => home.OpenDeposit,
            "withdraw" => home.OpenWithdraw,
            "wallet" => home.OpenWallet,
            "pay" => home.OpenMivelPay,
            "shop" => home.OpenMivelShop,
            "rewards" => home.OpenDailyReward,
            "refer" => home.OpenReferEarn,
            "profile" => home.OpenProfile,
            "history" => home.OpenTransactionHistory,
            "notifications" => home.OpenNotifications,
            "support" => home.OpenSupport,
            _ => home.OpenRideroVar,
        };
        action?.Invoke();
    }
}
