namespace LudoMivel.Operator.Tests;

/// <summary>A clock that only the test turns.</summary>
public sealed class TurnedClock : TimeProvider
{
    DateTimeOffset now = new(2026, 3, 1, 12, 0, 0, TimeSpan.Zero);

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>How wrong the date is. Time itself passes as ever.</summary>
    public TimeSpan Ahead { get; set; }

    public override DateTimeOffset GetUtcNow() => now + Ahead;
    public override long GetTimestamp() => now.UtcTicks;
    public void Turn(double seconds) => now += TimeSpan.FromSeconds(seconds);
}
