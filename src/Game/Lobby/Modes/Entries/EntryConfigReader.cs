/*
 * Turns the text of a template reply into one configuration for Duel and Arena. BuildConfig parses
 * the templates, splits them by mode, and then reads fees, platform fee, prize shares and clocks.
 * Most figures may stand under several names and places, so they are looked up from the most
 * particular to the most general, and the first positive one wins. A failed request is passed in
 * as an empty reply and yields a configuration with a message.
 */
using static LudoMivel.Game.LudoMivelAAAEntryFeeAmountResolver;
using static LudoMivel.Game.LudoMivelAAAGameModeEntryConfigLoader;
using static LudoMivel.Game.ReplyObjects;

namespace LudoMivel.Game;

/// <summary>Makes the entry configuration of a template reply.</summary>
static class EntryConfigReader
{
    static readonly string[] DuelPlatformFee =
    [
        "duel_platform_fee_percent", "duel_platform_fee_pct", "duel_platform_fee", "duel_fee_percent",
        "duelFeePercent", "duelPlatformFeePercent", "duelPlatformFee", "platform_fee_duel",
        "platform_fee_percent_duel", "fee_percent_duel",
    ];

    public static LudoMivelAAAGameModeEntryConfig BuildConfig(string reply, bool requestFailed)
    {
        var all = TemplateReader.ParseTemplates(reply);
        // Seats decide only for a template without a mode: none given or 2 means Duel, 3 or more
        // means Arena, and a single seat fits neither.
        var duel = FilterTemplates(all, "duel", seats => seats is < 1 or 2);
        var arena = FilterTemplates(all, "arena", seats => seats > 2);
        var arenaFees = Fees(reply, "arena", arena);
        // Fees are read before this line because they can stand in for missing Arena templates.
        // Such entries have 4 seats, no ids and no pool, and borrow their clocks from the cheapest
        // Duel entry, or from the usual ones if it has none.
        if (arena.Count == 0) arena = ArenaTemplatesFromFees(arenaFees, duel.FirstOrDefault(MatchTemplateEntry.None));

        var platformFee = FirstPositive(JsonScan.Number(reply, TemplateKeys.PlatformFee),
            JsonScan.Number(reply, DuelPlatformFee), JsonScan.Number(Named(reply, "duel"), TemplateKeys.PlatformFee));
        var isEmpty = duel.Count + arena.Count == 0;
        var message = !isEmpty ? "" : requestFailed ? "Could not load entry fees." : "No entry fees available.";
        var (duelMatch, duelTurn) = Clocks(reply, "duel", duel, MatchClocks.Duel);
        var (arenaMatch, arenaTurn) = Clocks(reply, "arena", arena, MatchClocks.Arena);
        return new(duel, arena, Fees(reply, "duel", duel), arenaFees, NormalizePlatformFeePercent((float)platformFee),
            ArenaShare(reply, "first", 1, TemplateKeys.FirstShare),
            ArenaShare(reply, "second", 2, TemplateKeys.SecondShare),
            duelMatch, duelTurn, arenaMatch, arenaTurn, message)
        { IsUnanswered = isEmpty && requestFailed };
    }

    /// <summary>A template without a mode goes by its seats.</summary>
    static List<MatchTemplateEntry> FilterTemplates(List<MatchTemplateEntry> all, string mode, Func<int, bool> fits)
    {
        var own = all.FindAll(entry => Resolve(entry) > 0
            && (entry.Mode.IsBlank() ? fits(entry.MaxPlayers) : entry.Mode.Word() == mode));
        // Sorting by the exact fee puts the cheapest entry first, and both Clocks and the Arena
        // fallback take the first entry as their model.
        own.Sort((one, other) => Resolve(one).CompareTo(Resolve(other)));
        return own;
    }

    /// <summary>
    /// A fee list in the reply wins over the templates. Without one, fees are gathered from the
    /// templates: 100 found twice is listed once, and 2.50 is left out because ToLegacyWhole gives
    /// 0 for a fraction.
    /// </summary>
    static int[] Fees(string reply, string mode, List<MatchTemplateEntry> templates) =>
        Wholes(reply, $"{mode}_entry_fees", $"{mode}_fees", mode) is { Length: > 0 } listed
            ? listed
            : [.. templates.Select(entry => ToLegacyWhole(Resolve(entry))).Where(fee => fee > 0).Distinct()];

    static List<MatchTemplateEntry> ArenaTemplatesFromFees(int[] fees, MatchTemplateEntry timing) =>
    [
        .. fees.Where(fee => fee > 0).Select(fee => new MatchTemplateEntry(0, 0, "arena", fee, 0, 0, 4,
            Cut(FirstPositive(timing.MatchTimeSeconds, MatchClocks.Arena)),
            Cut(FirstPositive(timing.TurnTimeSeconds, MatchClocks.Turn)), 0, 0, SubtitleForMode("arena", fee))),
    ];

    /// <summary>
    /// Looks for a name that mentions the Arena, then a plain name inside the Arena's own part,
    /// then a plain name anywhere. The share is normalised here, so 0.65 leaves as 65.
    /// </summary>
    static float ArenaShare(string reply, string place, int rank, string[] keys) =>
        NormalizePrizeSharePercent((float)FirstPositive(
            JsonScan.Number(reply, $"arena_{place}_percent", $"arena_{place}_prize_percent",
                $"arena_{place}_prize_share_percent", $"arena_{place}_place_percent", $"arena_winner_{rank}_percent",
                $"arena_rank{rank}_percent", $"arena_prize_{rank}_percent", $"arena{place}Percent",
                $"arena{place}PrizePercent", $"arena{place}PrizeSharePercent"),
            JsonScan.Number(Named(reply, "arena"), keys), JsonScan.Number(reply, keys)));

    static (int Match, int Turn) Clocks(string reply, string mode, List<MatchTemplateEntry> templates, int usual)
    {
        var first = templates.FirstOrDefault(MatchTemplateEntry.None);
        return (Seconds("match", first.MatchTimeSeconds, usual),
            Seconds("turn", first.TurnTimeSeconds, MatchClocks.Turn));

        int Seconds(string clock, int ofTemplate, int otherwise)
        {
            string[] keys = [$"{clock}_time_seconds", $"{clock}_seconds", $"{clock}_duration_seconds"];
            // The usual clock applies only when the mode has templates; without any, and with
            // nothing in the reply, the clock stays 0. The unprefixed and default names are read
            // for the Duel alone.
            return Cut(FirstPositive(
                Whole(reply, [.. keys.Select(key => $"{mode}_{key}")]),
                Whole(Named(reply, mode, withFlatObjects: true), keys),
                mode == "duel" ? Whole(reply, keys[0], $"default_{keys[0]}") : 0,
                ofTemplate, templates.Count > 0 ? otherwise : 0));
        }
    }

    /// <summary>
    /// Null, zero and negative values are all passed over, as a comparison with null is false; 0
    /// means that nothing was found.
    /// </summary>
    static decimal FirstPositive(params decimal?[] values)
    {
        foreach (var value in values)
            if (value > 0) return value.Value;
        return 0;
    }
}
