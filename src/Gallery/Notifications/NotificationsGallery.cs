/*
 * Shows the notification banner by itself and three older layouts of the notifications panel, all
 * fed from one set of samples. Show drives the panel scenes: it has a builder make the panel, adds
 * the hidden detail overlay and the controller, makes the panel active and then adds SampleFeed.
 * When that starts, it passes the samples to the binder on the same node. The builders leave their
 * texts empty and rely on node names, so those names must be kept when a layout is changed.
 */
using LudoMivel.Game.Legacy;
using static LudoMivel.Game.AppVisualPalette;
using Centre = LudoMivel.Game.LudoMivelAAANotificationCenterAAAController;

namespace LudoMivel.Gallery;

/// <summary>The banner alone, and the older forms of the notifications panel, with samples.</summary>
public static class NotificationsGallery
{
    const string Grid = "NotificationsNoticeGrid";

    public static readonly SceneEntry[] Entries =
    [
        new("Notifications.Banner", _ => Banner()),
        new("Legacy.Notifications.List", _ => Show(List)),
        new("Legacy.Notifications.MainCard", _ => Show(MainCard)),
        new("Legacy.Notifications.Bands", _ => Show(Bands)),
    ];

    /// <summary>
    /// Order matters: the index of a sample decides its age and whether it counts as read in
    /// SampleFeed. The banner uses only title and message.
    /// </summary>
    static readonly (string Category, string Title, string Message)[] Samples =
    [
        ("wallet", "Deposit received", "D 500 has been added to your wallet."),
        ("match", "Match prize", "Your prize of D 180 is in your wallet."),
        ("reward", "Referral reward", "100 WC has been added to your wallet."),
        ("support", "Support replied", "Ticket LM-1042 has an answer."),
        ("system", "Welcome", "Welcome to LudoMivel."),
    ];

    static void Banner()
    {
        Stage.Canvas("BannerCanvas").Backed();
        // The samples are handed over in one go, without a wait between them, each with an empty
        // set of extra data.
        foreach (var (_, title, message) in Samples)
            ForegroundNotificationPopupHost.Enqueue(new(new(title, message, new Dictionary<string, string>())));
    }

    static void Show(Func<Node, Node> build)
    {
        Stage.Input();
        var panel = build(Stage.Canvas("NotificationsCanvas").Backed());
        // Built before the controller is added, and hidden, so that the controller finds the
        // detail page in the tree but the player first sees the list.
        Detail(panel.Filled("NotificationsDetailOverlay").Hidden());
        var controller = panel.Add<LudoMivelAAANotificationsPanelController>();
        // Active belongs to the panel, since Carrying gives back the node. Bands delivers its
        // panel hidden, and here it goes live with its components and their references complete.
        panel.Carrying<LudoMivelAAANotificationPresentationPolishV5>().Active = true;
        App.Back.Add(controller, BackRanks.UtilityScene, ((IUtilityPanel)controller).TryHandleBack);
        // Needs the backend binder on this same node by the time it starts, because SampleFeed
        // fetches it with Get and does not look elsewhere.
        panel.Add<SampleFeed>();
    }

    static Node List(Node canvas) => canvas.Panel("NotificationsPanel", "Notifications").Holding(page =>
    {
        Chips(page.Item("NotificationsFunctionalRoot"));
        // A single row without any text. It serves as the pattern of a card, with its parts under
        // the names LiIcon, LiTitle, LiSub and LiSide.
        var row = Face(page.Item(Grid).Column().Item("Row")).Row(24).Padded(24).Carrying<Shadow>()
            .Carrying<LudoMivelAAANotificationShadowOnlyFx>();
        row.Item("LiIcon").FixedSize(90, 90).Filled("Glyph").Write("", 56, Font.Bold, GoldRim);
        var main = row.Item("LiMain").Column(10, Alignment.Left).Share(1);
        main.Item("LiTitle").High(50).Write("", 38, Font.Regular, Text, TextAlign.Left);
        main.Item("LiSub").Write("", 30, Font.Regular, Muted, TextAlign.Left);
        row.Item("LiSide").Write("", 28, Font.Bold, Muted, TextAlign.Right);
        // The flag is there to be found by name but is never seen, as its parent Meta is hidden.
        row.Item("Meta").Hidden().Item("UnreadFlag").Write("", 10, Font.Regular, Text);
    }).Carrying<LudoMivelAAANotificationsPanelLayoutDriver>();

    /// <summary>It brings no card, so the binder makes its plain ones.</summary>
    static Node MainCard(Node canvas) => canvas.Panel("NotificationsPanel", "Notifications").Holding(page =>
    {
        var card = page.Item("NotificationsMainCard").Surface(SurfaceLook.Navy).Node.Column(20).Padded(24);
        Chips(card.Item("Chips"));
        // The grid is Fitted, so it grows with the cards put into it and the scroll has its full
        // length to move over.
        card.Item("NotificationsListScroll").Scrolling().Item(Grid).Column(12).Fitted();
        Plain(page.Item("NotificationsMarkAllButton").High(110), "Mark all read");
    });

    static Node Bands(Node canvas)
    {
        // Hidden from the start, because the layout and selection components below get their
        // fields one after another. Show makes the panel active when all of them are set.
        var panel = canvas.Filled("NotificationsPanel").Hidden();
        var page = panel.Filled("NotificationCenterV3Root");
        page.Topped("Title", 120, down: 100).Write("Notifications", 58, Font.Bold, Text);
        var bands = panel.Add<NotificationHistoryLayout>();
        bands.stats = Face(page.Item("NotificationCenterHero")).Row(expand: true).Box;
        foreach (var name in (string[])["NotificationsUnreadCount", "NotificationCenterV3TodayValue"])
            bands.stats.Node.Item(name).Write("", 46, Font.Bold, GoldRim);
        bands.toolbar = page.Item("NotificationCenterToolbar").Row(20, expand: true).Box;
        Plain(bands.toolbar.Node.Item("NotificationCenterFilterButton"), "Filter");
        Plain(bands.toolbar.Node.Item("NotificationsPanelMarkReadButton"), "Mark all read");
        bands.categories = page.Item("NotificationCategoryScroll").Box;
        bands.tabs = bands.categories.Node.Item("Tabs").Box;
        // Only the first four tabs are taken. Each is named with the stem and its own key, which
        // is also the caption. The same list is used again below for the selection, so the order
        // here is the order there.
        bands.buttons = [.. Centre.Tabs[..4].Select(tab => Plain(bands.tabs.Node.Item(Centre.TabStem + tab), tab).Box)];
        bands.section = page.Item("NotificationCenterSectionHeader").Box;
        bands.sectionTitle = bands.section.Node.Item("Title").Write("Latest updates", 40, Font.Bold, Text);
        bands.count = bands.section.Node.Item("NotificationCenterVisibleCount").Write("", 30, Font.Regular, Muted);
        bands.list = page.Item("List").Column(24).Box;
        // One empty card as the pattern: TypePill, Title and Sub on the left and the unread dot at
        // the right edge.
        var card = Face(bands.list.Node.Item(Grid).Column(24).Item("Card").High(190))
            .Carrying<LudoMivelAAANotificationNoticeHistoryFx>();
        var copy = card.Filled("Copy", 36, 20, 70, 20).Column(8, Alignment.Left);
        foreach (var (name, size) in ((string, int)[])[("TypePill", 24), ("Title", 40), ("Sub", 30)])
            copy.Item(name).Write("", size, Font.Regular, Text, TextAlign.Left);
        // A corner of 10 on a square of 20 makes the dot a full circle.
        card.Filled("Side").Hung("UnreadDot", Anchor.Right, new(-30, 0), new(20)).Tint(GoldRim, corner: 10);
        Filters(panel.Filled("HistoryFilterBackdrop").Hidden(), page);

        panel.Carrying<NotificationReferenceTheme>().Carrying<LudoMivelAAANotificationsPanelBackendBinder>()
            .Carrying<LudoMivelAAANotificationCenterV3Controller>().Add<NotificationButtonFont>().inter = Font.Medium;
        var selection = panel.Add<NotificationHistorySelection>();
        selection.data = panel.Add<Centre>();
        // ConvertAll keeps the order, so the tab at any index here sits on the same node as the
        // layout's button at that index.
        selection.tabs = bands.buttons.ConvertAll(tab =>
            tab.Node.Add<LudoMivelHistoryControl3D>(look => look.UsePersistentSelectedState = true));
        return panel;
    }

    static void Filters(Node overlay, Node page)
    {
        // The dimmed ground comes first and the sheet after it. The sheet takes hits itself, so a
        // tap between its buttons does not reach the dim button behind.
        overlay.Scrim("HistoryFilterDimButton");
        var sheet = overlay.Footed("HistoryFilterSheet", 824, sides: 16)
            .Surface(SurfaceLook.Navy, takesHits: true).Node;
        var body = sheet.Filled("Body", 40, 180, 40, 40).Scrolling(20);
        foreach (var key in Centre.Statuses) Plain(body.Item(Centre.StatusStem + key).High(120), key);
        // Stands on the sheet and not in the scrolled body, so it stays put while the statuses
        // move. It reaches from 40 to 160 above the sheet's foot.
        Plain(sheet.Footed("NotificationFilterApplyButton", 120, up: 40, sides: 40), "Apply filters");
        // The overlay is still hidden at this point, so the search upwards for the scroll view has
        // to include inactive nodes. The page behind gets its FadeGroup here, for the guard to use
        // as background.
        overlay.Add<LudoMivelAAANotificationCenterRuntimeLayoutGuard>(guard =>
            (guard.filterSheet, guard.filterBody, guard.background) =
            (sheet.Box, body.GetAbove<ScrollView>(inactive: true), page.Add<FadeGroup>()));
    }

    static void Detail(Node overlay)
    {
        overlay.Scrim("NotificationsDetailOverlayDimButton");
        // The height is given as 0 because Fitted lets the page grow to its content, which differs
        // with the length of the message.
        var page = overlay.Centred("NotificationDetailPage", 920, 0).Surface(SurfaceLook.Navy, takesHits: true).Node
            .Column(24).Padded(48).Fitted();
        Face(page.Item("NotificationsDetailStatusPill").High(64)).Filled("NotificationsDetailStatus")
            .Write("", 28, Font.Bold, Text);
        page.Prose("NotificationsDetailTitle", "", 50, Font.Bold, Text);
        foreach (var name in (string[])["Message", "Time", "Reference"])
            page.Paragraph("NotificationsDetail" + name, "");
        // "MarkRead" gives NotificationsDetailMarkReadButton, and the same key, unspaced, is
        // written on the button.
        foreach (var name in (string[])["Action", "MarkRead", "Clear", "Close"])
            Plain(page.Item($"NotificationsDetail{name}Button").High(100), name);
    }

    static void Chips(Node row)
    {
        row.Row(10, expand: true).FixedHeight(84);
        foreach (var name in (string[])["All", "Unread", "Matches", "Wallet", "Rewards", "System"])
            Plain(row.Item("NotificationsFilter_" + name).Share(1), name);
    }

    static Node Face(Node node) => node.Tint(Color.Hex("#142844"), corner: 24).Node.Edged(Color.Hex("#486B9A"));

    /// <summary>
    /// Gives back the node that was passed in, not its label, so that callers can go on to take its
    /// Box.
    /// </summary>
    static Node Plain(Node node, string text)
    {
        Face(node).Pressable().Filled("Label", 8, 0, 8).Say(text, 32, Font.Bold, Text);
        return node;
    }

    /// <summary>Nobody is signed in here.</summary>
    sealed class SampleFeed : Component
    {
        /// <summary>
        /// Samples are nine hours apart, from now back to 36 hours ago, written in the round-trip
        /// date format. The remainder of age by 2 leaves ages 0, 2 and 4 unread, which is the 3
        /// passed as unreadCount; a change to the samples must keep the two in step.
        /// </summary>
        protected override void OnStart() => Get<LudoMivelAAANotificationsPanelBackendBinder>()!.ApplyItems(
            Samples.Select((sample, age) => new NotificationRecordDto
            {
                id = age + 1,
                category = sample.Category,
                title = sample.Title,
                message = sample.Message,
                is_read = age % 2,
                created_at = $"{App.Clock.UtcNow.AddHours(-9 * age):O}",
            }), unreadCount: 3);
    }
}
