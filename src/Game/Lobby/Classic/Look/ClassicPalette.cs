namespace LudoMivel.Game;

/// <summary>The colours of the Classic panel: gold for Duel, blue for Arena.</summary>
public static class ClassicPalette
{
    public static readonly Color
        Gold = Color.Hex("#FFD400"), GoldSoft = Color.Hex("#E2A500"), GoldLite = Color.Hex("#FFEB7C"),
        GoldInk = Color.Hex("#111111"), DarkInk = Color.Hex("#10100D"),
        ArenaBlue = Color.Hex("#39BFFF"), ArenaLite = Color.Hex("#8BE4FF"), ArenaDeep = Color.Hex("#1688EE"),
        ArenaInk = Color.Hex("#061019"), ArenaTitleCyan = Color.Hex("#54CFFF"),
        ArenaBadgeCyan = Color.Hex("#7FDCFF"), ArenaPrizeCyan = Color.Hex("#6ED8FF"),
        DuelHero = Color.Hex("#1C1910"), ArenaHero = Color.Hex("#0F1C24");
}
