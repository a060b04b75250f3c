using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// Who plays: read from the stores at every call. Earlier releases kept the same facts under other keys; the first
/// key that holds a value decides, whatever that value is worth.
/// </summary>
public static class LudoMivelSession
{
    public const string TokenKey = "LUDOMIVEL_AUTH_TOKEN";
    public const string UserIdKey = "LUDOMIVEL_USER_ID";
    public const string CountryKey = "LUDOMIVEL_COUNTRY_CODE";
    public const string PlayerNameKey = "LUDOMIVEL_PLAYER_NAME";

    static readonly string[] TokenKeys =
    [
        TokenKey, "auth_token", "AUTH_TOKEN", "userToken", "user_session_token", "session_token",
        "ludowyvorn_session_token", "player_session_token", "JWT_TOKEN", "jwt_token", "BEARER_TOKEN",
    ];

    static readonly string[] UserIdKeys =
        [UserIdKey, "USER_ID", "user_id", "PLAYER_ID", "player_id", "LOCAL_USER_ID"];

    static readonly string[] CountryKeys =
        [CountryKey, "COUNTRY_CODE", "country_code", "SELECTED_COUNTRY_CODE", "selected_country_code"];

    static readonly string[] NameKeys =
        [PlayerNameKey, "PLAYER_NAME", "player_name", "DISPLAY_NAME", "display_name", "USERNAME", "username"];

    static readonly string[] MirroredCountryKeys = [CountryKey, "COUNTRY_CODE", "SELECTED_COUNTRY_CODE"];
    static readonly string[] MirroredNameKeys = [PlayerNameKey, "PLAYER_NAME"];

    public static bool HasAuthToken => !string.IsNullOrWhiteSpace(AuthToken);

    /// <summary>Empty unless the player is signed in.</summary>
    public static string AuthToken
    {
        get
        {
            if (!AuthService.IsSignedIn) return "";
            var token = AuthService.GetAuthToken();
            return token != "" ? token : ReadFirstNonEmpty(TokenKeys);
        }
        set
        {
            if (string.IsNullOrWhiteSpace(value)) SecurePrefs.DeleteKey("auth_token");
            else SecurePrefs.Replace("auth_token", value);
            App.Settings.Delete(TokenKey);
            App.Settings.Save();
        }
    }

    /// <summary>0 unless the player is signed in.</summary>
    public static int UserId
    {
        get
        {
            if (!AuthService.IsSignedIn) return 0;
            var id = ParsePositive(AuthService.GetUserId());
            return id > 0 ? id : ParsePositive(ReadFirstNonEmpty(UserIdKeys));
        }
        set
        {
            var text = value.ToString(CultureInfo.InvariantCulture);
            App.Settings.SetInt(UserIdKey, value);
            SecurePrefs.Replace("USER_ID", text);
            App.Settings.SetText("PLAYER_ID", text);
            App.Settings.Save();
        }
    }

    /// <summary>
    /// The market, in upper case and never empty: "GM" until the player chose. Where they live is told by
    /// <see cref="LudoMivelRealCountryPrefs"/>.
    /// </summary>
    public static string CountryCode
    {
        get => NormalizeCountry(ReadFirstNonEmpty(CountryKeys));
        set
        {
            Write(MirroredCountryKeys, NormalizeCountry(value));
            App.Settings.SetInt("COUNTRY_SELECTED", 1);
            App.Settings.Save();
        }
    }

    /// <summary>Never empty: "Player" without a name.</summary>
    public static string PlayerName
    {
        get => NameOr(ReadFirstNonEmpty(NameKeys));
        set
        {
            Write(MirroredNameKeys, NameOr(value));
            App.Settings.Save();
        }
    }

    /// <summary>Brings the older keys in line with the login, for readers that still use them.</summary>
    public static void SyncFromCanonicalLogin()
    {
        var userId = AuthService.GetUserId();
        // A plain copy may be the only lasting one; it goes once the encrypted one is written.
        if (userId != "" && SecurePrefs.SetString("USER_ID", userId)) App.Settings.Delete("USER_ID");
        // Before the player chose one there is none to keep.
        if (ReadFirstNonEmpty(CountryKeys) != "") Write(MirroredCountryKeys, CountryCode);
        Write(MirroredNameKeys, PlayerName);
        App.Settings.Save();
    }

    /// <summary>Whether a request that needs a signed-in player can be made.</summary>
    public static bool EnsureAuthReady()
    {
        SyncFromCanonicalLogin();
        return AuthService.IsLoggedIn && HasAuthToken;
    }

    /// <summary>Forgets the older copies of token and user id.</summary>
    public static void ClearAuthCredentials()
    {
        foreach (var key in TokenKeys) App.Settings.Delete(key);
        foreach (var key in UserIdKeys) App.Settings.Delete(key);
        App.Settings.Save();
    }

    public static void Clear()
    {
        ClearAuthCredentials();
        App.Settings.Delete(CountryKey);
        App.Settings.Delete(PlayerNameKey);
        App.Settings.Save();
    }

    static void Write(string[] keys, string value)
    {
        foreach (var key in keys) App.Settings.SetText(key, value);
    }

    static string ReadFirstNonEmpty(string[] keys)
    {
        foreach (var key in keys)
        {
            if (App.Settings.GetText(key) is var text && !string.IsNullOrWhiteSpace(text)) return text.Trim();
            if (App.Settings.GetInt(key) is > 0 and var number) return number.ToString(CultureInfo.InvariantCulture);
        }
        return "";
    }

    static int ParsePositive(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) && id > 0 ? id : 0;

    static string NameOr(string? name) => string.IsNullOrWhiteSpace(name) ? "Player" : name.Trim();

    static string NormalizeCountry(string? country) => country?.Trim().ToUpperInvariant() switch
    {
        null or "" or "GAMBIA" or "THE GAMBIA" => "GM",
        "NIGERIA" => "NG",
        "GHANA" => "GH",
        "SENEGAL" => "SN",
        "LIBERIA" => "LR",
        var other => other,
    };
}
