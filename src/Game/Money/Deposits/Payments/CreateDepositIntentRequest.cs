namespace LudoMivel.Game;

/// <summary>All that the backend learns of a deposit; the rest is typed on the provider's page.</summary>
sealed record CreateDepositIntentRequest(
    int amount, string currency, string payment_method, string provider, string country_code);
