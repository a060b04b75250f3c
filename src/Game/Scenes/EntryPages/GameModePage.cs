using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>Builds the frame of a mode's page, and the pieces that its forms share.</summary>
public sealed class GameModePage
{
    readonly Node safe, header, dock, footer;
    readonly Graphic background;

    public GameModePage(Node root, string title, string subtitle)
    {
        background = root.Filled("Background").Show("LudoMivelFullPhoneBackground", takesHits: true);
        ((Picture)background).KeepAspect = false;
        safe = root.Filled("Safe");
        var viewport = safe.Item($"{root.Name}Scroll").Filled("Viewport").Clipped();
        viewport.Tint(Color.Clear, takesHits: true);
        Content = viewport.Topped("PageContent", 0);
        Scroll = viewport.Parent!.Add<ScrollView>(view => (view.Viewport, view.Content) = (viewport.Box, Content.Box));
        header = safe.Item("PageHead");
        Back = IconButton(Page.Placed(header, "PageBackButton", 20, 24, 44, 44), ActivityPrototypeIcon.Kind.Back);
        Info = IconButton(Page.Placed(header, "PageInfoButton", 366, 24, 44, 44), ActivityPrototypeIcon.Kind.Info);
        Title = Text(Page.Placed(header, "Title", 72, 28, 286, 28), title, 22, 700, White, TextAlign.Center);
        Subtitle = Text(Page.Placed(header, "Line", 72, 56, 286, 19), subtitle, 13, 400, Muted, TextAlign.Center);
        dock = safe.Item("Dock");
        Action = Page.Button(Page.Placed(dock, "PagePlayButton", 20, 10, 390, 50), 16, gold: true);
        Note = Text(dock.Item("DockLine"), "", 12, 400, Muted, TextAlign.Top);
        footer = safe.Item("Foot");
        Text(Page.Filled(footer, "Line"), "18+ · Play responsibly", 11, 400, Muted.WithAlpha(0.6f), TextAlign.Center);
    }

    public PrototypePage Page { get; } = new();
    public ScrollView Scroll { get; }
    public Node Content { get; }
    public Node Dock => dock;
    public Button Back { get; }
    public Button Info { get; }
    public Button Action { get; }
    public Label Title { get; }
    public Label Subtitle { get; }
    public Label Note { get; }

    public GameModePrototypeLayout Around(GameModeForm form) => new()
    {
        Page = Page,
        Safe = safe.Box,
        Header = header.Box,
        Dock = dock.Box,
        Footer = footer.Box,
        Scroll = Scroll,
        Background = background,
        Note = Note,
        Form = form,
    };

    public Label Text(Node node, string text, float size, int weight, Color color, TextAlign align = TextAlign.Left)
    {
        var label = Page.Write(node, size, weight, color, align);
        (label.Text, label.Markup) = (text, false);
        return label;
    }

    public Node Card(string name) => Page.Face(Content.Item(name)).Node;

    /// <summary>A heading with a hint at its right.</summary>
    public (Node Row, Label Title, Label Hint) Section(string name, string title, string hint = "")
    {
        var row = Content.Item(name);
        return (row, Text(Page.Placed(row, "Heading", 0, -3, 200, 22), title, 16, 700, White),
            Text(Page.Placed(row, "Aside", 186, -1, 200, 19), hint, 12, 400, Muted, TextAlign.Right));
    }

    /// <summary>The hero card with a mode's picture; the picture's rectangle comes back.</summary>
    public Engine.Box Art(Node hero, string picture)
    {
        var art = Page.Placed(hero, "Art", 125, 12, 140, 132);
        art.Add<RoundedHeroMask>().TakesHits = false;
        art.Add<ClipShape>().ShowsGraphic = false;
        art.Filled("Picture").Show(picture);
        return art.Box;
    }

    public Button RulesCard(string title, string line)
    {
        var card = Content.Item("PageRulesButton");
        var button = Page.IconButton(card);
        Icon(Page.Placed(card, "Icon", 18, 23, 24, 24), ActivityPrototypeIcon.Kind.Info);
        Text(Page.Placed(card, "Title", 56, 14, 316, 22), title, 15, 600, White);
        Text(Page.Placed(card, "Subtitle", 56, 37, 316, 19), line, 12, 400, Muted);
        return button;
    }

    public Button IconButton(Node node, ActivityPrototypeIcon.Kind kind)
    {
        Icon(Page.Filled(node, "Icon", 11, 11, 11, 11), kind);
        return Page.IconButton(node);
    }

    static void Icon(Node node, ActivityPrototypeIcon.Kind kind) =>
        node.Add<ActivityPrototypeIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, Gold, false));
}
