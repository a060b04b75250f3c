namespace LudoMivel.Game;

/// <summary>Brings Global Combat's events to its panel. Not built yet.</summary>
public sealed class LudoMivelAAAGlobalCombatPanelBackendBinder : ContestBinder;
