/*
 * Finds the prize pool in a reply and writes it as cash, from the most exact source to the
 * weakest. Units times rate come first, then a ready local label, then a local amount, then the
 * label that the caller already shows. When none of them yields cash, it logs what it had and
 * returns a dash. Amounts are looked up text by text, so a late key in the labels beats an early
 * key in the card.
 */
using static LudoMivel.Game.CombatLabels;

namespace LudoMivel.Game;

/// <summary>Global Combat's prize pool as cash of the player's country.</summary>
public static class CombatPrizePool
{
    /// <summary>
    /// Both factors must stay below this, which keeps their product under 1e26 and so within
    /// decimal's range; a larger product could throw an OverflowException.
    /// </summary>
    const decimal Largest = 1e13m;
    const string Rates = """
        wpu_value wpu_local_value_per_unit wpu_unit_value wpu_local_unit_value wpu_to_local_rate wpu_local_rate
        local_wpu_rate country_wpu_rate wpu_conversion_rate wpu_cash_rate local_currency_per_wpu cash_per_wpu wpu_rate
        wpu_exchange_rate wpu_to_cash_rate wpu_to_gmd wpu_to_gambian_dalasi gmd_per_wpu local_value_per_wpu
        """;
    const string CoinEntries = "entry_wyvorn_coins_local wyvorn_coins_entry_fee entry_wyvorn_coins "
        + "base_entry_wyvorn_coins global_entry_wyvorn_coins";
    const string Currencies = "prize_currency_code reward_currency_code prize_currency reward_currency currency_code";
    /// <summary>
    /// These amounts get multiplied by the rate. One that is already in local money belongs in
    /// LocalAmounts, or it would be converted twice.
    /// </summary>
    const string Units = """
        prize_pool_cash wpu_base base_wpu wpu_base_amount base_wpu_amount wpu_units wpu_unit_count prize_pool_wpu
        reward_pool_wpu cash_prize_pool_wpu global_prize_pool_wpu local_prize_pool_wpu wpu_prize_pool wpu_reward_pool
        wpu_pool wpu_amount wpu_prize_amount wpu_reward_amount grand_prize_wpu first_place_wpu first_prize_wpu
        top_prize_wpu prize_wpu reward_wpu grand_prize_wpu_amount first_place_prize_wpu first_prize_wpu_amount
        top_prize_wpu_amount grand_prize proposed_first_place_prize first_place_prize first_prize top_prize prize_pool
        reward_pool prize_pool_amount reward_pool_amount total_prize_pool total_reward_pool
        """;
    const string LocalLabels = """
        local_prize_pool_label local_prize_label local_reward_pool_label local_reward_label local_grand_prize_label
        local_first_place_prize_label local_first_prize_label local_top_prize_label grand_prize_local_label
        first_place_local_prize_label converted_prize_pool_label converted_reward_pool_label converted_wpu_value_label
        converted_wpu_label wpu_converted_label wpu_converted_value_label local_wpu_value_label local_wpu_prize_label
        cash_prize_pool_label cash_reward_pool_label global_combat_prize_pool_label prize_pool_local_label
        """;
    const string LocalAmounts = """
        local_prize_pool_amount local_prize_pool_value local_reward_pool_amount local_reward_pool_value
        local_grand_prize local_grand_prize_amount local_first_place_prize local_first_place_prize_amount
        local_first_prize local_first_prize_amount local_top_prize local_top_prize_amount converted_prize_pool_amount
        converted_prize_pool_value converted_reward_pool_amount converted_reward_pool_value converted_grand_prize
        converted_grand_prize_amount converted_wpu_value converted_wpu_amount wpu_converted_value wpu_converted_amount
        local_wpu_value local_wpu_amount wpu_local_value wpu_local_amount wpu_cash_amount wpu_cash_value
        """;

    public static string ResolveGlobalPrizePoolLabel(CombatReply reply, string? current)
    {
        ContestReply[] texts = [reply.Labels, reply.Card, reply.Event, reply.Whole];
        var (rate, units) = (Amount(Rates), Amount(Units));
        // With no rate given and a prize currency of "wpu", the coin entry price serves as the
        // rate: 5000 units at an entry of 2 make 10,000.
        if (rate == 0 && texts.Any(text => FirstLabel(text[Currencies]).Word() == "wpu")) rate = Amount(CoinEntries);
        // A factor that is zero or too large does not end the search; the ready labels are tried
        // next.
        if (rate is > 0 and < Largest && units is > 0 and < Largest) return FormatCash(units * rate);
        // Only the first label that is not missing is tested. If it names coins, such as "500
        // MVC", it gives null and the search moves on to the amounts, not to the next label.
        if (NormalizeCashLabel(FirstLabel(ReplyValues.TextFirst(LocalLabels, texts))) is { } label) return label;
        if (Amount(LocalAmounts) is > 0 and var amount) return FormatCash(amount);
        // The current label passes the same test, so a coin label is not kept as cash.
        if (NormalizeCashLabel(current) is { } kept) return kept;
        Log.Warning($"[LudoMivelGlobalCombatEventService] Prize pool unresolved. wpuBase={units} wpuRate={rate} "
            + $"current={current}");
        return None;

        // The first amount above 0, or 0 for none, which the callers read as not found.
        decimal Amount(string keys) => ReplyValues.TextFirst(keys, texts).Money;
    }
}
