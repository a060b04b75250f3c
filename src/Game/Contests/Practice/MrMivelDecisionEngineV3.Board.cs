using System.Runtime.CompilerServices;

namespace LudoMivel.Game;

public static partial class MrMivelDecisionEngineV3
{
    /// <summary>One number for each of a side's four tokens.</summary>
    [InlineArray(4)]
    public struct Tokens
    {
        int first;
    }

    /// <summary>A position. Assigning it copies it whole, so that looking ahead never touches the match.</summary>
    public struct Board
    {
        public Tokens BotSteps;
        public Tokens HumanSteps;
        public Tokens BotScores;
        public Tokens HumanScores;
    }

    /// <summary>
    /// What a move brought: the opponent's token sent back (-1 for none) and whether the mover rolls again.
    /// </summary>
    public readonly record struct MoveOutcome(int CapturedToken, bool ExtraTurn);

    public static Board Snapshot(ReadOnlySpan<int> bot, ReadOnlySpan<int> human, ReadOnlySpan<int> botScores,
        ReadOnlySpan<int> humanScores)
    {
        var board = new Board();
        bot[..4].CopyTo(board.BotSteps);
        human[..4].CopyTo(board.HumanSteps);
        botScores[..4].CopyTo(board.BotScores);
        humanScores[..4].CopyTo(board.HumanScores);
        return board;
    }
}
