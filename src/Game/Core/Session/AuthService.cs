namespace LudoMivel.Game;

/// <summary>The credentials of the signed-in player.</summary>
public static class AuthService
{
    public const string LOGIN_SCENE = SceneNames.Login;

    /// <summary>Of the account that a refused sign-in named.</summary>
    public const string LinkedEmailKey = "LAST_AUTH_LINKED_EMAIL";

    static readonly string[] Credentials =
        ["auth_token", "USER_ID", "FIREBASE_UID", "PLAYER_EMAIL", "PLAYER_PHONE", LinkedEmailKey];

    static readonly string[] ProfileKeys =
    [
        "PLAYER_LOGIN_TYPE", "NEEDS_PROFILE_SETUP", "PROFILE_SETUP_COMPLETE", "AUTH_RETURN_IN_PROGRESS", "PLAYER_ID",
        "PLAYER_NAME", "PLAYER_GOOGLE_ID", "JOINED_DATE", "GAMES_PLAYED", "GAMES_WON", "PLAYER_REFERRAL_USED",
        "AVATAR_SOURCE", "AVATAR_PATH", "PRESET_AVATAR_INDEX", "LAST_AUTH_ERROR_STATUS", "LAST_AUTH_ERROR_CODE",
        "LAST_AUTH_ERROR_MESSAGE",
    ];

    // What the profile screens keep on the device alone; the next player must not find it.
    static readonly string[] PersonalKeys =
    [
        LudoMivelSession.PlayerNameKey, "player_name", "DISPLAY_NAME", "display_name",
        "PLAYER_AVATAR_PATH", "LUDOMIVEL_DUEL_WINS", "LUDOMIVEL_ARENA_TOP2",
        "LUDOMIVEL_LOCAL_CUP_BEST_SCORE", "LUDOMIVEL_GLOBAL_COMBAT_BEST_SCORE", "LUDOMIVEL_CUP_PLAYER_BADGE",
        "PRACTICE_GRADUATED", .. LudoMivelPracticeStoredKeys.Personal,
    ];

    /// <summary>No backend knows the bio, so it waits here for its player's next sign-in.</summary>
    public const string BioKey = "LUDOMIVEL_PROFILE_BIO";

    const string BioOwnerKey = BioKey + "_USER_ID";

    /// <summary>Set while that service is ready.</summary>
    public static IHostedAuth? HostedAuth { get; set; }

    /// <summary>The flag alone: a sign-in took place and no sign-out since.</summary>
    public static bool IsSignedIn => App.Settings.GetInt("IS_LOGGED_IN") == 1;

    /// <summary>Signed in, with credentials that can be used.</summary>
    public static bool HasStoredSession => IsSignedIn && GetAuthToken() != "" && GetUserId() != "";

    public static bool IsLoggedIn => HasStoredSession;

    public static string GetAuthToken() => Stored("auth_token");

    public static string GetUserId() => Stored("USER_ID");

    public static string GetPlayerEmail() => Stored("PLAYER_EMAIL");

    public static void SaveAuthCredentials(string? authToken, string? userId, string? hostedUid,
        bool needsProfileSetup, string? loginType)
    {
        SecurePrefs.Replace("auth_token", authToken?.Trim());
        SecurePrefs.Replace("USER_ID", userId?.Trim());
        SecurePrefs.Replace("FIREBASE_UID", hostedUid?.Trim());
        if (SecurePrefs.GetString(BioOwnerKey) != GetUserId()) App.Settings.Delete(BioKey);
        if (!SecurePrefs.IsEncryptedStoreAvailable)
            Log.Warning("[AuthService] Secure encrypted storage is not available. "
                + "The player has to sign in again after a restart.");
        foreach (var older in (string[])["session_token", "ludowyvorn_session_token", "player_session_token"])
            App.Settings.Delete(older);
        App.Settings.SetInt("IS_LOGGED_IN", 1);
        App.Settings.SetInt("NEEDS_PROFILE_SETUP", needsProfileSetup ? 1 : 0);
        App.Settings.SetInt("PROFILE_SETUP_COMPLETE", needsProfileSetup ? 0 : 1);
        if (!string.IsNullOrEmpty(loginType)) App.Settings.SetText("PLAYER_LOGIN_TYPE", loginType);
        App.Settings.Save();
    }

    public static void SavePlayerEmail(string? email) => SecurePrefs.Replace("PLAYER_EMAIL", email?.Trim());

    public static void SavePlayerPhone(string? phone) => SecurePrefs.Replace("PLAYER_PHONE", phone?.Trim());

    /// <summary>Whoever holds the profile in memory leaves here how to drop it.</summary>
    public static PerRun<Action?> ForgetProfile { get; } = new(() => null);

    /// <summary>Forgets the player's credentials and profile.</summary>
    public static void ClearAuthState()
    {
        if (GetUserId() is not "" and var player) SecurePrefs.SetString(BioOwnerKey, player);
        foreach (var key in Credentials) SecurePrefs.DeleteKey(key);
        App.Settings.SetInt("IS_LOGGED_IN", 0);
        foreach (var key in ProfileKeys.Concat(PersonalKeys)) App.Settings.Delete(key);
        LudoMivelSession.ClearAuthCredentials();
        ForgetProfile.Value?.Invoke();
    }

    /// <summary>Forgets the match the player was in. An unseen result and an unsent settlement are only set aside.</summary>
    public static void ClearSessionState()
    {
        GameplayResumeState.Clear();
        GameplaySessionData.Clear();
        PendingMatchResultState.SetAside();
        PendingSettlementState.SetAside();
    }

    public static void TryHostedAuthSignOut()
    {
        try
        {
            HostedAuth?.SignOut();
        }
        catch (Exception)
        {
            // The player is signed out here all the same.
        }
    }

    /// <summary>Signs the player out and opens the login scene, or another one.</summary>
    public static void Logout(string? loginSceneOverride = null)
    {
        ClearAuthState();
        ClearSessionState();
        TryHostedAuthSignOut();
        App.Scenes.Load(string.IsNullOrWhiteSpace(loginSceneOverride) ? LOGIN_SCENE : loginSceneOverride);
    }

    static string Stored(string key)
    {
        var secret = SecurePrefs.GetString(key).Trim();
        return secret != "" ? secret : App.Settings.GetText(key).Trim();
    }
}
