namespace LudoMivel.Operator;

/// <summary>One way to be paid in one market. The names are those of <see cref="DepositMethod"/>.</summary>
public sealed record PayoutMethod(string Market, string Name, string Provider, bool IsOpen, decimal Least, decimal Most,
    decimal FixedFee, decimal FeePercent)
{
    public decimal FeeOf(decimal amount) =>
        FixedFee + Math.Round(amount * FeePercent / 100, 2, MidpointRounding.AwayFromZero);
}
