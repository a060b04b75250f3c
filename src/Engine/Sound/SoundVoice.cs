namespace LudoMivel.Engine;

/// <summary>One clip as it sounds. Its loudness moves in ramps, so that no change and no stop cracks.</summary>
public sealed class SoundVoice
{
    readonly SoundChannel channel;
    readonly float volume;
    double position;
    float heard;
    volatile bool stopped;
    volatile bool ended;

    internal SoundVoice(SoundClip clip, SoundChannel channel, float volume, bool loop, float pitch)
    {
        Clip = clip;
        this.channel = channel;
        this.volume = volume;
        Loop = loop;
        Pitch = pitch;
        heard = Gain;
        ended = clip.Frames == 0;
    }

    public SoundClip Clip { get; }
    public bool Loop { get; set; }

    /// <summary>1 plays as recorded, 2 twice as fast and an octave higher.</summary>
    public float Pitch { get; set; }

    public bool Paused { get; set; }

    public bool Playing => !stopped && !ended;

    /// <summary>Seconds into the clip.</summary>
    public double Time => position / Clip.Rate;

    public void Stop() => stopped = true;

    internal bool Ended => ended;

    float Gain => stopped || Paused ? 0 : volume * channel.Gain;

    /// <summary>Moves on as if it had sounded for so long.</summary>
    internal void Skip(double seconds)
    {
        heard = Gain;
        if (!Paused) position += seconds * Clip.Rate * Math.Max(0, Pitch);
        ended |= stopped || !Loop && position >= Clip.Frames;
        if (!ended) position %= Clip.Frames;
    }

    /// <summary>Adds this voice to the left and right samples and moves on.</summary>
    internal void Mix(Span<float> output, int rate)
    {
        if (Paused && heard == 0 && !stopped) return;
        var samples = Clip.Samples;
        var right = Clip.Channels - 1;
        var step = (double)Clip.Rate / rate * Math.Max(0, Pitch);
        var target = Gain;
        var ramp = (target - heard) / (output.Length / 2);
        for (var i = 0; i < output.Length; i += 2)
        {
            if (position >= Clip.Frames)
            {
                if (!Loop)
                {
                    ended = true;
                    return;
                }
                position %= Clip.Frames;
            }
            var frame = (int)position;
            var next = frame + 1 < Clip.Frames ? frame + 1 : Loop ? 0 : frame;
            var between = (float)(position - frame);
            heard += ramp;
            var (from, to) = (frame * Clip.Channels, next * Clip.Channels);
            output[i] += heard * (samples[from] + (samples[to] - samples[from]) * between);
            output[i + 1] += heard * (samples[from + right] + (samples[to + right] - samples[from + right]) * between);
            position += step;
        }
        heard = target;
        ended = stopped;
    }
}
