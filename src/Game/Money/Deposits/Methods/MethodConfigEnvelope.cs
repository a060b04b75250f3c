using System.Text.Json;

namespace LudoMivel.Game;

/// <summary>The deposit side of the backend's payment methods; its names come in snake case or in camel case.</summary>
/// <param name="Switches">None when the reply says nothing of deposits.</param>
/// <param name="Bonuses">For a deposit that is begun now; mostly none.</param>
/// <param name="Limits">Of one deposit by mobile money, bank and card; 0 where the backend names none.</param>
sealed record MethodConfigEnvelope(
    DepositSwitches? Switches, string Currency, string[] Providers, DepositBonus[] Bonuses,
    Dictionary<string, (decimal Least, decimal Most)> Limits)
{
    static readonly string[]
        Whole = ["deposit_enabled"],
        Mobile = ["mobile_money_enabled", "deposit_mobile_money_enabled"],
        Bank = ["bank_transfer_enabled", "deposit_bank_transfer_enabled"],
        Card = ["card_enabled", "deposit_card_enabled", "card_deposit_enabled"],
        Stablecoin = ["stablecoin_enabled", "deposit_stablecoin_enabled"],
        AllFlags = [.. Whole, .. Mobile, .. Bank, .. Card, .. Stablecoin],
        ProviderLists = ["allowed_networks", "deposit_providers", "mobile_money_providers", "providers"];

    /// <summary>Only the top level counts: the withdrawals have flags of the same names further down.</summary>
    public static MethodConfigEnvelope Read(string body)
    {
        var reply = DepositReply.Parse(body);
        bool IsOn(params string[] names) => Members(reply, names).Any(flag => $"{flag}".Word() is "true" or "1");

        var isConfig = IsOn("success") && Members(reply, AllFlags).Any();
        var lists = Members(reply, ProviderLists)
            .Concat(Members(reply, "data").SelectMany(data => Members(data, "providers", "mobile_money_providers")));
        return new(isConfig ? new(IsOn(Mobile), IsOn(Bank), IsOn(Card), IsOn(Stablecoin)) : null,
            FirstText(Members(reply, "wallet_currency_code")).ToUpperInvariant(),
            lists.Select(Names).FirstOrDefault(names => names.Length > 0) ?? [],
            [.. new ReplyRow(reply).Rows("deposit_bonuses")
                .Select(row => new DepositBonus(row.Number("percent"), row.Number("from"), row.Number("up_to")))],
            new()
            {
                [DepositMethods.Mobile] = LimitsOf("mobile_money"),
                [DepositMethods.Bank] = LimitsOf("bank_transfer"),
                [DepositMethods.Card] = LimitsOf("card"),
            });

        (decimal, decimal) LimitsOf(string method) => (Figure(method + "_least"), Figure(method + "_most"));

        decimal Figure(string name) => ReplyRow.NumberIn(FirstText(Members(reply, "deposit_" + name))) ?? 0;
    }

    public static string[] Names(JsonElement list) => list.ValueKind != JsonValueKind.Array
        ? []
        : [.. list.EnumerateArray().Select(entry => FirstText(
            entry.ValueKind == JsonValueKind.Object ? Members(entry, "label", "name", "id") : [entry]))
            .Where(name => name != "")];

    public static string FirstText(IEnumerable<JsonElement> values) =>
        values.Select(value => $"{value}".Trim()).FirstOrDefault(text => text != "") ?? "";

    public static IEnumerable<JsonElement> Members(JsonElement record, params string[] names) =>
        record.ValueKind != JsonValueKind.Object
            ? []
            : from name in names
              from member in record.EnumerateObject()
              where member.Name.SameAs(name) || member.Name.SameAs(name.Replace("_", ""))
              select member.Value;
}
