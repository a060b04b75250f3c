namespace LudoMivel.Game;

/// <summary>Elite's colours under Classic's names: its golds are purples and its blues magentas.</summary>
public static class ElitePalette
{
    public static readonly Color
        Bg = Color.Hex("#070707"), Card = Color.Hex("#111111"), Text = Color.White,
        Soft = Color.Hex("#BDB5A6"), Muted = Color.Hex("#76727F"),
        Gold = Color.Hex("#7515D2"), GoldSoft = Color.Hex("#9A32FF"), GoldLite = Color.Hex("#C36BFF"),
        GoldInk = Color.White, EliteLilac = Color.Hex("#F5A623"),
        ArenaBlue = Color.Hex("#B018D8"), ArenaLite = Color.Hex("#D71BCB"), ArenaDeep = Color.Hex("#7A108F"),
        ArenaInk = Color.White, ArenaBadgeCyan = EliteLilac, DarkInk = Color.White,
        Green = Color.Hex("#29D884"), GreenSoft = Color.Hex("#C8FFDF"), PrizeCream = Color.Hex("#FFF2BD"),
        DuelHero = Gold, ArenaHero = ArenaBlue, IdleFill = new(1, 1, 1, 0.055f), SwitchShell = new(0, 0, 0, 0.26f);
}
