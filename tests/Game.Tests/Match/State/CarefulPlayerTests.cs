namespace LudoMivel.Game.Tests.MatchArea;

public class CarefulPlayerTests
{
    [Fact]
    public void The_computer_plays_well_above_chance()
    {
        var wins = 0;
        for (var seed = 0; seed < 200; seed++)
        {
            var table = new MatchTable(TestMatch.Facts(2, matchSeconds: 4), seed);
            var careful = 1 + seed % 2;
            var peer = table.Join(1, 2);
            peer.Player = new Both(careful, new CarefulPlayer(), new RandomPlayer(new Random(seed)));
            table.RunUntil(() => peer.Ends == 1, atMost: 30);
            if (peer.Match.GetSeatTotalScore(careful) > peer.Match.GetSeatTotalScore(3 - careful)) wins++;
        }
        Assert.InRange(wins, 140, 200);
    }

    sealed class Both(int seatOfFirst, ISeatPlayer first, ISeatPlayer second) : ISeatPlayer
    {
        public SeatAct Decide(LudoMatchState match, int seat) =>
            (seat == seatOfFirst ? first : second).Decide(match, seat);
    }
}
