namespace LudoMivel.Operator;

/// <summary>What Elite offers. A tier has one id, which no Classic entry has.</summary>
public static class EliteTiers
{
    static readonly decimal[] Fees = [100, 250, 500, 1000, 2500, 5000];

    public static readonly Template[] All =
    [
        .. Fees.Select((fee, i) => new Template(901 + i, 901 + i, "duel", fee, IsElite: true)),
        .. Fees.Select((fee, i) => new Template(911 + i, 911 + i, "arena", fee, IsElite: true)),
    ];

    public static object Describe(Template tier, string currency)
    {
        var first = tier.Pool * tier.FirstPercent / 100;
        return new
        {
            entry_fee_id = tier.EntryFeeId,
            match_variant = tier.Variant,
            mode_key = tier.Mode,
            title = $"Elite {(tier.IsArena ? "Arena" : "Duel")} {tier.Fee}",
            local_currency_code = currency,
            local_entry_amount = Wallets.Exact(tier.Fee),
            local_prize_pool = Wallets.Exact(tier.Pool),
            local_first_prize_amount = Wallets.Exact(first),
            local_second_prize_amount = Wallets.Exact(tier.Pool - first),
            platform_fee_percent = Template.PlatformFeePercent,
            first_prize_percent = tier.FirstPercent,
            second_prize_percent = tier.SecondPercent,
            winner_count = tier.Winners,
            max_players = tier.Seats,
            match_time_seconds = tier.MatchSeconds,
            turn_time_seconds = tier.TurnSeconds,
        };
    }
}
