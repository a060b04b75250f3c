/*
 * Fills the detail sheet with one record and handles its buttons. BindUiIfNeeded finds the
 * controls by name, or makes the action buttons that are missing, and runs on waking or at the
 * first Show, whichever comes first. Show stores the record, writes the texts and has PopulateRows
 * spread the record's entries over fixed boxes and extra rows. The copy and help buttons later
 * read the stored record, and closing is left to the host through RequestClose.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// One record, with copy, help and close. The timeline's receipt replaced it; shown in "Legacy.History.Tabs".
/// </summary>
[Single]
public sealed class LudoMivelHistoryDetailDrawerController : Component
{
    internal const string Stem = "HistoryCenterDetail";
    internal const int Boxes = 4;

    /// <summary>
    /// A reference that is set beforehand wins, because binding only looks up those that are still
    /// null.
    /// </summary>
    [MayBeEmpty] public Label? detailIcon, detailTitle, detailSubtitle, detailNote;
    [MayBeEmpty] public Node? detailRowsContainer, detailRowTemplate;
    [MayBeEmpty] public Button? closeButton, dimButton, copyReferenceButton, askMivelBotButton, doneButton;

    /// <summary>
    /// Extra rows made for the current record, removed when the next one is shown.
    /// </summary>
    readonly List<Node> spawnedRows = [];
    LudoMivelAAAHistoryDetailRecord currentRecord = LudoMivelAAAHistoryDetailRecord.Empty;
    bool currentIsTransaction, uiBound;

    public Action? RequestClose { get; set; }

    public void BindUiIfNeeded()
    {
        if (uiBound) return;
        uiBound = true;
        detailIcon ??= FindText(Stem + "Icon");
        detailTitle ??= FindText(Stem + "Title") ?? FindText("HistoryDetailTitle");
        detailSubtitle ??= FindText(Stem + "Sub") ?? FindText("HistoryDetailSubtitle");
        detailNote ??= FindText(Stem + "Note");
        detailRowsContainer ??= Node.FirstBelow(Stem + "Grid", "Content");
        detailRowTemplate ??= Node.FirstBelow(Stem + "Box1", Stem + "Row1");
        closeButton ??= FindButton(Stem + "OverlayCloseButton") ?? FindButton("HistoryDetailCloseButton");
        dimButton ??= FindButton(Stem + "OverlayDimButton") ?? FindButton("HistoryDetailDimButton");
        // An existing receipt button takes this role. Only without one is a copy button looked up
        // or made under the actions.
        copyReferenceButton ??=
            FindButton(Stem + "ReceiptButton") ?? EnsureActionButton("CopyReferenceButton", "Copy Reference");
        askMivelBotButton ??=
            FindButton(Stem + "HelpButton") ?? EnsureActionButton("AskMivelBotButton", "Ask MivelBot", gold: true);
        doneButton ??= FindButton(Stem + "DoneButton") ?? EnsureActionButton("DoneButton", "Close");
        WireButtons();
    }

    /// <summary>Fills the drawer; its host brings it into view.</summary>
    public void Show(LudoMivelAAAHistoryDetailRecord record, bool isTransaction)
    {
        BindUiIfNeeded();
        // Binding returns early from the second call on, so the wiring is renewed here for every
        // record.
        WireButtons();
        (currentRecord, currentIsTransaction) = (record, isTransaction);
        var note = record.Note.Or(isTransaction
            ? "Withdrawable wallet activity from your account history."
            : "Gameplay record from your match history.");
        // Labels and texts are paired by position, so both lists must keep the same order. A label
        // that was not found is skipped along with its text.
        foreach (var (text, words) in new[] { detailIcon, detailTitle, detailSubtitle, detailNote }
            .Zip([record.Icon, record.Title, record.Subtitle, note]))
            if (text is not null) (text.Markup, text.Sense, text.Text) = (false, record.Opponents, words);
        PopulateRows(record);
        copyReferenceButton.Caption()?.Text = isTransaction ? "Copy Reference" : "Copy Match/Event Ref";
        askMivelBotButton.Caption()?.Text = "Ask MivelBot";
        doneButton.Caption()?.Text = "Close";
    }

    protected override void OnWake() => BindUiIfNeeded();

    Label? FindText(string name) => Node.MaybeBelow(name)?.FirstText;

    Button? FindButton(string name) => Node.Maybe<Button>(name);

    Button EnsureActionButton(string name, string label, bool gold = false)
    {
        // New buttons go into the actions row, else into the card's "Inner", else directly under
        // the drawer.
        var row = Node.MaybeBelow(Stem + "Actions") ?? Node.MaybeBelow(Stem + "Card")?.MaybeChild("Inner") ?? Node;
        if (row.MaybeBelow(Stem + name) is not { } node)
        {
            node = row.Item(Stem + name).FixedHeight(48).Wide(flexible: 1);
            node.Tint(gold ? new(1, 0.82f, 0, 0.14f) : new(1, 1, 1, 0.08f)).Node.Tappable();
            node.Filled("Text").Write("", 22, Font.Regular, gold ? Color.Hex("#FFE37A") : Color.White);
        }
        node.FirstText?.Text = label;
        return node.GetOrAdd<Button>();
    }

    void WireButtons()
    {
        // RequestClose is read at the time of the tap, so the host may set or change it after the
        // wiring.
        foreach (var button in new[] { closeButton, dimButton, doneButton }) button.Wire(() => RequestClose?.Invoke());
        copyReferenceButton.Wire(CopyReference);
        askMivelBotButton.Wire(AskMivelBot);
    }

    void PopulateRows(LudoMivelAAAHistoryDetailRecord record)
    {
        // Destroy only takes effect at the end of the frame, so old rows are hidden first to keep
        // them out of the rebuild below.
        foreach (var row in spawnedRows) row.OrNull()?.Hidden().Destroy();
        spawnedRows.Clear();
        SetBox("AmountBox", "Amount", record.Amount);
        SetBox("StatusBox", "Status", record.Status);
        var filled = 0;
        // Six entries fill "Box1" to "Box4" and add two rows. If "Box3" does not exist, filled
        // stays at 2 and every entry from the third on becomes a row.
        foreach (var (label, value) in HistoryRecords.BuildMetaRows([.. record.Meta]))
            if (filled < Boxes && SetBox($"Box{filled + 1}", label, value)) filled++;
            else if (LudoMivelHistoryDetailRow.Create(detailRowsContainer, label, value, detailRowTemplate) is { } row)
                spawnedRows.Add(row);
        // Hides the boxes left from a longer record: after two entries, "Box3" and "Box4". SetBox
        // switches them on again when they are needed.
        for (var unused = filled + 1; unused <= Boxes; unused++) Node.Hide($"{Stem}Box{unused}");
        if (detailRowsContainer is not null) Layout.Rebuild(detailRowsContainer.Box);
    }

    bool SetBox(string name, string label, string value)
    {
        if (Node.MaybeBelow(Stem + name) is not { } box) return false;
        box.Active = true;
        LudoMivelHistoryDetailRow.Apply(box, label, value);
        return true;
    }

    void CopyReference()
    {
        var reference = currentIsTransaction
            ? LudoMivelTransactionHistoryDrawerController.BuildCopyReference(currentRecord)
            : LudoMivelGameHistoryDrawerController.BuildCopyReference(currentRecord);
        // The builders answer "N/A" when a record has no reference, and that must not overwrite
        // the clipboard.
        var isThere = reference != LudoMivelHistoryDetailRow.Unknown;
        if (isThere) App.Device.Clipboard.Text = reference;
        HomeLobby.Tell(isThere ? "Reference copied." : "No reference available for this item.");
    }

    void AskMivelBot()
    {
        // The drawer is asked to close before help opens. The record stays stored, so it can still
        // be passed on.
        RequestClose?.Invoke();
        LudoMivelMivelBotBridge.OpenSupportForHistoryRecord(currentRecord);
    }
}
