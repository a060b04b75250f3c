namespace LudoMivel.Game;

/// <summary>Fills a card of either design; it simply lacks the slots of the other.</summary>
static class NoticeCard
{
    public const string ActionButton = "Side/NoticeActionButton";

    /// <param name="isAuthored">Only texts are written.</param>
    public static void ConfigureCard(Node card, LudoMivelAAANotificationItem item, bool isAuthored)
    {
        (string Path, string? Text)[] slots =
        [
            ("Copy/Title", item.title), ("Copy/Sub", item.subtitle), ("Side/Time", item.time_label),
            ("NoticeIcon/Icon", item.icon), ("LiMain/LiTitle", item.title), ("LiMain/LiSub", item.subtitle),
            ("LiSide", item.time_label.IsBlank() ? item.action_label : item.time_label), ("LiIcon/Glyph", item.icon),
            ("Meta/ActionLabel", item.action_label), ("Meta/DetailMessage", item.detail_message),
            ("Meta/NotificationId", $"{item.id}"),
        ];
        foreach (var (path, text) in slots) card.InscribeSlot(path, text);
        if (!isAuthored) EnsureNoticeActionButton(card, item);
        card.InscribeSlot(ActionButton + "/Label", item.action_label.Or("View"));
        foreach (var label in card.EachBelow<Label>(inactive: true)) label.TakesHits = false;
        ShowRead(card, item.is_read, isAuthored ? null : item.is_read ? NoticePalette.Read : NoticePalette.Unread);
    }

    /// <summary>Without a palette the look stays.</summary>
    public static void ShowRead(Node card, bool isRead, NoticePalette? palette)
    {
        card.InscribeSlot("Meta/UnreadFlag", isRead ? "0" : "1");
        card.InscribeSlot("Copy/ReadStatus", isRead ? "READ" : "UNREAD");
        if (palette is null) return;
        card.Get<Picture>()?.Color = palette.Fill;
        card.Get<Outline>()?.Color = palette.Border;
        Ink(card, palette.Title, bold: !isRead, "Copy/Title", "LiMain/LiTitle");
        Ink(card, palette.Body, bold: false, "Copy/Sub", "LiMain/LiSub");
        Ink(card, palette.Status, bold: true, "Copy/ReadStatus");
        if (card.MaybeChild("Side") is not { } side) return;
        var dot = side.MaybeChild("UnreadDot") ?? side.MaybeChild("ReadDot")
            ?? side.Item("ReadDot").High(16).Wide(16).Carrying<Picture>();
        dot.Name = isRead ? "ReadDot" : "UnreadDot";
        dot.Get<Picture>()?.Color = palette.Dot;
    }

    public static bool IsNoticeUnread(Node card) => card.MaybeAt("Meta/UnreadFlag") is null
        ? card.MaybeAt("Side/UnreadDot") is not null
        : card.SlotText("Meta/UnreadFlag") != "0";

    /// <summary>For a list that brings no card to copy.</summary>
    public static Node CreateFallbackCard(Node container)
    {
        var card = container.Item("NotificationsNotice").FixedHeight(96).Wide(flexible: 1)
            .EnsureRow(12, Alignment.Left, new(12, 12, 10, 10));
        card.Tint(NoticePalette.Read.Fill).Node.Edged(NoticePalette.Read.Border, 1.5f).Tappable();
        AddText(card.Item("NoticeIcon").FixedSize(48, 48).Filled("Icon"), 22, bold: true, TextAlign.Center);
        var copy = card.Item("Copy").Column(8).FixedHeight(72).Wide(flexible: 1);
        AddText(copy.Item("Title"), 16, bold: true);
        AddText(copy.Item("Sub"), 12);
        var side = card.Item("Side").Column(8, Alignment.TopRight).FixedSize(108, 72);
        // The read dot stays a dot.
        side.Get<ColumnGroup>()!.ExpandWidth = false;
        AddText(side.Item("Time"), 11, bold: true, TextAlign.Right);
        var meta = card.Item("Meta").Hidden();
        foreach (var name in (string[])["ActionLabel", "DetailMessage", "UnreadFlag", "NotificationId"])
            AddText(meta.Item(name), 10);
        return card;
    }

    static void EnsureNoticeActionButton(Node card, LudoMivelAAANotificationItem item)
    {
        if (card.MaybeChild("Side") is not { } side) return;
        if (card.MaybeAt(ActionButton) is not { } button)
        {
            (button = side.Item("NoticeActionButton").FixedSize(100, 34)).MoveFirst();
            AddText(button.Filled("Label", 6, 2, 6, 2), 12);
        }
        button.Pressable().Get<Picture>()!.Color = NoticePalette.Unread.Status;
        Ink(button, Color.Hex("#09090D"), bold: true, "Label");
        if (button.MaybeChild("Label")?.Get<Label>() is { } label)
            (label.Align, label.Wrap, label.Overflow, label.Sense) =
                (TextAlign.Center, false, TextOverflow.Ellipsis, "button");
        button.Active = LudoMivelNotificationActionRouter.HasAction(item) || !item.action_label.IsBlank();
    }

    static void AddText(Node node, float size, bool bold = false, TextAlign align = TextAlign.Left)
    {
        var label = node.Write("", size, bold ? Font.Bold : Font.Regular, Color.White, align);
        label.Overflow = TextOverflow.Ellipsis;
    }

    static void Ink(Node card, Color color, bool bold, params ReadOnlySpan<string> paths)
    {
        foreach (var path in paths)
            if (card.MaybeAt(path)?.Get<Label>() is { } label)
                (label.Color, label.Font) = (color, bold ? Font.Bold : Font.Regular);
    }
}
