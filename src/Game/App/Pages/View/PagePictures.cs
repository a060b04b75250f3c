using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Brings the pictures of one page: the app's own art from its resources, others from our sites.</summary>
public sealed class PagePictures
{
    /// <summary>The folders of the resources that pages may name, as "/art/Brand/wordmark.svg".</summary>
    public static readonly string[] ArtFolders = ["Brand", "Avatars", "Modes"];

    const int MostPictures = 60, MostBytes = 2 << 20, MostPixels = 24_000_000;

    readonly PageLine line;
    readonly List<HttpCall> calls = [];
    readonly List<Texture> textures = [];
    long pixels;

    internal PagePictures(PageLine line) => this.line = line;

    /// <summary>Nothing arrives for a picture that is refused, missing or broken.</summary>
    public void Bring(Uri? source, Action<Sprite> arrived)
    {
        if (source is null || !line.Reaches(source)) return;
        if (source.AbsolutePath.Split('/') is ["", "art", var folder, var file] && ArtFolders.Contains(folder))
        {
            if (Art.Sprite($"{folder}/{Path.GetFileNameWithoutExtension(file)}") is { } own) arrived(own);
        }
        else if (calls.Count < MostPictures)
            calls.Add(line.Send(new(source), "image/*", MostBytes, call =>
            {
                if (call.Success && Decode(call.Content) is { } texture) arrived(new(texture));
            }));
    }

    public void Forget()
    {
        foreach (var call in calls) call.Abort();
        foreach (var texture in textures) texture.Destroy();
        calls.Clear();
        textures.Clear();
        pixels = 0;
    }

    /// <summary>A small file can unfold into a huge picture, so its size is read first.</summary>
    Texture? Decode(byte[] file)
    {
        var bounds = SKBitmap.DecodeBounds(file);
        var area = (long)bounds.Width * bounds.Height;
        if (area == 0 || pixels + area > MostPixels || Texture.Decode(file) is not { } texture) return null;
        pixels += area;
        textures.Add(texture);
        return texture;
    }
}
