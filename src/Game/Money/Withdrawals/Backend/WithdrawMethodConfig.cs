/*
 * Turns a payment method reply into one record of what is open, through which provider and on
 * which networks. ParseConfig picks the object that holds the settings, collects the listed
 * methods and enabled entries, and then tests each payout method against all of these. Lookups on
 * the parsed JSON are backed by scans of the raw text, which find flags nested deeper. The result
 * is null when the reply neither opens anything nor reports success, and the binder treats that as
 * a failed load.
 */
using System.Text.Json;
using static LudoMivel.Game.MethodConfigEnvelope;

namespace LudoMivel.Game;

/// <summary>The withdrawal side of the backend's payment methods, out of whatever shape they come in.</summary>
public sealed record WithdrawMethodConfig
{
    static readonly string[]
        Whole = ["withdrawal_enabled", "enabled", "is_enabled"],
        Mobile = ["mobile_money_enabled", "withdrawal_mobile_money_enabled", "mobile_money", "mobile_enabled"],
        Bank = ["bank_transfer_enabled", "withdrawal_bank_transfer_enabled", "bank_transfer", "bank_enabled"],
        Card = ["withdrawal_card_enabled", "card_payout_enabled", "card_enabled", "card"],
        MethodLists = ["withdrawal_methods", "payout_methods", "enabled_withdrawal_methods"];

    public bool WithdrawalEnabled { get; init; }
    public bool MobileMoneyEnabled { get; init; }
    public bool BankTransferEnabled { get; init; }
    public bool CardPayoutEnabled { get; init; }
    public string CardPayoutSetupUrl { get; init; } = "";
    public string MobileMoneyProvider { get; init; } = "";
    public string BankTransferProvider { get; init; } = "";
    public string WalletCurrencyCode { get; init; } = "";
    public decimal WithdrawableBalance { get; init; }
    public string[] Networks { get; init; } = [];
    public string DefaultNetwork { get; init; } = "";
    public string Message { get; init; } = "";

    /// <summary>
    /// Narrower than WithdrawalEnabled, which a general flag or a listed method of another kind can
    /// also turn on.
    /// </summary>
    public bool HasOpenMethod => MobileMoneyEnabled || BankTransferEnabled || CardPayoutEnabled;

    /// <summary>None for a reply that neither succeeded nor opens anything.</summary>
    public static WithdrawMethodConfig? ParseConfig(string body)
    {
        var top = DepositReply.Parse(body);
        // A member that is no object, such as "withdrawal": true, is passed over. Without a nested
        // object the top level itself serves as the config.
        var config = Members(top, "data", "config", "withdrawal", "payout")
            .FirstOrDefault(member => member.ValueKind == JsonValueKind.Object, top);
        // Disabled entries are dropped here, so the mere presence of an entry later counts as
        // something open.
        var entries = Members(top, "methods").Where(list => list.ValueKind == JsonValueKind.Array)
            .SelectMany(list => list.EnumerateArray())
            .Where(entry => IsOn(entry, "enabled", "is_enabled", "is_withdrawal_enabled")).ToArray();
        var listed = ListOf([config], MethodLists);
        // Keeps the text scan inside the withdrawal or payout section if there is one, so that a
        // flag of the same name elsewhere in the reply does not open a payout method.
        var scope = JsonScan.Part(body, "withdrawal", '{').Or(JsonScan.Part(body, "payout", '{').Or(body));

        // One source is enough, and a false flag does not overrule the others: "mobile_money" in
        // withdrawal_methods opens mobile money even beside "mobile_money_enabled": false. Listed
        // names are tested against the first mark only, entries against all of them.
        bool Opens(string[] flags, params string[] marks) => IsOn(config, flags) || Scan(scope, flags)
            || listed.Any(name => name.HoldsAny(marks[0])) || entries.Any(entry => Kind(entry).HoldsAny(marks));

        // Goes from specific to general: the method's own key, then a matching enabled entry, then
        // the payout keys, and last the provider shared by all methods.
        string Provider(string method, string payout, params string[] marks) => Words.FirstNonEmpty(
            TextOf([config], method + "_provider"),
            TextOf(entries.Where(entry => Kind(entry).HoldsAny(marks)), "provider"),
            TextOf([config], $"withdrawal_{method}_provider", payout + "_payout_provider", "withdrawal_provider",
                "payout_provider", "provider"));

        var (mobile, bank, card) = (Opens(Mobile, "mobile", "modempay"), Opens(Bank, "bank"), Opens(Card, "card"));
        var isOpen = mobile || bank || card || listed.Length + entries.Length > 0
            || IsOn(config, Whole) || Scan(scope, Whole);
        // A success flag counts only in a reply that parsed as an object, but it may sit at any
        // depth.
        var succeeded = top.ValueKind == JsonValueKind.Object && (IsOn(config, "success") || Scan(body, "success"));
        // A bare {"success":true} gives a config with everything closed and the "disabled"
        // message, while {"success":false} gives null.
        return !isOpen && !succeeded ? null : new()
        {
            WithdrawalEnabled = isOpen,
            MobileMoneyEnabled = mobile,
            BankTransferEnabled = bank,
            CardPayoutEnabled = card,
            CardPayoutSetupUrl = TextOf([config], "card_payout_setup_url", "withdrawal_card_setup_url"),
            MobileMoneyProvider = Provider("mobile_money", "mobile_money", "mobile", "modempay"),
            BankTransferProvider = Provider("bank_transfer", "bank", "bank"),
            WalletCurrencyCode = TextOf([config, top], "wallet_currency_code").Code(),
            WithdrawableBalance = StablecoinPayouts.ParseInvariantDecimal(TextOf([config], "withdrawable_balance")),
            Networks =
            [
                .. ListOf([config, .. entries], "allowed_networks")
                    .Select(PayoutWords.NormalizeWithdrawNetwork).Distinct(),
            ],
            DefaultNetwork = PayoutWords.NormalizeWithdrawNetwork(TextOf([config, .. entries], "default_network")),
            Message = TextOf([config], "message").Or(isOpen
                ? LudoMivelAAAWithdrawPanelBackendBinder.LoadedMessage
                : "Withdrawals are currently disabled."),
        };
    }

    /// <summary>
    /// The provider comes last, so an entry without a type can still be matched by a provider such
    /// as "modempay".
    /// </summary>
    static string Kind(JsonElement entry) =>
        TextOf([entry], "method_type", "payout_method", "type", "method", "provider");

    /// <summary>
    /// As text, a JSON true reads "True" and the number 1 reads "1", so booleans, numbers and
    /// strings pass through one comparison.
    /// </summary>
    static bool IsOn(JsonElement record, params string[] names) =>
        Members(record, names).Any(flag => $"{flag}".Word() is "true" or "1" or "yes");

    /// <summary>
    /// Goes through the records in order, so with [config, top] the nested value is preferred to
    /// the top one.
    /// </summary>
    static string TextOf(IEnumerable<JsonElement> records, params string[] names) =>
        FirstText(records.SelectMany(record => Members(record, names)));

    /// <summary>
    /// Takes the first list that has names in it and does not merge lists. An empty one is skipped.
    /// </summary>
    static string[] ListOf(JsonElement[] records, params string[] names) => records
        .SelectMany(record => Members(record, names)).Select(Names).FirstOrDefault(list => list.Length > 0) ?? [];

    /// <summary>A flag at any depth, also in a text that is no JSON.</summary>
    static bool Scan(string text, params string[] names)
    {
        // Tries each name without underscores too, so "bank_enabled" also looks for "bankenabled".
        string[] keys = [.. names.SelectMany(name => (string[])[name, name.Replace("_", "")])];
        // A flag that is found settles it, even when false. The text "yes" is looked for only when
        // there is no flag.
        return JsonScan.Flag(text, keys) ?? JsonScan.Text(text, keys).SameAs("yes");
    }
}
