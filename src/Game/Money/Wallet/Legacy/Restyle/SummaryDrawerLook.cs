/*
 * Restyles the purchase summary sheet and the overlay around it in dark and gold. Apply docks and
 * frames the sheet, then colours titles, rows, note and buttons, and last the overlay's close
 * button and dimmed background. It is called again at short intervals by
 * LudoMivelWalletDrawerPremiumV3, so it relies on the repeatable steps of WalletDrawerWords. Parts
 * that are not found are passed over.
 */
using static LudoMivel.Game.Legacy.WalletDrawerWords;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>The purchase summary in dark and gold.</summary>
static class SummaryDrawerLook
{
    const string Part = "PurchaseSummary";

    static readonly string[] Buttons = ["Change", "Confirm", "PayMobile", "PayCard", "PayBank"];

    /// <summary>
    /// The overlay's own dim button goes before anyDim, which the caller looked up across scenes.
    /// </summary>
    public static void Apply(Node sheet, Node overlay, Node? anyDim)
    {
        sheet.Docked(0.66f, least: 430, most: room => 0.78f * room);
        sheet.Lacquered(Color.Hex("#0C0B09"), new(1, 0.67f, 0, 0.62f), 1.5f).Sunk(Shade(0.84f), 4);
        sheet.Crowned("WalletSummaryPremium", 104);
        sheet.Ornament("WalletSummaryPremiumGrabber", new(0.94f, 0.75f, 0.18f, 0.86f))
            .At(Anchor.Top, new(0, -Wf(8)), new(Wf(54), Wf(4)), Anchor.Top);
        Gild(sheet.Maybe<Label>(Part + "OverlayEyebrowText"), Amber, 5.6f, Font.Bold, 1.5f);
        Gild(sheet.Maybe<Label>(Part + "OverlayTitleText"), Cream, 9.2f, Font.Bold);
        var box = sheet.MaybeBelow(Part + "OverlayBox")?.Lacquered(Color.Hex("#15120C"), new(0.88f, 0.61f, 0, 0.46f));
        // Hidden rows are left out before counting, so the stripes alternate over the rows that
        // are shown.
        var rows = box?.MaybeChild("Inner")?.Children.Where(row => row.Active && row.Name.HoldsAny(Part + "Row")) ?? [];
        foreach (var (number, row) in rows.Index()) StyleRow(row, number);
        if (sheet.MaybeBelow(Part + "OverlayNote") is { Active: true } note)
        {
            note.Lacquered(new(0.12f, 0.09f, 0.035f, 0.94f), new(0.85f, 0.6f, 0, 0.32f));
            Gild(note.GetBelow<Label>(inactive: true), new(0.92f, 0.87f, 0.73f));
        }
        // Confirm alone gets the bright primary look.
        foreach (var name in Buttons) GildButton(sheet.MaybeBelow($"{Part}{name}Button"), name == "Confirm");
        var cross =
            overlay.MaybeBelow("OverlayCloseButton")?.Lacquered(Color.Hex("#15120B"), new(0.93f, 0.66f, 0, 0.8f))
            .GetBelow<Label>(inactive: true);
        cross?.Text = "×";
        Gild(cross, Color.Hex("#F3B900"), font: Font.Bold);
        (overlay.MaybeBelow("OverlayDimButton") ?? anyDim)?.Get<Picture>()?.Color = Shade(0.8f);
    }

    static void StyleRow(Node row, int number)
    {
        // Lacquered colours only a picture that exists, so a bare row is given a clear one first.
        if (row.Get<Graphic>() is null) row.Tint(Color.Clear);
        // Counting starts at 0, so the first row is the lighter "#20180B" and the second
        // "#19150D".
        row.Lacquered(Color.Hex(number % 2 == 1 ? "#19150D" : "#20180B"), new(0.78f, 0.54f, 0, 0.34f))
            .Sunk(Shade(0.3f), 1.1f).NoLowerThan(42).Get<Picture>()?.TakesHits = false;
        Gild(row.MaybeChild("Label")?.Get<Label>(), new(0.78f, 0.73f, 0.63f), font: Font.Regular);
        var value = row.MaybeChild("Value")?.Get<Label>();
        Gild(value, Color.Hex("#FFF7E3"), font: Font.Bold);
        value?.Align = TextAlign.Right;
        // Covers 0.16 to 0.84 of the row's height, so the bar keeps clear of the corners.
        row.Ornament("WalletSummaryPremiumRowAccent", Amber)
            .Span(new(0, 0.16f), new(0, 0.84f), Anchor.Left).Put(new(Wf(2), 0), new(Wf(2.5f), 0));
    }
}
