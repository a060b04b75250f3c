/*
 * Paints the player's name, initial and photo from what the session and PlayerDataManager hold,
 * then refreshes those from the server. A good profile reply is first stored by Take and only then
 * painted by ApplyCachedProfile, so server and cached data share one path to the screen. The photo
 * comes by a separate download, and PlayerDataManager's AvatarChanged event brings avatar changes
 * back here while the binder is enabled.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Shows who is signed in: name, initial and photo. <see cref="LudoMivelAAAHomeLiveDataBackendBinder"/> replaced it;
/// shown in "Legacy.Home.Router".
/// </summary>
public sealed class LudoMivelHomeTopbarProfileBinder() : PolledBinder(interval: 90, leastInterval: 20)
{
    const float PhotoPatience = 15;

    string lastAvatarUrl = "";
    HttpCall? avatarDownload;

    public string profileEndpoint = "auth/profile/get_profile.php";
    public bool logDebug = true;

    /// <summary>Targets beside those that are found by their names.</summary>
    [MayBeEmpty] public Label[] playerNameTexts = [], avatarLetterTexts = [];

    /// <summary>Frames, or the photos themselves.</summary>
    [MayBeEmpty] public Picture[] avatarImages = [];

    public void RefreshAvatarFromCache() => ApplyAvatarSprite(PlayerDataManager.Instance?.PlayerAvatar);

    /// <summary>
    /// The name comes from the session, then from the saved setting, then falls back to "Player".
    /// </summary>
    public void ApplyCachedProfile()
    {
        ApplyProfileToUi(LudoMivelSession.PlayerName.Or(App.Settings.GetText("PLAYER_NAME", "Player")));
        RefreshAvatarFromCache();
    }

    /// <summary>A profile never changes who is signed in.</summary>
    public void ApplyProfileJson(string? json)
    {
        // A blank or refused reply changes nothing in the session; the cached profile is painted
        // regardless.
        if (!json.IsBlank() && !IsRefusal(json!)) Take(json!);
        ApplyCachedProfile();
    }

    public void ApplyProfileToUi(string? playerName)
    {
        // The search includes inactive labels, so hidden panels are right when they open. Union
        // drops duplicates, so a label that is both assigned and found is written once.
        var (name, all) = (playerName.Or("Player"), Find.All<Label>(inactive: true));
        foreach (var label in playerNameTexts.Union(all.Where(ProfileTargets.ShowsName))) Write(label, name);
        foreach (var label in avatarLetterTexts.Union(all.Where(ProfileTargets.ShowsLetter)))
            Write(label, Initial(name));
    }

    protected override void OnWake() => ApplyCachedProfile();

    protected override void OnEnable()
    {
        // Paired with the removal in OnDisable; without that, the static event would hold on to a
        // disabled binder.
        PlayerDataManager.AvatarChanged += ApplyAvatarSprite;
        ApplyCachedProfile();
        base.OnEnable();
    }

    protected override void OnDisable() => PlayerDataManager.AvatarChanged -= ApplyAvatarSprite;

    protected override void OnDestroy() => avatarDownload?.Abort();

    protected override void Refresh()
    {
        RefreshAvatarFromCache();
        if (!LudoMivelSession.HasAuthToken) FallBack("Auth token missing. Using cached profile.");
        else if (Client is not { } client) FallBack("Backend client missing. Using cached profile.");
        else
            Ask(client, profileEndpoint, result =>
            {
                if (result.Success) ApplyProfileJson(result.Body);
                else FallBack($"Profile load failed: {result.Error}");
            });
    }

    static void Write(Label? label, string text)
    {
        label.OrNull()?.Verbatim = true;
        label.ShowPlain(text);
    }

    void FallBack(string why)
    {
        if (logDebug) Log.Warning($"[HomeTopbarProfileBinder] {why}");
        ApplyCachedProfile();
    }

    void ApplyAvatarSprite(Sprite? picture)
    {
        foreach (var (photo, fallback) in ProfileTargets.Avatars(Node.Root, avatarImages))
            LudoMivelAvatarRuntime.Apply(photo, fallback, picture);
    }

    /// <summary>
    /// A field that is missing or empty in the reply leaves the session's value alone, so a partial
    /// profile can't blank a known name or country.
    /// </summary>
    void Take(string reply)
    {
        if (OwnText(reply, "player_name", "display_name", "name", "full_name", "username") is not "" and var name)
            LudoMivelSession.PlayerName = name;
        if (OwnText(reply, "country_code") is not "" and var country) LudoMivelSession.CountryCode = country;
        var type = OwnText(reply, "avatar_type");
        var address =
            OwnText(reply, "avatar_url", "profile_photo_url", "photo_url", "picture", "avatar_value", "avatar");
        PlayerDataManager.Instance?.SetAvatarServerMetadata(type, address);
        // Only an address whose type is empty or names a picture is fetched. With another type,
        // the metadata stored above is all that is kept.
        if (address != "" && type.Word() is "" or "upload" or "photo" or "image")
            Download(LudoMivelAvatarRuntime.ResolveAvatarUrl(address, Client?.config?.baseUrl));
    }

    void Download(string url)
    {
        // The address is remembered before the download ends, so the address alone can't prove
        // success. Requiring a chosen avatar too lets a failed first photo be tried again at the
        // next profile.
        if (url == lastAvatarUrl && PlayerDataManager.Instance is { HasChosenAvatar: true }) return;
        // Remembered for the callback: if someone else has signed in by the time the photo
        // arrives, it is dropped rather than given to them.
        var asker = LudoMivelSession.UserId;
        lastAvatarUrl = url;
        // Only one download is kept, so an older photo can't arrive after a newer one.
        avatarDownload?.Abort();
        avatarDownload = AvatarDownload.Start(AvatarDownload.Uncached(url, "avatar_t"), call =>
        {
            if (asker != LudoMivelSession.UserId
                || AvatarDownload.Read(call, LudoMivelAvatarRuntime.DefaultAvatarSize) is not { } photo) return;
            PlayerDataManager.Instance?.SetAvatarFromTexture(photo);
            // The texture read for this callback is only needed for the handover, so it is
            // destroyed here.
            photo.Destroy();
        }, PhotoPatience);
    }
}
