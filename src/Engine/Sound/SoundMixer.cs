namespace LudoMivel.Engine;

/// <summary>
/// Everything that sounds at once. The main thread starts and stops voices, the output fetches their sum.
/// </summary>
public sealed class SoundMixer : IDisposable
{
    /// <summary>Samples a second for each of the two channels.</summary>
    public const int Rate = 48000;

    readonly List<SoundVoice> voices = [];
    readonly ISoundOutput output;

    public SoundMixer(ISoundOutput output)
    {
        this.output = output;
        output.Start(this);
    }

    /// <summary>A clip begins, with its own volume.</summary>
    public event Action<SoundClip, float>? Started;

    public float Volume { get; set; } = 1;

    /// <summary>Holds every sound where it is, as while the window is minimised.</summary>
    public bool Paused { get; set; }

    public SoundVoice Play(SoundClip clip, SoundChannel channel, float volume = 1, bool loop = false)
    {
        var voice = new SoundVoice(clip, channel, volume, loop);
        lock (voices) voices.Add(voice);
        Started?.Invoke(clip, volume);
        return voice;
    }

    /// <summary>The frame loop calls it every frame.</summary>
    public void Frame(double seconds) => output.Frame(seconds);

    /// <summary>Fills the output with left and right samples in turn. On any thread.</summary>
    public void Mix(Span<float> samples)
    {
        samples.Clear();
        if (Paused) return;
        lock (voices)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                voices[i].Mix(samples, Rate);
                if (voices[i].Ended) voices.RemoveAt(i);
            }
        }
        foreach (ref var sample in samples) sample = Math.Clamp(sample * Volume, -1, 1);
    }

    /// <summary>Lets time pass for every voice without computing what nobody hears.</summary>
    internal void Skip(double seconds)
    {
        if (Paused) return;
        lock (voices)
        {
            foreach (var voice in voices) voice.Skip(seconds);
            voices.RemoveAll(static voice => voice.Ended);
        }
    }

    public void Dispose() => output.Dispose();
}
