namespace LudoMivel.Game.Tests;

/// <summary>Whatever befalls whole apps on their road, each match is settled once and no money is lost.</summary>
public sealed class RandomFaultsTests
{
    const int Seconds = 30, RunsInARow = 10;

    static readonly Action<RoadPlayer, Random>[] Faults =
    [
        (player, _) => player.Kill(),
        (player, _) => player.Open(),
        (player, _) => player.Open(),
        (player, _) => player.Rooms.Cut(),
        (player, _) => player.Rooms.IsDown = !player.Rooms.IsDown,
        (player, _) => player.Rooms.IsSilent = !player.Rooms.IsSilent,
        (player, random) => player.Http.Fault = (HttpFault)random.Next(6),
        (player, random) => player.Http.FaultOf = _ => random.Next(3) == 0 ? (HttpFault)random.Next(6) : HttpFault.None,
        (player, _) => (player.Http.Fault, player.Rooms.IsDown, player.Rooms.IsSilent) = (HttpFault.None, false, false),
    ];

    public static TheoryData<int> FirstSeeds => [.. Enumerable.Range(0, 10).Select(row => row * RunsInARow)];

    /// <summary>The runs of a row share their folders, so what one leaves behind meets the next.</summary>
    [Theory]
    [MemberData(nameof(FirstSeeds))]
    public void Every_match_is_settled_once_and_everybody_can_play_again(int firstSeed)
    {
        using var road = new Road(Road.Short(Seconds, house: true), "Amie", "Ba") { Step = 0.25 };
        for (var seed = firstSeed; seed < firstSeed + RunsInARow; seed++)
        {
            var random = new Random(seed);
            foreach (var player in road.All) player.PlaysByItself = true;
            road.Match(seed % 5 == 4 ? "arena" : "duel");
            for (var end = road.Now + Seconds + 15; road.Now < end;)
            {
                road.Pass(random.NextDouble() * 12);
                Faults[random.Next(Faults.Length)](road.All[random.Next(2)], random);
            }
            foreach (var player in road.All.Where(player => player.Scene == "")) player.Open();
            road.Finish(atMost: 330);

            Assert.Equal(seed - firstSeed + 1, road.LastMatch.Id);
            road.AssertWalletsFollowMatches();
            foreach (var player in road.All)
            {
                if (player.ResultOf(road.LastMatch.Id) != "") road.AssertToldResult(player);
                Assert.DoesNotContain(player.Errors, error => error.Contains("Exception"));
            }
        }
    }
}
