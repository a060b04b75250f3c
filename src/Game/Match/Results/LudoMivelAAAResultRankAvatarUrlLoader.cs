using System.Collections;
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Puts a player's portrait into its frame, and fetches it first when there is only an address.</summary>
public sealed class LudoMivelAAAResultRankAvatarUrlLoader : Component
{
    const float Patience = 8;
    const int PortraitSize = 256;

    // The addresses come from other players' profiles.
    const int LargestFile = 4 << 20, MostPixels = 4096 * 4096;

    Picture photo = null!;
    Label? fallback;
    Sprite? sourceSprite, downloadedSprite;
    string? given;
    string url = "";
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
        url = avatar == null ? Downloadable(address) : "";
        LudoMivelAvatarRuntime.Apply(photo, fallback, avatar);
        BeginDownload();
    }

    protected override void OnEnable() => BeginDownload();

    protected override void OnDisable() => CancelDownload();

    protected override void OnDestroy() => ReleasePortrait();

    static string Downloadable(string? address) =>
        Uri.TryCreate(LudoMivelAvatarRuntime.ResolveAvatarUrl(address), UriKind.Absolute, out var whole)
        && (whole.Scheme == Uri.UriSchemeHttps || whole.Scheme == Uri.UriSchemeHttp) ? whole.AbsoluteUri : "";

    void BeginDownload()
    {
        if (!IsActiveAndEnabled || url == "" || routine is { Done: false } || downloadedSprite is not null) return;
        routine = Run(Download());
    }

    void CancelDownload()
    {
        routine?.Stop();
        routine = null;
    }

    IEnumerator Download()
    {
        var call = App.Http.Send(HttpRequest.Get(url, Patience));
        try
        {
            yield return call;
        }
        finally
        {
            if (!call.Done) call.Abort();
        }
        if (!call.Success || Decode(call.Content) is not { } picture) yield break;
        downloadedSprite = new Sprite(LudoMivelAvatarRuntime.CreateSquareCopy(picture, PortraitSize)!);
        picture.Destroy();
        LudoMivelAvatarRuntime.Apply(photo, fallback, downloadedSprite);
    }

    static Texture? Decode(byte[] file)
    {
        if (file.Length > LargestFile) return null;
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null || (long)codec.Info.Width * codec.Info.Height > MostPixels) return null;
        return Texture.Decode(file);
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
