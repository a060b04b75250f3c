namespace LudoMivel.Engine;

/// <summary>Makes the device vibrate.</summary>
public interface IVibration
{
    void Vibrate();
}
