using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The balances of a wallet reply, as they are shown.</summary>
/// <param name="Total">Empty when the reply holds no money at all.</param>
public sealed record WalletBalances(string Total, string Play, string Withdrawable, string Coins)
{
    public static WalletBalances Read(string body)
    {
        LudoMivelCurrencyFormatter.CaptureBackendDisplayContext(body);
        var wallet = WalletReply.Read(body) ?? new();
        return new(
            wallet.Cash is { } cash && (cash != 0 || wallet.Total is not null)
                ? LudoMivelCurrencyFormatter.FormatCash(cash)
                : wallet.TotalLabel,
            LudoMivelCurrencyFormatter.FormatCash(wallet.Play ?? 0),
            LudoMivelCurrencyFormatter.FormatCash(wallet.Withdrawable ?? 0),
            FormatCoinsLabel(wallet.CoinsLabel.Or(FormattableString.Invariant($"{wallet.Coins}"))));
    }

    public static decimal ParseDecimal(string? text) => decimal.TryParse(
        string.Concat((text ?? "").Where(letter => char.IsAsciiDigit(letter) || letter is '.' or '-')),
        NumberStyles.Any, CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>Offered: an amount with its sign. A text that has one, or is no amount, stays as it is.</summary>
    public static string FormatMoneyLabel(string? text, string symbol) =>
        text.Or("").Trim() is var plain && !plain.StartsWithAny(["+", "-"]) && ReplyRow.NumberIn(plain) is { } amount
            ? FormattableString.Invariant($"{symbol}{amount:N2}") : plain;

    public static string FormatCoinsLabel(string? text)
    {
        text = text.Or("0");
        // The backend writes amounts with two places, a count of none too.
        var value = ParseDecimal(text);
        if (text.HoldsAny("coin", "mvc") || (value == 0 && text is not ("0" or "0.00"))) return text;
        return FormattableString.Invariant(value switch
        {
            >= 1_000_000 => $"{value / 1_000_000:0.#}M MVC",
            >= 1_000 => $"{value / 1_000:0.#}K MVC",
            _ => (FormattableString)$"{value:#,0.##} MVC",
        });
    }
}
