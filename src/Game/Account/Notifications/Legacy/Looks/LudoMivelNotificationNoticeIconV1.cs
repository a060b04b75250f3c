/*
 * Chooses the glyph of a notice card from the words its labels show. Refresh finds the icon's
 * label, joins the other labels' words into a signature and asks ResolveStyle for a style, which
 * sets the icon's font, colour and glyph. It runs when the component is enabled and then once per
 * Pause in the late update, and an unchanged signature ends it early. Styles has to be filled from
 * outside; while it is empty the icon is left alone.
 */
using static LudoMivel.Game.Legacy.NoticeIconKind;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Picks a card's glyph by the words on the card. Drawn icons replaced it; shown in "Legacy.Notifications.Icons".
/// </summary>
public sealed class LudoMivelNotificationNoticeIconV1 : Component
{
    /// <summary>
    /// In seconds of real time, so a card whose words change may show its former glyph for about
    /// that long.
    /// </summary>
    const float Pause = 0.2f;

    /// <summary>The kinds of a rule are tried in turn until one has a style.</summary>
    static readonly WordRules<NoticeIconKind[]> Rules = new(
        ("withdraw|payout|cashout|cash out", [Withdrawal, Wallet]),
        ("deposit|top up|top-up|funded|fund wallet", [Deposit, Wallet]),
        ("refund|reversal|reversed", [Refund, Wallet]),
        ("gift card|giftcard", [GiftCard, Reward]),
        ("airtime|data bundle|mobile data|data purchase", [AirtimeData, Wallet]),
        ("kyc|identity|verification|verify profile", [Kyc, Security]),
        ("security|device|login|password|suspicious", [Security]),
        ("support|ticket reply|ticket update|case update|agent replied", [Support]),
        ("global combat|worldwide", [GlobalCombat, Tournament, EventNotice]),
        ("local cup|ridero var|duruz evi|cedi cup|cefa cup|liberia cup|tournament|cup event",
            [Tournament, EventNotice]),
        ("practice|academy|graduation", [Practice, Reward]),
        ("refer|invite friend|invite reward", [Referral, Reward]),
        ("offer|promo|discount|special deal", [Offer, NoticeIconKind.Announcement]),
        ("app update|update available|new version|version available", [AppUpdate, NoticeIconKind.Announcement]),
        ("announcement|notice|maintenance", [NoticeIconKind.Announcement]),
        ("event|starts|starting|ended|settled|upcoming", [EventNotice]),
        ("reward|bonus|coin|prize", [Reward]),
        ("won|winner|victory|you win|1st place", [Win, Match]),
        ("lost|defeat|you lose", [Loss, Match]),
        ("match|duel|arena|game result", [Match]),
        ("success|completed|approved|credited", [Success]),
        ("failed|declined|warning|attention|action required|expired|cancelled|canceled", [Warning]),
        ("wallet|balance|payment|transaction|receipt", [Wallet]));

    [MayBeEmpty] public Label? noticeIconText;

    string? lastSignature;
    double nextRefreshAt;

    public List<IconStyle> Styles { get; set; } = [];

    /// <summary>
    /// Generic comes after the rule's kinds. For [Withdrawal, Wallet] with styles for Wallet and
    /// Generic only, the Wallet style is taken; null means that no kind in the row has a style.
    /// </summary>
    public IconStyle? ResolveStyle(string signature) => Rules.Of(signature, []).Append(Generic)
        .SelectMany(kind => Styles.Where(style => style.Kind == kind)).FirstOrDefault();

    /// <summary>
    /// A signature is never null, so clearing the last one makes the next Refresh go all the way
    /// even if the words are the same.
    /// </summary>
    protected override void OnEnable()
    {
        (lastSignature, nextRefreshAt) = (null, 0);
        Refresh();
    }

    protected override void OnLateUpdate()
    {
        if (App.Clock.RealTime < nextRefreshAt) return;
        nextRefreshAt = App.Clock.RealTime + Pause;
        Refresh();
    }

    /// <summary>
    /// Searches depth first, the root included, and stops at the first match; a null root gives
    /// null, which lets calls be nested.
    /// </summary>
    static Node? Named(Node? root, string name) => root is null || root.Name.SameAs(name) ? root
        : root.Children.Select(child => Named(child, name)).FirstOrDefault(found => found is not null);

    void Refresh()
    {
        // An icon that is already assigned is kept. Otherwise the label named "Icon" inside
        // "NoticeIcon" is preferred to the holder's first text.
        noticeIconText ??=
            Named(Named(Node, "NoticeIcon"), "Icon")?.Get<Label>() ?? Named(Node, "NoticeIcon")?.FirstText;
        if (noticeIconText is not { } icon) return;
        // The icon's own text is left out, or the glyph written below would change the signature
        // it was chosen by.
        var signature = string.Concat(Node.AllBelow<Label>(inactive: true)
            .Where(text => text != icon && !text.Text.IsBlank()).Select(text => " " + text.Text.Word()));
        if (signature == lastSignature) return;
        // Stored before a style is sought, so words without a style aren't tried again until they
        // change or the component is enabled anew. A style added later has to wait for that too.
        lastSignature = signature;
        if (ResolveStyle(signature) is not { } style) return;
        (icon.Font, icon.Color, icon.FontStyle, icon.Weight) = (style.Font ?? icon.Font, style.Color, default, 400);
        (icon.Wrap, icon.Overflow, icon.Align, icon.TakesHits) = (false, TextOverflow.Free, TextAlign.Center, false);
        if (style.Glyph != "") icon.Text = style.Glyph;
        (icon.Node.Parent is { } holder && holder.Name.SameAs("NoticeIcon") ? holder : Named(Node, "NoticeIcon"))
            ?.Active = true;
    }

    /// <summary>Without a glyph or a font the icon keeps its own.</summary>
    public sealed record IconStyle(NoticeIconKind Kind, string Glyph, Color Color, Font? Font = null);
}
