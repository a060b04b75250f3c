namespace LudoMivel.Game;

/// <summary>What a player has typed about an account, as it goes to the secure page.</summary>
/// <param name="network">The mobile network, the bank or the chain.</param>
/// <param name="account_name">The owner's name; for a stablecoin wallet, its coin.</param>
sealed record TypedPayoutAccount(string payout_method, string network, string account_name, string account_number);
