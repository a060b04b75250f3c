namespace LudoMivel.Game;

/// <summary>What the centre lets through.</summary>
sealed record NoticeFilter(string Category = "all", string Status = "all", string Time = "all", string Query = "")
{
    static readonly (string Label, string[] Words)[] Categories =
    [
        ("Wallet", ["wallet", "deposit", "withdraw", "payment", "mivelpay", "transaction", "airtime", "gift_card"]),
        ("Support", ["support", "ticket", "help"]),
        ("Match", ["match", "duel", "arena", "combat", "cup", "tournament", "game", "result", "refund"]),
        ("Reward", ["reward", "bonus", "prize", "referral", "streak", "mission"]),
    ];

    public static string CategoryOf(LudoMivelAAANotificationItem item)
    {
        var text = $"{item.category} {item.type} {item.action_type} {item.target_panel}".Word();
        return Array.Find(Categories, category => text.HoldsAny(category.Words)).Label ?? "System";
    }

    public bool Passes(LudoMivelAAANotificationItem item) =>
        (Category == "all" || CategoryOf(item).SameAs(Category)) && HasStatus(item) && IsInTime(item) && IsFound(item);

    bool HasStatus(LudoMivelAAANotificationItem item) => Status switch
    {
        "unread" => !item.is_read,
        "read" => item.is_read,
        "action" => LudoMivelNotificationActionRouter.HasAction(item),
        _ => true,
    };

    bool IsInTime(LudoMivelAAANotificationItem item)
    {
        var now = App.Clock.LocalNow;
        return NoticeTimes.Local(item.created_at) is not { } at || Time switch
        {
            "today" => at.Date == now.Date,
            "week" => at >= now.AddDays(-7),
            "month" => (at.Year, at.Month) == (now.Year, now.Month),
            _ => true,
        };
    }

    /// <summary>Also by the words that a player of another language sees.</summary>
    bool IsFound(LudoMivelAAANotificationItem item)
    {
        if (Query == "") return true;
        string?[] texts = [item.title, item.subtitle, item.detail_message, item.action_label, item.category, item.type];
        var shown = texts.Select(text => App.Wording.Translate?.Invoke(text ?? "", null));
        return string.Join(' ', [.. texts, $"{item.id}", .. shown]).Word().Contains(Query);
    }
}
