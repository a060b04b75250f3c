namespace LudoMivel.Game;

/// <summary>
/// What a position is worth to MrMivel: score first, then the race, finishing soon and the risk of capture.
/// </summary>
public static partial class MrMivelDecisionEngineV3
{
    static readonly double[] ExpectedRolls = BuildExpectedRolls();

    static double ExpertValue(in Board board, ref ExpertContext context)
    {
        context.Positions++;
        var haste = Math.Min(1, context.Seconds / 90.0);
        var risk = context.Seconds < 31 ? 1.35 : 1;
        var own = ExpertDanger(board.BotSteps, board.BotScores, context.BotSeat, board.HumanSteps, context.HumanSeat);
        var other = ExpertDanger(
            board.HumanSteps, board.HumanScores, context.HumanSeat, board.BotSteps, context.BotSeat);
        return 1000.0 * (Total(board.BotScores) - Total(board.HumanScores))
            + 0.14 * haste * (ExpertRace(board.BotSteps) - ExpertRace(board.HumanSteps))
            + ExpertFinishPotential(board.BotSteps, board.BotScores, haste)
            - ExpertFinishPotential(board.HumanSteps, board.HumanScores, haste)
            + risk * (other - own);
    }

    static double ExpertRace(ReadOnlySpan<int> steps)
    {
        var race = 0.0;
        foreach (var step in steps)
        {
            if (step >= FinishStep) race += 7000;
            else race += (step >= HomeLaneFirstStep ? 1600 : 0) - 1200 * ExpectedRolls[FinishStep - step];
        }
        return race;
    }

    static double ExpertFinishPotential(ReadOnlySpan<int> steps, ReadOnlySpan<int> scores, double haste)
    {
        var potential = 0.0;
        for (var token = 0; token < steps.Length; token++)
        {
            var step = steps[token];
            if (step >= FinishStep) continue;
            var gain = scores[token] + 2 * FinishStep - 2 * step;
            potential += gain * haste * 350 / Math.Max(1, ExpectedRolls[FinishStep - step]);
        }
        return potential;
    }

    static double ExpertDanger(ReadOnlySpan<int> steps, ReadOnlySpan<int> scores, int seat, ReadOnlySpan<int> hunters,
        int hunterSeat)
    {
        var danger = 0.0;
        for (var token = 0; token < steps.Length; token++)
            if (scores[token] > 0)
                danger += CountCaptureDice(steps, token, seat, hunters, hunterSeat) / 6.0 * 1000 * scores[token];
        return danger;
    }

    /// <summary>With how many faces of the die the hunters could take the token on their next roll.</summary>
    public static int CountCaptureDice(ReadOnlySpan<int> steps, int token, int seat, ReadOnlySpan<int> hunters,
        int hunterSeat)
    {
        var cell = ToAbsolute(seat, steps[token]);
        if (cell < 1 || IsSafeAbsolute(cell) || steps.Count(steps[token]) > 1) return 0;

        var target = ToStep(hunterSeat, cell);
        if (target < 0) return 0;

        var faces = 0u;
        foreach (var hunter in hunters)
            if (target - hunter is >= 1 and <= 6) faces |= 1u << (target - hunter);
        return BitOperations.PopCount(faces);
    }

    // How many rolls a token needs on average to cover a distance exactly, when a roll that overshoots is lost.
    static double[] BuildExpectedRolls()
    {
        var rolls = new double[FinishStep];
        for (var distance = 1; distance < rolls.Length; distance++)
        {
            var usable = Math.Min(6, distance);
            var sum = 6.0;
            for (var roll = 1; roll <= usable; roll++) sum += rolls[distance - roll];
            rolls[distance] = sum / usable;
        }
        return rolls;
    }
}
