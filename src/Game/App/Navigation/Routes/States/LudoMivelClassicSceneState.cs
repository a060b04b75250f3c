namespace LudoMivel.Game;

/// <summary>What Classic keeps between two visits.</summary>
public sealed record LudoMivelClassicSceneState : HeadToHeadSceneState;
