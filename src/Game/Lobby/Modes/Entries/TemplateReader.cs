/*
 * Turns a backend reply into entries in two passes that share one result list. Listed parses the
 * reply as JSON and reads the known lists, at the root and under "data"; then a text scan looks at
 * the flat objects for a fee. Both passes build through Entry, which takes the lookups as
 * delegates and so does not care where a value comes from. The first pass drops repeats by
 * IsRepeated, the second by IsSame. A reply that fails to parse is only logged, and the scan still
 * runs on its text.
 */
using System.Globalization;
using System.Text.Json;
using static LudoMivel.Game.LudoMivelAAAEntryFeeAmountResolver;
using static LudoMivel.Game.LudoMivelAAAGameModeEntryConfigLoader;

namespace LudoMivel.Game;

/// <summary>Reads the templates of a reply: first those in its known lists, then any flat object with a fee.</summary>
static class TemplateReader
{
    /// <summary>
    /// The mode and seats of a list stand in where a record gives none: a record under "arena"
    /// without a seat count gets 4. "templates" mixes modes, so it offers neither.
    /// </summary>
    static readonly (string Key, string Mode, int Seats)[] Lists =
        [("templates", "", 0), ("duel", "duel", 2), ("arena", "arena", 4)];

    static readonly string[] ExactFee = [.. ReplyObjects.Spellings("local_entry_amount"), .. TemplateKeys.Fee];

    public static List<MatchTemplateEntry> ParseTemplates(string? reply)
    {
        if (reply is null || reply.IsBlank()) return [];
        LudoMivelCurrencyFormatter.CaptureBackendDisplayContext(reply);
        CaptureTemplates(reply);
        LudoMivelAAAClassicExactPrizeCache.CaptureTemplates(reply);

        var all = new List<MatchTemplateEntry>();
        // An entry without a fee above zero is dropped, and of repeated entries the first stays,
        // so the order in Lists decides which one is kept.
        foreach (var entry in Listed(reply))
            if (Resolve(entry) > 0 && !all.Exists(known => IsRepeated(known, entry))) all.Add(entry);
        // The scan covers the whole reply, so objects already read from a list can turn up again
        // here; IsSame keeps them from being added twice.
        foreach (var text in ReplyObjects.In(reply).Where(found => found.IsFlat).Select(found => found.Text))
        {
            var amount = Normalize(JsonScan.Number(text, ExactFee) ?? 0);
            // A number alone is not enough: one of the ordinary fee keys must stand in the text in
            // quotes, or the object is passed over.
            if (amount == 0 || !TemplateKeys.Fee.Any(key => text.Word().Contains($"\"{key.Word()}\""))) continue;
            var entry = Entry(keys => JsonScan.Number(text, keys) ?? 0,
                keys => JsonScan.Quoted(text, keys), ToLegacyWhole(amount));
            // The exact amount goes along because the entry itself holds only the whole fee.
            if (!all.Exists(known => IsSame(known, entry, amount))) all.Add(entry);
        }
        return all;
    }

    static List<MatchTemplateEntry> Listed(string reply)
    {
        var all = new List<MatchTemplateEntry>();
        try
        {
            // Parsing fails before a record is added, so a malformed reply yields an empty list,
            // not half of one. The document may be disposed on return because FromDto has by then
            // copied the values into plain numbers and strings.
            using var document = JsonDocument.Parse(reply);
            AddFrom(document.RootElement);
            AddFrom(document.RootElement.Member("data"));
        }
        catch (JsonException failure)
        {
            Log.Warning($"[GameModeEntryConfig] JSON parse failed: {failure.Message}");
        }
        return all;

        void AddFrom(JsonElement holder)
        {
            foreach (var (key, mode, seats) in Lists)
                if (holder.Member(key) is { ValueKind: JsonValueKind.Array } records)
                    foreach (var record in records.EnumerateArray()) all.Add(FromDto(record, mode, seats));
        }
    }

    /// <summary>In a listed record a zero or a blank passes on to the next key.</summary>
    static MatchTemplateEntry FromDto(JsonElement record, string listMode, int listSeats)
    {
        return Entry(Number, Text, ReplyObjects.Cut(Number(TemplateKeys.Fee)), listMode, listSeats);

        string Text(string[] keys) => Array.Find(keys, key => !Value(key).IsBlank()) is { } key ? Value(key) : "";

        decimal Number(string[] keys)
        {
            // With "entry_fee" at 0 and "amount" at 50 the result is 50. Text that is no number
            // and negative values pass on too. The invariant culture makes "2.5" read alike on a
            // device that writes decimals with a comma.
            foreach (var key in keys)
                if (decimal.TryParse(Value(key), CultureInfo.InvariantCulture, out var number) && number > 0)
                    return number;
            return 0;
        }

        // A missing key, null, true, an object or an array all read as empty, which sends the
        // callers on to the next key.
        string Value(string key) =>
            record.Member(key) is { ValueKind: JsonValueKind.String or JsonValueKind.Number } value
                ? value.ToString()
                : "";
    }

    /// <summary>
    /// The fee comes in ready-made because the two passes cut it to a whole number differently.
    /// </summary>
    static MatchTemplateEntry Entry(Func<string[], decimal> number, Func<string[], string> text, int fee,
        string listMode = "", int listSeats = 0)
    {
        // The template id is read first because it replaces a missing fee id: a record with
        // template 12 and no fee id gets EntryFeeId 12.
        var (id, mode) = (Whole(TemplateKeys.TemplateId), text(TemplateKeys.Mode).Or(listMode));
        return new(id, Whole(TemplateKeys.EntryFeeId, id), mode, fee, Whole(TemplateKeys.Pool),
            NormalizePlatformFeePercent((float)number(TemplateKeys.PlatformFee)),
            Whole(TemplateKeys.Seats, listSeats), Whole(TemplateKeys.MatchSeconds), Whole(TemplateKeys.TurnSeconds),
            NormalizePrizeSharePercent((float)number(TemplateKeys.FirstShare)),
            NormalizePrizeSharePercent((float)number(TemplateKeys.SecondShare)),
            text(TemplateKeys.Subtitle).Or(SubtitleForMode(mode, fee)));

        // Zero or less after cutting counts as not given and yields the fallback.
        int Whole(string[] keys, int otherwise = 0) =>
            ReplyObjects.Cut(number(keys)) is > 0 and var whole ? whole : otherwise;
    }

    /// <summary>One template may stand in two lists. Two fees may share a template, so all of these agree.</summary>
    static bool IsRepeated(MatchTemplateEntry known, MatchTemplateEntry entry) =>
        known.EntryFeeId == entry.EntryFeeId && known.TemplateId == entry.TemplateId
        && known.Mode.SameAs(entry.Mode) && Resolve(known) == Resolve(entry);

    /// <summary>
    /// Looser than IsRepeated. With a fee id, an equal fee id or an equal template id is enough,
    /// even if the amounts differ. Without one, the amount must match, and the mode too unless the
    /// scanned object has none: a bare fee of 50 is dropped when any known entry costs 50.
    /// </summary>
    static bool IsSame(MatchTemplateEntry known, MatchTemplateEntry entry, decimal amount) => entry.EntryFeeId > 0
        ? entry.EntryFeeId == known.EntryFeeId || entry.TemplateId > 0 && entry.TemplateId == known.TemplateId
        : (entry.Mode == "" || entry.Mode.Word() == known.Mode.Word()) && SameAmount(Resolve(known), amount);
}
