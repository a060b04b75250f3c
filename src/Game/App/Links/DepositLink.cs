using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The offer that a link to the deposit page names.</summary>
public sealed record DepositLink(int OfferId, string MinDeposit, string CurrencyCode)
{
    /// <summary>
    /// A later field overrides an earlier one. The page shows what it is given, so only an amount and a currency pass.
    /// </summary>
    public static DepositLink Read(Uri link)
    {
        var fields = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var field in link.Query.TrimStart('?').Split('&').Select(field => field.Split('=', 2)))
            fields[Uri.UnescapeDataString(field[0])] = field is [_, var value] ? Uri.UnescapeDataString(value) : "";
        var offer = fields.GetValueOrDefault("offer_id");
        var (least, currency) =
            (fields.GetValueOrDefault("min_deposit", ""), fields.GetValueOrDefault("currency_code", ""));
        return new(int.TryParse(offer, CultureInfo.InvariantCulture, out var id) ? id : 0,
            LudoMivelExactMoney.TryParse(least, out _) ? least : "",
            currency.Length == 3 && currency.All(char.IsAsciiLetter) ? currency : "");
    }
}
