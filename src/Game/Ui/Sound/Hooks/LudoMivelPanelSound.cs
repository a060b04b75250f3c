namespace LudoMivel.Game;

/// <summary>A panel's whoosh as it opens and closes, and the sounds of the controls it shows.</summary>
[Single]
public sealed class LudoMivelPanelSound : Component
{
    /// <summary>Panels that come and go within a few frames of each other are heard as one.</summary>
    const float Together = 0.045f;

    /// <summary>So far apart a page may come and the drawer that led to it go, in either order; both are one.</summary>
    const float Following = 0.3f;

    static readonly PerRun<(double At, bool Opened)> last = new(() => (double.NegativeInfinity, false));

    double createdAt;
    bool firstEnableSeen;
    RepeatGuard opening, closing;

    public bool PlayOpenSound { get; set; } = true;

    public bool PlayCloseSound { get; set; } = true;

    public float MinRepeatDelay { get; set; } = 0.15f;

    /// <summary>A panel that is open from the start was not opened by anybody.</summary>
    public float SuppressInitialEnableSeconds { get; set; } = 0.3f;

    /// <summary>For what comes or goes in another way than by its object.</summary>
    public static void Whoosh(bool opens)
    {
        var pause = opens != last.Value.Opened ? Following : Together;
        if (!AudioManager.IsStoredOn(AudioManager.SoundEnabledPref)
            || App.Clock.RealTime - last.Value.At < pause) return;
        last.Value = (App.Clock.RealTime, opens);
        AudioManager.Instance?.PlayTransitionWhoosh();
    }

    /// <summary>Offered, as is the next.</summary>
    public void SetOpenSoundEnabled(bool enabled) => PlayOpenSound = enabled;

    public void SetCloseSoundEnabled(bool enabled) => PlayCloseSound = enabled;

    protected override void OnWake() => createdAt = App.Clock.RealTime;

    protected override void OnEnable()
    {
        LudoMivelButtonSoundBinder.Bind(Node, scanInactive: false);
        if (!PlayOpenSound) return;
        var isInitial = !firstEnableSeen && App.Clock.RealTime - createdAt <= SuppressInitialEnableSeconds;
        firstEnableSeen = true;
        if (!isInitial && opening.Allows(MinRepeatDelay)) Whoosh(opens: true);
    }

    protected override void OnDisable()
    {
        if (App.IsRunning && PlayCloseSound && closing.Allows(MinRepeatDelay)) Whoosh(opens: false);
    }
}
