using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Game;

/// <summary>The end of a Local Cup run, as the backend is told of it.</summary>
sealed record LocalCupRunSubmission(string EventId, string RunId, string RunToken, int EntryId, int Score,
    int MovesMade, int MovesUsed, int DurationSeconds, string Reason, string? ScoreBreakdownJson)
{
    static readonly JsonSerializerOptions PlainEscapes =
        new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static readonly string[]
        QuitScores =
        [
            "final_score", "submitted_score", "total_score", "settled_score", "result_score", "quit_score",
            "checkpoint_score_hint",
        ],
        QuitFlags = ["settle_from_checkpoint", "is_quit", "forfeited", "entry_consumed", "attempt_consumed"];

    /// <summary>Why it cannot be sent; none when it can.</summary>
    public string? Refusal =>
        RunToken == "" || RunToken == RunId || RunToken.StartsWith("LocalCup_fallback-", StringComparison.Ordinal)
            ? "A genuine Local Cup run token is required before submission. "
                + $"activeRun={LocalCupSessionData.RunId} pendingRun={LocalCupSessionData.PendingRunId}"
            : EventId is "" or "0" || RunId is "" or "0" || EntryId < 1
                ? $"Local Cup submission identity is incomplete. event={EventId} entry={EntryId} run={RunId}"
                : null;

    /// <summary>What is missing of the identity is that of the run started last.</summary>
    public LocalCupRunSubmission Completed() => this with
    {
        EventId = EventId.Or($"{LocalCupSessionData.PendingEventId}"),
        RunId = RunId.Or($"{LocalCupSessionData.PendingRunId}"),
        RunToken = RunToken.Or(LocalCupSessionData.RunToken.Or(LocalCupSessionData.PendingRunToken.Trim())),
        EntryId = EntryId < 1 ? LocalCupSessionData.PendingEntryId : EntryId,
    };

    public string BuildJson()
    {
        var score = Math.Max(0, Score);
        var body = new JsonObject
        {
            ["event_id"] = Id(EventId),
            ["local_cup_event_id"] = Id(EventId),
            ["entry_id"] = EntryId,
            ["run_id"] = Id(RunId),
            ["local_cup_run_id"] = Id(RunId),
            ["run_token"] = RunToken,
            ["local_cup_run_token"] = RunToken,
            ["score"] = score,
            ["moves_made"] = MovesMade,
            ["moves_used"] = Math.Max(MovesUsed, MovesMade),
            ["duration_seconds"] = Math.Max(0, DurationSeconds),
            ["reason"] = Reason,
            ["completed"] = true,
            ["country_code"] = LudoMivelRuntimeFallbackResolver.ResolveCountryCode(LudoMivelSession.CountryCode),
        };
        if (Reason.Word().Contains("quit") || Reason.Word().Contains("forfeit"))
        {
            foreach (var name in QuitScores) body[name] = score;
            foreach (var name in QuitFlags) body[name] = true;
        }
        if (!ScoreBreakdownJson.IsBlank()) body["score_breakdown_json"] = ScoreBreakdownJson;
        return body.ToJsonString(PlainEscapes);
    }

    static JsonNode Id(string id) =>
        long.TryParse(id, CultureInfo.InvariantCulture, out var number) && number > 0 ? number : JsonValue.Create(id);
}
