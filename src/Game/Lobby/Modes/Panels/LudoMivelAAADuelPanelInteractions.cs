namespace LudoMivel.Game;

/// <summary>Marks the Duel panel as wired; its controller answers the taps.</summary>
public sealed class LudoMivelAAADuelPanelInteractions : Component;
