namespace LudoMivel.Game.Legacy;

/// <summary>The splash's art before <see cref="SplashPrototypeView"/>. The sequence itself: Not built yet.</summary>
public sealed class LudoMivelSplashAAASequence : Component
{
    public float MinimumSplashTime = 3.4f, HoldAtOneHundred = 0.05f;
    public bool DeferLoadingToSplashManager;
}
