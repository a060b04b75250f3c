namespace LudoMivel.Game;

/// <summary>
/// A player's money as the backend tells it. The nearest record that tells of all cash decides, for a deeper one may be
/// a booking's or another player's. What is missing is null or empty.
/// </summary>
public sealed record WalletReply
{
    static readonly string[]
        Totals = ["total_cash_balance", "total_cash", "cash_balance", "wallet_balance"],
        TotalLabels = ["total_cash_balance_label", "cash_balance_label", "wallet_balance_label"];

    /// <summary>No wallet holds as much: the figure is none.</summary>
    const decimal TooMuch = 1_000_000_000_000_000;

    public bool IsRefused { get; private init; }
    public string Message { get; private init; } = "";

    public decimal? Play { get; private init; }
    public decimal? Withdrawable { get; private init; }

    /// <summary>All cash, when the backend has added it up itself.</summary>
    public decimal? Total { get; private init; }

    /// <summary>The total in the backend's own words.</summary>
    public string TotalLabel { get; private init; } = "";

    public decimal? Coins { get; private init; }
    public string CoinsLabel { get; private init; } = "";

    public string Currency { get; private init; } = "";
    public string CurrencySymbol { get; private init; } = "";

    /// <summary>An international player's country is not their market.</summary>
    public string Market { get; private init; } = "";

    /// <summary>Play money and winnings together; null unless both are told.</summary>
    public decimal? Sum => Play + Withdrawable;

    /// <summary>All cash, as far as it is told.</summary>
    public decimal? Cash => Total ?? Sum ?? Play ?? Withdrawable;

    /// <summary>Null for what is not a whole reply: half a figure is worse than none.</summary>
    public static WalletReply? Read(string? body)
    {
        var records = Records(ReplyRow.Of(body));
        if (records is not [var top, ..]) return null;
        var part = records.Find(record => (PlayIn(record) ?? WithdrawableIn(record)) is not null);
        var parts = records.Find(HasParts) is { Exists: true } both ? both : part;
        var cash = records.Find(record => HasParts(record) || TotalIn(record) is not null);
        return new()
        {
            IsRefused = top.Text("success").Word() is "false" or "0",
            Message = top.Message,
            Play = PlayIn(parts),
            Withdrawable = WithdrawableIn(parts),
            Total = TotalIn(cash),
            TotalLabel = Nearest(TotalLabels),
            Coins = ReplyRow.NumberIn(
                Nearest("wyvorn_coins", "wyvorn_coin_balance", "coins", "wc_balance", "coin_balance")),
            CoinsLabel = Nearest(
                "wyvorn_coins_label", "wyvorn_coin_balance_label", "wc_balance_label", "coin_balance_label"),
            Currency = Nearest("currency_code", "wallet_currency_code", "currency"),
            CurrencySymbol = Nearest("currency_symbol"),
            Market = Nearest("market_code", "country_code"),
        };

        string Nearest(params string[] keys) =>
            records.Select(record => record.Text(keys)).FirstOrDefault(text => text != "", "");
    }

    /// <summary>The nearest figure of this name; null for none, and for what is not a whole reply.</summary>
    public static decimal? Figure(string? body, string key) => Records(ReplyRow.Of(body))
        .Select(record => ReplyRow.NumberIn(record.Text(key))).FirstOrDefault(figure => figure is not null);

    /// <summary>The reply itself, then the records in it level by level, "data" and "wallet" first.</summary>
    static List<ReplyRow> Records(ReplyRow top)
    {
        List<ReplyRow> records = top.Exists ? [top] : [];
        for (var i = 0; i < records.Count; i++)
            records.AddRange(records[i].Element.EnumerateObject()
                .OrderByDescending(member => member.Name is "data" or "wallet")
                .Select(member => new ReplyRow(member.Value)).Where(inner => inner.Exists));
        return records;
    }

    static bool HasParts(ReplyRow record) => PlayIn(record) + WithdrawableIn(record) is not null;

    static decimal? PlayIn(ReplyRow record) => Amount(record, ["play_balance"], ["play_balance_label"]);

    static decimal? WithdrawableIn(ReplyRow record) =>
        Amount(record, ["withdrawable_balance"], ["withdrawable_balance_label"]);

    static decimal? TotalIn(ReplyRow record) => Amount(record, Totals, TotalLabels);

    /// <summary>The first figure; without one, that in a label.</summary>
    static decimal? Amount(ReplyRow record, string[] figures, string[] labels) =>
        figures.Select(key => ReplyRow.NumberIn(record.Text(key)))
            .Concat(labels.Select(key =>
                ReplyRow.NumberIn(string.Concat(record.Text(key).Where("0123456789,.-".Contains)))))
            .FirstOrDefault(amount => amount is > -TooMuch and < TooMuch);
}
