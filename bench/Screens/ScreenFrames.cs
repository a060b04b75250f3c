using LudoMivel.Engine;
using LudoMivel.Tour;

namespace LudoMivel.Bench;

/// <summary>Every live screen while nobody touches it: what a frame costs, and whether a still one rests.</summary>
static class ScreenFrames
{
    const int Settling = 240, Measured = 600;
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
        var (slowest, still) = (rests.MaxBy(rest => rest.Milliseconds)!, rests.FindAll(rest => rest.Moved == 0));
        Console.WriteLine($"screens: {rests.Count}; the slowest is {slowest.Screen}, {slowest.Milliseconds:0.00} ms a "
            + $"frame ({AllowedMilliseconds} are allowed); of {still.Count} still ones, "
            + $"{still.Count(rest => rest.Drawn > 0)} draw and {still.Count(rest => rest.Bytes > 0)} allocate");
    }

    static Rest Watch(LiveScreen screen, WholeApp app, Pixels pixels)
    {
        App.Frame.Redraw();
        app.TurnsOperator = false;
        var rest = new Rest(screen);
        var (picture, askedAt) = (0, -Settling);
        Action frame = pixels.Frame;
        for (var i = -Settling; i < Measured; i++)
        {
            app.TurnOperator();
            var asked = app.Http.Sent.Count;
            var cost = Cost.Once(frame);
            if (app.Http.Sent.Count > asked) askedAt = i;
            var before = picture;
            if (pixels.WereDrawn) picture = pixels.Fingerprint;
            if (i >= 0) rest.Add(cost, pixels.WereDrawn, moved: picture != before, talks: i - askedAt <= 1);
        }
        return rest;
    }
}
