namespace LudoMivel.Game;

/// <summary>A stored sign-in that the backend refuses. Every place that learns of it ends it here.</summary>
public static class ExpiredSession
{
    /// <summary>Signs the player out. The login, which comes next, tells why.</summary>
    public static void End()
    {
        AuthService.ClearAuthState();
        AuthService.TryHostedAuthSignOut();
        LoginNotice.Leave(LoginWords.Expired);
    }
}
