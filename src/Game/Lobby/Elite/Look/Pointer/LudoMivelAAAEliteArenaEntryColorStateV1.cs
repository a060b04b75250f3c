using static LudoMivel.Game.ElitePalette;

namespace LudoMivel.Game;

/// <summary>The colours of a tier in Elite's Arena grid.</summary>
[Single, Order(25500), Needs(typeof(Button))]
public sealed class LudoMivelAAAEliteArenaEntryColorStateV1()
    : EntryColorState("EliteEntryCheck", EntryOf(ArenaAction, ArenaHeroFill));
