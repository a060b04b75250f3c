namespace LudoMivel.Operator;

/// <summary>
/// What a player is told, in English: the app has the French. A list shows 72 letters of the message.
/// </summary>
/// <param name="Category">One of <see cref="Categories"/>: the tab under which the app lists it.</param>
/// <param name="Action">Where it leads: an action key such as "tickets", or a "ludomivel://" link.</param>
public sealed record Notice(string Category, string Title, string Message, string Action = Notice.Nowhere)
{
    public const string Wallet = "wallet", Match = "match", Reward = "reward", Support = "support", System = "system";
    public const string Nowhere = "show_message";

    public static readonly string[] Categories = [System, Wallet, Match, Reward, Support];

    /// <summary>The actions that lead to one.</summary>
    public static readonly string[] Offers = ["deposit_offer", "mivelshop_offers", "mivelshop_coins"];

    /// <summary>What the action needs, by the app's keys: "match_id", "ticket_id", "order_ref".</summary>
    public Dictionary<string, string> Payload { get; init; } = [];

    /// <summary>It invites the player to play or pay, so nobody gets it who opted out or is on a break.</summary>
    public bool IsPromotion { get; init; }

    /// <summary>The player's switch for it. No player has one named "System", so that news always comes.</summary>
    internal string Preference => Offers.Contains(Action) ? "Offers" : Action == "responsible_play" ? "ResponsiblePlay"
        : Category switch
        {
            Wallet => "Wallet",
            Match => "Matches",
            Reward => "Rewards",
            Support => "Support",
            _ => "System",
        };

    /// <summary>The app says it by itself, and a push would say it again.</summary>
    public bool IsOnlyListed { get; init; }

    /// <summary>The push arrives as one that was tapped: the desktop itself shows none outside the app.</summary>
    public bool IsTapped { get; init; }

    /// <summary>On its button, where the app's own word for the action would not fit.</summary>
    public string ActionLabel { get; init; } = "";

    public Notice With(string key, object value) => this with { Payload = new(Payload) { [key] = $"{value}" } };

    /// <summary>The same keys serve in a list and in a push.</summary>
    internal Dictionary<string, string> Fields() => new()
    {
        ["title"] = Title,
        ["message"] = Message,
        ["type"] = Category,
        ["category"] = Category,
        ["action_label"] = ActionLabel,
        [Action.Contains("://") ? "deep_link" : "action_type"] = Action,
    };
}
