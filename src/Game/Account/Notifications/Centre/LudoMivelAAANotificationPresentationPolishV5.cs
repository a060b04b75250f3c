namespace LudoMivel.Game;

/// <summary>Writes the open notification's texts, reference and status, whenever one of them changes.</summary>
[Single]
public sealed class LudoMivelAAANotificationPresentationPolishV5 : Component
{
    static readonly Color Gold = Color.Hex("#FFD52A"), Ink = Color.Hex("#0F0B02");
    static readonly Color ReadPill = Color.Hex("#2A2923"), ReadText = Color.Hex("#F2F0E9");

    Node? detailOverlay;
    (long, bool, string?, string?, string?, string?)? lastDetailKey;

    public static string ReferenceOf(LudoMivelAAANotificationItem item)
    {
        var payload = item.action_payload ?? new();
        (string Prefix, long Id)[] ids =
        [
            ("TXN", payload.transaction_id), ("DEP", payload.deposit_id), ("WDR", payload.withdrawal_id),
            ("MATCH", payload.match_id), ("EVENT", payload.event_id), ("TICKET", payload.ticket_id),
            ("OFFER", payload.offer_id), ("PACK", payload.coin_pack_id), ("NTF", item.id),
        ];
        var (prefix, id) = Array.Find(ids, known => known.Id > 0);
        return payload.order_ref.Or(id > 0 ? $"{prefix} #{id}" : "—");
    }

    /// <summary>Never just the title again.</summary>
    public static string MessageOf(LudoMivelAAANotificationItem item)
    {
        return Array.Find([item.detail_message, item.subtitle],
                text => !text.IsBlank() && !Bare(text).SameAs(Bare(item.title.Or("Notification"))))
            .Or("Open this notification to view the latest details.");

        static string Bare(string? text) => text.Or("").TrimEnd('.', '!', '?').Trim();
    }

    protected override void OnEnable() =>
        (detailOverlay, lastDetailKey) = (Node.MaybeBelow(NoticeWords.DetailName), null);

    protected override void OnLateUpdate()
    {
        if (detailOverlay is not { IsActive: true } || Get<LudoMivelAAANotificationsPanelController>() is not { } panel)
            lastDetailKey = null;
        else if (panel.TryGetActiveNoticeForPresentation(out var item))
        {
            var key = (item.id, item.is_read, item.title, item.subtitle, item.detail_message, item.time_label);
            if (key != lastDetailKey) Show(item);
            lastDetailKey = key;
        }
    }

    void Show(LudoMivelAAANotificationItem item)
    {
        Node.Inscribe("NotificationsDetailTitle", item.title.Or("Notification"));
        Node.Inscribe("NotificationsDetailMessage", MessageOf(item));
        Node.Inscribe("NotificationsDetailTime", item.time_label.Or("Just now"));
        Node.Inscribe("NotificationsDetailReference", ReferenceOf(item));
        Node.Inscribe("Channel", "In-app notification");
        var isRead = item.is_read;
        var status = Node.Inscribe("NotificationsDetailStatus", isRead ? "READ" : "UNREAD");
        if (status is null || ActivityPrototypeLayout.Owns(Node)) return;
        (status.Size, status.Font, status.Align) = (28, Font.Bold, TextAlign.Center);
        status.Color = isRead ? ReadText : Ink;
        if (status.Node.Parent is not { Name: "NotificationsDetailStatusPill" } pill) return;
        pill.Get<Picture>()?.Color = isRead ? ReadPill : Gold;
        pill.Get<Outline>()?.Color = isRead ? Color.White.WithAlpha(0.1f) : Gold.WithAlpha(0.48f);
    }
}
