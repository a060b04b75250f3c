namespace LudoMivel.Game;

/// <summary>The colours of Elite's action button, by the hero that is on show.</summary>
[Single, Order(27500)]
public sealed class LudoMivelAAAEliteCtaModeColorStateV1()
    : ModeActionColorState("Elite", ElitePalette.DuelAction, ElitePalette.ArenaAction, Color.Hex("#3A1A54"));
