using System.Text.RegularExpressions;

namespace LudoMivel.Game;

// A record of the history as a question.
public static partial class LudoMivelMivelBotBridge
{
    public static void OpenSupportForHistoryRecord(LudoMivelAAAHistoryDetailRecord record) =>
        OpenSupportWithContext(ParseHistoryContext(record));

    public static string BuildHistorySupportPrefill(LudoMivelAAAHistoryDetailRecord record)
    {
        var reference = record.CopyReference.Or(record.LookupMeta("Reference", "Transaction ref", "Provider reference",
            "Match / event ref", "Settlement reference", "Match ID", "Event ID", "Run ID"));
        string[] parts =
        [
            "History: " + record.Title, record.Amount, record.Status, reference.IsBlank() ? "" : "Ref: " + reference,
            record.Subtitle,
        ];
        // It stands in the player's own box, so in the player's language.
        return LimitForSupportInput(string.Join(" | ",
            parts.Where(part => !part.IsBlank()).Select(part => App.Wording.Translate?.Invoke(part, null) ?? part)));
    }

    public static MivelBotContext ParseHistoryContext(LudoMivelAAAHistoryDetailRecord record)
    {
        MivelBotContext context = new(BuildHistorySupportPrefill(record));
        if (!record.IsTransaction)
            return context with
            {
                MatchId = ParseFirstInt(record.LookupMeta("Match ID", "Match", "Reference", "Match / event ref")),
            };
        var type = record.LookupMeta("Transaction type", "Type");
        var id = ParseFirstInt(record.LookupMeta("Reference", "Transaction ref", "Provider reference"));
        return type.HoldsAny("deposit") ? context with { DepositId = id }
            : type.HoldsAny("withdraw") ? context with { WithdrawalId = id }
            : context;
    }

    /// <summary>Digits inside a code such as "DEP-3FA9" are no id: they would name somebody else's record.</summary>
    static int ParseFirstInt(string text) =>
        int.TryParse(FirstNumber().Match(text).Groups[1].Value, out var id) ? id : 0;

    // "RUN-000012" is no match 12.
    [GeneratedRegex("^(?!RUN)[^0-9]*([0-9]+)(?![0-9A-Za-z])")]
    private static partial Regex FirstNumber();
}
