using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Reads what a player can spend, but only in the currency of the price.</summary>
public static class MivelCupCashWallet
{
    public static bool TryReadAmount(string? json, string key, out decimal amount) => decimal.TryParse(
        Regex.Match(json ?? "", $$"""
            "{{Regex.Escape(key)}}"\s*:\s*(?:"(?<n>\d+(?:\.\d+)?)"|(?<n>\d+(?:\.\d+)?)\s*[,}])
            """).Groups["n"].Value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out amount);

    public static bool TryReadAvailableBalance(string? json, string? expectedCurrency, out decimal amount)
    {
        amount = 0;
        var reply = new ContestReply(json);
        if (expectedCurrency.IsBlank() || reply.Says("success", "false")
            || reply["currency_code"].Text.Word() != expectedCurrency.Word()) return false;
        if (!TryReadAmount(json, "play_balance", out var play)
            || !TryReadAmount(json, "withdrawable_balance", out var withdrawable))
            return TryReadAmount(json, "total_cash_balance", out amount)
                || TryReadAmount(json, "total_cash", out amount);
        amount = play + withdrawable;
        return true;
    }
}
