/*
 * Builds the winner card used when no authored one is supplied, and returns the parts that the
 * pop-up fills and wires. Build lays out the backdrop, the glows and one column of rows from top
 * to bottom, with helpers for the avatar, the two stat boxes and the shared faces and shadows. It
 * runs once per pop-up; the same labels are then rewritten for each champion.
 */
namespace LudoMivel.Game;

/// <summary>The pop-up's own card, in black and gold.</summary>
static class WinnerCard
{
    static readonly Color Gold = Color.Bytes(255, 196, 0), Ink = Color.Bytes(8, 8, 8);

    public static WinnerView Build(Node popup)
    {
        popup.Filled("Backdrop").Tint(Color.Bytes(0, 0, 0, 232), takesHits: true);
        var safe = popup.Filled("SafeArea").Carrying<SafeAreaFitter>();
        safe.Centred("ChampionGlowOuter", 940, 1110).Tint(Color.Bytes(255, 184, 0, 12), corner: 30);
        safe.Centred("ChampionGlowInner", 900, 1070).Tint(Color.Bytes(255, 205, 51, 18), corner: 30);
        // The card spans from 7.5 to 92.5 percent of the width, and both vertical bounds lie at
        // the middle. Its height therefore comes from the size set below. The eight rows take 760
        // of those 1040 and their seven gaps of 13 another 91, which leaves 189 for padding and
        // slack; check this sum when adding a row.
        var card = safe.Between("WinnerAnnouncementCard", 0.075f, 0.5f, 0.925f, 0.5f)
            .Column(13, Alignment.Center).Padded(56, 48, 56, 48);
        card.Box.SizeDelta = new(0, 1040);
        card.Faced(Color.Bytes(10, 10, 10), Color.Bytes(255, 190, 0, 150), 2).Shaded(Color.Bytes(0, 0, 0, 210), 16);
        card.Hung("TopGoldBar", Anchor.Top, new(0, -5), new(82, 8), Anchor.Middle).Loose().Tint(Gold);
        card.Hung("BottomGoldBar", Anchor.Bottom, new(0, 5), new(300, 3), Anchor.Middle).Loose().Tint(Golden(105));

        card.Item("OfficialWinnerBadge").High(46).Faced(Color.Bytes(37, 30, 9), Golden(75), 1).Filled("Label")
            .PopupText("LUDOMIVEL  |  OFFICIAL WINNER", 21, Font.Bold, Color.Bytes(255, 214, 82), 1.5f);
        // This text and the placeholders further down are overwritten before the card is shown.
        var eyebrow = card.Item("EventText").High(42).PopupText("", 26, Font.Bold, Color.Bytes(178, 178, 178), 1.5f);
        var title = card.Item("ChampionLabel").High(62).PopupText("CHAMPION", 42, Font.Bold, Gold, 2);
        var (photo, initial) = Avatar(card.Item("AvatarStage").High(218));
        var player = card.Item("PlayerName").High(68).PopupText("Player", 46, Font.Bold, Color.White);
        var stats = card.Item("StatsRow").High(164).Row(16, expand: true);
        stats.GetOrAdd<LayoutHint>().FlexibleHeight = 0;
        var score = Stat(stats.Item("ScoreCard").Faced(Color.Bytes(22, 22, 22), Color.Bytes(255, 255, 255, 18), 1),
            "FINAL SCORE", Color.Bytes(145, 145, 145), 33, Color.White);
        var prize = Stat(stats.Item("PrizeCard").Faced(Color.Bytes(49, 38, 6), Golden(110), 1),
            "PRIZE WON", Color.Bytes(255, 218, 94), 35, Gold);
        card.Item("Message").High(62)
            .PopupText("Top of the leaderboard. Officially crowned.", 24, Font.Regular, Color.Bytes(190, 190, 190));
        var okay = card.Item("OkayButton").High(98).PopupKey("CONTINUE", 29, Gold, Ink, "Text");
        okay.Node.Shaded(Golden(38), 5);
        // Copies the present colours and changes three of them, so the other states keep theirs.
        okay.Colors = okay.Colors with
        {
            Hover = Color.Bytes(255, 238, 170),
            Pressed = Color.Bytes(224, 166, 0),
            Selected = Color.White,
        };
        // Runs last, when the whole tree exists, so that parts added above are within its reach.
        LegacyOverlayTheme.ApplyTree(popup);
        // Close, Leaderboard, Fine and the two callbacks stay null, which the pop-up allows for;
        // the continue button serves as Home.
        return new(card, photo, initial, eyebrow, title, player, score, prize, okay);
    }

    /// <summary>
    /// Takes alpha in bytes like the colours around it: 105 becomes about 0.41.
    /// </summary>
    static Color Golden(int alpha) => Gold.WithAlpha(alpha / 255f);

    /// <summary>
    /// The discs lie inside one another: 164 within 178 leaves a gold ring 7 wide. The photo and
    /// the initial fill the same clipped disc, and the pop-up decides between them through
    /// ShowPhoto.
    /// </summary>
    static (Picture Photo, Label Initial) Avatar(Node stage)
    {
        Disc(stage.Centred("AvatarGlow", 210, 210), Golden(60));
        var frame = Disc(stage.Centred("AvatarFrame", 178, 178), Gold);
        var avatar = Disc(frame.Centred("WinnerAvatar", 164, 164), Color.Bytes(26, 26, 26)).Carrying<ClipShape>();
        var photo = avatar.Filled("AvatarPhoto").Add<Picture>(picture => picture.TakesHits = false);
        var initial = avatar.Filled("AvatarInitial").PopupText("P", 62, Font.Bold, Color.Bytes(255, 244, 210));
        var badge = stage.Hung("RankBadge", Anchor.Middle, new(105, -65), new(94, 54));
        badge.Tint(Gold, corner: 27);
        badge.Filled("Label").PopupText("#1", 28, Font.Bold, Ink);
        return (photo, initial);
    }

    /// <summary>
    /// Returns the node and not its picture, so that further parts can be hung in it.
    /// </summary>
    static Node Disc(Node node, Color color)
    {
        node.Tint(color, corner: 30).Sprite = LudoMivelAAAHomeUiSpriteUtility.GetHomeRoundSlicedSprite(42);
        return node;
    }

    /// <summary>
    /// Only the value's label is returned, since the caption stays fixed. Both boxes take a share
    /// of 1 and so split the row evenly.
    /// </summary>
    static Label Stat(Node card, string caption, Color captionInk, float size, Color ink)
    {
        card.Share(width: 1).Column(7, Alignment.Center).Padded(14, 18, 14, 20);
        card.Item("Label").High(36).PopupText(caption, 19, Font.Bold, captionInk, 1.2f);
        return card.Item("Value").High(66).PopupText("0", size, Font.Bold, ink);
    }

    static Node Faced(this Node node, Color face, Color rim, float width)
    {
        node.Tint(face, corner: 26);
        return node.Add<Outline>(outline => (outline.Color, outline.Distance) = (rim, new(width, -width))).Node;
    }

    /// <summary>
    /// The drop is given as a positive number and negated here: 16 becomes an offset of (0, -16).
    /// </summary>
    static void Shaded(this Node node, Color color, float drop) =>
        node.Add<Shadow>(shadow => (shadow.Color, shadow.Distance) = (color, new(0, -drop)));
}
