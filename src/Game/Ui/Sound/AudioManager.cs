namespace LudoMivel.Game;

/// <summary>The app's one voice: music by scene, cues by name. Scenes carry it, and the first one stays.</summary>
[Order(-1000)]
public sealed partial class AudioManager : Component
{
    public const string MusicSourceName = "MusicSource";
    public const string SfxSourceName = "SfxSource";
    public const string TimerWarningSourceName = "TimerWarningSource";

    static readonly PerRun<bool> MissingPhysicalAudioManagerLogged = new(() => false);

    bool isReady, subscribedSceneLoaded, fallbackMusicLogWritten;

    /// <summary>None until a scene has brought one.</summary>
    public static AudioManager? Instance { get => field.OrNull(); private set; }

    public SoundSource? MusicSource { get => field.OrNull(); set; }

    public SoundSource? SfxSource { get => field.OrNull(); set; }

    /// <summary>The warning has a source to itself, so that it can be stopped.</summary>
    public SoundSource? TimerWarningSource { get => field.OrNull(); set; }

    /// <summary>Also finds one that has not woken yet. Leaves the music alone.</summary>
    public static AudioManager? TryGetExisting()
    {
        Instance ??= Find.First<AudioManager>(inactive: true);
        Instance?.EnsureReady();
        Instance?.Subscribe();
        return Instance;
    }

    /// <summary>Also reads the switches again and sees to the music. Never makes a manager.</summary>
    public static AudioManager? EnsureInstance()
    {
        if (TryGetExisting() is { } manager)
        {
            manager.GetReady();
            manager.ApplyMusicForScene(App.Scenes.Active);
            return manager;
        }
        if (!MissingPhysicalAudioManagerLogged.Value)
            Log.Warning("[AudioManager] Physical AudioManager is missing. "
                + "Load the app through SplashScene; runtime creation is disabled.");
        MissingPhysicalAudioManagerLogged.Value = true;
        return null;
    }

    protected override void OnWake()
    {
        if (Instance is { } first && first != this)
        {
            Node.DestroyNow();
            return;
        }
        Instance = this;
        Node.KeepAcrossLoads();
        GetReady();
        Subscribe();
    }

    protected override void OnStart() => ApplyMusicForScene(App.Scenes.Active);

    protected override void OnDestroy()
    {
        if (Instance != this) return;
        App.Scenes.Loaded -= HandleSceneLoaded;
        Instance = null;
    }

    void Subscribe()
    {
        if (!subscribedSceneLoaded) App.Scenes.Loaded += HandleSceneLoaded;
        subscribedSceneLoaded = true;
    }

    void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        GetReady();
        ResetTurnTimerWarning();
        ApplyMusicForScene(scene);
    }

    void EnsureReady()
    {
        if (!isReady) GetReady();
    }

    void GetReady()
    {
        (musicEnabled, soundEnabled) = (IsStoredOn(MusicEnabledPref), IsStoredOn(SoundEnabledPref));
        MusicSource = Resolve(MusicSource, MusicSourceName, loops: true);
        SfxSource = Resolve(SfxSource, SfxSourceName);
        TimerWarningSource = Resolve(TimerWarningSource, TimerWarningSourceName);
        ApplyMusicVolume();
        ApplySoundVolume();
        if (TimerWarningSource is { IsPlaying: false } warning) warning.Clip = null;
        if (!fallbackMusicLogWritten) LogMusicClips();
        isReady = fallbackMusicLogWritten = true;
    }

    SoundSource? Resolve(SoundSource? authored, string childName, bool loops = false)
    {
        var source = authored ?? Node.Child(childName)?.Get<SoundSource>();
        if (source is null) Log.Error($"[AudioManager] {childName} is missing; sources are never created at run time.");
        else (source.PlayOnEnable, source.Loop, source.Mute, source.Enabled) = (false, loops, false, true);
        return source;
    }
}
