namespace LudoMivel.Game;

/// <summary>The manager follows the scenes by itself, so there is nothing to refresh.</summary>
public static class LudoMivelHomeSceneSoundBootstrap
{
    public static void RefreshCurrentScene() { }
}
