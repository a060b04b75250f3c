using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>A record as the rows of its sheet, and as a text to pass on.</summary>
public static partial class HistoryReceipt
{
    public static IEnumerable<(string Label, string Value)> Rows(LudoMivelAAAHistoryDetailRecord record) =>
        from row in record.Meta is [] ? [("Status", record.Status), ("Reference", record.CopyReference)] : record.Meta
        where !row.Label.IsBlank() && !row.Value.IsBlank() && row.Value != HistoryFormats.EmDash
        let label = FriendlyDetailLabel(row.Label)
        select (label, label.HoldsAny("type", "category", "method") ? HumanizeDetailIdentifier(row.Value)
            : label == "Status" ? HumanizeDetailIdentifier(row.Value).ToUpperInvariant()
            : row.Value);

    /// <summary>"bank_withdrawal" and "bankWithdrawal" read "Bank withdrawal".</summary>
    public static string HumanizeDetailIdentifier(string value) =>
        WordGap().Replace(value, " ").Word() is [var first, .. var rest] ? char.ToUpperInvariant(first) + rest : value;

    /// <summary>In the language that the player reads.</summary>
    public static string BuildReceipt(LudoMivelAAAHistoryDetailRecord record) => string.Join('\n',
    [
        App.Wording.Shown("LudoMivel Activity Receipt"),
        App.Wording.Shown(record.Title),
        .. record.Subtitle.IsBlank() ? [] : new[] { App.Wording.Shown(record.Subtitle, record.Opponents) },
        .. Lines([("Amount", record.Amount), ("Status", record.Status), .. record.Meta,
            ("Reference", record.CopyReference)]),
    ]).Trim();

    static string FriendlyDetailLabel(string value) =>
        HumanizeDetailIdentifier(value) is var label && label.StartsWith("Desc") ? "Description" : label;

    static IEnumerable<string> Lines((string Label, string Value)[] rows) =>
        from row in rows
        where !row.Label.IsBlank() && !row.Value.IsBlank()
        let colon = LudoMivelRuntimeLocalizationBridge.CurrentLanguageCode == "fr" ? " :" : ":"
        let value = row.Label.StartsWith("Opponents") ? row.Value : App.Wording.Shown(row.Value)
        select $"{App.Wording.Shown(row.Label)}{colon} {value}";

    [GeneratedRegex(@"[\s_-]+|(?<=\p{Ll})(?=\p{Lu})")]
    private static partial Regex WordGap();
}
