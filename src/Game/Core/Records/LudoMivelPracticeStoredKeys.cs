/*
 * Names the settings that hold the practice academy's state, and lists in Personal those to be
 * removed when the player changes. It only holds the keys; reading, writing and deleting are the
 * callers' work.
 */
namespace LudoMivel.Game;

/// <summary>Where the academy's last known state is stored. Flags are 1 and 0.</summary>
public static class LudoMivelPracticeStoredKeys
{
    /// <summary>
    /// The texts are the keys on the device, so changing one loses the value stored under it. A new
    /// key must also be added to Personal if it belongs to one player; RewardWalletType and
    /// HistorySource are not in that list.
    /// </summary>
    public const string
        GamesCompleted = "PracticeAcademyGamesCompleted",
        MaxGames = "PracticeAcademyMaxGames",
        Graduated = "PracticeAcademyGraduated",
        WinnerRewardAmount = "PracticeAcademyWinnerRewardAmount",
        RewardCurrencyCode = "PracticeAcademyRewardCurrencyCode",
        EntryFeeId = "PracticeAcademyEntryFeeId",
        FirstDepositBonusPercent = "PracticeAcademyFirstDepositBonusPercent",
        BonusUnlocked = "PracticeAcademyBonusUnlocked",
        BonusClaimed = "PracticeAcademyBonusClaimed",
        Enabled = "PracticeAcademyEnabled",
        Visible = "PracticeAcademyVisible",
        Reason = "PracticeAcademyReason",
        RewardWalletType = "PracticeRewardWalletType",
        HistorySource = "PracticeHistorySource",
        Wins = "PlayFreeWins",
        Earned = "PlayFreePracticeEarned",
        GraduateBadge = "LUDOMIVEL_PLAYFREE_GRADUATED";

    /// <summary>What the next player on this device must not find.</summary>
    public static readonly string[] Personal =
    [
        GamesCompleted, MaxGames, Graduated, WinnerRewardAmount, RewardCurrencyCode, EntryFeeId,
        FirstDepositBonusPercent, BonusUnlocked, BonusClaimed, Enabled, Visible, Reason, Wins, Earned, GraduateBadge,
    ];
}
