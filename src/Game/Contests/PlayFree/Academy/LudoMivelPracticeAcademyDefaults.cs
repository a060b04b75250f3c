namespace LudoMivel.Game;

/// <summary>What holds for the academy unless the backend says otherwise.</summary>
public static class LudoMivelPracticeAcademyDefaults
{
    public const int DefaultMaxGames = 50, MatchSeconds = MatchClocks.Duel;
    public const float DefaultWinnerReward = 1;
    public const string DefaultRewardCurrency = "", ModeKey = "practice_duel",
        RewardWalletType = "withdrawable_balance", HistorySource = "practice_academy";
}
