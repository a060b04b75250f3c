/*
 * Makes and fills the label and value rows of the detail drawer. Create clones the template, or
 * builds a plain row without one, and Apply writes the texts, with "N/A" for a missing value.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A "Label" beside a "Value" in the <see cref="LudoMivelHistoryDetailDrawerController"/>.</summary>
public static class LudoMivelHistoryDetailRow
{
    public const string Unknown = "N/A";

    public static Node? Create(Node? parent, string label, string? value, Node? template)
    {
        // A blank label yields no row, and the caller then has nothing to keep track of.
        if (parent == null || label.IsBlank()) return null;
        var row = template?.Clone(parent) ?? Plain(parent.Item("Row"));
        (row.Name, row.Active) = ("HistoryDetailRow_" + label.Replace(" ", ""), true);
        Apply(row, label, value);
        return row;
    }

    public static void Apply(Node? row, string label, string? value)
    {
        row?.InscribeSlot("Label", label);
        // Opponents' names are shown as they are, not translated.
        row?.InscribeSlot("Value", value.Or(Unknown))?.Verbatim = label.StartsWith("Opponents");
    }

    /// <summary>The value under the first of these labels that the record has.</summary>
    internal static string Lookup(this LudoMivelAAAHistoryDetailRecord record, params string[] labels) =>
        record.LookupMeta(labels).Or(Unknown);

    static Node Plain(Node row)
    {
        // The children must be called "Label" and "Value", since Apply finds them by those names.
        row.Carrying<RowGroup>().Carrying<LayoutHint>();
        row.Item("Label").Wide(flexible: 1).Write("", 20, Font.Regular, Color.Hex("#BDB6C3"), TextAlign.Left);
        row.Item("Value").Wide(flexible: 1).Write("", 20, Font.Regular, Color.White, TextAlign.Right);
        return row;
    }
}
