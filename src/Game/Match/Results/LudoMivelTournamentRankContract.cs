using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// Which place a solo contest's reply gives the player, and how a place is written. From 1; 0 is none.
/// </summary>
public static partial class LudoMivelTournamentRankContract
{
    const float Patience = 20;

    static readonly string[] WhileItRuns = ["best_rank", "rank_position", "rank", "final_rank"];
    static readonly string[] WhenItEnded = ["final_rank", "best_rank", "rank_position", "rank"];

    static readonly string[] EndedWords =
        ["end", "ended", "close", "closed", "settled", "finished", "complete", "completed"];

    public static string FormatRank(int rank) => rank >= 1 ? "#" + rank.ToString(CultureInfo.InvariantCulture) : "--";

    public static string FormatRankText(string? text) => FormatRank(ParsePositiveRank(text));

    public static int ParsePositiveRank(string? text) =>
        int.TryParse(text?.Trim().TrimStart('#').Replace(",", ""), CultureInfo.InvariantCulture, out var rank)
            ? Math.Max(0, rank)
            : 0;

    /// <summary>The reply to a submitted run.</summary>
    public static int ResolveSubmitRank(string? reply, bool eventEnded) => ResolveRankAliases(reply, eventEnded);

    /// <summary>
    /// The reply to the question for the player's own result, which may know better that the event is over.
    /// </summary>
    public static int ResolvePersonalRank(string? reply, bool eventEnded) =>
        ResolveRankAliases(reply, eventEnded || HasEndedStatus(reply));

    /// <summary>Rows of a leaderboard belong to others, so lists are passed over.</summary>
    public static int ResolveRankAliases(string? reply, bool eventEnded)
    {
        using var parsed = Parse(reply);
        if (parsed is null) return 0;
        foreach (var key in eventEnded ? WhenItEnded : WhileItRuns)
            foreach (var value in ValuesOf(parsed.RootElement, key))
                if (PositiveNumber(value) is > 0 and var rank) return rank;
        return 0;
    }

    public static int ResolveLocalCupSummaryRank(LocalCupResultSummary? summary, bool eventEnded) =>
        ResolveSummaryRank(summary, eventEnded);

    public static int ResolveGlobalCombatSummaryRank(GlobalCombatResultSummary? summary, bool eventEnded) =>
        ResolveSummaryRank(summary, eventEnded);

    public static bool HasEndedStatus(string? reply)
    {
        using var parsed = Parse(reply);
        if (parsed is null) return false;
        var status = TextOf(parsed.RootElement, "event_status");
        // The status of a run or an entry says nothing about the event.
        var contest =
            ValuesOf(parsed.RootElement, "event").FirstOrDefault(value => value.ValueKind == JsonValueKind.Object);
        foreach (var place in (JsonElement[])[contest, parsed.RootElement])
            foreach (var key in (string[])["status", "state"])
                if (status == "") status = OwnText(place, key);
        return Words().Matches(status).Any(word => EndedWords.Contains(word.Value, StringComparer.OrdinalIgnoreCase));
    }

    /// <summary>
    /// Offered: asks once for the signed-in player's place and tells it with where it came from; 0 when it is not
    /// known.
    /// </summary>
    public static IEnumerator RefreshPersonalRankOnce(bool isGlobalCombat, string? eventId,
        Action<int, string> completed)
    {
        var token = AuthService.GetAuthToken();
        if (eventId.IsBlank() || token == "")
        {
            completed(0, eventId.IsBlank() ? "missing_event" : "auth_missing");
            yield break;
        }
        var config = LudoMivelBackendConfig.Load();
        var path = isGlobalCombat ? "global-combat" : "local-cup";
        var request = HttpRequest.Get(
            config.BuildUrl($"{path}/get-my-result.php?event_id={Uri.EscapeDataString(eventId!.Trim())}"), Patience);
        if (config.Trusts(request.Url)) request.Headers["Authorization"] = "Bearer " + token;
        var call = App.Http.Send(request);
        try
        {
            yield return call;
        }
        finally
        {
            if (!call.Done) call.Abort();
        }
        if (call.Success) completed(ResolvePersonalRank(call.Text, eventEnded: false), "personal_result");
        else completed(0, $"http_{call.Status}");
    }

    static int ResolveSummaryRank(SoloResultSummary? summary, bool eventEnded)
    {
        if (summary is null) return 0;
        int[] order = eventEnded
            ? [summary.final_rank, summary.best_rank, summary.rank_position, summary.rank]
            : [summary.best_rank, summary.rank_position, summary.rank, summary.final_rank];
        return Array.Find(order, known => known > 0);
    }

    static JsonDocument? Parse(string? reply)
    {
        if (reply.IsBlank()) return null;
        try
        {
            return JsonDocument.Parse(reply!);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>The values of a key, those of outer objects first.</summary>
    static IEnumerable<JsonElement> ValuesOf(JsonElement place, string key)
    {
        if (place.ValueKind != JsonValueKind.Object) yield break;
        foreach (var member in place.EnumerateObject())
            if (member.Name.Equals(key, StringComparison.OrdinalIgnoreCase)) yield return member.Value;
        foreach (var member in place.EnumerateObject())
            foreach (var value in ValuesOf(member.Value, key)) yield return value;
    }

    static string TextOf(JsonElement place, string key) =>
        ValuesOf(place, key).Select(AsText).FirstOrDefault(text => text != "") ?? "";

    static string OwnText(JsonElement place, string key) => place.ValueKind != JsonValueKind.Object ? ""
        : place.EnumerateObject().Where(member => member.Name.Equals(key, StringComparison.OrdinalIgnoreCase))
            .Select(member => AsText(member.Value)).FirstOrDefault(text => text != "") ?? "";

    static string AsText(JsonElement value) => value.ValueKind == JsonValueKind.String ? value.GetString()!.Trim() : "";

    static int PositiveNumber(JsonElement value)
    {
        var text = value.ValueKind switch
        {
            JsonValueKind.String => value.GetString(),
            JsonValueKind.Number => value.GetRawText(),
            _ => "",
        };
        return decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            && number is >= 1 and <= int.MaxValue
            ? (int)number
            : 0;
    }

    [GeneratedRegex("[A-Za-z]+")]
    private static partial Regex Words();
}
