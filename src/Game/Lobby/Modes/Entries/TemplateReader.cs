using System.Globalization;
using System.Text.Json;
using static LudoMivel.Game.LudoMivelAAAEntryFeeAmountResolver;
using static LudoMivel.Game.LudoMivelAAAGameModeEntryConfigLoader;

namespace LudoMivel.Game;

/// <summary>Reads the templates of a reply: first those in its known lists, then any flat object with a fee.</summary>
static class TemplateReader
{
    static readonly (string Key, string Mode, int Seats)[] Lists =
        [("templates", "", 0), ("duel", "duel", 2), ("arena", "arena", 4)];

    static readonly string[] ExactFee = [.. ReplyObjects.Spellings("local_entry_amount"), .. TemplateKeys.Fee];

    public static List<MatchTemplateEntry> ParseTemplates(string? reply)
    {
        if (reply is null || reply.IsBlank()) return [];
        LudoMivelCurrencyFormatter.CaptureBackendDisplayContext(reply);
        CaptureTemplates(reply);
        LudoMivelAAAClassicExactPrizeCache.CaptureTemplates(reply);

        // One template may stand in two lists. Two fees may share a template, so all of these must agree.
        var all = Listed(reply).Where(entry => Resolve(entry) > 0)
            .DistinctBy(entry => (entry.EntryFeeId, entry.TemplateId, entry.Mode.Word(), Resolve(entry))).ToList();
        foreach (var text in ReplyObjects.In(reply).Where(found => found.IsFlat).Select(found => found.Text))
        {
            var amount = Normalize(ReplyObjects.Number(text, ExactFee) ?? 0);
            if (amount == 0 || !TemplateKeys.Fee.Any(key => text.Word().Contains($"\"{key.Word()}\""))) continue;
            var entry = Entry(keys => ReplyObjects.Number(text, keys) ?? 0,
                keys => ReplyText.FirstString(text, keys), ToLegacyWhole(amount));
            if (!all.Exists(known => IsSame(known, entry, amount))) all.Add(entry);
        }
        return all;
    }

    static List<MatchTemplateEntry> Listed(string reply)
    {
        try
        {
            using var document = JsonDocument.Parse(reply);
            return
            [
                .. from holder in (JsonElement[])[document.RootElement, document.RootElement.Member("data")]
                   from list in Lists
                   let records = holder.Member(list.Key)
                   where records.ValueKind == JsonValueKind.Array
                   from record in records.EnumerateArray()
                   select FromDto(record, list.Mode, list.Seats),
            ];
        }
        catch (JsonException failure)
        {
            Log.Warning($"[GameModeEntryConfig] JSON parse failed: {failure.Message}");
            return [];
        }
    }

    /// <summary>In a listed record a zero or a blank passes on to the next key.</summary>
    static MatchTemplateEntry FromDto(JsonElement record, string listMode, int listSeats)
    {
        return Entry(Number, Text, ReplyObjects.Cut(Number(TemplateKeys.Fee)), listMode, listSeats);

        IEnumerable<string> Values(string[] keys) => keys.Select(key => record.Member(key))
            .Where(value => value.ValueKind is JsonValueKind.String or JsonValueKind.Number)
            .Select(value => value.ToString());

        string Text(string[] keys) => Values(keys).FirstOrDefault(text => !text.IsBlank(), "");

        decimal Number(string[] keys) => Values(keys)
            .Select(text => decimal.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0)
            .FirstOrDefault(number => number > 0);
    }

    static MatchTemplateEntry Entry(Func<string[], decimal> number, Func<string[], string> text, int fee,
        string listMode = "", int listSeats = 0)
    {
        var (id, mode) = (Whole(TemplateKeys.TemplateId), text(TemplateKeys.Mode).Or(listMode));
        return new(id, Whole(TemplateKeys.EntryFeeId, id), mode, fee, Whole(TemplateKeys.Pool),
            NormalizePlatformFeePercent((float)number(TemplateKeys.PlatformFee)),
            Whole(TemplateKeys.Seats, listSeats), Whole(TemplateKeys.MatchSeconds), Whole(TemplateKeys.TurnSeconds),
            NormalizePrizeSharePercent((float)number(TemplateKeys.FirstShare)),
            NormalizePrizeSharePercent((float)number(TemplateKeys.SecondShare)),
            text(TemplateKeys.Subtitle).Or(SubtitleForMode(mode, fee)));

        int Whole(string[] keys, int otherwise = 0) =>
            ReplyObjects.Cut(number(keys)) is > 0 and var whole ? whole : otherwise;
    }

    static bool IsSame(MatchTemplateEntry known, MatchTemplateEntry entry, decimal amount) => entry.EntryFeeId > 0
        ? entry.EntryFeeId == known.EntryFeeId || entry.TemplateId > 0 && entry.TemplateId == known.TemplateId
        : (entry.Mode == "" || entry.Mode.Word() == known.Mode.Word()) && SameAmount(Resolve(known), amount);
}
