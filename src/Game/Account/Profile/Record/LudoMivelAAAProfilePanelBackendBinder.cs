/*
 * Loads the profile, the referral code and the game figures with three separate requests and keeps
 * them in one ProfileRecord. Refresh sends them through Ask, which hands back a body or null; the
 * handlers make a changed copy of Profile, and Show stores it, writes the panel and raises
 * ProfileChanged. Replies may come in any order, so each handler starts from the current Profile.
 * The counters shared with the saving half keep a reading that overlapped a save from bringing
 * back an old name or phone.
 */
namespace LudoMivel.Game;

/// <summary>Holds the profile for its screens: loads it, writes the panel's texts, and saves name and phone.</summary>
/// <remarks>Whoever opens the panel asks for <see cref="Refresh"/>. It never signs the player out.</remarks>
[Single]
public sealed partial class LudoMivelAAAProfilePanelBackendBinder : Component
{
    const string Tag = "[ProfilePanel]";
    const float PhotoPatience = 15;

    public string profileEndpoint = "auth/profile/get_profile.php";
    public string referralSummaryEndpoint = "referrals/get-summary.php";
    public string gameHistoryEndpoint = "history/get-game-history.php";
    public bool logBinding;

    /// <summary>
    /// The first stops a second history request while one is open. The second makes the history's
    /// figures win over those in later profile replies.
    /// </summary>
    bool loadingHistoryStats, historyStatsLoaded;
    /// <summary>
    /// Also tells a late download apart: a picture is used only if its address is still the one
    /// here.
    /// </summary>
    string lastLoadedAvatarUrl = "";

    /// <summary>Raised after the panel's texts are written, so a screen has the last word.</summary>
    public event Action? ProfileChanged;

    public ProfileRecord Profile { get; private set; } = new();

    public Sprite? AvatarSprite => PlayerDataManager.Instance?.PlayerAvatar;

    public bool IsProfileLoading { get; private set; }

    /// <summary>
    /// Empty after a good load, otherwise the reason for showing saved details. A save reads it to
    /// see whether the last load failed.
    /// </summary>
    public string ProfileLoadMessage { get; set; } = "";

    static LudoMivelBackendClient? Client =>
        LudoMivelSession.HasAuthToken ? LudoMivelBackendClient.ResolveActive() : null;

    public void Refresh()
    {
        // Skips the whole refresh, with the referral and history requests, while the profile is
        // loading.
        if (IsProfileLoading) return;
        ProfileLoadMessage = "";
        ProfilePanelTexts.ApplyLoadingPlaceholders(Node);
        // Client looks for the session's token, so the session has to be synced before Client is
        // read.
        LudoMivelSession.SyncFromCanonicalLogin();
        if (Client is not { } client)
        {
            ApplyCachedSessionFallback(LudoMivelSession.HasAuthToken
                ? "Profile service unavailable. Try Refresh." : "Sign in to load your profile.");
            return;
        }
        RefreshProfile(client);
        Ask(client, referralSummaryEndpoint, "Referral summary", TakeReferralCode);
        // The history reply may outlast the profile's, so it has a flag of its own.
        if (loadingHistoryStats) return;
        loadingHistoryStats = true;
        // Spaces and a leading slash in the configured path are dropped: " /history/a.php" becomes
        // "history/a.php?limit=100&mode=all".
        Ask(client, gameHistoryEndpoint.Trim().TrimStart('/') + "?limit=100&mode=all",
            "Performance stats", TakeFigures);
    }

    public void ApplyProfileStatus(string status, string rejection) =>
        Show(Profile with { KycStatus = status, KycRejection = rejection });

    protected override void OnEnable() => LayOutOlderPanel();

    void RefreshProfile(LudoMivelBackendClient client)
    {
        // Shows later whether a save overlapped this reading. One that ran wholly inside it raises
        // the count by 2, one that began earlier and ended inside it by 1; one still running shows
        // in IsSaving.
        var savesBefore = saveSteps;
        IsProfileLoading = true;
        ProfileChanged?.Invoke();
        Ask(client, profileEndpoint, "Profile load", reply =>
        {
            // Must be cleared before SettleDoubt below, which would otherwise only note the doubt
            // again and start no reading.
            IsProfileLoading = false;
            if (reply is null) ApplyCachedSessionFallback("Could not update. Showing saved details.");
            else ApplyProfileJson(reply, isOvertaken: IsSaving || saveSteps != savesBefore);
            if (isInDoubt) SettleDoubt();
        });
    }

    /// <param name="take">Gets null for a failure, and nothing about an earlier session.</param>
    void Ask(LudoMivelBackendClient client, string path, string what, Action<string?> take)
    {
        var token = LudoMivelSession.AuthToken;
        client.Get(path, result =>
        {
            // After destruction take is not called at all, not even with null.
            if (IsDestroyed) return;
            // A blank body and a changed token both count as failures, even if the request itself
            // succeeded.
            var isGood = result.Success && !result.Body.IsBlank() && token == LudoMivelSession.AuthToken;
            if (!isGood && logBinding) Log.Warning($"{Tag} {what} failed: {result.Error}");
            take(isGood ? result.Body : null);
        });
    }

    /// <param name="isOvertaken">A save ran meanwhile, so the reply's name and phone may be the old ones.</param>
    void ApplyProfileJson(string reply, bool isOvertaken)
    {
        var read = Profile.Reading(reply);
        // Figures from the history stay as they are. Until there are some, counts of 0 in the
        // reply are filled from PlayerDataManager.
        read = historyStatsLoaded ? read with { Figures = Profile.Figures } : read.WithKnownGames();
        if (isOvertaken && Profile.PlayerName != "")
            read = read with
            {
                PlayerName = Profile.PlayerName,
                PhoneNumber = Profile.PhoneNumber,
                PhoneVerified = Profile.PhoneVerified,
            };
        (LudoMivelSession.PlayerName, LudoMivelSession.CountryCode) = (read.PlayerName, read.CountryCode);
        if (Homeland.Of(read.CountryCode, read.RealCountryCode) is var (market, real))
            LudoMivelRealCountryPrefs.Save(real, LudoMivelRealCountryPrefs.GetEnglishCountryName(real), market);
        PlayerDataManager.Instance?.SetAvatarServerMetadata(read.AvatarType, read.AvatarUrl);
        // Cleared before Show, so a screen that reads it on ProfileChanged does not see the old
        // failure.
        ProfileLoadMessage = "";
        Show(read);
        // Has to follow Show, because it takes the address and type from the stored Profile.
        TryLoadAvatar();
    }

    void ApplyCachedSessionFallback(string message)
    {
        ProfileLoadMessage = message;
        Show(Profile.FromDevice());
    }

    void TakeReferralCode(string? reply)
    {
        // Needs an explicit success of true, while TakeFigures refuses only an explicit false.
        if (JsonScan.Flag(reply, "success") == true)
            Show(Profile with { ReferralCode = JsonScan.Quoted(reply, "referral_code", "invite_code") });
    }

    void TakeFigures(string? reply)
    {
        // Cleared on failure too, so the next Refresh can ask again.
        loadingHistoryStats = false;
        if (reply is null || JsonScan.Flag(reply, "success") == false) return;
        historyStatsLoaded = true;
        var figures = ProfileFigures.In(reply);
        figures.Store();
        // Records compare by value, AreKnown included, so a first history with nothing but zeros
        // still differs from the empty figures and is shown.
        if (figures != Profile.Figures) Show(Profile with { Figures = figures });
    }

    void TryLoadAvatar()
    {
        if (Profile.AvatarUrl == "" || Profile.AvatarType.Word() is not ("" or "upload" or "photo" or "image")) return;
        var (address, token) = (LudoMivelAvatarRuntime.ResolveAvatarUrl(Profile.AvatarUrl), LudoMivelSession.AuthToken);
        // A known address is fetched again only while PlayerDataManager has no chosen avatar.
        if (address == lastLoadedAvatarUrl && PlayerDataManager.Instance is { HasChosenAvatar: true }) return;
        lastLoadedAvatarUrl = address;
        AvatarDownload.Start(AvatarDownload.Uncached(address, "avatar_t"), call =>
        {
            // Read stands last, so no picture is made for a reply that is dropped because of its
            // address or session.
            if (address != lastLoadedAvatarUrl || token != LudoMivelSession.AuthToken
                || AvatarDownload.Read(call, LudoMivelAvatarRuntime.DefaultAvatarSize) is not { } photo) return;
            PlayerDataManager.Instance?.SetAvatarFromTexture(photo);
            PlayerDataManager.Instance?.SetAvatarServerMetadata(Profile.AvatarType, Profile.AvatarUrl);
            photo.Destroy();
        }, PhotoPatience);
    }

    /// <summary>
    /// Stores the record even after destruction, as a save may end that late; only the drawing and
    /// the event are left out.
    /// </summary>
    void Show(ProfileRecord profile)
    {
        Profile = profile;
        if (IsDestroyed) return;
        ProfilePanelTexts.ApplyProfileUi(Node, profile);
        LayOutOlderPanel();
        ProfileChanged?.Invoke();
    }
}
