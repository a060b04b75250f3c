using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>
/// Uses the app as a player's hand does, on a held clock that it turns while it moves:
/// <code>
/// Hand.Tap("Play");
/// Hand.Type("Awa");
/// Hand.WaitUntil(() => Hand.Sees("Your turn"));
/// </code>
/// A thing is named by its object or by the text it shows.
/// </summary>
public static class Hand
{
    const int Finger = 1;
    public const double FrameSeconds = 1 / 60.0;

    static bool isTrying;

    /// <summary>How far a thing is scrolled into its list: just so, and then out from under a footer.</summary>
    static readonly float[] Margins = [20, 400];

    /// <summary>Lets one frame pass. With several players in one test, it is everybody's.</summary>
    public static Action PassFrame { get; set; } = Frame;

    /// <summary>One frame of this app alone. Requests on their way get a moment of real time to come back.</summary>
    public static void Frame()
    {
        App.Clock.Advance(FrameSeconds);
        App.Frame.Step();
        if (App.Http.WaitsForNetwork) Thread.Sleep(1);
    }

    public static void Wait(double seconds)
    {
        for (var frames = Math.Round(seconds / FrameSeconds); frames > 0; frames--) PassFrame();
    }

    /// <summary>Draws a few frames, as a window does: until then nobody knows what an opaque page hides.</summary>
    public static void Draw()
    {
        var (width, height) = ((int)App.Screen.Width / 10, (int)App.Screen.Height / 10);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var renderer = new Renderer();
        for (var frame = 0; frame < 5; frame++)
        {
            PassFrame();
            App.Frame.BeginDrawing();
            renderer.Draw(surface.Canvas, width, height, showsLast: frame > 0);
        }
    }

    /// <summary>Waits for something to come true, so many seconds at most.</summary>
    public static void WaitUntil(Func<bool> condition, double seconds = 10, string what = "what the test waits for")
    {
        for (var end = App.Clock.RealTime + seconds; !condition(); PassFrame())
            if (App.Clock.RealTime > end) throw Failure($"After {seconds} seconds, {what} had not happened");
    }

    /// <summary>Whether it is on the screen, covered or not.</summary>
    public static bool Sees(string what) => Sight.Candidates(what).Exists(Sight.IsShown);

    /// <summary>Whether it is on the screen with nothing over it that takes taps.</summary>
    public static bool SeesUncovered(string what) => Sight.Candidates(what).Exists(Sight.IsUncovered);

    public static void WaitFor(string what, double seconds = 10) => WaitUntil(() => Sees(what), seconds, $"\"{what}\"");

    /// <summary>False, without a picture of it, when a thing is covered or gone.</summary>
    public static bool Try(params Action[] steps)
    {
        isTrying = true;
        try
        {
            foreach (var step in steps) step();
            return true;
        }
        catch (HandException)
        {
            return false;
        }
        finally
        {
            isTrying = false;
        }
    }

    public static void Tap(string what) => TapAt(Reach(what, taps: true));

    public static void Tap(Node node) => TapAt(Reach(node.Name, [node], taps: true));

    public static void TapAt(Vector2 point) => TapAt(point, clicks: 1);

    /// <summary>As a player does who is used to icons.</summary>
    public static void DoubleTap(string what)
    {
        var point = Reach(what, taps: true);
        TapAt(point, clicks: 1);
        TapAt(point, clicks: 2);
    }

    /// <summary>Writes into the field that was tapped.</summary>
    public static void Type(string text)
    {
        if (App.Input.TextArea is null) throw Failure($"No field waits for \"{text}\"");
        foreach (var letter in text.EnumerateRunes()) App.Input.Hear(RawInput.Letters(letter.ToString()));
        PassFrame();
    }

    /// <summary>Taps a field and writes this in place of what is in it.</summary>
    public static void Fill(string field, string text)
    {
        Tap(field);
        Press(Key.A, KeyModifiers.Command);
        if (text.Length > 0) Type(text);
        else Press(Key.Backspace);
    }

    public static void Press(Key key, KeyModifiers modifiers = default)
    {
        Do(RawInput.Down(key, modifiers));
        Do(RawInput.Up(key));
    }

    public static void Back() => Press(Key.Escape);

    /// <summary>Drags and rests before it lets go; a flick lets go on its way.</summary>
    public static void Drag(string what, Vector2 by, double seconds = 0.2, bool flick = false) =>
        DragFrom(Reach(what), by, seconds, flick);

    public static void DragFrom(Vector2 point, Vector2 by, double seconds = 0.2, bool flick = false)
    {
        Do(RawInput.Press(point, Finger));
        var frames = Math.Max(1, (int)Math.Round(seconds / FrameSeconds));
        for (var i = 1; i <= frames; i++) Do(RawInput.Move(point + by * i / frames, Finger));
        if (!flick) Wait(0.25);
        Do(RawInput.Release(point + by, Finger));
    }

    /// <summary>Turns the mouse's wheel; up shows what lies further up.</summary>
    public static void Scroll(string what, float notches)
    {
        Do(RawInput.Turn(Reach(what), new Vector2(0, notches)));
        Wait(0.4);
        Do(RawInput.Leave());
    }

    static void TapAt(Vector2 point, int clicks)
    {
        Do(RawInput.Press(point, Finger, clicks: clicks));
        Do(RawInput.Release(point, Finger));
    }

    static void Do(in RawInput input)
    {
        App.Input.Hear(input);
        PassFrame();
    }

    static Vector2 Reach(string what, bool taps = false) => Reach(what, Sight.Candidates(what), taps);

    static Vector2 Reach(string what, List<Node> candidates, bool taps)
    {
        if (Sight.PointOn(candidates, taps) is { } point) return point;
        foreach (var margin in Margins)
        {
            foreach (var node in candidates) Sight.ScrollTo(node, margin);
            PassFrame();
            if (Sight.PointOn(candidates, taps) is { } revealed) return revealed;
        }
        throw Failure(Sight.WhyNot(what, candidates));
    }

    static HandException Failure(string message)
    {
        if (isTrying) return new HandException(message);
        var picture = Path.Combine(
            Path.GetTempPath(), $"ludomivel-hand-{Environment.ProcessId}-{App.Clock.Frame}.png");
        Snapshot.Save(picture);
        return new HandException($"{message}. See {picture}");
    }
}
