/*
 * Lists gallery scenes for the notification banner and five older forms of the notifications
 * panel. The banner entry queues the samples straight into the popup host. The other entries hand
 * a builder to Show, which gives it a canvas, adds the shared detail overlay and the controller,
 * turns the panel on and registers it for the back key. Two of those builders come from
 * ReferenceNotices, which in turn borrows Face and Plain from here. Nodes are tied to the
 * components by name, so a renamed node has to be renamed wherever it is looked up.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The banner alone, and the older forms of the notifications panel, with samples.</summary>
public static class NotificationsGallery
{
    const string Grid = "NotificationsNoticeGrid";
    /// <summary>
    /// The viewport is shrunk by this factor and then scaled up by it, so it still covers its
    /// parent: 1 / 2.4 is about 0.417, so it spans x 0 to 0.417 and y 0.583 to 1, and 0.417 * 2.4 =
    /// 1. It is anchored top left so that it grows right and down from that corner.
    /// </summary>
    const float CardScale = 2.4f;

    /// <summary>
    /// The work sits in lambdas, so nothing is built until a scene is opened, and Samples, which is
    /// initialised after this list, is filled by then.
    /// </summary>
    public static readonly SceneEntry[] Entries =
    [
        new("Notifications.Banner", _ => Banner()),
        new("Legacy.Notifications.List", _ => Show(List)),
        new("Legacy.Notifications.MainCard", _ => Show(MainCard)),
        new("Legacy.Notifications.Bands", _ => Show(ReferenceNotices.Bands)),
        new("Legacy.Notifications.Reference", _ => Show(ReferenceNotices.Roomy)),
        new("Legacy.Notifications.Icons", _ => Show(Icons)),
    ];

    /// <summary>
    /// The order matters: SampleFeed takes each sample's position as its age and its read state.
    /// </summary>
    static readonly (string Category, string Title, string Message)[] Samples =
    [
        ("wallet", "Deposit received", "D 500 has been added to your wallet."),
        ("match", "Match prize", "Your prize of D 180 is in your wallet."),
        ("reward", "Referral reward", "100 WC has been added to your wallet."),
        ("support", "Support replied", "Ticket LM-1042 has an answer."),
        ("system", "Welcome", "Welcome to LudoMivel."),
    ];

    /// <summary>
    /// Queues one popup for each sample, in order. The category is dropped and the data dictionary
    /// is empty, so a banner carries only its title and message.
    /// </summary>
    static void Banner()
    {
        Stage.Canvas("BannerCanvas").Backed();
        foreach (var (_, title, message) in Samples)
            ForegroundNotificationPopupHost.Enqueue(new(new(title, message, new Dictionary<string, string>())));
    }

    static void Show(Func<Node, Node> build)
    {
        LudoMivelAAANotificationsPanelLayoutUtility.Join();
        var panel = build(OnlineStage.Canvas("NotificationsCanvas"));
        // The overlay goes on after the builder has filled the panel, and starts hidden.
        Detail(panel.Filled("NotificationsDetailOverlay").Hidden());
        var controller = panel.Add<LudoMivelAAANotificationsPanelController>();
        panel.Carrying<LudoMivelAAANotificationPresentationPolishV5>().Active = true;
        // TryHandleBack is called through the interface, hence the cast. It is registered at the
        // utility scene rank.
        App.Back.Add(controller, BackRanks.UtilityScene, ((IUtilityPanel)controller).TryHandleBack);
        // Samples are fed only without an auth token, so a signed-in session is not given made-up
        // notices.
        if (!LudoMivelSession.HasAuthToken) panel.Add<SampleFeed>();
    }

    static Node List(Node canvas) => canvas.Panel("NotificationsPanel", "Notifications").Holding(page =>
    {
        Chips(page.Item("NotificationsFunctionalRoot"));
        var row = Face(page.Item(Grid).Column().Item("Row")).Row(24).Padded(24).Carrying<Shadow>()
            .Carrying<LudoMivelAAANotificationShadowOnlyFx>();
        // The texts are written empty because this row only lays out named slots with their size,
        // font and colour.
        row.Item("LiIcon").FixedSize(90, 90).Filled("Glyph").Write("", 56, Font.Bold, GoldRim);
        var main = row.Item("LiMain").Column(10, Alignment.Left).Share(1);
        main.Item("LiTitle").High(50).Write("", 38, Font.Regular, Text, TextAlign.Left);
        main.Item("LiSub").Write("", 30, Font.Regular, Muted, TextAlign.Left);
        row.Item("LiSide").Write("", 28, Font.Bold, Muted, TextAlign.Right);
        // The flag's text exists but cannot be seen, because its parent Meta is hidden.
        row.Item("Meta").Hidden().Item("UnreadFlag").Write("", 10, Font.Regular, Text);
    }).Carrying<LudoMivelAAANotificationsPanelLayoutDriver>();

    /// <summary>It brings no card, so the binder makes its plain ones.</summary>
    static Node MainCard(Node canvas) => canvas.Panel("NotificationsPanel", "Notifications").Holding(page =>
    {
        var card = page.Item("NotificationsMainCard").Surface(SurfaceLook.Navy).Node.Column(20).Padded(24);
        Chips(card.Item("Chips"));
        card.Item("NotificationsListScroll").Scrolling().Item(Grid).Column(12).Fitted();
        // The plain cards are lettered for a smaller canvas.
        card.FindBelow("Viewport")!.Box.Span(new(0, 1 - (1 / CardScale)), new(1 / CardScale, 1), Anchor.TopLeft)
            .Put(Vector2.Zero, Vector2.Zero).Scale = new(CardScale);
        Plain(page.Item("NotificationsMarkAllButton").High(110), "Mark all read");
    }).Carrying<SelfStyled>();

    static Node Icons(Node canvas) => canvas.Panel("NotificationsPanel", "Notifications").Holding(page =>
    {
        // The chips must stay the first thing added to the page, because the next line reaches
        // them as Child(0).
        Chips(page.Item("Chips"));
        foreach (var chip in page.Child(0).Children) chip.Add<LudoMivelNotificationSafeButtonMotionV1>();
        var card = ReferenceNotices.Card(page.Item("List").Column().Item(Grid).Column(20).Item("Card"));
        // Plain returns the button and not its label, so MoveFirst lifts the whole button above
        // the time and the unread dot in the Side column.
        Plain(card.Child("Side")!.Item("NoticeActionButton").FixedSize(150, 60), "View").MoveFirst();
        card.Add<LudoMivelNotificationNoticeIconV1>().Styles =
            [
                new(NoticeIconKind.Generic, "i", Muted), new(NoticeIconKind.Wallet, "D", Color.Hex("#64DC8C")),
                new(NoticeIconKind.Reward, "★", GoldRim), new(NoticeIconKind.Support, "?", Color.Hex("#80BAFF")),
            ];
    }).Carrying<SelfStyled>().Carrying<LudoMivelNotificationDetailButtonBridge>();

    static void Detail(Node overlay)
    {
        overlay.Scrim("NotificationsDetailOverlayDimButton");
        // The height is passed as 0 because Fitted takes it from the contents.
        var page = overlay.Centred("NotificationDetailPage", 920, 0).Surface(SurfaceLook.Navy, takesHits: true).Node
            .Column(24).Padded(48).Fitted();
        Face(page.Item("NotificationsDetailStatusPill").High(64)).Filled("NotificationsDetailStatus")
            .Write("", 28, Font.Bold, Text);
        // The copy block has a fixed height of 260, and the message takes what the title leaves of
        // it.
        var copy = page.Item("DetailCopy").High(260).Column(12);
        copy.Prose("NotificationsDetailTitle", "", 50, Font.Bold, Text);
        copy.Paragraph("NotificationsDetailMessage", "").Node.Share(height: 1);
        foreach (var name in (string[])["Time", "Reference"]) page.Paragraph("NotificationsDetail" + name, "");
        // One word serves as both name and label: "MarkRead" gives
        // NotificationsDetailMarkReadButton with the text "MarkRead".
        foreach (var name in (string[])["Action", "MarkRead", "Clear", "Close"])
            Plain(page.Item($"NotificationsDetail{name}Button").High(100), name);
    }

    /// <summary>
    /// Makes six chips of equal share in a row 84 high, named by suffix, such as
    /// NotificationsFilter_Wallet.
    /// </summary>
    static void Chips(Node row)
    {
        row.Row(10, expand: true).FixedHeight(84);
        foreach (var name in (string[])["All", "Unread", "Matches", "Wallet", "Rewards", "System"])
            Plain(row.Item("NotificationsFilter_" + name).Share(1), name);
    }

    internal static Node Face(Node node) =>
        node.Tint(Color.Hex("#142844"), corner: 24).Node.Edged(Color.Hex("#486B9A"));

    /// <summary>
    /// Gives the node a face, makes it pressable and lays a label over it. The node itself is
    /// returned, so callers can go on to size or move the button.
    /// </summary>
    internal static Node Plain(Node node, string text)
    {
        Face(node).Pressable().Filled("Label", 8, 0, 8).Say(text, 32, Font.Bold, Text);
        return node;
    }

    /// <summary>For when nobody is signed in.</summary>
    sealed class SampleFeed : Component
    {
        /// <summary>
        /// The binder is looked up on this same node and used without a null check, so it must be
        /// there by the time this starts. Ages 0 to 4 give ids 1 to 5, times 0, 9, 18, 27 and 36
        /// hours back, and is_read 0, 1, 0, 1, 0. That leaves three unread, so unreadCount must
        /// change along with the samples.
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
