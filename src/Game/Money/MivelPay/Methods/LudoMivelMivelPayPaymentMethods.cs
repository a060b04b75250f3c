using static LudoMivel.Game.LudoMivelMivelPayPanelController;

namespace LudoMivel.Game;

/// <summary>The ways to pay for a service, however a backend spells them.</summary>
public static class LudoMivelMivelPayPaymentMethods
{
    public const string WithdrawableBalance = "withdrawable_balance", MobileMoney = "mobile_money",
        BankTransfer = "bank_transfer", Card = "card";

    /// <summary>The first that fits decides: a "Bank Card" is a transfer.</summary>
    static readonly (string Type, string Label, string[] Words)[] Kinds =
    [
        (WithdrawableBalance, "Withdrawable Balance", ["withdraw", "wallet"]),
        (BankTransfer, "Bank Transfer", ["bank"]),
        (MobileMoney, "Mobile Money", ["mobile", "money", "wave", "afri"]),
        (Card, "Card", ["card"]),
    ];

    public static string NormalizeMethodType(string? type) => type.Word().Replace('-', '_').Replace(' ', '_') switch
    {
        "balance" => WithdrawableBalance,
        var word => Array.Find(Kinds, kind => word.HoldsAny(kind.Words)).Type ?? word,
    };

    public static bool IsCheckoutMethod(string? type) =>
        NormalizeMethodType(type) is MobileMoney or BankTransfer or Card;

    /// <summary>Offered, as are the next two.</summary>
    public static bool IsMobileMoney(string? type) => NormalizeMethodType(type) == MobileMoney;

    public static bool IsWithdrawableBalance(string? type) => NormalizeMethodType(type) == WithdrawableBalance;

    /// <summary>For a market whose methods nobody has told.</summary>
    public static MivelPayPaymentMethodDto[] FallbackMobileMoneyOnly() => [new(MobileMoney, priority: 1)];

    public static string FormatMethodLabel(string? type) =>
        Array.Find(Kinds, kind => kind.Type == NormalizeMethodType(type)).Label ?? type.Or("Payment Method").Trim();

    public static MivelPayPaymentMethodDto[] FilterForProduct(
        IEnumerable<MivelPayPaymentMethodDto> methods, ServiceTab tab) => [.. methods.Where(it => it.Pays(tab))];

    public static MivelPayPaymentMethodDto CreateWithdrawableBalanceMethod() => new(WithdrawableBalance);

    /// <summary>
    /// The balance first, always, then each checkout once. A kind that nothing can pay with is left out.
    /// </summary>
    public static MivelPayPaymentMethodDto[] ParseMethods(string? body) =>
    [
        CreateWithdrawableBalanceMethod(),
        .. Listed(body).GroupBy(row => NormalizeMethodType(row.Text("method_type")))
            .Where(twins => IsCheckoutMethod(twins.Key))
            .Select(twins => new MivelPayPaymentMethodDto(twins.Key, twins.Any(row => row.Flag("is_airtime_enabled")),
                twins.Any(row => row.Flag("is_data_enabled")), twins.Any(row => row.Flag("is_gift_card_enabled")),
                twins.Min(row => row.Whole("priority")), twins.First().Text("status").Or("active").Word()))
            .OrderBy(method => method.priority).ThenBy(method => method.method_type, StringComparer.Ordinal),
    ];

    /// <summary>Of a reply that was cut off, the entries that are whole.</summary>
    static IEnumerable<ReplyRow> Listed(string? body) => ReplyRow.Of(body) is { Exists: true } reply
        ? reply.Rows("methods")
        : ReplyObjects.In(body).Select(found => ReplyRow.Of(found.Text)).Where(row => row.Text("method_type") != "");
}
