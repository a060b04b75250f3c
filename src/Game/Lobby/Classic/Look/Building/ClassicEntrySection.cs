using static LudoMivel.Game.ClassicPalette;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>The choice of an entry: its head with the rules link, and six cards for each sub-mode.</summary>
static class ClassicEntrySection
{
    static readonly (int Fee, string Tier)[] Slots =
        [(10, "STARTER"), (25, "POPULAR"), (50, "PRO"), (100, "HIGH ROLL"), (250, "ELITE BET"), (500, "CHAMPION")];

    public static void Build(Node section)
    {
        var head = section.EnsureColumn(20.25f).EnsureChild("ClassicEntrySectionHead")
            .EnsureRow(27, Alignment.Bottom, new(4, 4, 0, 0));
        var copy = head.EnsureChild("ClassicEntrySectionCopy").Share(width: 1).EnsureColumn(4);
        copy.EnsureChild("ClassicEntryTitle").FixedHeight(46).Lettered("Choose entry fee", 36, Text, TextAlign.Left);
        copy.EnsureChild("ClassicEntrySectionNote").FixedHeight(34)
            .Worded("Select the match level you want to play", 26, Soft);
        head.EnsureChild("ClassicEntryRulesLink").FixedSize(220, 84).RoundFace(Color.Clear).Pressable()
            .EnsureFilled("ClassicEntryRulesLinkText").Lettered("View rules", 28, Gold, TextAlign.Right);
        Grid(section.EnsureChild("ClassicDuelEntryGrid"), duel: true);
        Grid(section.EnsureChild("ClassicArenaEntryGrid").Hidden(), duel: false);
    }

    static void Grid(Node grid, bool duel)
    {
        if (grid.Get<GridGroup>() == null) grid.Grid(new(324, 171), new(18), columns: 3).Carrying<ColumnsFillWidth>();

        // Else the cells would hold the grid at the widest it has ever been.
        grid.Wide(preferred: 0, least: 0, flexible: 1);
        foreach (var (fee, tier) in Slots)
        {
            var card = grid.EnsureChild($"ClassicEntry_{fee}")
                .RoundFace(Card, 38.25f).Edged(White(0.075f), 1.1f).Pressable();
            card.EnsureFilled("ClassicEntryTier", 24, 120, 62, 18).Lettered(tier, 22, Muted, TextAlign.Left, 2.475f);
            card.EnsureFilled("ClassicEntryAmount", 24, 58, 24, 54).Lettered($"D{fee}", 44, Text, TextAlign.Left);
            card.EnsureFilled("ClassicEntryLocal", 24, 18, 24, 118).Worded("Winner takes prize", 24, Soft);
            var check = card.EnsureChild("ClassicEntryCheck").RoundFace(White(0.04f), P(99));
            check.Box.At(Anchor.TopRight, new(-37), new(38.25f), Anchor.Middle);
            check.EnsureFilled("ClassicEntryCheckMark").Hidden().Lettered("OK", 16.2f, Color.Clear);
            Colour(card, duel);
        }
    }

    // White words stay readable on every fill, and Arena's cards are as blue as its hero.
    static void Colour(Node card, bool duel)
    {
        EntryColorState state = duel
            ? card.GetOrAdd<LudoMivelAAAClassicDuelEntryColorState>()
            : card.GetOrAdd<LudoMivelAAAClassicArenaEntryColorState>();
        var colors = duel
            ? state.Colors
            : new(Hex("#0D2530"), Hex("#0B3550"), Hex("#0F4C7A"), Hex("#125A8F"), ArenaBlue);
        state.Colors = colors with { LitFont = Color.White };
    }
}
