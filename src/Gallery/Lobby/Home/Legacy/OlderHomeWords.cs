using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>What the scenes of the older lobbies are made of.</summary>
static class OlderHomeWords
{
    public static readonly Color Night = Color.Hex("#0B1626"), Yellow = Color.Hex("#FFD52A");

    /// <summary>
    /// A safe area without today's home, on a line to the operator that also serves the contests' scenes.
    /// </summary>
    public static Node Page()
    {
        Stage.Input();
        var canvas = Stage.Canvas(LudoMivelHomeSystem.TopName).Carrying<FitWholePage>().Carrying<OwnColours>().Backed();
        var safe = canvas.Filled("SafeAreaRoot").Carrying<SafeAreaFitter>();
        safe.Item(LudoMivelHomeSystem.BackendBridgeName)
            .Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load()).Node
            .Carrying<LudoMivelLocalCupEventService>().Carrying<LudoMivelLocalCupActionService>()
            .Add<LudoMivelSceneFlowRouter>();
        return safe;
    }

    /// <summary>A safe area over home and under the match-flow sheet.</summary>
    public static Node Over() => new Node("OlderCanvas").Layered(CanvasOrders.UtilityScene).Carrying<OwnColours>()
        .Filled("Safe").Carrying<SafeAreaFitter>();

    /// <summary>The hub that lasts from scene to scene, with its toasts.</summary>
    public static Node Hub(Action<Node>? managers = null)
    {
        var hub = new Node("GameManager").Layered(CanvasOrders.Banner).Carrying<OwnColours>();
        managers?.Invoke(hub);
        hub.Footed("ToastManager", 400, up: 150).Add<ToastManager>();
        return hub.Carrying<GameManager>();
    }

    public static Node Sheet(Node parent, string name) => parent.Filled(name).Tint(Night, takesHits: true).Node;

    /// <summary>Shows it, over a button that brings it back; Back presses its first button.</summary>
    public static Node Reopenable(Node panel) => OverItsButton(panel.Carrying<BackCloses>());

    public static Node OverItsButton(Node panel)
    {
        var open = panel.Parent!.Centred("OpenButton", 520, 130);
        open.Button(SurfaceLook.GoldButton, "Open").Calling(() => panel.Active = true);
        open.FirstText!.Sense = "button";
        open.MoveFirst();
        panel.Active = true;
        return panel;
    }

    /// <summary>Makes this a dim with a card; what comes back is the card's column.</summary>
    public static Node Dialog(Node overlay, string name, string title, string body)
    {
        overlay.Carrying<FadeGroup>().Filled(name + "DimButton", -400, -400, -400, -400)
            .Tint(Color.Black.WithAlpha(0.7f)).Node.Tappable().ShowsState = false;
        var card = overlay.Centred(name + "Sheet", 920, 0).Column(32).Padded(56).Fitted();
        card.Surface(SurfaceLook.Navy, takesHits: true);
        card.OlderLine(name + "TitleText", title, 56, GoldRim);
        card.Paragraph(name + "BodyText", body, 40);
        return card;
    }

    extension(Node node)
    {
        public Label OlderLine(string name, string text, float size, Color color, TextAlign align = TextAlign.Left) =>
            node.Item(name).High(size * 1.4f).Say(text, size, Font.Bold, color, align);

        /// <summary>A card in a row: a caption over a value.</summary>
        public Node Tile(string name, string caption, string valueName, string value = "")
        {
            var tile = node.Item(name).Share(1).Surface(SurfaceLook.Navy).Node;
            tile.Between("Caption", 0.06f, 0.55f, 0.94f, 0.88f).Say(caption, 32, Font.Bold, Muted);
            tile.Between(valueName, 0.06f, 0.12f, 0.94f, 0.55f).Say(value, 48, Font.Bold, GoldRim);
            return tile;
        }

        /// <summary>A button in a row.</summary>
        public Button OlderKey(string name, string text) =>
            node.Item(name).Share(1).Button(SurfaceLook.NavyButton, text, size: 34);

        public Button ButtonAt(string name) => node.FindBelow(name)!.Get<Button>()!;

        public Label LabelAt(string name) => node.FindBelow(name)!.Get<Label>()!;
    }
}
