/*
 * Runs the gallery's older history pages through search, drawer, filters and receipts, and checks
 * that live pages run none of their frame code. Show opens a form by name: without deposits nobody
 * is signed in and the samples are listed, and with deposits Amie is signed in and the operator's
 * records appear. Some tests go past the gallery and hang a bare drawer, list or backdrop in the
 * tree, to see what the controllers make or move by themselves.
 */
using System.Reflection;
using LudoMivel.Game.Legacy;
using LudoMivel.Operator;
using static LudoMivel.Game.Tests.HistoryHand;

namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>The older forms of the history in the gallery, on the real operator or on samples.</summary>
public sealed class OlderHistoryTests : IDisposable
{
    const string Overlay = "HistoryCenterDetailOverlay";

    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Tabs")]
    [InlineData("Polished")]
    [InlineData("Repaired")]
    [InlineData("Built")]
    public void A_search_opens_the_operators_record_whose_reference_is_copied_and_Back_closes_both(string form)
    {
        Show(form, deposits: 2);
        Tap("HistoryCenterPanelSearchButton");
        Hand.Type("DEP-1");
        Assert.Single(ShownRows());
        Hand.Press(Key.Enter);
        Hand.Wait(0.4);
        // While open, the overlay hangs directly under the canvas; closing must hide it and put it
        // back under its panel, as checked below.
        Assert.Equal("HistoryCanvas", Find.Active(Overlay)!.Parent!.Name);
        Tap("Copy Reference");
        Assert.Contains("DEP-1", App.Device.Clipboard.Text);

        Hand.Back();
        Hand.Back();
        Hand.Wait(0.4);
        Assert.Equal((false, "HistoryCenterPanel"), (Find.Any(Overlay)!.Active, Find.Any(Overlay)!.Parent!.Name));
        // More than two rows proves that the search was cleared too: both deposits are back, with
        // the welcome credit beside them.
        Assert.True(ShownRows().Count() > 2);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_overview_counts_games_and_no_deposit_as_winnings()
    {
        Show("Tabs");
        Assert.Equal(["D1,300", "+D 150", "33%", "Classic Duel"],
            from name in (string[])["MoneyIn", "NetWinnings", "WinRate", "TopMode"]
            select NoticeApp.Text($"HistoryOverview{name}Value"));
    }

    /// <summary>
    /// In the first case Won, Won and 1st make three, as Pending neither adds to the run nor ends
    /// it, and Lost does end it. In the second, Rank #12 and 21st must not pass for first place, so
    /// the best run is one.
    /// </summary>
    [Theory]
    [InlineData(3, "Won", "Won", "Pending", "1st", "Lost", "Won")]
    [InlineData(1, "Rank #1", "Rank #12", "21st", "Won")]
    public void A_streak_outlasts_an_open_game_and_only_first_place_wins(int best, params string[] results) =>
        Assert.Equal(best, new GameOverview(
            results.Select(result => LudoMivelAAAHistoryDetailRecord.Empty with { Status = result })).BestStreak);

    [Fact]
    public void A_record_opened_while_the_drawer_closes_stays_and_has_only_its_own_rows()
    {
        Show("Tabs");
        var controller = Find.First<LudoMivelAAAHistoryCenterPanelController>()!;
        controller.OpenDetail("HistoryTxnRow_1");
        Hand.Wait(0.4);
        // Back starts the drawer's closing motion, and the next record is opened before it can
        // end.
        controller.TryHandleBack();
        controller.OpenDetail("HistoryGameRow_1");
        Hand.Wait(0.5);
        Assert.Equal((true, false), (Hand.Sees("Copy Match/Event Ref"), Hand.Sees("Provider reference")));
        // The card's Y must come back to 54, so the interrupted close may not leave it part of the
        // way out.
        Assert.Equal(54, Find.Active("HistoryCenterDetailCard")!.Box.Position.Y, 0.01);
    }

    [Fact]
    public void The_built_card_holds_all_its_rows()
    {
        Show("Built", deposits: 12);
        var (card, last) = (Find.Active("HistoryActivityCard")!.Box, ShownRows().Last().Box);
        // The last of the rows may not reach below the card's lower edge, and the card's parent
        // must have grown at least as high as the card.
        Assert.True(last.BoundsIn(card).Y >= card.Rect.Y && card.Parent!.Height >= card.Height);
    }

    [Fact]
    public void The_built_card_shows_games_under_their_chip()
    {
        Show("Built");
        Tap("HistoryTxnFilter_Games");
        Assert.Equal((true, false), (Hand.Sees("Elite Arena"), Hand.Sees("Wallet deposit")));
    }

    [Fact]
    public void The_built_card_loads_the_games_under_their_chip_and_says_that_there_are_none()
    {
        // One deposit is enough to sign the player in, so the games come from the operator, which
        // has none. The message may appear only once the chip is tapped.
        Show("Built", deposits: 1);
        Assert.False(Hand.Sees("No game history yet."));
        Tap("HistoryTxnFilter_Games");
        Assert.True(Hand.Sees("No game history yet."));
    }

    [Fact]
    public void Ask_MivelBot_brings_the_record_into_the_chat()
    {
        Show("Tabs", deposits: 1);
        Tap("HistoryCenterTab_Transactions", "HistoryTxnRow_1", "Ask MivelBot");
        // The chat may not have its box yet; the null that gives is not equal to true, so the wait
        // goes on.
        Hand.WaitUntil(() => Find.First<InputField>()?.Text.Contains("DEP-0") == true);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void A_bare_drawer_makes_its_own_rows_and_buttons()
    {
        Show("Tabs");
        var drawer = Find.Active("HistoryCanvas")!.Filled("Bare").Column();
        drawer.Item("Content").Column();
        var (shown, closed) = (drawer.Add<LudoMivelHistoryDetailDrawerController>(), 0);
        shown.RequestClose = () => closed++;
        // The score of "-" is no value and gets no row. The match id is the one reference there
        // is, so it is what the copy button takes, and its row's name loses the space.
        shown.Show(LudoMivelAAAHistoryDetailRecord.Empty with { Meta = [("Score", "-"), ("match id", "77")] }, false);
        Tap("HistoryCenterDetailCopyReferenceButton", "HistoryCenterDetailDoneButton");
        Assert.Equal(("77", 1), (App.Device.Clipboard.Text, closed));
        Assert.Equal("HistoryDetailRow_matchid", Assert.Single(shown.detailRowsContainer!.Children).Name);
    }

    [Fact]
    public void A_backdrop_of_homes_is_filled_without_a_drawer_and_goes_back_where_it_was()
    {
        app.Begin();
        var home = Find.First<LudoMivelAAAHomeController>()!.Node;
        var backdrop = home.Filled("Holder").Filled("HistoryDetailBackdrop").Hidden();
        // The panel stays hidden until the title and both controllers are on it, so that they wake
        // together when it is made active below.
        var panel = home.Filled("OlderHistory").Hidden().Carrying<LudoMivelAAAHistoryCenterV3Controller>();
        var title = panel.Item("HistoryDetailTitle").Write("", 30, Font.Bold, Color.White);
        var controller = panel.Add<LudoMivelAAAHistoryCenterPanelController>();
        panel.Active = true;
        // Nothing here adds the binder, so the controllers must have brought it.
        var binder = panel.Get<LudoMivelAAAHistoryCenterPanelBackendBinder>()!;
        binder.Refresh(loadGameHistory: false);
        Hand.Wait(0.3);
        controller.OpenDetail("HistoryTxnRow_1");
        Assert.True(binder.TryGetDetail("HistoryTxnRow_1", out var record));
        // Opening fills the title and lifts the backdrop from its holder to home itself, so that
        // it is active there; Back hides it and returns it to the holder.
        Assert.Equal((record.Title, home, true), (title.Text, backdrop.Parent, backdrop.Active));
        Assert.True(controller.TryHandleBack());
        Assert.Equal(("Holder", false), (backdrop.Parent!.Name, backdrop.Active));
    }

    [Fact]
    public void The_repair_gives_a_bare_list_a_viewport_and_a_grid()
    {
        Show("Repaired");
        var panel = Find.Active("HistoryCanvas")!.Filled("Bare");
        var list = panel.Item("HistoryCenterGamesPanel").Item("HistoryGameListScroll");
        LudoMivelAAAHistoryCenterPanelLayout.Apply(panel);
        // The grid must have been made inside a viewport and content, and the scroll view must
        // move that very content.
        Assert.Equal(list.Find("Viewport/Content/HistoryGameGrid")!.Parent, list.Get<ScrollView>()!.Content!.Node);
    }

    [Theory]
    [InlineData(SceneNames.History, "HistoryCenterPanel")]
    [InlineData(SceneNames.Notifications, "NotificationsPanel")]
    [InlineData(SceneNames.Profile, "ProfilePanel")]
    public void Nothing_older_runs_in_the_frames_of_a_live_page(string scene, string panel)
    {
        app.Begin(scene: scene);
        // A step that a part doesn't override is declared by its base class, so the declaring
        // type's namespace tells whose code would run. Hidden parts are looked at as well, but
        // disabled ones may stay.
        Assert.DoesNotContain(Find.Active(panel)!.AllBelow<Component>(inactive: true), part =>
            part.Enabled && Array.Exists(["OnUpdate", "OnLateUpdate"], step => part.GetType()
                .GetMethod(step, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType!.Namespace
                == typeof(GameOverview).Namespace));
    }

    [Fact]
    public void The_polish_tells_no_signed_in_player_to_sign_in()
    {
        // The deposit is there to sign the player in; without it the samples would be shown.
        Show("Polished", deposits: 1);
        Tap("HistoryCenterTab_Games");
        Assert.True(Hand.Sees("No game history yet."));
    }

    [Fact]
    public void The_receipt_and_the_filter_sheet_keep_their_buttons_work()
    {
        Show("Comfort", deposits: 1);
        Hand.Tap(Rows[0]);
        Hand.Wait(0.4);
        Assert.Equal(HistoryLineIcon.Kind.Check, Find.Active("PremiumStatusBadge")!.GetBelow<HistoryLineIcon>()!.Shows);
        Tap("Share receipt");
        Assert.Contains(Text("PremiumReceiptAmount"), App.Device.Clipboard.Text);
        Hand.Back();
        Hand.Wait(0.4);
        // Applies a filter that no record fits and opens the sheet a second time. There must still
        // be two button faces in sight, so reopening may not add more.
        Tap("HistoryFilterButton", "HistoryStatusFailed", "Apply filters", "HistoryFilterButton");
        Assert.Empty(Rows);
        Assert.Equal(2,
            Panel.AllBelow<ReceiptPremiumGraphic>().Count(face => face.Node.Name == "FilterActionSurface"));
    }

    [Fact]
    public void The_guard_gives_homes_bar_back_only_if_it_took_it()
    {
        Show("Guarded");
        var (panel, bar) = (Panel, Find.Any("HomeTopBar")!);
        Assert.False(bar.Active);
        panel.Active = false;
        Assert.True(bar.Active);
        (bar.Active, panel.Active) = (false, true);
        // The bar was hidden before the panel came back, as the pair above is assigned from left
        // to right. The guard therefore took nothing this time and must leave the bar hidden.
        panel.Active = false;
        Assert.False(bar.Active);
    }

    /// <summary>
    /// The filter runs again each time the result is walked through, while the grid is looked up
    /// once, at the call.
    /// </summary>
    static IEnumerable<Node> ShownRows() =>
        Find.Active("HistoryTxnGrid")!.Children.Where(row => row.Active && row.Name.StartsWith("HistoryTxnRow_"));

    /// <summary>
    /// The scenes must be registered before one is opened by name, and the deposits given before
    /// that too, so that the first load has them. References count from DEP-0, so two deposits end
    /// at DEP-1.
    /// </summary>
    void Show(string form, int deposits = 0)
    {
        App.Scenes.Register(HistoryGallery.Entries);
        if (deposits > 0) app.SignIn("Amie");
        for (var i = 0; i < deposits; i++) app.Get<Wallets>().Give(new("deposit", $"DEP-{i}", "Card"), app.Player, 20);
        app.Open("Legacy.History." + form);
        Hand.Wait(0.5);
    }
}
