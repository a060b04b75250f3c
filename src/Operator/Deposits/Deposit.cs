namespace LudoMivel.Operator;

/// <param name="Amount">What the wallet gets; the fee is paid on top.</param>
/// <param name="Reason">Why it failed, where that is more than a declined payment.</param>
/// <param name="DueAt">When a pending one expires, or a processing one clears.</param>
/// <param name="PromisedAt">When the bonus was promised that it was begun with.</param>
/// <param name="PaidAt">Where it takes time to clear.</param>
public sealed record Deposit(int Id, int PlayerId, string Reference, string Method, decimal Amount, decimal Fee,
    DepositState State, string Reason, DateTimeOffset CreatedAt, DateTimeOffset DueAt, DateTimeOffset? PromisedAt,
    DateTimeOffset? PaidAt)
{
    public bool IsOpen => State is DepositState.Pending or DepositState.Processing;

    public string Status => State.ToString().ToLowerInvariant();
}
