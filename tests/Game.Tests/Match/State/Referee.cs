/*
 * Replays one peer's match in a PaperLudo and fails at the first difference. Events enter rolls,
 * moves, skips and removals as they come, while Check, called after each clock step, adds absences
 * and the end of time and then compares the whole position. The paper is made on first need, and
 * CatchUp adds the void sixes that no event reports.
 */
namespace LudoMivel.Game.Tests;

/// <summary>Follows a match on paper from one peer's view, and objects when the two differ.</summary>
sealed class Referee
{
    /// <summary>
    /// Playing order, which follows the entry cells 0, 13, 26 and 39 and not the seat numbers.
    /// </summary>
    static readonly int[] RoundTheTable = [1, 4, 2, 3];

    readonly LudoMatchState match;
    readonly HashSet<int> away = [];
    PaperLudo? paper;
    bool timeIsUp;

    public Referee(LudoMatchState match)
    {
        this.match = match;
        match.Rolled += roll =>
        {
            CatchUp(roll.Seat, roll.TurnNo);
            Same(paper!.Turn, roll.Seat, "seat that rolled");
            // The version is tied to the turn: turn 3 must be rolled from version 30.
            Same(roll.TurnNo * 10, (int)roll.StateVersionBefore, "version before the roll");
            paper.Roll(roll.DiceValue);
        };
        match.Moved += Follow;
        match.Skipped += skip =>
        {
            CatchUp(skip.Seat, skip.TurnNo);
            Same(paper!.Turn, skip.Seat, "seat that slept");
            Same(paper.Die, skip.DiceValue, "die that was slept over");
            paper.Sleep();
        };
        match.SeatRemoved += seat =>
        {
            CatchUp(0, 0);
            // The third sleep already removes a seat on paper, and leaving twice would pass the
            // turn again.
            if (!paper!.IsGone(seat)) paper.Leave(seat);
        };
    }

    public int Moves { get; private set; }
    public bool TimeIsUp => timeIsUp;

    /// <summary>After every step of the clock.</summary>
    public void Check()
    {
        if (!match.CanReadNetworkedState || match.MatchStarted != 1) return;
        paper ??= Begin();
        // The paper must know of void turns, absences and the end of time before anything is
        // compared.
        CatchUp(0, 0);
        foreach (var seat in paper.Tokens.Keys) Watch(seat);
        // Told once only, because the paper draws up its last round at that moment.
        if (!timeIsUp && match.IsMatchExpiredPendingEnd)
        {
            timeIsUp = true;
            paper.TimeIsUp();
        }
        foreach (var (seat, tokens) in paper.Tokens)
        {
            for (var at = 0; at < 4; at++)
            {
                // Paper counts from 0 and the match from 1, so home is 56 here and 57 there.
                Same(tokens[at].Way + 1, match.GetSeatTokenStep(seat, at), "step of token", seat, at);
                Same(tokens[at].Score, match.GetSeatTokenScore(seat, at), "score of token", seat, at);
            }
            Same(paper.Turns[seat], match.GetTurnsTaken(seat), "turns", seat);
        }
        // Checked one way only: the paper may be over before the match says so.
        if (match.MatchEnded == 1) Same(1, paper.Over ? 1 : 0, "end");
        if (paper.Over) return;
        Same(paper.Turn, match.CurrentTurnSeat, "seat on turn");
        Same(paper.Die, match.DiceValue, "die");
    }

    PaperLudo Begin() => new(match.MatchMode == LudoMatchState.MATCH_MODE_DUEL,
        RoundTheTable.Where(seat => match.GetSeatNetworkPlayerId(seat) != 0 || match.IsSeatDisconnected(seat)));

    /// <summary>
    /// Needs no CatchUp, since the roll before the move has already done it and set the paper's
    /// die.
    /// </summary>
    void Follow(MoveEvent move)
    {
        Moves++;
        var token = paper!.Tokens[move.Seat][move.TokenIndex];
        // Summed before paper.Move changes the tokens; the token above is the same object and
        // shows its new place afterwards.
        var before = paper.Tokens[move.Seat].Sum(each => each.Score);
        Same(paper.Turn, move.Seat, "seat that moved");
        Same(paper.Die, move.DiceValue, "die of the move");
        Same(token.Way + 1, move.FromStep, "start of the move");
        var (captured, cameHome) = paper.Move(move.TokenIndex);
        Same(token.Way + 1, move.ToStep, "end of the move");
        var after = paper.Tokens[move.Seat].Sum(each => each.Score);
        Assert.Equal((before, after - before, after, captured, cameHome),
            (move.ScoreBefore, move.ScoreDelta, move.ScoreAfter, move.Killed, move.Finished));
    }

    /// <summary>A third six in a row is void, and nobody is told of it: only the turn has passed.</summary>
    void CatchUp(int seat, int turn)
    {
        paper ??= Begin();
        // An event of turn 6 means five finished turns, so a paper count of four shows a void one.
        // An event from another seat shows it too, and without a seat the match's own count
        // decides.
        var passed = seat == paper.Turn
            ? turn - 1 > paper.Turns[seat]
            : seat > 0 || match.GetTurnsTaken(paper.Turn) > paper.Turns[paper.Turn];
        if (paper.Sixes == 2 && paper.Die == 0 && passed) paper.Roll(6);
    }

    void Watch(int seat)
    {
        // Only a change matters; the set holds what the paper was last told.
        if (paper!.IsGone(seat) || match.IsSeatDisconnected(seat) == away.Contains(seat)) return;
        if (away.Remove(seat)) paper.ComeBack(seat);
        else
        {
            away.Add(seat);
            paper.GoAway(seat);
        }
    }

    static void Same(int paper, int match, string what, int seat = 0, int token = 0)
    {
        if (paper != match)
            Assert.Fail($"{what} (seat {seat}, token {token}): {match} in the match, {paper} by the rules.");
    }
}
