using System.Diagnostics;
using LudoMivel.Engine;
using LudoMivel.Operator;
using LudoMivel.Tour;

namespace LudoMivel.Bench;

/// <summary>The memory of a program, its operator included, that has drawn every live screen.</summary>
static class LongVisit
{
    const int Megabyte = 1 << 20;

    public static void Run()
    {
        using var visitor = new Visitor();
        using var pixels = new Pixels();
        Desktop.WarmUp.Compile().Join();
        Hand.PassFrame = pixels.Frame;
        var unbroken = LiveScreens.All.Count(screen => Visit(visitor, screen));
        using var program = Process.GetCurrentProcess();
        Console.WriteLine($"memory: {program.WorkingSet64 / Megabyte} MB after "
            + $"{LiveScreens.All.Count} screens, at most "
            + $"{program.PeakWorkingSet64 / Megabyte} (400 are allowed); {unbroken} were reached by Back and taps, "
            + "the others from a fresh install");
    }

    /// <summary>True when the app ran on, with all that it has gathered.</summary>
    static bool Visit(Visitor visitor, LiveScreen screen)
    {
        try
        {
            var runsOn = screen.From is not null && screen.Path.First().Name == LiveScreens.Home && visitor.GoHome();
            visitor.Visit(screen);
            return runsOn;
        }
        catch (Exception error) when (error is HandException or Refusal)
        {
            // What the player did before has closed this way.
            visitor.Visit(screen);
            return false;
        }
    }
}
