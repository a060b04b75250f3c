/*
 * Plays a SoundMixer's output through an SDL audio stream. Open creates the stream and gives SDL a
 * handle to the object, Start sets the mixer and lets the device run, and SDL then calls Fetch
 * when the stream wants data. If either SDL step fails, Open returns a SilentOutput instead.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace LudoMivel.Engine;

/// <summary>
/// The machine's sound device. It fetches the mix on a thread of its own, so a slow frame is not heard.
/// </summary>
public sealed unsafe class SpeakerOutput : ISoundOutput
{
    readonly float[] buffer = new float[4096];
    GCHandle self;
    SDL_AudioStream* stream;
    SoundMixer? mixer;

    SpeakerOutput() { }

    /// <summary>The speakers, or silence on a machine without any.</summary>
    public static ISoundOutput Open()
    {
        if (!SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return Silence();
        var speakers = new SpeakerOutput();
        // Keeps the object from being collected while SDL holds only a number for it, so it must
        // live as long as the stream.
        speakers.self = GCHandle.Alloc(speakers);
        var format = new SDL_AudioSpec { format = SDL3.SDL_AUDIO_F32, channels = 2, freq = SoundMixer.Rate };
        speakers.stream = SDL3.SDL_OpenAudioDeviceStream(SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fetch,
            GCHandle.ToIntPtr(speakers.self));
        if (speakers.stream is not null) return speakers;
        speakers.self.Free();
        return Silence();
    }

    public void Start(SoundMixer mixer)
    {
        // The device opens paused, so the mixer is in place before Fetch first needs it.
        this.mixer = mixer;
        SDL3.SDL_ResumeAudioStreamDevice(stream);
    }

    public void Frame(double seconds) { }

    public void Dispose()
    {
        if (stream is null) return;
        // The stream goes before the handle, which Fetch looks up on each call.
        SDL3.SDL_DestroyAudioStream(stream);
        stream = null;
        self.Free();
    }

    static SilentOutput Silence()
    {
        Log.Info($"No sound device: {SDL3.SDL_GetError()}");
        return new();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fetch(nint state, SDL_AudioStream* stream, int wanted, int total)
    {
        var speakers = (SpeakerOutput)GCHandle.FromIntPtr(state).Target!;
        for (var left = wanted / sizeof(float); left > 0;)
        {
            // Rounds up to whole left and right pairs: 5 wanted samples become 6, and 10000 go out
            // as 4096, 4096 and 1808.
            var samples = speakers.buffer.AsSpan(0, Math.Min(left + left % 2, speakers.buffer.Length));
            speakers.mixer!.Mix(samples);
            fixed (float* from = samples)
                SDL3.SDL_PutAudioStreamData(stream, (nint)from, samples.Length * sizeof(float));
            left -= samples.Length;
        }
    }
}
