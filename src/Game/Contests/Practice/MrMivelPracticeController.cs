namespace LudoMivel.Game;

/// <summary>The offline match against MrMivel: its clocks, the player's taps and what happens in which order.</summary>
public sealed partial class MrMivelPracticeController : Component
{
    public const string SceneName = SceneNames.MrMivelPractice;
    public const string BeepSetting = "settings_last3s_beep_on";
    const float MatchSeconds = MatchClocks.Duel;
    const float TurnSeconds = MatchClocks.Turn;
    const int WarningSeconds = 3;

    // A machine that slept costs nobody a turn.
    const float LongestStep = 1;

    MrMivelPracticeRules? game;
    float remaining = MatchSeconds;
    float turnRemaining = TurnSeconds;
    int lastTurn = -1, lastTurns;
    int lastWarning = -1;
    readonly int[] shownDice = [1, 1];
    bool busy, thinking, botRunning, exit, appPaused;
    bool sharedResultPending, sharedResultFailed;

    /// <summary>The last roll ended the player's turn. Mr Mivel tells it until he has rolled.</summary>
    bool isOwnThirdSix;

    /// <summary>Draws the dice and MrMivel's pauses.</summary>
    public Random Random { get; set; } = new();

    public MrMivelPracticeRules? Game => game;

    /// <summary>The turn has taken its share of the match clock, as among players.</summary>
    bool ClockStands => turnRemaining <= TurnSeconds - MatchClocks.TurnTakes;

    /// <summary>The match waits: a panel is open, or the app is out of sight.</summary>
    bool Modal => appPaused || Settings.Active || Quit.Active || Result.Active;

    /// <summary>
    /// Opens the practice unless a match for real waits to be played on; the lobby tells the player why not. A result
    /// that is still to come is shown at home later.
    /// </summary>
    public static bool TryOpen()
    {
        if (GameplayResumeState.CanResumeNow())
        {
            Log.Warning("Finish or restore the existing match before starting Mr Mivel practice.");
            return false;
        }
        if (!App.Scenes.CanLoad(SceneName))
        {
            Log.Error("Build Mr Mivel Practice using the editor installer first.");
            return false;
        }
        PendingMatchResultState.SetAside();
        PendingSettlementState.SetAside();
        return App.Scenes.Load(SceneName) != null;
    }

    protected override void OnStart()
    {
        MrMivelPracticeRules.Check();
        MrMivelSharedCellLayout.Check();
        game = new MrMivelPracticeRules();
        HumanSeat.ShowPlayer("You", 0, 0, MrMivelPracticeRules.MaxSkips);
        BotSeat.ShowPlayer("Mr Mivel", 0, 0, MrMivelPracticeRules.MaxSkips);
        BindButtons();
        Close();
        FitScreen();
        BeginNewTurn();
        PlaceTokens();
        Refresh();
    }

    protected override void OnAppPause(bool paused) => appPaused = paused;

    protected override void OnUpdate()
    {
        FitScreen();
        if (game == null || exit) return;
        if (!Modal && !game.Ended) RunClocks(Math.Min(App.Clock.UnscaledStep, LongestStep));
        BeginNewTurn();
        Refresh();
        if (game.Ended && !busy && !sharedResultPending) ShowResult();
    }

    // Animations hold everything but the time that MrMivel spends thinking.
    void RunClocks(float step)
    {
        if (!game!.Equalizing && !ClockStands) remaining = Math.Max(0, remaining - step);
        if (busy && !thinking) return;
        if (remaining <= 0) game.Expire();

        turnRemaining = Math.Max(0, turnRemaining - step);
        WarnOfTheEnd();
        if (turnRemaining <= 0)
        {
            game.Skip();
            BeginNewTurn();
        }
        if (game is { Turn: 1, Ended: false } && !busy && !botRunning) Run(PlayBot());
    }

    void WarnOfTheEnd()
    {
        var seconds = (int)MathF.Ceiling(turnRemaining);
        if (game!.Turn != 0 || seconds is < 1 or > WarningSeconds || seconds == lastWarning) return;
        if (App.Settings.GetInt(BeepSetting, 1) != 1) return;
        lastWarning = seconds;
        AudioManager.Instance?.PlayTurnTimerWarningOnce();
    }

    // A turn is new when the side to act or the number of turns played has changed.
    void BeginNewTurn()
    {
        var turns = game!.Turns[0] + game.Turns[1];
        if (game.Turn == lastTurn && turns == lastTurns) return;
        lastTurn = game.Turn;
        lastTurns = turns;
        shownDice[game.Turn] = 1;
        RestartTurnClock();
        if (game.Ended) return;
        if (game.Turn == 1)
        {
            AudioManager.Instance?.PlayOpponentTurn();
            return;
        }
        AudioManager.Instance?.PlayPlayerTurn();
        if (AudioManager.IsVibrationEnabled()) App.Device.Vibration.Vibrate();
    }

    void RestartTurnClock()
    {
        turnRemaining = TurnSeconds;
        lastWarning = -1;
        AudioManager.Instance?.ResetTurnTimerWarning();
    }

    void ShowResult()
    {
        sharedResultPending = true;
        Close();
        AudioManager.Instance?.PlayGameOver();
        Run(MrMivelSharedResult.Show(game!.Winner, MrMivelDecisionEngineV3.Total(game.HumanScores),
            MrMivelDecisionEngineV3.Total(game.BotScores), HumanSeat.DisplayedAvatar, BotSeat.DisplayedAvatar,
            failed: ShowOwnResult,
            reason: game.Skips[0] == MrMivelPracticeRules.MaxSkips ? MatchResultWords.MissedTurns : ""));
    }

    void ShowOwnResult()
    {
        sharedResultFailed = true;
        Open(Result);
    }

    void GoHome()
    {
        if (exit || App.Scenes.Load(SceneNames.Home) == null) return;
        exit = true;
        AudioManager.Instance?.StopTurnTimerWarning();
        StopAllRoutines();
    }
}
