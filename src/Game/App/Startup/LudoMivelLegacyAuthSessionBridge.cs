using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Brings the session up to date from the keys of older builds, so that an update signs nobody out.</summary>
public static class LudoMivelLegacyAuthSessionBridge
{
    static readonly string[]
        TokenKeys = ["auth_token", "AUTH_TOKEN", LudoMivelSession.TokenKey],
        UserIdKeys = ["USER_ID", "PLAYER_ID", "user_id", LudoMivelSession.UserIdKey],
        CountryKeys = ["COUNTRY_CODE", "SELECTED_COUNTRY_CODE", "PLAYER_COUNTRY", LudoMivelSession.CountryKey],
        NameKeys = ["PLAYER_NAME", "player_name", LudoMivelSession.PlayerNameKey];

    static readonly PerRun<bool> installed = new(() => false);

    /// <summary>Now, and after every load of a scene.</summary>
    public static void Install()
    {
        if (installed.Value) return;
        installed.Value = true;
        SyncNow();
        App.Scenes.Loaded += (_, _) => SyncNow();
    }

    public static void SyncNow()
    {
        var migrated = SyncToken();
        var userId = AuthService.GetUserId();
        if (userId == "" && AuthService.IsSignedIn) userId = ReadFirstNonEmpty(UserIdKeys);
        if (int.TryParse(userId, CultureInfo.InvariantCulture, out var id) && id > 0) LudoMivelSession.UserId = id;
        if (ReadFirstNonEmpty(CountryKeys) is { Length: > 0 } country) LudoMivelSession.CountryCode = country;
        if (ReadFirstNonEmpty(NameKeys) is { Length: > 0 } name) LudoMivelSession.PlayerName = name;
        LudoMivelSession.SyncFromCanonicalLogin();
        if (migrated)
            Log.Info("[LudoMivelLegacyAuthSessionBridge] Migrated legacy auth token into LudoMivelSession. "
                + $"userId={LudoMivelSession.UserId} country={LudoMivelSession.CountryCode}");
    }

    public static string ReadFirstNonEmpty(params IEnumerable<string> keys) =>
        Words.FirstNonEmpty([.. keys.Select(key => App.Settings.GetText(key))]);

    /// <summary>True when it took a token over.</summary>
    static bool SyncToken()
    {
        if (AuthService.GetAuthToken() != "") return false;
        if (!AuthService.IsSignedIn)
        {
            LudoMivelSession.ClearAuthCredentials();
            return false;
        }
        if (ReadFirstNonEmpty(TokenKeys) is not { Length: > 0 } older) return false;
        LudoMivelSession.AuthToken = older.Trim();
        // No copy in the clear is needed once the encrypted one lasts.
        if (SecurePrefs.IsEncryptedStoreAvailable) App.Settings.Delete("AUTH_TOKEN");
        return true;
    }
}
