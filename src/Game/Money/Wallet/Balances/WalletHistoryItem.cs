using static LudoMivel.Game.WalletWords;

namespace LudoMivel.Game;

/// <summary>One transaction or request, under all the names that the backend may give its parts.</summary>
public sealed class WalletHistoryItem
{
    public string? title, label, description, subtitle, detail, amount, amount_label, status, state, created_at;
    public string? type, direction, id, reference, transaction_id;
    public bool is_positive;

    internal string Line => FirstNonEmpty(subtitle, description, detail, status, created_at);

    internal string Amount => FirstNonEmpty(amount_label, amount);

    internal string Key => FirstNonEmpty(id, reference, transaction_id, created_at);

    internal bool IsPositive => is_positive || Amount.StartsWith('+');

    internal string Glyph => FirstNonEmpty(type, title, label) is var kind && kind.HoldsAny("withdraw") ? "W"
        : kind.HoldsAny("deposit") ? "D"
        : "T";

    public bool IsOpenRequest() =>
        FirstNonEmpty(status, state) is var word
        && !word.HoldsAny("complete", "success", "paid", "fail", "cancel", "reject")
        && (word.HoldsAny("pending", "processing", "review", "queued", "created", "waiting")
            || FirstNonEmpty(type, direction, title, label).HoldsAny("deposit", "withdraw"));
}
