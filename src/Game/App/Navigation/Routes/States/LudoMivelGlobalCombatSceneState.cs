namespace LudoMivel.Game;

/// <summary>What Global Combat keeps between two visits.</summary>
public sealed record LudoMivelGlobalCombatSceneState : EventSceneState;
