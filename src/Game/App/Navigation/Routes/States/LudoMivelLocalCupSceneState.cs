namespace LudoMivel.Game;

/// <summary>What the Local Cup keeps between two visits.</summary>
public sealed record LudoMivelLocalCupSceneState : EventSceneState;
