namespace LudoMivel.Game;

/// <summary>The data of the history centre. All but a withdrawal's status: Not built yet.</summary>
public sealed class LudoMivelAAAHistoryCenterPanelBackendBinder : Component
{
    static readonly string[] PayoutStatuses =
        ["paid", "pending", "processing", "failed", "reversed", "refunded", "rejected", "cancelled", "canceled"];

    sealed record History(Row?[]? transactions);

    sealed record Row(string? request_ref, string? reference, string? type, string? withdrawal_status, string? status);

    /// <summary>In lower case; empty when the history does not tell.</summary>
    internal static string ReadWithdrawalPayoutStatus(string body, string reference) => (
        from row in (Json.Read<History>(body)?.transactions ?? []).OfType<Row>()
        where row.request_ref.Or(row.reference.Or("")) == reference
            && row.type.Word() is "withdraw" or "withdrawal" or "bank_withdrawal"
            && (!row.withdrawal_status.IsBlank() || PayoutStatuses.Contains(row.status.Word()))
        select row.withdrawal_status.Or(row.status ?? "").Word()).FirstOrDefault() ?? "";
}
