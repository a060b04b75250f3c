namespace LudoMivel.Game;

/// <summary>The ways into the support pages, and back to where the player came from.</summary>
public static class NativeSupportRoute
{
    /// <summary>Whether there are support pages to go to.</summary>
    public static bool IsOpen => App.Scenes.CanLoad(SceneNames.SettingsSupport);

    /// <summary>Opens support in place of a result, which returns when support is closed.</summary>
    public static void OpenFromResult(Node? result) { }
}
