/*
 * Builds two older looks of the history timeline on a canvas it is given: Build places the blocks
 * straight on the panel, Guarded stacks them in one scroll. Both use the same helpers for the bar,
 * figures, choosers and list, and both end with Finish, which adds the templates, the two sheets,
 * the toast and then the components that run them. The panel stays hidden until all of that
 * stands. The nodes carry fixed names, some of which are looked up again here, so a changed name
 * must change wherever it is sought.
 */
using static LudoMivel.Gallery.HistoryGallery;
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The timeline without a prototype record: in a scene of its own, and before that over home.</summary>
static class ComfortHistory
{
    /// <summary>Rows and columns that the comfort layout places.</summary>
    public static void Build(Node canvas)
    {
        // Hidden while it is put together; the last step switches it on, so that nothing appears
        // half built.
        var panel = canvas.Filled("HistoryCenterPanel").Hidden();
        List(panel.Filled("HistoryMainScroll").Scrolling());
        TopBar(panel.Topped("HistoryTopbar", 100, down: 70, sides: 32));
        panel.Topped("HistoryMonthLabel", 44, down: 170).Write("", 32, Font.Regular, Muted);
        Stats(panel);
        Choosers(panel);
        panel.Item("HistoryResponsibleFooter").Write("18+ · Play responsibly", 28, Font.Regular, Muted);
        Finish(panel.Carrying<HistoryReferenceTheme>());
        // Comes after Finish, so that the sheets, the templates and the controller stand when the
        // looks are installed.
        HistorySceneLooks.Install(panel);
        panel.Active = true;
    }

    /// <summary>Everything in one scroll, which four guards keep in shape.</summary>
    public static void Guarded(Node canvas)
    {
        canvas.Topped("HomeTopBar", 160).Tint(GoldRim);
        var panel = canvas.Filled("HistoryCenterPanel").Hidden();
        // The scroll carries AbovePager, which sets its span again in each late update; a span
        // given to it here would not last.
        var page = panel.Filled("SheetCard").Filled("HistoryMainScroll").Carrying<AbovePager>().Scrolling(24)
            .Padded(top: 60);
        TopBar(page.Item("HistoryTopbar").High(100));
        var hero = page.Item("HistoryHero").Column(12);
        hero.Item("HistoryHeroTitle").High(70).Write("Every move, on record", 56, Font.Bold, Text);
        hero.Item("HistoryHeroDescription").High(40).Write("Matches, events and your wallet", 28, Font.Regular, Muted);
        hero.Item("HistoryMonthLabel").High(40).Write("", 26, Font.Bold, GoldRim);
        Stats(hero);
        Choosers(page);
        List(page);
        panel.Item("HistoryPager");
        Finish(panel);
        // The sheet and the row template are made by Finish, so these lookups must follow it. The
        // sheet's name is the stem "HistoryFilter" with "Sheet" added by the Sheet method.
        panel.FindBelow("HistoryFilterSheet")!.Spanning(0.02f, 0.015f, 0.98f, 0.4f);
        panel.FindBelow("HistoryActivityRowTemplate")!.Carrying<LudoMivelAAAHistoryCenterV3RowView>();
        // The guards go on last, when the blocks they keep in shape are in place, and only then is
        // the panel switched on.
        panel.Carrying<LudoMivelAAAHistoryOverlayStructureGuard>().Carrying<LudoMivelHistoryTopOriginLayoutV39>()
            .Carrying<LudoMivelAAAHistoryCenterV3RuntimeLayoutGuard>().Carrying<LudoMivelHistoryFullContentFitV40>()
            .Active = true;
    }

    /// <summary>
    /// A card with a caption at its top and a value at its foot, which shows a dash until something
    /// is written there. The value's node gets a name of its own, as some callers need it unique
    /// and others name it "Value" in each card. Cards share the width of the row equally; the
    /// height is left to the caller.
    /// </summary>
    public static Node Figure(Node row, string name, string caption, string valueName)
    {
        var card = row.Item(name).Share(1).Add<ReceiptPremiumGraphic>().Node;
        card.Topped("Label", 40, down: 20, sides: 20).Say(caption, 28, Font.Regular, Muted);
        card.Footed(valueName, 64, up: 20, sides: 12).Say("—", 48, Font.Bold, GoldRim);
        return card;
    }

    /// <summary>
    /// Adds what both looks have in common. It needs the main blocks to be there already, as the
    /// controller comes last and finds a complete panel.
    /// </summary>
    static void Finish(Node panel)
    {
        Templates(panel.Item("Templates").Hidden());
        DetailSheet(Sheet(panel, "HistoryDetail"));
        FilterSheet(Sheet(panel, "HistoryFilter"));
        panel.Footed("HistoryToast", 90, up: 240, sides: 200).Hidden().Carrying<FadeGroup>().Tint(NavyTop, corner: 30)
            .Node.Filled("HistoryToastText").Say("", 32, Font.Bold, Text);
        // SampleHistory goes on before the controller; the controller is then registered for the
        // back key at the rank of a utility scene.
        var timeline = panel.Carrying<SampleHistory>().Add<LudoMivelAAAHistoryCenterV3Controller>();
        App.Back.Add(timeline, BackRanks.UtilityScene, timeline.TryHandleBack);
    }

    /// <summary>
    /// Timeline and empty message are siblings in one column, so either can be shown without
    /// touching the other.
    /// </summary>
    static void List(Node column)
    {
        column.Item("HistoryTimeline").Column();
        column.Item("HistoryEmptyState").High(200).Filled("HistoryEmptyMessage").Say("", 34, Font.Regular, Muted);
    }

    static void TopBar(Node bar)
    {
        // The bar is made a row before its first chip is added. Chips ask for a share of the
        // width, so both are fixed at 100 and the title takes what is left.
        Chip(bar.EnsureRow(20), "HistoryCenterPanelBackButton", "<").FixedSize(100, 100);
        bar.Item("HistoryTitleWrap").Share(1).High(80).Filled("HistoryTitle").Write("History", 60, Font.Bold, Text);
        Chip(bar, "HistoryRefreshButton", "R").FixedSize(100, 100);
    }

    /// <summary>
    /// Card and value need different names: the card "HistoryStat_HistoryMatchCount" holds the
    /// value "HistoryMatchCount".
    /// </summary>
    static void Stats(Node parent)
    {
        var row = parent.Item("HistoryHeroStats").Row(20);
        foreach (var (name, caption) in new[]
            { ("HistoryMatchCount", "Matches"), ("HistoryNetWinning", "Net result"), ("HistoryEventCount", "Events") })
            Figure(row, "HistoryStat_" + name, caption, name).High(150);
    }

    static void Choosers(Node parent)
    {
        parent.Item("HistorySearchRow").Row(20).With(row =>
        {
            var search = row.Item("HistorySearchInput").Share(4).High(104).Tint(NavyTop, corner: 24, takesHits: true)
                .Node;
            search.Hung("HistorySearchIcon", Anchor.Left, new(10, 0), new(40)).Write("", 30, Font.Regular, Muted)
                .Node.Carrying<LudoMivelAAAHistorySearchVectorIcon>().Box.Scale = new(1.6f);
            // The text starts 90 from the left to clear the icon, which ends at 10 + 40 before its
            // scaling. The area is clipped, so long input does not run out of the field.
            var area = search.Filled("TextArea", left: 90).Clipped();
            var hint = area.Filled("Placeholder").Write("Search activity", 36, Font.Regular, Muted, TextAlign.Left);
            var text = area.Filled("Text").Write("", 36, Font.Regular, Text, TextAlign.Left);
            search.Add<InputField>(input => (input.Viewport, input.Placeholder, input.Label) = (area.Box, hint, text));
            Chip(row, "HistoryFilterButton", "Filter").High(104);
            Chip(row, "HistoryClearButton", "Clear").High(104);
        });
        // Names and captions both come from the enum, so a new HistoryTab value brings its own
        // chip, and a renamed one changes the name of its node.
        Choices(parent.Item("HistoryTabs"), "HistoryTab", Enum.GetNames<HistoryTab>());
        var head = parent.Item("HistorySectionHead").Row().Item("HistorySectionCopy").Share(1).High(60);
        head.Filled("HistorySectionHeading").Write("", 40, Font.Bold, Text, TextAlign.Left);
        // Lies over the right 40 percent of the heading's box, from 0.6 to 1, and is aligned
        // right, while the heading is aligned left.
        head.Between("HistoryResultCount", 0.6f, 0, 1, 1).Write("", 30, Font.Regular, Muted, TextAlign.Right);
    }

    /// <summary>
    /// Patterns for the divider and the activity row, kept under a hidden holder. Their texts are
    /// empty, as the content belongs to the rows made from them.
    /// </summary>
    static void Templates(Node holder)
    {
        holder.Item("HistoryDateDividerTemplate").High(36).Filled("Label")
            .Write("", 26, Font.Bold, Muted, TextAlign.Left);
        var row = holder.Item("HistoryActivityRowTemplate").EnsureRow(24).Tint(NavyTop, corner: 32).Node
            .Tappable().Node;
        row.Item("EntryIcon").FixedSize(110, 96).Tint(Color.White, corner: 48).Node.Edged(Color.Clear, 2)
            .Filled("Icon", 16, 16, 16, 16).Add<HistoryLineIcon>();
        row.Item("Copy").Share(1).Column(6).With(copy =>
        {
            copy.Item("Title").High(50).Say("", 38, Font.Bold, Text, TextAlign.Left);
            copy.Item("Subtitle").High(44).Say("", 30, Font.Regular, Muted, TextAlign.Left);
            // The pill is placed freely inside its line, so its width, 100 at first, can follow
            // the text without moving the column.
            copy.Item("StatusLine").High(48).Placed("StatusPill", 0, 0, 100, 48)
                .Carrying<LudoMivelAAAHistoryStatusPillAutoWidth>()
                .Tint(Color.White, corner: 16).Node.Filled("Status").Write("", 26, Font.Bold, Text);
        });
        row.Item("Side").Wide(260, 260, 0).Column(10).With(side =>
        {
            side.Item("Amount").High(50).Say("", 38, Font.Bold, Text, TextAlign.Right);
            side.Item("Date").High(40).Say("", 26, Font.Regular, Muted, TextAlign.Right);
        });
    }

    /// <summary>
    /// Returns the sheet, not its backdrop. The backdrop is the hidden part, so whoever opens the
    /// sheet has to switch on its parent. For "HistoryDetail" the nodes are HistoryDetailBackdrop,
    /// HistoryDetailDimButton and HistoryDetailSheet.
    /// </summary>
    static Node Sheet(Node panel, string stem)
    {
        var backdrop = panel.Filled(stem + "Backdrop").Hidden();
        backdrop.Scrim(stem + "DimButton");
        return backdrop.Item(stem + "Sheet").Column(24).Padded(48).Tint(NavyBottom, corner: 32, takesHits: true).Node;
    }

    static void DetailSheet(Node sheet)
    {
        foreach (var name in (string[])["Type", "Title", "Subtitle", "Amount"])
            sheet.Item("HistoryDetail" + name).FixedHeight(60).Say("", 44, Font.Bold, Text);
        // A hidden pattern for one line of detail: the label takes the left 45 percent and the
        // value the rest.
        var field = sheet.Item("DetailScroll").Share(height: 1).Scrolling().Item("HistoryDetailRows").Column()
            .Item("HistoryDetailRowTemplate").Hidden().High(80);
        field.Between("Label", 0, 0, 0.45f, 1).Say("", 30, Font.Regular, Muted, TextAlign.Left);
        field.Between("Value", 0.45f, 0, 1, 1).Say("", 30, Font.Regular, Text, TextAlign.Right);
        Choices(sheet.Item("Actions").FixedHeight(110), "HistoryDetail", ["Close", "Support", "Share"], "Button");
    }

    static void FilterSheet(Node sheet)
    {
        sheet.Item("HandleWrap").FixedHeight(8).Centred("Handle", 150, 8).Tint(Muted, corner: 4);
        var head = sheet.Item("FilterHead").EnsureRow(20);
        var copy = head.Item("FilterHeadCopy").Share(1).Column();
        copy.Prose("Title", "Filter activity", 46, Font.Bold, Text);
        copy.Paragraph("Subtitle", "Choose what your history shows.", 30);
        Chip(head, "HistoryFilterCloseButton", "×", 44).FixedSize(100, 100);
        Group("STATUS", "HistoryStatus", Enum.GetNames<HistoryFilter.StatusFilter>());
        Group("DATE RANGE", "HistoryDate", Enum.GetNames<HistoryFilter.DateFilter>());
        Choices(sheet.Item("FilterActions").FixedHeight(110), "HistoryFilter", ["Reset", "Apply"], "Button");

        // The spaces leave only the name of the node: "DATE RANGE" keeps its caption but stands in
        // HistoryFilterGroup_DATERANGE.
        void Group(string caption, string stem, string[] options)
        {
            var group = sheet.Item("HistoryFilterGroup_" + caption.Replace(" ", "")).Column(12).Padded(20);
            group.Tint(NavyBottom, corner: 24).Node.Paragraph("Label", caption, 28);
            Choices(group.Item("Grid").FixedHeight(110), stem, options);
        }
    }

    /// <summary>
    /// A row of chips named stem, name and ending, so "HistoryDetail", "Close" and "Button" give
    /// HistoryDetailCloseButton. For Week and Month only the caption gets "This" before it; the
    /// node keeps the bare name.
    /// </summary>
    static void Choices(Node row, string stem, string[] names, string ending = "")
    {
        row.Row(16);
        foreach (var name in names)
            Chip(row, stem + name + ending, name is "Week" or "Month" ? "This " + name.Word() : name).High(96);
    }

    /// <summary>The pager shrinks the scroll at each redraw, as if the blocks stood beside it.</summary>
    sealed class AbovePager : Component
    {
        /// <summary>
        /// Leaves the lowest 14 percent of the parent free. Done late in the frame, so it overrides
        /// a span set during the update.
        /// </summary>
        protected override void OnLateUpdate() => Node.Spanning(0, 0.14f, 1, 1);
    }
}
