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
        if (top.Value("success").SameAs("false"))
            return new(null, (top.Value("message") ?? top.Value("error")).Or(Unreadable));
        // The nearest record that tells of cash decides; a deeper one may be a booking's or another player's.
        if (records.Find(record => record.Cash is not null) is not { Cash: { } cash })
            return new(null, "Wallet balance was not returned by the server.");
        var country = records.Find(record => record.Market != "")?.Market.ToUpperInvariant() ?? "";
        return new(Math.Max(cash, 0), Country: country == "INTL" || Countries.Find(country) is not null ? country : "");
    }

    /// <summary>The reply itself, then the records in it level by level, "data" and "wallet" first.</summary>
    static List<Record> Records(string body)
    {
        List<Record> records = [];
        try
        {
            if (JsonElement.Parse(body) is { ValueKind: JsonValueKind.Object } top) records.Add(new(top));
        }
        catch (JsonException)
        {
            return records;
        }
        for (var i = 0; i < records.Count; i++)
        {
            records.AddRange(records[i].Inner(areWallets: true));
            records.AddRange(records[i].Inner(areWallets: false));
        }
        return records;
    }

    sealed record Record(JsonElement Fields)
    {
        public decimal? Cash
        {
            get
            {
                if (Amount(Totals, TotalLabels) is { } total) return total;
                var play = Amount(["play_balance"], ["play_balance_label"]);
                var withdrawable = Amount(["withdrawable_balance"], ["withdrawable_balance_label"]);
                return play is null && withdrawable is null ? null : (play ?? 0) + (withdrawable ?? 0);
            }
        }

        /// <summary>An international player's country is not their market.</summary>
        public string Market => Value("market_code").Or(Value("country_code") ?? "");

        public string? Value(string key)
        {
            foreach (var member in Fields.EnumerateObject())
                if (member.Name.SameAs(key) && member.Value.ValueKind != JsonValueKind.Null)
                    return member.Value.ToString();
            return null;
        }

        public IEnumerable<Record> Inner(bool areWallets)
        {
            foreach (var member in Fields.EnumerateObject())
                if (member.Value.ValueKind == JsonValueKind.Object && (member.Name is "data" or "wallet") == areWallets)
                    yield return new(member.Value);
        }

        decimal? Amount(string[] numbers, string[] labels)
        {
            foreach (var key in numbers)
                if (ReplyRow.NumberIn(Value(key)) is { } number) return number;
            foreach (var key in labels)
                if (ReplyRow.NumberIn(string.Concat(Value(key).Or("").Where("0123456789,.-".Contains))) is { } number)
                    return number;
            return null;
        }
    }
}
