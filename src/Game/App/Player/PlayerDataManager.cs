/*
 * Keeps the session and the profile in memory for the screens, on one node that outlives scene
 * loads. OnWake either claims Instance or removes the duplicate, and then loads the session and
 * the cached picture. A server profile comes in through ApplyServerProfile and is copied by Take,
 * which clearing uses too, with an empty reply. Sign-out reaches the same data through the
 * callback that OnWake hands to AuthService.
 */
namespace LudoMivel.Game;

/// <summary>Who the player is, for every screen that shows it. One for the whole run.</summary>
public sealed partial class PlayerDataManager : Component
{
    public static PlayerDataManager? Instance { get => field.OrNull(); private set; }

    // The session as it was at the start; the live one is with AuthService.
    public bool IsLoggedIn { get; private set; }
    public string UserID { get; private set; } = "";
    public string HostedAuthUID { get; private set; } = "";
    public string AuthToken { get; private set; } = "";

    public string PlayerID { get; private set; } = "";
    public string PlayerName { get; private set; } = "";
    public string PlayerEmail { get; private set; } = "";
    public string PhoneNumber { get; private set; } = "";

    /// <summary>The market: "GM", "NG" or "INTL".</summary>
    public string Country { get; private set; } = "";

    public string RealCountryCode { get; private set; } = "";
    public string LanguageCode { get; private set; } = "";
    public string JoinedDate { get; private set; } = "";
    public string ReferralUsed { get; private set; } = "";
    public int GamesPlayed { get; private set; }
    public int GamesWon { get; private set; }

    public static void EnsureRuntimeInstance() =>
        Instance ??= Resident.Ensure<PlayerDataManager>("[LudoMivel Player Data]");

    public bool HasValidLocalSession() => AuthService.IsLoggedIn;

    /// <summary>
    /// Copies what AuthService and the secure store hold now. A later change there is not seen in
    /// these properties until this runs again, whereas HasValidLocalSession asks AuthService each
    /// time.
    /// </summary>
    public void LoadSessionFromSettings()
    {
        (IsLoggedIn, UserID, AuthToken) = (AuthService.IsLoggedIn, AuthService.GetUserId(), AuthService.GetAuthToken());
        HostedAuthUID = SecurePrefs.GetString("FIREBASE_UID").Trim();
    }

    public void LoadAllSavedData()
    {
        LoadSessionFromSettings();
        LoadCachedAvatar();
    }

    /// <summary>Offered: after something else has written to the stores.</summary>
    public void RefreshFromSettings() => LoadAllSavedData();

    /// <summary>Takes the fields of a profile reply. The picture shown stays.</summary>
    public void ApplyServerProfile(ProfileServerData? data)
    {
        if (data is null)
        {
            Log.Warning("ApplyServerProfile: data is null");
            return;
        }
        // Replaces the whole profile and merges nothing: a field that the reply lacks ends up
        // empty or 0, not at its former value.
        Take(data);
        Log.Info($"ApplyServerProfile: market={Country} realCountry={RealCountryCode}");
        Log.Info($"ApplyServerProfile: playerName = {PlayerName}");
        Log.Info($"ApplyServerProfile: avatarType = {AvatarType}");
        Log.Info($"ApplyServerProfile: avatarValue = {AvatarValue}");
    }

    public void SetName(string? newName) => PlayerName = newName ?? "";

    /// <summary>Offered, as is the date below: a profile reply brings both.</summary>
    public void SetPhoneNumber(string? newPhone) => PhoneNumber = newPhone ?? "";

    public void SetCountry(string? newCountry) => Country = newCountry ?? "";

    public void SetJoinedDate(string? newJoinedDate) => JoinedDate = newJoinedDate ?? "";

    public void SetStats(int played, int won) => (GamesPlayed, GamesWon) = (played, won);

    /// <summary>Offered: in percent, not rounded.</summary>
    public float GetWinRate() => GamesPlayed < 1 ? 0 : GamesWon * 100f / GamesPlayed;

    public void ClearSessionRuntime() => (IsLoggedIn, UserID, HostedAuthUID, AuthToken) = (false, "", "", "");

    public void ClearRuntimeProfile()
    {
        // Null strings and zero counts make Take blank each profile field. Take leaves the picture
        // alone, so ClearAvatar must follow; it also resets the preset index to -1 and tells the
        // listeners.
        Take(new ProfileServerData());
        ClearAvatar();
    }

    public void ClearAllRuntimeData()
    {
        ClearSessionRuntime();
        ClearRuntimeProfile();
    }

    protected override void OnWake()
    {
        // A second instance must leave before the lines below, or it would take over Instance and
        // load everything again.
        if (Instance is { } first && first != this)
        {
            Node.DestroyNow();
            return;
        }
        Instance = this;
        Node.KeepAcrossLoads();
        // Looks Instance up when called and not now, so it does nothing if there is none by then.
        AuthService.ForgetProfile.Value = () => Instance?.ForgetPlayer();
        LoadAllSavedData();
    }

    void Take(ProfileServerData data)
    {
        (PlayerID, PlayerName, PlayerEmail) = (data.player_id ?? "", data.name ?? "", data.email ?? "");
        (PhoneNumber, Country) = (data.phone_number ?? "", data.country_code ?? "");
        (RealCountryCode, LanguageCode) = (data.real_country_code ?? "", data.language_code ?? "");
        (JoinedDate, ReferralUsed) = (data.joined_date ?? "", data.referral_used ?? "");
        // Only the description of the picture changes here; the sprite and the preset index stay
        // as they were.
        SetAvatarServerMetadata(data.avatar_type, data.avatar_value);
        SetStats(data.games_played, data.games_won);
    }
}
