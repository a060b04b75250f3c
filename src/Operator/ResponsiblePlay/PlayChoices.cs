namespace LudoMivel.Operator;

/// <summary>What a player has decided about their own play. Limits are whole amounts; null is none.</summary>
public sealed record PlayChoices(
    int? DepositDailyLimit = null, int? DepositWeeklyLimit = null, int? DepositMonthlyLimit = null,
    int? PaidPlayDailyLimit = null, int? PaidPlayWeeklyLimit = null, int? PaidPlayMonthlyLimit = null,
    int? RealityCheckMinutes = null, bool MarketingOptOut = false);
