/*
 * Builds the history screen as a tree of named nodes; it reads no activity itself. Build makes the
 * canvas, its central panel and one ActivityPage, then hands that page to Top, Timeline, Receipt
 * and Filters, which put their parts into the slots of the page's Layout. Templates, the empty
 * state, both backdrops and the toast start hidden, and texts that depend on the player's data
 * start blank. The theme, layout and controller components join the panel last, once the nodes
 * they may look up exist.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Icon = LudoMivel.Game.ActivityPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The player's matches, contests and money on one timeline, with receipts and filters.</summary>
public static class HistoryScene
{
    /// <summary>
    /// Ties the scene's name to Build. The lambda drops its argument, so the page comes out the
    /// same whatever is passed in.
    /// </summary>
    public static readonly SceneEntry Entry = new(SceneNames.History, _ => Build());

    static void Build()
    {
        var canvas = Stage.Canvas("HistoryCanvas");
        // This component serves several kinds of panel, so its kind is set in the callback, as it
        // is added.
        canvas.Add<LudoMivelStandaloneHomePanelSceneController>(screen =>
            screen.panelKind = LudoMivelStandaloneHomePanelSceneController.PanelKind.History);
        var panel = canvas.Filled("HistoryCenterPanel");
        var page = new ActivityPage(panel, "History", "HistoryTimeline");
        Top(page);
        Timeline(page);
        // Hangs from page.Safe and not from page.Body, so the sheet is no item of the timeline.
        Receipt(page, page.Safe.Filled("HistoryDetailBackdrop").Hidden());
        Filters(page, page.Safe.Filled("HistoryFilterBackdrop").Hidden());
        page.Safe.Item("HistoryToast").Hidden().With(toast =>
        {
            // Lets taps through to whatever lies under the toast.
            toast.Add<FadeGroup>().TakesHits = false;
            // The plate runs from -0.3 to 1.3, so it is 1.6 times as wide as the toast's node. The
            // text runs from -0.27 to 1.27, which leaves 0.03 of that width free at either end.
            toast.Between("Plate", -0.3f, 0, 1.3f, 1).With(plate => page.Card(plate, radius: 12).PrototypeRim = Gold);
            page.Write(toast.Between("HistoryToastText", -0.27f, 0, 1.27f, 1), "", 12, 500, White, TextAlign.Center);
        });

        // Carrying gives back the node, so calls can be chained, while Add gives back the
        // component, whose Prototype is set here. The layout handed over is the one the four steps
        // above have used.
        panel.Carrying<HistoryReferenceTheme>().Add<HistoryComfortLayout>().Prototype = page.Layout;
        panel.Carrying<LudoMivelAAAHistoryCenterPanelBackendBinder>().Carrying<LudoMivelAAAHistoryCenterV3Controller>()
            .Carrying<LudoMivelAAAHistoryCenterPanelController>();
    }

    static void Top(ActivityPage page)
    {
        // The "!" marks here and below assert that the page has already made these slots; a null
        // one would throw at ".Node".
        var layout = page.Layout;
        page.Heading(layout.Header!.Node, "HistoryCenterPanelBackButton", ("HistoryTitle", "History"),
            ("HistoryMonthLabel", ""));
        page.IconButton(page.Placed(layout.Header.Node, "HistoryRefreshButton", 370, 27.5f, 40, 40), Icon.Refresh);

        page.Welcome("YOUR ACTIVITY", "Every move, on record", "Matches, events and your wallet", Icon.History);
        // Each pair of numbers is a left edge and a width, with 8 between neighbours: 20 + 88 + 8
        // = 116, and 116 + 96 + 8 = 220.
        page.Figure("HistoryMatchCount", "Matches", 20, 88, White);
        page.Figure("HistoryEventCount", "Events", 116, 96, White);
        page.Figure("HistoryNetWinning", "Net result", 220, 150, Gold);

        var toolbar = layout.Toolbar!.Node;
        // The search box and two buttons fill a width of 390 with gaps of 8: 0 to 282, 290 to 336,
        // and 344 to 390. Widening one means moving those after it.
        page.Search(page.Placed(toolbar, "HistorySearchWrap", 0, 0, 282, 46), "HistorySearchInput", "Search activity");
        page.IconButton(page.Placed(toolbar, "HistoryFilterButton", 290, 0, 46, 46), Icon.Filter);
        page.IconButton(page.Placed(toolbar, "HistoryClearButton", 344, 0, 46, 46), Icon.Close);
        // Sits on the filter button's top right corner: that button ends at 336 and the dot at
        // 338, 2 above the top edge. It must move along with the button.
        page.Placed(toolbar, "HistoryFilterActiveDot", 327, -2, 11, 11).Hidden().Tint(Gold, corner: 14);

        // The caption is also the end of the node's name, as in "HistoryTabWallet", so rewording a
        // tab renames its node too.
        foreach (var tab in (string[])["All", "Matches", "Events", "Wallet"])
            page.Button(layout.Tabs!.Node.Item("HistoryTab" + tab), tab, selectable: true);
        page.Write(page.Placed(layout.Section!.Node, "HistorySectionHeading", 0, -2, 210, 20), "", 15, 700, White);
        page.Write(page.Placed(layout.Section.Node, "HistoryResultCount", 210, 2, 176, 14), "", 11, 400, Muted,
            TextAlign.Right);
    }

    static void Timeline(ActivityPage page)
    {
        // Stays hidden, so the pattern with its blank label does not show as a date of its own.
        page.Body.Item("HistoryDateDividerTemplate").Hidden().With(divider =>
        {
            ActivityPage.Blank(divider, "Label");
            divider.Item("Line").Tint(Muted);
        });
        page.Body.Item("HistoryActivityRowTemplate").Hidden().With(row =>
        {
            // Card returns the row's face, which becomes the button's target graphic, so the
            // button's states show on the whole row.
            row.Add<Button>().TargetGraphic = page.Card(row);
            page.Tile(row.Item("EntryIcon"), Icon.Dice);
            var (copy, side) = (row.Item("Copy"), row.Item("Side"));
            ActivityPage.Blank(copy, "Title");
            ActivityPage.Blank(copy, "Subtitle");
            ActivityPage.Blank(copy.Item("StatusPill").With(pill => page.Card(pill)), "Status");
            ActivityPage.Blank(side, "Amount");
            ActivityPage.Blank(side, "Date");
        });
        // The title is fixed, while the message starts blank for the reason to be written in. At
        // 15 from the left and 360 wide, the message is centred in the 390 of the title.
        page.Body.Item("HistoryEmptyState").Hidden().With(empty =>
        {
            page.Card(empty);
            page.Write(page.Placed(empty, "HistoryEmptyTitle", 0, 16, 390, 22), "Nothing to show", 16, 700, White,
                TextAlign.Center);
            page.Write(page.Placed(empty, "HistoryEmptyMessage", 15, 46, 360, 15), "", 12, 400, Muted, TextAlign.Top);
        });
        // Names and captions come from the pager's own list, so a button added there appears here
        // without a change.
        foreach (var (name, text) in HistoryPager.Buttons)
            page.Button(page.Layout.Pager!.Node.Item(name), text, selectable: true);
    }

    static void Receipt(ActivityPage page, Node backdrop)
    {
        backdrop.Scrim("HistoryDetailDimButton");
        // Keep this call ahead of the reads of DetailHero and DetailActions below, which take for
        // granted that both slots are filled.
        var header = page.DetailSheet(backdrop, "HistoryDetailSheet", "HistoryDetailRows",
            "Something looks wrong? Support gets this record along with your question.");
        page.Heading(header, "HistoryDetailCloseButton", ("Title", "Receipt"), ("Line", "Activity details"));
        var (hero, actions) = (page.Layout.DetailHero!.Node, page.Layout.DetailActions!.Node);
        page.Write(page.Placed(hero, "HistoryDetailType", 21, 100, 348, 11), "", 9, 700, Gold, TextAlign.Center);
        // These four get no position here, unlike the type line above, which is placed by numbers.
        foreach (var name in (string[])
            ["HistoryDetailTitle", "HistoryDetailSubtitle", "HistoryDetailAmount", "PrototypeDetailStatus"])
            ActivityPage.Blank(hero, name);
        page.Field("HistoryDetailRowTemplate").Hidden();
        page.Button(actions.Item("HistoryDetailSupportButton"), "Get help", size: 14);
        page.Button(actions.Item("HistoryDetailShareButton"), "Copy receipt", gold: true, size: 14);
    }

    static void Filters(ActivityPage page, Node backdrop)
    {
        // The sheet comes first, since the chip groups below are put into it by index: 0 for
        // status, 1 for date. The first chip of each group is the choice that leaves nothing out.
        page.FilterSheet(backdrop, "HistoryFilter", "Filter activity", "Choose what your history shows.");
        page.Chips(0, "STATUS", ("HistoryStatusAll", "All"), ("HistoryStatusCompleted", "Completed"),
            ("HistoryStatusPending", "Pending"), ("HistoryStatusFailed", "Failed or lost"));
        page.Chips(1, "DATE", ("HistoryDateAll", "Any time"), ("HistoryDateToday", "Today"),
            ("HistoryDateWeek", "Last 7 days"), ("HistoryDateMonth", "This month"));
    }
}
