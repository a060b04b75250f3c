namespace LudoMivel.Game;

/// <summary>The scene in which matches and runs are played.</summary>
static class GameplayScene
{
    public const string Name = "GameplayClean";

    /// <summary>Its place in the list of scenes, by which peers know that they play the same.</summary>
    public static int Number => App.Scenes.Entries.TakeWhile(scene => scene.Name != Name).Count();

    public static bool IsActive => App.Scenes.Active is { } scene && Is(scene);

    /// <summary>Every scene with the word in its name counts.</summary>
    public static bool Is(Scene scene) => scene.Name.Contains("Gameplay", StringComparison.OrdinalIgnoreCase);
}
