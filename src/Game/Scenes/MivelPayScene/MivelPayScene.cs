/*
 * Builds the pay scene's node tree when its Entry is loaded. Build makes a canvas, a hidden root
 * and a panel carrying the controllers, then calls Page for each ServiceTab and passes the
 * returned column to the method that fills it. Page takes node names and header texts from
 * controller tables indexed by the tab's number, so those tables and the enum must keep the same
 * order. Status lines are pinned to finished pages, and the two sheets are added to the same frame
 * after them. The scene controller goes on last, once the tree is complete.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.LudoMivelMivelPayPanelController;
using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The services over home or the wallet: a dashboard, three forms, the orders, and their sheets.</summary>
public static partial class MivelPayScene
{
    const float Dock = 112;

    public static readonly SceneEntry Entry = new(SceneNames.MivelPay, _ => Build());

    static void Build()
    {
        var canvas = Stage.Canvas("MivelPayCanvas").Carrying<LudoMivelMivelPayFreshLayoutMarker>();
        // Carrying returns the node it is called on, so the fade group sits on the root while the
        // variable holds the panel beneath it. Root and pages each start hidden, so a page is seen
        // once both are shown.
        var panel = canvas.Filled("MivelPayRoot").Hidden().Carrying<FadeGroup>().Filled("MivelPayPanel");
        panel.Add<LudoMivelMivelPayPanelController>();
        panel.Carrying<LudoMivelAAAMivelPayPanelController>().Carrying<LudoMivelAAAMivelPayV2Controller>()
            .Carrying<LudoMivelReloadlyTopupPanelController>().Carrying<LudoMivelReloadlyGiftCardPanelController>();
        var frame = panel.DesignPage();
        Dashboard(Page(frame, ServiceTab.Dashboard));
        Airtime(Page(frame, ServiceTab.Airtime, "AirtimeSubmitButton"));
        // Page returns the scrolling body, but the status must stay put while that scrolls, so the
        // page itself is looked up by name. The literal has to equal the Pages entry for this tab,
        // or the lookup gives null.
        Status(frame.Child("airtimeService")!, "AirtimeDetectStatus");
        Data(Page(frame, ServiceTab.Data, "DataSubmitButton"));
        Status(frame.Child("dataService")!, "DataDetectStatus");
        GiftCards(Page(frame, ServiceTab.GiftCard, "GiftCardSubmitButton"));
        Status(frame.Child("giftCardService")!, "GiftCardQuoteSummaryText");
        Orders(Page(frame, ServiceTab.Orders));
        Review(frame.Filled("MivelPayReviewModal"));
        Reveal(frame.Filled("GiftCardCodeRevealPanel"));
        canvas.Add<MivelPaySceneController>();
    }

    /// <summary>What comes back is the column that scrolls between the header and the button.</summary>
    static Node Page(Node frame, ServiceTab tab, string? submit = null)
    {
        var page = frame.Filled(LudoMivelAAAMivelPayPanelController.Pages[(int)tab]).Hidden();
        // Without a submit button the bottom inset is 0 and the column runs to the foot of the
        // page.
        var body = page.PageBody(page.Name + "Scroll", submit is null ? 0 : Dock);
        var header = page.Topped("MivelPayPageHeader", DesignWords.HeaderHeight);
        // Headers stores the kicker before the title, the reverse of the pair PageHeader returns,
        // hence the crossed assignment.
        var (title, kicker) = header.PageHeader("MivelPayPanelBackButton", buttons: 1);
        (kicker.Text, title.Text) = LudoMivelAAAMivelPayV2Controller.Headers[(int)tab];
        header.HeaderAction("MivelPayPanelRefreshButton", Kind.Refresh);
        // Pinned to the page rather than the body, so the button doesn't scroll away. Its caption
        // is blank at this point.
        if (submit is not null)
            page.Footed("MivelPayFixedCtaDock", 52, up: 16, sides: 20).Filled(submit).SlabButton("", gold: true);
        return body;
    }

    /// <summary>
    /// Sits 4 above the submit button, whose top edge is at 68.
    /// </summary>
    static Label Status(Node page, string name) =>
        page.Footed(name, 36, up: 72, sides: 20).Say("", 13, Font.SemiBold, Muted);

    static void Dashboard(Node body)
    {
        // The dash stands in for the balance until a value is written.
        var hero = body.Item("MivelPayDashboardHero")
            .HeroSlab("PAY SMARTER", "—", "Withdrawable Balance", "Brand/mivelWelcome");
        // Gives the generic HeroTitle a name of its own, since HeroSlab is used for the orders
        // page too. The lookup depends on HeroSlab naming that child HeroTitle.
        hero.Child("HeroTitle")!.Name = "MivelPayAvailableBalanceText";
        hero.Item("Actions").High(48).Footed("MivelPayViewWalletButton", 40).SlabButton("View wallet", size: 14);
        (string, Kind, string, string)[] rows =
        [
            ("DashboardAirtime", Kind.Phone, "Airtime", "Top up any supported mobile number instantly."),
            ("DashboardData", Kind.Globe, "Data", "Choose a network and buy a data bundle."),
            ("DashboardGiftCard", Kind.Gift, "Gift Cards", "Shop digital gift cards from global brands."),
            ("DashboardOrders", Kind.Book, "Order History", "Your gift cards and their codes."),
            ("OrderHistory", Kind.Clock, "Transactions", "Every purchase."),
        ];
        // Names and titles don't run parallel: the row titled "Order History" is
        // MivelPayDashboardOrdersButton, while MivelPayOrderHistoryButton is the row titled
        // "Transactions". Check both before wiring or renaming one.
        foreach (var (name, icon, title, line) in rows) body.Item($"MivelPay{name}Button").LinkRow(icon, title, line);
        body.Prose("MivelPayConfigurationText", "", 13, Font.Regular, Gold).Align = TextAlign.Center;
    }

    static void Orders(Node body)
    {
        body.Item("MivelPayOrdersHero").HeroSlab("YOUR ORDERS", "", "Your cards and their codes.", "Brand/mivelWelcome")
            .Child("HeroTitle")!.Name = "MivelPayOrdersHeroValue";
        var figures = body.Item("Figures").High(66).Row(10);
        figures.Figure("Completed", "Completed").Node.Name = "MivelPayOrdersCompletedText";
        figures.TextAt("Completed", "Label")!.Sense = "orders";
        figures.Figure("Processing", "Processing").Node.Name = "MivelPayOrdersProcessingText";
        // Lays out a single row, number 0. In its 88 of height the title spans 12 to 34 and the
        // subtitle 38 to 80, both ending 120 short of the right edge to leave room for the action
        // text and button.
        var row = body.Item("GiftCardOrdersList").Column(10).Item("GiftCardOrderRow_0").High(88).Slab(17).Node;
        row.Tappable();
        row.Hung("Icon", Anchor.Left, new(18, 0), new(28)).Sign(Kind.Gift);
        row.Filled("Title", 62, 54, 120, 12).Say("", 16, Font.SemiBold, White, TextAlign.Left);
        row.Filled("Subtitle", 62, 8, 120, 38).Say("", 13, Font.Regular, Muted, TextAlign.TopLeft);
        row.Placed("Action", 272, 12, 104, 20).Say("", 13, Font.Bold, Gold, TextAlign.Right);
        // Shares its right edge with the action text above: 276 + 100 and 272 + 104 both give 376.
        row.Placed("ViewCodeButton", 276, 38, 100, 38).SlabButton("View Code", gold: true, size: 13);
    }

    /// <summary>
    /// Fills a node supplied by the caller. The title is passed empty and its node renamed, so the
    /// heading can be set for each purchase; the close action handed to BottomSheet does nothing
    /// itself.
    /// </summary>
    public static void Review(Node modal)
    {
        var sheet = modal.BottomSheet("MivelPayReviewSheet", "", () => { });
        sheet.Child("Title")!.Name = "MivelPayReviewTitle";
        sheet.Prose("MivelPayReviewSubtitle", "", 14, Font.Regular, Muted);
        sheet.Item("MivelPayReviewList").SlabColumn(4).FactRow("MivelPayReviewRow0", "", "Value");
        // Shares of 2 and 3 give Edit two fifths and CONFIRM three fifths of the width left after
        // the gap of 10.
        var actions = sheet.Item("MivelPayReviewActions").High(50).Row(10);
        actions.Item("MivelPayReviewEditButton").Share(2).SlabButton("Edit");
        actions.Item("MivelPayReviewConfirmButton").Share(3).SlabButton("CONFIRM", gold: true);
    }

    /// <summary>
    /// Builds the code text and four buttons without looking at any card. The text starts blank,
    /// and Copy PIN and the claim link are present from the start, so hiding either is a separate
    /// step.
    /// </summary>
    public static void Reveal(Node panel)
    {
        var sheet = panel.BottomSheet("GiftCardCodeSheet", "Your gift card", () => { });
        sheet.Prose("GiftCardCodeText", "", 16, Font.SemiBold, White);
        sheet.Item("GiftCardCopyCodeButton").High(48).SlabButton("Copy code", gold: true);
        sheet.Item("GiftCardCopyPinButton").High(48).SlabButton("Copy PIN");
        sheet.Item("GiftCardClaimUrlButton").High(48).SlabButton("Open claim link", gold: true);
        sheet.Item("GiftCardCodeCloseButton").High(48).SlabButton("Close");
    }
}
