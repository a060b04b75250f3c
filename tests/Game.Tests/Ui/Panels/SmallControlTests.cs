/*
 * Tests fee chips, toggle rows and stat rows, and then checks whole gallery scenes for idle cost.
 * The control tests set data or tap, then read back texts, colours and callbacks.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class SmallControlTests : PanelKitTest
{
    [Fact]
    public void A_fee_chip_tells_every_tap_and_the_default_is_chosen_silently()
    {
        OpenGallery("Panels.Mode");
        var (fees, told) = (Find.First<FeeTierSelector>()!, new List<int>());
        fees.OnFeeSelected.Add(told.Add);
        // The null tier is skipped, which leaves three chips, and of two defaults the last wins,
        // so 30 is selected. Thirty is told when tapped although it was selected already.
        fees.SetData(new(null, new(10), new(20, IsDefault: true), new(30, "Thirty", IsDefault: true)));
        app.Step();
        Assert.Equal((30, 3), (fees.SelectedAmount, fees.Node.ChildCount));

        Hand.Tap("Thirty");
        Hand.Tap("10");
        Assert.Equal([30, 10], told);
        Assert.Equal([true, false, false],
            fees.Node.AllBelow<FeeTierChip>().Select(chip => chip.Background!.Color == chip.SelectedColor));
        Assert.True(Hand.Sees("D18"));
    }

    [Fact]
    public void A_refused_setting_shows_as_off()
    {
        OpenGallery("Panels.Controls");
        var row = Named("RemindersRow").Get<ToggleRow>()!;
        // Refuses the change from within the callback; notify: false keeps the row from calling
        // this handler again.
        row.OnValueChanged.Add(_ => row.SetValue(false, notify: false));
        Hand.Tap("RemindersRow");
        Hand.Wait(0.3);
        Assert.Equal((false, row.OffThumbPosition, row.OffTrackColor),
            (row.IsOn, row.Thumb!.Position, row.TrackImage!.Color));
    }

    /// <summary>
    /// Names such as Value and Label decide which text is which, whatever their order; with One and
    /// Two the first is the caption. A text without a partner takes the value. A single card with
    /// three texts serves as three cells, hence "— b —" for P, Q and R.
    /// </summary>
    [Theory]
    [InlineData("GameplayStatsRow", "PrizeCard TimeCard EntryCard", "Value Label", "— STAT b A — C")]
    [InlineData("MyRow", "X Y Z", "One Two", "STAT — A b C —")]
    [InlineData("StatsRow", "Card1 Card2 Card3", "Title", "— b —")]
    [InlineData("StatsRow", "Card1 Card2 Card3", "ScoreLabel Amount", "— ? b ? — ?")]
    [InlineData("StatsRow", "Card1", "P Q R", "— b —")]
    public void A_stat_row_finds_its_captions_and_values(string row, string cards, string texts, string shown)
    {
        var panel = Canvas().Item("Panel");
        var node = panel.Item("Anchor").Item(row);
        foreach (var card in cards.Split(' ').Select(node.Item))
            foreach (var text in texts.Split(' ')) card.Paragraph(text, "?");

        // The arguments are pairs of caption and value. Blanks become "STAT" or "—", and the rest
        // is trimmed, with captions in capitals.
        LudoMivelAAAStatCardRow.Ensure(panel, null, "Anchor")!.SetCards(" ", null, " a", "b ", "c", "");
        Assert.Equal(shown, string.Join(' ', node.AllBelow<Label>().Select(text => text.Text)));
    }

    [Fact]
    public void A_panel_without_a_stat_row_is_told_of_once()
    {
        var panel = Canvas();
        // The second call runs because the first gives null, so the single warning covers two
        // failures.
        Assert.Null(LudoMivelAAAStatCardRow.Ensure(panel, "Row") ?? LudoMivelAAAStatCardRow.Ensure(panel, "Row"));
        Assert.Single(Logged(LogLevel.Warning), line => line.StartsWith("[ModeStats]"));
    }

    [Theory]
    [InlineData("Panels.Controls")]
    [InlineData("Panels.Drawer")]
    [InlineData("Panels.List")]
    [InlineData("PurchaseSummary.Full")]
    public void At_rest_nothing_is_drawn_and_nothing_allocated(string scene)
    {
        OpenGallery(scene);
        // A turning spinner would ask for drawing without end, so it is stopped before the scene
        // is left to settle.
        Find.First<UiSpinnerRotate>()?.StopAndHide();
        Hand.Wait(6);
        // Draws what is still pending, so that NeedsDrawing afterwards speaks for the 120 steps
        // alone.
        Hand.Draw();
        var before = GC.GetAllocatedBytesForCurrentThread();
        app.Step(120);
        Assert.Equal((0, false), (GC.GetAllocatedBytesForCurrentThread() - before, App.Frame.NeedsDrawing));
    }
}
