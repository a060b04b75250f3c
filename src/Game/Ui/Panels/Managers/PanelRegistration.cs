namespace LudoMivel.Game;

public sealed record PanelRegistration(string? Id, PanelBase? Template);
