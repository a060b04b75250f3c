namespace LudoMivel.Game;

/// <summary>A panel's whoosh as it opens and closes, and the sounds of the controls it shows.</summary>
[Single]
public sealed class LudoMivelPanelSound : Component
{
    double createdAt;
    bool firstEnableSeen;
    RepeatGuard opening, closing;

    public bool PlayOpenSound { get; set; } = true;

    public bool PlayCloseSound { get; set; } = true;

    public float MinRepeatDelay { get; set; } = 0.15f;

    /// <summary>A panel that is open from the start was not opened by anybody.</summary>
    public float SuppressInitialEnableSeconds { get; set; } = 0.3f;

    public void SetOpenSoundEnabled(bool enabled) => PlayOpenSound = enabled;

    public void SetCloseSoundEnabled(bool enabled) => PlayCloseSound = enabled;

    protected override void OnWake() => createdAt = App.Clock.RealTime;

    protected override void OnEnable()
    {
        LudoMivelButtonSoundBinder.Bind(Node, scanInactive: false);
        if (!PlayOpenSound) return;
        var isInitial = !firstEnableSeen && App.Clock.RealTime - createdAt <= SuppressInitialEnableSeconds;
        firstEnableSeen = true;
        if (!isInitial && opening.Allows(MinRepeatDelay)) Whoosh();
    }

    protected override void OnDisable()
    {
        if (App.IsRunning && PlayCloseSound && closing.Allows(MinRepeatDelay)) Whoosh();
    }

    static void Whoosh()
    {
        if (AudioManager.IsStoredOn(AudioManager.SoundEnabledPref)) AudioManager.Instance?.PlayTransitionWhoosh();
    }
}
