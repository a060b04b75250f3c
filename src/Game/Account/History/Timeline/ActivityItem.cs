using static LudoMivel.Game.HistoryFilter;

namespace LudoMivel.Game;

/// <summary>One line of the timeline: a record, sorted into a tab and a status, and dated.</summary>
public sealed class ActivityItem
{
    // Characters of an icon font.
    public const string FaTrophy = "\uF091", FaArrowDown = "\uF063", FaArrowUp = "\uF062", FaMobile = "\uF3CD";
    public const string FaGift = "\uF06B", FaRotateLeft = "\uF2EA", FaWallet = "\uF555", FaCoins = "\uF51E";
    public const string FaCart = "\uF07A", FaGlobe = "\uF0AC", FaDice = "\uF522", FaXmark = "\uF00D";
    public const string FaSignal = "\uF012";

    static readonly WordRules<StatusFilter> Statuses = new(
        ("pending|processing|waiting", StatusFilter.Pending),
        ("failed|lost|loss|rejected|cancel", StatusFilter.Failed));

    static readonly WordRules<string> WalletIcons = new(
        ("deposit", FaArrowDown), ("withdraw", FaArrowUp), ("refund", FaRotateLeft), ("gift", FaGift),
        ("data", FaSignal), ("airtime|mobile", FaMobile), ("purchase|buy", FaCart), ("coin", FaCoins));

    readonly string searchText;

    public ActivityItem(string key, LudoMivelAAAHistoryDetailRecord record)
    {
        (Key, Record, Category) = (key, record, Classify(record));
        Status = Statuses.Of($"{record.Status} {record.Title}", StatusFilter.Completed);
        Date = ActivityDates.ParseRecordDate(record, out var raw);
        DateText = ActivityDates.FormatDateText(Date, raw);
        string[] shown = [record.Title, record.Subtitle, record.Amount, record.Status];
        // A player searches for the words on the screen, which may be French.
        searchText = string.Join(' ',
            [.. shown, record.CopyReference, MetaText(record),
                .. shown.Select(text => App.Wording.Translate?.Invoke(text, null))]);
    }

    public string Key { get; }

    public LudoMivelAAAHistoryDetailRecord Record { get; }

    public HistoryTab Category { get; }

    public StatusFilter Status { get; }

    public DateTime? Date { get; }

    public string DateText { get; }

    public string DateGroup => ActivityDates.FormatDateGroup(Date);

    public string Icon => (BuildCombined(Record), Category) switch
    {
        var (text, _) when text.HoldsAny("coin pack credit", "coin credit", "wyvorn coin", "mivel coin") =>
            text.HoldsAny("purchase", "buy") ? FaCart : FaCoins,
        (var text, HistoryTab.Wallet) => WalletIcons.Of(text, FaWallet),
        (var text, HistoryTab.Events) => text.HoldsAny("combat", "global") ? FaGlobe : FaTrophy,
        var (text, _) when text.HoldsAny("refund") => FaRotateLeft,
        var (text, _) when Status == StatusFilter.Failed || text.HoldsAny("lost", "loss") => FaXmark,
        var (text, _) => text.HoldsAny("victory", "won", "winner") ? FaTrophy : FaDice,
    };

    /// <summary>Newest first, each once. A game that is also listed as a transaction is kept as that.</summary>
    public static List<ActivityItem> BuildItemsFromBinder(LudoMivelAAAHistoryCenterPanelBackendBinder binder)
    {
        List<ActivityItem> items = [];
        foreach (var key in binder.GetTransactionRowKeys().Concat(binder.GetGameRowKeys()))
            if (binder.TryGetDetail(key, out var record) && !items.Exists(item => IsSame(item.Record, record)))
                items.Add(new(key, record));
        return [.. items.OrderByDescending(item => item.Date)];
    }

    /// <summary>An opponent's name says nothing about the kind of a game.</summary>
    public static HistoryTab Classify(LudoMivelAAAHistoryDetailRecord record)
    {
        var text = BuildCombined(record);
        if (record.Opponents is [_, ..] names) text = text.Replace(names, "");
        return text.HoldsAny("tournament", "contest", "combat", "global", "cup", "dalasi", "naira", "cedi",
                "cefa", "solo run")
            ? HistoryTab.Events
            : record.IsTransaction ? HistoryTab.Wallet
            : HistoryTab.Matches;
    }

    /// <summary>Backends say "completed" and "ON_HOLD".</summary>
    public static string DisplayStatus(string status) =>
        HistoryReceipt.HumanizeDetailIdentifier(status.Or("Completed"));

    /// <summary>What the matches and contests have brought in and cost.</summary>
    public static string NetResult(IEnumerable<ActivityItem> items)
    {
        var amounts = items.Where(item => item.Category != HistoryTab.Wallet)
            .Select(item => ActivityMoney.TryParseMoney(item.Record.Amount)).OfType<ActivityMoney>().ToList();
        return amounts is [.., var last]
            ? (last with { Amount = amounts.Sum(money => money.Amount) }).FormatSignedMoney()
            : HistoryFormats.EmDash;
    }

    public bool MatchesFilters(HistoryTab tab, HistoryFilter filter, string query) =>
        (tab == HistoryTab.All || (tab == HistoryTab.Matches ? !Record.IsTransaction : tab == Category))
        && filter.Passes(this) && searchText.HoldsAny(query);

    static bool IsSame(LudoMivelAAAHistoryDetailRecord first, LudoMivelAAAHistoryDetailRecord later)
    {
        if (!first.CopyReference.SameAs(later.CopyReference)) return false;
        var isAlike = first.Title.SameAs(later.Title) && first.Amount.SameAs(later.Amount);
        if (later.CopyReference.IsBlank()) return isAlike && first.Subtitle.SameAs(later.Subtitle);
        // An entry, its prize and its refund may share one reference; so may two runs of one event.
        return first.IsTransaction == later.IsTransaction
            ? isAlike && (first.IsTransaction || first.Meta.SequenceEqual(later.Meta))
            : first.HasOwnReference;
    }

    static string BuildCombined(LudoMivelAAAHistoryDetailRecord record) =>
        $"{record.Title} {record.Subtitle} {record.Status} {MetaText(record)}";

    static string MetaText(LudoMivelAAAHistoryDetailRecord record) =>
        string.Join(' ', record.Meta.Select(row => $"{row.Label} {row.Value}"));
}
