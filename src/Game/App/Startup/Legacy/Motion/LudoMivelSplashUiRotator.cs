/*
 * Turns its box by the speed times the frame's step, so the frame rate does not change the speed.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Spins its object evenly; shown in "Legacy.Splash.Cinematic".</summary>
[Single]
public sealed class LudoMivelSplashUiRotator : Component
{
    public bool UseUnscaledTime = true;
    public float DegreesPerSecond = -55;

    protected override void OnUpdate() =>
        Box.Turn += DegreesPerSecond * (UseUnscaledTime ? App.Clock.UnscaledStep : App.Clock.Step);
}
