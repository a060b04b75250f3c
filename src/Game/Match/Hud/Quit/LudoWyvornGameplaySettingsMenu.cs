namespace LudoMivel.Game;

/// <summary>
/// The one engine of a match's quit. A scene without the shell also authors it a panel, which makes it the settings
/// menu; under the shell it has none and speaks through the shell's pop-up.
/// </summary>
public sealed class LudoWyvornGameplaySettingsMenu : Component
{
    static readonly Color OnColor = Color.Bytes(105, 255, 166), OffColor = Color.Bytes(255, 127, 127);

    MatchQuit quit = null!;

    /// <summary>None for an engine that only quits.</summary>
    public SettingsMenuPanel? Panel { get; set; }

    public bool RequireGlobalCombatAbandonBeforeLeaving { get; set; } = true;

    public static LudoWyvornGameplaySettingsMenu EnsureQuitOnlyEngine(Node host) =>
        host.GetOrAdd<LudoWyvornGameplaySettingsMenu>();

    /// <summary>Quits through the host's engine, or else through any in the scene.</summary>
    public static void RequestQuit(Node? host)
    {
        if (host == null) return;
        if ((host.Get<LudoWyvornGameplaySettingsMenu>() ?? Find.First<LudoWyvornGameplaySettingsMenu>()) is { } menu)
            menu.ConfirmQuit();
        else
            Log.Error("[GameplaySettings] Physical Quit panel/menu component was not found. "
                + "Runtime Quit UI creation is disabled.");
    }

    /// <summary>Says so when the match's scene has loaded without any way to quit.</summary>
    public static void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name == SceneNames.Gameplay && Find.First<LudoWyvornGameplaySettingsMenu>(inactive: true) == null
            && Find.First<LudoMivelGameplayCleanUIShell>(inactive: true) == null)
            Log.Error("[GameplaySettings] Authored physical GameplayClean settings/Quit panel is missing its "
                + "LudoWyvornGameplaySettingsMenu component.");
    }

    public void ConfirmQuit()
    {
        if (quit.IsUnderWay) return;
        MatchSwitch.Click();
        Run(quit.Run());
    }

    public void ShowQuitConfirm()
    {
        if (Panel is null) ConfirmQuit();
        else
        {
            MatchSwitch.Click();
            Panel.ConfirmBody.Text =
                QuitWords.RunQuestion ?? "Quit this match? This will count as 3 skipped turns and return Home.";
            Panel.ConfirmRoot.Active = true;
        }
    }

    public void HideQuitConfirm()
    {
        MatchSwitch.Click();
        CloseQuestion();
    }

    public void TogglePanel()
    {
        MatchSwitch.Click();
        SetPanelVisible(Panel is { Root.Active: false });
    }

    public void ClosePanel()
    {
        MatchSwitch.Click();
        SetPanelVisible(false);
    }

    /// <summary>Offered to buttons, as are the next five.</summary>
    public bool IsMusicOn() => MatchSwitch.Music.IsOn;
    public bool IsSoundOn() => MatchSwitch.Sound.IsOn;
    public bool IsVibrationOn() => MatchSwitch.Vibration.IsOn;

    public void ToggleMusic() => Toggle(MatchSwitch.Music);
    public void ToggleSound() => Toggle(MatchSwitch.Sound);
    public void ToggleVibration() => Toggle(MatchSwitch.Vibration);

    /// <summary>The player has turned away from the question.</summary>
    public void Stay() => quit.Stay();

    /// <summary>Quits show how they go on this panel from now on.</summary>
    internal void Lend(QuitPanel panel, QuitWords words) => quit = new(this, panel, words);

    protected override void OnWake()
    {
        if (quit is null) Lend(new(Panel?.ConfirmBody, Panel?.Controls ?? []), QuitWords.Menu);
        if (Panel is null) return;
        Panel.Settings.Clicked.Add(TogglePanel);
        Panel.Close.Clicked.Add(ClosePanel);
        Panel.Quit.Clicked.Add(ShowQuitConfirm);
        Panel.CancelQuit.Clicked.Add(HideQuitConfirm);
        Panel.ConfirmQuit.Clicked.Add(ConfirmQuit);
        foreach (var row in Panel.Switches) row.Button.Clicked.Add(() => Toggle(row.Switch));
        SetPanelVisible(false);
    }

    protected override void OnEnable() => RefreshLabels();

    void Toggle(MatchSwitch setting)
    {
        setting.Toggle();
        RefreshLabels();
    }

    void SetPanelVisible(bool visible)
    {
        if (Panel is null) return;
        Panel.Root.Active = visible;
        if (visible) Node.MoveLast();
        else CloseQuestion();
        RefreshLabels();
    }

    void CloseQuestion()
    {
        quit.Stay();
        Panel?.ConfirmRoot.Active = false;
    }

    void RefreshLabels()
    {
        foreach (var (setting, _, value) in Panel?.Switches ?? [])
            (value.Text, value.Color) = setting.IsOn ? ("ON", OnColor) : ("OFF", OffColor);
    }
}
