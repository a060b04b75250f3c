namespace LudoMivel.Engine;

public sealed class VibrationStandIn : IVibration
{
    public int Count { get; private set; }

    public void Vibrate() => Count++;
}
