using System.Text.Json.Nodes;

namespace LudoMivel.Game;

/// <summary>Reads and sets a player's limits and breaks. Each operation answers exactly once.</summary>
public static class LudoMivelResponsiblePlayService
{
    public static void GetStatus(Action<ResponsiblePlayStatusResult>? completed) =>
        Send("get-status.php", null, "view", result => completed?.Invoke(ResponsiblePlayReplies.ParseStatus(result)));

    public static void SetLimits(ResponsiblePlayLimitsPayload payload,
        Action<ResponsiblePlayActionResult>? completed) =>
        Post("set-limits.php", "save", completed, new()
        {
            ["deposit_daily_limit"] = payload.DepositDailyLimit,
            ["deposit_weekly_limit"] = payload.DepositWeeklyLimit,
            ["deposit_monthly_limit"] = payload.DepositMonthlyLimit,
            ["paid_play_daily_limit"] = payload.PaidPlayDailyLimit,
            ["paid_play_weekly_limit"] = payload.PaidPlayWeeklyLimit,
            ["paid_play_monthly_limit"] = payload.PaidPlayMonthlyLimit,
            ["reality_check_minutes"] = payload.RealityCheckMinutes,
            ["marketing_opt_out"] = payload.MarketingOptOut,
        });

    public static void SelfExcludeCoolOff(int durationHours, Action<ResponsiblePlayActionResult>? completed) =>
        SelfExclude("cool_off", "duration_hours", durationHours, completed);

    public static void SelfExcludePeriod(int durationDays, Action<ResponsiblePlayActionResult>? completed) =>
        SelfExclude("self_exclusion", "duration_days", durationDays, completed);

    static void SelfExclude(string type, string unit, int length, Action<ResponsiblePlayActionResult>? completed) =>
        Post("self-exclude.php", "update", completed,
            new() { ["type"] = type, ["confirm"] = true, [unit] = Math.Max(1, length) });

    static void Post(string file, string verb, Action<ResponsiblePlayActionResult>? completed, JsonObject body) =>
        Send(file, body, verb, result => completed?.Invoke(ResponsiblePlayReplies.ParseAction(result)));

    static void Send(string file, JsonObject? body, string verb, Action<LudoMivelBackendResult> completed)
    {
        LudoMivelSession.SyncFromCanonicalLogin();
        var client = LudoMivelBackendClient.ResolveActive();
        client?.config ??= LudoMivelBackendConfig.Load();
        if (client is null) completed(LudoMivelBackendResult.Fail("Backend client is unavailable."));
        else if (!LudoMivelSession.HasAuthToken)
            completed(LudoMivelBackendResult.Fail($"Sign in to {verb} Responsible Play settings.", 401));
        else if (body is null) client.Get("responsible-play/" + file, completed);
        else client.PostJson("responsible-play/" + file, body.ToJsonString(), completed);
    }
}
