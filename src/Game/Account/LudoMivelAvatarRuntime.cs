namespace LudoMivel.Game;

/// <summary>Players' pictures: where they are, and how they stand in their frames.</summary>
public static class LudoMivelAvatarRuntime
{
    /// <summary>
    /// The whole address of a picture; a short one lies under the base, or with the backend. Blank stays empty.
    /// </summary>
    public static string ResolveAvatarUrl(string? raw, string? baseUrl = null)
    {
        if (raw.IsBlank()) return "";
        var address = raw!.Trim().Replace("\\/", "/");
        if (Uri.TryCreate(address, UriKind.Absolute, out var whole) && !whole.IsFile) return whole.AbsoluteUri;
        return baseUrl.IsBlank()
            ? LudoMivelBackendConfig.Load().BuildUrl(address)
            : $"{baseUrl!.Trim().TrimEnd('/')}/{address.TrimStart('/')}";
    }

    /// <summary>The middle of a picture as a square; the caller owns it.</summary>
    public static Texture? CreateSquareCopy(Texture? source, int outputSize)
    {
        if (source.OrNull() is null) return null;
        var side = Math.Clamp(outputSize, 64, 1024);
        return source!.CopyMiddle(side, side, "LudoMivelPlayerAvatarTexture");
    }

    /// <summary>
    /// The picture of this name in a frame, over the frame's face and below all else; a new one shows nothing yet.
    /// </summary>
    public static Picture EnsurePhotoLayer(Node container, string objectName, float inset)
    {
        if (container.FindBelow(objectName)?.Get<Picture>() is { } there) return there;
        var viewport = new Node("AvatarPhotoViewport_" + objectName, container);
        var photo = new Node(objectName, viewport)
            .Add<Picture>(picture => (picture.TakesHits, picture.Enabled) = (false, false));
        viewport.Add<AvatarPhotoViewport>(view =>
            (view.Photo, view.MinimumInset, view.TakesHits) = (photo, inset, false));
        viewport.Add<ClipShape>().ShowsGraphic = false;
        viewport.SiblingIndex =
            container.Children.ToList().FindLastIndex(child => child.Get<SurfaceGraphic>() is not null) + 1;
        return photo;
    }

    /// <summary>Shows the player's picture, or without one the text in its place.</summary>
    public static void Apply(Picture? photo, Label? fallback, Sprite? avatar)
    {
        var isThere = avatar != null;
        if (photo != null)
        {
            (photo.Sprite, photo.Enabled) = (avatar, isThere);
            photo.Node.GetAbove<AvatarPhotoViewport>(inactive: true)?.Fit();
        }
        if (fallback != null) fallback.Node.Active = !isThere;
    }
}
