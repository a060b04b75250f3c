using static LudoMivel.Gallery.HistoryGallery;
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The timeline without a prototype record: rows and columns that the comfort layout places.</summary>
static class ComfortHistory
{
    public static void Build(Node canvas)
    {
        var panel = canvas.Filled("HistoryCenterPanel");
        var list = panel.Filled("HistoryMainScroll").Scrolling();
        list.Item("HistoryTimeline").Column();
        list.Item("HistoryEmptyState").High(200).Filled("HistoryEmptyMessage").Say("", 34, Font.Regular, Muted);
        Blocks(panel);
        Templates(panel.Item("Templates").Hidden());
        Sheets(panel);
        panel.Footed("HistoryToast", 90, up: 240, sides: 200).Hidden().Carrying<FadeGroup>().Tint(NavyTop, corner: 30)
            .Node.Filled("HistoryToastText").Say("", 32, Font.Bold, Text);
        panel.Carrying<HistoryReferenceTheme>().Carrying<SampleHistory>()
            .Carrying<LudoMivelAAAHistoryCenterV3Controller>();
        HistorySceneLooks.Install(panel);
    }

    public static void Figure(Node row, string name, string caption, string valueName)
    {
        var card = row.Item(name).Share(1).Add<ReceiptPremiumGraphic>().Node;
        card.Topped("Label", 40, down: 20).Say(caption, 28, Font.Regular, Muted);
        card.Footed(valueName, 64, up: 20, sides: 12).Say("—", 48, Font.Bold, GoldRim);
    }

    static void Blocks(Node panel)
    {
        panel.Topped("HistoryTitle", 80, down: 90).Write("History", 60, Font.Bold, Text);
        panel.Topped("HistoryMonthLabel", 44, down: 170).Write("", 32, Font.Regular, Muted);
        panel.Item("HistoryHeroStats").Row(20).With(row =>
        {
            Figure(row, "Matches", "Matches", "HistoryMatchCount");
            Figure(row, "Net", "Net result", "HistoryNetWinning");
            Figure(row, "Events", "Events", "HistoryEventCount");
        });
        panel.Item("HistorySearchRow").Row(20).With(row =>
        {
            var search = row.Item("HistorySearchInput").Share(3).Tint(NavyTop, corner: 24, takesHits: true).Node;
            search.Hung("HistorySearchIcon", Anchor.Left, new(10, 0), new(40)).Write("", 30, Font.Regular, Muted)
                .Node.Carrying<LudoMivelAAAHistorySearchVectorIcon>().Box.Scale = new(1.6f);
            var area = search.Filled("TextArea", left: 90).Clipped();
            var hint = area.Filled("Placeholder").Write("Search activity", 36, Font.Regular, Muted, TextAlign.Left);
            var text = area.Filled("Text").Write("", 36, Font.Regular, Text, TextAlign.Left);
            search.Add<InputField>(input => (input.Viewport, input.Placeholder, input.Label) = (area.Box, hint, text));
            Chip(row, "HistoryFilterButton", "Filter");
            Chip(row, "HistoryClearButton", "Clear");
        });
        Choices(panel.Item("HistoryTabs"), "HistoryTab", Enum.GetNames<HistoryTab>());
        panel.Item("HistorySectionHead").With(head =>
        {
            head.Filled("HistorySectionHeading").Write("", 40, Font.Bold, Text, TextAlign.Left);
            head.Filled("HistoryResultCount").Write("", 30, Font.Regular, Muted, TextAlign.Right);
        });
        panel.Item("HistoryResponsibleFooter").Write("18+ · Play responsibly", 28, Font.Regular, Muted);
    }

    static void Templates(Node holder)
    {
        holder.Item("HistoryDateDividerTemplate").Filled("Label").Write("", 26, Font.Bold, Muted, TextAlign.Left);
        var row = holder.Item("HistoryActivityRowTemplate").Row().Tint(NavyTop, corner: 32).Node.Tappable().Node;
        row.Get<RowGroup>()!.ExpandHeight = false;
        row.Item("EntryIcon").FixedSize(110, 110).Tint(Color.White, corner: 55).Node.Edged(Color.Clear, 2)
            .Filled("Icon", 16, 16, 16, 16).Add<HistoryLineIcon>();
        row.Item("Copy").Share(1).High(160).With(copy =>
        {
            copy.Topped("Title", 50).Say("", 38, Font.Bold, Text, TextAlign.Left);
            copy.Topped("Subtitle", 44, down: 54).Say("", 30, Font.Regular, Muted, TextAlign.Left);
            copy.Placed("StatusPill", 0, 110, 100, 48).Carrying<LudoMivelAAAHistoryStatusPillAutoWidth>()
                .Tint(Color.White, corner: 16).Node.Filled("Status").Write("", 26, Font.Bold, Text);
        });
        row.Item("Side").FixedSize(260, 100).With(side =>
        {
            side.Topped("Amount", 50).Say("", 38, Font.Bold, Text, TextAlign.Right);
            side.Footed("Date", 40).Say("", 26, Font.Regular, Muted, TextAlign.Right);
        });
    }

    static void Sheets(Node panel)
    {
        var detail = Sheet(panel, "HistoryDetail");
        foreach (var name in (string[])["Type", "Title", "Subtitle", "Amount"])
            detail.Item("HistoryDetail" + name).FixedHeight(60).Say("", 44, Font.Bold, Text);
        var field = detail.Item("DetailScroll").Share(height: 1).Scrolling().Item("HistoryDetailRows").Column()
            .Item("HistoryDetailRowTemplate").Hidden().High(80);
        field.Between("Label", 0, 0, 0.45f, 1).Say("", 30, Font.Regular, Muted, TextAlign.Left);
        field.Between("Value", 0.45f, 0, 1, 1).Say("", 30, Font.Regular, Text, TextAlign.Right);
        Choices(detail.Item("Actions").FixedHeight(110), "HistoryDetail", ["Close", "Support", "Share"], "Button");

        var filter = Sheet(panel, "HistoryFilter");
        Choices(filter.Item("Status").FixedHeight(110), "HistoryStatus", Enum.GetNames<HistoryFilter.StatusFilter>());
        Choices(filter.Item("Dates").FixedHeight(110), "HistoryDate", Enum.GetNames<HistoryFilter.DateFilter>());
        Choices(filter.Item("FilterActions").FixedHeight(110), "HistoryFilter", ["Close", "Reset", "Apply"], "Button");
    }

    static Node Sheet(Node panel, string stem)
    {
        var backdrop = panel.Filled(stem + "Backdrop").Hidden();
        backdrop.Scrim(stem + "DimButton");
        return backdrop.Item(stem + "Sheet").Column(24).Padded(48)
            .Add<ReceiptPremiumGraphic>(card => card.Shadow = 1).Node;
    }

    static void Choices(Node row, string stem, string[] names, string ending = "")
    {
        row.Row(16);
        foreach (var name in names) Chip(row, stem + name + ending, name);
    }
}
