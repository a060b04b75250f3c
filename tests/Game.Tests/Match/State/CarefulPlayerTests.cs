namespace LudoMivel.Game.Tests.MatchArea;

public class CarefulPlayerTests
{
    /// <summary>The house plays for money with everybody who searches alone, so no simple rule may beat it.</summary>
    [Fact]
    public void The_computer_plays_at_least_as_well_as_a_rule_that_a_child_can_keep()
    {
        const int Duels = 600;
        var wins = 0.0;
        for (var duel = 0; duel < Duels; duel++)
        {
            // Each dice are thrown twice, with the seats changed: luck favours nobody.
            var table = new MatchTable(TestMatch.Facts(2, matchSeconds: 4), seed: duel / 2);
            var child = 1 + duel % 2;
            var peer = table.Join(1, 2);
            peer.Player = new Both(child, new Child(), new CarefulPlayer());
            table.RunUntil(() => peer.Ends == 1, atMost: 30);
            var lead = peer.Match.GetSeatTotalScore(child) - peer.Match.GetSeatTotalScore(3 - child);
            wins += (1 + Math.Sign(lead)) / 2.0;
        }
        Assert.InRange(100 * wins / Duels, 40, 52);
    }

    sealed class Both(int seatOfFirst, ISeatPlayer first, ISeatPlayer second) : ISeatPlayer
    {
        public SeatAct Decide(LudoMatchState match, int seat) =>
            (seat == seatOfFirst ? first : second).Decide(match, seat);
    }

    /// <summary>Captures if it can, else moves the token that is nearest to home.</summary>
    sealed class Child : ISeatPlayer
    {
        public SeatAct Decide(LudoMatchState match, int seat)
        {
            if (match.CanSeatRoll(seat)) return new(SeatActKind.Roll);
            var movable = Enumerable.Range(0, 4).Where(token => match.CanSeatTokenMove(seat, token)).ToArray();
            return movable.Length == 0 ? default : new(SeatActKind.Move,
                movable.MaxBy(token => (Captures(match, seat, token), match.GetSeatTokenStep(seat, token))));
        }

        static bool Captures(LudoMatchState match, int seat, int token)
        {
            var to = match.GetSeatTokenStep(seat, token) + match.DiceValue;
            if (!LudoMatchState.IsMainTrackStepForKill(to)) return false;
            var cell = LudoMatchState.ConvertSeatStepToAbsoluteMainTrackCell(seat, to);
            return !LudoMatchState.IsSafeAbsoluteCell(cell) && match.CountSeatTokensAtAbsoluteCell(3 - seat, cell) == 1;
        }
    }
}
