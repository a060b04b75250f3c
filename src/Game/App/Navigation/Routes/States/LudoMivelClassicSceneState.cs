namespace LudoMivel.Game;

public sealed record LudoMivelClassicSceneState : HeadToHeadSceneState;
