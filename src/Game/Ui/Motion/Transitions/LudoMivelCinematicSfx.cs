namespace LudoMivel.Game;

/// <summary>The sounds of presses and transitions, as cues of the audio manager.</summary>
public sealed class LudoMivelCinematicSfx : Component
{
    const string ObjectName = "LudoMivelCinematicSfx";
    const double SamePress = 0.03;

    static LudoMivelCinematicSfx? instance;

    public static LudoMivelCinematicSfx Instance => instance.OrNull() ?? Create();

    public static LudoMivelCinematicSfx Create() => instance.OrNull()
        ?? (Find.Named(ObjectName).FirstOrDefault() ?? new Node(ObjectName)).GetOrAdd<LudoMivelCinematicSfx>();

    /// <summary>Silent where the same press has just been heard: a button may have several effects.</summary>
    public static void PlayClick()
    {
        if (AudioManager.TryGetExisting() is { QuietFor: >= SamePress } audio) audio.PlayClick();
    }

    public static void PlayConfirm() => AudioManager.TryGetExisting()?.PlayContinue();

    public static void PlayTransition() => AudioManager.TryGetExisting()?.PlayTransitionWhoosh();

    public static void PlayPanelOpen() => PlayTransition();

    public static void PlayPanelClose() => AudioManager.TryGetExisting()?.PlayBack();

    /// <summary>Every clip sounds as the click, so that the player's switch and volume hold.</summary>
    public void Play(SoundClip? clip, float volume = 0.75f) => PlayClick();

    protected override void OnWake()
    {
        if (instance != null && instance != this) Node.Destroy();
        else (instance = this).Node.KeepAcrossLoads();
    }
}
