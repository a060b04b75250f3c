namespace LudoMivel.Game;

/// <summary>Marks the Arena panel as wired; its driver lays it out.</summary>
public sealed class LudoMivelAAAArenaPanelLayout : Component;
