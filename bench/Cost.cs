using System.Diagnostics;

namespace LudoMivel.Bench;

/// <summary>What one turn of something takes.</summary>
readonly record struct Cost(double Milliseconds, long Bytes)
{
    const int Runs = 9, WarmingSeconds = 1;

    /// <summary>The mean of the best of several runs: other programs can only make a run slower.</summary>
    public static Cost Of(Action turn, int turns = 30)
    {
        for (var warming = Stopwatch.StartNew(); warming.Elapsed.TotalSeconds < WarmingSeconds;) turn();
        return Enumerable.Range(0, Runs).Select(_ => Once(turn, turns)).MinBy(cost => cost.Milliseconds);
    }

    public static Cost Once(Action turn, int turns = 1)
    {
        var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < turns; i++) turn();
        return new(Stopwatch.GetElapsedTime(start).TotalMilliseconds / turns,
            (GC.GetAllocatedBytesForCurrentThread() - bytes) / turns);
    }

    public override string ToString() => $"{Milliseconds,7:0.000} ms, {Bytes} bytes";
}
