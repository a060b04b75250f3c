using static LudoMivel.Game.LudoMivelAAAMivelPayUiUtility;

namespace LudoMivel.Game;

/// <summary>A gift card, with the amounts in which it can be had.</summary>
public sealed record GiftCardProductDto(
    int Id, string Name, string Brand, string LogoUrl, string Currency, GiftCardProductDto.Amount[] Amounts,
    bool IsRange)
{
    public string Label => Brand.SameAs(Name) || Brand == "" ? Name.Or("Gift Card") : $"{Brand} — {Name}";

    public static string FormatDenominationLabel(decimal amount, string currency) =>
        currency is "USD" or "" ? "$" + amount.Short() : $"{currency} {amount.Short()}";

    public string Subtitle(string countryIso) => $"{countryIso} · {Currency.Or("USD")}" + Amounts switch
    {
        [] => "",
        [var least, .., var most] when IsRange => $" · {least.Label} - {most.Label}",
        [_] => " · 1 amount",
        _ => $" · {Amounts.Length} amounts",
    };

    public static GiftCardProductDto Of(ReplyRow row)
    {
        var (name, maker) = (row.Text("name", "product_name"), row.Inner("brand"));
        var brand = row.Text("brand_name").Or(maker.Text("brand_name"));
        var currency = row.Text("destination_currency_code", "recipient_currency_code", "currency_code")
            .ToUpperInvariant();
        return new(row.Whole("product_id", "id"), RepairText(name.Or(brand)), RepairText(brand.Or(name)),
            row.Texts("logo_urls").FirstOrDefault().Or(maker.Text("logo_url")).Or(row.Text("logo_url")), currency,
            [.. AmountsOf(row, currency).Where(amount => amount.Value > 0)],
            FixedAmountsOf(row) is [] && row.Number("min_amount", "min_recipient_denomination") > 0);
    }

    static decimal[] FixedAmountsOf(ReplyRow row) =>
    [
        .. row.Texts("fixed_recipient_denominations", "recipient_denominations", "fixed_denominations",
            "fixed_sender_denominations", "amounts").Select(text => ReplyRow.NumberIn(text) ?? 0),
    ];

    /// <summary>Its labels, else its fixed amounts, else the ends and the middle of its range.</summary>
    static IEnumerable<Amount> AmountsOf(ReplyRow row, string currency)
    {
        var values = FixedAmountsOf(row);
        if (row.Texts("denomination_labels") is { Length: > 0 } labels)
            return labels.Select((label, index) => new Amount(label,
                values.ElementAtOrDefault(index) is > 0 and var value
                ? value : GiftCardJsonUtil.ParseAmountFromLabel(label)))
                .Where(amount => amount.Label != "");
        var (least, most) =
            (row.Number("min_amount", "min_recipient_denomination"),
                row.Number("max_amount", "max_recipient_denomination"));
        if (values is [] && least > 0 && most > 0) values = [least, decimal.Round(least / 2 + most / 2, 2), most];
        return values.Select(value => new Amount(FormatDenominationLabel(value, currency), value));
    }

    public sealed record Amount(string Label, decimal Value);
}
