namespace LudoMivel.Game;

/// <summary>A player's limits and breaks as the backend keeps them; its texts are passed on as they came.</summary>
public sealed record ResponsiblePlaySettings(
    int? DepositDailyLimit = null, int? DepositWeeklyLimit = null, int? DepositMonthlyLimit = null,
    int? PaidPlayDailyLimit = null, int? PaidPlayWeeklyLimit = null, int? PaidPlayMonthlyLimit = null,
    int? RealityCheckMinutes = null, string CoolOffUntil = "", string SelfExcludedUntil = "",
    string SelfExclusionType = "", bool MarketingOptOut = false);
