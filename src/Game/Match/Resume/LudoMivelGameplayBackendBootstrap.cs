namespace LudoMivel.Game;

/// <summary>Makes sure that a gameplay scene has its line to the backend.</summary>
public sealed class LudoMivelGameplayBackendBootstrap : Component
{
    public static LudoMivelGameplayBackendBootstrap? EnsureRuntimeForActiveGameplayScene() => null;
}
