namespace LudoMivel.Game;

/// <summary>The shell's settings and its question before leaving, with the Back key that leads to both.</summary>
public sealed class ShellPopups : Component
{
    QuitPanel quitPanel = null!;
    (MatchStage, string) warnedOf;

    public Button BackButton { get; set; } = null!;
    public Button SettingsButton { get; set; } = null!;
    public Node Backdrop { get; set; } = null!;
    public Node SettingsPopup { get; set; } = null!;
    public Node QuitPopup { get; set; } = null!;

    /// <summary>Everything that closes the pop-ups: the backdrop, the crosses, the ways to stay.</summary>
    public Button[] Closers { get; set; } = [];

    public Button SoundToggle { get; set; } = null!;
    public Button VibrationToggle { get; set; } = null!;
    public Button BeepToggle { get; set; } = null!;
    public Button QuitButton { get; set; } = null!;
    public Button ConfirmButton { get; set; } = null!;
    public Label QuitStatus { get; set; } = null!;
    public Label StayLabel { get; set; } = null!;

    static string QuitWarning => QuitWords.RunQuestion ?? SeatQuit.Stage switch
    {
        MatchStage.Ended => "This match has already ended. Please wait for the result.",
        MatchStage.Running when GameplaySessionData.Mode == LudoMivelPracticeAcademyDefaults.ModeKey =>
            "Quit will forfeit this match. It counts as one of your free games.",
        MatchStage.Running => QuitWords.MatchQuestion,
        _ => "The match is still starting. Your paid entry is protected until gameplay starts; "
            + "an unsuccessful start is refunded automatically.",
    };

    public void OpenSettingsPopup() => Show(SettingsPopup);

    public void OpenQuitConfirmPopup()
    {
        Warn();
        Show(QuitPopup);
    }

    public void ClosePopups()
    {
        Node.Get<LudoWyvornGameplaySettingsMenu>()!.Stay();
        Show(null);
    }

    public void ConfirmQuit() => LudoWyvornGameplaySettingsMenu.RequestQuit(Node);

    internal void Bind()
    {
        quitPanel = new(QuitStatus, [ConfirmButton, QuitButton, .. Closers], StayLabel);
        LudoWyvornGameplaySettingsMenu.EnsureQuitOnlyEngine(Node).Lend(quitPanel, QuitWords.Shell);

        BackButton.Clicked.Add(OpenQuitConfirmPopup);
        SettingsButton.Clicked.Add(OpenSettingsPopup);
        QuitButton.Clicked.Add(OpenQuitConfirmPopup);
        ConfirmButton.Clicked.Add(ConfirmQuit);
        SoundToggle.Clicked.Add(MatchSwitch.Sound.Toggle);
        VibrationToggle.Clicked.Add(MatchSwitch.Vibration.Toggle);
        BeepToggle.Clicked.Add(MatchSwitch.Beep.Toggle);
        foreach (var closer in Closers) closer.Clicked.Add(ClosePopups);
        App.Back.Add(this, BackRanks.Board, GoBack);
    }

    static (MatchStage, string) Moment => (SeatQuit.Stage, QuitWords.MatchQuestion);

    // A question that is open while the match starts must not go on promising that the entry is safe.
    protected override void OnUpdate()
    {
        if (QuitPopup.Active && warnedOf != Moment) Warn();
    }

    void Warn()
    {
        warnedOf = Moment;
        if (!quitPanel.IsLocked && !quitPanel.IsSeatGone) QuitStatus.Text = QuitWarning;
    }

    bool GoBack()
    {
        if (LudoMivelAAAResultPanelPresenter.IsVisible) return false;

        // A quit under way cannot be taken back, and how it ends must be seen.
        if (quitPanel.IsLocked) return true;
        if (Backdrop.Active) ClosePopups();
        else OpenQuitConfirmPopup();
        return true;
    }

    void Show(Node? popup)
    {
        MatchSwitch.Click();
        SettingsPopup.Active = popup == SettingsPopup;
        QuitPopup.Active = popup == QuitPopup;
        Backdrop.Active = popup != null;
    }
}
