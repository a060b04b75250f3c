/*
 * Covers the purchase summary sheet: confirming, its rows, its fallback texts, its fit on a short
 * screen and its installation without the home system. Shown builds a sheet whose button leads to
 * Confirm and then configures it. An action is used up by one Confirm, and Configure brings the
 * next, so the tests count runs in bought.
 */
using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class PurchaseSummaryTests : PanelKitTest
{
    int bought;

    [Fact]
    public void It_confirms_once_however_often_it_is_tapped_and_never_after_it_was_cleared()
    {
        var summary = Shown(new() { OnConfirm = () => bought++ });
        for (var tap = 0; tap < 5; tap++) Hand.Tap("CONFIRM PURCHASE");
        Assert.Equal(1, bought);

        // Clearing must drop the waiting action as well as the mode, so the Confirm that follows
        // leaves bought at 1.
        summary.Configure(new() { TopUpMode = true, OnConfirm = () => bought++ });
        Assert.True(summary.IsTopUpMode);
        summary.Clear();
        summary.Confirm();
        Assert.Equal((1, false), (bought, summary.IsTopUpMode));
    }

    [Fact]
    public void An_action_may_bring_the_next_summary()
    {
        var summary = Shown(null);
        // The first Confirm runs an action that sets a new one. If the sheet dropped its action
        // after running it rather than before, the new one would be lost and the second Confirm
        // would do nothing.
        summary.Configure(new() { OnConfirm = () => summary.Configure(new() { OnConfirm = () => bought++ }) });
        summary.Confirm();
        summary.Confirm();
        Assert.Equal(1, bought);
    }

    /// <summary>
    /// The heights fit 36 plus 48 for each row: 5 rows give 276 and 12 give 612. No rows still give
    /// 84, the height of one row, and 15 are cut to 12.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 84)]
    [InlineData(5, 5, 276)]
    [InlineData(15, 12, 612)]
    public void The_box_is_as_high_as_its_labelled_rows(int given, int shown, float height)
    {
        // Fills all 12 rows first, so that rows left over from the earlier contents would show.
        // The row with the blank label is skipped and uses up none of the 12.
        var summary = Shown(new() { Rows = RowsOf(12) });
        summary.Configure(new() { Rows = [new(" ", "skipped"), .. RowsOf(given)] });
        var box = Named("PurchaseSummaryOverlayBox");

        Assert.Equal(RowsOf(shown).SelectMany(row => new[] { row.Label, row.Value }),
            box.AllBelow<Label>().Select(text => text.Text));
        Assert.Equal(height, box.Box.Height);
    }

    [Fact]
    public void A_bare_sheet_gets_its_rows_its_words_and_a_readable_size()
    {
        var overlay = Canvas().Filled(ObjectName);
        var sheet = overlay.Item("PurchaseSummarySheet").Column();
        sheet.Item("PurchaseSummaryOverlayBox").Item("Inner");
        sheet.Item("OverlayCloseButton").Paragraph("Cross", "CLOSE");
        var (eyebrow, title) =
            (sheet.Paragraph("PurchaseSummaryOverlayEyebrowText", ""),
                sheet.Paragraph("PurchaseSummaryOverlayTitleText", "", 9));
        // An empty eyebrow and a null title both fall back to standard words, and the title's size
        // 9 is raised to 30.
        overlay.Add<LudoMivelAAAPurchaseSummaryOverlay>()
            .Configure(new() { Eyebrow = "", Title = null, Rows = [new("To", "<size=0>Awa")] });

        Assert.Equal(("Purchase Summary", "Confirm", 30f, "×"),
            (eyebrow.Text, title.Text, title.Size, TextOf("Cross")));
        // The value is shown as written, with markup off, so a tag in it can't shrink or hide the
        // text.
        Assert.True(Named("Value").Get<Label>() is { Text: "<size=0>Awa", Markup: false });
        Assert.Equal(MaxSheetHeight, sheet.Box.Height);
    }

    [Fact]
    public void On_a_short_screen_the_fullest_sheet_scrolls_to_its_note_and_keeps_its_buttons()
    {
        // Set before the scene opens, so the sheet is laid out for the short screen from the
        // start.
        App.Screen.Size = new Vector2(1080, 1700);
        OpenGallery("PurchaseSummary.Full");
        Hand.Scroll("Amount", -30);
        Hand.Wait(1);
        var body = Named("PurchaseSummaryBodyScroll").Box;
        Assert.InRange(Named("PurchaseSummaryOverlayNoteText").Box.BoundsIn(body).Min.Y,
            body.Rect.Min.Y, body.Rect.Max.Y);
        Assert.True(Hand.Sees("Review your order"));

        Hand.Tap("CONFIRM PURCHASE");
        Assert.True(Hand.Sees("Confirmed: 1"));
    }

    [Fact]
    public void Without_the_home_system_a_scene_gets_one_plain_sheet()
    {
        var canvas = Canvas();
        Hand.Wait(1);
        Assert.Null(Find.Any(ObjectName));

        PanelHooks.Current.Navigation = new NavigationStandIn();
        // Called twice for one scene, which must still end up with a single sheet.
        LudoMivelAAAPurchaseSummaryOverlayRuntimeEnsure.TryInstall(canvas.Scene);
        LudoMivelAAAPurchaseSummaryOverlayRuntimeEnsure.TryInstall(canvas.Scene);
        canvas.Add<Home>();
        Hand.Wait(2);
        var summary = Assert.Single(Find.All<LudoMivelAAAPurchaseSummaryOverlay>(inactive: true));
        summary.Node.Active = true;
        summary.Configure(new() { Rows = RowsOf(2), OnConfirm = () => bought++ });
        Hand.Tap("CONFIRM PURCHASE");
        Assert.True(bought == 1 && Hand.Sees("D1"));
    }

    sealed class Home : Component, IPanelHome
    {
        public void PrepareLoadedPanel(string panelName, Node panel) { }

        /// <summary>
        /// Leads back to the sheet's own Confirm, so a tap passed on to the home still runs
        /// OnConfirm.
        /// </summary>
        public void ConfirmPurchaseSummary() => Find.First<LudoMivelAAAPurchaseSummaryOverlay>()!.Confirm();

        public void HideAllOverlays() { }
    }

    static SummaryRow[] RowsOf(int count) =>
        [.. Enumerable.Range(0, count).Select(i => new SummaryRow($"Row {i}", $"D{i}"))];

    static LudoMivelAAAPurchaseSummaryOverlay Shown(SheetPresentation? presentation)
    {
        // The lambda needs the variable before the sheet exists. This works because confirm is
        // called on a tap, after the assignment.
        LudoMivelAAAPurchaseSummaryOverlay summary = null!;
        summary = Canvas().PurchaseSummary(confirm: () => summary.Confirm());
        summary.Node.Active = true;
        summary.Configure(presentation);
        return summary;
    }
}
