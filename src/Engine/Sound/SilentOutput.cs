namespace LudoMivel.Engine;

/// <summary>Nobody hears anything, yet every sound lasts as long as it would.</summary>
public sealed class SilentOutput : ISoundOutput
{
    SoundMixer? mixer;

    public void Start(SoundMixer mixer) => this.mixer = mixer;

    public void Frame(double seconds) => mixer!.Skip(seconds);

    public void Dispose() { }
}
