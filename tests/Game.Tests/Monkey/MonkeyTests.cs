using Xunit.Abstractions;

namespace LudoMivel.Game.Tests;

/// <summary>
/// A player without a plan meets no fault. A seed is 250 steps, so 100,000 are:
/// <code>
/// LUDOMIVEL_MONKEY=1-400 dotnet test tests/Game.Tests -c Release --filter meets_no_fault --logger trx
/// </code>
/// A seed that fails leaves its whole diary, its log and a picture in the folder that the message names.
/// </summary>
public sealed class MonkeyTests(ITestOutputHelper output)
{
    const int StepsOfASeed = 250;
    const string UsualSeeds = "4,8,45,1284,1426,1448";

    static readonly string? Asked = Environment.GetEnvironmentVariable("LUDOMIVEL_MONKEY");
    static readonly string Folder = Path.Combine(Path.GetTempPath(), "ludomivel-monkey");

    [Fact]
    public void A_player_without_a_plan_meets_no_fault()
    {
        var (seeds, steps, coverage) = (SeedList.Read(Asked ?? UsualSeeds), 0, new Coverage());
        List<string> failures = [];
        foreach (var seed in seeds)
        {
            using var run = new MonkeyRun(seed, coverage);
            if (Record.Exception(() => run.Go(StepsOfASeed)) is { } fault) failures.Add(Tell(seed, run, fault));
            steps += run.Steps;
        }
        output.WriteLine($"{steps} steps over {seeds.Length} seeds, {failures.Count} failed.\n{coverage.Report}");
        if (failures.Count > 0) Assert.Fail(string.Join("\n\n", failures));
    }

    [Fact]
    public void A_seed_takes_the_same_steps_again()
    {
        Assert.Equal(Story(), Story());

        string[] Story()
        {
            using var run = new MonkeyRun(seed: 8, new());
            run.Go(steps: 60);
            return run.Walk!.Story(run.Walk.Steps).Split('\n');
        }
    }

    static string Tell(int seed, MonkeyRun run, Exception fault)
    {
        var (file, what) = (Path.Combine(Folder, $"{seed}"), fault is Finding ? fault.Message : $"{fault}");
        if (run.Start is { } start) what = $"From \"{start}\": {what}";
        if (run.Walk is not { } walk) return $"Seed {seed} did not start. {what}";
        Snapshot.Save(file + ".png", 360);
        File.WriteAllText(file + ".txt", $"{what}\n{walk.Story(walk.Steps)}\n");
        File.WriteAllLines(file + ".log", walk.Whole.Log.Lines.Select(line => line.Text));
        return $"Seed {seed} (see {file}.*): {what}\n{walk.Story(12)}";
    }
}
