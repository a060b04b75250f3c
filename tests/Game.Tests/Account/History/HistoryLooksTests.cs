/*
 * Drives the gallery's history scenes to check the detail sheet's motion, the scroll position
 * after a change of tab, the tabbed panel's sums and filters, and rows that a scene brings with
 * it. Start registers the gallery and opens one scene with nobody signed in, so what is listed
 * comes from the scene, and a list without records asks the player to sign in. Panel, Rows, Text,
 * Tap and Read come from HistoryHand.
 */
using LudoMivel.Game.Legacy;
using static LudoMivel.Game.Tests.HistoryHand;

namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>The sheets' motion, and the looks that only the gallery shows.</summary>
public sealed class HistoryLooksTests : IDisposable
{
    readonly TestApp app = new();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_sheet_closes_once_and_a_record_opened_meanwhile_stays(int reducedMotion)
    {
        App.Settings.SetInt("LM_REDUCED_MOTION", reducedMotion);
        Start("Legacy.History.Comfort");
        var timeline = Panel.Get<LudoMivelAAAHistoryCenterV3Controller>()!;
        Hand.Tap(Rows[0]);
        Hand.Wait(0.3);
        Assert.Equal(0, Panel.FindBelow("HistoryPager")!.Get<FadeGroup>()!.Alpha);
        timeline.CloseDetailOverlay();
        timeline.CloseDetailOverlay();
        // With motion the backdrop is still there straight after the close, as the sheet is on its
        // way out; with reduced motion it is gone at once.
        Assert.Equal(reducedMotion == 0, Panel.FindBelow("HistoryDetailBackdrop")!.Active);

        // Opened without a wait, while the close may still be running. After half a second the new
        // receipt must be in sight, so the end of the old close must not hide it.
        timeline.OpenDetail("HistoryTxnRow_2");
        Hand.Wait(0.5);
        Assert.Equal((true, "Processing"), (Hand.Sees("PremiumReceiptTitle"), Text("PremiumReceiptStatus")));
        Tap("HistoryDetailCloseButton", "HistoryTabEvents");
        Assert.Equal(["Global Combat | — | Rank #48", "Ridero Var | +D 250.00 | Completed"], Read());
    }

    [Fact]
    public void A_short_list_begins_at_its_top_after_a_longer_one()
    {
        Start("Legacy.History.Comfort");
        foreach (var tab in (string[])["HistoryTabMatches", "HistoryTabEvents", "HistoryTabAll"])
        {
            Tap(tab);
            Hand.Wait(0.5);
            var scroll = Panel.FindBelow("HistoryMainScroll")!.Get<ScrollView>()!;
            // A list that is long enough to scroll is passed over. One that fits must lie within
            // 0.5 of zero, whatever offset the tab before it left behind.
            if (!scroll.Vertical) Assert.Equal(0, scroll.Content!.Position.Y, 0.5f);
        }
    }

    [Fact]
    public void The_tabbed_panel_sums_filters_and_asks_for_games_it_lacks()
    {
        Start("Legacy.History.Tabs");
        Tap("HistoryCenterTab_Transactions");
        var sums = Find.First<LudoMivelAAAHistoryCenterPanelController>()!.Node.FindBelow("HistoryTxnSummaryRow")!;
        Assert.Equal(["In", "D1,300", "Out", "D700", "Pending", "1"],
            sums.AllBelow<Label>().Select(label => label.Text));
        Hand.Drag("HistoryTxnFilter_Winnings", new(-400, 0));
        Hand.Wait(1);
        Tap("HistoryTxnFilter_Refunds");
        Assert.Equal((true, false), (Hand.Sees("Classic Duel refund"), Hand.Sees("Wallet deposit")));
        Tap("HistoryCenterTab_Games");
        Assert.True(Hand.Sees("Elite Arena"));
        // No sample game passes the Duel filter, so Elite Arena goes and the empty list shows its
        // request to sign in.
        Tap("HistoryGameFilter_Duel");
        Assert.Equal((true, false), (Hand.Sees("Sign in to load game history."), Hand.Sees("Elite Arena")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_row_that_its_scene_brings_is_a_record_until_the_list_is_loaded(bool sceneHierarchyOnly)
    {
        Start("Legacy.History.Pieces");
        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = sceneHierarchyOnly;
        var panel = new Node("Panel");
        var row = panel.Item("HistoryTxnGrid").Item("HistoryTxnRow_Deposit");
        row.Item("Copy").Item("Title").Add<Label>().Text = "Card";
        var binder = panel.Carrying<HistoryLists>().Get<LudoMivelAAAHistoryCenterPanelBackendBinder>()!;
        // Before any load the binder reads the record from the row's own labels: the text under
        // Copy/Title becomes the record's title.
        Assert.True(binder.TryGetDetail("HistoryTxnRow_Deposit", out var record) && record.Title == "Card");

        binder.Refresh(loadGameHistory: false);
        Assert.Empty(binder.GetTransactionRowKeys());
        Assert.Equal("Sign in to load transactions.", panel.GetBelow<Label>()!.Text);
    }

    public void Dispose()
    {
        // The switch is static and outlasts the test, so it is set back to true after the case
        // that turns it off.
        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = true;
        app.Dispose();
    }

    static void Start(string scene)
    {
        App.Scenes.Register(GalleryList.All);
        App.Start(LoadHooks.All, scene);
        Hand.Wait(0.3);
    }
}
