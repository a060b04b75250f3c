using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.LudoMivelAAANotificationCenterAAAController;
using Icon = LudoMivel.Game.ActivityPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The notification centre, with its detail view, its filters and its preferences.</summary>
public static class NotificationsScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Notifications, _ => Build());

    static readonly (string Name, string Title, string Line, Icon Icon)[] Preferences =
    [
        ("Matches", "Matches", "Results and event starts", Icon.Dice),
        ("Wallet", "Wallet", "Deposits, withdrawals and refunds", Icon.Wallet),
        ("Rewards", "Rewards", "Prizes, bonuses and referrals", Icon.Cup),
        ("Offers", "Offers", "Deposit and shop offers", Icon.Gift),
        ("ResponsiblePlay", "Responsible Play", "Limits and breaks", Icon.Target),
        ("Support", "Support", "Answers to your tickets", Icon.People),
    ];

    static void Build()
    {
        var canvas = Stage.Canvas("NotificationsCanvas");
        canvas.Add<LudoMivelStandaloneHomePanelSceneController>(screen =>
            screen.panelKind = LudoMivelStandaloneHomePanelSceneController.PanelKind.Notifications);
        var panel = canvas.Filled("NotificationsPanel").Hidden();
        var root = panel.Filled("NotificationCenterV3Root").Carrying<NoticeContent>();
        var page = new ActivityPage(root, "Notifications", NoticeWords.GridName);
        page.Layout.Notifications = true;
        page.Safe.Name = "NotificationCenterSafeArea";
        Top(page);
        List(page);
        Detail(page, root.Filled(NoticeWords.DetailName).Hidden());
        Filters(page, root.Filled("HistoryFilterBackdrop").Hidden());
        Settings(panel.Filled("NotificationCenterV3SettingsPanel").Hidden().Whooshing());

        panel.Carrying<LudoMivelAAANotificationsPanelBackendBinder>()
            .Carrying<LudoMivelAAANotificationCenterMotionController>()
            .Carrying<LudoMivelAAANotificationCenterV3Controller>().Carrying<LudoMivelAAANotificationsPanelController>()
            .Carrying<LudoMivelAAANotificationCenterAAAController>()
            .Carrying<LudoMivelAAANotificationPresentationPolishV5>()
            .Add<NotificationHistoryLayout>().Prototype = page.Layout;
        panel.Active = true;
    }

    static void Top(ActivityPage page)
    {
        var layout = page.Layout;
        var header = layout.Header!.Node;
        page.Heading(header, "NotificationsPanelBackButton", ("NotificationsTitle", "Notifications"),
            ("NotificationsUnreadCount", ""));
        page.IconButton(page.Placed(header, "NotificationsPanelSettingsButton", 370, 27.5f, 40, 40), Icon.Gear);

        layout.Summary!.Node.Name = "NotificationCenterHero";
        page.Welcome("YOUR UPDATES", "Never miss a thing", "Matches, rewards and your wallet", Icon.Bell);
        page.Figure("NotificationCenterV3UnreadValue", "Unread", 20, 84, Gold);
        page.Figure("NotificationCenterV3TodayValue", "Today", 112, 96, White);
        page.Button(page.Placed(layout.Summary.Node, "NotificationsPanelMarkReadButton", 220, 118, 150, 40),
            "Mark all read", size: 13).Node.Add<FadeGroup>();

        var toolbar = layout.Toolbar!.Node;
        toolbar.Name = "NotificationCenterToolbar";
        page.Search(page.Placed(toolbar, "SearchWrap", 0, 0, 304, 46), "NotificationCenterSearchInput",
            "Search notifications");
        Choice(page, page.Placed(toolbar, "NotificationCenterFilterButton", 312, 0, 78, 46), "Filter");

        layout.Tabs!.Node.Name = "NotificationCategoryScroll";
        // Six share the width, so they have words that are short in French too.
        foreach (var (tab, caption) in Tabs.Zip(["All", "Match", "Prizes", "Money", "System", "Help"]))
            Choice(page, layout.Tabs.Node.Item(TabStem + tab), caption);

        var section = layout.Section!.Node;
        section.Name = "NotificationCenterSectionHeader";
        page.Write(page.Placed(section, "SectionTitle", 0, -2, 150, 20), "Latest updates", 15, 700, White);
        page.Write(page.Placed(section, "NotificationCenterVisibleCount", 150, 2, 236, 14), "", 11, 400, Muted,
            TextAlign.Right);
    }

    static void List(ActivityPage page)
    {
        page.Layout.List!.Node.Item("NoticePattern").Hidden().With(card =>
        {
            card.Add<Button>().TargetGraphic = page.Card(card);
            page.Tile(card.Item("NoticeIcon"), Icon.Bell);
            Blanks(card.Item("Copy"), "Title", "Sub", "PrototypeNoticeMeta", "TypePill", "ReadStatus");
            page.Card(Blanks(card.Item("Side"), "Time").Item("UnreadDot")).PrototypeRim = Gold;
            Blanks(card.Item("Meta").Hidden(), "ActionLabel", "DetailMessage", "UnreadFlag", "NotificationId");
        });
        page.Write(page.Placed(page.Body, NoticeWords.EmptyStateName, 20, 385, 390, 100), "", 14, 500, Muted,
            TextAlign.Center);
        for (var i = 0; i < 3; i++)
            page.Write(page.Placed(page.Body.Item("PrototypePeriod" + i).Hidden(), "Label", 0, -1, 386, 13),
                "", 10, 600,
                Color.Hex("#8DA5BD"));

        var numbers = Enumerable.Range(0, NoticePager.MaxPageButtons).Select(slot => $"_{slot}");
        foreach (var name in (string[])["Prev", .. numbers, "Next"])
            Choice(page, page.Layout.Pager!.Node.Item("NotificationsPage" + name), "");
    }

    static void Detail(ActivityPage page, Node overlay)
    {
        overlay.Scrim(NoticeWords.DimName);
        var header = page.DetailSheet(overlay, "NotificationDetailPage", "NotificationDetailRows",
            "Need help? Give support the reference above.");
        page.Heading(header, "NotificationsDetailCloseButton", ("DetailHeading", "Notification"),
            ("DetailLine", "Details and next steps"));
        var hero = page.Layout.DetailHero!.Node;
        page.Write(page.Placed(hero, "PrototypeDetailType", 21, 100, 348, 11), "", 10, 700, Gold, TextAlign.Center);
        Blanks(hero, "NotificationsDetailTitle", "NotificationsDetailMessage");
        page.Field("Row_Category", "Category", "PrototypeNotificationCategory");
        page.Field("Row_Time", "Received", "NotificationsDetailTime");
        page.Field("Row_Channel", "Channel", "Channel");
        page.Field("Row_Status", "Status", "NotificationsDetailStatus");
        page.Field("Row_Reference", "Reference", "NotificationsDetailReference");
        var actions = page.Layout.DetailActions!.Node;
        page.Button(actions.Item(LudoMivelAAANotificationsPanelController.ActionButton), "", gold: true, size: 13);
        page.Button(actions.Item(LudoMivelAAANotificationsPanelController.ReadButton), "", size: 13);
        page.Button(actions.Item(LudoMivelAAANotificationsPanelController.DeleteButton), "", size: 13);
    }

    static void Filters(ActivityPage page, Node overlay)
    {
        page.FilterSheet(overlay, "HistoryFilter", "Filter notifications", "Choose what you want to see.");
        foreach (var name in (string[])["CloseButton", "ResetButton", "ApplyButton"])
            overlay.FindBelow("HistoryFilter" + name)!.Name = "NotificationFilter" + name;
        page.Chips(0, "STATUS",
            [.. Statuses.Select(key => StatusStem + key).Zip(["All", "Unread", "Read", "With an action"])]);
        page.Chips(1, "DATE RANGE",
            [.. Times.Select(key => TimeStem + key).Zip(["All time", "Today", "Last 7 days", "This month"])]);
        foreach (var chip in page.Layout.FilterScroll!.Node.AllBelow<Button>(inactive: true))
            chip.Node.Add<LudoMivelNotificationFilterControl3D>(Plain);
        overlay.Add<LudoMivelAAANotificationCenterRuntimeLayoutGuard>(guard =>
            (guard.filterSheet, guard.filterBody, guard.background) =
            (page.Layout.FilterSheet, page.Layout.FilterScroll, page.Safe.Add<FadeGroup>()));
    }

    static void Settings(Node overlay)
    {
        var page = overlay.DesignPage();
        var (title, line) = page.PageHeader("NotificationCenterV3SettingsBackButton");
        (title.Text, line.Text) = ("Preferences", "Kept on this device");
        var list = page.PageBody("NotificationPreferencesScroll", bottom: 84);
        foreach (var (name, caption, hint, icon) in Preferences)
        {
            var row = list.Item(LudoMivelAAANotificationCenterV3Controller.RowStem + name).High(72).Slab(17).Node;
            row.Hung("Icon", Anchor.Left, new(18, 0), new(26))
                .Add<ActivityPrototypeIcon>(sign => (sign.Shows, sign.Color, sign.TakesHits) = (icon, Gold, false));
            row.Filled("Title", 60, 35, 76, 13).Say(caption, 16, Font.SemiBold, White, TextAlign.Left);
            row.Filled("Hint", 60, 13, 76, 39).Say(hint, 13, Font.Regular, Muted, TextAlign.Left);
            SettingsPage.Switch(row.Hung("ToggleTrack", Anchor.Right, new(-16, 0), SettingsPage.SwitchSize));
            row.Tappable();
        }
        page.Footed("NotificationCenterV3SettingsSaveButton", 52, up: 22, sides: 20).SlabButton("Save", gold: true)
            .Node.Child("Label")!.Name = "Title";
    }

    static void Choice(ActivityPage page, Node node, string text) =>
        page.Button(node, text, selectable: true).Node.Add<LudoMivelNotificationControl3D>(Plain);

    /// <summary>It only keeps the choice; the layout shows it.</summary>
    static void Plain(SelectableDepthControl look) => look.Enabled = false;

    static Node Blanks(Node parent, params string[] names)
    {
        foreach (var name in names) ActivityPage.Blank(parent, name);
        return parent;
    }
}
