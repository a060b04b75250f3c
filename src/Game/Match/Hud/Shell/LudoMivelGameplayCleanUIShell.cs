namespace LudoMivel.Game;

/// <summary>What stands around the board: the title, the three figures, the clock and the way to the rules.</summary>
public sealed class LudoMivelGameplayCleanUIShell : Component
{
    const double SoloStatsSeconds = 0.25, UnnoticedPause = 1;

    enum Clock { Unwritten, Waiting, Countdown, MatchTime, Standing }

    (Clock Kind, int Seconds) displayed;
    bool showingSoloContestStats, isBound;
    double nextSoloStatsRefreshAt;

    public Label Kicker { get; set; } = null!;
    public Label ModeTitle { get; set; } = null!;
    public StatCard PrizePoolCard { get; set; } = null!;

    /// <summary>In a solo run: the turns left.</summary>
    public StatCard MatchTimeCard { get; set; } = null!;

    /// <summary>In a solo run: the best score.</summary>
    public StatCard RoomIdCard { get; set; } = null!;

    /// <summary>Below the board; in a solo run it counts the turns.</summary>
    public Label ClockText { get; set; } = null!;

    public Button RulesButton { get; set; } = null!;
    public NetworkChip Network { get; set; } = null!;
    public ShellPopups Popups { get; set; } = null!;

    static LudoMatchState? Match => LudoMatchState.Instance is { CanReadNetworkedState: true } match ? match : null;

    /// <summary>A run was restored, and its figures are read anew.</summary>
    public static void RefreshAuthoritativeSoloContestHud()
    {
        foreach (var shell in Find.All<LudoMivelGameplayCleanUIShell>(inactive: true)) shell.RefreshFromSessionData();
    }

    public void RefreshFromSessionData()
    {
        showingSoloContestStats = HudRun.IsStored;
        displayed = default;
        SetModeTitle(HudWords.Title);
        if (showingSoloContestStats)
        {
            RefreshSoloContestStatsValues();
            return;
        }
        SetPrizePool(HudWords.PrizePool);
        SetRoomId(HudWords.RoomId);
        if (LiveMarkers.IsLive(GameplaySessionData.MatchId)) Show(Clock.Waiting, 0);
        else if (GameplaySessionData.MatchTimeSeconds > 0) SetMatchTime(GameplaySessionData.MatchTimeSeconds);
    }

    /// <summary>Gives the controls their actions, once.</summary>
    public void BindUi()
    {
        if (isBound) return;
        isBound = true;
        RulesButton.Clicked.Add(ShowRules);
        Popups.Bind();
    }

    public void SetModeTitle(string? title) => (Kicker.Text, ModeTitle.Text) = ("LIVE MATCH", title ?? "");

    public void SetPrizePool(string? text) => PrizePoolCard.Write("PRIZE POOL", text.Or(HudWords.Missing));

    public void SetRoomId(string? text) => RoomIdCard.Write("ROOM ID", text.Or(HudWords.Missing));

    /// <summary>A run is played against its turns, and takes no time.</summary>
    public void SetMatchTime(int seconds)
    {
        if (!showingSoloContestStats) Show(Clock.MatchTime, Math.Max(0, seconds));
    }

    /// <summary>Offered: stands until the connection is looked at again. No colour leaves the dot its own.</summary>
    public void SetNetworkStatus(string? text, Color? dot = null) => Network.Show(text, dot);

    public void RefreshNetworkStatus() => Network.RefreshNetworkStatus();

    public void OpenSettingsPopup() => Popups.OpenSettingsPopup();

    public void OpenQuitConfirmPopup() => Popups.OpenQuitConfirmPopup();

    public void ClosePopups() => Popups.ClosePopups();

    /// <summary>Offered to buttons.</summary>
    public void OnConfirmQuitMatch() => Popups.ConfirmQuit();

    protected override void OnWake()
    {
        // The gate would hide the board at its start; under this shell the countdown decides what is seen.
        Find.First<GameplayBoardVisibilityGate>(inactive: true)?.Enabled = false;
        BindUi();
        RefreshFromSessionData();
    }

    protected override void OnUpdate()
    {
        if (showingSoloContestStats)
        {
            // A run that has been cleared keeps its last figures until the screen is left.
            if (App.Clock.UnscaledTime >= nextSoloStatsRefreshAt && HudRun.IsStored) RefreshSoloContestStatsValues();
        }
        else if (Match is not { } match) return;
        else if (IsPausedForAMoment(match)) Show(Clock.Standing, match.GetMatchTimeLeftSeconds());
        else if (match.MatchStarted == 1 || match.MatchEnded == 1) SetMatchTime(match.GetMatchTimeLeftSeconds());
        else if (match.IsCountdownRunning) Show(Clock.Countdown, match.GetCountdownSecondsRemaining());
        else Show(Clock.Waiting, 0);
    }

    /// <summary>Nobody sees that the seconds stand before one is missing, and many turns end sooner.</summary>
    static bool IsPausedForAMoment(LudoMatchState match) => match.IsMatchClockStanding
        && match.TurnDurationSeconds - match.TurnSecondsLeft >= MatchClocks.TurnTakes + UnnoticedPause;

    void Show(Clock kind, int seconds)
    {
        if (displayed == (kind, seconds)) return;
        displayed = (kind, seconds);
        var value = kind switch
        {
            Clock.Waiting => "WAITING",
            Clock.Countdown => $"{seconds}",
            _ => HudWords.FormatClock(seconds),
        };
        var label = kind switch
        {
            Clock.Countdown => "STARTING IN",
            Clock.Standing => "TIME PAUSED",
            _ => "MATCH TIME",
        };
        MatchTimeCard.Write(label, value);
        ClockText.Text = kind == Clock.Countdown ? "START " + value : value;
        var isStanding = kind == Clock.Standing;
        MatchTimeCard.Value.Color = isStanding ? AppVisualPalette.Muted : AppVisualPalette.Text;
        ClockText.Color = isStanding ? AppVisualPalette.Muted : AppVisualPalette.GoldRim;
    }

    void RefreshSoloContestStatsValues()
    {
        nextSoloStatsRefreshAt = App.Clock.UnscaledTime + SoloStatsSeconds;
        var (left, allowed) = HudWords.Turns(Match);
        SetPrizePool(HudWords.RunPrizePool);
        MatchTimeCard.Write("TURNS LEFT", $"{left}/{allowed}");
        ClockText.Text = $"TURNS {left}";
        RoomIdCard.Write("BEST SCORE", HudWords.BestScore);
    }

    static void ShowRules()
    {
        MatchSwitch.Click();
        LudoMivelModeInfoOverlayRuntime.ShowRules(HudWords.RulesKey);
    }
}
