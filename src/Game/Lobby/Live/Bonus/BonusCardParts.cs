namespace LudoMivel.Game;

/// <summary>The objects of the daily bonus card, by any of the names that they have had.</summary>
sealed class BonusCardParts
{
    static readonly string[] RootNames = ["DailyBonusCard", "DailyBonusRoot", "DailyBonusPanel", "DailyBonusRow"];

    public BonusCardParts(Node own)
    {
        Root = RootNames.Contains(own.Name) ? own
            : Named(Find.Nodes().ToList(), RootNames) ?? Named(Find.Nodes(inactive: true).ToList(), RootNames);
        var card = Root ?? own;
        Title = Below<Label>(card, "BonusTitle", "BonusTitleText", "DailyBonusTitle", "DailyBonusTitleText", "Title",
            "TitleText");
        Sub = Below<Label>(card, "BonusSub", "BonusSubText", "DailyBonusSub", "DailyBonusSubtitle",
            "DailyBonusSubtitleText", "Subtitle", "SubtitleText", "SubText");
        Button = Below<Button>(card, "DailyBonusClaimButton", "BonusClaimButton", "ClaimButton", "ShareButton",
            "DailyBonusButton", "ActionButton", "DailyBonusCard") ?? card.Get<Button>();
        ButtonText = Below<Label>(Button?.Node ?? card, "ClaimButtonText", "DailyBonusButtonText", "ButtonText",
            "ActionButtonText", "ShareButtonText", "Text", "Label");
        Status = Below<Label>(card, "DailyBonusStatusText", "BonusStatusText", "StatusText");
    }

    public Node? Root { get; }
    public Label? Title { get; }
    public Label? Sub { get; }
    public Button? Button { get; }
    public Label? ButtonText { get; }
    public Label? Status { get; }

    static T? Below<T>(Node root, params string[] names) where T : Component =>
        Named(root.AllBelow<T>(inactive: true).ConvertAll(part => part.Node), names)?.Get<T>();

    static Node? Named(List<Node> nodes, string[] names) => names
        .Select(name => nodes.Find(node => node.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))
        .FirstOrDefault(node => node is not null);
}
