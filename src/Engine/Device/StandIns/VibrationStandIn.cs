namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IVibration"/>.</summary>
public sealed class VibrationStandIn : IVibration
{
    public int Count { get; private set; }

    public void Vibrate() => Count++;
}
