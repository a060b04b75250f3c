namespace LudoMivel.Game;

public sealed record LudoMivelGlobalCombatSceneState : EventSceneState;
