using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The offer that a link to the deposit page names.</summary>
public sealed record DepositLink(int OfferId, string MinDeposit, string CurrencyCode)
{
    /// <summary>A later field overrides an earlier one, and "+" stays a plus sign.</summary>
    public static DepositLink Read(Uri link)
    {
        var fields = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var field in link.Query.TrimStart('?').Split('&').Select(field => field.Split('=', 2)))
            fields[Uri.UnescapeDataString(field[0])] = field is [_, var value] ? Uri.UnescapeDataString(value) : "";
        var offer = fields.GetValueOrDefault("offer_id");
        return new(int.TryParse(offer, CultureInfo.InvariantCulture, out var id) ? id : 0,
            fields.GetValueOrDefault("min_deposit", ""), fields.GetValueOrDefault("currency_code", ""));
    }
}
