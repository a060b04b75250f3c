/*
 * Decides which notification cards a filter chip lets through, and paints a chip as chosen or not.
 * One table ties each chip's button name to its filter key and to the words that its filter looks
 * for. Matches finds the row by key and searches the item's own texts for those words, while
 * ApplyChipVisual works on the chip's node alone.
 */
namespace LudoMivel.Game;

/// <summary>The filter chips of a panel without a centre.</summary>
static class NoticeChips
{
    public static readonly (string Button, string Filter, string[] Words)[] All =
    [
        ("NotificationsFilter_All", "all", []),
        ("NotificationsFilter_Unread", "unread", []),
        ("NotificationsFilter_Matches", "match", ["match", "duel", "arena", "cup", "combat", "tournament", "game"]),
        ("NotificationsFilter_Wallet", "wallet",
            ["wallet", "deposit", "withdraw", "payment", "transaction", "airtime", "data", "gift"]),
        ("NotificationsFilter_Rewards", "reward",
            ["reward", "bonus", "refer", "mission", "streak", "offer", "shop", "coin"]),
        ("NotificationsFilter_System", "system",
        [
            "system", "security", "maintenance", "account", "profile", "support", "ticket", "responsible", "legal",
            "update",
        ]),
    ];

    public static bool Matches(string filter, Node card, LudoMivelAAANotificationItem? item)
    {
        if (filter == "unread") return NoticeCard.IsNoticeUnread(card);
        // A row without words and a key that has no row (Find then gives a default one, whose
        // Words is null) both fail the list pattern, so the card passes. The unread filter has no
        // words either and must be answered before this.
        return Array.Find(All, chip => chip.Filter == filter).Words is not [_, ..] words
            || $"{item?.type} {item?.category} {item?.action_type} {item?.target_panel} {item?.deep_link}".Word()
                .HoldsAny(words);
    }

    public static void ApplyChipVisual(Node? chip, bool active)
    {
        if (chip?.Get<LudoMivelNotificationControl3D>() is { } control) control.SetSelected(active);
        else if (chip is not null)
        {
            (chip.Get<Button>()?.TargetGraphic as Picture ?? chip.Get<Picture>())?.Color =
                active ? Color.Hex("#FFD52A") : Color.White.WithAlpha(0.055f);
            chip.Get<Outline>()?.Color = active ? new(1, 0.82f, 0, 0.34f) : Color.White.WithAlpha(0.08f);
            chip.GetBelow<Label>(inactive: true)?.Color = Color.Hex(active ? "#0F0B02" : "#C9C3CC");
        }
    }
}
