namespace LudoMivel.Game;

/// <summary>Chooses MrMivel's move: the average over the next two rolls of the best answer to each.</summary>
public static partial class MrMivelDecisionEngineV3
{
    const int Depth = 2;
    const double Better = 0.000001;

    /// <summary>One decision's surroundings, and how many positions it has valued.</summary>
    public struct ExpertContext(int seconds)
    {
        public readonly int BotSeat = MrMivelDecisionEngineV3.BotSeat;
        public readonly int HumanSeat = MrMivelDecisionEngineV3.HumanSeat;
        public readonly int Seconds = Math.Max(0, seconds);
        public long Positions;
    }

    /// <summary>
    /// The bot's token to move (0..3), or -1 when it has no move to make. The sixes include this roll.
    /// </summary>
    public static int ChooseExpertSnapshot(
        ReadOnlySpan<int> botSteps, ReadOnlySpan<int> humanSteps, ReadOnlySpan<int> botScores,
        ReadOnlySpan<int> humanScores,
        int die, int seconds, int consecutiveSixes)
    {
        if (botSteps.Length != 4 || humanSteps.Length != 4 || botScores.Length != 4 || humanScores.Length != 4)
            throw new ArgumentException("Expected four tokens per player.");
        if (botSteps.ContainsAnyExceptInRange(1, FinishStep) || humanSteps.ContainsAnyExceptInRange(1, FinishStep)
            || botScores.ContainsAnyExceptInRange(0, int.MaxValue)
            || humanScores.ContainsAnyExceptInRange(0, int.MaxValue))
            throw new ArgumentException("Invalid visible token state.");

        var context = new ExpertContext(seconds);
        return ChooseExpert(Snapshot(botSteps, humanSteps, botScores, humanScores), die, consecutiveSixes, ref context);
    }

    public static int ChooseExpert(in Board board, int die, int consecutiveSixes, ref ExpertContext context)
    {
        if (die is < 1 or > 6 || die == 6 && consecutiveSixes > LudoMatchState.SixesAllowed) return -1;

        var choice = -1;
        var best = double.NegativeInfinity;
        for (var token = 0; token < 4; token++)
        {
            if (!IsLegalMove(board, true, token, die) || HasEarlierTwin(board, true, token)) continue;
            var next = board;
            var again = ApplyMove(ref next, true, token, die, context.BotSeat, context.HumanSeat).ExtraTurn;
            var value = ExpertChance(next, again, die == 6 ? consecutiveSixes : 0, Depth, ref context);
            if (value <= best + Better) continue;
            best = value;
            choice = token;
        }
        return choice;
    }

    static double ExpertChance(in Board board, bool botTurn, int sixes, int depth, ref ExpertContext context)
    {
        if (depth < 1 || AllFinished(board.BotSteps) || AllFinished(board.HumanSteps))
            return ExpertValue(board, ref context);

        var sum = 0.0;
        for (var dice = 1; dice <= 6; dice++)
            sum += ExpertReply(board, botTurn, sixes, dice, depth - 1, ref context);
        return sum / 6;
    }

    // The best answer to one roll. A third six, or no legal move, passes the turn.
    static double ExpertReply(in Board board, bool botTurn, int sixes, int dice, int depth, ref ExpertContext context)
    {
        var voided = dice == 6 && sixes >= LudoMatchState.SixesAllowed;
        var best = double.NaN;
        for (var token = 0; token < 4 && !voided; token++)
        {
            if (!IsLegalMove(board, botTurn, token, dice)) continue;
            if (HasEarlierTwin(board, botTurn, token)) continue;
            var next = board;
            var again = ApplyMove(ref next, botTurn, token, dice, context.BotSeat, context.HumanSeat).ExtraTurn;
            var value = ExpertChance(next, again ? botTurn : !botTurn, dice == 6 ? sixes + 1 : 0, depth, ref context);
            if (double.IsNaN(best) || (botTurn ? value > best : value < best)) best = value;
        }
        return double.IsNaN(best) ? ExpertChance(board, !botTurn, 0, depth, ref context) : best;
    }

    // Tokens alike in step and score lead to the same value; the first speaks for them all.
    static bool HasEarlierTwin(in Board board, bool bot, int token)
    {
        var (steps, scores) = bot ? (board.BotSteps, board.BotScores) : (board.HumanSteps, board.HumanScores);
        for (var earlier = 0; earlier < token; earlier++)
            if (steps[earlier] == steps[token] && scores[earlier] == scores[token]) return true;
        return false;
    }
}
