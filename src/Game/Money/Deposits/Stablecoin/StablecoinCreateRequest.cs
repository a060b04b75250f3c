namespace LudoMivel.Game;

/// <param name="client_request_id">Stays over retries, so that the backend makes one deposit of them.</param>
sealed record StablecoinCreateRequest(
    int amount, string client_request_id, string app_channel, string asset, string chain);
