namespace LudoMivel.Game;

/// <summary>The scene in which matches and runs are played.</summary>
public static class GameplayScene
{
    /// <summary>By it peers know that they play the same; it stays as it is between versions.</summary>
    public const int Number = 4;

    public static bool IsActive => App.Scenes.Active is { } scene && Is(scene);

    /// <summary>Every scene with the word in its name counts.</summary>
    public static bool Is(Scene scene) => scene.Name.Contains("Gameplay", StringComparison.OrdinalIgnoreCase);
}
