using System.Globalization;
using static LudoMivel.Game.Words;

namespace LudoMivel.Game;

/// <summary>The balances of a wallet reply, as they are shown.</summary>
/// <param name="Total">Empty when the reply holds no money at all.</param>
public sealed record WalletBalances(string Total, string Play, string Withdrawable, string Coins)
{
    static readonly string[] Signs = ["D", "₦", "₵", "L$", "CFA", "+", "-"];

    /// <summary>A figure counts at any depth, quoted or not; its label stands in for it.</summary>
    public static WalletBalances Read(string body)
    {
        string Text(params ReadOnlySpan<string> keys) => JsonScan.Text(body, keys);

        LudoMivelCurrencyFormatter.CaptureBackendDisplayContext(body);
        var play = ParseDecimal(Text("play_balance", "play_balance_label"));
        var withdrawable = ParseDecimal(Text("withdrawable_balance", "withdrawable_balance_label"));
        var totalRaw = Text("total_cash_balance", "total_cash", "cash_balance", "wallet_balance");
        var total = TryParseDecimal(totalRaw) ?? (play + withdrawable is not 0 and var sum ? sum : null);
        var symbol = LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol(null, Text("country_code"));
        return new(
            total is { } known
                ? LudoMivelCurrencyFormatter.FormatCash(known)
                : FirstNonEmpty(Text("total_cash_balance_label", "cash_balance_label", "wallet_balance_label"),
                    FormatMoneyLabel(totalRaw, symbol)),
            LudoMivelCurrencyFormatter.FormatCash(play),
            LudoMivelCurrencyFormatter.FormatCash(withdrawable),
            FormatCoinsLabel(Text(
                "wyvorn_coins_label", "wyvorn_coin_balance_label", "wyvorn_coins", "wyvorn_coin_balance", "coins")));
    }

    public static decimal ParseDecimal(string? text) => decimal.TryParse(
        string.Concat((text ?? "").Where(letter => char.IsAsciiDigit(letter) || letter is '.' or '-')),
        NumberStyles.Any, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static string FormatMoneyLabel(string? text, string symbol)
    {
        text = text?.Trim() ?? "";
        var value = ParseDecimal(text);
        return text.StartsWithAny(Signs, StringComparison.OrdinalIgnoreCase) || (value == 0 && text != "0")
            ? text
            : symbol + value.ToString("N2", CultureInfo.InvariantCulture);
    }

    public static string FormatCoinsLabel(string? text)
    {
        text = text.Or("0");
        // The backend writes amounts with two places, a count of none too.
        var value = ParseDecimal(text);
        if (text.HoldsAny("coin") || (value == 0 && text is not ("0" or "0.00"))) return text;
        return FormattableString.Invariant(value switch
        {
            >= 1_000_000 => $"{value / 1_000_000:0.#}M Coins",
            >= 1_000 => $"{value / 1_000:0.#}K Coins",
            _ => (FormattableString)$"{value:#,0.##} Coins",
        });
    }

    /// <summary>Tells a written zero from a text without a figure.</summary>
    static decimal? TryParseDecimal(string text) => ParseDecimal(text) is var value && value != 0
        || decimal.TryParse(text.Replace("D", ""), NumberStyles.Any, CultureInfo.InvariantCulture, out _)
        ? value
        : null;
}
