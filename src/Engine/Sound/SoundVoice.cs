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

    internal SoundVoice(SoundClip clip, SoundChannel channel, float volume, bool loop)
    {
        Clip = clip;
        this.channel = channel;
        this.volume = volume;
        Loop = loop;
        heard = Gain;
        ended = clip.Frames == 0;
    }

    public SoundClip Clip { get; }
    public bool Loop { get; set; }

    public bool Playing => !stopped && !ended;

    public void Stop() => stopped = true;

    internal bool Ended => ended;

    float Gain => stopped ? 0 : volume * channel.Gain;

    /// <summary>Moves on as if it had sounded for so long.</summary>
    internal void Skip(double seconds)
    {
        heard = Gain;
        position += seconds * Clip.Rate;
        ended |= stopped || !Loop && position >= Clip.Frames;
        if (!ended) position %= Clip.Frames;
    }

    /// <summary>Adds this voice to the left and right samples and moves on.</summary>
    internal void Mix(Span<float> output, int rate)
    {
        var samples = Clip.Samples;
        var right = Clip.Channels - 1;
        var step = (double)Clip.Rate / rate;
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
            var loud = heard / SoundClip.Full;
            output[i] += loud * (samples[from] + (samples[to] - samples[from]) * between);
            output[i + 1] += loud * (samples[from + right] + (samples[to + right] - samples[from + right]) * between);
            position += step;
        }
        heard = target;
        // Stopped while it was mixed, it still has its ramp to go.
        ended = stopped && target == 0;
    }
}
