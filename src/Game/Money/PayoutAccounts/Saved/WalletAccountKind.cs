namespace LudoMivel.Game;

/// <summary>What a payout account is. The names also begin the ids that the app makes up.</summary>
public enum WalletAccountKind { Bank, Mobile, Card, Stablecoin }
