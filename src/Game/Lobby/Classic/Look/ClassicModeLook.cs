using static LudoMivel.Game.ClassicPalette;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>Everything that looks or reads differently in Duel and in Arena.</summary>
public sealed record ClassicModeLook(
    string Name, string Title, string Subtitle, string Players, string Minutes,
    Color Accent, Color Hero, Color HeroEdge, Color Badge, Color Prize, Color Pill, Color PillEdge,
    Color Tab, Color Action, Color Ink, Color StateAccent)
    : EntryModeLook("Classic", Name, Title, Subtitle, Players, Minutes, Accent, Hero, HeroEdge, Badge, Prize, Pill,
        PillEdge, Tab)
{
    public static readonly ClassicModeLook Duel = new(
        "Duel", "Classic\n<color=#FFD400>Duel</color>",
        "Fast 1v1 Ludo. Outsmart one opponent and take the full prize.", "2 Players", $"{MatchClocks.DuelMinutes} Mins",
        Gold, DuelHero, White(0.09f), Gold, Gold, White(0.035f), White(0.08f),
        GoldLite.Blend(GoldSoft, 0.45f), GoldLite.Blend(GoldSoft, 0.45f), DarkInk, Color.Bytes(245, 166, 35));

    public static readonly ClassicModeLook Arena = new(
        "Arena", "Classic\n<color=#54CFFF>Arena</color>",
        "Four-player Ludo battle. Finish first or second to win from the prize pool.", "4 Players",
        $"{MatchClocks.ArenaMinutes} Mins",
        ArenaBlue, ArenaHero, ArenaBlue.WithAlpha(0.16f), ArenaBadgeCyan, ArenaPrizeCyan,
        ArenaBlue.WithAlpha(0.045f), ArenaBlue.WithAlpha(0.12f),
        ArenaLite.Blend(ArenaBlue.Blend(ArenaDeep, 0.35f), 0.45f),
        ArenaLite.Blend(ArenaBlue.Blend(ArenaDeep, 0.4f), 0.58f), ArenaInk, Color.Bytes(217, 105, 29));

    public static ClassicModeLook Of(bool duel) => duel ? Duel : Arena;
}
