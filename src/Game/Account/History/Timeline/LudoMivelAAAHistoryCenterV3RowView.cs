using static LudoMivel.Game.HistoryFilter;
using PageIcons = LudoMivel.Game.ActivityPrototypeIcon.Kind;
using Sign = LudoMivel.Game.HistoryLineIcon.Kind;

namespace LudoMivel.Game;

/// <summary>Fills a row of the timeline, and colours it by what its texts say.</summary>
[Single]
public sealed class LudoMivelAAAHistoryCenterV3RowView : Component
{
    static readonly Color Yellow = Color.Hex("#FFDA79"), Green = Color.Hex("#64DC8C"), Red = Color.Hex("#FF7474");
    static readonly Color Blue = Color.Hex("#67B7FF"), Orange = Color.Hex("#FFAB4A");
    static readonly Color IconCenterNeutral = Color.Hex("#142844");

    static readonly WordRules<AccentKind> Accents = new(
        ("deposit|withdraw|wallet|mivelpay|airtime|mobile data|gift card|coin", AccentKind.Wallet),
        ("combat|cup|event|global|competition", AccentKind.Event));

    public enum AccentKind { Game, Wallet, Event }

    public enum PillKind { Completed, Pending, Failed, Info }

    /// <summary>As the page's own layout draws it.</summary>
    public PageIcons PageIcon { get; private set; }

    public static AccentKind InferAccentKind(string? title, string? subtitle) =>
        Accents.Of($"{title} {subtitle}", AccentKind.Game);

    public static PillKind InferPillKind(string? status, string? title, StatusFilter rowStatus) =>
        $"{status} {title}" switch
        {
            var text when text.HoldsAny("refund", "rank") => PillKind.Info,
            var text when rowStatus == StatusFilter.Pending || text.HoldsAny("pending", "processing", "waiting") =>
                PillKind.Pending,
            var text when rowStatus == StatusFilter.Failed
                || text.HoldsAny("failed", "lost", "loss", "rejected", "cancel") => PillKind.Failed,
            _ => PillKind.Completed,
        };

    public void Bind(ActivityItem item, Action? clicked)
    {
        var record = item.Record;
        PageIcon = item.Icon switch
        {
            ActivityItem.FaTrophy => PageIcons.Cup,
            ActivityItem.FaGlobe => PageIcons.Globe,
            ActivityItem.FaGift => PageIcons.Gift,
            ActivityItem.FaMobile or ActivityItem.FaSignal => PageIcons.Phone,
            ActivityItem.FaDice or ActivityItem.FaXmark => PageIcons.Dice,
            _ => PageIcons.Wallet,
        };
        Node.Maybe<Label>("Subtitle")?.Sense = record.Opponents;
        Node.WriteAll(("Icon", item.Icon), ("Title", record.Title), ("Subtitle", record.Subtitle),
            ("Amount", record.Amount.Or(HistoryFormats.EmDash)), ("Date", item.DateText),
            ("Status", ActivityItem.DisplayStatus(record.Status)));
        foreach (var text in Node.AllBelow<Label>(inactive: true)) text.Markup = false;
        Get<Button>()?.Clicked.RemoveAll();
        Get<Button>()?.Calling(clicked);
        if (ActivityPrototypeLayout.Owns(Node)) return;

        if (Node.Parent is { Name: "HistoryTimeline" } list && list.Get<ColumnGroup>() is { } column)
            (column.Padding, column.Spacing) = (new(24, 24, 16, 16), 24);
        if (Get<RowGroup>() is { } row)
            (row.Padding, row.Spacing, row.ChildAlignment) = (new(28, 28, 24, 24), 24, Alignment.Center);
        Node.FixedHeight(210);
        ApplySemanticIcon(item);
        ApplySemanticAmount(record.Amount.Or(""), item.Status);
        ApplySemanticStatus(InferPillKind(record.Status, record.Title, item.Status));
    }

    void ApplySemanticIcon(ActivityItem item)
    {
        var color = new[] { Yellow, Green, Orange }[(int)InferAccentKind(item.Record.Title, item.Record.Subtitle)];
        Node.Maybe<Graphic>("Icon")?.Color = color;
        // The app has no icon font: a template may carry a drawn icon in place of the text.
        Node.Maybe<HistoryLineIcon>("Icon")?.Shows = item.Icon switch
        {
            ActivityItem.FaArrowUp => Sign.Withdrawal,
            ActivityItem.FaRotateLeft => Sign.Refund,
            ActivityItem.FaTrophy => Sign.Trophy,
            ActivityItem.FaGlobe => Sign.Globe,
            ActivityItem.FaXmark => Sign.Close,
            ActivityItem.FaDice => Sign.Dice,
            ActivityItem.FaArrowDown => Sign.Deposit,
            _ => Sign.Check,
        };
        if (Node.Maybe<Picture>("EntryIcon") is not { } backing) return;
        backing.Color = IconCenterNeutral;
        foreach (var edge in backing.Node.All<Shadow>())
            edge.Color = color.WithAlpha(edge.Color.A > 0.01f ? edge.Color.A : 0.35f);
    }

    void ApplySemanticAmount(string amount, StatusFilter status)
    {
        if (Node.Maybe<Label>("Amount") is not { } text) return;
        text.Color = amount switch
        {
            ['+', ..] => Green,
            ['-' or '−', ..] => Red,
            _ when amount.HoldsAny("score", "rank") => Yellow,
            _ => status == StatusFilter.Failed ? Red : text.Color,
        };
    }

    void ApplySemanticStatus(PillKind kind)
    {
        var color = new[] { Green, Yellow, Red, Blue }[(int)kind];
        Node.Maybe<Label>("Status")?.Color = color;
        Node.Maybe<Picture>("StatusPill")?.Color = color.WithAlpha(0.1f);
        if (Get<Button>() is null) return;
        var effect = Node.GetOrAdd<LudoMivelAAAHistoryButtonFx>();
        effect.SetAccent(color);
        effect.SetIdleAccent(color, 0.5f);
        effect.SetActiveState(false);
    }
}
