using Xunit.Abstractions;

namespace LudoMivel.Game.Tests;

/// <summary>
/// Whatever befalls whole apps on their road, the board's winner is paid once and everybody is told. Other seeds:
/// <code>
/// LUDOMIVEL_SEEDS=1-1000 dotnet test tests/Game.Tests -c Release --filter RandomFaults --logger trx
/// </code>
/// </summary>
public sealed class RandomFaultsTests(ITestOutputHelper output)
{
    const string UsualSeeds = "1,3,5,6,8-10,13,17,32,37,54,79,124,291,396,476,1639,7099";

    public static TheoryData<int> Seeds =>
        [.. SeedList.Read(Environment.GetEnvironmentVariable("LUDOMIVEL_SEEDS") ?? UsualSeeds)];

    [Theory, MemberData(nameof(Seeds))]
    public void The_winner_on_the_board_is_paid_and_everybody_is_told(int seed)
    {
        var (random, folder) = (new Random(seed), TestFolder.Create());
        var seconds = seed % 10 == 0 ? 300 : random.Next(60, 120);
        try
        {
            var options = Road.Short(seconds, house: true) with { DataFolder = folder };
            using var road = new Road(options, "Amie", "Ba", "Cee") { Step = 0.25 };

            // Some seeds play twice, so that what one match leaves behind meets the next.
            for (var played = 0; played < (seed % 4 == 0 ? 2 : 1); played++)
            {
                var round = new Round(road, random, seconds, isElite: (seed + played) % 5 == 1,
                    isKilledAtEnd: (seed + played) % 3 == 1);
                round.Play();
                new Demands(road, round).AssertAll();
                output.WriteLine(round.Figures);
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
