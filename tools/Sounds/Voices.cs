/*
 * Computes each instrument as a new array of samples at Clip.Rate, which Clip.Add mixes into a
 * recording. The struck and plucked voices describe themselves as sines that die away and leave
 * the sum to Mix; Air and Slide run sample by sample because their frequency moves. A larger ring
 * makes a note last longer, not louder.
 */
namespace LudoMivel.Sounds;

/// <summary>The instruments. Pitches are semitones, 60 is middle C.</summary>
static class Voices
{
    /// <summary>A wooden bar struck with a soft mallet.</summary>
    public static float[] Balafon(double pitch, double ring = 1)
    {
        var f = Frequency(pitch);
        // High bars die sooner: 0.32 s at 440 Hz, about 0.23 s an octave up. Mix gets six times
        // that, when a quarter of a percent is left.
        var length = ring * 0.32 * Math.Sqrt(440 / f);
        return Mix(length * 6,
            new(f, 1, length), new(f * 3.93, 0.22, length * 0.3), new(f * 9.2, 0.07, length * 0.1),
                new(f * 0.5, 0.1, length * 0.4));
    }

    /// <summary>A plucked harp string.</summary>
    public static float[] Kora(double pitch, double ring = 1)
    {
        var f = Frequency(pitch);
        var parts = new List<Part>();
        for (var n = 1; n <= 7; n++)
        {
            var length = ring * 0.8 * Math.Pow(n, -0.75) * Math.Pow(220 / f, 0.35);
            // Overtones lie a little sharp, as on a stiff string: the seventh is 1% above seven
            // times f.
            parts.Add(new(f * n * (1 + 0.0002 * n * n), Math.Pow(n, -1.35), length));
        }
        // Slightly out of tune with the first part, so the two drift in and out of step, about 0.4
        // times a second at 220 Hz.
        parts.Add(new(f * 1.002, 0.5, ring * 0.7));
        return Mix(ring * 3, [.. parts]);
    }

    /// <summary>A small clear bell, for coins and stars.</summary>
    public static float[] Bell(double pitch, double ring = 1)
    {
        var f = Frequency(pitch);
        return Mix(ring * 1.6, new(f, 1, ring * 0.3), new(f * 2.76, 0.4, ring * 0.16), new(f * 5.4, 0.2, ring * 0.07),
            new(f * 1.003, 0.4, ring * 0.3));
    }

    /// <summary>A hollow wooden knock.</summary>
    public static float[] Knock(double frequency, double length = 0.018)
    {
        var body = Mix(length * 8, new(frequency, 1, length), new(frequency * 1.62, 0.55, length * 0.7),
            new(frequency * 2.7, 0.3, length * 0.4));
        var scratch = new Random((int)frequency);
        // A scratch of 4 ms, 177 samples, fades out over the start. The body must be at least that
        // long, so length may not go below about 0.0005.
        for (var i = 0; i < Clip.Rate * 0.004; i++)
            body[i] += (float)((scratch.NextDouble() - 0.5) * 0.7 * (1 - i / (Clip.Rate * 0.004)));
        return body;
    }

    /// <summary>Air passing by: noise through a narrow band that moves from one frequency to another.</summary>
    public static float[] Air(double seconds, double from, double to, double width = 0.5, int seed = 7)
    {
        var noise = new Random(seed);
        var voice = new float[(int)(seconds * Clip.Rate)];
        double low = 0, band = 0;
        for (var i = 0; i < voice.Length; i++)
        {
            var t = (double)i / voice.Length;
            // The band moves evenly in octaves, so both ends must be above zero: from 500 to 2600
            // it is at 1140 Hz halfway. The filter runs away once cut * cut + 2 * width * cut
            // reaches 4; Rattle's 6500 Hz gives a cut of 0.89, well below.
            var cut = 2 * Math.Sin(Math.PI * from * Math.Pow(to / from, t) / Clip.Rate);
            low += cut * band;
            band += cut * (noise.NextDouble() * 2 - 1 - low - width * band);
            voice[i] = (float)(band * Math.Pow(Math.Sin(Math.PI * t), 1.5));
        }
        return voice;
    }

    /// <summary>A tone that slides between two pitches.</summary>
    public static float[] Slide(double from, double to, double seconds)
    {
        var voice = new float[(int)(seconds * Clip.Rate)];
        var phase = 0.0;
        for (var i = 0; i < voice.Length; i++)
        {
            var t = (double)i / voice.Length;
            // The phase is summed step by step, so the wave has no jumps while its frequency
            // changes.
            phase += 2 * Math.PI * Frequency(from + (to - from) * t) / Clip.Rate;
            // The square root puts the loudest moment at a quarter of the time.
            voice[i] = (float)((Math.Sin(phase)
                + 0.2 * Math.Sin(phase * 2)) * Math.Pow(Math.Sin(Math.PI * Math.Sqrt(t)), 1.2));
        }
        return voice;
    }

    static double Frequency(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    /// <summary>A sine that dies away: after <paramref name="Length"/> seconds about a third is left.</summary>
    readonly record struct Part(double Frequency, double Gain, double Length);

    static float[] Mix(double seconds, params Part[] parts)
    {
        const double Attack = 0.0015;
        var voice = new float[(int)(seconds * Clip.Rate)];
        foreach (var part in parts)
        {
            // A part above half the rate would fold back as a false lower tone. Bell(108) loses
            // its highest part here, at about 22600 Hz.
            if (part.Frequency > Clip.Rate * 0.45) continue;
            for (var i = 0; i < voice.Length; i++)
            {
                var t = (double)i / Clip.Rate;
                var gain = part.Gain * Math.Exp(-t / part.Length) * Math.Min(t / Attack, 1);
                // The gain is zero at the first sample, so the test waits until the attack is
                // over; from then on it only falls.
                if (gain < 0.00005 && t > Attack) break;
                voice[i] += (float)(gain * Math.Sin(2 * Math.PI * part.Frequency * t));
            }
        }
        return voice;
    }
}
