/*
 * Lays out the four mode cards as two rows of two. Build goes through the Modes table and has Card
 * draw each entry in its own hue, with the art at the top and the words at the foot, while Glow
 * supplies the soft light behind them. Several labels are written empty here, and the styling
 * utility is run over the finished stack at the end.
 */
namespace LudoMivel.Game;

/// <summary>
/// The grid of the four modes. <see cref="HomeButtons"/> binds them; their words, pills and glows are painted by the
/// mode cards' styling.
/// </summary>
static class ModeCards
{
    const float Corner = 24;

    /// <summary>
    /// Card is the whole node name of the button, but Badge is only a suffix: the first entry's
    /// badge node is named ClassicCardButtonLivePill.
    /// </summary>
    sealed record Mode(string Card, string Badge, HomeHue Hue, string Picture, string Line);

    static readonly Mode[] Modes =
    [
        new("ClassicCardButton", "LivePill", HomeHue.Gold, "classic", "Cash matches in your currency"),
        new("EliteCardButton", "HotPill", HomeHue.Red, "elite", "Bigger entries, bigger prizes"),
        new("DalasiCardButton", "TodayPill", HomeHue.Green, "localCup", "Top your country's table"),
        new("GlobalCombatCardButton", "LivePill", HomeHue.Steel, "globalCombat", "Enter with coins, win cash"),
    ];

    public static void Build(Node stack)
    {
        var grid = stack.Item("GameGrid").High(0).Column(HomeDesign.Hpx(10));
        // Chunk keeps the table's order, so the first two entries make GameGridRow1 and the next
        // two GameGridRow2; reordering the table moves the cards.
        foreach (var (place, pair) in Modes.Chunk(2).Index())
        {
            var row = grid.Item($"GameGridRow{place + 1}").High(0).Row(HomeDesign.Hpx(10));
            foreach (var mode in pair) Card(row.Item(mode.Card).Share(width: 1), mode);
        }
        // Has to follow the loop, because it works on the cards that already hang below the stack.
        LudoMivelAAAClassicEliteHomeCardsUtility.ApplyFromRoot(stack, renameLegacyCards: false);
    }

    static void Card(Node card, Mode mode)
    {
        var hue = mode.Hue;
        card.RoundFace(hue.Bottom, 38).Pressable().Edged(hue.Rim);
        card.Add<Shadow>(shadow => (shadow.Color, shadow.Distance) = (Color.Black.WithAlpha(0.3f), new(0, -6)));
        var inner = card.Filled("Inner");
        inner.Filled("Face").Surface(new(hue.Top, hue.Bottom.Blend(Color.Black, 0.55f), hue.Rim, 46));
        Glow(inner.Hung("ModeCardTopGlow", Anchor.Top, default, new(460, 240)), hue);
        Glow(inner.Hung("ModeCornerGlow", Anchor.TopLeft, default, new(170)), hue);
        Glow(inner.Hung("ModeCardBottomGlow", Anchor.Bottom, default, new(460, 130)), hue);
        inner.Hung("RaysGlow", Anchor.Top, new(0, -4), new(360, 230)).Show("Home/rays").Color = hue.Light;
        inner.Hung("Picture", Anchor.Top, new(0, -8), new(190)).Show("Modes/" + mode.Picture);

        var art = inner.Item("ModeArt");
        // The icon sits 5 inside its ring on each side: 16 + 5 = 21 for the place, and 96 - 10 =
        // 86 for the size.
        art.Placed("ModeIconRing", 16, 16, 96, 96).RoundFace(Color.Clear, 40);
        art.Placed("ModeIcon", 21, 21, 86, 86).RoundFace(Color.Black, 40).Filled("ModeGlyph")
            .Write("", 40, Font.Bold, hue.Light);
        var badge = art.Hung(mode.Card + mode.Badge, Anchor.TopRight, default, default);
        badge.RoundFace(hue.Bottom.Blend(Color.Black, 0.4f), Corner).Edged(hue.Light.WithAlpha(0.3f));
        badge.Filled("Label", 6, 0, 6).Lettered("", 24, hue.Light);

        var info = inner.Item("ModeInfo");
        // Measured up from the foot, the pills take 20 to 70, the line starts at 78 and the name
        // at 112, so a taller row of pills means lifting the other two.
        info.Footed("ModeName", 58, up: 112, sides: 26)
            .Write("", 48, Font.Black, AppVisualPalette.Text, TextAlign.Left);
        info.Footed("ModeLine", 36, up: 78, sides: 26).Worded(mode.Line, 28, AppVisualPalette.Muted, TextAlign.Left);
        var pills = info.Footed("Players", 50, up: 20, sides: 26).Row(12, Alignment.Left);
        foreach (var name in (string[])["ModeType", "ModeTypeB"])
            pills.Item(name).High(50).RoundFace(Color.Clear, Corner)
                .Filled("Label", 12, 0, 12).Lettered("", 25, Color.White);
        inner.Item("ModeTapCue").RoundFace(Color.Clear, 30).Filled("Glyph", bottom: 8)
            .Write("›", 54, Font.Bold, hue.Light);
    }

    static void Glow(Node glow, HomeHue hue) => glow.Carrying<FadeGroup>().Tint(hue.Light.WithAlpha(0.15f)).Sprite =
        LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
}
