namespace LudoMivel.Game;

/// <summary>A card that lies over a run's board: a title, a message and up to two ways on.</summary>
sealed class RunCard
{
    const float Width = 980, Margin = 52, Gap = 24, ButtonHeight = 120, HalfWidth = (Width - 2 * Margin - Gap) / 2;

    readonly Label title, message;
    readonly Node ways;
    readonly (Button Button, Label Label) first, second;

    /// <summary>What its objects are called.</summary>
    public sealed record Names(string Card = "Card", string Title = "Title", string Message = "Message",
        string First = "TryAgain", string Second = "GoHome");

    /// <summary>A button's words, and what it does.</summary>
    public readonly record struct Choice(string Label, Action Take);

    public RunCard(Node canvas, Names names)
    {
        Stage.InputIfMissing();
        Shade = canvas.Filled("Shade");
        Shade.Tint(AppVisualPalette.ModalScrim with { A = 0.86f }, takesHits: true);
        Card = canvas.Centred(names.Card, Width, 650).Column(Gap, Alignment.Top).Padded((int)Margin).Fitted();
        Card.Surface(SurfaceLook.Navy with { Radius = 44, Depth = AppVisualPalette.SurfaceDepth });
        var badge = Card.Item("Sign").High(136).Centred("Badge", 136, 136);
        badge.Surface(SurfaceLook.Navy with { Rim = AppVisualPalette.GoldRim, Radius = 68 });
        badge.Filled("Icon", 36, 36, 36, 36).Show("Emoji/f012").Color = AppVisualPalette.GoldRim;
        title = Card.Item(names.Title).Say("", 50, Font.Bold, AppVisualPalette.Text);
        message = Card.Item(names.Message).Say("", 36, Font.Medium, AppVisualPalette.Muted);
        ways = Card.Item("Ways").High(ButtonHeight + Gap);
        second = Way(names.Second, SurfaceLook.NavyButton, 0);
        first = Way(names.First, SurfaceLook.GoldButton, 1);
        BackListener.Ensure(canvas.Scene!, names.Card + "Back", BackRanks.Notice, GoBack);
    }

    public Node Shade { get; }
    public Node Card { get; }

    public void Show(string heading, string text, Choice? main = null, Choice? other = null)
    {
        title.Text = heading;
        Say(text);
        ways.Active = other is not null;
        Offer(first, main);
        Offer(second, other);
        second.Button.Box.SizeDelta = new(main is null ? Width - 2 * Margin : HalfWidth, ButtonHeight);
    }

    public void Say(string text) => message.Text = text;

    /// <summary>Takes the way out. The board beneath must not ask whether to quit.</summary>
    bool GoBack()
    {
        if (!Card.IsShown) return false;
        if (ways.Active) second.Button.Clicked.Raise();
        return true;
    }

    static void Offer((Button Button, Label Label) way, Choice? choice)
    {
        way.Button.Node.Active = choice is not null;
        way.Button.Clicked.RemoveAll();
        if (choice is not var (label, take)) return;
        way.Label.Text = label;
        way.Button.Clicked.Add(take);
    }

    (Button, Label) Way(string name, SurfaceLook look, int column)
    {
        var size = new Vector2(HalfWidth, ButtonHeight);
        var node = ways.Hung(name + "Button", Anchor.BottomLeft, new(column * (size.X + Gap), 0), size);
        return (node.Button(look, name, name + "Text", size: 36), node.GetBelow<Label>(inactive: true)!);
    }
}
