using System.Text.Json;

namespace LudoMivel.Game;

/// <summary>
/// A reply about a deposit, read at any depth. One that is cut off says nothing: half an address is worse than none.
/// </summary>
sealed class DepositReply
{
    readonly List<(string Above, string Key, string Value)> values = [];

    public DepositReply(string? body) => Collect(Parse(body), "", "");

    public bool IsDepositIntentFailure =>
        values.Count == 0 || Says("success", "false") || Says("status", "failed", "error", "rejected");

    public bool IsSettled =>
        !Says("success", "false")
        && !Says("status", "failed", "rejected", "pending", "processing", "initiated", "created")
        && (Says("status", "success", "completed", "approved", "credited") || Says("deposit_confirmed", "true")
            || (Says("confirmed", "true") && !Says("success", "true")));

    public bool IsTerminalFailure => Says("status", "failed", "rejected", "cancelled", "canceled", "expired");

    public string TerminalFailureMessage =>
        First("message") is not "" and var message && !message.HoldsAny("not successful yet") ? message
        : Says("status", "cancelled", "canceled") ? "Payment was cancelled."
        : Says("status", "expired") ? "Payment checkout expired. Please start a new deposit."
        : "Payment failed. No wallet credit was made.";

    /// <summary>Undefined for what is no JSON.</summary>
    public static JsonElement Parse(string? body)
    {
        try
        {
            return JsonElement.Parse(body?.TrimStart('\uFEFF') ?? "");
        }
        catch (JsonException)
        {
            return default;
        }
    }

    /// <summary>The value of the first key that has one; "deposit.id" is an "id" inside a "deposit".</summary>
    public string First(params string[] keys) => (
        from key in keys
        from value in values
        where value.Value != "" && (value.Key == key || $"{value.Above}.{value.Key}" == key)
        select value.Value).FirstOrDefault() ?? "";

    public bool Says(string key, params string[] words) =>
        values.Exists(value => value.Key == key && words.Contains(value.Value.Word()));

    /// <summary>The backend's own words; for a line that failed, words that a player can act on.</summary>
    public string Error(LudoMivelBackendResult result, string otherwise) => First("message", "provider_message").Or(
        result.StatusCode == 0 ? "No connection. Nothing was charged. Please try again." : otherwise);

    void Collect(JsonElement element, string above, string key)
    {
        if (element.ValueKind == JsonValueKind.Object)
            foreach (var member in element.EnumerateObject()) Collect(member.Value, key, member.Name.Word());
        else if (element.ValueKind == JsonValueKind.Array)
            foreach (var item in element.EnumerateArray()) Collect(item, above, key);
        else if (element.ValueKind is not (JsonValueKind.Null or JsonValueKind.Undefined))
            values.Add((above, key, element.ToString().Trim()));
    }
}
