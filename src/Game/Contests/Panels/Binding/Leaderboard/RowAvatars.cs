namespace LudoMivel.Game;

/// <summary>The faces of a leaderboard: a portrait of the app, a photo fetched once, or else initials.</summary>
sealed class RowAvatars(BinderTraits traits)
{
    readonly Dictionary<string, Texture> photos = [];
    readonly HashSet<string> underWay = [];

    /// <summary>A row may show another player by the time that a photo arrives.</summary>
    readonly Dictionary<Picture, (string Url, Label? Initials)> waiting = [];

    bool isReleased;

    public void Apply(Node row, LeaderboardRowView view)
    {
        if (FindLeaderboardAvatarRoot(row) is not { } holder) return;
        var labels = holder.AllBelow<Label>(inactive: true);
        var initials = labels.Find(label => label.Node.Name.HoldsAny("avatar", "initial", "label", "text"))
            ?? labels.FirstOrDefault();
        initials?.Text = view.Initials;
        var photo = LudoMivelAvatarRuntime.EnsurePhotoLayer(holder, traits.PhotoName, 2);
        var face = OwnPhoto(view.UserId) ?? LudoMivelAvatarRuntime.Shipped(view.AvatarId)
            ?? LudoMivelAvatarRuntime.CreateSprite(photos.GetValueOrDefault(view.AvatarUrl));
        LudoMivelAvatarRuntime.Apply(photo, initials, face);

        waiting.Remove(photo);
        if (face is not null || view.AvatarUrl == "") return;
        waiting[photo] = (view.AvatarUrl, initials);
        if (underWay.Add(view.AvatarUrl)) AvatarDownload.Start(view.AvatarUrl, call => Arrive(view.AvatarUrl, call));
    }

    public void Release()
    {
        isReleased = true;
        foreach (var photo in photos.Values) photo.Destroy();
    }

    static Node? FindLeaderboardAvatarRoot(Node row) => row.FirstBelow("Avatar", "RowIcon")
        ?? row.SelfAndBelow().FirstOrDefault(node => node.Name.HoldsAny("avatar", "photo", "portrait"));

    Sprite? OwnPhoto(string userId) =>
        traits.ShowsOwnPhoto && userId != "" && PlayerDataManager.Instance is { } own
        && (userId.Word() == own.UserID.Word() || userId.Word() == own.PlayerID.Word())
            ? own.PlayerAvatar
            : null;

    void Arrive(string url, HttpCall call)
    {
        underWay.Remove(url);
        if (isReleased || AvatarDownload.Read(call) is not { } texture) return;
        photos[url] = texture;
        foreach (var (photo, (wanted, initials)) in waiting)
            if (wanted == url && photo != null) LudoMivelAvatarRuntime.Apply(photo, initials, new Sprite(texture));
    }
}
