using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace LudoMivel.Engine;

/// <summary>
/// A sound held as samples, those of all channels side by side. They have 16 bits, for all music stays in memory.
/// </summary>
public sealed class SoundClip(string name, short[] samples, int rate, int channels = 1)
{
    /// <summary>What a sample of full loudness counts.</summary>
    public const float Full = 32768;

    public string Name { get; } = name;
    public short[] Samples { get; } = samples;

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
        data = data[..(data.Length / bytes / channels * channels * bytes)];
        if (bytes == 2 && BitConverter.IsLittleEndian)
            return new(name, MemoryMarshal.Cast<byte, short>(data).ToArray(), rate, channels);
        var samples = new short[data.Length / bytes];
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = data.Slice(i * bytes, bytes);
            samples[i] = bytes switch
            {
                1 => (short)((sample[0] - 128) << 8),
                4 when kind == Floating => (short)Math.Clamp(
                    BinaryPrimitives.ReadSingleLittleEndian(sample) * Full, short.MinValue, short.MaxValue),
                // Of longer numbers the upper half counts.
                _ => BinaryPrimitives.ReadInt16LittleEndian(sample[^2..]),
            };
        }
        return new(name, samples, rate, channels);
    }
}
