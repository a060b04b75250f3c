using System.Globalization;
using static LudoMivel.Game.LudoMivelPracticeAcademyDefaults;
using Keys = LudoMivel.Game.LudoMivelPracticeStoredKeys;

namespace LudoMivel.Game;

/// <summary>Where a player stands in the academy.</summary>
public sealed record AcademyState(
    bool IsVisible, bool IsEnabled, bool IsGraduated, int GamesCompleted, int GamesLeft, int MaxGames,
    float WinnerRewardAmount, string RewardCurrencyCode, int EntryFeeId, int EntryAmount,
    float FirstDepositBonusPercent, bool BonusUnlocked, bool BonusClaimed, string Reason, int Wins, float Earned)
{
    const float UsualLeastDeposit = 100;

    /// <summary>That earns a graduate the bonus.</summary>
    public float LeastDeposit { get; init; } = UsualLeastDeposit;

    /// <summary>However large the deposit is; 0 while it is not known.</summary>
    public float MostBonus { get; init; }

    /// <summary>What the bonus comes to at most, as it follows its percentage; empty while it is not known.</summary>
    public string UpToMostBonus => MostBonus > 0 ? ", up to " + Cash(MostBonus) : "";

    public bool IsOver => IsGraduated || GamesLeft < 1 || GamesCompleted >= MaxGames;

    public float Progress => Math.Clamp((float)GamesCompleted / MaxGames, 0, 1);

    /// <summary>Without a stored state the academy is hidden and closed until the backend answers.</summary>
    public static AcademyState Load()
    {
        var store = App.Settings;
        bool Flag(string key) => store.GetInt(key) == 1;
        var played = Math.Max(0, store.GetInt(Keys.GamesCompleted));
        var most = Math.Max(1, store.GetInt(Keys.MaxGames, DefaultMaxGames));
        return new(Flag(Keys.Visible), Flag(Keys.Enabled), Flag(Keys.Graduated), played, Math.Max(0, most - played),
            most, store.GetFloat(Keys.WinnerRewardAmount, DefaultWinnerReward),
            store.GetText(Keys.RewardCurrencyCode, DefaultRewardCurrency), store.GetInt(Keys.EntryFeeId),
            EntryAmount: 0, store.GetFloat(Keys.FirstDepositBonusPercent), Flag(Keys.BonusUnlocked),
            Flag(Keys.BonusClaimed), store.GetText(Keys.Reason), store.GetInt(Keys.Wins), store.GetFloat(Keys.Earned));
    }

    public static AcademyState Of(LudoMivelPracticeAcademyPractice sent, LudoMivelPracticeAcademyUi? ui)
    {
        var (played, left) = (Math.Max(0, sent.games_completed), Math.Max(0, sent.games_left));
        var most = sent.max_games > 0 ? sent.max_games : DefaultMaxGames;
        return new(sent.practice_visible && ui is not { show_button: false }, sent.practice_enabled,
            sent.graduated || left < 1 || played >= most, played, left, most,
            sent.winner_reward_amount > 0 ? sent.winner_reward_amount : DefaultWinnerReward,
            sent.reward_currency_code.Word().ToUpperInvariant(), sent.entry_fee_id,
            LudoMivelPracticeAcademyParsing.ParseEntryAmount(sent.entry_amount), sent.first_deposit_bonus_percent,
            sent.bonus_unlocked, sent.bonus_claimed, sent.reason ?? "", Math.Max(0, sent.wins), sent.earned_amount)
        {
            LeastDeposit = sent.first_deposit_minimum > 0 ? sent.first_deposit_minimum : UsualLeastDeposit,
            MostBonus = sent.first_deposit_bonus_most,
        };
    }

    /// <summary>In whole units; a half goes to the even neighbour. In dollars a reward is cents.</summary>
    public static string Cash(float amount, string? currency)
    {
        var whole = (int)Math.Max(0, MathF.Round(amount));
        return currency.Word().ToUpperInvariant() switch
        {
            "" or "GMD" => $"D{whole}",
            "USD" when amount > 0 && amount != whole => "USD " + amount.ToString("0.00", CultureInfo.InvariantCulture),
            "MVC" or "MIVEL_COIN" or "MIVEL_COINS" => $"{whole} MVC",
            var code => $"{code} {whole}",
        };
    }

    public string Cash(float amount) => Cash(amount, RewardCurrencyCode);

    public void Store()
    {
        var store = App.Settings;
        (string, bool)[] flags =
        [
            (Keys.Graduated, IsGraduated), (Keys.GraduateBadge, IsGraduated), (Keys.BonusUnlocked, BonusUnlocked),
            (Keys.BonusClaimed, BonusClaimed), (Keys.Enabled, IsEnabled), (Keys.Visible, IsVisible),
        ];
        foreach (var (key, isSet) in flags) store.SetInt(key, isSet ? 1 : 0);
        store.SetInt(Keys.GamesCompleted, GamesCompleted);
        store.SetInt(Keys.MaxGames, MaxGames);
        store.SetInt(Keys.EntryFeeId, EntryFeeId);
        store.SetInt(Keys.Wins, Wins);
        store.SetFloat(Keys.Earned, Earned);
        store.SetFloat(Keys.FirstDepositBonusPercent, FirstDepositBonusPercent);
        store.SetText(Keys.Reason, Reason);
        StoreReward(RewardCurrencyCode);
        store.Save();
    }

    /// <summary>What the settlement and the result of a free match read.</summary>
    public void StoreReward(string currency)
    {
        App.Settings.SetFloat(Keys.WinnerRewardAmount, WinnerRewardAmount);
        App.Settings.SetText(Keys.RewardCurrencyCode, currency);
        App.Settings.SetText(Keys.RewardWalletType, RewardWalletType);
        App.Settings.SetText(Keys.HistorySource, HistorySource);
    }
}
