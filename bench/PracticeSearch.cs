using System.Diagnostics;
using LudoMivel.Game;

namespace LudoMivel.Bench;

/// <summary>How many positions MrMivel's search values a second, and how long one decision takes.</summary>
internal static class PracticeSearch
{
    public static void Run()
    {
        int[][] sides = [[1, 1, 1, 1], [5, 18, 30, 44], [9, 12, 41, 53], [20, 33, 49, 57]];
        var watch = new Stopwatch();
        var slowest = TimeSpan.Zero;
        var decisions = 0;
        var positions = 0L;
        while (watch.Elapsed < TimeSpan.FromSeconds(3))
        {
            var bot = sides[decisions % 4];
            var human = sides[decisions / 4 % 4];
            var board = MrMivelDecisionEngineV3.Snapshot(bot, human, bot, human);
            var context = new MrMivelDecisionEngineV3.ExpertContext(120);

            var before = watch.Elapsed;
            watch.Start();
            MrMivelDecisionEngineV3.ChooseExpert(board, decisions % 6 + 1, 0, ref context);
            watch.Stop();

            if (decisions++ > 1000 && watch.Elapsed - before > slowest) slowest = watch.Elapsed - before;
            positions += context.Positions;
        }
        Console.WriteLine($"practice search: {positions / watch.Elapsed.TotalSeconds / 1e6:0.0} million positions/s, "
            + $"{watch.Elapsed.TotalMilliseconds / decisions:0.000} ms a decision, "
            + $"slowest {slowest.TotalMilliseconds:0.0} ms");
    }
}
