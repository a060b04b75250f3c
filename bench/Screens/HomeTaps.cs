using System.Diagnostics;
using LudoMivel.Engine;
using LudoMivel.Tour;

namespace LudoMivel.Bench;

/// <summary>From the lifted finger to the picture of its screen, for every entry of home, twice.</summary>
sealed class HomeTaps(Visitor visitor, Pixels pixels)
{
    const double Patience = 5;

    /// <summary>A player looks at home for a moment, in which it loads what lies behind its entries.</summary>
    const double FirstLook = 5;

    /// <summary>No entry: it leads to wherever the slide of the moment does.</summary>
    const string Hero = "HeroActionMivelPayButton";

    // The cards come first: Elite would open on the mode that home's Arena left it in.
    static readonly string[] Pages = [LiveScreens.Cards, LiveScreens.Menu, LiveScreens.Home];

    readonly List<double> frames = [];
    double operatorMilliseconds;

    public static void Run()
    {
        using var visitor = new Visitor();
        using var pixels = new Pixels();
        new HomeTaps(visitor, pixels).Measure();
    }

    void Measure()
    {
        // The program does this while its splash shows.
        Desktop.WarmUp.Compile().Join();
        Hand.PassFrame = Frame;
        StartAtHome();
        var entries = Pages.SelectMany(page =>
            LiveScreens.All.Where(screen => screen.From == page && screen.Way is [{ Tapped: not (null or Hero) }, ..]));
        var taps = entries.Select(screen => (screen.Name, First: Tap(screen), Again: Tap(screen))).ToList();
        foreach (var (name, first, again) in taps)
            Console.WriteLine($"{name,-26}{first.Milliseconds,5:0} ms in {first.Frames,2} frames, "
                + $"then {again.Milliseconds,5:0.0} ms in {again.Frames}");
        Console.WriteLine($"taps: {taps.Count} entries; "
            + $"the first time at most {taps.Max(tap => tap.First.Milliseconds):0} "
            + $"ms (100 are allowed), then at most {taps.Max(tap => tap.Again.Milliseconds):0.0} ms");
    }

    void StartAtHome()
    {
        visitor.Visit(LiveScreens.Named(LiveScreens.Home));
        KeepOperatorApart(visitor.App);
        Hand.Wait(FirstLook);
    }

    /// <summary>The work of the frames that it takes; several where its scene loads in steps.</summary>
    (double Milliseconds, int Frames) Tap(LiveScreen screen)
    {
        // On the practice board Back only asks.
        if (!visitor.GoHome()) StartAtHome();
        visitor.Visit(LiveScreens.Named(screen.From!));
        screen.Way[0].Take(visitor);
        frames.RemoveRange(0, frames.Count - 1);
        Hand.WaitUntil(() => screen.Shows, Patience, screen.Name);
        var time = (frames.Sum(), frames.Count);
        Hand.Wait(1);
        return time;
    }

    void Frame()
    {
        visitor.App.TurnOperator();
        operatorMilliseconds = 0;
        frames.Add(Cost.Once(pixels.Frame).Milliseconds - operatorMilliseconds);
    }

    /// <summary>Here it answers within the frame; a real one does so elsewhere.</summary>
    void KeepOperatorApart(WholeApp app)
    {
        app.TurnsOperator = false;
        app.Transport.Answer = request =>
        {
            var asked = Stopwatch.GetTimestamp();
            var reply = app.Http.Answer(request);
            operatorMilliseconds += Stopwatch.GetElapsedTime(asked).TotalMilliseconds;
            return reply;
        };
    }
}
