namespace LudoMivel.Game;

/// <summary>The colours of Classic's action button, by the hero that is on show.</summary>
[Single, Order(27500)]
public sealed class LudoMivelAAAClassicCtaModeColorStateV3() : ModeActionColorState("Classic", ActionColors.Amber,
    new(Color.Hex("#7A3A12"), Color.Hex("#934918"), Color.Hex("#5F2B0D"), Color.White), Color.Hex("#422A16"));
