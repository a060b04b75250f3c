/*
 * Lists the names and texts by which LudoMivelAAAHomeSceneProductionSanitizer recognises samples.
 * Object names are compared exactly, with case; texts are compared trimmed and without regard to
 * case.
 */
namespace LudoMivel.Game;

/// <summary>What in an authored home is only a sample.</summary>
public static class LudoMivelAAAHomeSceneDemoRegistry
{
    /// <summary>
    /// Hidden roots are switched off, not destroyed. The player names count as samples only inside
    /// a match-flow seat, since "Player" could be real text elsewhere.
    /// </summary>
    public static readonly string[]
        DestroyExactNames = ["CupGameplayDemoFinishButton", "MatchFlowRightActionButton", "PlayFreeSimulateWinButton"],
        HidePanelRoots = ["OffersPanel", "AirtimeDataPanel", "GiftCardPanel"],
        DemoWalletChipValues = ["₦12,400", "D 12,400", "12,400", "85,000 WC", "85000 WC"],
        DemoOnlineTexts = ["344 Online Now"],
        DemoPlayerNames = ["Player", "Opponent", "PLAYER000", "MIVEL0000"];

    /// <summary>A name that ends in "Template" always stays.</summary>
    public static readonly string[] DestroyByPrefix =
    [
        "RewardsCenterDailyRow_", "RewardsReferRow_", "DuelEntry_", "ArenaEntry_", "HistoryTxnRow_", "HistoryGameRow_",
        "SupportTicketRow", "SupportChatMessage_", "NotificationsNotice_", "CombatLeaderRow", "CombatTierRow",
        "CupLeaderRow", "CupTierRow",
    ];
}
