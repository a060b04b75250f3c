namespace LudoMivel.Game;

/// <summary>What stands around the board: the title, the three figures, the clock and the way to the rules.</summary>
public sealed class LudoMivelGameplayCleanUIShell : Component
{
    const double SoloStatsSeconds = 0.25;

    enum Clock { Unwritten, Waiting, Countdown, MatchTime }

    (Clock Kind, int Seconds) displayed;
    bool showingSoloContestStats;
    double nextSoloStatsRefreshAt;

    public Label ModeTitle { get; set; } = null!;
    public StatCard PrizePoolCard { get; set; } = null!;

    /// <summary>In a solo run: the turns left.</summary>
    public StatCard MatchTimeCard { get; set; } = null!;

    /// <summary>In a solo run: the best score.</summary>
    public StatCard RoomIdCard { get; set; } = null!;

    public Node ClockPill { get; set; } = null!;
    public Label ClockText { get; set; } = null!;
    public Button RulesButton { get; set; } = null!;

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
        ModeTitle.Text = HudWords.Title;
        RulesButton.Node.Active = LudoMivelModeInfoOverlayRuntime.IsAvailable;

        // A run is played against its turns, not against a clock.
        ClockPill.Active = !showingSoloContestStats;
        if (showingSoloContestStats)
        {
            RefreshSoloContestStatsValues();
            return;
        }
        PrizePoolCard.Write("PRIZE POOL", HudWords.PrizePool);
        RoomIdCard.Write("ROOM ID", HudWords.RoomId);
        if (GameplaySessionData.MatchTimeSeconds > 0) Show(Clock.MatchTime, GameplaySessionData.MatchTimeSeconds);
    }

    protected override void OnWake()
    {
        // The gate would hide the board at its start; under this shell the countdown decides what is seen.
        Find.First<GameplayBoardVisibilityGate>(inactive: true)?.Enabled = false;
        RulesButton.Clicked.Add(ShowRules);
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
        else if (match.MatchStarted == 1 || match.MatchEnded == 1)
            Show(Clock.MatchTime, match.GetMatchTimeLeftSeconds());
        else if (match.IsCountdownRunning) Show(Clock.Countdown, match.GetCountdownSecondsRemaining());
        else Show(Clock.Waiting, 0);
    }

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
        MatchTimeCard.Write(kind == Clock.Countdown ? "STARTING IN" : "MATCH TIME", value);
        ClockText.Text = kind == Clock.Countdown ? "START " + value : value;
    }

    void RefreshSoloContestStatsValues()
    {
        nextSoloStatsRefreshAt = App.Clock.UnscaledTime + SoloStatsSeconds;
        PrizePoolCard.Write("PRIZE POOL", HudWords.RunPrizePool);
        MatchTimeCard.Write("TURNS LEFT", HudWords.TurnsLeft(Match));
        RoomIdCard.Write("BEST SCORE", HudWords.BestScore);
    }

    static void ShowRules()
    {
        MatchSwitch.Click();
        LudoMivelModeInfoOverlayRuntime.ShowRules(HudWords.RulesKey);
    }
}
