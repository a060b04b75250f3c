namespace LudoMivel.Game;

/// <summary>Rolls, moves and MrMivel's turns, each spread over the frames it takes.</summary>
public sealed partial class MrMivelPracticeController
{
    const float RollSeconds = 0.55f;
    const float ShowDieSeconds = 0.35f;
    const float StepSeconds = 0.075f;
    const float ReturnSeconds = 0.045f;
    const float CellSize = 65;

    GameplaySeatUI Seat(int side) => side == 0 ? HumanSeat : BotSeat;
    GameplayTokenUI[] Tokens(int side) => side == 0 ? HumanTokens : BotTokens;
    Node[] Path(int side) => side == 0 ? HumanPath : BotPath;
    int[] Steps(int side) => side == 0 ? game!.Human : game!.Bot;

    bool IsBotToAct => game is { Ended: false, Turn: 1 };

    void TapDice()
    {
        if (!busy && !Modal && game is { Ended: false, Turn: 0, Die: 0 }) Run(RollDice());
    }

    void TapToken(int token)
    {
        if (!busy && !Modal && game!.Turn == 0 && game.CanMove(token)) Run(MoveToken(token));
    }

    IEnumerator RollDice()
    {
        var side = game!.Turn;
        busy = true;
        try
        {
            Seat(side).StartRollAnimation();
            AudioManager.Instance?.PlayDiceRoll();
            yield return Wait.RealSeconds(RollSeconds);
            yield return Ready();
            var die = Random.Next(1, 7);
            isOwnThirdSix = side == 0 && die == 6 && game.Sixes == LudoMatchState.SixesAllowed;
            shownDice[side] = die;
            game.Roll(die);
            Seat(side).SetDiceValue(die);
            // Who may choose sees it meanwhile, and a tap on a token counts at once.
            if (side == 1 || !game.HasMove) yield return Wait.RealSeconds(ShowDieSeconds);
        }
        finally
        {
            Seat(side).StopRollAnimation();
            busy = false;
        }
    }

    IEnumerator MoveToken(int token)
    {
        busy = true;
        AudioManager.Instance?.StopTurnTimerWarning();
        var side = game!.Turn;
        var step = Steps(side)[token];
        yield return Slide(Tokens(side)[token], Path(side)[step..(step + game.Die)], StepSeconds);
        yield return Ready();

        var other = 1 - side;
        int[] before = [.. Steps(other)];
        var captured = game.Move(token);
        if (captured >= 0)
        {
            AudioManager.Instance?.PlayTokenKilled();
            yield return Slide(Tokens(other)[captured], [.. Path(other)[..before[captured]].Reverse()], ReturnSeconds);
        }
        if (Steps(side)[token] == MrMivelDecisionEngineV3.FinishStep) AudioManager.Instance?.PlayTokenFinish();
        else AudioManager.Instance?.PlayTokenStep();
        PlaceTokens();
        RestartTurnClock();
        busy = false;
    }

    IEnumerator PlayBot()
    {
        botRunning = busy = thinking = true;
        try
        {
            var lead = MrMivelDecisionEngineV3.Total(game!.BotScores) - MrMivelDecisionEngineV3.Total(game.HumanScores);
            var delay = MrMivelPace.Delay(Random, lead, remaining, game.Equalizing, turnRemaining);
            while (delay > 0 && IsBotToAct)
            {
                yield return null;
                if (!Modal) delay -= App.Clock.UnscaledStep;
            }
            yield return Ready();
            thinking = false;
            if (IsBotToAct && game.Die == 0) yield return RollDice();
            yield return Ready();
            if (!IsBotToAct || game.Die == 0) yield break;

            var token = MrMivelDecisionEngineV3.ChooseExpertSnapshot(
                game.Bot, game.Human, game.BotScores, game.HumanScores, game.Die, (int)MathF.Ceiling(remaining),
                    game.Sixes);
            if (game.CanMove(token)) yield return MoveToken(token);
            else game.EndTurn();
        }
        finally
        {
            thinking = botRunning = busy = false;
        }
    }

    // A path of one cell would be a jump.
    Routine? Slide(GameplayTokenUI token, Node[] cells, float secondsPerCell)
    {
        token.SetSharedCellScale(1);
        token.SetCellSize(CellSize);
        token.Node.MoveLast();
        return cells.Length == 1 ? token.SlideTo(cells[0], this) : token.SlideAlongPath(cells, this, secondsPerCell);
    }

    // Nothing moves on behind an open panel.
    IEnumerator Ready()
    {
        while (Modal) yield return null;
    }
}
