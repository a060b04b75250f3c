/*
 * Forwards lobby figures to the single data hub, so that a writer needs no reference to it. Each
 * call finds the hub, or makes it if there is none, and hands the values on; cleaning, comparing
 * and announcing are left to the hub. Nothing is kept here.
 */
namespace LudoMivel.Game;

/// <summary>The way into the home data hub for writers that hold no hub.</summary>
public static class LudoMivelHomeBackendSink
{
    /// <summary>
    /// Looked up on each use rather than stored, so a destroyed hub is not held on to. Even reading
    /// this may create the hub's node.
    /// </summary>
    static LudoMivelHomeDataHub Hub => LudoMivelHomeDataHub.FindOrCreate();

    public static void ApplySnapshot(LudoMivelHomeSnapshot snapshot) => Hub.ApplySnapshot(snapshot);

    /// <summary>
    /// The empty initial makes the hub derive one from the name.
    /// </summary>
    public static void ApplyIdentity(string playerName) => Hub.ApplyIdentity(playerName, "");

    public static void ApplyWallet(string currencyCode, string walletBalance, string wyvornCoins) =>
        Hub.ApplyWallet(currencyCode, walletBalance, wyvornCoins);

    /// <summary>
    /// The hub keeps counts as text, so 0 arrives as "0".
    /// </summary>
    public static void ApplyNotifications(int unreadCount) => Hub.ApplyNotifications($"{unreadCount}");

    public static void ApplyGlobalCombat(string title, string subtitle, string prizePool, string entryLabel,
        string joinedLabel, string leftLabel, string timerLabel, bool enabled) =>
        Hub.ApplyGlobalCombat(title, subtitle, prizePool, entryLabel, joinedLabel, leftLabel, timerLabel, enabled);

    public static void ApplyLaunchConfig(bool duelEnabled, bool arenaEnabled, bool practiceEnabled,
        bool combatEnabled, bool rideroVarEnabled) =>
        Hub.ApplyLaunchConfig(duelEnabled, arenaEnabled, practiceEnabled, combatEnabled, rideroVarEnabled);

    public static void ApplyDailyBonus(bool available, string title, string subtitle) =>
        Hub.ApplyDailyBonus(available, title, subtitle);

    public static void ApplyStats(string onlineNow, string liveMatches, string paidToday) =>
        Hub.ApplyStats(onlineNow, liveMatches, paidToday);

    /// <summary>
    /// Null fee lists are allowed, and the hub turns them into empty ones.
    /// </summary>
    public static void ApplyEntryFees(int[]? duelEntryFees, int[]? arenaEntryFees, float platformFeePercent,
        float arenaFirstPercent, float arenaSecondPercent) =>
        Hub.ApplyEntryFees(duelEntryFees, arenaEntryFees, platformFeePercent, arenaFirstPercent, arenaSecondPercent);
}
