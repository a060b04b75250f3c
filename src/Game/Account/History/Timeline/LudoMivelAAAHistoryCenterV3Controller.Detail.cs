namespace LudoMivel.Game;

// The sheet of one record, and the ways out of the page.
public sealed partial class LudoMivelAAAHistoryCenterV3Controller
{
    const string PlainRow = "HistoryDetailRowTemplate";

    LudoMivelAAAHistoryDetailRecord? currentDetail;
    string? detailStatus;
    HistoryDetail? pendingDetail;

    string? IActivityContent.DetailStatus => detailStatus;

    Node? DetailBackdrop => Node.MaybeBelow("HistoryDetailBackdrop");

    public void OpenDetail(string? key)
    {
        if (Binder?.TryGetDetail(key, out var record) == true) OpenDetail(record);
    }

    /// <summary>True for any reference that is not blank: one that is not loaded yet opens when it is.</summary>
    public bool TryOpenDetailByReference(string? reference)
    {
        if (!reference.IsBlank()) OpenWhenLoaded(new(Reference: reference!));
        return !reference.IsBlank();
    }

    public void OpenWhenLoaded(HistoryDetail wanted)
    {
        pendingDetail = wanted;
        TryOpenPendingReference();
    }

    public void CloseDetailOverlay() => Close(DetailBackdrop);

    public bool TryHandleBack()
    {
        var sheet = Array.Find([DetailBackdrop, FilterBackdrop], backdrop => backdrop is { Active: true });
        Close(sheet);
        return sheet is not null;
    }

    /// <summary>The record that was shown last, also after its sheet has closed.</summary>
    public bool TryGetPremiumReceipt(out LudoMivelAAAHistoryDetailRecord record)
    {
        record = currentDetail ?? LudoMivelAAAHistoryDetailRecord.Empty;
        return currentDetail is not null;
    }

    void TryOpenPendingReference()
    {
        if (pendingDetail is null || Binder?.KeyOf(pendingDetail) is not { } key) return;
        pendingDetail = null;
        OpenDetail(key);
    }

    void OpenDetail(LudoMivelAAAHistoryDetailRecord record)
    {
        currentDetail = record;
        detailStatus = ActivityItem.DisplayStatus(record.Status);
        Write("HistoryDetailTitle", record.Title);
        Node.MaybeBelow("HistoryDetailSubtitle")?.GetBelow<Label>(inactive: true)?.Sense = record.Opponents;
        Write("HistoryDetailSubtitle", record.Subtitle);
        Write("HistoryDetailAmount", record.Amount.Or(HistoryFormats.EmDash));
        Write("HistoryDetailType", ActivityItem.Classify(record) switch
        {
            HistoryTab.Wallet => "WALLET ACTIVITY",
            HistoryTab.Events => "COMPETITION ACTIVITY",
            _ => "MATCH ACTIVITY",
        });
        if (Node.MaybeBelow("HistoryDetailRows") is { } list)
        {
            foreach (var row in list.Children.Where(row => !row.Name.EndsInAny("Template")).ToArray())
                row.Hidden().Destroy();
            foreach (var (label, value) in HistoryReceipt.Rows(record)) SpawnDetailRow(list, label, value);
            if (list.GetAbove<ScrollView>(inactive: true) is { } scroll)
            {
                scroll.Stop();
                scroll.Content?.Position = Vector2.Zero;
            }
        }
        // Off first, or a sheet that is just sliding away would take the new record with it.
        DetailBackdrop?.Hidden().Active = true;
    }

    void SpawnDetailRow(Node list, string label, string value)
    {
        var name = "HistoryDetailRow_" + Sanitize(label);
        var row = Spawn($"HistoryDetail{label}RowTemplate", list, name) ?? Spawn(PlainRow, list, name);
        foreach (var (text, words) in row?.AllBelow<Label>(inactive: true).Zip([label, value]) ?? [])
            (text.Text, text.Markup, text.Verbatim) =
                (words, false, words == value && label.StartsWith("Opponents") && !PlayerNames.IsFormer(words));
    }

    void ShareCurrentReceipt()
    {
        if (currentDetail is null) return;
        App.Device.Clipboard.Text = HistoryReceipt.BuildReceipt(currentDetail);
        ShowToast("Receipt copied and ready to share");
    }

    void OpenSupportForCurrent()
    {
        if (currentDetail is null) return;
        DetailBackdrop?.Active = false;
        LudoMivelMivelBotBridge.OpenSupportForHistoryRecord(currentDetail);
    }

    void ClosePanel()
    {
        if (TryHandleBack() || LudoMivelUtilitySceneCache.Close(Node.Scene)) return;
        if (Find.First<LudoMivelAAAHomeController>(inactive: true) is { } home) home.CloseTopPanel();
        else if (App.Scenes.CanLoad(SceneNames.Home)) App.Scenes.Load(SceneNames.Home);
        else Node.Active = false;
    }
}
