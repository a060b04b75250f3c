namespace LudoMivel.Game;

/// <summary>The frame of the support centre: its titles, its two home views, its search and its topic picker.</summary>
public sealed class SupportPrototypeLayout
{
    public static readonly (string Key, string Caption)[] Topics =
    [
        ("SupportTicketOption_Payment", "Payments"), ("SupportTicketOption_Game", "Matches"),
        ("SupportTicketOption_Reward", "Rewards"), ("SupportTicketOption_Account", "Account"),
        ("SupportTicketOption_Other", "Other"),
    ];

    public Node header = null!, homeRoot = null!, botRoot = null!, topicPicker = null!, searchEmpty = null!;
    public Label heading = null!, subtitle = null!, topicCaption = null!;
    public List<Node> articleRows = [];

    /// <summary>The chat is up in place of the help home.</summary>
    public bool Bot => botRoot.Active;

    /// <summary>The layout that owns an object; none on an older screen.</summary>
    public static SupportPrototypeLayout? For(Node node) =>
        node.GetAbove<LudoMivelAAASupportCenterV3Controller>(inactive: true)?.prototype;

    /// <param name="page">Empty on the overview.</param>
    public void Apply(string page, bool bot)
    {
        (homeRoot.Active, botRoot.Active) = (!bot, bot);
        (header.Active, topicPicker.Active) = (page != SupportPages.Detail, false);
        (heading.Text, subtitle.Text) = page switch
        {
            SupportPages.Form => ("Open a ticket", "We're here to listen"),
            SupportPages.List => ("My tickets", "Your requests and replies"),
            _ when bot => ("MivelBot", "Your support assistant"),
            _ => ("Support Center", "Help with your account, payments and matches"),
        };
    }

    /// <summary>Looks into closed answers too, in English and in the words that are shown.</summary>
    public void Filter(string query)
    {
        bool Holds(string text) => text.Contains(query.Trim(), StringComparison.OrdinalIgnoreCase);
        foreach (var row in articleRows)
            row.Active = row.AllBelow<Label>(inactive: true).Exists(label => Holds(label.Text) || Holds(label.Shown));
        searchEmpty.Active = !articleRows.Exists(row => row.Active);
    }

    public void ToggleTopic() => topicPicker.Active = !topicPicker.Active;

    public void CloseTopic() => topicPicker.Active = false;

    public void ShowTopic(string chosen)
    {
        CloseTopic();
        foreach (var (key, caption) in Topics)
        {
            var option = topicPicker.FindBelow(key)!;
            option.Get<ProfileCardSurface>()!.Gold = key == chosen;
            option.GetBelow<Label>(inactive: true)!.Color = key == chosen ? Color.Black : ActivityPrototypeLayout.White;
            if (key == chosen) topicCaption.Text = caption;
        }
    }
}
