namespace LudoMivel.Engine;

/// <summary>A desktop cannot shake; its window asks for attention instead.</summary>
public sealed class DesktopVibration(Action askForAttention) : IVibration
{
    public void Vibrate() => askForAttention();
}
