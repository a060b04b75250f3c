namespace LudoMivel.Game;

/// <summary>Finds the list in a reply, wherever the backend has put it. Missing entries keep their places.</summary>
public static class HistoryReplies
{
    static readonly string[] PayoutStatuses =
        ["paid", "pending", "processing", "failed", "reversed", "refunded", "rejected", "cancelled", "canceled"];

    public static WalletHistoryItem?[] ParseTransactionItems(string? body) =>
        Items<WalletHistoryItem>(body, reply => [reply.transactions, reply.history, reply.items],
            "transactions", "history", "items", "transaction_history", "transactionHistory", "wallet_history",
            "walletHistory");

    public static GameHistoryItem?[] ParseGameItems(string? body) => Items<GameHistoryItem>(body,
        reply => [reply.items, reply.games, reply.matches, reply.history, reply.data, reply.rows, reply.results],
        "items", "games", "matches", "history", "rows", "results", "game_history", "gameHistory");

    public static GameHistorySummary? ParseGameSummary(string? body) =>
        Json.Read<Reply<GameHistoryItem>>(body)?.summary ?? Json.Read<Envelope<GameHistoryItem>>(body)?.data?.summary;

    /// <summary>The backend's reason for sending nothing; none when it did not refuse.</summary>
    public static string? Refusal(string? body) =>
        Json.Read<Verdict>(body) is { success: false } verdict && !verdict.message.IsBlank() ? verdict.message : null;

    /// <summary>In lower case; empty when it is not known. A blank reference names no withdrawal.</summary>
    public static string ReadWithdrawalPayoutStatus(string? body, string? reference) =>
        ParseTransactionItems(body).OfType<WalletHistoryItem>()
            .Where(item => !reference.IsBlank() && item.request_ref.Or(item.reference.Or("")) == reference
                && item.type.Word() is "withdraw" or "withdrawal" or "bank_withdrawal")
            .Select(item => item.withdrawal_status.Word().Or(
                PayoutStatuses.Contains(item.status.Word()) ? item.status.Word() : ""))
            .FirstOrDefault(status => status != "") ?? "";

    /// <param name="keys">Looked for in the text itself, which also serves a reply that is cut off later on.</param>
    static T?[] Items<T>(string? body, Func<Reply<T>, T?[]?[]> lists, params string[] keys) where T : class
    {
        if (body.IsBlank()) return [];
        return In(Json.Read<Reply<T>>(body)) ?? In(Json.Read<Envelope<T>>(body)?.data)
            ?? Filled(keys.Select(key => Json.Read<T?[]>(JsonScan.Part(body, key, '['))))
            ?? Json.Read<T?[]>(body) ?? [];

        T?[]? In(Reply<T>? reply) => reply is null ? null : Filled(lists(reply));
        static T?[]? Filled(IEnumerable<T?[]?> all) => all.FirstOrDefault(list => list is [_, ..]);
    }

    public sealed class Verdict
    {
        public bool success;
        public string? message;
    }

    public sealed class Reply<T> where T : class
    {
        public GameHistorySummary? summary;
        public T?[]? transactions, history, items, games, matches, data, rows, results;
    }

    /// <summary>A reply whose "data" is an object and no list.</summary>
    public sealed class Envelope<T> where T : class
    {
        public Reply<T>? data;
    }
}
