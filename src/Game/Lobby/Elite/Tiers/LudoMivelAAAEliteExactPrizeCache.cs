namespace LudoMivel.Game;

/// <summary>The exact prizes of the Elite tiers in the last tier reply. None is ever worked out from a fee.</summary>
public static class LudoMivelAAAEliteExactPrizeCache
{
    const string CurrencyKey = "local_currency_code";

    static readonly PerRun<Dictionary<int, ExactPrize>> ByEntryFeeId = new(() => []);

    sealed record ExactPrize(decimal Pool, decimal First, decimal Second, string Currency);

    public static void Capture(string? reply)
    {
        ByEntryFeeId.Value = [];
        var envelope = EliteReply.Read(reply);
        foreach (var (tier, _, holder) in envelope.Tiers())
            if (ReplyObjects.Cut(tier.Money("entry_fee_id", "id")) is > 0 and var id
                && PrizeOf(tier, holder.Text(CurrencyKey).Or(envelope.Text(CurrencyKey))) is { Pool: > 0 } prize)
                ByEntryFeeId.Value[id] = prize;
    }

    public static bool TryGet(int entryFeeId, out decimal pool, out decimal first, out decimal second,
        out string currency)
    {
        (pool, first, second, currency) = ByEntryFeeId.Value.GetValueOrDefault(entryFeeId) ?? new(0, 0, 0, "");
        return pool > 0;
    }

    static ExactPrize PrizeOf(EliteReply tier, string currency)
    {
        var preview = tier.Child("prize_preview");
        var listed = preview.Items("prizes_local").Select(item => LudoMivelExactMoney.Parse(item.ToString())).ToList();
        var pool = FirstPositive(preview.Money("net_prize_pool_local", "local_prize_pool", "local_prize_pool_amount"),
            tier.Money("local_prize_pool", "local_prize_pool_amount"));
        var takesAll = tier.Money("winner_count") == 1 || tier.Text("mode_key", "mode").Word() == "duel";
        return new(pool, FirstPositive(Place("first", 0), takesAll ? pool : 0), Place("second", 1),
            preview.Text(CurrencyKey).Or(tier.Text(CurrencyKey)).Or(currency));

        decimal Place(string place, int index) => FirstPositive(listed.ElementAtOrDefault(index),
            preview.Money($"{place}_prize_local", $"local_{place}_prize_amount"),
            tier.Money($"local_{place}_prize_amount"));
    }

    static decimal FirstPositive(params decimal[] amounts) => Array.Find(amounts, amount => amount > 0);
}
