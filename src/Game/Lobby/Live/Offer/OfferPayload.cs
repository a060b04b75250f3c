using System.Globalization;

namespace LudoMivel.Game;

/// <summary>A bonus on a deposit, and how its card words it. Amounts travel as texts.</summary>
public sealed record OfferPayload
{
    public int id;
    public string? title, popup_title, popup_message, cta_label, currency_code, deposit_deep_link;
    public string? min_deposit, bonus_cash_percent, bonus_cash_fixed;
    public long bonus_wyvorn_coins;

    public string BuildBonusHeadline() => Positive(bonus_cash_percent) is { } percent ? $"{percent}% EXTRA"
        : Positive(bonus_cash_fixed) is { } cash ? $"{currency_code.Or("")} {cash} BONUS"
        : bonus_wyvorn_coins > 0 ? FormattableString.Invariant($"{bonus_wyvorn_coins:N0} MIVEL COINS")
        : "DEPOSIT BONUS";

    public string BuildMinimumText() => Positive(min_deposit) is { } least
        ? $"Minimum deposit: {currency_code.Or("")} {least}"
        : "Available for a limited time";

    static string? Positive(string? text) =>
        decimal.TryParse(text, NumberStyles.Number, CultureInfo.InvariantCulture, out var amount) && amount > 0
            ? amount.ToString("0.##", CultureInfo.InvariantCulture)
            : null;
}
