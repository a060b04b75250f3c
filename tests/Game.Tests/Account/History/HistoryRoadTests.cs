/*
 * Follows the history page from home by taps, with money and matches made by the operator's own
 * services. The first test seats two players on a Road and plays real duels; the others start from
 * AtHome, which signs Amie in and opens home. Records are given either before the page opens or
 * ahead of a refresh, and the short waits let loads and motions finish before the rows are read.
 * HistoryHand's Open ends on the wallet's tab, and its Read turns to the last page and stays
 * there.
 */
using LudoMivel.Operator;
using static LudoMivel.Game.Tests.HistoryHand;

namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>The history by taps from home, against the real operator.</summary>
public sealed class HistoryRoadTests
{
    [Fact]
    public void It_shows_exactly_what_happened_with_filters_search_pages_and_receipts()
    {
        using var road = new Road(Road.Short(30), "Amie", "Ba");
        var (amie, backend) = (road["Amie"], road.Backend.Host.Backend);
        var player = backend.Get<Players>().WithId(amie.Id);
        backend.Get<Wallets>().Give(new("deposit", "DEP-77", "Card"), player, 200);
        Duel(winner: amie);
        Duel(winner: road["Ba"]);
        // A search that is called off leaves a stake of 50 and its refund in the wallet, but no
        // match in the games.
        amie.Search("duel", 50);
        road.Pass(2);
        amie.CancelSearch();
        road.Pass(3);
        amie.LeaveSearch();
        road.Pass(1);
        var withdrawal = backend.Get<Withdrawals>().Begin(player,
            new("quote", "mobile_money", 40, 0, 40, "GMD", DateTimeOffset.UtcNow.AddYears(50)),
            new(0, "mobile_money", "Wave", "Amie", "7012345", IsDefault: false));
        backend.Get<Withdrawals>().Confirm(withdrawal);
        var reference = withdrawal.Reference;

        amie.Do(Open);
        road.Pass(0.5);
        amie.Do(() =>
        {
            // Newest first. A won duel shows as two lines, 25 out and 45 in.
            string[] money =
            [
                "Withdrawal | -D 40 | Processing", "Refund | +D 50 | Completed", "Match entry | -D 50 | Completed",
                "Match entry | -D 25 | Completed", "Match payout | +D 45 | Completed",
                "Match entry | -D 25 | Completed",
                "Deposit | +D 200 | Completed",
                "Welcome credit | +D 1,000 | Completed",
            ];
            string[] games = ["Classic Duel | -D25.00 | Lost", "Classic Duel | +D20.00 | Won"];
            Assert.Equal(money, Read());
            // Read has stopped on the last page: three rows to a page makes 1-3, 4-6 and 7-8.
            Assert.Equal("7-8 of 8 records", Text("HistoryResultCount"));
            // The net is that of the two games, +20 and -25. The refunded search has no part in
            // it.
            Assert.Equal(("2", "0", "−D 5.00"),
                (Text("HistoryMatchCount"), Text("HistoryEventCount"), Text("HistoryNetWinning")));
            Tap("HistoryTabMatches");
            Assert.Equal(games, Read());
            Tap("HistoryTabAll");
            // Both sides are sorted, so this checks which records are there and not how money and
            // games interleave.
            Assert.Equal(money.Concat(games).Order(), Read().Order());

            // Closing the sheet without applying drops the choice, so the dot that marks an active
            // filter stays away.
            Tap("HistoryFilterButton", "HistoryStatusFailed", "HistoryFilterCloseButton");
            Assert.False(Hand.Sees("HistoryFilterActiveDot"));
            Tap("HistoryFilterButton", "HistoryStatusFailed", "HistoryDateToday", "HistoryFilterApplyButton");
            // A lost match counts as failed, which leaves the one game out of ten records.
            Assert.Equal([games[0]], Read());
            Tap("HistoryClearButton");
            Hand.Fill("HistorySearchInput", "withdraw");
            Assert.Equal([money[0]], Read());

            Hand.Tap(Rows[0]);
            Hand.Wait(0.3);
            // 1,000 + 200 - 25 + 45 - 25 - 50 + 50 makes 1,195 before the withdrawal of 40, and
            // 1,155 after it.
            Assert.Equal((reference, "D 1,195", "D 1,155"),
                (Field("Reference"), Field("Balance_before"), Field("Balance_after")));
            Tap("HistoryDetailShareButton");
            Assert.StartsWith("LudoMivel Activity Receipt\nWithdrawal\n", App.Device.Clipboard.Text);
            // The first Back closes only the receipt and leaves the page open; the second leaves
            // the page.
            Hand.Back();
            Hand.Wait(0.3);
            Assert.Equal((true, false), (Hand.Sees("HistoryTabAll"), Hand.Sees("HistoryDetailTitle")));
            Hand.Back();
            Hand.WaitUntil(() => !Hand.Sees("HistoryTabAll"));

            // The first match has the number 1, which nearly every record holds somewhere.
            LudoMivelAAAHomeController.Instance!.OpenGameHistoryForMatch(1);
            Hand.WaitFor("HistoryDetailTitle");
            Hand.Wait(0.3);
            Assert.Equal(("Won", "Ba", "D 45"),
                (Field("Result"), Field("Opponents___players"), Field("Prize___reward")));
        });
        Assert.Equal(1155, amie.Cash);
        Assert.Empty(amie.Errors);

        void Duel(RoadPlayer winner)
        {
            road.Match("duel", 25);
            var lucky = road.SeatOf(winner).No;
            // Set between seating and play, since the winner's seat is known only once the match
            // exists. That seat throws 5 on each of its turns and the other 1, which settles who
            // wins.
            road.Dice = match => match.CurrentTurnSeat == lucky ? 5 : 1;
            road.Play();
            road.Finish(atMost: 60);
        }
    }

    [Fact]
    public void A_failed_load_is_said_and_a_refresh_brings_a_record_that_support_can_be_asked_about()
    {
        using var app = AtHome();
        // The fault must be in place before the page opens, so that its first load is the one that
        // fails.
        app.Http.Fault = HttpFault.NoConnection;
        Open();
        Hand.WaitUntil(() => Text("HistoryEmptyMessage") == "Could not load transactions.", 60);
        app.Http.Fault = HttpFault.None;
        app.Get<Wallets>().Give(new("deposit", "DEP-77", "Card"), app.Player, 200);
        Tap("HistoryRefreshButton");
        Hand.Tap(Rows[0]);
        Hand.Wait(0.3);
        Tap("HistoryDetailSupportButton");

        // The chat's box appears some time after the tap, so it is looked for until one holds the
        // record's line.
        Hand.WaitUntil(() => Find.All<InputField>().Exists(box =>
            box.Text.StartsWith("History: Deposit | +D 200 | completed | Ref: DEP-77 | Card")));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_first_look_says_that_it_loads()
    {
        using var app = AtHome();
        Hand.Tap("ReferenceNavHistory");
        // Read straight after the tap, with no wait, because the text is gone once the load ends.
        Assert.Equal("Loading activity…", Text("HistoryEmptyTitle"));
    }

    [Fact]
    public void It_never_opens_on_the_last_visits_list()
    {
        using var app = AtHome();
        Open();
        Assert.Single(Rows);
        Hand.Back();
        Hand.Wait(1);
        // Not through Open, which would tap the wallet's tab and hide what the page itself begins
        // with: the matches, with no row left over from the wallet.
        Hand.Tap("ReferenceNavHistory");
        Hand.WaitFor("HistoryTabAll");
        Assert.Equal(("Match history", 0), (Text("HistorySectionHeading"), Rows.Count));
    }

    [Fact]
    public void A_settled_order_leaves_the_games_on_show_and_what_is_too_old_for_the_list_says_so()
    {
        using var app = AtHome();
        // The summary tells of 40 matches while the list holds one, so the counts on the page must
        // come from the summary and not from the rows.
        app.Http.Answers["history/get-game-history.php"] = (200, """
            {"success":true,"items":[{"match_id":12,"title":"Classic Duel","mode":"duel","result":"Won"}],
             "summary":{"matches_played":40,"events_played":2,"net_amount":"-58.00","currency_code":"GMD"}}
            """);
        Open();
        Tap("HistoryTabMatches");
        PlayerMoney.Moved();
        Hand.Wait(1);
        Assert.Single(Rows);
        Assert.Equal(("40", "2", "−D 58.00", "All time"), (Text("HistoryMatchCount"), Text("HistoryEventCount"),
            Text("HistoryNetWinning"), Text("HistoryMonthLabel")));

        // This search fits nothing and is left in place. The row seen at the end shows that
        // opening a match from home clears it, although match 3 itself is not in the list.
        Hand.Fill("HistorySearchInput", "zzz");
        Tap("HistoryCenterPanelBackButton");
        LudoMivelAAAHomeController.Instance!.OpenGameHistoryForMatch(3);
        Hand.WaitFor("That record is older than this list.");
        Assert.Single(Rows);
    }

    [Fact]
    public void A_row_has_its_icon_and_its_place_whatever_the_cup_and_the_network_are_called()
    {
        using var app = AtHome();
        app.Get<Wallets>().Give(new(Contests.PrizeKind, "1", "Ridero Var"), app.Player, 2000);
        var orders = app.Get<Orders>();
        orders.Pay(app.Player, orders.Place(app.Player,
            new("airtime", "Zuma", "+2203001234", 100, "GMD", 100, 2, "", 0), DepositMethod.Card, "one"));
        Open();
        Tap("HistoryTabAll");
        Hand.WaitUntil(() => Rows.Count > 2);
        Hand.Wait(0.5);
        // The icon follows the kind of record, not the names in it: neither the cup's name nor the
        // network's changes what is shown.
        Assert.Equal(["MivelPay top-up Phone", "Tournament prize Cup", "Welcome credit Wallet"], Icons().Order());
        Tap("HistoryTabEvents");
        Assert.Equal(["Tournament prize Cup"], Icons());
        Tap("HistoryTabWallet");
        // The title shown has no "airtime" in it, so the search must reach further than the title.
        Hand.Fill("HistorySearchInput", "airtime");
        Assert.Equal(["MivelPay top-up Phone"], Icons());

        static IEnumerable<string> Icons() => Rows.Select(row =>
            $"{row.FindBelow("Title")!.Get<Label>()!.Text} {row.GetBelow<ActivityPrototypeIcon>()!.Shows}");
    }

    [Fact]
    public void A_purchase_behind_a_hidden_history_does_not_leave_it_loading()
    {
        using var app = AtHome();
        // Fourteen hours ahead of UTC, the local day is often already the next one; the row's date
        // must be that of the player's zone.
        App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Kiritimati", TimeSpan.FromHours(14), null, null);
        Open();
        Tap("HistoryCenterPanelBackButton");
        app.Get<Wallets>().Give(new("lottery", "1", "Lucky draw"), app.Player, 7);
        // Tells of moved money while the page is hidden. The next visit must show the new record
        // first instead of waiting on a load that was put off.
        PlayerMoney.Moved();
        Open();
        Assert.Equal("02/03/2026", Rows[0].FindBelow("Subtitle")!.Get<Label>()!.Text);

        Assert.Equal("Lucky draw | +D 7 | Completed", Read()[0]);
    }

    [Fact]
    public void The_longest_list_is_French_and_scrolls_without_garbage()
    {
        using var app = AtHome("fr");
        for (var i = 0; i < 60; i++) app.Get<Wallets>().Give(new("deposit", $"DEP-{i}", "Deposit"), app.Player, 10);
        app.Skip(TimeSpan.FromDays(20));
        Open();
        Assert.Equal("1-3 of 50 records", Text("HistoryResultCount"));
        AssertScrollsWithoutGarbage(Panel);
        // The names number the five slots, not the pages. From 1-5 the last slot leads to page 5
        // and the slots become 3-7; tapped again it leads to page 7, and they become 5-9.
        Tap("HistoryPage_4", "HistoryPage_4");
        Assert.Equal(["5", "6", "7", "8", "9"],
            Enumerable.Range(0, 5).Select(slot => Panel.FindBelow($"HistoryPage_{slot}")!.GetBelow<Label>()!.Text));
        // The list stops at 50 lines: 49 deposits and one that sums up the rest, which is 11
        // deposits of 10 and the welcome credit of 1,000.
        Assert.Equal("Earlier activity | +D 1,110 | Completed", Read()[^1]);
        // The label's text is still English, yet the search finds the row by its French words.
        Hand.Fill("HistorySearchInput", "antérieure");
        Hand.Tap(Rows.Single());
        Hand.Wait(0.5);
        Assert.DoesNotContain(French.Missing("Amie"),
            text => Panel.AllBelow<Label>().Exists(it => it.Text.Contains(text)));
    }

    /// <summary>
    /// Gives back a running app that the caller must dispose of. The player signs in before home
    /// opens, so home starts with that player.
    /// </summary>
    static WholeApp AtHome(string language = "en")
    {
        var app = new WholeApp();
        app.SignIn("Amie", language: language);
        app.Open(SceneNames.Home);
        Hand.Wait(0.5);
        return app;
    }
}
