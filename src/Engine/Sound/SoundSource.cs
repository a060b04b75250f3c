namespace LudoMivel.Engine;

/// <summary>Plays one clip of its own, and any number of others once over it, all at its volume.</summary>
public sealed class SoundSource : Component
{
    readonly SoundChannel channel = new();
    readonly List<SoundVoice> once = [];
    SoundClip? clip;
    SoundVoice? voice;
    bool loop;

    /// <summary>The source's own clip. Another one ends the old.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            clip = value;
            voice?.Stop();
        }
    }

    public float Volume
    {
        get => channel.Volume;
        set => channel.Volume = Math.Clamp(value, 0, 1);
    }

    public bool Mute
    {
        get => channel.Mute;
        set => channel.Mute = value;
    }

    public bool Loop
    {
        get => loop;
        set
        {
            loop = value;
            if (voice is not null) voice.Loop = value;
        }
    }

    /// <summary>Begins by itself whenever the source is enabled.</summary>
    public bool PlayOnEnable { get; set; }

    /// <summary>Something of this source sounds.</summary>
    public bool IsPlaying => voice is { Playing: true } || once.Exists(static one => one.Playing);

    /// <summary>Plays the source's clip from its start.</summary>
    public void Play()
    {
        voice?.Stop();
        voice = clip is null || !IsActiveAndEnabled ? null : App.Sound.Play(clip, channel, 1, loop);
    }

    /// <summary>Plays a clip over whatever sounds. Nothing happens without one.</summary>
    public void PlayOnce(SoundClip? other, float volume = 1)
    {
        if (other is null || !IsActiveAndEnabled) return;
        once.RemoveAll(static one => !one.Playing);
        once.Add(App.Sound.Play(other, channel, Math.Clamp(volume, 0, 1), loop: false));
    }

    public void Stop()
    {
        voice?.Stop();
        foreach (var one in once) one.Stop();
        once.Clear();
    }

    protected internal override void OnEnable()
    {
        if (PlayOnEnable) Play();
    }

    protected internal override void OnDisable() => Stop();
}
