/*
 * Turns the backend's JSON bodies into the results of the responsible play service. ParseStatus
 * finds named objects through ObjectIn and Below, then reads their fields with Whole, Text and
 * Flag, which accept a missing object and answer null, blank or false. ObjectIn answers null for a
 * body it cannot parse, and ParseStatus reports missing settings as a failure. ParseAction goes by
 * the body's own success flag instead.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Game;

/// <summary>Reads the backend's answers on responsible play. Keys match in any letter case.</summary>
public static class ResponsiblePlayReplies
{
    const string NoLine = "Could not reach the server.", NoStatus = "Could not load Responsible Play status.";

    public static ResponsiblePlayStatusResult ParseStatus(LudoMivelBackendResult result)
    {
        if (!result.Success && result.Body.Trim() == "")
            return ResponsiblePlayStatusResult.Fail(ErrorOf(result), result.StatusCode, result.Body);

        // Without real settings the page would show no limits, and a save would then clear them.
        if (ObjectIn(result.Body, "settings") is not { } own)
            return ResponsiblePlayStatusResult.Fail(
                LudoMivelResponsiblePlayErrorHelper.ExtractMessage(result.Body, NoStatus),
                result.StatusCode, result.Body);

        // A missing restriction reads as not blocked, and missing totals as zeros; neither makes
        // the load fail as missing settings do.
        var restriction = ObjectIn(result.Body, "restriction");
        return new(true, "", result.StatusCode, result.Body,
            new(Whole(own, "deposit_daily_limit"), Whole(own, "deposit_weekly_limit"),
                Whole(own, "deposit_monthly_limit"), Whole(own, "paid_play_daily_limit"),
                Whole(own, "paid_play_weekly_limit"), Whole(own, "paid_play_monthly_limit"),
                Whole(own, "reality_check_minutes"), Text(own, "cool_off_until"), Text(own, "self_excluded_until"),
                Text(own, "self_exclusion_type"), Flag(own, "marketing_opt_out")),
            new(Flag(restriction, "blocked"), Text(restriction, "blocked_until"), Text(restriction, "block_reason")),
            Totals(ObjectIn(result.Body, "deposit_totals")), Totals(ObjectIn(result.Body, "paid_play_totals")));
    }

    public static ResponsiblePlayActionResult ParseAction(LudoMivelBackendResult result)
    {
        // A missing flag counts as failure even when the request itself succeeded.
        var success = JsonScan.Flag(result.Body, "success") == true;
        var usual = success ? "Saved." : result.Success ? "Request failed." : ErrorOf(result);
        return new(success, LudoMivelResponsiblePlayErrorHelper.ExtractMessage(result.Body, usual),
            LudoMivelResponsiblePlayErrorHelper.ExtractCode(result.Body), result.StatusCode, result.Body);
    }

    static string ErrorOf(LudoMivelBackendResult result) => result.Error.Trim() is { Length: > 0 } own ? own : NoLine;

    static ResponsiblePlayTotals Totals(JsonObject? totals) =>
        new(Whole(totals, "daily") ?? 0, Whole(totals, "weekly") ?? 0, Whole(totals, "monthly") ?? 0);

    static JsonObject? ObjectIn(string reply, string key)
    {
        try
        {
            // Lookup without regard to case rejects an object that holds both "Daily" and "daily"
            // with an ArgumentException, hence the second type caught below.
            return Below(JsonNode.Parse(reply, new() { PropertyNameCaseInsensitive = true }), key);
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>
    /// Depth first: a match on this level wins over deeper ones, and a value under the key that is
    /// no object is passed over. Arrays are not entered.
    /// </summary>
    static JsonObject? Below(JsonNode? node, string key) => node is JsonObject fields
        ? fields[key] as JsonObject ?? fields.Select(field => Below(field.Value, key)).FirstOrDefault(x => x != null)
        : null;

    /// <summary>
    /// Halves round to the even number, so 2.5 gives 2 and 3.5 gives 4; a number sent in quotes
    /// gives null.
    /// </summary>
    static int? Whole(JsonObject? fields, string key) =>
        fields?[key] is JsonValue value && value.TryGetValue(out double number) ? (int)Math.Round(number) : null;

    static string Text(JsonObject? fields, string key) =>
        fields?[key] is JsonValue value && value.TryGetValue(out string? text) ? text.Trim() : "";

    static bool Flag(JsonObject? fields, string key) => fields?[key]?.ToString().Word() is "true" or "1";
}
