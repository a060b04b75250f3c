using Xunit.Abstractions;

namespace LudoMivel.Game.Tests;

/// <summary>
/// A player without a plan meets no fault. A seed is 500 steps, so 100,000 are:
/// <code>
/// LUDOMIVEL_MONKEY=1-200 dotnet test tests/Game.Tests -c Release --filter MonkeyTests --logger trx
/// </code>
/// A seed that fails leaves its whole diary, its log and a picture in the folder that the message names.
/// </summary>
public sealed class MonkeyTests(ITestOutputHelper output)
{
    static readonly string? Asked = Environment.GetEnvironmentVariable("LUDOMIVEL_MONKEY");
    static readonly string Folder = Path.Combine(Path.GetTempPath(), "ludomivel-monkey");

    [Fact]
    public void A_player_without_a_plan_meets_no_fault()
    {
        var (seeds, steps) = (SeedList.Read(Asked ?? "4-5"), 0);
        List<string> failures = [];
        foreach (var seed in seeds)
        {
            using var walk = new Walk(seed);
            var run = new MonkeyRun(walk, seed);
            if (Record.Exception(() => run.Go(Asked is null ? 150 : 500)) is { } fault)
                failures.Add(Tell(seed, walk, fault));
            steps += run.Steps;
            File.WriteAllText($"/tmp/mkd/{seed}", walk.Story(99999)); File.WriteAllLines($"/tmp/mkd/{seed}.http", walk.Whole.Http.Sent); // TEMP
        }
        output.WriteLine($"{steps} steps over {seeds.Length} seeds, {failures.Count} failed.");
        if (failures.Count > 0) Assert.Fail(string.Join("\n\n", failures));
    }

    static string Tell(int seed, Walk walk, Exception fault)
    {
        var (file, what) = (Path.Combine(Folder, $"{seed}"), fault is Finding ? fault.Message : $"{fault}");
        Snapshot.Save(file + ".png", 360);
        File.WriteAllText(file + ".txt", $"{what}\n{walk.Story(walk.Steps)}\n");
        File.WriteAllLines(file + ".log", walk.Whole.Log.Lines.Select(line => line.Text));
        return $"Seed {seed} (see {file}.*): {what}\n{walk.Story(12)}";
    }
}
