using static LudoMivel.Game.MrMivelDecisionEngineV3;

namespace LudoMivel.Game;

/// <summary>
/// One practice match: whose turn it is, the dice, the tokens and the end. Side 0 is the player, side 1 MrMivel.
/// </summary>
public sealed partial class MrMivelPracticeRules
{
    public const int MaxSkips = 3;

    public int[] Human { get; } = [1, 1, 1, 1];
    public int[] Bot { get; } = [1, 1, 1, 1];
    public int[] HumanScores { get; } = new int[4];
    public int[] BotScores { get; } = new int[4];
    public int[] Skips { get; } = new int[2];
    public int[] Turns { get; } = new int[2];

    public int Turn { get; private set; }

    /// <summary>The face rolled and not yet used; 0 while the side still has to roll.</summary>
    public int Die { get; private set; }

    /// <summary>Sixes rolled in a row in this turn.</summary>
    public int Sixes { get; private set; }

    public bool Ended { get; private set; }

    /// <summary>-1 while there is none, and for a draw.</summary>
    public int Winner { get; private set; } = -1;

    /// <summary>The clock has run out; the match ends once both sides have had equally many turns.</summary>
    public bool Equalizing { get; private set; }

    public bool HasMove => CanMove(0) || CanMove(1) || CanMove(2) || CanMove(3);

    public void Roll(int value)
    {
        if (Ended || Die != 0 || value is < 1 or > 6) throw new InvalidOperationException("Roll unavailable.");
        Die = value;
        Sixes = value == 6 ? Sixes + 1 : 0;
        if (Sixes > LudoMatchState.SixesAllowed || !HasMove) EndTurn();
    }

    public bool CanMove(int token) =>
        !Ended && Die != 0 && PracticeCanMove(Bot, Human, BotScores, HumanScores, Turn == 1, token, Die);

    /// <summary>Moves a token by the waiting die; returns the opponent's token sent back, or -1.</summary>
    public int Move(int token)
    {
        if (!CanMove(token)) throw new InvalidOperationException("Move unavailable.");
        var again = PracticeMove(Bot, Human, BotScores, HumanScores, Turn == 1, token, Die, out var captured);
        Die = 0;
        if (AllFinished(Turn == 1 ? Bot : Human)) End(Turn);
        else if (!again) EndTurn();
        return captured;
    }

    /// <summary>The side to act let its time run out; the third time loses the match.</summary>
    public void Skip()
    {
        if (Ended) return;
        if (++Skips[Turn] < MaxSkips) EndTurn();
        else End(1 - Turn);
    }

    public void EndTurn()
    {
        if (Ended) return;
        Turns[Turn]++;
        Die = 0;
        Sixes = 0;
        if (Equalizing && Turns[0] == Turns[1]) FinishScore();
        else Turn = 1 - Turn;
    }

    /// <summary>The match clock has run out.</summary>
    public void Expire()
    {
        if (!Ended) Equalizing = true;
    }

    /// <summary>Ends the match on the scores, then on the steps; equal in both is a draw.</summary>
    public void FinishScore()
    {
        if (Ended) return;
        var lead = Total(HumanScores) - Total(BotScores);
        if (lead == 0) lead = Total(Human) - Total(Bot);
        End(lead > 0 ? 0 : lead < 0 ? 1 : -1);
    }

    void End(int winner)
    {
        Ended = true;
        Winner = winner;
        Die = 0;
    }
}
