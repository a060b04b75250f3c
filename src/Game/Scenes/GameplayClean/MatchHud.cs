namespace LudoMivel.Game;

/// <summary>Around the board: way out, title, settings, three figures, connection, clock and rules.</summary>
static class MatchHud
{
    public const float Width = 1032;

    static readonly SurfaceLook Card = ModalSheet.Look with { Radius = 26 }, Pill = Card with { Radius = 38 };

    public static LudoMivelGameplayCleanUIShell Build(Node shell) => shell.Add<LudoMivelGameplayCleanUIShell>(hud =>
    {
        var safe = shell.Filled("SafeArea");
        var header = safe.Hung("Header", Anchor.Top, new(0, -20), new(Width, 96));
        IconButton(header, "BackButton", Anchor.Left, "Emoji/2190");
        IconButton(header, "SettingsButton", Anchor.Right, "Emoji/2699");
        hud.Kicker = header.Hung("Kicker", Anchor.Top, new(0, -4), new(760, 32))
            .Write("", 24, Font.Bold, AppVisualPalette.GoldRim);
        hud.Kicker.CharacterSpacing = 12;
        hud.ModeTitle = Fitted(header.Hung("ModeTitle", Anchor.Bottom, new(0, 6), new(800, 54)), 42);

        var stats = safe.Hung("GameplayStatsRow", Anchor.Top, new(0, -132), new(Width, 106));
        hud.PrizePoolCard = Figure(stats, "PrizePoolCard", 0, "PRIZE POOL");
        hud.MatchTimeCard = Figure(stats, "MatchTimeCard", 1, "MATCH TIME");
        hud.RoomIdCard = Figure(stats, "RoomIdCard", 2, "ROOM ID");

        var footer = safe.Hung("Footer", Anchor.Bottom, new(0, 22), new(Width, 76));
        hud.Network = Network(Chip(footer, "NetworkChip", Anchor.Left, 280));
        hud.ClockText = Chip(footer, "MatchClock", Anchor.Middle, 290).Filled("Text")
            .Write(HudWords.Missing, 42, Font.Bold, AppVisualPalette.GoldRim);
        var rules = Chip(footer, "RulesButton", Anchor.Right, 280);
        rules.Filled("Text").Write("Rules", 30, Font.SemiBold, AppVisualPalette.Text);
        hud.RulesButton = rules.Add<Button>();
    });

    static void IconButton(Node parent, string name, Vector2 anchor, string icon) =>
        parent.Hung(name, anchor, Vector2.Zero, new(CloseCross.CanvasSide)).Button(SurfaceLook.NavyButton)
            .Node.Filled("Icon", 31, 31, 31, 31).Show(icon).Color = AppVisualPalette.GoldRim;

    static StatCard Figure(Node row, string name, int column, string label)
    {
        const float gap = 18, width = (Width - 2 * gap) / 3, inner = width - 32;
        var card = row.Hung(name, Anchor.Left, new(column * (width + gap), 0), new(width, row.Box.Height));
        card.Surface(Card);
        return new(
            card.Hung("Label", Anchor.Top, new(0, -14), new(inner, 30))
                .Write(label, 23, Font.SemiBold, AppVisualPalette.Muted),
            Fitted(card.Hung("Value", Anchor.Bottom, new(0, 14), new(inner, 48)), 38));
    }

    static NetworkChip Network(Node chip) => chip.Add<NetworkChip>(network =>
    {
        network.Dot = chip.Hung("Dot", Anchor.Left, new(28, 0), new(24)).Show("Board/skipDot");
        network.Text = chip.Filled("Text", left: 64, right: 16)
            .Write("", 30, Font.SemiBold, AppVisualPalette.Muted, TextAlign.Left);
    });

    static Node Chip(Node footer, string name, Vector2 anchor, float width)
    {
        var chip = footer.Hung(name, anchor, Vector2.Zero, new(width, 76));
        chip.Surface(Pill, takesHits: true);
        return chip;
    }

    /// <summary>For words of the backend: of any length, and never read as markup.</summary>
    static Label Fitted(Node node, float size)
    {
        var label = node.Write(HudWords.Missing, size, Font.Bold, AppVisualPalette.Text);
        (label.AutoSize, label.MinSize, label.MaxSize) = (true, 22, size);
        (label.Markup, label.Overflow) = (false, TextOverflow.Ellipsis);
        return label;
    }
}
