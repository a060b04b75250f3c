namespace LudoMivel.Game;

/// <summary>The profile reply, as far as it tells whether a session is good.</summary>
sealed record ProfileValidationResponse(
    bool success, string? message, string? code, PlayerDataManager.ProfileServerData? data)
{
    static readonly string[]
        RevokedCodes =
            ["AUTH_SESSION_REVOKED", "AUTH_TOKEN_REVOKED", "AUTH_SESSION_EXPIRED", "INVALID_TOKEN", "UNAUTHORIZED"],
        RejectingWords = ["invalid", "expired", "revoked", "unauthorized"];

    public bool IsExplicitSessionConfirmation =>
        success && data is not null && !(data.player_id.IsBlank() && data.email.IsBlank() && data.name.IsBlank());

    public bool IsExplicitInvalidMessage =>
        !success && (IsSessionRevokedCode || RejectingWords.Any(message.Word().Contains));

    bool IsSessionRevokedCode => RevokedCodes.Contains(code, StringComparer.OrdinalIgnoreCase);
}
