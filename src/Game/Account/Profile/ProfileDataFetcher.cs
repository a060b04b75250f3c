/*
 * Fetches the signed-in player's profile with one GET and passes it on to the player data, the
 * country settings and the avatar download. FetchProfile starts the routine Fetch, which ends in a
 * forced logout, an applied profile or a logged warning. The auth token taken at the start ties
 * the steps together: Fetch and DownloadAvatar compare it with the current one after each wait,
 * and drop the result if it has changed.
 */
using static LudoMivel.Game.LudoMivelRealCountryPrefs;

namespace LudoMivel.Game;

/// <summary>Brings the profile, its country and its photo from the backend. It shows no failure.</summary>
public sealed class ProfileDataFetcher : Component
{
    const float ProfilePatience = 15, PhotoPatience = 20;

    public string getProfileUrl = "auth/profile/get_profile.php";
    public bool fetchOnStart = true;

    /// <summary>
    /// Null before the first fetch. A finished routine counts as idle through Done, so the field
    /// needs no reset.
    /// </summary>
    Routine? fetching;

    public bool IsFetching => fetching is { Done: false };

    public static bool IsSessionRevoked(string? code) =>
        code.Word() is "auth_session_revoked" or "auth_token_revoked" or "auth_session_expired";

    /// <summary>The profile decides the market and the country, but only with a pair that fits.</summary>
    public static void SyncBrandingFromProfile(string? serverCountryCode, string? serverRealCountryCode)
    {
        var homeland = Homeland.Of(serverCountryCode, serverRealCountryCode, known: GetRealCountryCode());
        if (homeland is not var (market, real)) return;
        // The country is stored even when the market already matches; only the branding step is
        // skipped then.
        Save(real, GetEnglishCountryName(real), market);
        if (App.Settings.GetText(CountryBrandingManager.SELECTED_COUNTRY_CODE_KEY).Word() == market.Word()) return;
        // Must come before Instance is read, since the ?. below would skip the branding silently
        // if there were none.
        CountryBrandingManager.EnsureExists();
        CountryBrandingManager.Instance?.SetBrandingFromCountryCode(market);
    }

    public bool HasValidLocalSession() => AuthService.IsLoggedIn;

    public void FetchProfile()
    {
        if (IsFetching) Log.Info("ProfileDataFetcher: profile fetch already in progress.");
        else if (HasValidLocalSession()) fetching = Run(Fetch(AuthService.GetAuthToken()));
        else Log.Info("ProfileDataFetcher: missing valid auth session.");
    }

    protected override void OnStart()
    {
        if (fetchOnStart) FetchProfile();
    }

    /// <summary>A reply about an earlier session says nothing about this one.</summary>
    static bool IsStale(string token) => AuthService.GetAuthToken() != token;

    static IEnumerator DownloadAvatar(string address, string token)
    {
        var call = AvatarDownload.Start(AvatarDownload.Uncached(address, "t"), null, PhotoPatience);
        yield return call;
        // Start can give null, and the session can change during the wait; both end the download
        // without a log line.
        if (call is null || IsStale(token)) yield break;
        if (AvatarDownload.Read(call, LudoMivelAvatarRuntime.DefaultAvatarSize) is { } photo)
        {
            PlayerDataManager.Instance?.SetAvatarFromTexture(photo);
            // Runs even when there is no PlayerDataManager to take the picture, so the texture is
            // not left behind.
            photo.Destroy();
        }
        else Log.Warning($"Avatar download failed: {call.Error.Or("no picture")}");
    }

    IEnumerator Fetch(string token)
    {
        var call = DirectPost.Get(getProfileUrl, ProfilePatience, token);
        yield return call;
        // Comes before the status is looked at, because a late 401 for an earlier session must not
        // log out the present one.
        if (IsStale(token)) yield break;
        var reply = call.Success ? Json.Read<ProfileApiResponse>(call.Text) : null;
        // A 401 is enough without a readable body. Any other status needs a reply with success
        // false and one of the revoked codes; another code only leads to the warning below.
        if (call.Status == 401 || (reply is { success: false } && IsSessionRevoked(reply.code)))
        {
            Log.Warning("ProfileDataFetcher: backend revoked the session. Forcing logout.");
            GameplayResumeBootstrap.ForceLogout(refusal: call.Text);
        }
        else if (reply is { success: true, data: { } data })
        {
            PlayerDataManager.Instance?.ApplyServerProfile(data);
            SyncBrandingFromProfile(data.country_code, data.real_country_code);
            if (data is { avatar_type: "upload", avatar_value: { Length: > 0 } address })
                yield return DownloadAvatar(address, token);
        }
        else Log.Warning($"Profile fetch failed: {call.Error.Or(reply?.message ?? "").Or("no profile in the reply")}");
    }

    public sealed class ProfileApiResponse
    {
        public bool success;
        public string? message, code;
        public PlayerDataManager.ProfileServerData? data;
    }
}
