namespace LudoMivel.Rooms;

/// <summary>A clock that stands still until it is turned.</summary>
public sealed class TestClock : TimeProvider
{
    long ticks = TimeSpan.TicksPerDay;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Interlocked.Read(ref ticks);

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddTicks(GetTimestamp());

    public void Turn(TimeSpan time) => Interlocked.Add(ref ticks, time.Ticks);
}
