using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>
/// One of two equal players tries to win with something else than moves. Over many Duels that must bring no more than
/// about half of them.
/// </summary>
public class TrickTests
{
    const int Duels = 300, Fair = Duels / 2;
    const double Look = 0.25;

    [Theory]
    [InlineData(Trick.None)]
    [InlineData(Trick.WaitsWhenAhead)]
    [InlineData(Trick.HasNoLineBetweenTurns)]
    public void No_trick_wins_Duels(Trick trick)
    {
        double won = 0, seconds = 0;
        for (var seed = 0; seed < Duels; seed++)
        {
            var duel = new Duel(seed, trickster: 1 + seed % 2, trick);
            seconds += duel.Play();
            won += duel.Won;
        }
        Assert.True(won is > Fair * 0.8 and < Fair * 1.2, $"{trick} won {won} of {Duels}, {seconds / Duels} s each.");
        if (trick == Trick.None) Assert.InRange(seconds / Duels, 300, 325);
    }

    public enum Trick { None, WaitsWhenAhead, HasNoLineBetweenTurns }

    /// <summary>Both seats in one program, each with a player number of its own that can come and go.</summary>
    sealed class Duel
    {
        readonly CarefulPlayer mind = new();
        readonly RoomTrial trial = new();
        readonly Random pace;
        readonly LudoMatchState match;
        readonly RoomClient room;
        readonly int trickster;
        readonly Trick trick;
        (int Seat, int Turn, int Die) seen;
        double time, dueAt;

        public Duel(int seed, int trickster, Trick trick)
        {
            (this.trickster, this.trick, pace) = (trickster, trick, new(seed));
            var dice = new Random(1000 + seed);
            match = new() { Facts = TestMatch.Facts(2, matchSeconds: 300), Die = () => dice.Next(1, 7) };
            room = trial.Join(TestMatch.Room, TestMatch.UserOn(1), match.Shared);
        }

        /// <summary>Half a win for a tie.</summary>
        public double Won => (1 + Math.Sign(Lead)) / 2.0;

        int Lead => match.GetSeatTotalScore(trickster) - match.GetSeatTotalScore(3 - trickster);

        /// <summary>Says how long it took from the first turn to the end.</summary>
        public double Play()
        {
            var start = 0.0;
            for (; match.MatchEnded != 1; time += Look)
            {
                trial.Clock.Turn(TimeSpan.FromSeconds(Look));
                room.Pump();
                if (match.MatchStarted != 1) start = time;
                for (var seat = 1; seat <= 2; seat++) KeepLine(seat);
                if (match.MatchStarted == 1) Act(match.CurrentTurnSeat);
            }
            return time - start;
        }

        void KeepLine(int seat)
        {
            var wantsLine = trick != Trick.HasNoLineBetweenTurns || seat != trickster || match.MatchStarted != 1
                || match.CurrentTurnSeat == seat;
            var player = 10 + seat;
            var hasLine = match.GetSeatNetworkPlayerId(seat) == player && !match.IsSeatDisconnected(seat);
            if (wantsLine && !hasLine) match.RPC_RegisterSeatPresence(seat, player, "", TestMatch.UserOn(seat));
            else if (!wantsLine && hasLine) match.RPC_ReportPlayerTemporarilyDisconnected(player);
            if (match.MatchStarted == 0) match.RPC_ReportSeatReady(seat, player, TestMatch.UserOn(seat));
        }

        void Act(int seat)
        {
            var now = (seat, match.GetTurnsTaken(seat), match.DiceValue);
            if (seen != now) (seen, dueAt) = (now, time + Pause(seat));
            if (time >= dueAt) mind.Decide(match, seat).Ask(match, seat);
        }

        double Pause(int seat) => trick == Trick.WaitsWhenAhead && seat == trickster && Lead > 0
            ? Math.Max(0, match.TurnSecondsLeft - (match.DiceValue == 0 ? 1.5 : 0.75))
            : 0.9 + 1.3 * pace.NextDouble();
    }
}
