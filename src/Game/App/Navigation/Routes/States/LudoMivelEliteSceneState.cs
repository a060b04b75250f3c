namespace LudoMivel.Game;

/// <summary>What Elite keeps between two visits.</summary>
public sealed record LudoMivelEliteSceneState : HeadToHeadSceneState;
