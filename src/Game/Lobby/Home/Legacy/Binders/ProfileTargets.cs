/*
 * Picks out the player's labels and photos in a top bar by words in node names and paths, and by
 * placeholder texts. ShowsName and ShowsLetter each judge a single label. Avatars goes through the
 * given pictures first and the known frames second, and pairs each photo with the label that
 * FindFallback finds under its frame. No state is kept between calls.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>How the older top bar's binder knows the places of the player's name, initial and photo.</summary>
static class ProfileTargets
{
    const float PhotoInset = 3;

    static readonly string[] Frames =
        ["HomeProfileAvatar", "HomeLobbyProfileAvatar", "TopbarProfileAvatar", "HomeTopbarProfileAvatar"];

    /// <summary>
    /// A node named profile_name_label passes the first test, yet is turned down for holding the
    /// word label.
    /// </summary>
    public static bool ShowsName(Label label) =>
        (label.Node.Name.HoldsAny("playername", "player_name", "username", "user_name", "displayname", "display_name",
                "profilename", "profile_name", "headername", "topbarname", "topname")
            || (label.Text.Word() == "player" && label.Node.FullPath.HoldsAny("top", "header", "welcome", "profile")))
        && !LooksLikeNonNameLabel(label);

    public static bool ShowsLetter(Label label) =>
        label.Node.Name.HoldsAny("avatarletter", "avatar_letter", "profileletter", "profile_letter", "initial")
        || label.Node.Name.SameAs("HomeProfileAvatarEmoji")
        || (label.Text.Word() is "p" or "?" && label.Node.FullPath.HoldsAny("avatar", "profile", "top", "header"));

    /// <summary>Each photo, with the text that stands in for it.</summary>
    public static Dictionary<Picture, Label?> Avatars(Node root, Picture[] given)
    {
        Dictionary<Picture, Label?> targets = [];
        // A picture with photo in its name is used as it is; another one counts as a frame and
        // gets a photo layer inside it.
        foreach (var image in given.Where(image => image != null))
            Add(image.Node, image.Node.Name.HoldsAny("photo") ? image : null);
        foreach (var frame in root.EachNamed(Frames)) Add(frame, null);
        return targets;

        void Add(Node frame, Picture? photo)
        {
            photo ??= LudoMivelAvatarRuntime.EnsurePhotoLayer(frame, frame.Name + "Photo", PhotoInset)!;
            // A photo reached twice keeps the label found first; a null entry is looked up again.
            targets[photo] = targets.GetValueOrDefault(photo) ?? FindFallback(frame);
        }
    }

    static bool LooksLikeNonNameLabel(Label label) => label.Node.Name.HoldsAny("title", "label")
        || label.Node.FullPath.HoldsAny("localcup", "local cup", "leaderboard", "rowtemplate");

    static Label? FindFallback(Node frame)
    {
        var labels = frame.AllBelow<Label>(inactive: true);
        // A label named for the part wins over the first label of another name; a frame without
        // labels gives null.
        return labels.Find(label => label.Node.Name.HoldsAny("emoji", "letter", "initial", "avatartext"))
            ?? labels.FirstOrDefault();
    }
}
