namespace LudoMivel.Game;

/// <summary>Play Free as it was left.</summary>
public sealed record LudoMivelPracticeSceneState
{
    public float ScrollPosition { get; init; }

    /// <summary>The player came for the rules, and Back leaves from there.</summary>
    public bool ShowsRules { get; init; }
}
