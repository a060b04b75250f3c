using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>One seed: where its walk starts, and when which check is made.</summary>
sealed class MonkeyRun(int seed, Coverage coverage) : IDisposable
{
    const int StepsBetweenPictures = 25, StepsBetweenReadings = 5, LongestOuting = 6;

    static readonly string[] Countries = ["GM", "NG", "SN"], Languages = ["en", "fr"];

    readonly Random random = new(seed);
    IDisposable? app;

    public Walk? Walk { get; private set; }

    /// <summary>The monkey's own steps, without those that the checks take.</summary>
    public int Steps { get; private set; }

    /// <summary>Three seeds of four start deep in the app, on one live screen after the other.</summary>
    public LiveScreen? Start => seed % 4 == 0 ? null : LiveScreens.All[(seed - seed / 4) % LiveScreens.All.Count];

    public void Go(int steps)
    {
        var walk = Walk = Start is null ? Install() : Visit(Start);
        var monkey = new Monkey(walk, random);
        coverage.Begin(Start);
        walk.Stepped += coverage.Look;
        while (Steps < steps)
        {
            walk.Taps.Clear();
            for (var end = Math.Min(steps, Steps + random.Next(10, 100)); Steps < end; Steps++)
            {
                monkey.Step();
                UnseenLayers.Check(walk);
                if (Steps % StepsBetweenReadings == 0) Speech.Check();
                if (Steps % StepsBetweenPictures == 0) Snapshot.Take(width: 135).Destroy();
            }
            string[] outing = [.. walk.Taps.Take(LongestOuting)];
            WayOut.Take(walk);
            Books.CheckLedger(walk);
            Books.CheckShown(walk);
            if (WayOut.IsHome) Growth.Check(walk, outing);
        }
        Books.CheckAtRest(walk);
    }

    public void Dispose()
    {
        Walk?.Dispose();
        app?.Dispose();
    }

    /// <summary>By turns a first start, and a funded home in one of the markets.</summary>
    Walk Install()
    {
        var whole = new WholeApp(new()
        {
            Matches = new() { MatchSeconds = 90 },
            HousePlayers = seat => new HousePlayer(seat, new(seed + 4 * seat.MatchId + seat.No)),
        });
        app = whole;
        whole.Backend.Host.Backend.Get<SoloRuns>().ThrowsDice = false;
        if (seed % 8 == 0) whole.SignIn("Amie", random.Pick(Countries), random.Pick(Languages));
        whole.Open();
        return new(whole, seed);
    }

    Walk Visit(LiveScreen screen)
    {
        var visitor = new Visitor(random.Pick(Languages));
        app = visitor;
        visitor.Visit(screen);
        return new(visitor.App, seed);
    }
}
