namespace LudoMivel.Operator;

/// <summary>What Elite offers.</summary>
public static class EliteTiers
{
    public static Template[] In(string currency) => Template.Offered(currency, elite: true);

    public static object Describe(Template tier) => new
    {
        entry_fee_id = tier.EntryFeeId,
        match_variant = tier.Variant,
        mode_key = tier.Mode,
        title = $"Elite {(tier.IsArena ? "Arena" : "Duel")} {tier.Fee}",
        local_currency_code = tier.Currency,
        local_entry_amount = Wallets.Exact(tier.Fee),
        local_prize_pool = Wallets.Exact(tier.Pool),
        local_first_prize_amount = Wallets.Exact(tier.FirstPrize),
        local_second_prize_amount = Wallets.Exact(tier.Pool - tier.FirstPrize),
        platform_fee_percent = Template.PlatformFeePercent,
        first_prize_percent = tier.FirstPercent,
        second_prize_percent = tier.SecondPercent,
        winner_count = tier.Winners,
        max_players = tier.Seats,
        match_time_seconds = tier.MatchSeconds,
        turn_time_seconds = tier.TurnSeconds,
    };
}
