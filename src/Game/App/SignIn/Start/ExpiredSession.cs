namespace LudoMivel.Game;

/// <summary>A stored sign-in that the backend refuses. Every place that learns of it ends it here.</summary>
public static class ExpiredSession
{
    /// <summary>Signs the player out. The login, which comes next, tells why.</summary>
    /// <param name="refusal">The backend's, which gives a reason for a session that it ended before its time.</param>
    public static void End(string? refusal = null)
    {
        AuthService.ClearAuthState();
        AuthService.TryHostedAuthSignOut();
        var reason = JsonScan.Text(refusal, "code") == "AUTH_SESSION_REVOKED" ? JsonScan.Text(refusal, "message") : "";
        LoginNotice.Leave(reason.Or(LoginWords.Expired));
    }
}
