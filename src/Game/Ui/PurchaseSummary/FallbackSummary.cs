/*
 * Builds a hidden overlay whose nodes bear the names that SummaryParts and SummaryLayout search
 * for, so the shared component can fill and size it. Build lays a blocker, then the sheet with its
 * lines, rows, note and buttons, and adds the component at the end. The buttons look for a home
 * when they are tapped and do nothing if there is none.
 */
namespace LudoMivel.Game;

/// <summary>The plain purchase summary of a scene that brings none.</summary>
static class FallbackSummary
{
    static readonly Color Gold = Color.Hex("#FFD84D"), Dark = Color.Hex("#17110B");

    public static void Build(Node parent)
    {
        var overlay = parent.Filled(LudoMivelAAAPurchaseSummaryOverlay.ObjectName).Hidden().Carrying<FadeGroup>();
        overlay.Tint(Color.Black.WithAlpha(0.68f));
        // The overlay's own picture takes no touches, and nothing behind a summary may be tapped.
        overlay.Filled("Blocker").Tint(Color.Clear, takesHits: true);
        var sheet = overlay.Item("PurchaseSummarySheet").Column(12);
        sheet.Tint(Dark, takesHits: true);

        Line(sheet, "PurchaseSummaryOverlayEyebrowText", "Purchase Summary", 26, Gold);
        Line(sheet, "PurchaseSummaryOverlayTitleText", "Confirm", 42, Color.White);
        for (var number = 1; number <= 6; number++)
        {
            // The row's name and its children Label and Value must stay as they are: SummaryParts
            // finds the texts through them.
            var row = sheet.Item(SummaryParts.RowName(number)).Row(18).High(48);
            row.Item("Label").Share(1).Write("Label", 23, Font.Regular, Color.Hex("#BEB4A2"), TextAlign.Left);
            row.Item("Value").Share(1.2f).Write("Value", 24, Font.Regular, Color.White, TextAlign.Right);
        }
        var note = sheet.Item("PurchaseSummaryOverlayNote").High(74).Tint(Color.Hex("#FFD62E").WithAlpha(0.1f));
        note.Node.Filled("PurchaseSummaryOverlayNoteText", 18, 10, 18, 10)
            .Write("Review before confirming.", 24, Font.Regular, Color.Hex("#EADFA4"), TextAlign.Left);
        sheet.Item("PurchaseSummaryPayOptions").Hidden();
        Button(sheet, "PurchaseSummaryConfirmButton", "Confirm Purchase", Gold, Dark)
            .Add(() => Home()?.ConfirmPurchaseSummary());
        Button(sheet, "PurchaseSummaryChangeButton", "Go Back", Color.White.WithAlpha(0.08f), Color.White)
            .Add(() => Home()?.HideAllOverlays());
        // Comes after the children because the component keeps its SummaryParts once a title is
        // found; a part added later would be missed.
        overlay.Add<LudoMivelAAAPurchaseSummaryOverlay>();
    }

    static IPanelHome? Home() => Find.Each<IPanelHome>(inactive: true).FirstOrDefault();

    /// <summary>
    /// The height is 1.45 times the text size but at least 42: size 26 gives 42, size 42 gives
    /// 60.9.
    /// </summary>
    static void Line(Node sheet, string name, string text, float size, Color color) =>
        sheet.Item(name).High(Math.Max(size * 1.45f, 42)).Write(text, size, Font.Regular, color, TextAlign.Left);

    /// <summary>
    /// The label is called after the button plus "Text", the name under which SummaryParts looks
    /// for it.
    /// </summary>
    static Listeners Button(Node sheet, string name, string text, Color fill, Color ink)
    {
        var button = sheet.Item(name).High(70).Tint(fill).Node.Tappable();
        button.ShowsState = false;
        button.Node.Filled(name + "Text").Write(text, 28, Font.Regular, ink);
        return button.Clicked;
    }
}
