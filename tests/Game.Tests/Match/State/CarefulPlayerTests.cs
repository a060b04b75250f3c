namespace LudoMivel.Game.Tests.MatchArea;

public class CarefulPlayerTests
{
    /// <summary>The house plays for money with everybody who searches alone, so no simple rule may beat it.</summary>
    /// <param name="most">Of 100 Duels. Who wins 56 of them has earned the fees back.</param>
    [Theory, InlineData(false, 52), InlineData(true, 54)]
    public void The_computer_plays_at_least_as_well_as_a_rule_that_a_child_can_keep(bool chases, int most)
    {
        const int Duels = 2000;
        var wins = 0.0;
        for (var duel = 0; duel < Duels; duel++)
        {
            // Each dice are thrown twice, with the seats changed: luck favours nobody.
            var table = new MatchTable(TestMatch.Facts(2, matchSeconds: 4), seed: duel / 2);
            var child = 1 + duel % 2;
            var peer = table.Join(1, 2);
            peer.Player = new Both(child, new Child(chases), new CarefulPlayer());
            table.RunUntil(() => peer.Ends == 1, atMost: 30);
            var lead = peer.Match.GetSeatTotalScore(child) - peer.Match.GetSeatTotalScore(3 - child);
            wins += (1 + Math.Sign(lead)) / 2.0;
        }
        Assert.InRange(100 * wins / Duels, 40, most);
    }

    sealed class Both(int seatOfFirst, ISeatPlayer first, ISeatPlayer second) : ISeatPlayer
    {
        public SeatAct Decide(LudoMatchState match, int seat) =>
            (seat == seatOfFirst ? first : second).Decide(match, seat);
    }

    /// <summary>
    /// Captures if it can, else moves the token that is nearest to home, or one that gets close behind a valuable rival.
    /// </summary>
    sealed class Child(bool chases) : ISeatPlayer
    {
        public SeatAct Decide(LudoMatchState match, int seat)
        {
            if (match.CanSeatRoll(seat)) return new(SeatActKind.Roll);
            var movable = Enumerable.Range(0, 4).Where(token => match.CanSeatTokenMove(seat, token)).ToArray();
            return movable.Length == 0 ? default : new(SeatActKind.Move, movable.MaxBy(token => WorthOf(match, seat, token)));
        }

        (bool Captures, bool IsHome, int Way) WorthOf(LudoMatchState match, int seat, int token)
        {
            var to = match.GetSeatTokenStep(seat, token) + match.DiceValue;
            var chased = chases ? Enumerable.Range(to + 1, 6).Sum(step => Prey(match, seat, step)) : 0;
            return (Prey(match, seat, to) > 0, to == LudoMatchState.FINISH_STEP, to + chased);
        }

        /// <summary>The points of a rival that can be captured on a step, and one more; 0 where there is none.</summary>
        static int Prey(LudoMatchState match, int seat, int step)
        {
            var (rival, cell) = (3 - seat, LudoMatchState.ConvertSeatStepToAbsoluteMainTrackCell(seat, step));
            if (!LudoMatchState.IsMainTrackStepForKill(step) || LudoMatchState.IsSafeAbsoluteCell(cell)
                || match.CountSeatTokensAtAbsoluteCell(rival, cell) != 1) return 0;
            return 1 + match.GetSeatTokenScore(rival, Enumerable.Range(0, 4).First(token => cell
                == LudoMatchState.ConvertSeatStepToAbsoluteMainTrackCell(rival, match.GetSeatTokenStep(rival, token))));
        }
    }
}
