/*
 * Recomputes a solo run from the events of its match and compares the result on demand. The
 * constructor subscribes to rolls, moves and skips, which update steps, scores, budget and bank;
 * Check then holds these against the match. It must be created before the first roll, since the
 * books start from zero turns.
 */
namespace LudoMivel.Game.Tests;

/// <summary>
/// Keeps the books of a solo run beside it: an earned turn goes to the bank and is played from there, every other one
/// is taken from the budget; a capture brings 12 points.
/// </summary>
sealed class PaperRun
{
    readonly LudoMatchState match;
    readonly int[] steps = [1, 1, 1, 1], scores = new int[4];
    /// <summary>
    /// Twelve rival tokens in a row, four for each of seats 2 to 4: index 5 is seat 3, token 1.
    /// </summary>
    readonly int[] rivals;
    int budget, bank, sixes, turns;

    public PaperRun(LudoMatchState match, int budget)
    {
        this.match = match;
        this.budget = budget;
        rivals = [.. Enumerable.Range(0, 12).Select(Rival)];
        match.Rolled += roll =>
        {
            // A void third six raises no event, so it is booked before whatever comes next.
            VoidSixes();
            sixes = roll.DiceValue == 6 ? sixes + 1 : 0;
            if (Array.TrueForAll(steps, step => step + roll.DiceValue > 57)) EndTurn(earned: roll.DiceValue == 6);
        };
        match.Moved += Follow;
        match.Skipped += _ =>
        {
            VoidSixes();
            sixes = 0;
            EndTurn(earned: false);
        };
    }

    public bool IsHome => Array.TrueForAll(steps, step => step == 57);
    public bool Over => IsHome || budget == 0 && bank == 0;

    public void Check()
    {
        VoidSixes();
        Assert.Equal((turns, budget, bank, scores.Sum(), Over),
            (match.GetTurnsTaken(1), match.GetSoloContestMovesLeftForUi(), match.GetGlobalCombatBonusTurnCredits(),
                match.GetSeatTotalScore(1), match.MatchEnded == 1));
        Assert.Equal(rivals, Enumerable.Range(0, 12).Select(Rival));
    }

    int Rival(int at) => match.GetSeatTokenStep(2 + at / 4, at % 4);

    void Follow(MoveEvent move)
    {
        var token = move.TokenIndex;
        steps[token] += move.DiceValue;
        scores[token] += move.DiceValue;
        if (steps[token] == 57) scores[token] *= 2;
        var captured = false;
        for (var at = 0; at < 12; at++)
        {
            // Both sides are turned into cells counted from seat 1's entry. A seat 2 rival on step
            // 40 is at (40 + 26 - 1) % 52 = 13, where our token stands on step 14. Steps above 51
            // are off the shared track.
            int[] entries = [26, 39, 13];
            if (steps[token] > 51 || rivals[at] == 0 || (rivals[at] + entries[at / 4] - 1) % 52 != steps[token] - 1)
                continue;
            rivals[at] = 0;
            captured = true;
        }
        // Once for the move, however many rivals it sent back.
        if (captured) scores[token] += 12;
        EndTurn(earned: move.DiceValue == 6 || captured || steps[token] == 57);
    }

    void VoidSixes()
    {
        // After two sixes, a turn that the match has counted and the books have not must be the
        // void one.
        if (sixes != 2 || match.GetTurnsTaken(1) == turns) return;
        sixes = 0;
        EndTurn(earned: false);
    }

    void EndTurn(bool earned)
    {
        turns++;
        // The bank pays before the new turn goes in: with 10 and 0, two earned turns leave 9 and 1
        // both times.
        if (bank > 0) bank--;
        else budget--;
        if (earned) bank++;
    }
}
