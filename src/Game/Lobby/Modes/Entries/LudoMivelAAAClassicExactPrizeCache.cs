/*
 * Remembers pool, prizes and currency of each Classic entry exactly as the template reply states
 * them, fractions included. CaptureTemplates empties both tables and fills them from the objects
 * in the reply, with PrizeOf reading one object at a time. TryGet then answers from the last
 * captured reply only, so capturing has to come first.
 */
using static LudoMivel.Game.LudoMivelExactMoney;

namespace LudoMivel.Game;

/// <summary>The exact prizes of the Classic entries in the last template reply.</summary>
public static class LudoMivelAAAClassicExactPrizeCache
{
    static readonly PerRun<Dictionary<int, ExactPrize>> ByEntryFeeId = new(() => []), ByTemplateId = new(() => []);

    /// <summary>
    /// The order is the preference: local amounts come before general ones.
    /// </summary>
    static readonly string[][]
        PoolKeys = Groups("local_prize_pool_amount", "local_prize_pool", "net_prize_pool_local",
            "net_prize_pool_amount", "net_prize_pool", "prize_pool_amount", "prize_pool", "pool"),
        CurrencyKeys = Groups("local_currency_code", "display_currency_code", "reward_currency_code", "currency_code",
            "currency");

    static readonly PlaceKeys First = new("first", "one", 1), Second = new("second", "two", 2);

    sealed record ExactPrize(decimal Pool, decimal First, decimal Second, string Currency);

    public static void CaptureTemplates(string? reply)
    {
        (ByEntryFeeId.Value, ByTemplateId.Value) = ([], []);
        // Shorter texts go first, so when two objects carry the same id, the longer one is written
        // last and stays.
        foreach (var text in ReplyObjects.In(reply).Select(found => found.Text).OrderBy(text => text.Length))
        {
            if (!HoldsOneTemplate(text) || PrizeOf(text) is not { } prize) continue;
            if (ReplyObjects.Whole(text, TemplateKeys.EntryFeeId) is > 0 and var fee) ByEntryFeeId.Value[fee] = prize;
            if (ReplyObjects.Whole(text, TemplateKeys.AnyTemplateId) is > 0 and var id) ByTemplateId.Value[id] = prize;
        }
    }

    public static bool TryGet(int entryFeeId, int templateId, out decimal pool, out decimal first, out decimal second,
        out string currency)
    {
        // The fee id is tried before the template id. An unknown entry gives zeros and false; a
        // stored pool is never 0, because PrizeOf refuses such an object.
        var prize = ByEntryFeeId.Value.GetValueOrDefault(entryFeeId)
            ?? ByTemplateId.Value.GetValueOrDefault(templateId);
        (pool, first, second, currency) = prize ?? new(0, 0, 0, "");
        return pool > 0;
    }

    static bool HoldsOneTemplate(string text)
    {
        var words = text.Word();
        // Splitting at a quoted key gives one piece more than the key occurs, so two templates in
        // one object count as 2 and are refused. Otherwise a parent could pair one template's id
        // with another's prize. An object without a fee id counts 0 and is refused as well.
        return TemplateKeys.EntryFeeId.Sum(key => words.Split($"\"{key.Word()}\"").Length - 1) == 1;
    }

    static ExactPrize? PrizeOf(string text)
    {
        var pool = FirstPositive(text, PoolKeys);
        if (Money(pool) == 0) return null;
        var (first, firstShare) = (FirstPositive(text, First.Prize), FirstPositive(text, First.Share));
        var (second, secondShare) = (FirstPositive(text, Second.Prize), FirstPositive(text, Second.Share));
        var isDuel = ReplyObjects.Whole(text, TemplateKeys.Seats) == 2
            || JsonScan.Quoted(text, "mode_key", "modeKey", "mode", "game_mode", "match_mode").Word()
                .Contains("duel");
        // Without a stated first prize, a Duel's winner gets the whole pool, and any other first
        // place gets its share of it.
        if (first == 0) first = isDuel ? pool : Money(pool * firstShare / 100);
        // When the shares make 100, the second prize is what the first leaves over. With a pool of
        // 200, shares of 65 and 35 and a stated first prize of 120, it is 80 and not 70.
        if (second == 0 && secondShare > 0 && !isDuel)
            second = first > 0 && Math.Abs(firstShare + secondShare - 100) <= 0.0001m
                ? pool - first
                : pool * secondShare / 100;
        var currency = CurrencyKeys.Select(keys => JsonScan.Quoted(text, keys));
        return new(Money(pool), Money(first), Money(second),
            currency.FirstOrDefault(code => code != "", "").ToUpperInvariant());
    }

    /// <summary>
    /// Each name is searched through the whole text before the next is tried, so preference beats
    /// position, and a zero under one name does not end the search.
    /// </summary>
    static decimal FirstPositive(string text, string[][] groups)
    {
        foreach (var keys in groups)
            if (JsonScan.Number(text, keys) is > 0 and var value) return value;
        return 0;
    }

    /// <summary>Each name in both spellings.</summary>
    static string[][] Groups(params string[] names) => Array.ConvertAll(names, name => ReplyObjects.Spellings(name));

    sealed class PlaceKeys(string place, string number, int rank)
    {
        public readonly string[][]
            Prize = Groups($"local_{place}_prize_amount", $"{place}_prize_local", $"{place}_prize_amount",
                $"winner_{number}_prize", $"{place}_winner_prize"),
            Share = Groups($"{place}_prize_percent", $"{place}_prize_share_percent", $"{place}_percent",
                $"winner{rank}_percent", $"rank{rank}_percent", $"rank_{rank}_percent");
    }
}
