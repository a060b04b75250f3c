namespace LudoMivel.Game;

public sealed record LudoMivelEliteSceneState : HeadToHeadSceneState;
