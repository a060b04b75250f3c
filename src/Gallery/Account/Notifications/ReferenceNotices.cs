/*
 * Builds two older looks of the notification centre on one shared body. Page lays out the hidden
 * panel with its hero, toolbar, tabs, list, pager and filter sheet, then attaches the theme, the
 * binder and the controllers. Bands and Roomy call Page first, because they look up its nodes by
 * name and its components by type, and then add their own layout or depth effects. Card makes the
 * notice card, and NotificationsGallery uses it for its icon scene too.
 */
using static LudoMivel.Gallery.NotificationsGallery;
using static LudoMivel.Game.AppVisualPalette;
using Centre = LudoMivel.Game.LudoMivelAAANotificationCenterAAAController;

namespace LudoMivel.Gallery;

/// <summary>The centre before its prototype layout, in its theme: in fixed bands, or with roomy raised tabs.</summary>
static class ReferenceNotices
{
    /// <summary>
    /// Uses only the first four of the centre's tabs, and gives the layout component each band that
    /// it has to place.
    /// </summary>
    public static Node Bands(Node canvas)
    {
        var panel = Page(canvas, Centre.Tabs[..4]);
        var bands = panel.Add<NotificationHistoryLayout>();
        (bands.stats, bands.toolbar) = (Part("NotificationCenterHero"), Part("NotificationCenterToolbar"));
        (bands.categories, bands.tabs) = (Part("NotificationCategoryScroll"), Part("Tabs"));
        bands.section = Part("NotificationCenterSectionHeader");
        bands.list = Part("NotificationCenterV3OuterScroll");
        // Reads bands.tabs, so it must come after that field is set. The boxes keep the order of
        // the tabs.
        bands.buttons = [.. bands.tabs.Node.Children.Select(tab => tab.Box)];
        panel.Add<NotificationButtonFont>().inter = Font.Medium;
        var selection = panel.Add<NotificationHistorySelection>();
        selection.data = panel.Get<Centre>();
        // Adds one control to each tab, in the same order as bands.buttons.
        selection.tabs = bands.buttons.ConvertAll(tab =>
            tab.Node.Add<LudoMivelHistoryControl3D>(look => look.UsePersistentSelectedState = true));
        return panel;

        // Finds a node anywhere below the panel. A name that Page does not create would fail here
        // on the null result.
        Box Part(string name) => panel.FindBelow(name)!.Box;
    }

    public static Node Roomy(Node canvas)
    {
        var panel = Page(canvas, Centre.Tabs).Carrying<SelfStyled>();
        // The theme was added by Page, so the flag can only be set after that call.
        panel.Get<NotificationReferenceTheme>()!.roomyLayout = true;
        // Zip pairs by position. This works because Page made one child for each entry of the same
        // Centre.Tabs, in order; an extra child put in that row would shift the pairs.
        foreach (var (tab, key) in panel.FindBelow("Tabs")!.Children.Zip(Centre.Tabs))
            Raise(tab, tab.Add<NotificationFinalDepth>(look =>
                (look.data, look.category) = (panel.Get<Centre>(), key.Word())));
        // The toolbar holds the filter and mark-all-read buttons, and each effect is given the
        // button of its own key.
        foreach (var key in panel.FindBelow("NotificationCenterToolbar")!.Children)
            Raise(key, key.Add<NotificationTabDepth>(look => look.button = key.Get<Button>()));
        return panel;

        static void Raise(Node tab, BlendingTab look)
        {
            (look.face, look.labels) = (tab.Filled("Face").Surface(SurfaceLook.Navy), tab.AllBelow<Label>(true));
            // The new face was added after the label, so it is moved first to lie behind it.
            look.face.Node.MoveFirst();
        }
    }

    /// <summary>Its parts have the names that every look places.</summary>
    public static Node Card(Node card)
    {
        // The sides of the card are reserved by number. The icon takes 24 + 100 = 124 on the left
        // and the copy starts at 150; the side column takes 24 + 150 = 174 on the right and the
        // copy stops at 180. Change these together or they will overlap.
        Face(card.High(220));
        card.Hung("NoticeIcon", Anchor.Left, new(24, 0), new(100)).Tint(NavyBottom, corner: 28).Node.Filled("Icon")
            .Write("", 48, Font.Bold, GoldRim);
        var copy = card.Filled("Copy", 150, 24, 180, 24).Column(8, Alignment.Left);
        foreach (var (name, size) in new[] { ("Title", 40), ("Sub", 30), ("TypePill", 22), ("ReadStatus", 22) })
            copy.Item(name).Write("", size, Font.Regular, Text, TextAlign.Left);
        var side = card.Hung("Side", Anchor.Right, new(-24, 0), new(150, 170)).EnsureColumn(16, Alignment.Right);
        // Without this the column could stretch its children to its full width, and the 20 by 20
        // dot would lose its shape.
        side.Get<ColumnGroup>()!.ExpandWidth = false;
        side.Item("Time").Write("", 24, Font.Regular, Muted, TextAlign.Right);
        side.Item("UnreadDot").FixedSize(20, 20).Tint(GoldRim, corner: 10);
        return card;
    }

    static Node Page(Node canvas, string[] tabs)
    {
        // The panel stays hidden while it is put together; Show turns it on once the controllers
        // are attached.
        var panel = canvas.Filled("NotificationsPanel").Hidden();
        var page = panel.Filled("NotificationCenterV3Root").Filled("NotificationCenterSafeArea");
        page.Topped("Title", 120, down: 100).Write("Notifications", 58, Font.Bold, Text);
        // The bands are shares of the page, with y counted from the bottom: the hero takes 0.73 to
        // 0.85 and the toolbar 0.65 to 0.71, which leaves a gap of 0.02.
        var hero = Face(page.Between("NotificationCenterHero", 0.03f, 0.73f, 0.97f, 0.85f)).Row(expand: true);
        foreach (var name in (string[])["NotificationsUnreadCount", "NotificationCenterV3TodayValue"])
            hero.Item(name).Write("", 46, Font.Bold, GoldRim);
        var toolbar = page.Between("NotificationCenterToolbar", 0.03f, 0.65f, 0.97f, 0.71f).Row(20, expand: true);
        Plain(toolbar.Item("NotificationCenterFilterButton"), "Filter");
        Plain(toolbar.Item("NotificationsPanelMarkReadButton"), "Mark all read");
        var row = page.Item("NotificationCategoryScroll").Item("Tabs");
        foreach (var tab in tabs) Plain(row.Item(Centre.TabStem + tab), tab);
        var section = page.Item("NotificationCenterSectionHeader");
        // Title and count both fill the header and share one line, one aligned left and the other
        // right.
        section.Filled("Title").Write("Latest updates", 40, Font.Bold, Text, TextAlign.Left);
        section.Filled("NotificationCenterVisibleCount").Write("", 30, Font.Regular, Muted, TextAlign.Right);

        // The grid is the scroll's content, so that the theme and the binder mean the same empty state.
        var grid = page.Item("NotificationCenterV3OuterScroll").Scrolling(24);
        grid.Name = NoticeWords.GridName;
        // The card's texts are empty apart from their styling.
        Card(grid.Item("Card")).Carrying<LudoMivelAAANotificationNoticeHistoryFx>();
        grid.Parent!.Item(NoticeWords.EmptyStateName).Hidden().Write("", 32, Font.Regular, Muted);
        page.Footed("NotificationsPager", 88, up: 110, sides: 32).EnsureRow(20).With(pager =>
        {
            // Makes MaxPageButtons numbered slots between the two arrows. If it were 3, the names
            // would end in Prev, _0, _1, _2 and Next.
            var numbers = Enumerable.Range(0, NoticePager.MaxPageButtons).Select(slot => $"_{slot}");
            foreach (var name in (string[])["Prev", .. numbers, "Next"])
                Plain(pager.Item("NotificationsPage" + name).FixedSize(100, 80), "");
        });
        Filters(panel.Filled("HistoryFilterBackdrop").Hidden(), page);
        panel.Add<NotificationReferenceTheme>().rounded = LudoMivelAAAHomeUiSpriteUtility.GetHardRoundSlicedSprite(32);
        return panel.Carrying<LudoMivelAAANotificationsPanelBackendBinder>()
            .Carrying<LudoMivelAAANotificationCenterV3Controller>().Carrying<Centre>();
    }

    static void Filters(Node overlay, Node page)
    {
        overlay.Scrim("HistoryFilterDimButton");
        var sheet = overlay.Footed("HistoryFilterSheet", 824, sides: 16)
            .Surface(SurfaceLook.Navy, takesHits: true).Node;
        // The inset of 180 clears the apply button, whose top is 40 + 120 = 160 above the foot of
        // the sheet, so 20 remains between them.
        var body = sheet.Filled("Body", 40, 180, 40, 40).Scrolling(20);
        foreach (var key in Centre.Statuses) Plain(body.Item(Centre.StatusStem + key).High(120), key);
        Plain(sheet.Footed("NotificationFilterApplyButton", 120, up: 40, sides: 40), "Apply filters");
        // Scrolling returns the content node, so the scroll view is searched for upwards, with
        // inactive nodes included because the overlay is hidden. The fade group goes on the page
        // behind the sheet and not on the overlay.
        overlay.Add<LudoMivelAAANotificationCenterRuntimeLayoutGuard>(guard =>
            (guard.filterSheet, guard.filterBody, guard.background) =
            (sheet.Box, body.GetAbove<ScrollView>(inactive: true), page.Add<FadeGroup>()));
    }
}
