namespace LudoMivel.Game;

public sealed record LudoMivelLocalCupSceneState : EventSceneState;
