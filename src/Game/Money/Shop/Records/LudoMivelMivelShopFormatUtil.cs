using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>How the shop writes coins, money and dates, whatever the device's language.</summary>
public static partial class LudoMivelMivelShopFormatUtil
{
    public const string NoWpu = "WPU: —";

    static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    public static string FormatCoins(int value) => value.ToString("N0", Plain);

    public static string FormatMoney(string? amount, string? currencyCode) =>
        FormatMoney(ParseDecimal(amount), currencyCode);

    public static string FormatMoney(decimal amount, string? currencyCode)
    {
        var number = amount.ToString("N2", Plain);
        return KnownMarkets.Paying(currencyCode) is { } market
            ? market.Shop + number
            : $"{number} {currencyCode.Word().ToUpperInvariant()}".TrimEnd();
    }

    /// <summary>Reads all that <see cref="FormatMoney(decimal, string?)"/> writes; 0 for what is no amount.</summary>
    public static decimal ParseDecimal(string? value) => ReplyRow.NumberIn(Ornaments().Replace(value ?? "", "")) ?? 0;

    /// <summary>A label in place of an amount stays as it is.</summary>
    public static string SafeDecimalString(string? amount) =>
        ParseDecimal(amount) is var value && (value != 0 || amount.Or("") is "0" or "0.00")
            ? value.ToString("0.00", Plain)
            : amount.Or("");

    public static string FormatWpu(string? value) => value.IsBlank() ? NoWpu : "WPU: " + SafeDecimalString(value);

    public static string WalletTypeLabel(string? walletType) => walletType.Word() switch
    {
        "" or "all_balance" => "Pay with Balance",
        "play_balance" => "Pay with Play Balance",
        "withdrawable_balance" => "Pay with Withdrawable",
        _ => walletType!.Trim(),
    };

    /// <summary>By the player's own clock; a day without a time is the same for everybody.</summary>
    public static string TrimDatePart(string? raw)
    {
        if (raw.Word() is "" or "null") return "";
        var text = raw!.Trim();
        var end = text.IndexOfAny([' ', 'T'], 1);
        return end < 0 ? text : NoticeTimes.Local(text)?.ToString("yyyy-MM-dd", Plain) ?? text[..end];
    }

    /// <summary>Null for what has no end.</summary>
    public static TimeSpan? TimeLeft(string? endAt) =>
        NoticeTimes.ParseCreatedOffset(endAt)?.UtcDateTime - App.Clock.UtcNow;

    public static string FormatOfferWindow(string? start, string? end) =>
        (TrimDatePart(start), TrimDatePart(end)) switch
        {
            ("", "") => "",
            ("", var last) => "Ends " + last,
            (var first, "") => "From " + first,
            var (first, last) => $"{first} → {last}",
        };

    [GeneratedRegex(@"\b[A-Z]{3}\b|GH₵|CFA|L\$|[,₦DN$]")]
    private static partial Regex Ornaments();
}
