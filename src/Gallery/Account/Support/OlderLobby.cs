using static LudoMivel.Gallery.OlderSupportParts;

namespace LudoMivel.Gallery;

/// <summary>What the oldest support screens stand on: a column of buttons in place of the home they knew.</summary>
static class OlderLobby
{
    public static readonly Color Night = Color.Hex("#0A1628");

    /// <summary>Back taps the first of these buttons that is shown.</summary>
    public static (Node Frame, Node Lobby) Build(params string[] backButtons)
    {
        var frame = Zoomed(Canvas());
        App.Back.Add(frame.Add<FadeGroup>(), BackRanks.UtilityScene, () =>
        {
            var button = backButtons.SelectMany(name => Find.Named(name)).FirstOrDefault()?.Get<Button>();
            button?.OnSubmit();
            return button is not null;
        });
        var lobby = frame.Filled("Lobby").Column(14).Padded(20);
        lobby.Item("Title").High(80).Write("Home", 36, Font.Bold, AppVisualPalette.Text);
        return (frame, lobby);
    }

    public static Node Key(Node parent, string name, string caption) => Action(parent, name, caption, SurfaceLook.Navy);

    /// <summary>A page that hides what is under it.</summary>
    public static Node Cover(Node parent, string name, string title, string leave, string sign = "‹") =>
        Page(parent, name, title, leave, sign).Padded(20, 20, 20, 60).Tint(Night, takesHits: true).Box
            .Stretch(top: -40).Node;

    public static Label Line(Node parent, string name, string text = "", float size = 22) =>
        parent.Prose(name, text, size, Font.Regular, AppVisualPalette.Muted);

    /// <summary>A list covers the form that says so, the moment a ticket is filed.</summary>
    public static void SayNotSent(Node list) => Line(list, "NotSent", DeviceTickets.Saved, size: 19);

    public static Label Heading(Node parent, string name, string text = "") =>
        parent.Prose(name, text, 25, Font.Bold, AppVisualPalette.Text);

    public static Node Card(Node card) =>
        card.Column(6).Padded(18).Tint(Color.White.WithAlpha(0.08f), corner: 12, takesHits: true).Node;

    /// <summary>A question over its answer, named for the panels that copy it.</summary>
    public static Node Question(Node item)
    {
        Card(item).Tappable();
        var head = item.Item("Head").High(32);
        head.Filled("QuestionText", right: 36).Say("", 23, Font.Bold, Color.White, TextAlign.Left);
        head.Filled("ArrowText").Write("", 23, Font.Bold, AppVisualPalette.GoldRim, TextAlign.Right);
        Line(item.Item("Answer").Column(), "AnswerText");
        return item;
    }

    /// <summary>The scene begins with this button tapped.</summary>
    public static void StartWith(Node button) => button.Add<Opener>(it => it.Show = _ => Tap(button));

    public static void Tap(Node button) => button.Get<Button>()!.Clicked.Raise();
}
