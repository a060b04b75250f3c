namespace LudoMivel.Game;

/// <summary>The word that builds the purchase summary in the app's look.</summary>
public static class PurchaseSummaryWords
{
    /// <summary>The sheet's measures are meant for a screen some 540 units wide; our canvases have 1080.</summary>
    const float Magnification = 2;

    const float Corner = 16;

    static readonly (string Name, string Text)[] PayOptions =
        [("Mobile", "Mobile Money"), ("Card", "Card"), ("Bank", "Bank Transfer")];

    /// <summary>
    /// The hidden overlay. Its confirm button runs one action; the dim, the cross and the back button run the other.
    /// A screen that binds the buttons by their names gives neither.
    /// </summary>
    public static LudoMivelAAAPurchaseSummaryOverlay PurchaseSummary(
        this Node layer, Action? confirm = null, Action? dismiss = null)
    {
        var overlay = layer.Filled(LudoMivelAAAPurchaseSummaryOverlay.ObjectName).Hidden().Whooshing()
            .Carrying<FadeGroup>();
        overlay.Tint(Color.Clear);
        overlay.Filled("OverlayDimButton").Tappable().Calling(dismiss).ShowsState = false;

        var frame = overlay.Between("PurchaseSummaryFrame", 0, 0, 1 / Magnification, 1 / Magnification);
        (frame.Box.Pivot, frame.Box.Scale) = (Anchor.BottomLeft, new(Magnification));
        // The sheet is the room there is; the card takes as much of it as it needs, and scrolls when that is all.
        var card = frame.Item("PurchaseSummarySheet").Column(align: Alignment.Bottom)
            .Item("PurchaseSummaryCard").Column(10).Padded(18);
        card.Surface(SurfaceLook.Navy with { Radius = 24 }, takesHits: true);

        Head(card.Item("SheetHead").Row(12, Alignment.Left), dismiss);
        var body = card.Item("PurchaseSummaryBodyScroll");
        Body(body.Scrolling(10));
        body.Add<AsHighAsItsContent>();
        MoreBar(body);
        card.Item("PurchaseSummaryPayOptions").Row(8).Hidden().With(options =>
        {
            options.Box.AskForRow(58);
            foreach (var (name, text) in PayOptions)
                Button(options, $"PurchaseSummaryPay{name}Button", SurfaceLook.NavyButton, text, 17).Node.Share(1);
        });
        Button(card, "PurchaseSummaryConfirmButton", SurfaceLook.GoldButton, "CONFIRM PURCHASE", 21).Calling(confirm);
        Button(card, "PurchaseSummaryChangeButton", SurfaceLook.NavyButton, "GO BACK", 18).Calling(dismiss);
        return overlay.Add<LudoMivelAAAPurchaseSummaryOverlay>(summary => summary.Magnification = Magnification);
    }

    static void Head(Node head, Action? dismiss)
    {
        head.Get<RowGroup>()!.ExpandHeight = false;
        head.Item("SheetHeadCopy").Column().Share(1).With(copy =>
        {
            copy.Item("PurchaseSummaryOverlayEyebrowText")
                .Write("Purchase Summary", 16, Font.Bold, AppVisualPalette.GoldRim, TextAlign.Left);
            copy.Item("PurchaseSummaryOverlayTitleText")
                .Write("Confirm", 30, Font.Bold, AppVisualPalette.Text, TextAlign.Left);
        });
        var close = head.Item("OverlayCloseButton");
        close.Box.FixSquare(50);
        close.Button(SurfaceLook.NavyButton with { Radius = Corner }, "×", size: 30).Calling(dismiss);
    }

    static void Body(Node body)
    {
        var box = body.Item("PurchaseSummaryOverlayBox").Tint(Color.Hex("#060F1D"), Corner).Node.Carrying<Outline>();
        var rows = box.Item("Inner");
        for (var number = 1; number <= LudoMivelAAAPurchaseSummaryOverlay.MaxRows; number++)
        {
            var row = SummaryParts.CreateSummaryRow(rows, number, labelSize: 19, valueSize: 21).Hidden();
            row.Child("Label")!.Get<Label>()!.Color = AppVisualPalette.Muted;
        }

        var note = body.Item("PurchaseSummaryOverlayNote").Column(align: Alignment.Left).Padded(17, 10, 17, 10);
        note.Tint(AppVisualPalette.GoldRim.WithAlpha(0.1f), Corner);
        note.Item("PurchaseSummaryOverlayNoteText")
            .Write("", 18, Font.Regular, AppVisualPalette.GoldTop, TextAlign.Left);
    }

    /// <summary>Tells that rows or the note lie further down, before the player confirms without them.</summary>
    static void MoreBar(Node body)
    {
        var track = body.Between("Scrollbar", 1, 0, 1, 1);
        track.Box.Put(new(9, 0), new(5, -2 * Corner));
        track.Tint(Color.White.WithAlpha(0.12f));
        var bar = track.MakeScrollbar(TrackDirection.BottomToTop);
        bar.TargetGraphic!.Color = AppVisualPalette.GoldRim;
        var view = body.Get<ScrollView>()!;
        (view.VerticalBar, view.VerticalBarMode) = (bar, ScrollbarMode.WhenNeeded);
    }

    static Button Button(Node parent, string name, SurfaceLook look, string text, float size) =>
        parent.Item(name).Button(look with { Radius = Corner }, text, name + "Text", size);
}
