using static LudoMivel.Game.ElitePalette;

namespace LudoMivel.Game;

/// <summary>The colours of a tier in Elite's Duel grid.</summary>
[Single, Order(25500), Needs(typeof(Button))]
public sealed class LudoMivelAAAEliteDuelEntryColorStateV1()
    : EntryColorState("EliteEntryCheck", EntryOf(DuelAction, HeroFill));
