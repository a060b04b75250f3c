namespace LudoMivel.Game;

/// <summary>
/// The sheet on which every purchase, deposit and withdrawal is confirmed. It fills and lays out its parts; showing and
/// hiding it is up to the screen.
/// </summary>
[Single]
public sealed class LudoMivelAAAPurchaseSummaryOverlay : Component
{
    public const string ObjectName = "PurchaseSummaryOverlay";
    public const int MaxRows = 12;
    public const float RowHeight = 48, BoxVerticalPad = 36;
    public const float MinSheetScreenRatio = 0.82f, MinSheetHeight = 580, MaxSheetHeight = 940;

    SummaryParts? found;
    SheetPresentation? activePresentation;

    public sealed record SummaryRow(string? Label, string? Value);

    public sealed class SheetPresentation
    {
        public string? Eyebrow { get; set; } = "Purchase Summary";
        public string? Title { get; set; } = "Confirm";
        public SummaryRow[]? Rows { get; set; }
        public string? Note { get; set; }
        public string? ConfirmLabel { get; set; } = "Confirm Purchase";
        public string? SecondaryLabel { get; set; } = "Go Back";
        public bool ShowPayOptions { get; set; }

        /// <summary>The player is to pick a way to pay, not to confirm.</summary>
        public bool TopUpMode { get; set; }

        public Action? OnConfirm { get; set; }
    }

    /// <summary>Units of the canvas to a unit of the sheet, where a frame around the sheet enlarges it.</summary>
    public float Magnification { get; set; } = 1;

    public bool IsTopUpMode => activePresentation is { TopUpMode: true };

    SummaryParts Parts => found is { Title: not null } ? found : found = new SummaryParts(Node);

    public void Configure(SheetPresentation? presentation)
    {
        var shown = activePresentation = presentation ?? new SheetPresentation();
        var parts = Parts;
        SummaryParts.Write(parts.Eyebrow, Upper(shown.Eyebrow, "Purchase Summary"));
        SummaryParts.Write(parts.Title, string.IsNullOrWhiteSpace(shown.Title) ? "Confirm" : shown.Title);
        parts.Fill([.. (shown.Rows ?? []).Where(row => !string.IsNullOrWhiteSpace(row?.Label)).Take(MaxRows)]);
        parts.NoteRoot?.Active = !string.IsNullOrWhiteSpace(shown.Note);
        SummaryParts.Write(parts.Note, shown.Note);
        parts.PayOptions?.Active = shown.ShowPayOptions;
        SummaryParts.Write(parts.ConfirmLabel, Upper(shown.ConfirmLabel, "CONFIRM PURCHASE"));
        SummaryParts.Write(parts.SecondaryLabel, Upper(shown.SecondaryLabel, "GO BACK"));
        RefreshLayout();
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(parts.Sheet?.GetBelow<ScrollView>(inactive: true));
    }

    /// <summary>The presentation is forgotten before its action runs, so a second tap buys nothing.</summary>
    public void Confirm() => Take()?.OnConfirm?.Invoke();

    public SheetPresentation? Take()
    {
        var taken = activePresentation;
        Clear();
        return taken;
    }

    public void Clear() => activePresentation = null;

    public void RefreshLayout()
    {
        ApplyLayout();
        if (Parts.Sheet is not { } sheet) return;
        Layout.Settle();
        Layout.Rebuild(sheet.Box);
    }

    protected override void OnWake()
    {
        ApplyLayout();
        Get<Picture>()?.TakesHits = false;
    }

    protected override void OnEnable()
    {
        App.Screen.Changed += ApplyLayout;
        ApplyLayout();
    }

    protected override void OnDisable() => App.Screen.Changed -= ApplyLayout;

    void ApplyLayout()
    {
        var scale = Math.Max(Node.GetAbove<Canvas>(inactive: true)?.ScaleFactor ?? 1, 0.01f) * Magnification;
        var height = Math.Clamp(App.Screen.Height / scale * MinSheetScreenRatio, MinSheetHeight, MaxSheetHeight);
        SummaryLayout.Apply(Node, Parts, height);
    }

    static string Upper(string? text, string ifBlank) =>
        string.IsNullOrWhiteSpace(text) ? ifBlank : text.ToUpperInvariant();
}
