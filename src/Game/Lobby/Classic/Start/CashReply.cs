using System.Text.Json;

namespace LudoMivel.Game;

/// <summary>The cash in a wallet reply, or why there is none to be read.</summary>
public sealed record CashReply(decimal? Cash, string Message = "", string Country = "")
{
    const string Unreadable = "Unable to refresh wallet balance.";

    static readonly string[]
        Totals = ["total_cash_balance", "total_cash", "cash_balance", "wallet_balance"],
        TotalLabels = ["total_cash_balance_label", "cash_balance_label", "wallet_balance_label"];

    public static CashReply Read(LudoMivelBackendResult result)
    {
        if (!result.Success || Records(result.Body) is not [var top, ..] records) return new(null, Unreadable);
        if (Value(top, "success").SameAs("false"))
            return new(null, (Value(top, "message") ?? Value(top, "error")).Or(Unreadable));
        // The nearest record that tells of cash decides; a deeper one may be a booking's or another player's.
        if (records.Select(CashIn).FirstOrDefault(cash => cash is not null) is not { } cash)
            return new(null, "Wallet balance was not returned by the server.");
        // An international player's country is not their market.
        var country = records.Select(record => Value(record, "market_code").Or(Value(record, "country_code") ?? ""))
            .FirstOrDefault(code => code != "", "").ToUpperInvariant();
        return new(Math.Max(cash, 0), Country: country == "INTL" || Countries.Find(country) is not null ? country : "");
    }

    static decimal? CashIn(JsonElement record)
    {
        if (Amount(record, Totals, TotalLabels) is { } total) return total;
        var play = Amount(record, ["play_balance"], ["play_balance_label"]);
        var withdrawable = Amount(record, ["withdrawable_balance"], ["withdrawable_balance_label"]);
        return play is null && withdrawable is null ? null : (play ?? 0) + (withdrawable ?? 0);
    }

    static decimal? Amount(JsonElement record, string[] numbers, string[] labels) =>
        numbers.Select(key => Value(record, key))
            .Concat(labels.Select(key => string.Concat(Value(record, key).Or("").Where("0123456789,.-".Contains))))
            .Select(ReplyRow.NumberIn).FirstOrDefault(amount => amount is not null);

    static string? Value(JsonElement record, string key) => record.EnumerateObject()
        .Where(member => member.Name.SameAs(key) && member.Value.ValueKind != JsonValueKind.Null)
        .Select(member => member.Value.ToString()).FirstOrDefault();

    /// <summary>The reply itself, then the records in it level by level, "data" and "wallet" first.</summary>
    static List<JsonElement> Records(string body)
    {
        List<JsonElement> records = [];
        try
        {
            if (JsonElement.Parse(body) is { ValueKind: JsonValueKind.Object } top) records.Add(top);
        }
        catch (JsonException)
        {
            return records;
        }
        for (var i = 0; i < records.Count; i++)
            records.AddRange(records[i].EnumerateObject()
                .Where(member => member.Value.ValueKind == JsonValueKind.Object)
                .OrderBy(member => member.Name is not ("data" or "wallet")).Select(member => member.Value));
        return records;
    }
}
