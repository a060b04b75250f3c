namespace LudoMivel.Game;

/// <summary>Shows the match: every frame the texts, seats and highlights, after every move the tokens.</summary>
public sealed partial class MrMivelPracticeController
{
    const float BoardUnits = 1000;
    const float CellUnits = BoardUnits / 15;

    static readonly Color ActiveSeat = Color.Bytes(255, 218, 121);
    static readonly Color WaitingSeat = Color.Bytes(72, 107, 154);

    readonly int[] shownSeconds = [-1, -1];
    int shownClock = int.MinValue;

    protected override void OnEnable()
    {
        App.Back.Add(this, BackRanks.Board, GoBack);
        PlayerDataManager.AvatarChanged += ApplyPlayerAvatar;
        ApplyPlayerAvatar(PlayerDataManager.Instance?.PlayerAvatar);
        BotSeat.SetAvatar(BotPortrait.Sprite);
    }

    protected override void OnDisable()
    {
        PlayerDataManager.AvatarChanged -= ApplyPlayerAvatar;
        AudioManager.Instance?.StopTurnTimerWarning();
    }

    void ApplyPlayerAvatar(Sprite? avatar) => HumanSeat.SetAvatar(avatar);

    void FitScreen()
    {
        var (safe, screen) = (App.Screen.SafeArea, App.Screen.Size);
        SafeArea.Box.AnchorMin = safe.Min / screen;
        SafeArea.Box.AnchorMax = safe.Max / screen;
        var slot = BoardSlot.Box.Size;
        BoardScaler.Box.Scale = new Vector2(Math.Min(slot.X, slot.Y) / BoardUnits);
    }

    void Refresh()
    {
        ShowClock(game!.Equalizing ? -1 : (int)MathF.Ceiling(remaining));
        Timer.Color = Timer.Color.WithAlpha(ClockStands && !game.Equalizing ? 0.55f : 1);
        Status.Text = StatusText;
        ShowSeat(0, HumanSurface, HumanSeconds, HumanTimerBadge);
        ShowSeat(1, BotSurface, BotSeconds, BotTimerBadge);
        var canChoose = !busy && !Modal && game.Turn == 0;
        for (var token = 0; token < 4; token++)
        {
            var movable = canChoose && game.CanMove(token);
            HumanTokens[token].SetMovable(movable);
            HumanTokens[token].SetInteractable(movable);
            BotTokens[token].SetInteractable(false);
        }
    }

    string StatusText => game switch
    {
        { Ended: true } when sharedResultFailed && !Modal => "Result unavailable · Open Settings to return Home",
        _ when isOwnThirdSix && !Modal => MatchRuleTexts.ThirdSix,
        { Ended: true } => "Practice complete",
        _ when Modal => "Practice paused",
        { Turn: 1 } => "Mr Mivel is thinking…",
        { Die: > 0 } => "Your turn — choose a highlighted token",
        _ => "Your turn — roll the dice",
    };

    void ShowSeat(int side, HomeReferenceSurface surface, Label seconds, Node badge)
    {
        var seat = Seat(side);
        var active = !game!.Ended && game.Turn == side;
        seat.SetScore(MrMivelDecisionEngineV3.Total(side == 0 ? game.HumanScores : game.BotScores));
        seat.SetSkipCount(game.Skips[side], MrMivelPracticeRules.MaxSkips);
        if (busy && active)
        {
            seat.SetDiceInteractable(false);
            seat.SetTurnArrowVisible(true);
        }
        else seat.ApplyDiceTurnState(true, side == 0 && active && !Modal && game.Die == 0, active, shownDice[side]);
        if (active) seat.SetTurnTimerNormalized(turnRemaining / TurnSeconds);
        else seat.SetTurnTimerVisible(false);
        surface.Top = active ? ActiveSeat : WaitingSeat;
        badge.Active = active;
        ShowSeconds(seconds, ref shownSeconds[side], active ? (int)MathF.Ceiling(turnRemaining) : -1);
    }

    // Texts are made anew only when their number changes.
    static void ShowSeconds(Label label, ref int shown, int seconds)
    {
        if (shown == seconds && label.Text != null) return;
        shown = seconds;
        label.Text = seconds < 0 ? "" : $"{seconds}s";
    }

    void ShowClock(int seconds)
    {
        if (shownClock == seconds) return;
        shownClock = seconds;
        Timer.Text = seconds < 0 ? "FINAL TURN" : $"{seconds / 60:00}:{seconds % 60:00}";
    }

    /// <summary>Puts every token on its cell, beside the others that stand there.</summary>
    void PlaceTokens()
    {
        GameplayTokenUI[] tokens = [.. HumanTokens, .. BotTokens];
        Node[] cells =
            [.. game!.Human.Select(step => HumanPath[step - 1]), .. game.Bot.Select(step => BotPath[step - 1])];
        var board = BoardScaler.Box;
        var centers = Array.ConvertAll(cells, cell => board.FromScreen(cell.Box.ToScreen(cell.Box.Rect.Center)));
        var places = MrMivelSharedCellLayout.Calculate(
            Array.ConvertAll(centers, c => c.X), Array.ConvertAll(centers, c => c.Y), CellUnits);
        var canvasScale = board.Node.GetAbove<Canvas>(inactive: true)?.ScaleFactor ?? 1;
        for (var i = 0; i < tokens.Length; i++)
        {
            var offset = Vector2.TransformNormal(new Vector2(places[i].X, places[i].Y), board.Place) / canvasScale;
            tokens[i].SetVisible(true);
            tokens[i].SetSharedCellScale(1);
            tokens[i].MoveToAnchorWithOffset(cells[i], offset.X, offset.Y);
            tokens[i].SetCellSize(places[i].Size);
            tokens[i].SetSharedCellScale(places[i].Scale);
            tokens[i].ForceUprightNow();
        }
    }
}
