/*
 * Puts one player's portrait or initials into a standings row. ApplyRankRowAvatar makes sure that
 * the row has a frame, writes the initials into its label, looks for a portrait and hands all of
 * it to the loader together with an address. The initials are written before the loader is bound,
 * so the label has its text whether or not there is a portrait.
 */
namespace LudoMivel.Game;

// Portraits in rows of standings.
public static partial class LudoMivelAAAResultPanelUiFactory
{
    /// <summary>Offered: the player's initials, and the portrait over them as soon as there is one.</summary>
    public static void ApplyRankRowAvatar(Node row, LudoMivelAAAResultRankRow player)
    {
        var frame = EnsureResultRankAvatarRoot(row);
        var initials = FindAvatarFallbackText(frame);
        initials?.Text =
            player.Initials.Or(LudoMivelAAAResultPanelModel.InitialsForName(player.PlayerName)).ToUpperInvariant();
        initials?.Markup = false;
        // The player's own sprite wins, then the shipped one for AvatarId. AvatarUrl is tried as
        // an id last, since it may hold either an id or an address.
        var portrait = player.Avatar.OrNull() ?? LoadResultAvatarSpriteFromId(player.AvatarId)
            ?? LoadResultAvatarSpriteFromId(player.AvatarUrl);
        var address = LooksLikeAvatarUrl(player.AvatarUrl) ? player.AvatarUrl : null;
        LudoMivelAAAResultRankAvatarUrlLoader.Bind(frame, initials, portrait, address);
    }

    /// <summary>A portrait that ships with the app.</summary>
    public static Sprite? LoadResultAvatarSpriteFromId(string? id) => LudoMivelAvatarRuntime.Shipped(id);

    /// <summary>
    /// A slash or a dot is enough: "a/b.png" passes, while "fox3" does not and leaves the loader
    /// without an address.
    /// </summary>
    public static bool LooksLikeAvatarUrl(string? value) =>
        value.Word() is var word
            && (word.StartsWith("http", StringComparison.Ordinal) || word.AsSpan().ContainsAny('/', '.'));

    static Node EnsureResultRankAvatarRoot(Node row)
    {
        if (row.Child("Avatar") is { } there) return there;
        var frame =
            Part(row, "Avatar", GoldRim.WithAlpha(0.12f), GoldRim.WithAlpha(0.22f)).High(S(38)).Wide(S(38), S(38));
        frame.Get<LayoutHint>()!.MinHeight = S(38);
        AddText(frame, "AvatarText", "", 10, Gold, TextAlign.Center).Spanning(0, 0, 1, 1);
        // Index 1 makes the frame the second child, so a row that is laid out by a group shows it
        // right after the first one.
        frame.SiblingIndex = 1;
        return frame;
    }

    /// <summary>The text that is named for it, or any.</summary>
    static Label? FindAvatarFallbackText(Node frame)
    {
        var texts = frame.AllBelow<Label>(inactive: true);
        return texts.Find(text => Array.Exists(["avatar", "initial", "label", "text"],
            word => text.Node.Name.Contains(word, StringComparison.OrdinalIgnoreCase))) ?? texts.FirstOrDefault();
    }
}
