/*
 * Sizes a purchase summary that is already built and filled. Apply first treats the sheet, raising
 * texts, buttons and note to minimum sizes, then gives the summary box a height reckoned from its
 * rows. Only active rows count, so SummaryParts.Fill has to run before it when the rows change.
 * Sizes are set outright or raised to a floor, never added to, so passes can be repeated without
 * the sheet growing.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;
using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;

namespace LudoMivel.Game;

/// <summary>Pins a purchase summary to the bottom and raises whatever in it is too small to read or hit.</summary>
static class SummaryLayout
{
    const string ConfirmButton = "PurchaseSummaryConfirmButton";

    /// <summary>
    /// Each figure serves as both the minimum and the preferred height of its button.
    /// </summary>
    static readonly (string Name, float Height)[] ButtonFloors =
    [
        (ConfirmButton, 58), ("PurchaseSummaryChangeButton", 50), ("PurchaseSummaryPayMobileButton", 50),
        ("PurchaseSummaryPayCardButton", 50), ("PurchaseSummaryPayBankButton", 50),
    ];

    public static void Apply(Node overlay, SummaryParts parts, float sheetHeight)
    {
        var rows = parts.Rows.FindAll(row => row.Root.Active);
        if (parts.Sheet is { } sheet) ApplyReadableLayout(overlay, sheet, parts, rows, sheetHeight);
        // Must come second: RaiseText turns wrapping on for the row texts too, and OneLine then
        // cuts them back to one line.
        RepairSummaryBoxChrome(parts, rows);
    }

    static void ApplyReadableLayout(
        Node overlay, Node sheet, SummaryParts parts, List<SummaryParts.RowUi> rows, float height)
    {
        sheet.Box.StandOnBottom().Put(Vector2.Zero, new(0, height));
        if (sheet.Get<ColumnGroup>() is { } column)
            (column.Padding, column.Spacing, column.ExpandHeight) = (new Padding(20, 20, 16, 32), 12, false);
        FixLayoutGroupTextLeaves(overlay.MaybeBelow("SheetHeadCopy"), 48);
        if (overlay.MaybeBelow("OverlayCloseButton") is { } close) FixCloseButton(close);

        RaiseText(parts.Eyebrow, 15, 22);
        RaiseText(parts.Title, 30, 40);
        RaiseText(parts.Note, 16, 24);
        RaiseText(parts.ConfirmLabel, 17, 24);
        RaiseText(parts.SecondaryLabel, 15, 22);
        foreach (var row in rows)
        {
            RaiseText(row.Label, 16, 24);
            RaiseText(row.Value, 18, 26);
        }

        // Raise accepts null, so a button that this summary does not have is passed over.
        foreach (var (name, floor) in ButtonFloors)
            Raise(overlay.MaybeBelow(name)?.GetOrAdd<LayoutHint>(), floor, floor);
        StretchPrimaryButtonLabel(overlay.MaybeBelow(ConfirmButton)?.Box);
        RaiseNote(parts.NoteRoot);
        parts.SummaryBox?.Get<Outline>()?.Distance = new Vector2(1, -1);
        overlay.MaybeChild("OverlayDimButton")?.Get<Picture>()?.Color = Color.Black.WithAlpha(0.72f);
    }

    /// <summary>
    /// Raises a hint that exists but adds none; clearing the flexible sizes keeps the button from
    /// taking spare room.
    /// </summary>
    static void FixCloseButton(Node close)
    {
        if (close.Get<LayoutHint>() is { } hint)
        {
            (hint.FlexibleWidth, hint.FlexibleHeight) = (0, 0);
            hint.PreferredWidth = Math.Max(hint.PreferredWidth, 38);
            hint.PreferredHeight = Math.Max(hint.PreferredHeight, 38);
        }
        if (close.GetBelow<Label>(inactive: true) is { } sign)
        {
            // An empty text, a question mark or a spelled-out sign becomes the cross; other words
            // stay.
            if (sign.Text.Trim() is "" or "?" or "？" or "CLOSE" or "x" or "X") sign.Text = "×";
            sign.Wrap = false;
        }
        StretchPrimaryButtonLabel(close.Box);
    }

    /// <summary>A note that grows with its text is not held to one height: it may tell of a fee.</summary>
    static void RaiseNote(Node? note)
    {
        if (note is null) return;
        var hint = note.GetOrAdd<LayoutHint>();
        // A negative preferred height means none is set. With a layout group it is left so and
        // only the minimum rises to 96, letting a long note grow; Raise would set it to 96.
        if (hint.PreferredHeight < 0 && note.Get<LayoutGroup>() is not null)
            hint.MinHeight = Math.Max(hint.MinHeight, 96);
        else Raise(hint, 84, 96);
    }

    static void RepairSummaryBoxChrome(SummaryParts parts, List<SummaryParts.RowUi> rows)
    {
        if (parts.SummaryBox is not { } box) return;
        // Four rows make 4 * 48 + 36 = 228. Less the inset of 3 and the padding of 12 at top and
        // bottom, 198 is left, just enough for four rows and three gaps of 2. No rows count as
        // one, giving 84.
        var height = Math.Max(rows.Count, 1) * RowHeight + BoxVerticalPad;
        // The height is set by hand below, so the box must not fit itself to its content.
        box.Get<FitContent>()?.Enabled = false;
        box.Box.AskForRow(height);
        box.Box.SetHeight(height);

        if (parts.RowsRoot is { } root)
        {
            root.Get<FitContent>()?.Enabled = false;
            // Taken out of the box's own layout, so that filling the parent decides its size.
            root.GetOrAdd<LayoutHint>().Ignore = true;
            root.Box.FillParent(inset: 3);
            var column = root.GetOrAdd<ColumnGroup>();
            column.SizeAsStack();
            (column.Padding, column.ChildAlignment, column.Enabled) =
                (new Padding(14, 14, 12, 12), Alignment.Top, true);
            // The box has no room for gaps between many rows.
            column.Spacing = rows.Count <= 4 ? 2 : 0;
        }
        foreach (var row in rows)
        {
            row.Root.Box.AskForRow(RowHeight);
            row.Root.Box.HangFromTop().SizeDelta = new Vector2(0, RowHeight);
            if (OneLine(row.Label, 24) is { } label)
            {
                (label.FlexibleWidth, label.MinWidth) = (0, 120);
                // French labels are often longer than the usual column.
                label.PreferredWidth = Math.Clamp(row.Label!.PreferredWidth, 150, 230);
            }
            // The value alone is flexible, so it takes the width that the label leaves.
            if (OneLine(row.Value, 26) is { } value) (value.FlexibleWidth, value.MinWidth) = (1, 80);
        }
    }

    /// <summary>
    /// Gives null for a missing text, and the caller then skips the widths.
    /// </summary>
    static LayoutHint? OneLine(Label? text, float height)
    {
        if (text is null) return null;
        text.CutToOneLine();
        var hint = text.Node.GetOrAdd<LayoutHint>();
        hint.MinHeight = hint.PreferredHeight = height;
        return hint;
    }

    /// <summary>
    /// A text already larger keeps its size, and automatic sizing goes off so that the floor holds.
    /// Without a hint, only the text itself changes.
    /// </summary>
    static void RaiseText(Label? text, float size, float lineHeight)
    {
        if (text is null) return;
        (text.Size, text.AutoSize, text.Wrap) = (Math.Max(text.Size, size), false, true);
        if (text.Get<LayoutHint>() is not { } hint) return;
        hint.MinHeight = Math.Max(hint.MinHeight, lineHeight);
        // A negative preference stays unset, leaving the height to the text.
        if (hint.PreferredHeight >= 0) hint.PreferredHeight = Math.Max(hint.PreferredHeight, lineHeight);
    }

    /// <summary>
    /// Unlike RaiseText, this also sets a preferred height where there was none: the larger of -1
    /// and 58 is 58.
    /// </summary>
    static void Raise(LayoutHint? hint, float min, float preferred)
    {
        if (hint is null) return;
        (hint.MinHeight, hint.PreferredHeight) =
            (Math.Max(hint.MinHeight, min), Math.Max(hint.PreferredHeight, preferred));
    }
}
