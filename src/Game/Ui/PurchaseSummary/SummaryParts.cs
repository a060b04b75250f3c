/*
 * Finds the parts of an overlay by name when it is constructed and keeps them, so nodes added
 * later are not noticed; only RowsRoot is looked up at each use. The overlay component holds an
 * instance, writes its texts through Write and Fill, and hands it to SummaryLayout for sizing.
 * RowName and CreateSummaryRow also serve the code that builds summaries, which keeps the names on
 * both sides alike.
 */
using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;

namespace LudoMivel.Game;

/// <summary>The parts of a purchase summary, found by their names; any of them may be missing.</summary>
sealed class SummaryParts(Node overlay)
{
    public sealed record RowUi(Node Root, Label? Label, Label? Value);

    public Node? Sheet { get; } = overlay.MaybeBelow("PurchaseSummarySheet");
    public Node? SummaryBox { get; } = overlay.MaybeBelow("PurchaseSummaryOverlayBox");
    public Node? NoteRoot { get; } = overlay.MaybeBelow("PurchaseSummaryOverlayNote");
    public Node? PayOptions { get; } = overlay.MaybeBelow("PurchaseSummaryPayOptions");
    public Label? Eyebrow { get; } = Text(overlay, "PurchaseSummaryOverlayEyebrowText");
    public Label? Title { get; } = Text(overlay, "PurchaseSummaryOverlayTitleText");
    public Label? Note { get; } = Text(overlay, "PurchaseSummaryOverlayNoteText");
    public Label? ConfirmLabel { get; } = Text(overlay, "PurchaseSummaryConfirmButtonText");
    public Label? SecondaryLabel { get; } = Text(overlay, "PurchaseSummaryChangeButtonText");

    /// <summary>
    /// Tries the numbers 1 to 12 in order and leaves out those without a node, so the list may be
    /// shorter or empty.
    /// </summary>
    public List<RowUi> Rows { get; } =
        [.. Enumerable.Range(1, MaxRows).Select(n => overlay.MaybeBelow(RowName(n))).OfType<Node>().Select(RowOf)];

    /// <summary>
    /// Has to be a direct child of the box; null when either is missing.
    /// </summary>
    public Node? RowsRoot => SummaryBox?.MaybeChild("Inner");

    public static string RowName(int number) => $"PurchaseSummaryRow{number}";

    /// <summary>What the sheet says comes from the backend and the player: no tag may hide or restyle a sum.</summary>
    public static void Write(Label? label, string? text)
    {
        if (label != null) (label.Markup, label.Text) = (false, text);
    }

    /// <summary>
    /// Writes the lines into the rows in order and hides the rest: three lines in six rows fill the
    /// first three. Missing rows are made only if there is a RowsRoot to hold them.
    /// </summary>
    public void Fill(SummaryRow[] shown)
    {
        if (RowsRoot is { } root)
        {
            while (Rows.Count < shown.Length) Rows.Add(RowOf(CreateSummaryRow(root, Rows.Count + 1)));
            // SummaryLayout reckons the box's height from the rows alone, so dividers would take
            // room that is not there.
            foreach (var child in root.Children)
                if (child.Name == "Divider") child.Active = false;
        }
        foreach (var (i, slot) in Rows.Index())
        {
            slot.Root.Active = i < shown.Length;
            // A surplus row is hidden but keeps its old text until it is used again.
            if (i >= shown.Length) continue;
            Write(slot.Label, shown[i].Label);
            Write(slot.Value, shown[i].Value);
        }
    }

    /// <summary>
    /// The row is 48 high with a padding of 6 above and below, which leaves 36 for the texts. Names
    /// must match what RowOf looks for.
    /// </summary>
    public static Node CreateSummaryRow(Node rowsRoot, int number, float labelSize = 16, float valueSize = 18)
    {
        var row = new Node(RowName(number), rowsRoot);
        row.Box.AskForRow(RowHeight);
        var group = row.Add<RowGroup>();
        (group.ExpandWidth, group.ExpandHeight, group.ChildAlignment) = (false, false, Alignment.Left);
        (group.Spacing, group.Padding) = (10, new Padding(0, 0, 6, 6));

        var label = Cell(row, "Label", labelSize, Color.Hex("#BDB5A6"), TextAlign.MidlineLeft);
        // Starting widths only; SummaryLayout replaces them with a minimum of 120 and a preference
        // between 150 and 230.
        label.Node.Add<LayoutHint>(hint => (hint.MinWidth, hint.PreferredWidth) = (132, 160));
        var value = Cell(row, "Value", valueSize, Color.White, TextAlign.MidlineRight);
        value.FontStyle = FontStyle.Bold;
        value.Node.Add<LayoutHint>().FlexibleWidth = 1;
        return row;
    }

    static Label Cell(Node row, string name, float size, Color color, TextAlign align) => new Node(name, row)
        .Add<Label>(text => (text.Size, text.Color, text.Align, text.TakesHits) = (size, color, align, false));

    /// <summary>
    /// Looks at direct children only; a row without one of them is still used, with null in its
    /// place.
    /// </summary>
    static RowUi RowOf(Node row) =>
        new(row, row.MaybeChild("Label")?.Get<Label>(), row.MaybeChild("Value")?.Get<Label>());

    static Label? Text(Node overlay, string name) => overlay.MaybeBelow(name)?.Get<Label>();
}
