namespace LudoMivel.Game;

/// <summary>What one look at a deposit's status has shown.</summary>
readonly record struct DepositPollResult(bool Terminal, bool Paid = false, string Message = "");
