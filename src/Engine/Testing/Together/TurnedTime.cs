namespace LudoMivel.Engine;

/// <summary>A clock that begins like a held <see cref="Clock"/> and moves when it is turned.</summary>
sealed class TurnedTime : TimeProvider
{
    readonly DateTimeOffset start = new(Clock.Held().UtcNow, TimeSpan.Zero);
    double seconds;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => (long)(Volatile.Read(ref seconds) * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => start.AddTicks(GetTimestamp());

    public void Turn(double passed) => Volatile.Write(ref seconds, seconds + passed);
}
