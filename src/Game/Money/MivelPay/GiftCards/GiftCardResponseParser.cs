namespace LudoMivel.Game;

/// <summary>Reads the gift card service's replies. An unreadable one holds nothing.</summary>
public static class GiftCardResponseParser
{
    public static (string Iso, string Name)[] ParseCountries(string? body) =>
    [
        .. from row in ReplyRow.Of(body).Rows("countries")
           let iso = row.Text("iso", "iso_code", "code", "isoName").ToUpperInvariant()
           where iso != ""
           select (iso, row.Text("name", "iso_name").Or(iso)),
    ];

    /// <param name="countryIso">Whose cards the reply says they are; empty when it does not say.</param>
    public static GiftCardProductDto[] ParseProducts(string? body, out string countryIso)
    {
        var reply = ReplyRow.Of(body);
        countryIso = reply.Text("country_iso").Or(reply.Inner("data").Text("country_iso")).ToUpperInvariant();
        return [.. reply.Rows("products", "gift_cards").Select(GiftCardProductDto.Of).Where(it => it.Id > 0)];
    }

    public static GiftCardOrderDto[] ParseOrders(string? body) =>
        [.. ReplyRow.Of(body).Rows("orders").Select(GiftCardOrderDto.Of)];

    public static GiftCardCodeData? ParseCodeData(string? body) =>
        ReplyRow.Of(body).Inner("data") is { Exists: true } data ? new(data) : null;
}
