namespace LudoMivel.Game;

/// <summary>What the review sheet's button confirms; a sheet that only informs has none.</summary>
public enum ReviewKind { None, Deposit, Withdrawal }
