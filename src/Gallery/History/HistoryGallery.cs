using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The looks of the history that its live page does not use, with a made-up past.</summary>
public static class HistoryGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.History.Comfort", _ => ComfortHistory.Build(Begin())),
        new("Legacy.History.Tabs", _ => Tabs(Begin())),
        new("Legacy.History.Pieces", _ => Pieces(Begin())),
    ];

    internal static Node Chip(Node parent, string name, string text, float size = 32)
    {
        var chip = parent.Item(name).Share(1).Tint(NavyTop, corner: 24).Node.Tappable().Node;
        chip.Filled("Label", 6, 0, 6).Say(text, size, Font.Bold, Text);
        return chip;
    }

    static Node Begin()
    {
        Stage.Input();
        return Stage.Canvas("HistoryCanvas").Backed();
    }

    static void Tabs(Node canvas)
    {
        var panel = canvas.Filled("HistoryCenterPanel", 32, 32, 32, 80).Column(24);
        Chips("HistoryCenterTabs", "HistoryCenterTab_", "Overview", "Transactions", "Games");
        Chips("HistoryTxnFilters", "HistoryTxnFilter_", "All", "Deposit", "Withdraw", "Entries", "Winnings", "Refunds");
        Chips("HistoryGameFilters", "HistoryGameFilter_", "All", "Duel", "Arena", "Elite", "LocalCup", "Combat");
        Summary("Txn", "In", "Out", "Pending");
        Summary("Game", "Played", "Wins", "Best");
        panel.Item("HistoryCenterOverviewPanel").Card("OverviewCard").Paragraph("Note", "Choose a list above.");
        foreach (var (page, kind) in new[] { ("Transactions", "Txn"), ("Games", "Game") })
            panel.Item($"HistoryCenter{page}Panel").Share(height: 1).With(list =>
            {
                list.Filled($"History{kind}ListScroll").Scrolling().Item($"History{kind}Grid").Column(12);
                list.Topped($"History{kind}EmptyState", 120).Say("", 34, Font.Regular, Muted);
            });
        RowTemplate(panel.FindBelow("HistoryGameGrid")!.Item("HistoryGameRowTemplate").Hidden());
        panel.Carrying<SampleHistory>().Add<LudoMivelAAAHistoryCenterPanelController>().defaultTabId = "transactions";

        void Chips(string row, string prefix, params string[] names) => panel.Item(row).FixedHeight(96).Row(12)
            .With(chips => Array.ForEach(names, name => Chip(chips, prefix + name, name, 26).Edged(Color.Clear)));

        void Summary(string kind, params string[] boxes)
        {
            var row = panel.Item($"History{kind}SummaryRow").FixedHeight(150).Row(12);
            foreach (var box in boxes) ComfortHistory.Figure(row, $"History{kind}Summary{box}", box, "Value");
        }
    }

    static void RowTemplate(Node row)
    {
        row.High(150).Tint(NavyTop, corner: 24).Node.Tappable();
        row.Placed("RowIcon", 20, 30, 90, 90).Filled("Icon").Write("", 48, Font.Bold, GoldRim);
        var copy = row.Filled("Copy", 130, 20, 280, 20);
        var side = row.Hung("Side", Anchor.Right, new(-24, 0), new(240, 110));
        copy.Topped("Title", 56).Say("", 38, Font.Bold, Text, TextAlign.Left);
        copy.Footed("Sub", 44).Say("", 28, Font.Regular, Muted, TextAlign.Left);
        side.Topped("Amount", 56).Say("", 36, Font.Bold, Text);
        side.Footed("StatusPill", 44).Tint(Color.White, corner: 16).Node.Filled("Label").Say("", 24, Font.Bold, Text);
    }

    static void Pieces(Node canvas)
    {
        var wall = canvas.Filled("Wall", 60, 60, 60, 120).Grid(new(210), new(30), columns: 4);
        foreach (var kind in Enum.GetValues<HistoryLineIcon.Kind>())
            wall.Item($"{kind}").Add<HistoryLineIcon>(icon => (icon.Shows, icon.Color) = (kind, GoldRim));
        foreach (var sign in Enum.GetValues<ReceiptPremiumGraphic.Sign>())
            wall.Item($"{sign}Badge").Add<ReceiptPremiumGraphic>(card =>
                (card.Badge, card.Symbol, card.Shadow, card.Color) = (true, sign, 1, GoldRim));
        wall.Item("Gradient").Tint(Color.White, corner: 32).Node.Add<LudoMivelAAAHistoryThreeStopGradient>();
    }
}
