using System.Globalization;

namespace LudoMivel.Game;

/// <summary>What the chips of the deposit and the withdraw page stand for.</summary>
public static class QuickAmounts
{
    static readonly decimal[] Shares = [0.25m, 0.5m, 0.75m], Multiples = [1, 1.5m, 2.5m];

    /// <summary>Four sums that players add, worth about the same in every currency.</summary>
    public static decimal[] ToAdd(string currency) => currency switch
    {
        "NGN" => [1000, 2500, 5000, 10_000],
        "USD" => [5, 10, 25, 50],
        _ => [100, 250, 500, 1000],
    };

    /// <summary>Three to withdraw: round amounts from a minimum upwards; without one, shares of the balance.</summary>
    public static decimal[] For(decimal balance, decimal minimum)
    {
        if (minimum <= 0) return Array.ConvertAll(Shares, share => Math.Floor(balance * share * 100) / 100);
        var step = minimum switch { < 100 => 10, < 500 => 50, < 2000 => 100, < 10000 => 500, _ => 1000 };
        return Array.ConvertAll(Multiples, times => Math.Ceiling(minimum * times / step) * step);
    }

    public static string Caption(decimal amount) =>
        amount <= 0 ? "—" : amount.ToString(decimal.IsInteger(amount) ? "N0" : "N2", CultureInfo.InvariantCulture);
}
