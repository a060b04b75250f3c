/*
 * Lays out the entry section: a head with title, note and rules link, then one grid for the Duel
 * and one for the Arena. Each grid gets a card for every fee and tier in look.Slots, built by Card
 * and coloured by Slot. Nodes are asked for by name, so names must be unique under their parent.
 */
using static LudoMivel.Game.EntryPanelLook;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>The choice of an entry: its head with the rules link, and six cards for each sub-mode.</summary>
sealed class EntryPanelChoice(EntryPanelLook look)
{
    public void PolishEntrySection(Node section)
    {
        var head = section.EnsureColumn(20.25f).EnsureChild(look["EntrySectionHead"])
            .EnsureRow(27, Alignment.Bottom, new(4, 4, 0, 0));
        var copy = head.EnsureChild(look["EntrySectionCopy"]).Share(width: 1).EnsureColumn(4);
        copy.EnsureChild(look["EntryTitle"]).FixedHeight(46).Lettered(look.Choose, 36, Text, TextAlign.Left);
        copy.EnsureChild(look.NoteName).FixedHeight(34).Worded(look.Note, 26, Soft);
        head.EnsureChild(look["EntryRulesLink"]).FixedSize(220, 84).RoundFace(Color.Clear).Pressable()
            .EnsureFilled(look["EntryRulesLinkText"]).Lettered("View rules", 28, look.Duel.Prize, TextAlign.Right);
        EnsureEntryGrid(section.EnsureChild(look["DuelEntryGrid"]), duel: true);
        // Both grids are filled up front, with the Arena's hidden; running this again hides it
        // once more.
        EnsureEntryGrid(section.EnsureChild(look["ArenaEntryGrid"]).Hidden(), duel: false);
    }

    void EnsureEntryGrid(Node grid, bool duel)
    {
        EnsureGrid(grid);
        foreach (var (fee, tier) in look.Slots) Slot(grid, $"{fee}", tier, duel);
    }

    public Node EnsureGrid(Node grid)
    {
        // An existing grid keeps its settings. Three cells and two gaps make 3 * 324 + 2 * 18 =
        // 1008 units.
        if (grid.Get<GridGroup>() == null) grid.Grid(new(324, 171), new(18), columns: 3).Carrying<ColumnsFillWidth>();

        // Else the cells would hold the grid at the widest it has ever been.
        return grid.Wide(preferred: 0, least: 0, flexible: 1);
    }

    public Node Slot(Node grid, string fee, string tier, bool duel)
    {
        var card = Card(grid, fee, tier);
        look.Dress(card, duel);
        return card;
    }

    /// <summary>Without colours for what the pointer does.</summary>
    public Node Card(Node grid, string fee, string tier)
    {
        // The fee is the key, so it may occur only once in a grid. The Duel and Arena cards for
        // one fee share a name, so a search has to start from the right grid.
        var card = grid.EnsureChild($"{look.Name}Entry_{fee}")
            .RoundFace(EntryPanelLook.Card, 38.25f).Edged(White(0.075f), 1.1f).Pressable();
        // The right margin of 62 clears the check circle, which is centred 37 from the edge and so
        // reaches about 56 units in.
        card.EnsureFilled(look["EntryTier"], 24, 120, 62, 18).Lettered(tier, 22, Muted, TextAlign.Left, 2.475f);
        card.EnsureFilled(look["EntryAmount"], 24, 58, 24, 54).Lettered($"D{fee}", 44, Text, TextAlign.Left);
        card.EnsureFilled(look["EntryLocal"], 24, 18, 24, 118).Worded(look.CardNote, 24, Soft);
        var check = card.EnsureChild(look["EntryCheck"]).RoundFace(White(0.04f), P(99));
        check.Box.At(Anchor.TopRight, new(-37), new(38.25f), Anchor.Middle);
        // Hidden and colourless, so that a new card does not look chosen.
        check.EnsureFilled(look["EntryCheckMark"]).Hidden().Lettered("OK", 16.2f, Color.Clear);
        return card;
    }
}
