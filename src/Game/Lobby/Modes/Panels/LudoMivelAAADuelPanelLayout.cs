namespace LudoMivel.Game;

/// <summary>Marks the Duel panel as wired; its driver lays it out.</summary>
public sealed class LudoMivelAAADuelPanelLayout : Component;
