namespace LudoMivel.Game;

/// <summary>The request that opens a hosted checkout.</summary>
sealed record PaystackCreateRequest(int amount, string country_code);
