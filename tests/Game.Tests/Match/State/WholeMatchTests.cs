namespace LudoMivel.Game.Tests;

public class WholeMatchTests
{
    [Theory]
    [InlineData(1000, 2, new[] { 1, 2 })]
    [InlineData(1000, 4, new[] { 1, 2, 3, 4 })]
    [InlineData(300, 4, new[] { 2, 3, 4 })]
    [InlineData(300, 4, new[] { 3, 4 })]
    public void Matches_go_by_the_rules(int matches, int places, int[] seats)
    {
        int byTime = 0, byTokens = 0;
        for (var seed = 0; seed < matches; seed++)
        {
            var random = new Random(seed);
            var table = new MatchTable(TestMatch.Facts(places, matchSeconds: random.Next(3, 30), turnSeconds: 1), seed);
            var peer = table.Join(seats);
            peer.Player = new RandomPlayer(random, random.Next(4) == 0 ? 0.01 : 0);
            table.RunUntil(() => peer.Match.HasPopupEndSignal && peer.Match.MatchEnded == 1, atMost: 60);
            if (peer.Referee.TimeIsUp) byTime++;
            else byTokens++;
        }
        Assert.True(byTime > 0 && byTokens > 0, $"{byTime} {byTokens}");
    }
}
