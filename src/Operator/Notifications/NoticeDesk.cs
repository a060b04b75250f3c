namespace LudoMivel.Operator;

/// <summary>The operator's page sends a notification of any kind, to one player or to all.</summary>
public sealed class NoticeDesk(Players players, Notifications notifications) : IArea
{
    public const string SendPath = "operator/notify";

    /// <summary>Where a notification can lead, and the keys under which the words of its "detail" travel.</summary>
    public static readonly (string Action, string Detail)[] Kinds =
    [
        (Notice.Nowhere, "order_ref"), ("wallet", ""), ("deposit", "min_deposit"),
        ("deposit_offer", "offer_id min_deposit currency_code"),
        ("withdraw", ""), ("transaction_history", "order_ref"), ("game_history", ""), ("match_result", "match_id"),
        ("match", "match_id"), ("open_match", "mode_key"), ("duel", ""), ("arena", ""), ("practice", ""),
        ("global_combat", "event_id"), ("local_cup", "event_id"), ("mivelshop", ""), ("mivelshop_offers", "offer_id"),
        ("mivelshop_coins", "coin_pack_id"), ("gift_card", ""), ("airtime_data", ""), ("rewards", ""),
        ("referral", ""), ("profile", ""), ("settings", ""), ("maintenance", ""), ("support", ""),
        ("tickets", "ticket_id"), ("legal", ""), ("responsible_play", ""), ("home", ""), ("app_update", "url"),
    ];

    IEnumerable<Player> People => players.All().Where(player => !player.IsHouse);

    public void Map(Desk desk) => desk.Post(SendPath, Send, Access.Operator);

    public IEnumerable<Section> Sections() =>
    [
        new("Notifications", Section.Form("Send", SendPath,
            Section.Choice("player_id",
                [("0", "Everybody"), .. People.Select(player => ($"{player.Id}", player.Name))]),
            Section.Choice("category", Notice.Categories),
            Section.Input("title", "Title"), Section.Input("message", "Message", 36),
            Section.Choice("leads_to", Kinds.Select(kind =>
                (kind.Action, kind.Detail == "" ? kind.Action : $"{kind.Action} ({kind.Detail})"))),
            Section.Input("detail", "What the brackets name"), Section.Tick("promotion", "Promotion"),
            Section.Tick("tapped", "As if tapped outside the app")))
    ];

    object Send(Ask ask)
    {
        var action = ask.OneOf("leads_to", [.. Kinds.Select(kind => kind.Action)]);
        var notice = new Notice(ask.OneOf("category", Notice.Categories), ask.Needed("title"),
            ask.Needed("message", Bounds.LongText), action)
        {
            IsPromotion = ask.Flag("promotion") || Notice.Offers.Contains(action),
            IsTapped = ask.Flag("tapped"),
        };
        var keys = Kinds.First(kind => kind.Action == action).Detail.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (var (key, detail) in keys.Zip(ask.Text("detail").Split(' ', Math.Max(1, keys.Length))))
            if (detail != "") notice = notice.With(key, detail);
        Player[] wanted = ask.Int("player_id") is not 0 and var id ? [players.WithId(id)] : [.. People];
        return new
        { message = $"Sent to {wanted.Count(player => notifications.Tell(player, notice))} of {wanted.Length}." };
    }
}
