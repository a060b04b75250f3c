namespace LudoMivel.Engine;

/// <summary>
/// A clock that stands still while its program does: no turn runs out in a machine that sleeps. What lies between two
/// readings far apart is left out, so it has to be read about once a second. The date is always the true one.
/// </summary>
public sealed class AwakeTime(TimeProvider time) : TimeProvider
{
    static readonly TimeSpan LongestPause = TimeSpan.FromSeconds(5);

    readonly Lock gate = new();
    long readAt = time.GetTimestamp(), asleep;

    public override long TimestampFrequency => time.TimestampFrequency;

    public override long GetTimestamp()
    {
        lock (gate)
        {
            var now = time.GetTimestamp();
            if (time.GetElapsedTime(readAt, now) > LongestPause) asleep += now - readAt;
            readAt = now;
            return now - asleep;
        }
    }

    public override DateTimeOffset GetUtcNow() => time.GetUtcNow();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        time.CreateTimer(callback, state, dueTime, period);
}
