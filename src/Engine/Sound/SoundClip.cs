using System.Buffers.Binary;
using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// A sound held as samples from -1 to 1, those of all channels side by side. From a file or computed.
/// </summary>
public sealed class SoundClip(string name, float[] samples, int rate, int channels = 1)
{
    public string Name { get; } = name;
    public float[] Samples { get; } = samples;

    /// <summary>Samples a second for each channel.</summary>
    public int Rate { get; } = rate;

    /// <summary>1, or 2 for left and right.</summary>
    public int Channels { get; } = channels;

    public int Frames => Samples.Length / Channels;

    /// <summary>
    /// Reads a WAV file of whole or floating numbers; null when it is none, or has more than two channels.
    /// </summary>
    public static SoundClip? FromWav(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8)) return null;
        var format = default(ReadOnlySpan<byte>);
        for (var at = 12; at + 8 <= file.Length;)
        {
            var kind = file.Slice(at, 4);
            var told = BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]);
            var length = (int)Math.Min(told, (uint)(file.Length - at - 8));
            var content = file.Slice(at + 8, length);
            if (kind.SequenceEqual("fmt "u8)) format = content;
            if (kind.SequenceEqual("data"u8)) return FromWav(name, format, content);
            at += 8 + length + length % 2;
        }
        return null;
    }

    static SoundClip? FromWav(string name, ReadOnlySpan<byte> format, ReadOnlySpan<byte> data)
    {
        const int Floating = 3;
        if (format.Length < 16) return null;
        var kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        var channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var bytes = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]) / 8;
        if (channels is not (1 or 2) || rate <= 0 || bytes is < 1 or > 4 || kind == Floating && bytes != 4) return null;
        var samples = new float[data.Length / bytes / channels * channels];
        for (var i = bytes == 2 ? ReadInBulk(data, samples) : 0; i < samples.Length; i++)
        {
            var sample = data.Slice(i * bytes, bytes);
            samples[i] = bytes switch
            {
                1 => (sample[0] - 128) / 128f,
                2 => BinaryPrimitives.ReadInt16LittleEndian(sample) / 32768f,
                3 => (sample[0] << 8 | sample[1] << 16 | sample[2] << 24) / 2147483648f,
                _ when kind == Floating => BinaryPrimitives.ReadSingleLittleEndian(sample),
                _ => BinaryPrimitives.ReadInt32LittleEndian(sample) / 2147483648f,
            };
        }
        return new(name, samples, rate, channels);
    }

    /// <summary>The usual 16 bits, many at a time: music has a million. Tells how many it has read.</summary>
    static int ReadInBulk(ReadOnlySpan<byte> data, float[] samples)
    {
        var (done, step, scale) = (0, Vector<short>.Count, new Vector<float>(1 / 32768f));
        for (; BitConverter.IsLittleEndian && done + step <= samples.Length; done += step)
        {
            Vector.Widen(new Vector<short>(data[(done * 2)..]), out var first, out var second);
            (Vector.ConvertToSingle(first) * scale).CopyTo(samples, done);
            (Vector.ConvertToSingle(second) * scale).CopyTo(samples, done + step / 2);
        }
        return done;
    }
}
