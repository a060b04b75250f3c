namespace LudoMivel.Game;

/// <summary>What an offer adds to the next deposit, in play money.</summary>
/// <param name="Least">A smaller deposit earns nothing.</param>
/// <param name="Most">What is paid in beyond it earns nothing more.</param>
public sealed record DepositBonus(decimal Percent, decimal Least, decimal Most)
{
    public decimal On(decimal amount) => amount < Least ? 0
        : decimal.Round(Math.Min(amount, Most) * Percent / 100, 2, MidpointRounding.ToZero);
}
