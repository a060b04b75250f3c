namespace LudoMivel.Engine;

/// <summary>
/// The one source of time. The real clock runs by itself, but not while the program or its machine stands still; a held
/// one moves only when a test turns it.
/// </summary>
public sealed class Clock
{
    readonly bool held;
    readonly AwakeTime awake = new(TimeProvider.System);
    readonly long startTicks;
    readonly DateTime startUtc;
    double turned;
    double frameStart;

    Clock(bool held, DateTime startUtc)
    {
        this.held = held;
        this.startUtc = startUtc;
        startTicks = awake.GetTimestamp();
        LongestStep = held ? double.PositiveInfinity : 1 / 3.0;
    }

    public static Clock Real() => new(false, DateTime.UtcNow);

    public static Clock Held(DateTime? startUtc = null) =>
        new(true, startUtc ?? new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc)) { Zone = TimeZoneInfo.Utc };

    /// <summary>How fast game time runs against real time. 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>A frame that took longer moves game time only this far, so that a hitch skips no animation.</summary>
    public double LongestStep { get; set; }

    /// <summary>Game time in seconds, fixed within a frame.</summary>
    public double Time { get; private set; }

    /// <summary>Game time since the last frame.</summary>
    public float Step { get; private set; }

    /// <summary>Seconds since the start as of this frame, whatever the scale.</summary>
    public double UnscaledTime => frameStart;

    /// <summary>Real time since the last frame.</summary>
    public float UnscaledStep { get; private set; }

    public int Frame { get; private set; }

    /// <summary>Seconds since the start at this very moment, also between two frames.</summary>
    public double RealTime => held ? turned : awake.GetElapsedTime(startTicks).TotalSeconds;

    public DateTime UtcNow => (held ? startUtc.AddSeconds(turned) : DateTime.UtcNow) + WallShift;

    /// <summary>How far the player's wall clock is set off; the running times do not follow it.</summary>
    public TimeSpan WallShift { get; set; }

    /// <summary>The player's; a held clock begins in the same one on every machine.</summary>
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;

    public DateTime LocalNow => Local(UtcNow);

    /// <summary>A moment as the player's wall clock shows it.</summary>
    public DateTime Local(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(utc, Zone);

    /// <summary>Turns a held clock; the next frame sees the time that passed.</summary>
    public void Advance(double seconds)
    {
        if (!held) throw new InvalidOperationException("Only a held clock can be turned.");
        ArgumentOutOfRangeException.ThrowIfNegative(seconds);
        turned += seconds;
    }

    /// <summary>Begins a frame. The frame loop calls it, once for each.</summary>
    public void NextFrame()
    {
        var now = RealTime;
        var passed = now - frameStart;
        frameStart = now;
        UnscaledStep = (float)passed;
        var step = Math.Min(passed, LongestStep) * Scale;
        Step = (float)step;
        Time += step;
        Frame++;
    }
}
