namespace LudoMivel.Operator;

/// <summary>A booking as one player sees it: only the lines of that player's own wallet.</summary>
public sealed record Receipt(
    int Id, string Kind, string Reference, string Note, DateTimeOffset At, IReadOnlyList<Receipt.Line> Lines)
{
    public sealed record Line(Account Account, decimal Amount, decimal BalanceAfter);

    /// <summary>The money that came in; negative when it went out.</summary>
    public decimal Cash => Lines.Where(line => line.Account.Currency != Account.Coin).Sum(line => line.Amount);

    public decimal Coins => Lines.Where(line => line.Account.Currency == Account.Coin).Sum(line => line.Amount);
}
