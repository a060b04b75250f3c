namespace LudoMivel.Game.Tests;

/// <summary>One seed: where its walk starts, and when which check is made.</summary>
sealed class MonkeyRun(Walk walk, int seed)
{
    const int StepsBetweenPictures = 25, LongestOuting = 6;

    static readonly string[] Countries = ["GM", "GM", "NG", "SN"], Languages = ["en", "fr"];

    readonly Random random = new(seed);

    /// <summary>The monkey's own steps, without those that the checks take.</summary>
    public int Steps { get; private set; }

    public void Go(int steps)
    {
        if (seed % 5 != 0) walk.Whole.SignIn("Amie", random.Pick(Countries), random.Pick(Languages));
        walk.Open();
        var monkey = new Monkey(walk, random);
        while (Steps < steps)
        {
            walk.Taps.Clear();
            for (var end = Math.Min(steps, Steps + random.Next(20, 120)); Steps < end; Steps++)
            {
                monkey.Step();
                UnseenLayers.Check(walk);
                if (Steps % StepsBetweenPictures == 0) Snapshot.Take(width: 135).Destroy();
            }
            string[] outing = [.. walk.Taps.Take(LongestOuting)];
            WayOut.Take(walk);
            Books.CheckLedger(walk);
            Books.CheckShown(walk);
            if (WayOut.IsHome) Growth.Check(walk, outing);
        }
    }
}
