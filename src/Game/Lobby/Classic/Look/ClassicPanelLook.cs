using static LudoMivel.Game.ClassicPalette;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>What Classic's panel has of its own: its words, its little board and the colours of its cards.</summary>
static class ClassicPanelLook
{
    public static readonly EntryPanelLook Look = new(
        "Classic", ClassicModeLook.Duel, ClassicModeLook.Arena, Gold, GoldInk)
    {
        Kicker = "DUEL & ARENA",
        Choose = "Choose entry fee",
        NoteName = "ClassicEntrySectionNote",
        Note = "Select the match level you want to play",
        CardNote = "Winner takes prize",
        Slots =
        [
            (10, "STARTER"), (25, "POPULAR"), (50, "PRO"), (100, "HIGH ROLL"), (250, "ELITE BET"), (500, "CHAMPION"),
        ],
        Art = EnsureBoardArt,
        Dress = Colour,
    };

    static void EnsureBoardArt(Node tile, EntryModeLook mode)
    {
        var board = tile.EnsureChild("ClassicHeroBoard").RoundFace(Hex("#F7F7F2"), 27);
        board.Box.At(Anchor.Middle, Vector2.Zero, new(157.5f)).Turn = -7;
        if (board.Get<GridGroup>() == null) board.Grid(new(40.5f), new(6.75f), columns: 3).Padded(11);
        for (var cell = 0; cell < 9; cell++)
            board.EnsureChild($"Cell{cell}").RoundFace(cell % 2 == 0 ? mode.Accent : Hex("#151515"), 13.5f);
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
