using static LudoMivel.Game.MrMivelDecisionEngineV3;

namespace LudoMivel.Game.Tests.ContestsArea;

public class PracticeOpponentTests
{
    static readonly int[] Start = [1, 1, 1, 1];
    static readonly int[] None = [0, 0, 0, 0];

    [Theory]
    [InlineData("equal moves: the first token", new[] { 1, 1, 1, 1 }, new[] { 0, 0, 0, 0 }, new[] { 1, 1, 1, 1 },
        new[] { 0, 0, 0, 0 }, 4, 300, 0, 0)]
    [InlineData("third six is void", new[] { 1, 1, 1, 1 }, new[] { 0, 0, 0, 0 }, new[] { 1, 1, 1, 1 },
        new[] { 0, 0, 0, 0 }, 6, 300, 3, -1)]
    [InlineData("nothing fits", new[] { 55, 56, 57, 57 }, new[] { 54, 55, 112, 112 }, new[] { 1, 1, 1, 1 },
        new[] { 0, 0, 0, 0 }, 5, 300, 0, -1)]
    [InlineData("the only legal token", new[] { 55, 56, 57, 20 }, new[] { 54, 55, 112, 19 }, new[] { 1, 1, 1, 1 },
        new[] { 0, 0, 0, 0 }, 5, 300, 0, 3)]
    [InlineData("takes a rich token", new[] { 1, 7, 1, 1 }, new[] { 0, 6, 0, 0 }, new[] { 36, 1, 1, 1 },
        new[] { 35, 0, 0, 0 }, 3, 300, 0, 1)]
    [InlineData("clock at zero: finishing doubles", new[] { 20, 52, 1, 1 }, new[] { 19, 51, 0, 0 },
        new[] { 1, 1, 1, 1 }, new[] { 0, 0, 0, 0 }, 5, 0, 0, 1)]
    [InlineData("clock at zero: finishing beats a poorer capture", new[] { 7, 54, 1, 1 }, new[] { 6, 53, 0, 0 },
        new[] { 36, 1, 1, 1 }, new[] { 5, 0, 0, 0 }, 3, 0, 0, 1)]
    [InlineData("runs from the hunter", new[] { 1, 1, 1, 36 }, new[] { 0, 0, 0, 35 }, new[] { 7, 1, 1, 1 },
        new[] { 6, 0, 0, 0 }, 4, 300, 0, 3)]
    public void Chooses(string why, int[] bot, int[] botScores, int[] human, int[] humanScores, int die, int seconds,
        int sixes, int token) =>
        Assert.Equal((why, token),
            (why, ChooseExpertSnapshot(bot, human, botScores, humanScores, die, seconds, sixes)));

    [Fact]
    public void RefusesImpossiblePositions()
    {
        Assert.Throws<ArgumentException>(() => ChooseExpertSnapshot([1, 1, 1], Start, None, None, 1, 300, 0));
        Assert.Throws<ArgumentException>(() => ChooseExpertSnapshot([0, 1, 1, 1], Start, None, None, 1, 300, 0));
        Assert.Throws<ArgumentException>(() => ChooseExpertSnapshot(Start, Start, None, [-1, 0, 0, 0], 1, 300, 0));
    }

    [Fact]
    public void DangerCountsExactlyTheFacesThatCapture()
    {
        var random = new Random(7);
        for (var round = 0; round < 5000; round++)
        {
            int[] bot = Draw(random), human = Draw(random);
            for (var token = 0; token < 4; token++)
            {
                var faces = Enumerable.Range(1, 6)
                    .Count(die => Enumerable.Range(0, 4).Any(hunter => Captures(bot, human, token, hunter, die)));
                Assert.Equal(faces, CountCaptureDice(bot, token, BotSeat, human, HumanSeat));
            }
        }
    }

    [Fact]
    public void AThousandGamesOfHimAgainstHimselfEndWithoutAStuckTurn()
    {
        var wins = new int[3];
        Parallel.For(0, 1000, seed =>
        {
            var game = PracticeGame.Play(new Random(seed), PracticeGame.Expert, PracticeGame.Expert);
            Interlocked.Increment(ref wins[game.Winner + 1]);
        });
        Assert.All(wins[1..], won => Assert.InRange(won, 400, 600));
    }

    [Fact]
    public void BeatsAPlayerWhoOnlyCaptures()
    {
        var wins = 0;
        Parallel.For(0, 300, seed =>
        {
            if (PracticeGame.Play(new Random(seed), PracticeGame.Greedy, PracticeGame.Expert).Winner == 1)
                Interlocked.Increment(ref wins);
        });
        Assert.InRange(wins, 240, 300);
    }

    static int[] Draw(Random random) => [.. Enumerable.Range(0, 4).Select(_ => random.Next(1, 58))];

    static bool Captures(int[] bot, int[] human, int token, int hunter, int die)
    {
        var board = Snapshot(bot, human, None, None);
        return IsLegalMove(board, false, hunter, die)
            && ApplyMove(ref board, false, hunter, die, BotSeat, HumanSeat)
                .CapturedToken == token;
    }
}
