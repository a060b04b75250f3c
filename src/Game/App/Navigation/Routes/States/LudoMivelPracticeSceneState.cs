namespace LudoMivel.Game;

/// <summary>Play Free as it was left.</summary>
public sealed record LudoMivelPracticeSceneState
{
    public float ScrollPosition { get; init; }
}
