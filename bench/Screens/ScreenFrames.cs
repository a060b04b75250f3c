using LudoMivel.Engine;
using LudoMivel.Tour;

namespace LudoMivel.Bench;

/// <summary>Every live screen while nobody touches it: what a frame costs, and whether a still one rests.</summary>
static class ScreenFrames
{
    const int Second = 60, FirstDrawings = 10;

    /// <summary>For so long the passes that follow a scene's load may work. Then it is watched as long again.</summary>
    const int Settling = 10 * Second;

    /// <summary>The frames that send a request and read its reply cannot help allocating.</summary>
    const int Talk = 2;

    const double AllowedMilliseconds = 4;

    /// <param name="words">Only the screens with one of them in their name; none for all.</param>
    public static void Run(string[] words)
    {
        using var pixels = new Pixels();
        var rests = new List<Rest>();
        foreach (var screen in LiveScreens.With(words))
        {
            using var visitor = new Visitor();
            visitor.Visit(screen);
            rests.Add(Watch(screen, visitor.App, pixels));
            Console.WriteLine(rests[^1]);
        }
        var (slowest, still) = (rests.MaxBy(rest => rest.Milliseconds)!, rests.FindAll(rest => rest.IsStill));
        Console.WriteLine($"screens: {rests.Count}; the slowest is {slowest.Screen}, {slowest.Milliseconds:0.00} ms a "
            + $"frame ({AllowedMilliseconds} are allowed); of {still.Count} still ones, "
            + $"{still.Count(rest => rest.Drawn > 0)} draw and {still.Count(rest => rest.Bytes > 0)} allocate");
    }

    static Rest Watch(LiveScreen screen, WholeApp app, Pixels pixels)
    {
        App.Frame.Redraw();
        app.TurnsOperator = false;
        var rest = new Rest(screen);
        var (picture, askedAt) = (0, -Second);
        Action frame = pixels.Frame;
        for (var i = 0; i < 2 * Settling && (i % Second > 0 || screen.Shows); i++)
        {
            app.TurnOperator();
            var asked = app.Http.Sent.Count;
            var cost = Cost.Once(frame);
            if (app.Http.Sent.Count > asked) askedAt = i;
            var before = picture;
            if (pixels.WereDrawn) picture = pixels.Fingerprint;
            if (i >= FirstDrawings) rest.Time(cost);
            if (i >= Settling) rest.Count(pixels.WereDrawn, picture != before, i - askedAt <= Talk ? 0 : cost.Bytes);
        }
        return rest;
    }
}
