using System.Globalization;
using static LudoMivel.Game.CombatLabels;

namespace LudoMivel.Game;

/// <summary>The cash prize pool as a leaderboard's reply tells it. Coins are never shown as the pool.</summary>
public static class CombatPoolReader
{
    const decimal Largest = 1e13m;

    const string LocalLabels = """
        local_prize_pool_label local_prize_label local_reward_pool_label local_grand_prize_label
        local_first_place_prize_label local_first_prize_label converted_prize_pool_label converted_reward_pool_label
        converted_wpu_value_label wpu_converted_value_label local_wpu_value_label grand_prize_label
        prize_pool_local_label
        """;

    const string LocalAmounts = """
        local_prize_pool_amount local_prize_pool_value local_reward_pool_amount local_grand_prize_amount
        local_first_place_prize_amount local_first_prize_amount converted_prize_pool_amount converted_prize_pool_value
        converted_reward_pool_amount converted_wpu_value converted_wpu_amount wpu_converted_value wpu_converted_amount
        local_wpu_value local_wpu_amount
        """;

    const string Units = """
        prize_pool_wpu reward_pool_wpu global_prize_pool_wpu local_prize_pool_wpu wpu_prize_pool wpu_reward_pool
        wpu_pool wpu_amount grand_prize_wpu first_place_wpu first_prize_wpu top_prize_wpu
        """;

    const string Rates = """
        wpu_value wpu_rate wpu_exchange_rate wpu_to_local_rate wpu_local_rate country_wpu_rate local_currency_per_wpu
        cash_per_wpu gmd_per_wpu local_value_per_wpu
        """;

    const string Labels = "grand_prize proposed_first_place_prize first_place_prize first_prize top_prize";

    const string Amounts = """
        prize_pool_cash cash_prize_pool cash_reward_pool prize_pool_amount reward_pool_amount total_prize_pool
        total_reward_pool grand_prize_amount first_place_prize_amount first_prize_amount top_prize_amount
        """;

    public static string? ResolvePrizePoolFromBackendJson(ContestReply reply)
    {
        if (FirstLabel(reply[LocalLabels]) is { } local) return NormalizePrizeLabel(local);
        if (reply[LocalAmounts].Money is > 0 and var amount) return FormatCashPrize(amount, reply);
        var (units, rate) = (reply[Units].Money, reply[Rates].Money);
        if (units is > 0 and < Largest && rate is > 0 and < Largest) return FormatCashPrize(units * rate, reply);
        if (FirstLabel(reply[Labels]) is { } label) return NormalizePrizeLabel(label);
        return reply[Amounts].Money is > 0 and var cash ? FormatCashPrize(cash, reply) : null;
    }

    public static string NormalizeComparablePrize(string? label) =>
        string.Concat((label ?? "").Where(sign => sign != ',' && !char.IsWhiteSpace(sign)));

    public static string CurrencyPrefixForSession() =>
        LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol(null, LudoMivelSession.CountryCode);

    static string? NormalizePrizeLabel(string label) =>
        LooksNumeric(label) ? FormatCashPrize(ParseDecimal(label), ContestReply.Empty) : NormalizeCashLabel(label);

    static string FormatCashPrize(decimal amount, ContestReply reply) =>
        (FirstLabel(reply["local_currency_symbol currency_symbol prize_currency_symbol"])
            ?? CurrencyPrefixForSession())
        + amount.ToString("#,0.##", CultureInfo.InvariantCulture);
}
