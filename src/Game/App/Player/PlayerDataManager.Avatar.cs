namespace LudoMivel.Game;

/// <summary>The player's picture, and the copy on the device that shows before the backend has answered.</summary>
public sealed partial class PlayerDataManager
{
    const string CacheFile = "player_avatar.png";
    const string PathKey = "PLAYER_AVATAR_PATH", SourceKey = "AVATAR_SOURCE", FromGallery = "gallery";

    static readonly PerRun<Action<Sprite?>?> AvatarHandlers = new(() => null);

    Texture? ownedAvatarTexture;

    /// <summary>The cached picture is there before anybody listens: read <see cref="PlayerAvatar"/> first.</summary>
    public static event Action<Sprite?> AvatarChanged
    {
        add => AvatarHandlers.Value += value;
        remove => AvatarHandlers.Value -= value;
    }

    public Sprite? PlayerAvatar { get => field.OrNull(); private set; }

    public bool HasChosenAvatar => PlayerAvatar is not null;

    /// <summary>"upload", "preset", or whatever the backend says.</summary>
    public string AvatarType { get; private set; } = "";

    /// <summary>The address of an upload, or the number of a preset.</summary>
    public string AvatarValue { get; private set; } = "";

    public int PresetAvatarIndex { get; private set; } = -1;

    public static Sprite? TextureToSprite(Texture? tex) => LudoMivelAvatarRuntime.CreateSprite(tex);

    public void SetAvatarServerMetadata(string? type, string? value) =>
        (AvatarType, AvatarValue) = (type ?? "", value ?? "");

    /// <summary>The sprite stays the caller's.</summary>
    public void SetAvatar(Sprite? avatar) => Show(avatar, owned: null);

    public void SetPresetAvatar(Sprite? avatar, int index)
    {
        if (avatar == null)
        {
            Log.Error("SetPresetAvatar: avatar is null");
            return;
        }
        (PresetAvatarIndex, AvatarType, AvatarValue) = (index, "preset", FormattableString.Invariant($"{index}"));
        Log.Info($"SetPresetAvatar: runtime preset avatar selected index = {AvatarValue}");
        SetAvatar(avatar);
    }

    /// <summary>Shows and keeps a square copy of a photo; the texture stays the caller's.</summary>
    public void SetAvatarFromTexture(Texture? tex)
    {
        if (LudoMivelAvatarRuntime.CreateSquareCopy(tex, LudoMivelAvatarRuntime.DefaultAvatarSize) is not { } copy)
        {
            Log.Error(tex == null
                ? "SetAvatarFromTexture: texture is null"
                : "SetAvatarFromTexture: could not prepare avatar texture");
            return;
        }
        if (SaveAvatarTextureToDisk(copy) is { Length: > 0 } path)
        {
            App.Settings.SetText(PathKey, path);
            App.Settings.SetText(SourceKey, FromGallery);
            App.Settings.Save();
        }
        ShowUpload(copy);
        Log.Info("SetAvatarFromTexture: avatar cache updated");
    }

    /// <summary>Takes the texture over, and releases it with the next picture.</summary>
    public void ApplyOwnedAvatarTexture(Texture? texture)
    {
        if (texture != null) Show(TextureToSprite(texture), owned: texture);
    }

    /// <summary>Tells where it lies; empty when it could not be written.</summary>
    public string SaveAvatarTextureToDisk(Texture tex)
    {
        var path = Path.GetFullPath(Path.Combine(App.DataFolder, CacheFile));
        try
        {
            SafeFile.Write(path, tex.ToPng());
            return path;
        }
        catch (Exception error)
        {
            Log.Warning($"SaveAvatarTextureToDisk failed: {error.Message}");
            return "";
        }
    }

    public void LoadCachedAvatar()
    {
        var path = App.Settings.GetText(PathKey);
        if (App.Settings.GetText(SourceKey) != FromGallery || !File.Exists(path)) return;
        try
        {
            if (Texture.Decode(File.ReadAllBytes(path), "LudoMivelCachedAvatarTexture") is not { } cached) return;
            ShowUpload(cached);
            Log.Info("LoadCachedAvatar: cached avatar loaded");
        }
        catch (Exception error)
        {
            Log.Warning($"LoadCachedAvatar failed: {error.Message}");
        }
    }

    /// <summary>The file stays on the device, but nothing leads to it.</summary>
    public void ClearAvatarCache()
    {
        App.Settings.Delete(SourceKey);
        App.Settings.Delete(PathKey);
        App.Settings.Save();
        ClearAvatar();
    }

    /// <summary>The next player on this device must not find the photo.</summary>
    void ForgetPlayer()
    {
        ClearAllRuntimeData();
        try
        {
            File.Delete(Path.Combine(App.DataFolder, CacheFile));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The cached avatar could not be removed: {error.GetType().Name}");
        }
    }

    void ClearAvatar()
    {
        (AvatarType, AvatarValue, PresetAvatarIndex) = ("", "", -1);
        SetAvatar(null);
    }

    void ShowUpload(Texture photo)
    {
        ApplyOwnedAvatarTexture(photo);
        (AvatarType, PresetAvatarIndex) = ("upload", -1);
    }

    void Show(Sprite? avatar, Texture? owned)
    {
        // A caller may hand back the very picture that is shown, which must live on.
        if (ownedAvatarTexture is { } old && avatar?.Texture == old) owned = old;
        else ReleaseOwnedAvatar();
        (PlayerAvatar, ownedAvatarTexture) = (avatar, owned);
        AvatarHandlers.Value?.Invoke(PlayerAvatar);
    }

    void ReleaseOwnedAvatar()
    {
        if (PlayerAvatar is { } shown && shown.Texture == ownedAvatarTexture) shown.Destroy();
        ownedAvatarTexture?.Destroy();
    }
}
