namespace LudoMivel.Game;

/// <summary>Marks the Arena panel as wired; its controller answers the taps.</summary>
public sealed class LudoMivelAAAArenaPanelInteractions : Component;
