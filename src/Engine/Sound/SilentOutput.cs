namespace LudoMivel.Engine;

/// <summary>Nobody hears anything, yet every sound lasts as long as it would.</summary>
public sealed class SilentOutput : ISoundOutput
{
    readonly float[] unheard = new float[SoundMixer.Rate / 25];
    SoundMixer? mixer;
    double owed;

    public void Start(SoundMixer mixer) => this.mixer = mixer;

    public void Frame(double seconds)
    {
        for (owed += seconds * SoundMixer.Rate * 2; owed >= unheard.Length; owed -= unheard.Length) mixer!.Mix(unheard);
    }

    public void Dispose() { }
}
