using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>What stands around the board: way out, title and settings, the match's three figures, connection, clock and rules.</summary>
sealed record MatchHud(Label Kicker, Label ModeTitle, Picture NetworkDot, Label NetworkText, Label Clock, Button Rules)
{
    static readonly Vector2 Top = new(0.5f, 1), Bottom = new(0.5f, 0);

    static readonly SurfaceLook Square = new(
        AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.BlueRim, AppVisualPalette.CornerRadius, AppVisualPalette.ActionDepth);

    static readonly SurfaceLook Card = new(
        AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.BlueRim, 26, AppVisualPalette.SurfaceDepth);

    static readonly SurfaceLook Pill = Card with { Radius = 38 };

    public static MatchHud Build(Node shell)
    {
        var header = shell.Hung("Header", Top, new Vector2(0, -20), new Vector2(1032, 96));
        IconButton(header, "BackButton", new Vector2(0, 0.5f), "Emoji/2190");
        IconButton(header, "SettingsButton", new Vector2(1, 0.5f), "Emoji/2699");
        var kicker = header.Hung("Kicker", Top, new Vector2(0, -4), new Vector2(760, 32)).Write("LIVE MATCH", 24, Font.Bold, AppVisualPalette.GoldRim);
        kicker.CharacterSpacing = 12;
        var title = header.Hung("ModeTitle", Bottom, new Vector2(0, 6), new Vector2(760, 54)).Write("Duel", 42, Font.Bold, AppVisualPalette.Text);

        var stats = shell.Hung("GameplayStatsRow", Top, new Vector2(0, -132), new Vector2(1032, 106));
        Figure(stats, "PrizePoolCard", 0, "PRIZE POOL");
        Figure(stats, "MatchTimeCard", 1, "MATCH TIME");
        Figure(stats, "RoomIdCard", 2, "ROOM ID");

        var footer = shell.Hung("Footer", Bottom, new Vector2(0, 22), new Vector2(1032, 76));
        var network = Chip(footer, "NetworkChip", new Vector2(0, 0.5f), 250);
        var dot = network.Hung("Dot", new Vector2(0, 0.5f), new Vector2(30, 0), new Vector2(20)).Show("Board/skipDot");
        var quality = network.Filled("Text", 62, 0, 16).Write("Checking", 30, Font.SemiBold, AppVisualPalette.Muted, TextAlign.Left);
        var clock = Chip(footer, "MatchClock", new Vector2(0.5f), 290).Filled("Text").Write("05:00", 42, Font.Bold, AppVisualPalette.GoldRim);
        var rules = Chip(footer, "RulesButton", new Vector2(1, 0.5f), 250);
        rules.Filled("Text").Write("Rules", 30, Font.SemiBold, AppVisualPalette.Text);
        return new(kicker, title, dot, quality, clock, rules.Add<Button>());
    }

    static void IconButton(Node parent, string name, Vector2 anchor, string icon)
    {
        var node = parent.Hung(name, anchor, Vector2.Zero, new Vector2(92));
        node.Surface(Square, takesHits: true);
        node.Filled("Icon", 24, 24, 24, 24).Show(icon).Color = AppVisualPalette.Text;
        node.Add<Button>();
    }

    static void Figure(Node row, string name, int column, string label)
    {
        const float gap = 18;
        var width = (row.Box.Width - 2 * gap) / 3;
        var card = row.Hung(name, new Vector2(0, 0.5f), new Vector2(column * (width + gap), 0), new Vector2(width, row.Box.Height));
        card.Surface(Card);
        card.Hung("Label", Top, new Vector2(0, -14), new Vector2(width - 24, 30)).Write(label, 23, Font.SemiBold, AppVisualPalette.Muted);
        card.Hung("Value", Bottom, new Vector2(0, 14), new Vector2(width - 24, 48)).Write("—", 38, Font.Bold, AppVisualPalette.Text);
    }

    static Node Chip(Node footer, string name, Vector2 anchor, float width)
    {
        var chip = footer.Hung(name, anchor, Vector2.Zero, new Vector2(width, 76));
        chip.Surface(Pill, takesHits: true);
        return chip;
    }
}
