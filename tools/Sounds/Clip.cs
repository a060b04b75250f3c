using System.Buffers.Binary;

namespace LudoMivel.Sounds;

/// <summary>
/// A mono recording that voices are mixed into. A looping one lets what rings past its end go on at its start.
/// </summary>
sealed class Clip(double seconds, bool loops = false)
{
    public const int Rate = 44100;

    float[] samples = new float[(int)(seconds * Rate)];

    public double Seconds => (double)samples.Length / Rate;

    public Clip Add(double at, double gain, float[] voice)
    {
        var start = (int)(at * Rate);
        for (var i = 0; i < voice.Length; i++)
        {
            var place = start + i;
            if (loops) place %= samples.Length;
            else if (place >= samples.Length) break;
            samples[place] += (float)(gain * voice[i]);
        }
        return this;
    }

    /// <summary>Puts the recording into a small warm room.</summary>
    public Clip InRoom(double wet)
    {
        var room = new Room();
        if (loops) foreach (var dry in samples) room.Next(dry);
        samples = [.. samples.Select(dry => (float)(dry + wet * room.Next(dry)))];
        return this;
    }

    /// <summary>
    /// Writes 16-bit WAV, scaled so that the loudest sample reaches <paramref name="peak"/>. A loop is long and has
    /// nothing above 11 kHz, so half its samples do.
    /// </summary>
    public void Save(string path, double peak)
    {
        if (!loops) FadeOut(0.03);
        var rate = loops ? Rate / 2 : Rate;
        var samples = loops ? Halved() : this.samples;
        var scale = peak * short.MaxValue / samples.Max(Math.Abs);
        var file = new byte[44 + samples.Length * 2];
        "RIFF"u8.CopyTo(file);
        Number(4, file.Length - 8);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        Number(16, 16);
        Number(20, 1 | 1 << 16);
        Number(24, rate);
        Number(28, rate * 2);
        Number(32, 2 | 16 << 16);
        "data"u8.CopyTo(file.AsSpan(36));
        Number(40, samples.Length * 2);
        for (var i = 0; i < samples.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + i * 2), (short)Math.Round(samples[i] * scale));
        File.WriteAllBytes(path, file);

        void Number(int place, int value) => BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(place), value);
    }

    /// <summary>Every second sample, without the highs that half as many cannot hold.</summary>
    float[] Halved()
    {
        const int Reach = 31;
        var halved = new float[samples.Length / 2];
        for (var i = 0; i < halved.Length; i++)
        {
            var sum = 0.5 * samples[i * 2];
            for (var away = 1; away <= Reach; away += 2)
            {
                var weight = Math.Sin(Math.PI * away / 2) / (Math.PI * away)
                    * (0.5 + 0.5 * Math.Cos(Math.PI * away / (Reach + 1)));
                sum += weight * (samples[(i * 2 + away) % samples.Length]
                    + samples[(i * 2 - away + samples.Length) % samples.Length]);
            }
            halved[i] = (float)sum;
        }
        return halved;
    }

    void FadeOut(double length)
    {
        var count = Math.Min((int)(length * Rate), samples.Length);
        for (var i = 0; i < count; i++) samples[^(i + 1)] *= (float)i / count;
    }
}
