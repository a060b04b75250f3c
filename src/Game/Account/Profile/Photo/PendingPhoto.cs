using static LudoMivel.Game.LudoMivelAvatarRuntime;

namespace LudoMivel.Game;

/// <summary>A photo that is picked and not yet saved. A failed upload keeps it for the next try.</summary>
sealed class PendingPhoto(Component owner, Action changed)
{
    const float LeastPatience = 15;

    Texture? texture;

    public Sprite? Sprite { get; private set; }

    public bool IsUploading { get; private set; }

    /// <param name="hint">Tells how to keep it.</param>
    public void Pick(string hint) => LudoMivelPhotoPickerService.PickImage(owner,
        picked => HomeLobby.Tell(ApplyCustomPhoto(picked) ? hint : "Could not prepare photo."),
        HomeLobby.Tell, null, DefaultAvatarSize);

    public void Drop()
    {
        var (oldTexture, oldSprite) = (texture, Sprite);
        (texture, Sprite) = (null, null);
        if (!owner.IsDestroyed) changed();
        oldSprite?.Destroy();
        oldTexture?.Destroy();
    }

    /// <summary>Uploads it, if there is one, and tells whether the rest may be saved. It outlasts its page.</summary>
    public void UploadThen(LudoMivelAAAProfilePanelBackendBinder? binder, Action<bool> next)
    {
        if (texture is null) next(true);
        else if (LudoMivelSession.HasAuthToken && PlayerDataManager.Instance is { } store)
            store.Run(Upload(store, texture, binder, next));
        else
        {
            HomeLobby.Tell("Sign in to upload a profile photo.");
            next(false);
        }
    }

    bool ApplyCustomPhoto(Texture picked)
    {
        var square = CreateSquareCopy(picked, DefaultAvatarSize);
        picked.Destroy();
        if (square is null) return false;
        Drop();
        (texture, Sprite) = (square, CreateSprite(square));
        changed();
        return true;
    }

    IEnumerator Upload(
        PlayerDataManager store, Texture sent, LudoMivelAAAProfilePanelBackendBinder? binder, Action<bool> next)
    {
        IsUploading = true;
        HomeLobby.Tell("Uploading photo…");
        var token = LudoMivelSession.AuthToken;
        var call = DirectPost.Send("auth/profile/upload_avatar.php",
            HttpBody.Multipart(new HttpPart("avatar", sent.ToPng(), "image/png", "avatar.png")),
            Math.Max(LudoMivelBackendConfig.Load().timeoutSeconds, LeastPatience), token);
        yield return call;
        IsUploading = false;
        if (token != LudoMivelSession.AuthToken || owner.IsDestroyed) yield break;
        var reply = ProfileReply.Of(call.Success, call.Text);
        HomeLobby.Tell(reply.Message.Or(reply.IsGood ? "Photo uploaded." : "Avatar upload failed."));
        if (reply.IsGood && sent == texture)
        {
            store.SetAvatarFromTexture(sent);
            store.SetAvatarServerMetadata("upload",
                JsonScan.Quoted(call.Text, "avatar_url", "avatar_value", "profile_photo_url", "photo_url"));
            Drop();
        }
        if (reply.IsGood) binder?.Refresh();
        next(reply.IsGood);
    }
}
