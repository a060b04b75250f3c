namespace LudoMivel.Game;

/// <summary>What a save sends. A limit that is null is cleared.</summary>
public sealed record ResponsiblePlayLimitsPayload(
    int? DepositDailyLimit = null, int? DepositWeeklyLimit = null, int? DepositMonthlyLimit = null,
    int? PaidPlayDailyLimit = null, int? PaidPlayWeeklyLimit = null, int? PaidPlayMonthlyLimit = null,
    int? RealityCheckMinutes = null, bool MarketingOptOut = false);
