namespace LudoMivel.Game;

/// <summary>Brings the Local Cup's events to its panel. Not built yet.</summary>
public sealed class LudoMivelAAARideroVarPanelBackendBinder : ContestBinder;
