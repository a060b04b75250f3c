namespace LudoMivel.Engine;

public interface IVibration
{
    void Vibrate();
}
