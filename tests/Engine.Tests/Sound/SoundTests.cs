/*
 * Checks the samples that SoundMixer produces and those that SoundClip reads from WAV data. Voices
 * are started on one channel, and Mix then pulls blocks of a chosen length by hand, so each
 * expected value can be worked out. Voices and fades keep their state from one block to the next,
 * so the order and length of the Mix calls are part of each test.
 */
namespace LudoMivel.Engine.Tests;

public class SoundTests
{
    readonly SoundMixer mixer = new(new SilentOutput());
    readonly SoundChannel channel = new();

    static SoundClip Tone(float level, int frames, int rate = SoundMixer.Rate) =>
        new("tone", Enumerable.Repeat((short)(level * SoundClip.Full), frames).ToArray(), rate);

    float[] Mix(int frames)
    {
        // The output is stereo with left and right in turn, so each frame takes two samples.
        var samples = new float[frames * 2];
        mixer.Mix(samples);
        return samples;
    }

    [Fact]
    public void Voices_add_up_and_end_by_themselves()
    {
        var loop = mixer.Play(Tone(0.5f, 3), channel, loop: true);
        var once = mixer.Play(Tone(0.5f, 4), channel, volume: 0.5f);
        // For four frames 0.5 and 0.5 * 0.5 add up to 0.75. In the fifth only the loop is left,
        // which has begun again after its third frame.
        Assert.Equal([0.75f, 0.75f, 0.75f, 0.75f, 0.75f, 0.75f, 0.75f, 0.75f, 0.5f, 0.5f], Mix(5));
        Assert.Equal((true, false), (loop.Playing, once.Playing));
        mixer.Play(Tone(0.9f, 2), channel);
        // 0.5 + 0.9 would be 1.4; the sum is cut off at 1.
        Assert.Equal([1, 1], Mix(1));
    }

    [Fact]
    public void Muting_and_stopping_fade_over_one_block()
    {
        var voice = mixer.Play(Tone(0.5f, 1000), channel, volume: 2);
        channel.Mute = true;
        // The voice plays at 0.5 * 2 = 1 and the fade is spread over the block asked for, so four
        // frames go down in steps of a quarter.
        Assert.Equal([0.75f, 0.75f, 0.5f, 0.5f, 0.25f, 0.25f, 0, 0], Mix(4));
        Assert.Equal([0, 0], Mix(1));
        channel.Mute = false;
        // One block of a single frame brings the channel back to full level, so the fade after
        // Stop starts from 1 again.
        Mix(1);
        voice.Stop();
        // Playing is false at once, though the voice is still heard while it fades through the
        // next block.
        Assert.False(voice.Playing);
        Assert.Equal([0.5f, 0.5f, 0, 0], Mix(2));
        Assert.Equal([0, 0], Mix(1));
    }

    [Fact]
    public void A_slower_recording_is_stretched()
    {
        mixer.Play(new("steps", [0, 16384, 0, 0], SoundMixer.Rate / 2), channel);
        // At half the rate each sample lasts two frames, and the frame between is the mean of its
        // neighbours: 0.25 between 0 and 0.5. Only the left side is compared.
        Assert.Equal([0, 0.25f, 0.5f, 0.25f, 0], Mix(5).Where((_, i) => i % 2 == 0));
    }

    /// <summary>
    /// Samples of each depth end up as 16 bits. Those of eight bits have their middle at 128, so
    /// 192 becomes (192 - 128) * 256 = 16384.
    /// </summary>
    [Theory]
    [InlineData(1, 8, new byte[] { 128, 192 }, 0, 16384)]
    [InlineData(1, 16, new byte[] { 0, 0, 0, 0xC0 }, 0, -16384)]
    [InlineData(1, 24, new byte[] { 0, 0, 0, 0, 0, 0x40 }, 0, 16384)]
    [InlineData(3, 32, new byte[] { 0, 0, 0, 0, 0, 0, 0x80, 0x3F }, 0, short.MaxValue)]
    public void Wav_files_of_every_depth(short kind, short bits, byte[] data, short first, short second)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        // The size after RIFF is left at zero, and an unknown chunk comes before the format. Its
        // length is one, but two bytes follow, because chunks are padded to an even length; a
        // reader that forgets this misses "fmt ".
        writer.Write("RIFF\0\0\0\0WAVEjunk\u0001\0\0\0??fmt \u0010\0\0\0"u8);
        writer.Write(kind);
        writer.Write((short)1);
        writer.Write(22050);
        writer.Write(22050 * bits / 8);
        writer.Write((short)(bits / 8));
        writer.Write(bits);
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
        var clip = SoundClip.FromWav("x", file.ToArray())!;
        Assert.Equal([first, second], clip.Samples);
        Assert.Equal(22050, clip.Rate);
        // The first 20 bytes end right after the head of the unknown chunk, so neither format nor
        // samples are found and the result is null.
        Assert.Null(SoundClip.FromWav("x", file.ToArray().AsSpan(0, 20)));
    }
}
