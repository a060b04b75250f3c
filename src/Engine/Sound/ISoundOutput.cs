namespace LudoMivel.Engine;

/// <summary>Where the mixed sound goes.</summary>
public interface ISoundOutput : IDisposable
{
    void Start(SoundMixer mixer);

    /// <summary>A frame of so many seconds has passed.</summary>
    void Frame(double seconds);
}
