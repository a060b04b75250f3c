namespace LudoMivel.Game;

/// <summary>A panel as its manager knows it.</summary>
public sealed record PanelRegistration(string? Id, PanelBase? Template);
