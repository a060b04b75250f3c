namespace LudoMivel.Game;

/// <summary>A network, for airtime within a range or for data in packages.</summary>
public sealed record OperatorDto(
    int Id, string Name, bool IsData, string Currency, decimal MinAmount, decimal MaxAmount, FixedProductDto[] Packages)
{
    public string AmountHelp => MinAmount > 0 && MaxAmount > 0
        ? $"Allowed: {Currency} {MinAmount.Short()} - {MaxAmount.Short()}" : $"Amount is charged in {Currency}.";

    /// <summary>Only those that take amounts in their own currency.</summary>
    public static OperatorDto[] ParseOperatorsBody(string? body) =>
    [
        .. from row in ReplyRow.Of(body).Rows("operators")
           let name = row.Text("name")
           where row.Whole("operator_id") > 0 && name != "" && row.Flag("supports_local_amounts")
           select new OperatorDto(row.Whole("operator_id"), name,
               row.Flag("is_bundle") || $"{row.Text("product_type")} {name}".HoldsAny("data", "bundle"),
               row.Text("destination_currency_code", "currency_code").ToUpperInvariant(), row.Number("min_amount"),
               row.Number("max_amount"), [.. row.Rows("fixed_products").Select(FixedProductDto.Of)]),
    ];

    public string? ObjectionTo(decimal amount) =>
        amount < MinAmount ? $"Minimum amount is {Currency} {MinAmount.Short()}."
        : MaxAmount > 0 && amount > MaxAmount ? $"Maximum amount is {Currency} {MaxAmount.Short()}." : null;
}
