namespace LudoMivel.Game;

/// <summary>The objects of the mode information sheet, on a canvas of their own that goes with the scene.</summary>
sealed class ModeInfoSheet
{
    static readonly Color Gold = Color.Hex("#FFD21E"), Brown = Color.Hex("#2B2113");

    readonly Node sheet, content;
    readonly Label title, subtitle;
    readonly Button rulesTab, tiersTab;
    readonly ScrollView scroll;

    public ModeInfoSheet(Action close, Action<string> showTab)
    {
        Root = new Node("LudoMivelModeInfoOverlay").Layered(CanvasOrders.ModeInfo).Carrying<FadeGroup>();
        Root.Filled("InfoOverlayScrim").Tint(Color.Black.WithAlpha(0.72f)).Node.Tappable().Calling(close)
            .ShowsState = false;
        var screen = App.Screen.Size / Root.Get<CanvasScaler>()!.Scale;
        sheet = Root.Hung("InfoOverlaySheet", Anchor.Bottom, new(0, 120),
            new(Math.Min(screen.X - 70, 920), Math.Min(screen.Y * 0.72f, 1260))).Column(16).Padded(24, 24, 24, 22);
        sheet.Tint(Color.Hex("#17120A"), corner: 30, takesHits: true);

        var header = Strip("InfoOverlayHeader", 104);
        var words = header.Item("InfoOverlayTitleWrap").Share(width: 1).Column(2).Padded(left: 16);
        title = words.Item("InfoOverlayTitle").High(58).Say("Rules", 42, Font.Bold, Color.White, TextAlign.Left);
        subtitle = words.Item("InfoOverlaySubtitle").High(42)
            .Say("", 28, Font.Regular, Color.White.WithAlpha(0.68f), TextAlign.Left);
        header.Item("InfoOverlayCloseButton").Wide(96, least: 96).PopupKey("X", 26, Brown, Color.White).Calling(close);

        var tabs = Strip("InfoOverlayTabs", 96);
        rulesTab = tabs.Item("InfoOverlayRulesTab").Share(width: 1).PopupKey("Rules", 28, Gold, Color.Black)
            .Calling(() => showTab("rules"));
        tiersTab = tabs.Item("InfoOverlayTiersTab").Share(width: 1).PopupKey("Prize Tiers", 28, Brown, Color.White)
            .Calling(() => showTab("tiers"));

        var list = sheet.Item("InfoOverlayScroll").Share(height: 1);
        list.GetOrAdd<LayoutHint>().MinHeight = 360;
        content = list.Scrolling(12).Padded(16, 18, 16, 16);
        scroll = list.Get<ScrollView>()!;
        scroll.Sensitivity = 28;
        LegacyOverlayTheme.ApplyTree(Root);
    }

    public Node Root { get; }

    public void Render(ModeInfoData data, bool tiers)
    {
        while (content.ChildCount > 0) content.Child(content.ChildCount - 1).DestroyNow();
        (title.Text, subtitle.Text) = ($"{data.Title} - {(tiers ? "Prize Tiers" : "Rules")}", data.Subtitle);
        Mark(rulesTab, !tiers);
        Mark(tiersTab, tiers);
        foreach (var row in tiers ? data.Tiers : data.Rules) Add(row, tiers);
        Layout.Rebuild(sheet.Box);
        scroll.Stop();
        content.Box.Position = Vector2.Zero;
    }

    static void Mark(Button tab, bool active)
    {
        tab.Get<Picture>()!.Color = active ? AppVisualPalette.GoldTop : AppVisualPalette.NavyTop;
        tab.Node.GetBelow<Label>()!.Color = active ? Color.Black : Color.White;
        LegacyOverlayTheme.StyleChoice(tab, active);
    }

    Node Strip(string name, float height)
    {
        var strip = sheet.Item(name).High(height).Row(12);
        var hint = strip.Get<LayoutHint>()!;
        (hint.MinHeight, hint.FlexibleHeight) = (height, 0);
        return strip;
    }

    void Add(InfoRow info, bool tiers)
    {
        var row = content.Item("InfoOverlayRow").Column(4, Alignment.Left).Padded(18, 14, 18, 14);
        row.Add<LayoutHint>().MinHeight = tiers ? 140 : 172;
        row.Tint(Color.White.WithAlpha(0.05f), corner: 20);
        LegacyOverlayTheme.StyleSurface(row);
        Text("Title", info.Title, 38, Font.Bold, Color.White);
        Text("Subtitle", info.Subtitle, 32, tiers ? Font.Bold : Font.Regular,
            tiers ? Gold : Color.White.WithAlpha(0.74f));
        Text("Body", info.Body, 34, Font.Regular, Color.White.WithAlpha(0.86f));

        void Text(string name, string text, float size, Font font, Color color)
        {
            if (text != "" && row.Paragraph(name, text, size) is var label) (label.Font, label.Color) = (font, color);
        }
    }
}
