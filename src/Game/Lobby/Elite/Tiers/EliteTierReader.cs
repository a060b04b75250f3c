/*
 * Turns the backend's tier reply into entries for one sub-mode. ParseTiers feeds two kinds of
 * Source through the same Add and TierOf: listed records read from parsed JSON, and loose objects
 * scanned from the raw text. A loose object must carry one of the Marks, and counts only if its
 * own text mentions a variant or nothing has been accepted so far. Listed tiers go first, so they
 * win over a loose copy with the same id.
 */
using System.Globalization;
using static LudoMivel.Game.ReplyObjects;

namespace LudoMivel.Game;

/// <summary>Reads the tiers of one sub-mode: first those in the known lists, then any object that is one.</summary>
static class EliteTierReader
{
    static readonly string[] Marks = ["entry_fee_id", "elite_entry_fee_id", "local_entry_amount", "base_entry_amount"];

    public static List<MatchTemplateEntry> ParseTiers(string reply, EliteReply record, string mode)
    {
        // Holds both sub-modes until the end, because the duplicate check and the default titles
        // look across the whole reply.
        var all = new List<MatchTemplateEntry>();
        foreach (var (tier, list, _) in record.Tiers())
            Add(new(tier.Text, keys => tier.Values(keys).Select(ToNumber).OfType<decimal>()),
                list is "duel" or "arena" ? list : mode);

        // An object that holds tiers would pair one's id with another one's amount.
        foreach (var (text, own) in In(reply))
            if (Array.Exists(Marks, key => text.Contains($"\"{key}\"", StringComparison.OrdinalIgnoreCase))
                && (own.Contains("variant", StringComparison.OrdinalIgnoreCase) || all.Count == 0))
                Add(new(keys => JsonScan.Quoted(text, Spellings(keys)),
                    keys => JsonScan.Number(text, Spellings(keys)) is { } number ? [number] : []), mode);
        return all.FindAll(tier => tier.Mode == mode);

        void Add(Source source, string fallbackMode)
        {
            // A tier without a match_variant is dropped as well, whatever list it came from.
            if (source.Text(["match_variant"]).Word() != "elite") return;
            var tier = TierOf(source, fallbackMode, all.Count + 1);
            // The first tier with an id wins across both modes: id 7 in the duel list hides
            // another id 7 in the arena list.
            if (tier.EntryFeeId > 0 && LudoMivelAAAEntryFeeAmountResolver.Resolve(tier) > 0
                && !all.Exists(known => known.EntryFeeId == tier.EntryFeeId))
                all.Add(tier);
        }
    }

    static MatchTemplateEntry TierOf(Source source, string fallbackMode, int number)
    {
        var id = Whole("entry_fee_id", "elite_entry_fee_id", "elite_tier_id", "tier_id", "id");
        return new(id, id,
            NormalizeMode(source.Text(["mode_key", "elite_mode_key", "mode", "game_mode"]).Word(), fallbackMode),
            Whole("local_entry_amount", "entry_amount", "entry_fee", "base_entry_amount", "amount", "fee"),
            Whole("local_prize_pool", "local_prize_pool_amount", "prize_pool", "net_prize_pool", "pool"),
            Share("platform_fee_percent", "platform_fee"),
            Whole("max_players", "players", "player_count") is > 0 and var seats ? seats
            : fallbackMode == "arena" ? 4 : 2,
            Whole("match_time_seconds"), Whole("turn_time_seconds"),
            Share("first_prize_percent"), Share("second_prize_percent"),
            source.Text(["title", "label", "name", "description"]).Or($"Elite tier {number}"),
            Prize("first", "one"), Prize("second", "two"))
        { IsElite = true };

        // Rounds before testing, so 0.4 becomes 0 and the next number is tried, while 2.5 becomes
        // 2 because halves go to the even side. The result is 0 when nothing fits.
        int Whole(params string[] keys) =>
            source.Numbers(keys).Select(value => Cut(Math.Round(value))).FirstOrDefault(whole => whole > 0);

        // Takes the first number even when it is zero, unlike Whole, since a share of 0 is a valid
        // answer.
        float Share(params string[] keys) => (float)source.Numbers(keys).FirstOrDefault();

        int Prize(string place, string rank) => Whole(
            $"local_{place}_prize_amount", $"{place}_prize_amount", $"winner_{rank}_prize", $"{place}_winner_prize");
    }

    /// <summary>
    /// Arena is tested first, so a word that names both counts as arena; an empty or unknown word
    /// takes the fallback.
    /// </summary>
    static string NormalizeMode(string word, string fallback) =>
        word.Contains("arena") || word is "4p" or "4_player" ? "arena"
        : word.Contains("duel") || word.Contains("1v1") || word == "2p" ? "duel"
        : fallback;

    /// <summary>
    /// Invariant culture makes "1,000.50" read as 1000.50 on every device. Text that is no number
    /// gives null, which the caller filters out.
    /// </summary>
    static decimal? ToNumber(string text) =>
        decimal.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>A listed record offers the number of every key, a loose object only the first it has.</summary>
    sealed record Source(Func<string[], string> Text, Func<string[], IEnumerable<decimal>> Numbers);
}
