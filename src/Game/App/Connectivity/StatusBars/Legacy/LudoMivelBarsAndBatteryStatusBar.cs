namespace LudoMivel.Game.Legacy;

/// <summary>The status strip of a single screen.</summary>
public sealed class LudoMivelBarsAndBatteryStatusBar() : SignalStatusBar(
    new(new(0.3f, 1, 0.55f), new(1, 0.84f, 0.25f), new(1, 0.25f, 0.2f), new(1, 1, 1, 0.18f))
    {
        Battery = new(0.92f, 0.92f, 0.92f),
    });
