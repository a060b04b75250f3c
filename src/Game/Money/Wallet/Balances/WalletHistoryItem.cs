using System.Globalization;
using static LudoMivel.Game.Words;

namespace LudoMivel.Game;

/// <summary>One transaction or request, under all the names that the backend may give its parts.</summary>
public sealed class WalletHistoryItem
{
    public string? title, label, description, subtitle, detail, amount, amount_label, status, state, created_at;
    public string? type, direction, id, reference, transaction_id;
    public string? request_ref, withdrawal_status, transactionId, amountLabel, createdAt, debit_credit, debitCredit;
    public string? currency, currency_code, currencyCode, wallet_type, walletType;
    public string? related_type, relatedType, related_id, relatedId;
    public string? balance_before, balanceBefore, balance_after, balanceAfter;
    public string? withdrawal_fee, amount_to_receive;
    public string? provider_reference, providerReference, failure_reason, failureReason, refund_reason, refundReason;
    public bool is_positive, isPositive;

    internal string CreatedAt => FirstNonEmpty(created_at, createdAt);

    internal string CurrencyCode => FirstNonEmpty(currency, currency_code, currencyCode);

    internal string Direction => FirstNonEmpty(direction, debit_credit, debitCredit, IsPositive ? "Credit" : "Debit");

    internal string Reference => FirstNonEmpty(reference, transaction_id, transactionId, id);

    /// <summary>What it was for, and the player's own day; one that is still open tells how far it is.</summary>
    internal string Line => string.Join(" · ", from part in (string[])[What, IsOpenRequest() ? "" : Day]
                                               where part != ""
                                               select part);

    internal string Amount => FirstNonEmpty(amount_label, amountLabel, amount);

    internal string Key => FirstNonEmpty(id, reference, transaction_id, created_at);

    internal bool IsPositive => is_positive || isPositive || Amount.StartsWith('+');

    internal string Glyph => FirstNonEmpty(type, title, label) is var kind && kind.HoldsAny("withdraw") ? "W"
        : kind.HoldsAny("deposit") ? "D"
        : "T";

    string What => FirstNonEmpty(subtitle, description, detail, status) is var text && text == title ? "" : text;

    string Day => DateTimeOffset.TryParse(CreatedAt, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal,
        out var at) ? App.Clock.Local(at.UtcDateTime).ToString("dd/MM/yyyy", CultureInfo.InvariantCulture) : "";

    public bool IsOpenRequest() =>
        FirstNonEmpty(status, state) is var word
        && !word.HoldsAny("complete", "success", "paid", "fail", "cancel", "reject")
        && (word.HoldsAny("pending", "processing", "review", "queued", "created", "waiting")
            || FirstNonEmpty(type, direction, title, label).HoldsAny("deposit", "withdraw"));
}
