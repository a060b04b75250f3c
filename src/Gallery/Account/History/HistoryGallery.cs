/*
 * Lists the older looks of the history as gallery scenes and holds the chip that their builders
 * share. Opening an entry makes a new canvas with Begin and passes it to one builder; Pieces
 * instead lays out the bare icons, badges and gradient on a wall.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The looks of the history that its live page does not use.</summary>
public static class HistoryGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.History.Comfort", _ => ComfortHistory.Build(Begin())),
        new("Legacy.History.Guarded", _ => ComfortHistory.Guarded(Begin())),
        new("Legacy.History.Tabs", _ => TabbedHistory.Tabs(Begin())),
        new("Legacy.History.Polished", _ => TabbedHistory.Polished(Begin())),
        new("Legacy.History.Repaired", _ => TabbedHistory.Repaired(Begin())),
        new("Legacy.History.Built", _ => TabbedHistory.Built(Begin())),
        new("Legacy.History.Pieces", _ => Pieces(Begin())),
    ];

    /// <summary>
    /// Takes an equal share of its row and a caption at once; a caller that wants a fixed size sets
    /// it on the node returned.
    /// </summary>
    internal static Node Chip(Node parent, string name, string text, float size = 32)
    {
        var chip = parent.Item(name).Share(1).Tint(NavyTop, corner: 24).Node.Tappable().Node;
        chip.Filled("Label", 6, 0, 6).Say(text, size, Font.Bold, Text);
        return chip;
    }

    static Node Begin() => OnlineStage.Canvas("HistoryCanvas");

    static void Pieces(Node canvas)
    {
        // Four columns of 210 with gaps of 30. The cells come from the enums, so a new icon or
        // sign appears by itself.
        var wall = canvas.Filled("Wall", 60, 60, 60, 120).Grid(new(210), new(30), columns: 4);
        foreach (var kind in Enum.GetValues<HistoryLineIcon.Kind>())
            wall.Item($"{kind}").Add<HistoryLineIcon>(icon => (icon.Shows, icon.Color) = (kind, GoldRim));
        foreach (var sign in Enum.GetValues<ReceiptPremiumGraphic.Sign>())
            wall.Item($"{sign}Badge").Add<ReceiptPremiumGraphic>(card =>
                (card.Badge, card.Symbol, card.Shadow, card.Color) = (true, sign, 1, GoldRim));
        wall.Item("Gradient").Tint(Color.White, corner: 32).Node.Add<LudoMivelAAAHistoryThreeStopGradient>();
    }
}
