using System.Diagnostics.CodeAnalysis;

namespace LudoMivel.Game;

/// <summary>Players' pictures: where they are, and how they stand in their frames.</summary>
public static class LudoMivelAvatarRuntime
{
    /// <summary>The edge of the player's own photo, in pixels.</summary>
    public const int DefaultAvatarSize = 512;

    /// <summary>
    /// The whole address of a picture; a short one lies under the base, or with the backend. Blank stays empty.
    /// </summary>
    public static string ResolveAvatarUrl(string? rawUrl, string? baseUrl = null)
    {
        if (rawUrl.IsBlank()) return "";
        var address = rawUrl!.Trim().Replace("\\/", "/");
        // Some systems take "/a/b" for the whole address of a file.
        if (address[0] != '/' && Uri.TryCreate(address, UriKind.Absolute, out var whole)) return whole.AbsoluteUri;
        return baseUrl.IsBlank()
            ? LudoMivelBackendConfig.Load().BuildUrl(address)
            : $"{baseUrl!.Trim().TrimEnd('/')}/{address.TrimStart('/')}";
    }

    /// <summary>A portrait that ships with the app. The id may come from a stranger: it is a name, no path.</summary>
    public static Sprite? Shipped(string? avatarId)
    {
        var name = avatarId?.Trim() ?? "";
        if (name.AsSpan().ContainsAny("/\\.")) return null;
        return App.Resources.Artwork("Avatars/" + name) is null ? null : Art.Sprite("Avatars/" + name);
    }

    /// <summary>Of the first and the last word of a name; "P" without one.</summary>
    public static string Initials(string? name) =>
        (name.Or("P").Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
        {
            [var first, .., var last] => Letter(first) + Letter(last),
            var words => Letter(words[0]),
        }).ToUpperInvariant();

    /// <summary>The middle of a picture as a square; the caller owns it.</summary>
    public static Texture? CreateSquareCopy(Texture? source, int outputSize)
    {
        if (source is not { IsDestroyed: false, Width: > 0, Height: > 0 }) return null;
        var side = Math.Clamp(outputSize, 64, 1024);
        try
        {
            return source.CopyMiddle(side, side, "LudoMivelPlayerAvatarTexture");
        }
        catch (Exception error)
        {
            Log.Warning($"[Avatar] Could not prepare square avatar texture: {error.Message}");
            return null;
        }
    }

    public static Sprite? CreateSprite(Texture? texture) => texture == null ? null : new Sprite(texture);

    public static Node? FindDeep(Node? root, string name) =>
        root.OrNull()?.SelfAndBelow().FirstOrDefault(node => node.Name == name);

    /// <summary>The picture of this name in a frame, clipped to it; a new one shows nothing yet.</summary>
    [return: NotNullIfNotNull(nameof(container))]
    public static Picture? EnsurePhotoLayer(Node? container, string objectName, float inset)
    {
        if (container == null) return null;
        var photo = FindDeep(container, objectName)?.Get<Picture>()
            ?? new Node(objectName, container).Add<Picture>(picture => picture.Enabled = false);
        AvatarPhotoViewport.Configure(container, photo, inset);
        (photo.TakesHits, photo.KeepAspect, photo.Mode, photo.Color) = (false, false, PictureMode.Simple, Color.White);
        return photo;
    }

    /// <summary>Shows the player's picture, or without one the text in its place.</summary>
    public static void Apply(Picture? photo, Label? fallback, Sprite? avatar)
    {
        var isThere = avatar != null;
        if (photo != null)
        {
            (photo.Sprite, photo.Color, photo.Enabled) = (avatar, Color.White, isThere);
            photo.Node.GetAbove<AvatarPhotoViewport>(inactive: true)?.Resume();
        }
        if (fallback != null) fallback.Node.Active = !isThere;
    }

    static string Letter(string word) => System.Globalization.StringInfo.GetNextTextElement(word);
}
