using static LudoMivel.Game.HistoryFilters;

namespace LudoMivel.Game;

// The rows by their keys, in the order in which they came; filters and look-ups over them.
public sealed partial class LudoMivelAAAHistoryCenterPanelBackendBinder
{
    readonly OrderedDictionary<string, (LudoMivelAAAHistoryDetailRecord Record, string Kind)> rows = [];
    string activeTxnFilter = HistoryKinds.All, activeGameFilter = HistoryKinds.All;

    public string SearchQuery { get; private set; } = "";

    public IEnumerable<string> GetTransactionRowKeys() => KeysOf(Transactions);

    public IEnumerable<string> GetGameRowKeys() => KeysOf(Games);

    public bool IsTransactionRowKey(string? key) => Transactions.IsRowKey(key);

    /// <summary>The items that have a row, by its key.</summary>
    public static IEnumerable<(string Key, T Item)> Keyed<T>(HistoryList list, T?[] items) where T : class =>
        items.Take(MostRows).Index().Where(at => at.Item is not null)
            .Select(at => (list.RowPrefix + (at.Index + 1), at.Item!));

    /// <summary>For a row that its scene brings: a record until the list is loaded.</summary>
    public void Adopt(string key, LudoMivelAAAHistoryDetailRecord record, string kind) =>
        rows.TryAdd(key, (record, kind));

    public bool TryGetDetail(string? key, out LudoMivelAAAHistoryDetailRecord detail)
    {
        var isKnown = rows.TryGetValue(key ?? "", out var row);
        detail = row.Record ?? LudoMivelAAAHistoryDetailRecord.Empty;
        return isKnown;
    }

    public void SetTransactionFilter(string? chip)
    {
        activeTxnFilter = chip.IsBlank() ? HistoryKinds.All : chip!;
        ItemsChanged?.Invoke();
    }

    public void SetGameFilter(string? chip) => RefreshGameHistoryForFilter(chip);

    public void SetSearchQuery(string? query) => SearchQuery = query.Or("");

    public void ClearSearchQuery() => SearchQuery = "";

    public bool RowMatchesSearchQuery(string rowKey) =>
        rowKey.HoldsAny(SearchQuery) || TryGetDetail(rowKey, out var record) && Holds(record, SearchQuery);

    public bool RowMatchesTransactionFilter(string rowKey) =>
        RowMatchesSearchQuery(rowKey) && PassesTransactionChip(KindIn(Transactions, rowKey), activeTxnFilter);

    public bool RowMatchesGameFilter(string rowKey) =>
        RowMatchesSearchQuery(rowKey) && PassesGameChip(KindIn(Games, rowKey), activeGameFilter);

    /// <summary>For the panel that has one row of chips for both lists.</summary>
    public bool RowMatchesFunctionalFilter(string rowKey) =>
        RowMatchesSearchQuery(rowKey) && (activeTxnFilter.Word(), Games.IsRowKey(rowKey)) switch
        {
            ("all", _) => true,
            ("games", true) => activeGameFilter.SameAs(HistoryKinds.All) || RowMatchesGameFilter(rowKey),
            ("games", false) => FunctionalSeedRowMatchesMode(rowKey, activeGameFilter),
            (_, true) => false,
            _ => KindIn(Transactions, rowKey) is { } category
                ? MatchesFunctionalTxnCategory(category, activeTxnFilter)
                : MatchesFunctionalSeedRow(rowKey, activeTxnFilter),
        };

    /// <summary>For a search: the first record that has this reference or holds it anywhere in a value.</summary>
    public bool TryFindDetailKeyByReference(string? reference, out string rowKey)
    {
        var wanted = reference.Or("");
        rowKey = FirstKey(wanted, record =>
            record.CopyReference.SameAs(wanted) || record.Meta.Any(row => row.Value.HoldsAny(wanted))) ?? "";
        return rowKey != "";
    }

    /// <summary>For a link, which must not lead to a record that merely mentions the same digits.</summary>
    public string? KeyOf(HistoryDetail wanted)
    {
        if (wanted.MatchId > 0 && $"{wanted.MatchId}" is var id)
            return FirstKey(id, record => !record.IsTransaction && record.CopyReference == id);
        var reference = wanted.Reference.Or("");
        return FirstKey(reference, record => record.CopyReference.SameAs(reference))
            ?? FirstKey(reference, record =>
                record.Meta.Any(row => row.Label.HoldsAny("ref", "ID") && row.Value.SameAs(reference)));
    }

    string? FirstKey(string reference, Func<LudoMivelAAAHistoryDetailRecord, bool> fits) =>
        reference == "" ? null : rows.FirstOrDefault(row => fits(row.Value.Record)).Key;

    IEnumerable<string> KeysOf(HistoryList list) => rows.Keys.Where(list.IsRowKey);

    string? KindIn(HistoryList list, string key) => list.IsRowKey(key) ? rows.GetValueOrDefault(key).Kind : null;
}
