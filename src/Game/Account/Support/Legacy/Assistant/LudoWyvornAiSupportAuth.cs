namespace LudoMivel.Game.Legacy;

/// <summary>The token of the older assistant's requests: always that of whoever is signed in now.</summary>
public static class LudoWyvornAiSupportAuth
{
    public const string PrimaryTokenKey = "auth_token";

    // Where earlier versions kept a token in the clear. They are deleted, and never read.
    static readonly string[] TokenKeys =
    [
        PrimaryTokenKey, "jwt_token", "session_token", "token", "access_token", "sessionToken", "authToken",
        "userToken", "jwt", "bearer_token", "bearerToken", "user_session_token", "ludowyvorn_session_token",
        "lw_session_token", "player_session_token", "firebase_id_token", "firebaseToken",
    ];

    // Each token that was set, by the session's token that it stands in for.
    static readonly PerRun<Dictionary<string, string>> runtimeToken = new(() => []);

    static string Session => AuthService.GetAuthToken().Or("");

    public static string GetToken() => runtimeToken.Value.GetValueOrDefault(Session, Session);

    public static bool HasToken() => GetToken() != "";

    /// <summary>Holds as long as the present session; without a session it is ignored.</summary>
    public static void SetToken(string? token)
    {
        if (!token.IsBlank() && Session != "") runtimeToken.Value[Session] = token!.Trim();
    }

    public static void Clear()
    {
        runtimeToken.Value.Clear();
        foreach (var key in TokenKeys) App.Settings.Delete(key);
        App.Settings.Save();
    }
}
