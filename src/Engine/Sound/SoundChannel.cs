namespace LudoMivel.Engine;

/// <summary>What all sounds of one source share.</summary>
public sealed class SoundChannel
{
    public float Volume { get; set; } = 1;
    public bool Mute { get; set; }

    internal float Gain => Mute ? 0 : Volume;
}
