namespace LudoMivel.Game;

/// <summary>Loads the home scene, and any other by its name.</summary>
public static class LudoMivelHomeSceneAsyncLoader
{
    public static bool IsSceneAlreadyActive(string sceneName) => App.Scenes.Active?.Name == sceneName.Trim();

    public static void Load(Component? host, string sceneName)
    {
        if (!IsSceneAlreadyActive(sceneName)) App.Scenes.Load(sceneName.Trim());
    }
}
