using LudoMivel.Operator;
using static LudoMivel.Game.Tests.NoticeApp;

namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>The centre by taps from home, against the real operator.</summary>
public sealed class NotificationCentreTests : IDisposable
{
    const string MarkAll = "NotificationsPanelMarkReadButton", Count = "NotificationCenterVisibleCount";

    readonly NoticeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Real_events_are_read_filtered_followed_and_deleted_and_the_badge_keeps_up()
    {
        var (whole, amie) = (app.Whole, app.Whole.Player);
        app.Tell(Notice.System, "<b>Old</b> news");
        app.Home();
        whole.Skip(TimeSpan.FromDays(2));
        whole.Get<Wallets>().Give(new("deposit", "DEP-77", "Card"), amie, 200);
        whole.Get<Wallets>().PayEntry(amie, 1, 50);
        whole.Get<Wallets>().RefundEntry(1);
        Hand.WaitUntil(() => app.Operator.Unread(amie) == 3);
        whole.Get<Tickets>().Answer(whole.Get<Tickets>().Open(amie, "game", "Dice", "Unlucky", 0).Id, "They are fair.");
        Hand.WaitUntil(() => Badge == "4", 70);

        OpenCentre();
        Assert.Equal(["Support replied", "Entry refunded", "Deposit received"], Titles);
        Assert.Equal(("4", "3"), (Text("NotificationCenterV3UnreadValue"), Text("NotificationCenterV3TodayValue")));
        Assert.Equal((true, false), (Hand.Sees("TODAY"), Hand.Sees("EARLIER")));
        Tap("NotificationsPageNext");
        Assert.Equal(["<b>Old</b> news"], Titles);
        Tap("NotificationTab_Wallet");
        Assert.Equal(["Entry refunded", "Deposit received"], Titles);

        Tap("Deposit received");
        Assert.Equal(("D 200 has been added to your wallet.", "DEP-77", "READ"), (Text("NotificationsDetailMessage"),
            Text("NotificationsDetailReference"), Text("NotificationsDetailStatus")));
        Tap("View Receipt");
        Hand.WaitFor("HistoryDetailTitle");
        Assert.True(Hand.Sees("DEP-77"));
        LudoMivelAAAHomeController.Instance!.ShowHome();
        Hand.Wait(0.3);
        Assert.Equal("3", Badge);

        OpenCentre();
        Tap("NotificationTab_All", "NotificationCenterFilterButton", "NotificationFilterStatus_Unread",
            "NotificationFilterTime_Today");
        Assert.Equal("4 notifications", Text(Count));
        Tap("NotificationFilterApplyButton");
        Assert.Equal(["Support replied", "Entry refunded"], Titles);
        Hand.Fill("NotificationCenterSearchInput", "nothing");
        Assert.StartsWith("No notifications found", Text("NotificationsEmptyState"));
        Hand.Fill("NotificationCenterSearchInput", "D 50");
        Tap("Entry refunded", "NotificationsDetailClearButton", "NotificationCenterFilterButton",
            "NotificationFilterResetButton", "NotificationFilterCloseButton");
        Hand.Fill("NotificationCenterSearchInput", "ticket");
        Assert.Equal((3, 2), (app.Operator.Of(amie).Count, app.Operator.Unread(amie)));

        Tap(MarkAll);
        Assert.Equal((0, ""), (app.Operator.Unread(amie), Badge));
        Tap("Support replied", "NotificationsDetailMarkReadButton");
        Assert.Equal((1, "1"), (app.Operator.Unread(amie), Badge));
        Tap("Support replied", "NotificationsDetailActionButton");
        Hand.WaitFor("They are fair.");
        Assert.Empty(whole.Errors);
    }

    [Theory]
    [InlineData("Note 60", HttpFault.ServerError)]
    [InlineData(MarkAll, HttpFault.NoConnection)]
    internal void A_failed_mark_is_undone_also_with_more_unread_than_the_list_holds(string tapped, HttpFault fault)
    {
        for (var i = 1; i <= 60; i++) app.Tell(Notice.System, $"Note {i}");
        app.Home();
        OpenCentre();
        var binder = Find.First<LudoMivelAAANotificationsPanelBackendBinder>()!;
        var counts = new List<int>();
        binder.UnreadCountChanged += counts.Add;
        app.Whole.Http.Fault = fault;
        Tap(tapped);
        Hand.WaitUntil(() => counts.Count > 1 && !binder.IsLoading, 60);

        Assert.Equal([tapped == MarkAll ? 0 : 59, 60], counts);
        Assert.Equal((50, "60"), (binder.ItemsByCardName.Values.Count(item => !item.is_read), Badge));
    }

    [Fact]
    public void A_list_from_before_a_deletion_does_not_bring_the_notice_back()
    {
        const string path = "notifications/get-notifications.php";
        foreach (var title in (string[])["First", "Second"]) app.Tell(Notice.System, title);
        app.Home();
        OpenCentre();
        var (whole, binder) = (app.Whole, Find.First<LudoMivelAAANotificationsPanelBackendBinder>()!);
        var older = whole.Http.Answer(whole.Transport.Requests.Last(request => request.Url.Contains(path)))!;
        whole.Transport.Holds = request => request.Url.Contains(path);
        binder.Refresh();
        Tap("Second", "NotificationsDetailClearButton");
        Hand.WaitUntil(() => Titles is ["First"]);

        whole.Http.Answers[path] = (200, System.Text.Encoding.UTF8.GetString(older.Content));
        Assert.Equal(1, whole.Transport.Release());
        whole.Http.Answers.Clear();
        Hand.WaitUntil(() => !binder.IsLoading);
        Assert.Equal(["First"], Titles);
    }

    [Fact]
    public void The_longest_list_shows_one_page_and_scrolls_without_garbage()
    {
        for (var i = 1; i <= 60; i++) app.Tell(Notice.System, $"Note {i}");
        app.Home();
        OpenCentre();
        Assert.Equal(["Note 60", "Note 59", "Note 58"], Titles);
        HistoryHand.AssertScrollsWithoutGarbage(Find.Active("NotificationsPanel")!);
    }

    [Fact]
    public void The_pager_stays_in_sight_when_the_next_page_is_longer()
    {
        for (var i = 1; i <= 4; i++) app.Tell(Notice.System, $"Note {i}");
        app.Whole.ScreenSize = new(1080, 1920);
        app.Home();
        OpenCentre();
        Tap("NotificationsPageNext", "NotificationsPagePrev");
        Assert.True(Hand.SeesUncovered("NotificationsPageNext"));
    }

    [Fact]
    public void The_cards_of_a_later_page_stay_in_sight_while_all_are_marked_read()
    {
        for (var i = 1; i <= 5; i++) app.Tell(Notice.System, $"Note {i}");
        app.Home();
        OpenCentre();
        Tap("NotificationsPageNext");
        var card = Find.All<Label>().Single(label => label.Text == "Note 2").Node;
        Hand.Tap(MarkAll);
        for (var frame = 0; frame < 20; frame++)
        {
            Hand.Frame();
            Assert.Equal(1, FadeGroup.AlphaAt(card));
        }
        Assert.Equal(0, app.Operator.Unread(app.Whole.Player));
    }

    [Fact]
    public void Back_closes_one_thing_at_a_time_and_only_saved_preferences_last()
    {
        app.Tell(Notice.System, "Hello");
        app.Home();
        OpenCentre();
        Tap("NotificationsPanelSettingsButton", "NotificationPreference_Offers",
            "NotificationCenterV3SettingsSaveButton",
            "NotificationsPanelSettingsButton", "NotificationPreference_Wallet",
                "NotificationCenterV3SettingsBackButton");
        foreach (var (way, sight) in ((string, string)[])
            [("Hello", "Channel"), ("NotificationCenterFilterButton", "NotificationFilterApplyButton"),
                ("NotificationsPanelSettingsButton", "NotificationPreference_Offers")])
        {
            Tap(way);
            Assert.True(Hand.Sees(sight));
            Assert.False(Hand.Sees("NotificationsDetailActionButton"));
            Hand.Back();
            Hand.Wait(0.3);
            Assert.Equal((false, true), (Hand.Sees(sight), Hand.Sees("NotificationTab_All")));
        }
        Hand.Back();
        Hand.WaitUntil(() => !Hand.Sees("NotificationTab_All"));
        Assert.All(["Offers", "Wallet"], name =>
            Assert.Equal(1, App.Settings.GetInt("LudoMivel.NotificationPreference.NotificationPreference_" + name)));
    }

    [Fact]
    public void Offline_empty_and_signed_out_are_said()
    {
        app.Home();
        app.Whole.Http.Fault = HttpFault.NoConnection;
        OpenCentre();
        Hand.WaitFor("Could not load notifications.", 60);
        for (var frame = 0; frame < 400; frame++)
        {
            Hand.Frame();
            Assert.False(Hand.Sees("Loading…"));
        }
        app.Whole.Http.Fault = HttpFault.None;
        Hand.WaitFor("No notifications yet.", 8);
        LudoMivelSession.Clear();
        AuthService.Logout();
        app.Whole.Open(SceneNames.Notifications);
        Hand.WaitFor("Sign in to view notifications.");
    }

    [Theory]
    [InlineData("wallet deposit withdraw game_history match_result local_cup global_combat")]
    [InlineData("duel arena home rewards profile settings legal responsible_play")]
    [InlineData("practice referral gift_card airtime_data match mivelshop mivelshop_coins mivelshop_offers")]
    public void Whatever_is_followed_is_not_left_under_the_centre(string kinds)
    {
        app.Home();
        foreach (var kind in kinds.Split(' '))
        {
            app.SendFromPage(new() { ["title"] = $"To {kind}", ["message"] = "Look.", ["leads_to"] = kind });
            app.Whole.Open(SceneNames.Home);
            Hand.Wait(0.5);
            OpenCentre();
            Tap($"To {kind}", "NotificationsDetailActionButton");
            Hand.WaitUntil(() => !Hand.SeesUncovered("NotificationTab_All"), 3, kind);
        }
    }

    [Fact]
    public void It_is_all_there_in_French_and_found_by_French_words()
    {
        using var french = new NoticeApp("fr");
        french.Whole.Get<Wallets>().Give(new("deposit", "77", "Card"), french.Whole.Player, 200);
        french.Home();
        OpenCentre();
        Hand.Fill("NotificationCenterSearchInput", "crédité");
        Assert.Equal(["Deposit received"], Titles);
        foreach (var way in
            (string[])["Dépôt reçu", "NotificationCenterFilterButton", "NotificationsPanelSettingsButton"])
        {
            Tap(way);
            Assert.Empty(French.Missing("Amie", "crédité"));
            Hand.Back();
            Hand.Wait(0.3);
        }
    }
}
