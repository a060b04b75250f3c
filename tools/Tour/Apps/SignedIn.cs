namespace LudoMivel.Tour;

/// <summary>The one way for a test to have a player signed in.</summary>
public static class SignedIn
{
    /// <param name="token">None for "token-" and the id.</param>
    /// <param name="name">None keeps the stored one.</param>
    public static void As(int id, string? token = null, string? name = null, string hostedUid = "")
    {
        AuthService.SaveAuthCredentials(token ?? $"token-{id}", $"{id}", hostedUid, needsProfileSetup: false, "");
        if (name is not null) LudoMivelSession.PlayerName = name;
    }
}
