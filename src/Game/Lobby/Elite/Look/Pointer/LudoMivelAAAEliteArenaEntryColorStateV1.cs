namespace LudoMivel.Game;

/// <summary>The colours of a tier in Elite's Arena grid.</summary>
[Single, Order(25500), Needs(typeof(Button))]
public sealed class LudoMivelAAAEliteArenaEntryColorStateV1()
    : EntryColorState("EliteEntryCheck", ElitePalette.EntryOf(ElitePalette.ArenaAction));
