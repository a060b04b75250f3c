namespace LudoMivel.Game;

sealed record PaystackCreateRequest(int amount, string country_code);
