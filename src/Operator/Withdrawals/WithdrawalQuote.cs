namespace LudoMivel.Operator;

/// <summary>A price that holds for a few minutes and for one withdrawal.</summary>
/// <param name="Amount">What leaves the wallet, the fee included.</param>
/// <param name="Receives">What arrives, in <paramref name="Currency"/>.</param>
public sealed record WithdrawalQuote(string Token, string Method, decimal Amount, decimal Fee, decimal Receives,
    string Currency, DateTimeOffset ExpiresAt);
