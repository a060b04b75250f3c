namespace LudoMivel.Game;

/// <summary>Puts a player's portrait into its frame, and fetches it first when there is only an address.</summary>
public sealed class LudoMivelAAAResultRankAvatarUrlLoader : Component
{
    Picture photo = null!;
    Label? fallback;
    Sprite? sourceSprite, downloadedSprite;
    string? given;
    Routine? routine;

    /// <summary>May be called as often as the row is painted: the same picture is fetched once.</summary>
    public static void Bind(Node? frame, Label? fallback, Sprite? avatar, string? address)
    {
        if (frame == null) return;
        var loader = frame.Get<LudoMivelAAAResultRankAvatarUrlLoader>();
        if (loader is null)
        {
            if (avatar == null && address.IsBlank()) return;
            loader = frame.Add<LudoMivelAAAResultRankAvatarUrlLoader>(added =>
                added.photo = LudoMivelAvatarRuntime.EnsurePhotoLayer(frame, "ResultRankAvatarPhoto", inset: 2));
        }
        loader.fallback = fallback;
        loader.SetPortrait(avatar, address);
    }

    public void SetPortrait(Sprite? avatar, string? address)
    {
        if (sourceSprite == avatar && given == address)
        {
            if (fallback != null) fallback.Node.Active = !photo.Enabled;
            return;
        }
        CancelDownload();
        ReleasePortrait();
        (sourceSprite, given) = (avatar, address);
        LudoMivelAvatarRuntime.Apply(photo, fallback, avatar);
        BeginDownload();
    }

    protected override void OnEnable() => BeginDownload();

    protected override void OnDisable() => CancelDownload();

    protected override void OnDestroy() => ReleasePortrait();

    void BeginDownload()
    {
        if (!IsActiveAndEnabled || routine is { Done: false } || (sourceSprite ?? downloadedSprite) != null) return;
        if (AvatarDownload.Start(given) is { } call) routine = Run(Await(call));
    }

    void CancelDownload()
    {
        routine?.Stop();
        routine = null;
    }

    IEnumerator Await(HttpCall call)
    {
        try
        {
            yield return call;
        }
        finally
        {
            if (!call.Done) call.Abort();
        }
        downloadedSprite = LudoMivelAvatarRuntime.CreateSprite(AvatarDownload.Read(call));
        LudoMivelAvatarRuntime.Apply(photo, fallback, downloadedSprite);
    }

    void ReleasePortrait()
    {
        if (downloadedSprite is null) return;
        var texture = downloadedSprite.Texture;
        downloadedSprite.Destroy();
        texture.Destroy();
        downloadedSprite = null;
    }
}
