/*
 * Holds the layout recipes for cards known by name or place, and runs them. Of picks the recipe
 * and LayOut applies it: hide graphics, face inner parts, place parts, size texts, then run the
 * card's own Then step for what a table cannot say, such as moving long copy into a scroll view.
 * The presentation component and the faces must already be on the card, because some Then steps
 * use them. SizeTexts can also be run alone, for a card whose width has changed.
 */
using static LudoMivel.Game.OverlayFaces;

namespace LudoMivel.Game;

/// <summary>
/// How the overlay theme lays out one known card: places in fractions of it, sizes for a width of 900.
/// </summary>
sealed partial record OverlayKind(float Height = 0, bool IsSpecial = true)
{
    /// <summary>
    /// No height is given for the banner, so the theme does not fit it; its Then sets the parent's
    /// height instead.
    /// </summary>
    static readonly OverlayKind DeviceLinked = new(1160, IsSpecial: false), Banner = new()
    {
        Places =
        [
            ("NotificationIcon", 0.035f, 0.64f, 0.065f, 0.25f), ("TitleText", 0.13f, 0.66f, 0.66f, 0.25f),
            ("BodyText", 0.13f, 0.1f, 0.63f, 0.5f), ("ViewButton", 0.8f, 0.12f, 0.16f, 0.28f),
            ("CloseButton", 0.89f, 0.68f, 0.075f, 0.25f),
        ],
        Sizes = [("TitleText", 32), ("BodyText", 27)],
        Then = (card, scale) =>
        {
            card.Box.Parent?.SetHeight(240 * scale);
            // Runs after the general button pass, so this size holds: 72 at scale 1, and 64 at
            // scale 0.5, where 36 is under the limit.
            SquareClose(card.MaybeBelow("CloseButton"), Math.Clamp(72 * scale, 64, 88));
        },
    };

    /// <summary>
    /// Looked up by exact name. Apart from the two above, a card not listed gets the general
    /// styling without places or sizes.
    /// </summary>
    static readonly Dictionary<string, OverlayKind> Named = new()
    {
        ["InfoOverlaySheet"] = new(1260, IsSpecial: false),
        ["SettingsV3LanguagePanel"] = new() { Then = (panel, _) => RebuildOlderLanguagePage(panel) },
        ["MatchFlowCountdownCard"] = new(620)
        {
            Unseen = ["TopBand"],
            OtherTexts = 24,
            Sizes = [("Number", 100), ("Title", 42), ("Status", 30)],
        },
        ["OfferCard"] = new(1040)
        {
            Unseen = ["TopAccent"],
            Places =
            [
                ("Minimum", 0.08f, 0.305f, 0.84f, 0.07f), ("DepositNowButton", 0.07f, 0.155f, 0.86f, 0.105f),
                ("NotNowButton", 0.07f, 0.045f, 0.86f, 0.075f),
            ],
            Sizes =
            [
                ("Kicker", 25), ("Title", 46), ("Bonus", 68), ("Message", 38), ("Minimum", 32),
                ("DepositNowButton", 34), ("NotNowButton", 30),
            ],
            Then = (card, _) =>
            {
                // Scroll runs first, as an argument, so the view exists before Flow moves the
                // message into it.
                Flow(Scroll(card, "OfferCopyScroll", 0.08f, 0.405f, 0.84f, 0.225f), card, "Message");
                card.Get<OverlayPanelPresentation>()!.LayoutOfferHeader();
            },
        },
        ["WinnerAnnouncementCard"] = new(1300)
        {
            Unseen = ["TopGoldBar", "BottomGoldBar"],
            Faced = ["OfficialWinnerBadge"],
            Places = [("OkayButton", 0.07f, 0.045f, 0.86f, 0.09f)],
            Sizes = [("EventText", 28), ("ChampionLabel", 42), ("PlayerName", 46), ("Message", 28), ("OkayButton", 34)],
            Then = (card, _) => Winner(card),
        },
        ["MatchLeftCard"] = new(680)
        {
            Unseen = ["GoldAccent", "Status"],
            Places =
            [
                ("Title", 0.08f, 0.8f, 0.84f, 0.12f), ("Status", 0.1f, 0.22f, 0.8f, 0.075f),
                ("OkayButton", 0.08f, 0.06f, 0.84f, 0.13f),
            ],
            Sizes = [("Title", 50), ("Message", 38), ("Detail", 33), ("StatusText", 25), ("OkayButton", 34)],
            Then = (card, _) => Left(card),
        },
        ["ReconnectCard"] = new(540)
        {
            Unseen = ["GoldAccent", "StatusPill"],
            Places =
            [
                ("ReconnectSpinner", 0.44f, 0.76f, 0.12f, 0.19f), ("ReconnectTitle", 0.07f, 0.585f, 0.86f, 0.12f),
                ("StatusPill", 0.08f, 0.085f, 0.84f, 0.12f),
            ],
            Sizes = [("ReconnectTitle", 46), ("ReconnectMessage", 36), ("StatusText", 25)],
            Then = (card, _) =>
                Flow(Scroll(card, "ReconnectCopyScroll", 0.08f, 0.3f, 0.84f, 0.23f), card, "ReconnectMessage"),
        },
    };

    /// <summary>
    /// Searched beside the card, among its parent's children, not inside it.
    /// </summary>
    static readonly string[] Surroundings =
        ["CardShadow", "Shadow", "CardBorder", "ChampionGlowOuter", "ChampionGlowInner"];

    /// <summary>
    /// Only the named part's own graphic is switched off; its children can still show.
    /// </summary>
    string[] Unseen { get; init; } = [];
    string[] Faced { get; init; } = [];
    (string Name, float X, float Y, float Width, float Height)[] Places { get; init; } = [];
    (string Name, float Size)[] Sizes { get; init; } = [];
    float OtherTexts { get; init; }
    Action<Node, float>? Then { get; init; }

    /// <summary>
    /// A plain "Card" or "Banner" counts only under the right ancestor; null means no recipe.
    /// </summary>
    public static OverlayKind? Of(Node card) => OverlayCandidates.IsBanner(card) ? Banner
        : card.Name == "Card" && OverlayCandidates.IsUnder(card, "DeviceLinkedOverlay") ? DeviceLinked
        : Named.GetValueOrDefault(card.Name);

    /// <summary>
    /// Turns a corner and a size into two edges: 0.08 and 0.84 across become 0.08 to 0.92. A null
    /// node passes through, so optional parts need no check.
    /// </summary>
    public static Node? Put(Node? node, float x, float y, float width, float height) =>
        node?.Spanning(x, y, x + width, y + height);

    public static void Type(Label? text, float size)
    {
        if (text != null) (text.AutoSize, text.Size, text.Wrap) = (false, size, true);
    }

    public void LayOut(Node card, float scale)
    {
        foreach (var name in Unseen) card.MaybeBelow(name)?.Get<Graphic>()?.Enabled = false;
        foreach (var name in Surroundings) card.Parent?.MaybeChild(name)?.Get<Graphic>()?.Enabled = false;
        foreach (var part in Faced.Select(card.MaybeBelow).OfType<Node>()) Face(part);
        foreach (var (name, x, y, width, height) in Places) Put(card.MaybeBelow(name), x, y, width, height);
        SizeTexts(card, scale);
        Then?.Invoke(card, scale);
    }

    public void SizeTexts(Node card, float scale)
    {
        // The general size comes first, so that Sizes can overrule it: in the countdown, texts get
        // 24 and then Number gets 100, times the scale.
        if (OtherTexts > 0) card.AllBelow<Label>(inactive: true).ForEach(text => Type(text, OtherTexts * scale));
        foreach (var (name, size) in Sizes) Type(card.MaybeBelow(name)?.GetBelow<Label>(inactive: true), size * scale);
    }

    /// <summary>What comes back is its content.</summary>
    static Node Scroll(Node card, string name, float x, float y, float width, float height)
    {
        var content = Put(card.Item(name), x, y, width, height)!.Scrolling(24);
        content.GetAbove<ScrollView>(inactive: true)!.Movement = ScrollMovement.Clamped;
        return content;
    }

    static void Flow(Node content, Node card, params string[] names)
    {
        foreach (var text in names.Select(name => card.MaybeBelow(name)?.Get<Label>()).OfType<Label>())
        {
            // The scroll view takes the place of its texts, so the card still reads from top to bottom.
            content.GetAbove<ScrollView>(inactive: true)!.Node.SiblingIndex = text.Node.SiblingIndex;
            // The sibling index is read above, before this move gives the text a new one.
            text.Node.SetParent(content);
            (text.Align, text.TakesHits) = (TextAlign.Top, false);
            text.Box.HangFromTop().Put(Vector2.Zero, Vector2.Zero).Scale = Vector2.One;
        }
    }

    static void Winner(Node card)
    {
        card.Get<LayoutGroup>()?.Enabled = false;
        // Gathered into an array before the scroll view joins the card and rows leave it. Rows
        // without a LayoutHint, or ignored by layout, stay on the card.
        Node[] rows =
            [.. card.Children.Where(row => row.Get<LayoutHint>() is { Ignore: false } && row.Name != "OkayButton")];
        var content = Scroll(card, "WinnerCopyScroll", 0.055f, 0.18f, 0.89f, 0.775f);
        foreach (var row in rows) row.SetParent(content);
    }

    /// <summary>A status that only repeats the eyebrow or the title leaves its room to the words.</summary>
    static void Left(Node card)
    {
        card.MaybeBelow("Eyebrow")?.Active = false;
        var status = card.MaybeBelow("StatusText")?.Get<Label>();
        // Blank text, "match update" or the title's own words hide the status; so does a missing
        // label.
        var isShown = status?.Text.Word() is { Length: > 0 } words and not "match update"
            && words != card.MaybeBelow("Title")?.Get<Label>()?.Text.Word();
        card.MaybeBelow("Status")?.Active = isShown;
        status?.Color = LegacyOverlayTheme.Muted;
        // A shown status reaches up to 0.295, so the copy starts at 0.325; without it, the copy
        // starts at 0.23. The top stays at 0.77, for heights of 0.445 and 0.54.
        var foot = isShown ? 0.325f : 0.23f;
        Flow(Scroll(card, "MatchUpdateCopyScroll", 0.08f, foot, 0.84f, 0.77f - foot), card, "Message", "Detail");
    }
}
