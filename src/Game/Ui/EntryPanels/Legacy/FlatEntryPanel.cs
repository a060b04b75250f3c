using static LudoMivel.Game.EntryPanelLook;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// An entry panel with one hero and one grid for both sub-modes, and a head over its prizes.
/// <see cref="EntryPanelFrame"/>'s own sections replaced it; shown in "Legacy.Home.Classic" and "Legacy.Home.Elite".
/// </summary>
sealed class FlatEntryPanel(EntryPanelLook look, string prizeTitle)
{
    public void Build(Node panel) => new EntryPanelFrame(look).Build(panel, content =>
    {
        EnsureHeroInnerLayout(content.EnsureChild(look["ModeHero"]));
        EnsurePrizeInnerLayout(content.EnsureChild(look["PrizeCard"]));
        EnsureEntryCardInnerLayout(content.EnsureChild(look["EntryCard"]));
    });

    public void EnsureHeroInnerLayout(Node hero)
    {
        hero.FixedHeight(432).RoundFace(look.Duel.Hero, 54).Edged(look.Duel.HeroEdge, 1.2f);
        var badge = hero.EnsureChild(look["HeroBadgePill"]).RoundFace(look.Duel.Accent.WithAlpha(0.08f), P(99));
        badge.Box.At(Anchor.TopLeft, new(40.5f, -40.5f), new(297, 51.75f));
        badge.EnsureFilled(look["HeroBadge"], 18, 6, 18, 6).Lettered(look.Badge, 25, look.Duel.Badge);
        hero.EnsureChild(look["HeroCountryText"]).Box.At(Anchor.TopRight, new(-45, -40.5f), new(330, 51.75f)).Node
            .Lettered("", 25, Text.WithAlpha(0.7f), TextAlign.Right);
        var title = hero.EnsureFilled(look["HeroTitle"], 40.5f, 176, 333, 104)
            .Lettered(look.Duel.Title, 74.25f, Text, TextAlign.TopLeft);
        (title.Markup, title.Wrap, title.LineSpacing) = (true, true, -13.5f);
        hero.EnsureFilled(look["HeroSubtitle"], 40.5f, 105.75f, 333, 256)
            .Worded(look.Duel.Subtitle, 25.875f, Text.WithAlpha(0.7f));
        hero.EnsureChild(look["HeroSymbol"]).Box.At(Anchor.BottomRight, new(-45, 29.25f), new(315, 198)).Node
            .Lettered("2P", 144, look.Duel.Accent, TextAlign.Right);

        var facts = hero.EnsureChild(look["HeroMetaRow"]).EnsureRow(13.5f, Alignment.Left);
        facts.Box.At(Anchor.BottomLeft, new(40.5f, 36), new(528.75f, 63));
        foreach (var (name, text) in (ReadOnlySpan<(string, string)>)
            [("One", look.Duel.Players), ("Two", look.Duel.Minutes), ("Three", "12 Sec")])
            facts.EnsureChild($"{look.Name}HeroMeta{name}Pill").FixedSize(167, 56.25f).RoundFace(White(0.075f), P(99))
                .EnsureFilled($"{look.Name}HeroMeta{name}", 15.75f, 6.75f, 15.75f, 6.75f)
                .Lettered(text, 24, Text.WithAlpha(0.9f));
    }

    void EnsurePrizeInnerLayout(Node card)
    {
        card.RoundFace(Card, 38).Edged(Line).EnsureColumn(24, padding: new(32));
        EnsurePrizeHead(card.EnsureChild(look["PrizeHead"]).EnsureRow(22.5f, Alignment.Left));
        new EntryPanelHero(look).EnsurePrizeBoxes(card.EnsureChild(look["PrizeRow"]), look.Duel);
    }

    void EnsurePrizeHead(Node head)
    {
        head.EnsureChild(look["PrizeIconHost"]).FixedSize(94.5f, 94.5f).RoundFace(look.Accent, 27)
            .EnsureFilled(look["PrizeIcon"]).Lettered("2P", 44, look.Ink);
        var titles = head.EnsureChild(look["PrizeTitleWrap"]).Share(width: 1).EnsureColumn(4, Alignment.Left);
        titles.EnsureChild(look["PrizeTitle"]).FixedHeight(50).Lettered(prizeTitle, 36, Text, TextAlign.Left);
        titles.EnsureChild(look["PrizeSubtitle"]).FixedHeight(38)
            .Lettered("Displayed locally before confirmation.", 26, Muted, TextAlign.Left).Font = Font.Regular;
        head.EnsureChild(look["PrizeRulesButton"]).FixedSize(162, 76).RoundFace(White(0.1f), 27).Pressable()
            .EnsureFilled(look["PrizeRulesText"], 18, 9, 18, 9).Lettered("Rules", 29, Text);
    }

    void EnsureEntryCardInnerLayout(Node section)
    {
        section.RoundFace(Card, 54).Edged(Line).EnsureColumn(24, padding: new(32));
        section.EnsureChild(look["EntryTitle"]).FixedHeight(46).Lettered(look.Choose, 36, Muted, TextAlign.Left);
        var cards = new EntryPanelChoice(look);
        var grid = cards.EnsureGrid(section.EnsureChild(look["EntryGrid"]));
        foreach (var (fee, tier) in look.Slots)
        {
            var card = cards.Card(grid, $"{fee}", tier);
            PlainEntryCard.EnsureChrome(card, look);
            PlainEntryCard.Light(card, look, selected: false, duel: true);
        }
        section.EnsureChild(look["EntryNote"]).FixedHeight(76).Worded(
            "The confirmation step shows the exact amount reserved from your local wallet.", 27, Muted);
        EnsureFxLockStrip(section.EnsureChild(look["FxLock"]));
    }

    void EnsureFxLockStrip(Node strip)
    {
        var green = Color.Hex("#C8FFDF");
        strip.RoundFace(green.WithAlpha(0.08f), 27).FixedHeight(81).EnsureRow(18, padding: new(27, 27, 9, 9));
        strip.EnsureChild(look["FxLockText"]).FixedHeight(60).Share(width: 1)
            .Lettered("Local wallet entry locked at matchmaking", 27, green, TextAlign.Left);
        strip.EnsureChild(look["FxLockFlags"]).FixedSize(198, 60).Lettered("LOCAL CASH", 30, green, TextAlign.Right);
    }
}
